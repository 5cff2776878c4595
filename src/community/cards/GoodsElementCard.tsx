/*
 * Shows a product with its image, brand, title and count line, and on request a lower section with
 * stores, price and registry button. A press on the card opens the product unless the caller
 * replaces that. The card hands its remaining props to the lower section, which picks out the ones
 * it needs, so the page source and the price override reach it that way.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { GoodsRecord } from '#api/records.ts';
import { GoodsImage } from '#common/GoodsImage.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { BoldText, SemiboldText, Text } from '#components/j6/Text.tsx';
import { PageNav } from '#native-modules/PageNav.ts';
import { appendGoodsCountInfo, getGoodsItemPriceText, getGoodsMinPrice } from '#utils/prices.ts';
import { productTitle } from '#utils/productTitle.ts';
import { cardFrame } from './CardFrame.tsx';
import { GoodsChannelIcons } from './GoodsChannelIcons.tsx';
import { RegistryPillButton } from './RegistryPillButton.tsx';

export interface GoodsElementCardProps {
  goods: GoodsRecord;
  /** Shows the stores, the price and the button. */
  showLowerSection?: boolean;
  /**
   * Drops the whole shared frame, the rounded corners included, which also makes the card 2 lower.
   */
  hideBorder?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Shown instead of the lowest price; in micro units. */
  dynamicPrice?: number;
  /**
   * Goes along when the product opens and to the registry button; only the button falls back to
   * 'goods_element_card' without it.
   */
  pageSource?: string;
  lowerSectionStyle?: StyleProp<ViewStyle>;
  /** Each of these two replaces opening the product. */
  onPress?: () => void;
  onPressChannelIcons?: () => void;
}

/** A product inside a topic, a comment or a review. */
export function GoodsElementCard({ goods, showLowerSection, hideBorder, style, ...props }: GoodsElementCardProps) {
  const openProduct = () => PageNav.openProductDetail(goods.goods_uuid, { logInfo: { page_source: props.pageSource } });
  return (
    <Touchable
      // As one accessible element, the card would hide its buttons from screen readers.
      accessible={false}
      activeOpacity={0.7}
      style={[!hideBorder && cardFrame, styles.card, showLowerSection && styles.withLowerSection, style]}
      onPress={props.onPress ?? openProduct}
    >
      <View style={styles.upper}>
        <GoodsImage goods={goods} containerStyle={styles.imageBox} imageStyle={styles.image} />
        <View style={styles.facts}>
          <Text numberOfLines={1} style={styles.small}>
            {goods.brand}
          </Text>
          <SemiboldText numberOfLines={1} style={styles.title}>
            {productTitle(goods)}
          </SemiboldText>
          <Text numberOfLines={1} style={styles.small}>
            {appendGoodsCountInfo(goods)}
          </Text>
        </View>
      </View>
      {showLowerSection && <LowerSection goods={goods} {...props} />}
    </Touchable>
  );
}

type LowerSectionProps = Pick<
  GoodsElementCardProps,
  'goods' | 'dynamicPrice' | 'pageSource' | 'lowerSectionStyle' | 'onPressChannelIcons'
>;

function LowerSection({ goods, dynamicPrice, pageSource, lowerSectionStyle, onPressChannelIcons }: LowerSectionProps) {
  // Tested against undefined, so a dynamic price of 0 still replaces the lowest price.
  const price =
    dynamicPrice === undefined ? getGoodsMinPrice(goods.goods_items) : getGoodsItemPriceText({ price: dynamicPrice });
  // Icons and price keep to the left, and the flexible space pushes the button to the right edge
  // even when there is no price text.
  return (
    <View style={[styles.lower, lowerSectionStyle]}>
      <GoodsChannelIcons goodsItems={goods.goods_items} iconSize={24} onClick={onPressChannelIcons} />
      {price ? <BoldText style={styles.price}>{price}</BoldText> : null}
      <View style={styles.space} />
      <RegistryPillButton goods={goods} pageSource={pageSource ?? 'goods_element_card'} />
    </View>
  );
}

/**
 * The heights add up to what GoodsElementContainerCard reserves while loading: 10 + 64 + 10 and a
 * border of 2 make 86; with the lower section, 10 + 64 + 8 + 46 + 2 make 130. Change them
 * together, or the content below jumps when a product arrives.
 */
const styles = StyleSheet.create({
  card: { paddingVertical: 10 },
  withLowerSection: { paddingBottom: 0 },
  upper: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 10 },
  imageBox: { borderWidth: 0, borderRadius: 4 },
  image: { width: 64, height: 64 },
  facts: { flex: 1, marginLeft: 12 },
  small: { fontSize: 12, lineHeight: 16, color: J6Colors.lightText },
  title: { marginVertical: 2, fontSize: 16, lineHeight: 20 },
  lower: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 46,
    marginTop: 8,
    paddingHorizontal: 10,
    borderTopWidth: 1,
    borderTopColor: J6Colors.border,
  },
  price: { marginLeft: 8, fontSize: 16 },
  space: { flex: 1 },
});
