/*
 * Puts together a group's page: three lazily rendered tabs under a header that collapses as their
 * lists scroll. The group's record and the functions that load topics come from one hook, so a
 * feed's response also fills the header, the title bar and the create button. The lists drive a
 * shared `scrollY`, which the title bar reads in order to fade in. Joining from the bar and from
 * the menu runs through the same `setJoined`.
 */
import { useCallback, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { GroupRecord } from '#api/records.ts';
import { UnilogInfoManager, useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { FadingTitleBar } from '#community/components/bars/FadingTitleBar.tsx';
import { HeaderTabs, pinnedHeaderHeight } from '#community/components/bars/HeaderTabs.tsx';
import { CreateActionButton } from '#community/components/feed/CreateActionButton.tsx';
import { GroupContributorsList } from '#community/components/feed/GroupContributorsList.tsx';
import { TopicList } from '#community/components/feed/TopicList.tsx';
import { useCreateButtonState } from '#community/components/feed/useCreateButtonState.ts';
import type { LogCtx } from '#community/LogCtx.ts';
import { CollapsingHeader, useCollapsingHeader } from '#components/collapsing/CollapsingHeader.tsx';
import { useEasedScroll } from '#components/collapsing/useEasedScroll.ts';
import { hasFloatingActionButton } from '#components/j6/FabEnabledApps.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { LazyPager, useLazyTabs } from '#components/tabs/LazyPager.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { navBarTintColor } from '#utils/colors.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { iosStatusBarHeight } from '#utils/screen.ts';
import { GroupBackdrop, GroupHeader } from './GroupHeader.tsx';
import { useGroup } from './useGroup.ts';

/**
 * Matched to `TAB_NAMES` by index: `renderPage` picks the list by key while the tab shows the name
 * at the same position. A new or moved tab needs the same change in both, and a key without a case
 * of its own gets the contributors.
 */
const TAB_KEYS = ['top', 'new', 'top-contributors'];
const TAB_NAMES = ['TOP', 'NEW', 'TOP CONTRIBUTORS'];

interface Props {
  groupId: string;
  /** Shown until the group's record arrives with the first page of topics. */
  group?: GroupRecord;
  logCtx?: LogCtx;
}

/** One group: its collapsing header over its top topics, new topics and top contributors. */
export function GroupPage({ groupId, group: launchGroup, logCtx = { pageSource: '', categoryId: '0' } }: Props) {
  const component = useAnalyticsComponent();
  const { group, isLoading, fetchHotTopics, fetchNewTopics, setJoined } = useGroup(groupId, launchGroup);
  // Runs on mount, so the impression is logged once, whatever renders follow and whether or not
  // the record has arrived.
  useOnMount(() => {
    UnilogInfoManager.setPageId(component, groupId);
    LoggingEvent.PAGE_IMP_FORUM_GROUP({
      group_id: groupId,
      category_id: logCtx.categoryId,
      page_source: logCtx.pageSource,
    });
  });

  const createButton = useCreateButtonState();

  const openMenu = (anchor: View | null) => {
    // Without a record it is unknown whether to offer "Join" or "Leave", so the menu does not
    // open.
    if (!group) return;
    const joins = !group.subscribed;
    NativeNavigator.popDialog([{ title: joins ? 'Join' : 'Leave', action: () => setJoined(joins) }], anchor);
  };

  const top = iosStatusBarHeight();
  const tabs = useLazyTabs(TAB_KEYS);
  const collapse = useCollapsingHeader(pinnedHeaderHeight());
  const { scrollY, distance } = collapse;
  // Shared by the lists of all three tabs. The header lies over the pager, so each list begins
  // with an empty view as high as the collapsing distance; without it the first rows would start
  // underneath the header. `useCallback` keeps the function the same until that distance changes.
  const scrolling = {
    onScroll: useEasedScroll(scrollY),
    renderHeader: useCallback(() => <View style={{ height: distance }} />, [distance]),
  };
  // For group 17 the names are `group-17-hot` and `group-17-new`. The memo keeps both objects the
  // same between renders.
  const [hotCtx, newCtx] = useMemo(
    () => ['hot', 'new'].map((feed) => ({ tabName: `group-${groupId}-${feed}` })),
    [groupId],
  );

  const renderPage = (index: number) => {
    // `isActive` tells a feed whether its tab is the selected one, as a feed stays mounted after
    // the user has moved on.
    const feed = { ...scrolling, groupId, autoRefresh: true, isActive: index === tabs.tabIndex };
    switch (TAB_KEYS[index]) {
      case 'top':
        return <TopicList {...feed} group={group} fetchTopics={fetchHotTopics} logCtx={hotCtx} />;
      case 'new':
        return <TopicList {...feed} fetchTopics={fetchNewTopics} logCtx={newCtx} />;
      default:
        return <GroupContributorsList {...scrolling} groupId={groupId} showNav={false} showGroupInfo={false} />;
    }
  };

  // The order of the children is the order of drawing: backdrop, lists, header, title bar, create
  // button. The pager starts below the pinned part of the header, and the spacers in the lists
  // make up for the rest.
  return (
    <View style={styles.page}>
      <GroupBackdrop image={group?.image} topInset={top} />
      <LazyPager tabs={tabs} renderPage={renderPage} style={{ marginTop: top + pinnedHeaderHeight() }} />
      <CollapsingHeader collapse={collapse} style={{ top }}>
        <GroupHeader group={group} isLoading={isLoading} onJoin={() => setJoined(true)} />
        <HeaderTabs tabs={tabs} labels={TAB_NAMES} renderTab={renderTab} />
      </CollapsingHeader>
      <FadingTitleBar title={group?.name} scrollY={scrollY} opaqueAt={100} topInset={top} onPressMore={openMenu} />
      {hasFloatingActionButton() && (
        <CreateActionButton group={group} groupId={groupId} tabName="group" photoPageSource="" {...createButton} />
      )}
    </View>
  );
}

/**
 * Needs no state of the page, so it stands outside the component and remains the same function on
 * each render.
 */
function renderTab(index: number, isSelected: boolean) {
  const Name = isSelected ? SemiboldText : Text;
  return <Name style={[styles.tab, isSelected && { color: navBarTintColor() }]}>{TAB_NAMES[index]}</Name>;
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: 'white' },
  tab: { fontSize: 14, color: J6Colors.lightText },
});
