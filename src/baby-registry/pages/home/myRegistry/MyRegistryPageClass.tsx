/*
 * Renders the registry as one SectionList. Rows from useCategoryRows pass through useFolding to
 * become sections, and a filler section is appended for display only: the layout and the scroller
 * work on the sections without it. The uuids in `newItems` mark rows as just added, which makes
 * their category unfold, the list scroll and the row show a highlight. That mark goes when the
 * highlight has faded or the automatic scroll has ended. Change events from the bus reach the same
 * folding, scroller and highlight objects.
 */
import { type Ref, useContext, useImperativeHandle, useMemo, useRef, useState } from 'react';
import { SectionList, StyleSheet } from 'react-native';
import { LifecycleContext } from '#app/contexts.ts';
import { reduxStore, useAppDispatch, useAppSelector } from '#app/store.ts';
import { getBrItemWithUuid } from '#baby-registry/data/brSelectors.ts';
import { unsetBrItemIsNewProperty } from '#baby-registry/data/itemThunks.ts';
import { NetworkErrorView } from '#common/NetworkErrorView.tsx';
import { Spinner } from '#common/Spinner.tsx';
import { useRowRenderer } from '#components/list/useRowRenderer.tsx';
import { useSeenRows } from '#components/list/useSeenRows.ts';
import { SectionSeparator } from '#components/SectionSeparator.tsx';
import { useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { CategoryCountBar } from './CategoryCountBar.tsx';
import { CategoryHeader } from './CategoryHeader.tsx';
import { type MyRegistryRow, useCategoryRows } from './categoryRows.ts';
import { ItemRow, RowSeparator } from './ItemRow.tsx';
import { FOOTER_HEIGHT, getItemLayout } from './listLayout.ts';
import { MyRegistryEmptyPage } from './MyRegistryEmptyPage.tsx';
import { PLACEHOLDER_ITEM_TYPE, PlaceholderRow } from './PlaceholderRow.tsx';
import { RegistryCover } from './RegistryCover.tsx';
import { type MyRegistrySection, useFolding } from './useFolding.ts';
import { useHighlights } from './useHighlights.ts';
import { useListScroller } from './useListScroller.ts';
import { useRegistryReload } from './useRegistryReload.ts';

/** The last section: its one row holds the action cards. */
const FILLER = { key: 'empty_page', itemsCount: 1, data: [{}] } as MyRegistrySection;
const MOSTLY_VISIBLE = { afterMs: 500, viewabilityConfig: { itemVisiblePercentThreshold: 60 } };

/**
 * Without sections both calls do nothing. While the spinner stands in for the list, the scroller
 * tries again every 300 ms until the list is mounted.
 */
export interface MyRegistryHandle {
  scrollToFirstItem(): void;
  scrollToTop(): void;
}

interface Props {
  ref?: Ref<MyRegistryHandle>;
  /** The uuids of items that were just added; read once. */
  newBrItems?: string[];
  initialLoading?: boolean;
  /** False while another tab is shown. */
  isOnScreen: boolean;
  onPressDiscoverIdeas?: () => void;
  onPressShare?: () => void;
  /**
   * Gets the content offset of each scroll event, except events whose viewport has no width or no
   * height.
   */
  onScrollYUpdate?: (y: number) => void;
}

/** The owner's registry: a cover, the items by category, and cards that suggest adding more. */
export function MyRegistryPageClass({ ref, newBrItems, initialLoading, ...props }: Props) {
  const dispatch = useAppDispatch();
  // Only an explicit `false` from the context counts as inactive, so a missing context or an
  // undefined `active` leaves the decision to the prop.
  const isOnScreen = useContext(LifecycleContext)?.active !== false && props.isOnScreen;
  const sampleRegistry = useAppSelector((state) => state.br.sample_registry);
  const list = useRef<SectionList<MyRegistryRow, MyRegistrySection>>(null);
  // A ref, because onLayout writes it and getItemLayout reads it later, with no render needed in
  // between. It is 0 until the empty page has been measured.
  const emptyPageHeight = useRef(0);
  const [newItems, setNewItems] = useState(newBrItems ?? []);
  const { refreshing, hasFailed, reload } = useRegistryReload();
  const categories = useCategoryRows(newItems);
  const { sections, ...folding } = useFolding(categories);
  // Without sections the list stays empty, so ListEmptyComponent shows the empty page. With
  // sections the filler's row shows it instead, so it never appears twice.
  const withFiller = useMemo(() => (sections.length ? [...sections, FILLER] : []), [sections]);

  // Returns the same array when it is already empty, so that React sees no change and the memoized
  // rows are not assembled again.
  const forgetNewItems = () => setNewItems((old) => (old.length ? [] : old));
  const scroller = useListScroller(list, sections, forgetNewItems, props.onScrollYUpdate);
  useImperativeHandle(ref, () => scroller);

  // Runs when a highlight has faded out. `isJustAdded` comes from the item's own `isNew` or from
  // `newItems`, so both are dealt with here. The target goes too, or the next change of the
  // content's size would scroll back to this row.
  const highlights = useHighlights((uuid) => {
    scroller.forgetTarget(uuid);
    setNewItems((old) => old.filter((other) => other !== uuid));
    dispatch(unsetBrItemIsNewProperty(uuid));
  });
  // A highlighted row stays the scroll target until its fade ends, because `fade` returns true and
  // the right side is skipped. A row without a highlight gives up the target as soon as it is
  // seen.
  const seenProps = useSeenRows<MyRegistryRow>(
    ({ uuid }) => highlights.fade(uuid) || scroller.forgetTarget(uuid),
    isOnScreen,
    MOSTLY_VISIBLE,
  );

  useBusEvent(J6PubSubEvents.BR_CHANGED_GENERAL, ({ br_item, type }) => {
    if (typeof br_item !== 'string') return;
    // Drops the mark that the row was seen, so the same uuid can be highlighted again if it comes
    // back as just added.
    if (type === 'delete') highlights.forget(br_item);
    // Read from the store, because the last render does not know the category that the edit moved the item to.
    const item = type === 'update' && getBrItemWithUuid(reduxStore.getState())(br_item);
    if (!item) return;
    // Unfolding has to accompany the scroll: the scroller looks the row up 300 ms later, and a
    // folded section has empty `data`. The row would then not be found, and the list would not
    // move.
    folding.unfold(item.category_uuid);
    scroller.scrollToItem(item.uuid);
  });

  // `index` starts again at 0 in each section, so `isFirst` marks the top row of a category and
  // not of the whole list.
  const renderRow = useRowRenderer<MyRegistryRow>(({ item, index }) =>
    item.item_type === PLACEHOLDER_ITEM_TYPE ? (
      <PlaceholderRow row={item} isFirst={index === 0} />
    ) : (
      <ItemRow row={item} isFirst={index === 0} highlight={highlights.opacityOf(item)} />
    ),
  );

  // Stays below the hooks, which must run in the same order on every render. Reloading and bus
  // events therefore work while the spinner shows.
  if (initialLoading) return <Spinner />;

  const renderHeader = (section: MyRegistrySection) => {
    // With a stuck header the viewport may be deep in the section's rows, and folding at once
    // would remove them from under it. The list scrolls to the section's start first and calls
    // `fold` when it has settled.
    const fold = () => folding.setCollapsed(section.uuid, true);
    return (
      <CategoryHeader
        section={section}
        onUnfold={() => folding.setCollapsed(section.uuid, false)}
        onFold={(isStuck) => (isStuck ? scroller.scrollToSection(section.uuid, fold) : fold())}
      />
    );
  };
  // Used both as the empty list's content and as the filler's row. After a failed load the error
  // view takes this place only, and categories that are already there stay visible above it.
  const emptyPage = hasFailed ? (
    <NetworkErrorView style={styles.error} onRefresh={reload} />
  ) : (
    <MyRegistryEmptyPage
      sampleRegistry={sampleRegistry}
      isOnScreen={isOnScreen}
      onPressDiscoverIdeas={props.onPressDiscoverIdeas}
      onLayout={({ nativeEvent }) => {
        emptyPageHeight.current = nativeEvent.layout.height;
      }}
    />
  );

  // getItemLayout gets `sections` without the filler and gives any index past their cells the
  // measured height. With one open section of two rows, cells 0 to 3 are header, rows and footer,
  // and cell 4 onwards is the filler. The filler's row has no uuid, so its key is "undefined0".
  return (
    <SectionList
      ref={list}
      sections={withFiller}
      keyExtractor={({ uuid }, index) => `${uuid}${index}`}
      getItemLayout={(_, index) => getItemLayout(sections, index, emptyPageHeight.current)}
      renderItem={(info) => (info.section === FILLER ? emptyPage : renderRow(info))}
      renderSectionHeader={({ section }) => (section === FILLER ? null : renderHeader(section))}
      renderSectionFooter={({ section }) => (section === FILLER ? null : <SectionSeparator style={styles.footer} />)}
      ItemSeparatorComponent={RowSeparator}
      ListHeaderComponent={
        <RegistryCover onPressShare={props.onPressShare}>
          <CategoryCountBar
            hasSections={sections.length > 0}
            collapsedAll={folding.collapsedAll}
            onToggleAll={folding.toggleAll}
          />
        </RegistryCover>
      }
      ListEmptyComponent={emptyPage}
      stickySectionHeadersEnabled
      refreshing={refreshing}
      onRefresh={reload}
      {...scroller.listProps}
      {...seenProps}
    />
  );
}

/**
 * The footer takes its height from the constant that getItemLayout adds up. A different height
 * here would shift the computed offsets of all later cells.
 */
const styles = StyleSheet.create({
  footer: { height: FOOTER_HEIGHT },
  error: { flex: 0, flexBasis: 'auto', marginVertical: 50 },
});
