/*
 * Shows one product inside a review card, as a `GoodsElementCard` with its lower section. A tap
 * runs the caller's `onPress` if there is one and opens the product page otherwise.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { GoodsRecord } from '#api/records.ts';
import { GoodsElementCard } from '#community/cards/GoodsElementCard.tsx';
import { PageNav } from '#native-modules/PageNav.ts';
import type { LogInfo } from '../feedCard.ts';

interface Props {
  goods?: GoodsRecord;
  goodsCardBGColor?: string;
  logInfo?: LogInfo;
  /** Replaces opening the product page. */
  onPress?: () => void;
  /**
   * Handed on as it is, without a fallback such as `onPress` has.
   */
  onPressChannelIcons?: () => void;
  style?: StyleProp<ViewStyle>;
}

export function ProductReviewGoodsCard({ goods, goodsCardBGColor = 'white', logInfo, style, ...props }: Props) {
  // Callers may pass a product that is absent; nothing is drawn then, so the handlers below can
  // rely on `goods`.
  if (!goods) return null;
  return (
    <GoodsElementCard
      goods={goods}
      showLowerSection
      pageSource={logInfo?.page_source ?? ''}
      style={[styles.box, { backgroundColor: goodsCardBGColor }, style]}
      lowerSectionStyle={styles.offers}
      onPress={props.onPress ?? (() => PageNav.openProductDetail(goods.goods_uuid, { logInfo }))}
      onPressChannelIcons={props.onPressChannelIcons}
    />
  );
}

const styles = StyleSheet.create({
  box: { marginVertical: 10 },
  offers: { height: 50 },
});
