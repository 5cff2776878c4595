/*
 * Shows the products of a poll as cards in a row that scrolls sideways. `ProductsCarousel` takes
 * the goods out of the topic's options, puts them in order and tells each card whether it carries
 * the badge; `ProductCard` turns the offers into icons, a price range and the fitting button. A
 * press on the card opens the product from here, but presses for the cart, the offer summary and
 * the registry go to the callbacks in `ProductActions`, which the carousel hands on unchanged.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import type { GoodsItemRecord, GoodsRecord, TopicRecord } from '#api/records.ts';
import { useRegistryStr } from '#baby-registry/data/RegistryStr.ts';
import { ADDED_BACKGROUND, AddToRegistryButton } from '#community/cards/AddToRegistryButton.tsx';
import { GoodsChannelIcons } from '#community/cards/GoodsChannelIcons.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { Icon } from '#components/Icon.tsx';
import { PillButton } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { J6Image } from '#components/j6/J6Image.tsx';
import { BoldText, SemiboldText, Text } from '#components/j6/Text.tsx';
import { RowBoundary } from '#components/list/RowBoundary.tsx';
import { PageNav } from '#native-modules/PageNav.ts';
import { getGoodsPriceRangeV2 } from '#utils/prices.ts';
import { productTitle } from '#utils/productTitle.ts';
import { votesOf } from '#utils/TopicUtils.ts';
import { ShopRecommendedPro } from '../img/shop_recommended_pro.tsx';

/**
 * The callbacks are optional, and a press that has no callback does nothing.
 */
export interface ProductActions {
  /**
   * Called by the cart icon and by the plain "GET IT" button.
   */
  onPressAddToCartButton?: (goods: GoodsRecord) => void;
  onClickGoodsItemsSummary?: (goods: GoodsRecord) => void;
  /** Called with the offers that can be added to a registry at their store. */
  onPressAddToRegistryButton?: (goods: GoodsRecord, goodsItems: GoodsItemRecord[]) => void;
}

interface CardProps extends ProductActions {
  goods: GoodsRecord;
  /**
   * Set by the carousel from the card's place in the row, not worked out from votes here.
   */
  mostVotes: boolean;
}

function ProductCard({ goods, mostVotes, ...actions }: CardProps) {
  const { Registry } = useRegistryStr();
  const { goods_items: offers = [] } = goods;
  // Keeps the offers whose registry link is not empty. One such offer is enough to show the cart
  // icon and to replace the plain button with `AddToRegistryButton`; with none, "GET IT" itself
  // calls `addToCart`.
  const forRegistries = offers.filter(({ add_to_baby_registry_link }) => add_to_baby_registry_link);
  const addToCart = () => actions.onPressAddToCartButton?.(goods);
  // The card is not a single accessible element, because that would hide the buttons inside it
  // from screen readers. The 32 given to `touchArea` equals the width and height in `styles.cart`.
  return (
    <Touchable
      accessible={false}
      activeOpacity={0.7}
      style={styles.card}
      onPress={() => PageNav.openProductDetail(goods.goods_uuid, { logInfo: { page_source: 'forum_poll_page' } })}
    >
      <View style={styles.picture}>
        <J6Image source={{ uri: goods.main_image, ...PICTURE_SIZE }} resizeMode="contain" style={styles.image} />
        {mostVotes && <SemiboldText style={styles.mostVotes}>Most Votes</SemiboldText>}
        {forRegistries.length > 0 && (
          <Touchable
            accessibilityRole="button"
            accessibilityLabel="Add to cart"
            hitSlop={touchArea(32)}
            style={styles.cart}
            onPress={addToCart}
          >
            <Icon name="cart" size={18} color={J6Colors.nivoPurple} />
          </Touchable>
        )}
      </View>
      <Text numberOfLines={2} style={styles.title}>
        {productTitle(goods)}
      </Text>
      <View style={styles.offers}>
        <GoodsChannelIcons
          goodsItems={offers}
          iconSize={20}
          onClick={() => actions.onClickGoodsItemsSummary?.(goods)}
        />
        <BoldText numberOfLines={1} style={styles.price}>
          {getGoodsPriceRangeV2(offers)}
        </BoldText>
      </View>
      {forRegistries.length > 0 ? (
        <AddToRegistryButton
          goods={goods}
          pageSource="question page"
          addToCart={() => actions.onPressAddToRegistryButton?.(goods, forRegistries)}
          normalText="GET IT"
          normalStyle={styles.button}
          normalTextStyle={styles.buttonText}
          addText={`Add to ${Registry}`}
          addingIndicatorColor="white"
          addedText="Added"
          addedImage="check"
          addedStyle={styles.added}
          addedImageStyle={styles.tick}
        />
      ) : (
        <PillButton highlighted text="GET IT" style={styles.button} textStyle={styles.buttonText} onPress={addToCart} />
      )}
    </Touchable>
  );
}

/** The products of a poll; with its results, the one with the most votes comes first. */
export function ProductsCarousel({
  topic,
  showsResult,
  ...actions
}: ProductActions & { topic: TopicRecord; showsResult: boolean }) {
  const { rich_options = [] } = topic;
  // Sorts a copy, because `sort` works in place and would reorder the options inside the topic.
  // Equal votes keep their order: votes of 1, 5 and 5 put the second option first, then the third,
  // then the first.
  const options = showsResult ? [...rich_options].sort((a, b) => votesOf(b) - votesOf(a)) : rich_options;
  // An option without goods adds nothing to the list, so the cards need no check for missing
  // goods.
  const products = options.flatMap(({ goods }) => goods ?? []);
  // Without products the heading is left out too.
  if (products.length === 0) return null;
  // The key is the goods' id and not the place, so cards keep their identity when results change
  // the order. The badge goes by place, so two leaders with 5 votes each still show just one.
  return (
    <View style={styles.section}>
      <View style={styles.heading}>
        <ShopRecommendedPro />
        <BoldText style={styles.headingText}>Shop recommended products</BoldText>
      </View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.cards}>
        {products.map((goods, place) => (
          <RowBoundary key={goods.goods_uuid} record={goods}>
            <ProductCard goods={goods} mostVotes={showsResult && place === 0} {...actions} />
          </RowBoundary>
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * Must stay above `styles`, which reads it while the module loads; `ProductCard` reads it only
 * when it renders.
 */
const PICTURE_SIZE = { width: 157, height: 157 };

/**
 * `title` reserves 36, two lines of 18, so prices stay level across cards with short and long
 * titles. In `cart` and `button` the radius of 16 is half the height of 32.
 */
const styles = StyleSheet.create({
  section: { marginVertical: 16 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8, marginHorizontal: 16, marginBottom: 12 },
  headingText: { fontSize: 18 },
  cards: { gap: 12, paddingHorizontal: 12 },
  card: { width: PICTURE_SIZE.width },
  picture: {
    ...PICTURE_SIZE,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: J6Colors.border,
    overflow: 'hidden',
  },
  image: { width: '100%', backgroundColor: 'white' },
  mostVotes: {
    position: 'absolute',
    top: 0,
    left: 0,
    paddingVertical: 4,
    paddingHorizontal: 8,
    borderBottomRightRadius: 8,
    fontSize: 12,
    color: 'white',
    backgroundColor: J6Colors.nivoPurple,
    overflow: 'hidden',
  },
  cart: {
    position: 'absolute',
    right: 6,
    bottom: 6,
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: J6Colors.nivoPurple3,
  },
  title: { minHeight: 36, marginTop: 8, fontSize: 14, lineHeight: 18 },
  offers: { flexDirection: 'row', alignItems: 'center', minHeight: 28 },
  price: { flex: 1, marginLeft: 6, fontSize: 14 },
  button: { height: 32, marginTop: 6, borderRadius: 16, backgroundColor: J6Colors.nivoPurple },
  buttonText: { fontSize: 14, color: 'white' },
  added: { backgroundColor: ADDED_BACKGROUND },
  tick: { width: 14, height: 14, marginRight: 4, tintColor: 'white' },
});
