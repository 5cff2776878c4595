import { StyleSheet, View } from 'react-native';
import type { GoodsItemRecord } from '#api/records.ts';
import { ChannelIcon } from '#common/ChannelIcon.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { BoldText, SemiboldText, Text } from '#components/j6/Text.tsx';
import { getGoodsItemPriceText } from '#utils/prices.ts';
import { GoodsChannelTypes } from '#utils/recordValues.ts';
import { capitalizeFirstLetter } from '#utils/text.ts';
import { urlComponentsFromUrl } from '#utils/url.ts';

export const isAmazon = ({ channel_type }: GoodsItemRecord): boolean => channel_type === GoodsChannelTypes.TYPE_AMAZON;

export const bestDealOf = (offers: GoodsItemRecord[]): GoodsItemRecord | undefined =>
  offers.filter((offer) => Number(offer.price) && isAmazon(offer)).sort((a, b) => Number(a.price) - Number(b.price))[0];

function getChannelText({ origin_link = '', buy_action_styles }: GoodsItemRecord): string {
  const host = urlComponentsFromUrl(origin_link).hostname?.replace(/^www\./, '');
  return capitalizeFirstLetter(host || buy_action_styles?.channel_title || '');
}

export function BestDeal({ offer, onPress }: { offer: GoodsItemRecord; onPress(): void }) {
  const price = getGoodsItemPriceText(offer);
  const [whole, cents] = price.slice(1).split('.');
  return (
    <Touchable accessibilityRole="link" style={styles.row} onPress={onPress}>
      <ChannelIcon goodsItem={offer} iconSize={34} />
      <View style={styles.store}>
        <Text style={styles.label}>Best deal</Text>
        <SemiboldText numberOfLines={1} style={styles.name}>
          {getChannelText(offer)}
        </SemiboldText>
      </View>
      <View style={styles.price}>
        <BoldText style={styles.small}>{price[0]}</BoldText>
        <BoldText style={styles.large}>{whole}</BoldText>
        {cents ? <BoldText style={styles.small}>{`.${cents}`}</BoldText> : null}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  store: { flex: 1, gap: 4 },
  label: { fontSize: 12 },
  name: { fontSize: 14 },
  price: { flexDirection: 'row', alignItems: 'flex-start' },
  small: { paddingTop: 4, fontSize: 16, color: J6Colors.nivoPurple },
  large: { fontSize: 34, lineHeight: 36, color: J6Colors.nivoPurple },
});
