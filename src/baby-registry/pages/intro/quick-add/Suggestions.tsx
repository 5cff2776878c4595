/*
 * Lists the suggested products in sections and lets the user choose which of them to add to the
 * registry. `useSelection` supplies the candidates and the current selection, both as goods uuids,
 * and the cards and the save bar change that selection through `toggle` and `toggleAll`. A save
 * turns it into registry items, then calls `onDone` or shows a toast. Once no candidates are left,
 * the same cards stay ticked and a press on a checkbox opens the item's edit page instead.
 */
import { Image, SectionList, StyleSheet, View } from 'react-native';
import { useAppDispatch } from '#app/store.ts';
import { SampleRegistryEntries } from '#baby-registry/components/SampleRegistryEntries.tsx';
import { toastFailure } from '#baby-registry/components/toastFailure.ts';
import { bunchCreateBrItems } from '#baby-registry/data/itemThunks.ts';
import { Res } from '#baby-registry/data/Res.ts';
import type { Goods, QuickAddEntry, QuickAddInfo } from '#baby-registry/data/records.ts';
import { BR_ITEM_TYPE_GOODS } from '#baby-registry/data/registryConstants.ts';
import { BoldText, SemiboldText, Text } from '#components/j6/Text.tsx';
import { useRowRenderer } from '#components/list/useRowRenderer.tsx';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { followLink } from '#utils/contentLinks.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { useLatest } from '#utils/hooks/useLatest.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { QuickAddGoodsCard } from './QuickAddGoodsCard.tsx';
import { logSuggestion, type Mode } from './quickAddModes.ts';
import { SaveBar } from './SaveBar.tsx';
import { TransferRegistryEntry } from './TransferRegistryEntry.tsx';
import { useSelection } from './useSelection.ts';

/**
 * The scroll offset that must be exceeded before the title counts as gone: 64 still reports false,
 * 65 reports true.
 */
const TITLE_HEIGHT = 64;

interface Props {
  pageInfo: QuickAddInfo;
  mode: Mode;
  /** The colour of the page's own texts. */
  color: string;
  pageSource?: string;
  /**
   * Called on scroll events with the current answer, so the same value can arrive many times in a
   * row.
   */
  onScrolledPastTitle(isPast: boolean): void;
  /**
   * Called after a successful save, and by the save bar's button when nothing is left to add.
   */
  onDone(): void;
}

export function Suggestions({ pageInfo, mode, color, pageSource, onScrolledPastTitle, onDone }: Props) {
  const dispatch = useAppDispatch();
  // `selected` keeps the order of choosing, while `candidates` holds what could be selected. The
  // two are compared by length below, which relies on the selection being part of the candidates.
  const { brItems, entries, candidates, sections, selected, setSelection } = useSelection(pageInfo);
  const { title = '', description, bg_image, sample_registry } = pageInfo;
  const hasCandidates = candidates.length > 0;
  const isAllSelected = selected.length === candidates.length;
  // Logs the entries present at mount, whether or not they are scrolled into view; later changes
  // to the registry do not log them again.
  useOnMount(() => {
    for (const entry of entries) logSuggestion(mode, entry);
  });

  // `isSelected` is the state before the press. From [a, b], ticking c gives [a, b, c], and then
  // unticking a gives [b, c]. New uuids go to the end because the save sends them in this order.
  const toggle = ({ uuid }: Goods, isSelected: boolean) =>
    setSelection(isSelected ? selected.filter((other) => other !== uuid) : [...selected, uuid]);
  // The logged type names what the press does, not the state before it: a full selection logs "not
  // all" and is cleared. The number is the count of candidates in both cases.
  const toggleAll = () => {
    mode.log('button', { type: isAllSelected ? 'not all' : 'all', number_value: candidates.length });
    setSelection(isAllSelected ? [] : candidates);
  };
  // The checkbox handler once everything has been added. It looks up the registry item made from
  // this product, and does nothing if there is none.
  const openItem = ({ uuid }: Goods) => {
    const item = brItems.find(({ goods_uuid }) => goods_uuid === uuid);
    if (item) PageNav.openEditBrItem(item.uuid, mode.itemPageSource);
  };
  // The promo event and the log go out before the request, so they happen even if the save then
  // fails. A failure leaves the selection as it was, ready for another try. Because `toastFailure`
  // is the second argument of `then`, it handles a failed save but not an error thrown by
  // `onDone`.
  const [save, saving] = useAction(() => {
    J6PubSub.publish(J6PubSubEvents.SHOW_BR_PROMO_DIALOG, { reason: 'quick_add' });
    // `is_recommended` tells whether the suggestion was taken over whole: with 12 candidates,
    // saving 12 logs true and saving 2 logs false.
    mode.log('button', { type: 'save', is_recommended: isAllSelected, number_value: selected.length });
    const items = selected.map((goods_uuid) => ({
      goods_uuid,
      item_type: BR_ITEM_TYPE_GOODS,
      source: mode.itemSource,
    }));
    return dispatch(bunchCreateBrItems(items, mode.itemPageSource)).then(onDone, toastFailure);
  });

  // The default covers a sample registry without a title, where `toUpperCase` would otherwise
  // throw.
  const renderHeading = (text = '') => (
    <SemiboldText accessibilityRole="header" style={[styles.heading, { color }]}>
      {text.toUpperCase()}
    </SemiboldText>
  );
  // Rows outlive a render.
  const change = useLatest(hasCandidates ? toggle : openItem);
  // Without candidates the selection is empty, yet the products are in the registry, so the cards
  // are drawn as ticked.
  const isChecked = ({ goods }: QuickAddEntry) => !hasCandidates || selected.includes(goods.uuid);
  // The second function returns the two values from outside the entry that decide how a card's
  // checkbox looks. The press handler is not among them, since the card reaches the current one
  // through `change.current`.
  const renderCard = useRowRenderer<QuickAddEntry>(
    ({ item }) => (
      <QuickAddGoodsCard
        goods={item.goods}
        goodsItems={item.goods_items}
        labels={item.labels}
        review={item.review}
        replyId={item.reply_id}
        pageSource={pageSource}
        selected={isChecked(item)}
        iconSelected={hasCandidates ? undefined : 'check'}
        iconStyle={{ tintColor: Res.ColorOnboardingTheme }}
        containerStyle={styles.card}
        onChange={(goods, isSelected) => change.current(goods, isSelected)}
      />
    ),
    (entry: QuickAddEntry) => ({ hasCandidates, isChecked: isChecked(entry) }),
  );
  const header = (
    <View style={styles.header}>
      <View style={styles.intro}>
        <BoldText accessibilityRole="header" style={[styles.title, { color }]}>
          {mode.hasSkipButton ? title.toUpperCase() : title}
        </BoldText>
        <Text style={[styles.description, { color }]}>{description}</Text>
      </View>
      {bg_image ? <Image source={{ uri: bg_image }} resizeMode="contain" style={styles.image} /> : null}
    </View>
  );
  // Offers sample registries and a transfer below the products, if the page info has them and the
  // app is not the wishlist one. Otherwise this is a falsy value, which the list receives as null.
  const footer = sample_registry && !AppInfo.isWishlist && (
    <>
      {renderHeading(sample_registry.title)}
      <SampleRegistryEntries sampleRegistry={sample_registry} pageSource={pageSource} containerStyle={styles.card} />
      <TransferRegistryEntry onPress={() => followLink(sample_registry.action?.link, NativeNavigator.openURL)} />
    </>
  );

  // The save bar is a sibling of the list, not its footer, so it stays in view while the products
  // scroll.
  return (
    <>
      <SectionList
        sections={sections}
        keyExtractor={({ goods }) => goods.uuid}
        stickySectionHeadersEnabled={false}
        renderSectionHeader={({ section }) => renderHeading(`${section.name} (${section.data.length})`)}
        renderItem={renderCard}
        ListHeaderComponent={header}
        ListFooterComponent={footer || null}
        contentContainerStyle={styles.list}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => onScrolledPastTitle(nativeEvent.contentOffset.y > TITLE_HEIGHT)}
      />
      <SaveBar
        candidateCount={candidates.length}
        selectedCount={selected.length}
        saving={saving}
        onSave={save}
        onToggleAll={toggleAll}
        onDone={onDone}
      />
    </>
  );
}

/**
 * `card` is shared by the product cards and the sample registry entries, which gives both the same
 * gap of 12 below.
 */
const styles = StyleSheet.create({
  list: { paddingHorizontal: 16, paddingBottom: 16 },
  header: { flexDirection: 'row', alignItems: 'center', columnGap: 12 },
  intro: { flex: 1, rowGap: 8 },
  title: { fontSize: 26, lineHeight: 32 },
  description: { fontSize: 16, lineHeight: 21 },
  image: { width: 112, height: 112, borderRadius: 16 },
  heading: { marginVertical: 12, fontSize: 14, letterSpacing: 0.8 },
  card: { marginHorizontal: 0, marginTop: 0, marginBottom: 12 },
});
