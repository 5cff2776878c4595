/*
 * Lists the stores whose registry can take a product and sends the user to the chosen one. A press
 * is logged and then checked against the registry status in the Redux store. If a registry is
 * known, the store's link opens at once; otherwise the offer is parked in state and
 * `BabyRegistryConfirmPopup` asks about it. The card itself stays open in both cases.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';
import type { GoodsItemRecord, GoodsRecord } from '#api/records.ts';
import type { StoreState } from '#app/store.ts';
import { SemiboldText } from '#components/j6/Text.tsx';
import { SlideUpSheet } from '#components/overlay/SlideUpSheet.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { followLinkOutside } from '#utils/contentLinks.ts';
import { productTitle } from '#utils/productTitle.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { BabyRegistryConfirmPopup } from './BabyRegistryConfirmPopup.tsx';
import { ProductStores } from './ProductStores.tsx';

interface Props {
  goods: GoodsRecord;
  /**
   * Names the page in the card's impression. The press and the popup report fixed sources of their
   * own.
   */
  pageSource: string;
  /**
   * Called by the sheet's `onClosed`, not directly by the close button.
   */
  onPressClose: () => void;
}

/** Offers to add a product to the registry that the user keeps at a partner store. */
export function PlatformPurchaseSelectCard({ goods, pageSource, onPressClose }: Props) {
  const store = useStore<StoreState>();
  // The offer whose store the user is being asked about. Setting it mounts the popup, and
  // `undefined` removes it.
  const [pendingOffer, setPendingOffer] = useState<GoodsItemRecord>();
  const add = (offer: GoodsItemRecord) => {
    const { channel_type, add_to_baby_registry_link: link } = offer;
    LoggingEvent.BTN_CLCK_PRODUCT_RECOM_ADD_TO_REGISTRY({
      page_source: 'baby registry platform select card',
      type: channel_type,
      entity_uuid: offer.goods_item_uuid,
      tgt_uuid: offer.goods_uuid,
    });
    // Read at the moment of the press, so an answer saved since the last render already counts. A
    // channel without an entry is treated like `false` and leads to the question.
    const hasRegistry = store.getState().productRecommendation.userCreatedBabyRegistryStatus[channel_type];
    if (!hasRegistry) setPendingOffer(offer);
    else followLinkOutside(link);
  };
  // The popup sits beside the sheet, not inside it, so dismissing the question leaves the card in
  // place. Offers without a link for adding are filtered out, because a press on them would have
  // nowhere to go.
  return (
    <>
      <SlideUpSheet closesOnMask duration={600} onClosed={onPressClose} style={styles.place}>
        {(close) => (
          <View style={[styles.card, { paddingBottom: iosSafeBottomPadding() }]}>
            <ProductStores
              goods={goods}
              offers={goods.goods_items?.filter(({ add_to_baby_registry_link }) => add_to_baby_registry_link)}
              pageSource={pageSource}
              textOf={({ buy_action_styles }) => `Add to ${buy_action_styles?.channel_title ?? ''} Baby Registry`}
              onPressOffer={add}
              onClose={() => close()}
            >
              <SemiboldText numberOfLines={3} style={styles.title}>
                {productTitle(goods)}
              </SemiboldText>
            </ProductStores>
          </View>
        )}
      </SlideUpSheet>
      {pendingOffer && (
        <BabyRegistryConfirmPopup
          goodsItem={pendingOffer}
          pageSource="purchase select card"
          onPressClose={() => setPendingOffer(undefined)}
        />
      )}
    </>
  );
}

/**
 * `place` pushes the card to the bottom edge, which is why only its top corners are rounded.
 */
const styles = StyleSheet.create({
  place: { justifyContent: 'flex-end' },
  card: { borderTopLeftRadius: 14, borderTopRightRadius: 14, backgroundColor: 'white' },
  title: { fontSize: 16, lineHeight: 20 },
});
