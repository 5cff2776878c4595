/*
 * Lists a product's priced offers: the best one in its own row, the others behind a toggle that
 * starts collapsed. The list is split once, and both parts send their presses to the same handler,
 * which follows the offer's link and opens the result in the web view. Only the expanded flag is
 * state, and it lives in the list of other deals.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { GoodsItemRecord } from '#api/records.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { useBuyOffer } from '#baby-registry/components/useBuyOffer.ts';
import { BrAppInfo } from '#baby-registry/data/BrAppInfo.ts';
import { BestDealRow } from '#common/BestDealRow.tsx';
import { ChannelIcon } from '#common/ChannelIcon.tsx';
import { GoodsChannelIcons } from '#community/cards/GoodsChannelIcons.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { followLink } from '#utils/contentLinks.ts';
import { formatCountWithUnit } from '#utils/numbers.ts';
import { getChannelText } from '#utils/offerTexts.ts';
import { getGoodsItemPriceText, getGoodsMinPrice, pricedItems } from '#utils/prices.ts';
import { PAGE_SOURCE } from './constants.ts';

interface OtherDealsProps {
  offers: GoodsItemRecord[];
  onToggle: () => void;
  onPressGoodsItem: (offer: GoodsItemRecord) => void;
}

/**
 * Expects at least one offer, since its heading quotes the lowest price among them; `Deals`
 * renders it only when that holds.
 */
function OtherDeals({ offers, onToggle, onPressGoodsItem }: OtherDealsProps) {
  const [expanded, setExpanded] = useState(false);
  // The parent hears of the toggle before the state changes, so its `onToggle` runs ahead of the
  // render that alters the height of the list.
  const toggle = () => {
    onToggle();
    setExpanded(!expanded);
  };
  return (
    <View style={styles.box}>
      <Touchable accessibilityRole="button" aria-expanded={expanded} style={[styles.row, styles.line]} onPress={toggle}>
        <Text style={styles.name}>
          {`See ${formatCountWithUnit(offers.length, 'more deal')} from ${getGoodsMinPrice(offers)}`}
        </Text>
        {!expanded && <GoodsChannelIcons goodsItems={offers} iconSize={18} />}
        <Icon name={expanded ? 'chevron-down' : 'chevron-right'} size={18} color={J6Colors.lightText} />
      </Touchable>
      {expanded &&
        offers.map((offer, index) => (
          <Touchable
            key={offer.goods_item_uuid}
            accessibilityRole="link"
            style={[styles.row, styles.line, index > 0 && styles.hairline]}
            onPress={() => onPressGoodsItem(offer)}
          >
            <ChannelIcon goodsItem={offer} iconSize={26} />
            <Text numberOfLines={1} style={styles.name}>
              {getChannelText(offer)}
            </Text>
            <SemiboldText style={styles.price}>{getGoodsItemPriceText(offer)}</SemiboldText>
          </Touchable>
        ))}
    </View>
  );
}

/** The cheapest offer, and the others in an expandable list. */
export function Deals({ offers, onToggle }: { offers?: GoodsItemRecord[]; onToggle: () => void }) {
  const component = useAnalyticsComponent();
  // The hook is called once and its handler is shared by the best deal and the other rows. A
  // second press while the first is still waiting for its link is therefore dropped, even on a
  // different offer; one handler per row would not see the other's pending press.
  const onPressGoodsItem = useBuyOffer(PAGE_SOURCE, BrAppInfo, (link) =>
    followLink(link, (targetUrl) => PageNav.openWebView({ targetUrl, pageSource: AppInfo.currentPageName(component) })),
  );

  // With offers at 30, 20, 20 and 0, the one at 0 is dropped, the first at 20 becomes `best`, and
  // the toggle reads "See 2 more deals from $20+". If `offers` is undefined or holds nothing with
  // a price, `best` is undefined and the section disappears.
  const [best, ...others] = pricedItems(offers);
  if (!best) return null;
  return (
    <>
      <BestDealRow offer={best} onPress={() => onPressGoodsItem(best)} />
      {others.length > 0 && <OtherDeals offers={others} onToggle={onToggle} onPressGoodsItem={onPressGoodsItem} />}
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  box: { paddingHorizontal: 12, borderRadius: 10, backgroundColor: J6Colors.grayBg },
  line: { minHeight: 46 },
  hairline: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: J6Colors.border },
  name: { flex: 1, fontSize: 14 },
  price: { fontSize: 16 },
});
