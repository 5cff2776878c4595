/*
 * Lists purchases under one foldable header per guest and can scroll to a given purchase. The
 * outer component does the work of a visit: it logs, updates the badge timestamp and refreshes the
 * registry. The inner one reads the store, groups the purchases and drops the rows that are not to
 * be shown. The scroll hook is given those final sections, since its indexes must match what the
 * list holds. Each row then selects its own records.
 */
import { memo, useEffect, useMemo, useRef, useState } from 'react';
import { Image, SectionList, StyleSheet, View } from 'react-native';
import { shallowEqual } from 'react-redux';
import { imageHost } from '#app/settings.ts';
import { useAppDispatch, useAppSelector } from '#app/store.ts';
import { BrAppInfo } from '#baby-registry/data/BrAppInfo.ts';
import { BrUpdateableUnreadBadgeTimestampType } from '#baby-registry/data/brConstants.ts';
import { countGifts } from '#baby-registry/data/brHelpers.ts';
import { getPurchases, selectOrderByPurchaseUuid } from '#baby-registry/data/brSelectors.ts';
import type { BRPurchase } from '#baby-registry/data/records.ts';
import { fetchBabyRegistry, updateUnreadBadgeTimestamp } from '#baby-registry/data/registryThunks.ts';
import { TitledPage } from '#common/TitledPage.tsx';
import { PageErrorBoundary } from '#community/PageErrorBoundary.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { RowBoundary } from '#components/list/RowBoundary.tsx';
import { LoggingData } from '#logging/LoggingData.ts';
import { useLatest } from '#utils/hooks/useLatest.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { useTimers } from '#utils/hooks/useTimers.ts';
import { formatCountWithUnit } from '#utils/numbers.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { GiftPurchaseCell } from './GiftPurchaseCell.tsx';
import { type GiftSection, giftSections } from './giftSections.ts';

/**
 * Together these bound the chase for a row: the first try plus nine more at 100 ms each, so the
 * waits add up to 900 ms before the list stays where it is.
 */
const SCROLL_RETRY_MS = 100;
const SCROLL_TRIES = 10;
/** More rows than a screen holds. */
const SCREEN_OF_ROWS = 10;

interface Props {
  pageSource?: string;
  /** The uuid of a purchase, despite its name. */
  highlightPurchaseItemUuid?: string;
}

/** The gifts that guests have bought, by guest. */
export function BrGiftReceivedPage({ pageSource, highlightPurchaseItemUuid }: Props) {
  const dispatch = useAppDispatch();
  useOnMount(() => {
    BrAppInfo.log(LoggingData.PAGE_IMPRESSION_NIVO_REGISTRY_GIFT_RECEIVED, { page_source: pageSource });
    // The two requests catch their failures separately, so neither stops the other, and the list
    // shows what the store holds in the meantime.
    dispatch(updateUnreadBadgeTimestamp(BrUpdateableUnreadBadgeTimestampType.LastVisitGiftReceivedPageAt)).catch(
      () => {},
    );
    dispatch(fetchBabyRegistry()).catch(() => {});
  });
  return (
    <PageErrorBoundary>
      <Gifts highlighted={highlightPurchaseItemUuid} />
    </PageErrorBoundary>
  );
}

/**
 * The rows on display are in data, which is empty for a folded guest, while purchases keeps the
 * whole group. Counts are taken from purchases, so folding does not change them.
 */
type Section = GiftSection & { data: BRPurchase[] };

/** Scrolls to the purchase once, as soon as it is listed. */
function useScrollTo(uuid: string | undefined, sections: Section[]) {
  const ref = useRef<SectionList<BRPurchase, Section>>(null);
  const timers = useTimers();
  // Counts real scroll attempts, and zero also means that the purchase has not been found yet. It
  // is a ref, so raising it causes no render.
  const tries = useRef(0);
  // This is -1 while no visible row matches. For example, with sections of 2 and 3 rows and the
  // purchase second in the second one, sectionIndex is 1 and itemIndex is 1 + 1 = 2.
  const sectionIndex = sections.findIndex(({ data }) => data.some((purchase) => purchase.uuid === uuid));
  // The list counts a section's header as its item 0, and its footer as a row too.
  const itemIndex = (sections[sectionIndex]?.data.findIndex((purchase) => purchase.uuid === uuid) ?? 0) + 1;
  const scroll = useLatest(() => {
    if (sectionIndex < 0) return;
    tries.current += 1;
    ref.current?.scrollToLocation({ sectionIndex, itemIndex, viewPosition: 0, animated: true });
  });
  // Has no dependency list, so it runs after every render. Until the purchase is listed, scroll
  // returns before raising the count and the next render tries again; after that, later renders
  // leave the user's own scroll position alone.
  useEffect(() => {
    if (tries.current === 0) scroll.current();
  });
  // A section adds its rows plus a header and a footer. In the example of 2 and 3 rows, rowsAbove
  // is 2 + 2 = 4, and the list first renders 4 + 2 + 10 = 16 rows. The Math.max matters when
  // nothing matches: slice(0, -1) would count all sections but the last.
  const rowsAbove = sections.slice(0, Math.max(0, sectionIndex)).reduce((sum, { data }) => sum + data.length + 2, 0);
  return {
    ref,
    // The list ends at its last rendered row, so the purchase reaches the top only with a screen of rows below it.
    initialNumToRender: rowsAbove + itemIndex + SCREEN_OF_ROWS,
    // Rows differ in height, so the list can only scroll to one that it has measured.
    onScrollToIndexFailed({ index, averageItemLength }: { index: number; averageItemLength: number }) {
      if (tries.current >= SCROLL_TRIES) return;
      // Jumps to an estimate, such as 30 × 120 = 3600 for index 30 and an average height of 120,
      // so that the rows around the target get rendered and measured. The delayed retry can then
      // scroll to the exact place.
      ref.current?.getScrollResponder()?.scrollTo({ y: index * averageItemLength, animated: false });
      timers.after(SCROLL_RETRY_MS, () => scroll.current());
    },
  };
}

function Gifts({ highlighted }: { highlighted?: string }) {
  // With shallowEqual, an array of the same purchases keeps its old reference, so the grouping
  // below is not redone on unrelated store changes.
  const purchases = useAppSelector(getPurchases, shallowEqual);
  const tables = useAppSelector((state) => state.entities_v2);
  // Keyed by guest uuid; a guest without an entry is unfolded, so new sections start open.
  const [folded, setFolded] = useState<Record<string, boolean>>({});
  const groups = useMemo(() => giftSections(purchases), [purchases]);
  // A folded section stays in the list with no rows, because its header is the way to unfold it.
  // Purchases whose item is not in the store get no row.
  const sections = groups.map((group) => ({
    ...group,
    data: folded[group.key] ? [] : group.purchases.filter(({ br_item_uuid }) => tables.br_items[br_item_uuid]),
  }));
  const scrolling = useScrollTo(highlighted, sections);

  // The empty state depends on the groups and not on the visible rows, so folding every guest does
  // not bring it up. The gift message is shown with the first purchase of a group alone, which
  // keeps it from repeating for a guest who bought several gifts.
  return (
    <TitledPage title={`Gift Received (${countGifts(groups.flatMap((group) => group.purchases))})`}>
      {groups.length === 0 ? (
        <NoGifts />
      ) : (
        <SectionList
          {...scrolling}
          sections={sections}
          keyExtractor={({ uuid }) => uuid}
          stickySectionHeadersEnabled={false}
          contentContainerStyle={{ paddingBottom: iosSafeBottomPadding() }}
          ItemSeparatorComponent={Divider}
          renderSectionFooter={Divider}
          renderSectionHeader={({ section: { key, purchases } }) => (
            <Touchable
              accessibilityRole="button"
              aria-expanded={!folded[key]}
              style={[styles.header, folded[key] && styles.folded]}
              onPress={() => setFolded((old) => ({ ...old, [key]: !old[key] }))}
            >
              <SemiboldText numberOfLines={1} style={styles.guest}>
                {tables.br_guests[key]?.name}
              </SemiboldText>
              <Text style={styles.count}>{formatCountWithUnit(countGifts(purchases), 'Gift')}</Text>
              <Icon name={folded[key] ? 'chevron-down' : 'chevron-up'} size={18} color={J6Colors.grey} />
            </Touchable>
          )}
          renderItem={({ item: purchase, section }) => (
            <RowBoundary record={purchase}>
              <GiftRow
                purchase={purchase}
                showGiftMsg={purchase === section.purchases[0]}
                showGiftBack={purchase.uuid === highlighted}
              />
            </RowBoundary>
          )}
        />
      )}
    </TitledPage>
  );
}

const GiftRow = memo(function GiftRow(props: { purchase: BRPurchase; showGiftMsg: boolean; showGiftBack: boolean }) {
  const { uuid, br_item_uuid, br_guest_uuid } = props.purchase;
  // The selector builds a new object on each call, so without shallowEqual every store change
  // would render every row again and undo the gain from memo.
  const records = useAppSelector((state) => {
    const { br_items, br_guests, goods_list } = state.entities_v2;
    const item = br_items[br_item_uuid];
    return {
      item,
      goods: goods_list[item?.goods_uuid ?? ''],
      guest: br_guests[br_guest_uuid],
      order: selectOrderByPurchaseUuid(state, uuid),
    };
  }, shallowEqual);
  return <GiftPurchaseCell {...props} {...records} />;
});

/**
 * Serves as separator between rows and as section footer, so a line also closes a folded section.
 * As a footer it counts as a row in the scroll arithmetic above.
 */
const Divider = () => <View style={styles.divider} />;

/**
 * The image comes over the network and so has no size of its own; the style must give one for it
 * to appear.
 */
function NoGifts() {
  return (
    <View style={styles.empty}>
      <SemiboldText style={styles.emptyTitle}>No gifts yet!</SemiboldText>
      <Image
        source={{ uri: `${imageHost}/assets/br/statics/gift-received/gift_received_empty_3x.png` }}
        style={styles.emptyImage}
      />
      <Text style={styles.emptyText}>
        {"Once your friends and family start purchasing gifts, they'll appear here!"}
      </Text>
    </View>
  );
}

/**
 * An open header needs little space below, as the cell under it brings its own margin. A folded
 * one has no cell beneath, so its bottom padding grows from 2 to 16 to match the top.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    paddingTop: 16,
    paddingBottom: 2,
  },
  folded: { paddingBottom: 16 },
  guest: { flex: 1, fontSize: 18 },
  count: { fontSize: 15, color: J6Colors.lightText },
  divider: { height: StyleSheet.hairlineWidth, backgroundColor: J6Colors.border },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 48 },
  emptyTitle: { fontSize: 20 },
  emptyImage: { width: 193, height: 167 },
  emptyText: { fontSize: 16, textAlign: 'center', color: J6Colors.lightText },
});
