/*
 * Picks the cheapest Amazon offer from a list and shows an offer as a pressable row. The two are
 * separate: the caller chooses with `bestDealOf`, handles an undefined result, and passes the
 * offer to `BestDeal`.
 */
import { StyleSheet, View } from 'react-native';
import type { GoodsItemRecord } from '#api/records.ts';
import { ChannelIcon } from '#common/ChannelIcon.tsx';
import { LargePrice } from '#common/LargePrice.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { getChannelText } from '#utils/offerTexts.ts';
import { GoodsChannelTypes } from '#utils/recordValues.ts';

export const isAmazon = ({ channel_type }: GoodsItemRecord): boolean => channel_type === GoodsChannelTypes.TYPE_AMAZON;

/**
 * A price that converts to 0 or NaN drops out. Prices compare as numbers: of '0', '120' and
 * '95.5', the last wins. `filter` makes a new array, so sorting leaves the caller's order alone,
 * and an empty result gives undefined.
 */
export const bestDealOf = (offers: GoodsItemRecord[]): GoodsItemRecord | undefined =>
  offers.filter((offer) => Number(offer.price) && isAmazon(offer)).sort((a, b) => Number(a.price) - Number(b.price))[0];

export function BestDeal({ offer, onPress }: { offer: GoodsItemRecord; onPress(): void }) {
  return (
    <Touchable accessibilityRole="link" style={styles.row} onPress={onPress}>
      <ChannelIcon goodsItem={offer} iconSize={34} />
      <View style={styles.store}>
        <Text style={styles.label}>Best deal</Text>
        <SemiboldText numberOfLines={1} style={styles.name}>
          {getChannelText(offer)}
        </SemiboldText>
      </View>
      <LargePrice offer={offer} raisesCents />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  store: { flex: 1, gap: 4 },
  label: { fontSize: 12 },
  name: { fontSize: 14 },
});
