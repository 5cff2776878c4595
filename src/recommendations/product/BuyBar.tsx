/*
 * Renders the bar fixed to the bottom of a product page, from which the product is bought or added
 * to a registry. Everything shown derives from the product's offers on each render; the bar keeps
 * no state of its own. Whether the user has a registry decides the layout: with one, the stock,
 * the original price and a second button appear and the buy button narrows from 120 to 80. The
 * parent owns `shift` and moves the bar through it.
 */
import { useContext } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { GoodsRecord } from '#api/records.ts';
import { PageContext } from '#app/contexts.ts';
import { useAppSelector } from '#app/store.ts';
import { UnilogInfoManager, useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { buyProduct } from '#baby-registry/components/buyProduct.ts';
import { BrAppInfo } from '#baby-registry/data/BrAppInfo.ts';
import { useRegistryStr } from '#baby-registry/data/RegistryStr.ts';
import { LargePrice } from '#common/LargePrice.tsx';
import { AddToRegistryButton } from '#community/cards/AddToRegistryButton.tsx';
import { J6Button } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';
import { hasRegistry } from '#utils/apps.ts';
import { originalPriceText } from '#utils/offerTexts.ts';
import { pricedItems } from '#utils/prices.ts';
import { iosSafeBottomPaddingThin } from '#utils/screen.ts';
import { PAGE_SOURCE } from './constants.ts';

const NARROW_SCREEN = 390;
const ORANGE = '#ff7e52';

/**
 * The bottom inset is part of this height and is also set as the bar's bottom padding, so the
 * content keeps 80 points whatever the inset is.
 */
export const buyBarHeight = () => 80 + iosSafeBottomPaddingThin();

interface Props {
  product: GoodsRecord;
  /** How far the bar is pushed down. */
  shift: Animated.Value;
}

/** The lowest price and the buy button; for users with a registry also the stock and the add button. */
export function BuyBar({ product, shift }: Props) {
  const page = useContext(PageContext);
  const component = useAnalyticsComponent();
  const userHasRegistry = useAppSelector(hasRegistry);
  const { Registry } = useRegistryStr();
  const { width } = useWindowDimensions();

  const buy = () =>
    buyProduct(product, page, {
      // `params` is spread last, so a `page_source` passed by the purchase code replaces the
      // default one.
      log: (eventName, params) => BrAppInfo.log(eventName, { page_source: PAGE_SOURCE, ...params }),
      linkSource: UnilogInfoManager.genPageSource(component, 'Get it'),
      sheetSource: PAGE_SOURCE,
    });

  // A product without `goods_items` counts as one without offers, which disables and dims the buy
  // button.
  const offers = product.goods_items ?? [];
  // `cheapest` is undefined when no offer has a usable price. The price is then left out, but the
  // button stays enabled, because it looks at `offers` and not at this filtered list. `dearer` may
  // hold offers at the same price; it only tells whether the price is the lowest of several.
  const [cheapest, ...dearer] = pricedItems(offers);
  // One available offer is enough for "In Stock", and an offer without the `out_of_stock` flag
  // counts as available. An empty list gives "Out of Stock".
  const stock = offers.some((offer) => !offer.out_of_stock) ? 'In Stock' : 'Out of Stock';
  // This reads the whole list, not just the priced offers: with prices 30, 20, 20 and 0 and
  // originals 5 higher, the bar shows "$5+", taken from the offer priced 0. Without a registry the
  // value is false, and the conditional below turns any falsy value into null.
  const originalPrice = userHasRegistry && originalPriceText(offers);
  const frame = { height: buyBarHeight(), paddingBottom: iosSafeBottomPaddingThin() };
  return (
    <Animated.View style={[styles.bar, frame, { transform: [{ translateY: shift }] }]}>
      <View style={styles.prices}>
        {userHasRegistry && <Text style={[styles.note, styles.stock]}>{stock}</Text>}
        {cheapest && (
          <LargePrice offer={cheapest} compact={width <= NARROW_SCREEN} isLowestOfSeveral={dearer.length > 0} />
        )}
        {originalPrice ? (
          <Text adjustsFontSizeToFit numberOfLines={1} style={styles.note}>{`Original price: ${originalPrice}`}</Text>
        ) : null}
      </View>
      <J6Button
        text={userHasRegistry ? 'Get It' : 'GET IT'}
        image="cart"
        disabled={offers.length === 0}
        style={[styles.button, styles.buy, { width: userHasRegistry ? 80 : 120 }, !offers.length && styles.unsold]}
        textStyle={styles.buyText}
        imageStyle={styles.icon}
        onPress={buy}
      />
      {userHasRegistry && (
        <AddToRegistryButton
          goods={product}
          pageSource={PAGE_SOURCE}
          successMessage="This product has been added!"
          normalStyle={[styles.button, styles.add]}
          normalTextStyle={styles.addText}
          normalImageStyle={styles.icon}
          addText={`Add to ${Registry}`}
          addingIndicatorColor="white"
          addedText="Added"
          addedImage="check"
          addedStyle={styles.added}
          addedTextStyle={styles.addedText}
        />
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: J6Colors.border,
    backgroundColor: 'white',
    boxShadow: '0 -2px 8px #00000014',
  },
  prices: { flex: 1, minWidth: 90 },
  note: { fontSize: 12, lineHeight: 15, color: J6Colors.lightText },
  stock: { color: J6Colors.nivoPurple },
  button: { flexShrink: 1, height: 50, borderRadius: 8 },
  icon: { width: 16, height: 16, marginRight: 4 },
  buy: { backgroundColor: J6Colors.tooltipOrange },
  buyText: { fontSize: 15, color: J6Colors.darkText },
  unsold: { opacity: 0.4 },
  add: { width: 134, backgroundColor: ORANGE },
  addText: { fontSize: 15, color: 'white' },
  added: { borderWidth: 1, borderColor: ORANGE, backgroundColor: 'white' },
  addedText: { color: ORANGE },
});
