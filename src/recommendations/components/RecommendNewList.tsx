/*
 * Shows a paged feed whose rows live inside PagedList, so each change here goes through that
 * list's handle. The parent starts the first load, refreshes and scrolls through the ref. Bus
 * events do the rest: a deleted topic or a vote edits the loaded rows in place, while a new topic
 * or reply fetches the feed again. Rows that come into view log their impressions.
 */
import { useImperativeHandle, useRef } from 'react';
import type { RecommendFeedItem } from '#api/recommendations.ts';
import { changeRows } from '#community/components/recordUpdates.ts';
import { PagedList, type PagedListHandle } from '#components/list/PagedList.tsx';
import { useSeenRows } from '#components/list/useSeenRows.ts';
import { useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { LIST_PAGE_SOURCES, renderFeedCard } from '#recommendations/cards/cardTable.tsx';
import { logPollImpression, logStoryImpression } from '#recommendations/data/feedEvents.ts';
import { isOwnChannel } from '#recommendations/data/isOwnChannel.ts';
import { loadNewFeed, newFeedKey } from '#recommendations/data/newFeed.ts';
import { itemWithVote, usePollVotes } from '#recommendations/data/pollVotes.ts';
import { useFirstTime } from '#utils/hooks/useFirstTime.ts';
import { isSameId } from '#utils/ids.ts';
import { scrollYProps, type TabPageProps, topInsetProps } from './tabPage.tsx';

const QUESTIONS_AND_POLLS = ['NEW_RECOMMEND_QUESTION', 'NEW_RECOMMEND_POLL'];

/** The latest questions, polls, answers, reviews, stories and gifts. */
export function RecommendNewList({ ref, pageId, contentInsetTop = 0, ...props }: TabPageProps) {
  const list = useRef<PagedListHandle<RecommendFeedItem>>(null);
  const triggeredFirstLoad = useRef(false);
  // While the handle is null, reading gives an empty array and the writes below do nothing.
  const getRows = () => list.current?.getItems() ?? [];
  const setRows = (items: readonly RecommendFeedItem[]) => list.current?.setItems(items);
  const refresh = () => list.current?.refresh();
  const scrollTo = (offset: number) => list.current?.listRef.current?.scrollToOffset({ offset, animated: true });

  useImperativeHandle(ref, () => ({
    triggerFirstLoad() {
      // The flag keeps repeated calls, such as one per visit to the tab, from loading again.
      if (!triggeredFirstLoad.current) list.current?.loadData();
      triggeredFirstLoad.current = true;
    },
    refresh,
    scrollTo,
    // An inset of 50 gives the offset -50, which lies above the content's own start at 0.
    scrollToTop: () => scrollTo(-contentInsetTop),
  }));

  useBusEvent(J6PubSubEvents.TOPIC_DELETED, ({ id }) => {
    const rows = getRows();
    // The type counts as well as the id: a row of another type stays even if its topic has the
    // deleted id.
    const kept = rows.filter(({ type, topic }) => !(QUESTIONS_AND_POLLS.includes(type) && isSameId(topic?.id, id)));
    // An event about a topic outside the list leaves the rows untouched.
    if (kept.length < rows.length) setRows(kept);
  });
  useBusEvent(J6PubSubEvents.REPLY_CREATED, ({ reply }) => {
    // Compares with the row's own id, not with topic.id as the deletion does. Replies to topics
    // that aren't loaded cause no request.
    if (reply?.id && getRows().some(({ id }) => isSameId(id, reply.topic_id))) refresh();
  });
  useBusEvent(J6PubSubEvents.TOPIC_CREATED, ({ topic, channelId }) => {
    if (topic?.id && isOwnChannel(channelId, pageId)) refresh();
  });
  // A vote is applied to the loaded items, so its result shows without a reload.
  usePollVotes((applyVote) => changeRows({ getRows, setRows }, (item) => itemWithVote(item, applyVote)));

  const isFirstTime = useFirstTime();
  const seenProps = useSeenRows<RecommendFeedItem>(({ type, topic }) => {
    if (!topic) return;
    if (type === 'BR_STORY') logStoryImpression(topic, LIST_PAGE_SOURCES.new);
    // Polls are checked by topic id before they log, while a story logs whenever it is reported as
    // seen. The type is tested first, so a row of another type never marks an id as used.
    if (type === 'NEW_RECOMMEND_POLL' && isFirstTime(String(topic.id))) logPollImpression(topic, LIST_PAGE_SOURCES.new);
  }, props.isOnScreen);

  return (
    <PagedList
      ref={list}
      dataFetcher={loadNewFeed}
      keyOf={newFeedKey}
      keyExtractor={newFeedKey}
      useRefreshKey
      renderItem={({ item, index }) => renderFeedCard('new', item, index)}
      contentContainerStyle={props.flatListStyle}
      {...seenProps}
      {...topInsetProps(contentInsetTop, { belowStatusBar: true })}
      {...scrollYProps(props.onScrollYUpdate)}
    />
  );
}
