/*
 * Looks a product up by id and shows one of three cards: the product for a record, an unavailable
 * one for null, a loading one for undefined.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { batchRequestGoods } from '#api/goods.ts';
import { LoadingCard, UnavailableCard } from './CardFrame.tsx';
import { GoodsElementCard, type GoodsElementCardProps } from './GoodsElementCard.tsx';
import { showBatchError, useLookUp } from './useLookUp.ts';

interface Props extends Omit<GoodsElementCardProps, 'goods'> {
  goodsUuid: string;
  loadingCardStyle?: StyleProp<ViewStyle>;
}

/** Loads a product and renders its card. */
export function GoodsElementContainerCard({ goodsUuid, loadingCardStyle, ...card }: Props) {
  // Request and handler must keep their identity between renders, as the hook looks up again
  // whenever either changes.
  const goods = useLookUp(batchRequestGoods, goodsUuid, showBatchError);
  if (goods) return <GoodsElementCard {...card} goods={goods} />;
  if (goods === null) return <UnavailableCard what="Product" style={card.style} />;
  return <LoadingCard style={[{ height: card.showLowerSection ? 130 : 86 }, loadingCardStyle, card.style]} />;
}
