/*
 * Draws one pressable row with the store icons of a product's offers and, beside them, a text
 * derived from the same offers. It keeps no state and leaves the reaction to a press to its owner.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import type { GoodsRecord } from '#api/records.ts';
import { GoodsChannelIcons } from '#community/cards/GoodsChannelIcons.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText } from '#components/j6/Text.tsx';
import { getGoodsPriceRange } from '#utils/prices.ts';
import { GoodsChannelTypes } from '#utils/recordValues.ts';

interface Props {
  goods: GoodsRecord;
  /**
   * Called without arguments, as the row doesn't pass the touch event on.
   */
  onClick?: () => void;
  style?: StyleProp<ViewStyle>;
  priceTextStyle?: StyleProp<TextStyle>;
}

/** A product's stores and price range. A single offer of an unlisted store shows its call to action instead. */
export const GoodsPriceRow = memo(function GoodsPriceRow({ goods, onClick, style, priceTextStyle }: Props) {
  const offers = goods.goods_items ?? [];
  // Holds for exactly one offer. The same store beside a second offer gets the price range
  // instead.
  const isUnlisted = offers.length === 1 && offers[0]?.channel_type === GoodsChannelTypes.TYPE_UNKNOW;
  // Offers at $9.99 and $24.50 read "$9.99 - $24.50". Without any text the row is named "Stores"
  // for screen readers.
  const text = isUnlisted ? offers[0]?.cta_text : getGoodsPriceRange(offers);
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={text ? undefined : 'Stores'}
      style={[styles.row, style]}
      onPress={() => onClick?.()}
    >
      <GoodsChannelIcons goodsItems={offers} />
      {text ? <SemiboldText style={[styles.price, priceTextStyle]}>{text}</SemiboldText> : null}
    </Touchable>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  price: { flexShrink: 1, marginLeft: 12, fontSize: 16, color: J6Colors.darkText },
});
