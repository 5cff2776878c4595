/*
 * Shows one price for a product: the lowest among its offers, or else the item's own price. With
 * neither it renders nothing, not even the container.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { BoldText, SemiboldText } from '#components/j6/Text.tsx';
import { getGoodsMinPrice, type Priced } from '#utils/prices.ts';

interface Props {
  goodsItems?: readonly Priced[] | null;
  /** The item's own price is shown when no offer has one. */
  brItem?: { init_price?: number | string } | null;
  isSemibold?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

function itemPrice(brItem: Props['brItem']): string {
  // A missing, zero or non-numeric price becomes 0 or NaN, both falsy, and gives an empty string.
  // Otherwise "12.5" becomes "$12.50", while 12 becomes "$12" because only a bare ".00" is cut.
  const price = Number(brItem?.init_price);
  return price ? `$${price.toFixed(2).replace(/\.00$/, '')}` : '';
}

/** A product's lowest price, with "+" when there are higher ones. */
export function GoodsPriceMinPlus({ goodsItems, brItem, isSemibold, containerStyle, textStyle }: Props) {
  const price = getGoodsMinPrice(goodsItems) || itemPrice(brItem);
  if (!price) return null;
  const PriceText = isSemibold ? SemiboldText : BoldText;
  return (
    <View style={containerStyle}>
      <PriceText style={[styles.price, textStyle]}>{price}</PriceText>
    </View>
  );
}

const styles = StyleSheet.create({
  price: { fontSize: 16, color: J6Colors.darkText },
});
