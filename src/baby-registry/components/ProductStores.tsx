/*
 * Lays out a product above a scrolling list of store buttons, for use inside a sheet. It logs the
 * impression and asks for the partner-store status, but leaves labels, prices and the effect of a
 * press to callbacks. `PlatformPurchaseSelectCard` uses it to fill a store's registry, and
 * `ProductGetBottomSheet` to buy.
 */
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { GoodsItemRecord, GoodsRecord } from '#api/records.ts';
import { useFetchPartnerStoreStatus } from '#baby-registry/data/useFetchPartnerStoreStatus.ts';
import { ChannelIcon } from '#common/ChannelIcon.tsx';
import { GoodsImage } from '#common/GoodsImage.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { BoldText, Text } from '#components/j6/Text.tsx';
import { RowBoundary } from '#components/list/RowBoundary.tsx';
import { SheetScrollView } from '#components/modal/SheetScrollView.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';

interface Props {
  goods: GoodsRecord;
  /**
   * May be left out, for instance when a product has no offers. The product and the close button
   * are then shown above an empty list.
   */
  offers?: GoodsItemRecord[];
  pageSource: string;
  /** The label of a store's button. */
  textOf: (offer: GoodsItemRecord) => string | undefined;
  /**
   * Leave this out to show no price column, as the registry card does.
   */
  priceOf?: (offer: GoodsItemRecord) => string;
  /**
   * Receives the whole offer, so the caller can read its channel and links without a lookup.
   */
  onPressOffer: (offer: GoodsItemRecord) => void;
  onClose: () => void;
  /** The product's details, shown beside its image. */
  children: ReactNode;
}

/** The content of a sheet that shows a product and a button for each store. */
export function ProductStores({ goods, offers = [], pageSource, ...props }: Props) {
  // Called for its effect alone, as nothing it returns is used here.
  useFetchPartnerStoreStatus();
  // Depends on the uuid rather than on the `goods` object, so a new object for the same product
  // does not log a second impression. Another product or page source does.
  useEffect(() => {
    LoggingEvent.PAGE_IMP_PRODUCT_RECOM_PLATFORM_PURCHASE_SELECT_CARD({
      page_source: pageSource,
      tgt_uuid: goods.goods_uuid,
    });
  }, [pageSource, goods.goods_uuid]);
  // Only the offers scroll, while the close button and the product stay in view above them. Each
  // row is keyed by the offer's uuid, which therefore has to be unique within the list, and has
  // its own `RowBoundary`.
  return (
    <View style={styles.content}>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel="Close"
        hitSlop={touchArea(24)}
        style={styles.close}
        onPress={props.onClose}
      >
        <Icon name="close" size={16} color="white" />
      </Touchable>
      <View style={styles.product}>
        <GoodsImage uri={goods.main_image} containerStyle={styles.image} />
        <View style={styles.facts}>{props.children}</View>
      </View>
      <SheetScrollView>
        {offers.map((offer) => (
          <RowBoundary key={offer.goods_item_uuid} record={offer}>
            <Touchable accessibilityRole="button" style={styles.offer} onPress={() => props.onPressOffer(offer)}>
              <ChannelIcon goodsItem={offer} />
              <Text numberOfLines={1} style={styles.text}>
                {props.textOf(offer)}
              </Text>
              {props.priceOf && <BoldText>{props.priceOf(offer)}</BoldText>}
              <Icon name="chevron-right" size={20} color={J6Colors.grey} />
            </Touchable>
          </RowBoundary>
        ))}
      </SheetScrollView>
    </View>
  );
}

/**
 * `content` may shrink, so that in a sheet of limited height the list scrolls instead of running
 * over the edge. In a row, the label's `flex: 1` takes the spare width and pushes the price and
 * the chevron to the right. The close button's radius of 12 is half its size, which makes it a
 * circle.
 */
const styles = StyleSheet.create({
  content: { flexShrink: 1, padding: 16 },
  close: {
    alignSelf: 'flex-end',
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgb(216, 216, 216)',
  },
  product: { flexDirection: 'row', alignItems: 'center', marginTop: 8, marginBottom: 16 },
  image: { borderRadius: 16, borderWidth: StyleSheet.hairlineWidth },
  facts: { flex: 1, marginLeft: 16 },
  offer: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 48,
    marginBottom: 12,
    paddingHorizontal: 8,
    borderRadius: 24,
    borderWidth: 1,
    borderColor: J6Colors.border,
  },
  text: { flex: 1, marginHorizontal: 8 },
});
