/*
 * Builds a home of three tabbed lists under a header of category tags. The tags load first,
 * because their number sets the height of the tag grid, and with it both the offset at which the
 * header folds and the top padding of the lists. The header lies over the lists; they report their
 * scroll offsets to the fold, which swaps the grid for a row of tiny tags. The tab state is held
 * by the page component rather than by the part that waits for the tags, so bus events and the
 * user's new topics can reach it too.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { getCategoryTagsForHome } from '#api/recommendations.ts';
import type { TagRecord } from '#api/records.ts';
import { useAppSelector } from '#app/store.ts';
import { Loaded } from '#common/Loaded.tsx';
import { J6Button } from '#components/j6/J6Button.tsx';
import { LoggingData } from '#logging/LoggingData.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { HomeAppBar, homeAppBarColor } from '#recommendations/components/frame/HomeAppBar.tsx';
import {
  type HomeTab,
  HomeTabBar,
  HomeTabPager,
  type HomeTabs,
  TAB_BAR_HEIGHT,
  useHomeTabs,
} from '#recommendations/components/frame/homeTabs.tsx';
import { useInterestCheck } from '#recommendations/components/frame/useInterestCheck.ts';
import { useOwnPosts } from '#recommendations/components/frame/useOwnPosts.ts';
import { TagQuestionList } from '#recommendations/components/tags/TagQuestionList.tsx';
import { TagTopProductList } from '#recommendations/components/tags/TagTopProductList.tsx';
import { useLatest } from '#utils/hooks/useLatest.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { useTimers } from '#utils/hooks/useTimers.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { bannerHeight, EssentialBanner } from './EssentialBanner.tsx';
import { TagHeaders, TINY_TAGS_HEIGHT, tagGridHeight } from './TagHeaders.tsx';
import { useHeaderFold } from './useHeaderFold.ts';

const FIRST_LOAD_AFTER_MS = 500;
/**
 * These index both `TABS` and `homeTabs.lists`, so they must follow the order of `TABS` and of the
 * lists inside the pager.
 */
const [TOP, NEW, PRODUCTS] = [0, 1, 2];
const TABS: HomeTab[] = [
  { title: 'TOP', impressionEvent: LoggingData.PAGE_IMP_PRODUCT_RECOM_TOP },
  { title: 'NEW', impressionEvent: LoggingData.PAGE_IMP_PRODUCT_RECOM_NEW, isNewList: true },
  { title: 'RECENT TOP PRODUCTS', impressionEvent: LoggingData.PAGE_IMP_PRODUCT_RECOM_RECENT_TOP_PRODUCTS },
];

/** The recommendation home that is organised around category tags. */
export function DailyEssential({ isRoot }: { isRoot?: boolean }) {
  const homeTabs = useHomeTabs(TABS, { initialIndex: TOP, preloadedTabs: 1 });
  const pageId = useOwnPosts({ onTopicCreated: () => homeTabs.selectTab(NEW) });
  // The lists mount only once the tags have loaded, so a double tap before that finds no list to
  // refresh; hence the optional calls.
  useBusEvent(J6PubSubEvents.DOUBLE_TAP_RECOMMEND_TAB, () => {
    homeTabs.selectTab(TOP);
    homeTabs.lists[TOP]?.current?.refresh?.();
  });
  const load = useLoad(getCategoryTagsForHome);
  useInterestCheck();

  return (
    <View style={[styles.page, !isRoot && { paddingBottom: iosSafeBottomPadding() }]}>
      <HomeAppBar isRoot={isRoot}>
        {!AppInfo.isProduction() && (
          <J6Button text="Debug" tintColor={homeAppBarColor()} style={styles.debug} onPress={PageNav.openDebugPage} />
        )}
      </HomeAppBar>
      <Loaded load={load}>{(tags) => <Lists tags={tags} homeTabs={homeTabs} pageId={pageId} />}</Loaded>
    </View>
  );
}

/**
 * A component of its own, so that its hooks can start from the number of loaded tags.
 */
function Lists({ tags, homeTabs, pageId }: { tags: TagRecord[]; homeTabs: HomeTabs; pageId: string }) {
  const haveClosedBanner = useAppSelector(({ coupons }) => coupons.haveClosedBanner);
  const gridHeight = tagGridHeight(tags.length);
  // The header folds once the height it would lose has been scrolled away. With 7 tags the grid is
  // 170 high and the tiny row 40, so the threshold is 130.
  const fold = useHeaderFold(homeTabs, gridHeight - TINY_TAGS_HEIGHT);

  const timers = useTimers();
  // The timer fires 500 ms after mounting, when the `homeTabs` of the first render may be
  // outdated; the ref leads to the current one.
  const latestTabs = useLatest(homeTabs);
  useOnMount(() => timers.after(FIRST_LOAD_AFTER_MS, () => latestTabs.current.triggerFirstLoads()));

  // The lists start under the unfolded header, so the padding adds up its parts: the grid, the tab
  // bar and, until it is closed, the banner.
  const flatListStyle = {
    paddingTop: gridHeight + TAB_BAR_HEIGHT + (haveClosedBanner ? 0 : bannerHeight()),
    // A short or empty list must still be able to follow the folding header.
    minHeight: useWindowDimensions().height + gridHeight,
  };
  const listProps = (tab: number) => ({
    ref: homeTabs.lists[tab],
    tagUuid: '',
    pageId,
    flatListStyle,
    // Each list passes its own tab number, by which the fold ignores the lists that are not
    // selected.
    onScrollYUpdate: (y: number) => fold.onScrollY(tab, y),
  });
  // The headers come after the pager so that they are drawn on top of it.
  return (
    <View style={styles.page}>
      <HomeTabPager homeTabs={homeTabs}>
        <TagQuestionList {...listProps(TOP)} listType="hot" shouldRenderRegistryEntry shouldRenderWeeklyReportEntry />
        <TagQuestionList {...listProps(NEW)} listType="new" />
        <TagTopProductList {...listProps(PRODUCTS)} />
      </HomeTabPager>
      <TagHeaders tags={tags} fold={fold}>
        <HomeTabBar homeTabs={homeTabs} dotSize={4} />
        {!haveClosedBanner && <EssentialBanner />}
      </TagHeaders>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  debug: { padding: 9 },
});
