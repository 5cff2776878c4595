/*
 * Renders one pressable row for an offer: the store's icon, a label above the store's name, and
 * the price. The row only displays the offer; what a press does is up to the caller.
 */
import { StyleSheet, View } from 'react-native';
import type { GoodsItemRecord } from '#api/records.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { getChannelText } from '#utils/offerTexts.ts';
import { ChannelIcon } from './ChannelIcon.tsx';
import { LargePrice } from './LargePrice.tsx';

interface Props {
  offer: GoodsItemRecord;
  /**
   * Passed on to the price unchanged, and undefined if left out.
   */
  raisesCents?: boolean;
  onPress(): void;
}

export function BestDealRow({ offer, raisesCents, onPress }: Props) {
  return (
    <Touchable accessibilityRole="link" style={styles.row} onPress={onPress}>
      <ChannelIcon goodsItem={offer} iconSize={34} />
      <View style={styles.store}>
        <Text style={styles.label}>Best deal</Text>
        <SemiboldText numberOfLines={1} style={styles.name}>
          {getChannelText(offer)}
        </SemiboldText>
      </View>
      <LargePrice offer={offer} raisesCents={raisesCents} />
    </Touchable>
  );
}

/**
 * The store column takes all spare width, which keeps the price at the right edge and cuts a long
 * name to one line.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  store: { flex: 1, gap: 4 },
  label: { fontSize: 12 },
  name: { fontSize: 14 },
});
