/*
 * Presents the report's main product with its picture, reviews, mention counts, price and buying
 * buttons. The product comes in as its own prop, while the tag, reviews, counts and registry users
 * are read from the report. Presses either open the product's page or go to the purchase actions
 * that the parent supplies, so this component holds no state and shows no purchase dialogs itself.
 */
import { StyleSheet } from 'react-native';
import type { GoodsRecord } from '#api/records.ts';
import type { PurchaseActions } from '#baby-registry/components/usePurchase.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { J6Image } from '#components/j6/J6Image.tsx';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { PageNav } from '#native-modules/PageNav.ts';
import { CARD_PAGE_SOURCE } from '#recommendations/cards/feedCard.ts';
import { GoodsBuyActions } from '#recommendations/components/buy/GoodsBuyActions.tsx';
import { GoodsPriceRow } from '#recommendations/components/buy/GoodsPriceRow.tsx';
import { formatCountWithUnit, formatNumber } from '#utils/numbers.ts';
import { productTitle } from '#utils/productTitle.ts';
import { AvatarStrip } from './AvatarStrip.tsx';
import { ReviewSwiper } from './ReviewSwiper.tsx';
import type { WeeklyReport } from './resolveReport.ts';
import { Section } from './Section.tsx';

interface Props extends PurchaseActions {
  /**
   * Passed apart from the report, whose own product may be missing; the parent renders this
   * section after checking that it is there.
   */
  goods: GoodsRecord;
  report: WeeklyReport;
}

export function ProductOfTheWeek({ goods, report, buy, addToRegistry }: Props) {
  const { tag, reviews, counts, registryUsers } = report;
  // The registry count may be absent. Zero then serves both the sentence about registries and the
  // total of the avatar strip, which shows no chip for it.
  const { count_topic, count_replies, count_likes, count_add_registry = 0 } = counts;
  // Shared by the price row and the cart button, so both report the same source. The buy button
  // below passes "buy-btn" instead, which keeps the two ways of buying apart in the outgoing link.
  const addToCart = () => buy(goods, CARD_PAGE_SOURCE);
  // Spread onto three touchables that all lead to the product. The "as const" keeps the role as
  // the literal "button"; widened to string, it would not fit the prop's type.
  const opensProduct = {
    accessibilityRole: 'button',
    onPress: () => PageNav.openProductDetail(goods.goods_uuid),
  } as const;
  // The reviews stand between two touchables and not inside one, so swiping through them does not
  // happen on a press target. The heading is put in capitals here, "Bath" becoming "POPULAR IN
  // BATH", and without a tag name the section gets an empty list of headings.
  return (
    <Section headings={tag?.tag_name ? [`POPULAR IN ${tag.tag_name}`.toUpperCase()] : []}>
      <Touchable {...opensProduct} style={styles.block}>
        <J6Image source={{ uri: goods.main_image, ...IMAGE_SIZE }} resizeMode="contain" style={styles.picture} />
        <SemiboldText style={styles.title}>{productTitle(goods)}</SemiboldText>
      </Touchable>
      {reviews.length > 0 && <ReviewSwiper reviews={reviews} />}
      <Touchable {...opensProduct} style={styles.block}>
        <Text style={styles.count}>{`Mentioned in ${formatCountWithUnit(count_topic, 'Question')},`}</Text>
        <Text style={styles.count}>
          {`${formatCountWithUnit(count_replies, 'Recommendation')}, ${formatCountWithUnit(count_likes, 'Upvote')}`}
        </Text>
        <Text
          style={styles.count}
        >{`${formatNumber(count_add_registry)} also added this product to their registry`}</Text>
        <AvatarStrip users={registryUsers} total={count_add_registry} />
      </Touchable>
      <GoodsPriceRow goods={goods} style={styles.price} onClick={addToCart} />
      <GoodsBuyActions
        goods={goods}
        shouldRenderButtonIcon
        shouldRenderNormalBuyButton
        onPressBuyButton={() => buy(goods, 'buy-btn')}
        onPressAddToCartButton={addToCart}
        onPressAddToRegistryButton={addToRegistry}
      />
      <Touchable {...opensProduct} style={styles.more}>
        <SemiboldText style={styles.moreText}>Learn more</SemiboldText>
        <Icon name="arrow-right" size={18} color={J6Colors.nivoPurple} />
      </Touchable>
    </Section>
  );
}

/**
 * Must stay above the styles, which read it while the module loads. The component further up reads
 * it during rendering, when the module has long been evaluated.
 */
const IMAGE_SIZE = { width: 300, height: 300 };

/**
 * The negative margin of "more" takes back 8 of its 12 padding above and below, which leaves a
 * large press area without widening the gaps around it.
 */
const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: 6 },
  picture: { width: IMAGE_SIZE.width, backgroundColor: 'white' },
  title: { marginTop: 8, fontSize: 20, color: J6Colors.darkText, textAlign: 'center' },
  count: { fontSize: 15, color: J6Colors.darkText, textAlign: 'center' },
  price: { justifyContent: 'center', height: 48, borderWidth: 1, borderColor: J6Colors.nivoPurple, borderRadius: 8 },
  more: { flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: 4, padding: 12, marginVertical: -8 },
  moreText: { fontSize: 16, color: J6Colors.nivoPurple },
});
