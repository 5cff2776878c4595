/*
 * Shows the details of one recommended seat and leads to its product page, its brand, a store or
 * the registry. The offers of the seat are reduced to a best deal for the deal row, while the main
 * button makes its own choice among them. Both go through one store opener, which logs the click,
 * announces the visit and then opens the link. The seat's index goes into the source texts, so
 * that analytics can tell the positions apart.
 */
import { useContext } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { GoodsItemRecord, GoodsRecord } from '#api/records.ts';
import { PageContext } from '#app/contexts.ts';
import { useAppSelector } from '#app/store.ts';
import { UnilogInfoManager, useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { openStoreLink } from '#baby-registry/data/affiliateLinks.ts';
import { RegistryStr } from '#baby-registry/data/RegistryStr.ts';
import { BestDealRow } from '#common/BestDealRow.tsx';
import { AddToRegistryButton } from '#community/cards/AddToRegistryButton.tsx';
import { J6Button } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { VariantButton } from '#components/j6/VariantButton.tsx';
import { LoggingData } from '#logging/LoggingData.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { hasRegistry } from '#utils/apps.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { productTitle } from '#utils/productTitle.ts';
import { GoodsChannelTypes } from '#utils/recordValues.ts';

const SUPPORT_US_TEXT =
  'If you are considering buying this car seat, we humbly ask to you buy it though us. Just click ‘Get It’ or add to your Wishlist/Baby Registry !’';
/**
 * Fills the add button and later outlines it once the product has been added, so the two states
 * look related.
 */
const ORANGE = '#FFA41C';

const isAmazon = ({ channel_type }: GoodsItemRecord): boolean => channel_type === GoodsChannelTypes.TYPE_AMAZON;

/**
 * Picks the cheapest Amazon offer that has a usable price. Number() turns a missing price into NaN
 * or 0, and both are dropped. Amazon offers at 0, 249.99 and 199 plus another store's at 150 give
 * the one at 199. The filter creates a new array, so the sort does not reorder the record's own
 * list. The result is undefined if nothing qualifies, and then no deal row is shown.
 */
const bestDealOf = (offers: GoodsItemRecord[]): GoodsItemRecord | undefined =>
  offers.filter((offer) => Number(offer.price) && isAmazon(offer)).sort((a, b) => Number(a.price) - Number(b.price))[0];

/** Brand, title, best deal and the buttons of a recommended seat. */
export function SeatInfo({ goods, index }: { goods: GoodsRecord; index: number }) {
  const page = useContext(PageContext);
  const component = useAnalyticsComponent();
  const userHasRegistry = useAppSelector(hasRegistry);
  const offers = goods.goods_items ?? [];
  const bestDeal = bestDealOf(offers);
  // The misspelling is intentional: the back end receives this exact text.
  const getPageSourceDesc = (desc = '') => ['reocmmend_item', desc, index].join('__');
  const sourceOf = (suffix: string) => UnilogInfoManager.genPageSource(component, suffix);

  const [openStore] = useAction((offer: GoodsItemRecord | undefined, control: string) => {
    // A seat without offers reaches this point with undefined, because the main button falls back
    // to the first element of a list that may be empty. Nothing is logged or opened then.
    if (!offer) return undefined;
    // Built once, so that the logged click and the opened link carry the same source.
    const page_source = sourceOf('car_seat_add_to_cart');
    AppInfo.logV2(component, LoggingData.BTN_CLCK_PRODUCT_RECOM_ADD_TO_CART, {
      page_source,
      btn_text: getPageSourceDesc(control),
      type: offer.channel_type,
      entity_uuid: offer.goods_item_uuid,
      tgt_uuid: offer.goods_uuid,
    });
    J6PubSub.publish(J6PubSubEvents.PRODUCT_AFF_LINK_VISITED, { goods_uuid: goods.goods_uuid });
    // The result is returned so that useAction receives it.
    return openStoreLink(page, offer, page_source);
  });

  const handlePressGoods = () =>
    PageNav.openProductDetail(goods.goods_uuid, { pageSource: sourceOf(getPageSourceDesc()) });

  function handlePressBrand() {
    // For the seat at index 2 the description reads reocmmend_item__brand__2.
    const pageSource = sourceOf(getPageSourceDesc('brand'));
    // Without a brand id there is no brand page to open, so the brand's name becomes the keyword
    // of a registry search.
    if (goods.brand_uuid) PageNav.openBrandPage(goods.brand_uuid, pageSource);
    else PageNav.openRegistrySearch({ keyword: goods.brand, pageSource });
  }

  // A Pressable is one accessibility element by default, which would hide the buttons inside it
  // from screen readers. With that switched off, the title needs its own link role and press
  // handler to offer the product page there. The main button takes the first Amazon offer, or else
  // the first of any store, so it can open a different offer than the deal row does.
  return (
    <Pressable accessible={false} style={styles.info} onPress={handlePressGoods}>
      {goods.brand ? (
        <VariantButton
          type="text"
          text={goods.brand}
          color={J6Colors.nivoPurple}
          fontSize={16}
          endIcon="chevron-right"
          iconStyle={styles.smallIcon}
          style={styles.brand}
          textStyle={styles.brandText}
          onPress={handlePressBrand}
        />
      ) : null}
      <SemiboldText accessibilityRole="link" numberOfLines={2} style={styles.title} onPress={handlePressGoods}>
        {productTitle(goods)}
      </SemiboldText>
      {bestDeal && <BestDealRow offer={bestDeal} raisesCents onPress={() => openStore(bestDeal, 'Best deal')} />}
      <View style={styles.buttons}>
        <J6Button
          text={userHasRegistry ? 'Get It' : 'GET IT'}
          image="cart"
          tintColor={J6Colors.darkText}
          style={[styles.button, styles.getIt]}
          imageStyle={styles.cart}
          textStyle={styles.buttonText}
          onPress={() => openStore(offers.find(isAmazon) ?? offers[0], 'Get It')}
        />
        {userHasRegistry && (
          <AddToRegistryButton
            goods={goods}
            pageSource="car_seat_result_page"
            successMessage="This product has been added!"
            addText={`Add to ${RegistryStr.Registry}`}
            addStyle={[styles.button, styles.add]}
            addTextStyle={styles.buttonText}
            addingStyle={[styles.button, styles.add]}
            addingIndicatorColor="white"
            addedText="Added"
            addedImage="check"
            addedImageStyle={[styles.smallIcon, styles.tick]}
            addedStyle={[styles.button, styles.added]}
            addedTextStyle={styles.buttonText}
          />
        )}
      </View>
      <Text style={styles.plea}>{SUPPORT_US_TEXT}</Text>
    </Pressable>
  );
}

/**
 * Both buttons have flex 1, so they share the row equally, and the main one fills it when the user
 * has no registry.
 */
const styles = StyleSheet.create({
  info: { gap: 8, marginTop: 24, paddingHorizontal: 16 },
  brand: { alignSelf: 'flex-start', maxWidth: '100%', paddingHorizontal: 0, paddingVertical: 4 },
  brandText: { flexShrink: 1, textDecorationLine: 'underline' },
  smallIcon: { width: 12, height: 12 },
  title: { fontSize: 18, lineHeight: 22 },
  buttons: { flexDirection: 'row', gap: 8, marginVertical: 8 },
  button: { flex: 1, height: 40, borderRadius: 8 },
  buttonText: { fontSize: 16, color: J6Colors.darkText },
  getIt: { backgroundColor: '#FFDC33' },
  cart: { width: 16, height: 15, marginRight: 4 },
  add: { backgroundColor: ORANGE },
  added: { borderWidth: 1, borderColor: ORANGE, backgroundColor: 'white' },
  tick: { marginRight: 4, tintColor: 'black' },
  plea: { fontSize: 16, lineHeight: 19 },
});
