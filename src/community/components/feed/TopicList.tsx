/*
 * Draws a topic feed from the pages that useTopicFeed collects. The exported component reads the
 * hidden topics and the current user from the store and hands them to the inner one. There the
 * loaded records are filtered first and then expanded into rows with strips and ads, so positions
 * given by the page count only the topics that are shown. Video focus and ad playback follow the
 * list's scroll and visibility callbacks, while the ref, the error view and the pill share one way
 * to scroll up and refresh.
 */
import { memo, type ReactNode, type Ref, useCallback, useImperativeHandle, useMemo, useRef } from 'react';
import { type FlatList, StyleSheet, View, type ViewToken } from 'react-native';
import type { GroupRecord, Id, TopicFeedResponse, TopicRecord, UserRecord } from '#api/records.ts';
import { selectCurrentUser } from '#app/slices/currentUser.ts';
import { useAppSelector } from '#app/store.ts';
import { J6Banner } from '#community/ads/J6Banner.tsx';
import { useAdAnimations } from '#community/ads/useAdAnimations.ts';
import type { LogCtx } from '#community/LogCtx.ts';
import { hasFloatingActionButton } from '#components/j6/FabEnabledApps.ts';
import { SectionSeparator } from '#components/SectionSeparator.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { CreateRow, type CreateRowHandle } from './CreateRow.tsx';
import { FeedFooter } from './FeedFooter.tsx';
import { FeedList, type FeedScrollProps, FIRST_ROWS } from './FeedList.tsx';
import { EmptyFeed, FeedError, NewTopicsPill } from './feedNotices.tsx';
import { TopicListRow } from './TopicListRow.tsx';
import { type FeedRow, feedRowKey, feedRows, isAdRow, shownTopics } from './topicFeedRows.ts';
import { useTopicFeed } from './useTopicFeed.ts';
import { useTopicFeedEvents } from './useTopicFeedEvents.ts';
import { useVideoFocus } from './useVideoFocus.tsx';

export interface TopicListHandle {
  /** Scrolls to the top, then refreshes. */
  triggerRefresh(): void;
  /**
   * Refreshes and leaves the scroll position alone.
   */
  onRefresh(): void;
}

export interface TopicListProps extends FeedScrollProps {
  ref?: Ref<TopicListHandle>;
  fetchTopics(offset: number): Promise<TopicFeedResponse>;
  /** Checks for new topics in the background. */
  autoRefresh?: boolean;
  /**
   * Also chooses the wording of the empty feed. The create row itself stays away where the app has
   * a floating action button.
   */
  showCreateButtons?: boolean;
  /** Keep this object stable between renders, because every row gets it. */
  logCtx?: LogCtx;
  /** Leaves out the topics for which it is false. Keep this function stable between renders. */
  isListed?: (topic: TopicRecord) => boolean;
  /** Whether the list's page is on screen. */
  isActive?: boolean;
  /**
   * When set, rows show a badge in place of their group.
   */
  groupId?: Id;
  group?: GroupRecord;
  renderHeader?: () => ReactNode;
  /** Makes the list end above the bottom safe area. */
  isBottomPaddingSafe?: boolean;
}

interface StoreProps {
  hiddenTopics?: Id[];
  currentUser?: UserRecord | null;
}

const ROW_LOG_CTX: LogCtx = { tabName: 'topic-cell' };
/**
 * One shared array keeps the default's identity. A new `[]` in each render would change the
 * dependencies of `topics`, and all rows would be computed again each time.
 */
const NO_IDS: Id[] = [];

/** The paged topic feed of the home's tabs, of groups and of bookmarks. */
export const TopicList = memo(function TopicList(props: TopicListProps) {
  const hiddenTopics = useAppSelector((state) => state.hiddenTopics);
  const currentUser = useAppSelector(selectCurrentUser);
  return <UnconnectedTopicList {...props} hiddenTopics={hiddenTopics} currentUser={currentUser} />;
});

/**
 * For callers that pass the hidden topics and the user as props, in place of the store's values.
 */
export { UnconnectedTopicList as _TopicList };

function UnconnectedTopicList({ ref, ...props }: TopicListProps & StoreProps) {
  const { fetchTopics, autoRefresh = false, showCreateButtons = true, isActive = true, groupId, group } = props;
  const { logCtx, hiddenTopics = NO_IDS, currentUser, isListed } = props;
  const tabName = logCtx?.tabName ?? '';
  const scroller = useRef<FlatList<FeedRow>>(null);
  const createRow = useRef<CreateRowHandle>(null);
  const { keepAd, playAds } = useAdAnimations();

  const feed = useTopicFeed({ fetchTopics, autoRefresh, groupId, tabName, isShown: isActive });
  const { list, refreshKey, onRefresh } = feed;
  const { page } = list;
  // `list.rows` stays unfiltered and `topics` holds what is shown. The two can differ in length,
  // so the checks below must pick the right one: a feed whose loaded topics are all hidden has
  // rows but no topics.
  const topics = useMemo(
    () => shownTopics(isListed ? list.rows.filter(isListed) : list.rows, hiddenTopics, currentUser),
    [list.rows, hiddenTopics, currentUser, isListed],
  );
  // The refresh key is part of each ad's key. With refreshKey 2, an ad below the topic at index 3
  // becomes 'ad-2-3'; after the key changes, React mounts a new ad there, while topics keep their
  // keys.
  const rows = useMemo(() => feedRows(topics, page, refreshKey), [topics, page, refreshKey]);

  const triggerRefresh = () => {
    scroller.current?.scrollToOffset({ offset: 0, animated: true });
    onRefresh();
  };
  // Without a dependency list the handle is set again after each render, so the parent calls the
  // current `onRefresh` and not one from an earlier render.
  useImperativeHandle(ref, () => ({ triggerRefresh, onRefresh }));
  const { removeGroup } = useTopicFeedEvents(feed, { group, groupId, tabName, triggerRefresh });
  // Tabs other than these two log no impression here.
  useOnMount(() => {
    if (tabName === 'hot') LoggingEvent.PAGE_IMP_FORUM_HOT_TOPICS();
    if (tabName === 'new') LoggingEvent.PAGE_IMP_FORUM_NEW_TOPICS();
  });

  const { visibleVideos, focusedVideo, followScroll, followVisibleRows, Cell } = useVideoFocus();
  // React Native's lists do not support a change of this callback while mounted. It therefore
  // depends only on the two hook functions, and whatever is added to it must be equally stable.
  const onViewableItemsChanged = useCallback(
    ({ viewableItems, changed }: Record<'viewableItems' | 'changed', ViewToken<FeedRow>[]>) => {
      // `viewableItems` holds the rows that are visible now, whereas `changed` holds just those
      // that came into or went out of view.
      followVisibleRows(viewableItems.map(({ item }) => item));
      playAds({ changed });
    },
    [playAds, followVisibleRows],
  );

  // Visibility also needs the page to be on screen, but focus does not: on an inactive page a row
  // can have isFocused true and isVisible false.
  const videoStateOf = (row: FeedRow) => {
    const key = feedRowKey(row);
    return { isVisible: isActive && visibleVideos.includes(key), isFocused: key === focusedVideo };
  };
  // The values outside the row that its rendering draws on. Strips and ads read the page, topics
  // their video state. For a strip isActive comes out false either way, so switching tabs leaves
  // its data alone.
  const extraDataOf = (row: FeedRow) =>
    typeof row === 'string'
      ? { page, logCtx, isActive: isAdRow(row) && isActive }
      : { logCtx, groupId, ...videoStateOf(row) };

  // `index` counts strips and ads too, so it is the position in `rows` and not in `topics`. Rows
  // get the shared fallback context when the caller gives none.
  const renderRow = ({ item, index }: { item: FeedRow; index: number }) => (
    <TopicListRow
      row={item}
      isFirst={index === 0}
      page={page}
      isActive={isActive}
      adRef={keepAd(index)}
      logCtx={logCtx ?? ROW_LOG_CTX}
      showGroup={!groupId}
      showBadge={Boolean(groupId)}
      {...videoStateOf(item)}
      keepsMenu
      onRecommendGroupDismissed={removeGroup}
    />
  );

  // Counts as loading in the footer as well, which keeps the empty notice away until a request has
  // ended.
  const loading = list.status === 'loading' || list.loadingState === 'loading';
  // A failure replaces nothing that is already on screen: the notice needs a feed without shown
  // topics.
  const showsError = list.loadingState === 'failed' && topics.length === 0;
  // The footer below reserves 16 more than this, so that the last row can scroll clear of the
  // create row. With isBottomPaddingSafe that makes 12 for the row and 28 for the footer.
  const createRowBottom = 12 + (props.isBottomPaddingSafe ? 0 : iosSafeBottomPadding());
  // The first render has to cover FIRST_ROWS topics, and strips and ads would use up that number,
  // so their count is added: 20 topics in 23 rows give FIRST_ROWS + 3. The refresh indicator needs
  // loaded rows, so a first load shows only the footer's state.
  return (
    <View style={styles.fill}>
      <FeedList
        ref={scroller}
        data={rows}
        keyExtractor={feedRowKey}
        renderItem={renderRow}
        extraData={extraDataOf}
        CellRendererComponent={Cell}
        initialNumToRender={FIRST_ROWS + rows.length - topics.length}
        scrollsToTop={isActive}
        refreshing={list.refreshing && list.rows.length > 0}
        onRefresh={onRefresh}
        // The error view changes the list's length, which would repeat the failed request endlessly.
        onEndReached={showsError ? undefined : feed.loadMore}
        onViewableItemsChanged={onViewableItemsChanged}
        scrollY={props.scrollY}
        onScroll={(event) => {
          props.onScroll?.(event);
          followScroll(event.nativeEvent);
          // The ref is null while no create row is rendered.
          createRow.current?.followScroll(event.nativeEvent.contentOffset.y);
        }}
        ListHeaderComponent={
          <>
            {props.renderHeader?.()}
            {page?.banner?.length ? (
              <>
                <J6Banner sliders={page.banner} logCtx={logCtx} adConfig={page.banner_ad_config} />
                <SectionSeparator />
              </>
            ) : null}
            {showsError && <FeedError onRetry={triggerRefresh} />}
          </>
        }
        ListFooterComponent={
          loading || list.rows.length > 0 ? (
            <FeedFooter loading={loading} space={createRowBottom + 16} />
          ) : (
            <EmptyFeed canCreate={showCreateButtons} />
          )
        }
      />
      {feed.hasNewTopics && (
        <NewTopicsPill
          onPress={() => {
            LoggingEvent.BTN_CLK_FORUM_SEE_NEW_TOPICS({ tab_name: tabName, group_id: groupId });
            triggerRefresh();
          }}
        />
      )}
      {showCreateButtons && !hasFloatingActionButton() && (
        <CreateRow ref={createRow} group={group} groupId={groupId} tabName={tabName} bottom={createRowBottom} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1, overflow: 'hidden' } });
