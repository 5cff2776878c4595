/*
 * Renders the community home as a strip of tabs above a pager, with one page for each entry of
 * `homeTabs`. Tab presses and the bus events that change the tab pass through `selectTab`, which
 * marks the tab as seen, logs the click, then moves both the selected index and the pager. A page
 * change reported by the pager goes straight to `setIndex`. The selected index decides which pages
 * are mounted, which one is active and which group the create button gets. The contributors sheet
 * and the server popup sit outside the pager, so they belong to no single tab.
 */
import { type ReactNode, useMemo, useRef, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { getTopContributors } from '#api/people.ts';
import type { Id } from '#api/records.ts';
import { fetchHotTopics, fetchNewTopics, getFollowingFeeds } from '#api/topics.ts';
import { useAppSelector } from '#app/store.ts';
import { J6Popup } from '#common/J6Popup.tsx';
import { RootPageNavigationBar } from '#common/RootPageNavigationBar.tsx';
import { SearchPageTabTypes } from '#common/SearchPageTabTypes.ts';
import { CreateActionButton } from '#community/components/feed/CreateActionButton.tsx';
import { TopicList, type TopicListHandle } from '#community/components/feed/TopicList.tsx';
import { useCreateButtonState } from '#community/components/feed/useCreateButtonState.ts';
// biome-ignore lint/style/noRestrictedImports: the home embeds the topic page as its rules tab
import { TopicDetail } from '#community/topic/TopicDetail.tsx';
import { hasFloatingActionButton } from '#components/j6/FabEnabledApps.ts';
import { Pager, PagerPage } from '#components/Pager.tsx';
import { TabStrip } from '#components/tabs/TabStrip.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { ContributorsSheet } from './ContributorsSheet.tsx';
import { FollowingList } from './FollowingList.tsx';
import { GroupTopicsTab } from './GroupTopicsTab.tsx';
import { HomeGroupsPage } from './HomeGroupsPage.tsx';
import { FOLLOWING_INDEX, HOT_INDEX, type HomeTab, homeTabs, isMountedTab, NEW_INDEX } from './homeTabs.ts';
import { useCommunityEntry, useServerPopup } from './useCommunityEntry.ts';
import { useRedDots } from './useRedDots.ts';
import { useTabSelection } from './useTabSelection.ts';

const RULES_TOPIC_ID = '149741';
/**
 * Built once at module level, so each list gets the same context object on every render.
 */
const LOG_CTX = { hot: { tabName: 'hot' }, new: { tabName: 'new' }, following: { tabName: 'following' } };

export function CommunityHome() {
  const joinedGroups = useAppSelector((state) => state.subscribedGroups);
  // Fixed tabs surround the joined groups. With two joined groups, indexes 0 to 3 are Groups, Hot,
  // New and Following, 4 and 5 are the groups, and 6 is the rules tab, so joining a group shifts
  // only what follows Following.
  const tabs = useMemo(() => homeTabs(joinedGroups), [joinedGroups]);
  const { pager, index, tab, setIndex } = useTabSelection(tabs);
  const { hasNewTopics, markSeen } = useRedDots();
  const popup = useServerPopup();
  const hotList = useRef<TopicListHandle>(null);
  const newList = useRef<TopicListHandle>(null);
  // Undefined means that no sheet is shown. "See more" in the Following tab sets the id, and
  // closing the sheet clears it.
  const [contributorsGroupId, setContributorsGroupId] = useState<Id>();

  const selectTab = (next: number, force = false) => {
    const nextTab = tabs[next];
    if (!nextTab) return;
    // Pressing the selected tab again refreshes Hot or New and does nothing on other tabs. `force`
    // skips this branch, so a selection can be marked and logged even when the index stays the
    // same.
    if (next === index && !force) {
      if (next === HOT_INDEX) hotList.current?.triggerRefresh();
      if (next === NEW_INDEX) newList.current?.triggerRefresh();
      return;
    }
    markSeen(nextTab);
    LoggingEvent.BTN_CLK_FORUM_NAVBAR_TAB({ tab_name: nextTab.tabName, group_id: nextTab.group?.id ?? 0 });
    setIndex(next);
    // The second argument is true only on Android and only for a real change: going from 1 to 3
    // there passes true, while a forced selection of the current tab passes false.
    pager.current?.goTo(next, next !== index && Platform.OS === 'android');
  };
  useOnMount(() => selectTab(HOT_INDEX, true));
  useCommunityEntry();

  // The Hot page stays mounted whichever tab is selected, because its index 1 is within the range
  // that `isMountedTab` always accepts. Its ref can therefore be used at once, even when coming
  // from a distant tab.
  const showFreshHot = () => {
    selectTab(HOT_INDEX);
    hotList.current?.triggerRefresh();
  };
  useBusEvent(J6PubSubEvents.GOTO_FOLLOWING_TAB, () => selectTab(FOLLOWING_INDEX));
  useBusEvent(J6PubSubEvents.DOUBLE_TAP_COMMUNITY_TAB, showFreshHot);
  useBusEvent(J6PubSubEvents.EVENT_RETAP_HOME_TAB, (event) => {
    if (event?.tab_name === 'community') showFreshHot();
  });

  // Called on each render, even when no floating button is shown, because a hook must not be
  // called conditionally.
  const createButton = useCreateButtonState();

  // Runs for mounted tabs only. With tab 5 selected these are 0 to 2 and 4 to 6, so the content of
  // tab 3 is unmounted and loses its local state.
  const renderPage = ({ key, group }: HomeTab, isActive: boolean): ReactNode => {
    // Must come before the switch: a key such as `group-14` matches no case and would end up
    // showing the rules topic.
    if (group) return <GroupTopicsTab groupId={group.id} group={group} autoRefresh={isActive} isActive={isActive} />;
    const feed = { autoRefresh: true, isBottomPaddingSafe: true, isActive };
    switch (key) {
      case 'groups':
        return <HomeGroupsPage isActive={isActive} />;
      case 'hot':
        return <TopicList {...feed} ref={hotList} fetchTopics={fetchHotTopics} logCtx={LOG_CTX.hot} />;
      case 'new':
        return <TopicList {...feed} ref={newList} fetchTopics={fetchNewTopics} logCtx={LOG_CTX.new} />;
      case 'following':
        // Apart from `isActive`, these props keep their identity between renders, so the memoized
        // list can skip renders of the home that don't concern it.
        return (
          <FollowingList
            fetchFollowings={getFollowingFeeds}
            fetchContributors={getTopContributors}
            logCtx={LOG_CTX.following}
            isActive={isActive}
            onSeeMore={setContributorsGroupId}
          />
        );
      default:
        return <TopicDetail topicId={RULES_TOPIC_ID} embedded pageName="none" />;
    }
  };

  const { Topics, Groups, Articles, Products } = SearchPageTabTypes;
  return (
    <View style={styles.page}>
      <RootPageNavigationBar
        hasSearchInput
        hasCommunityFilterBtn
        searchPageTabs={[Topics, Groups, Articles, Products]}
      />
      <TabStrip
        tabs={tabs.map(({ key, title, markKey }) => ({
          key,
          title: String(title).toUpperCase(),
          hasRedDot: key !== tab.key && hasNewTopics[markKey],
        }))}
        activeIndex={index}
        redDot={{ color: '#ff5050' }}
        onPress={selectTab}
      />
      <Pager ref={pager} initialIndex={HOT_INDEX} scrollsToTop={false} style={styles.page} onSelect={setIndex}>
        {tabs.map((each, at) => (
          <PagerPage key={each.key}>{isMountedTab(at, index) && renderPage(each, at === index)}</PagerPage>
        ))}
      </Pager>
      {hasFloatingActionButton() && (
        <CreateActionButton group={tab.group} groupId={tab.group?.id ?? 0} tabName={tab.logTabName} {...createButton} />
      )}
      {contributorsGroupId !== undefined && (
        <ContributorsSheet groupId={contributorsGroupId} onClosed={() => setContributorsGroupId(undefined)} />
      )}
      <J6Popup ref={popup} androidBackClosable />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'white' } });
