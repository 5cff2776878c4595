/*
 * Lists the places where a registry item can be bought, below a row that leads to the product's
 * detail page. The goods supply that row and its counts, and each offer supplies a row with its
 * channel icon, a call to action and a price. A press on an offer goes to the hook's buy function;
 * a press elsewhere in the block opens the detail page.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { useBuyOffer } from '#baby-registry/components/useBuyOffer.ts';
import { BrAppInfo } from '#baby-registry/data/BrAppInfo.ts';
import type { Goods, GoodsItem } from '#baby-registry/data/records.ts';
import { ChannelIcon } from '#common/ChannelIcon.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { PageNav } from '#native-modules/PageNav.ts';
import { appendGoodsCountInfo, getGoodsItemPriceText } from '#utils/prices.ts';
import { urlComponentsFromUrl } from '#utils/url.ts';
import { EDIT_PAGE_SOURCE } from './useItemEditor.ts';

function callToAction({ cta_text, origin_link, link }: GoodsItem): string {
  if (cta_text) return cta_text;
  const { hostname } = urlComponentsFromUrl(origin_link || link || '');
  return hostname ? `Get it on ${hostname.replace(/^www\./, '')}` : '';
}

export function BuyingOptions({ goods, offers }: { goods: Goods; offers: GoodsItem[] }) {
  const counts = appendGoodsCountInfo(goods);
  const buy = useBuyOffer(EDIT_PAGE_SOURCE, BrAppInfo);
  const openDetail = () =>
    PageNav.openProductDetail(goods.uuid, { logInfo: { page_source: EDIT_PAGE_SOURCE }, pageSource: EDIT_PAGE_SOURCE });

  // The outer Pressable catches presses on the heading, while an offer row takes its own press, so
  // buying does not open the detail page too. `accessible={false}` keeps the rows separate for
  // screen readers instead of merging them into one element.
  return (
    <Pressable accessible={false} onPress={openDetail}>
      <SemiboldText style={styles.heading}>Buying options</SemiboldText>
      <Touchable accessibilityRole="button" style={styles.row} onPress={openDetail}>
        <View style={styles.fill}>
          <Text style={styles.text}>View product detail</Text>
          {counts ? <Text style={styles.counts}>{counts}</Text> : null}
        </View>
        <Icon name="chevron-right" size={18} color={J6Colors.grey} />
      </Touchable>
      {offers.map((offer) => (
        <Touchable key={offer.uuid} accessibilityRole="link" style={styles.row} onPress={() => buy(offer)}>
          <ChannelIcon goodsItem={offer} iconSize={36} />
          <Text numberOfLines={1} style={[styles.text, styles.fill]}>
            {callToAction(offer)}
          </Text>
          <SemiboldText style={styles.text}>{getGoodsItemPriceText(offer)}</SemiboldText>
          <Icon name="chevron-right" size={18} color={J6Colors.grey} />
        </Touchable>
      ))}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  heading: { paddingVertical: 8, fontSize: 16 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 56,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: J6Colors.border,
  },
  text: { fontSize: 15 },
  counts: { marginTop: 2, fontSize: 13, color: J6Colors.lightText },
});
