/*
 * Renders the rows of a topic page in one list and brings a requested row into view. Comments are
 * drawn here, other rows by the caller's renderRow, and an ad may follow a row where the page's ad
 * configuration asks for one. Scrolling is driven by layout: a change of the content size starts a
 * short timer, and when it fires, the spotlight decides whether and where to scroll. A failed
 * scroll starts a longer timer for another attempt.
 */
import type { ReactElement, ReactNode, Ref, RefObject } from 'react';
import { FlatList } from 'react-native';
import type { Id } from '#api/records.ts';
import type { AdRowHandle } from '#community/ads/AdCallToAction.tsx';
import { CommentListAd } from '#community/ads/AdRow.tsx';
import { hasAdAfter } from '#community/ads/hasAdAfter.ts';
import { useAdAnimations } from '#community/ads/useAdAnimations.ts';
import { CommentRow } from '#community/cells/comments/CommentRow.tsx';
import { EVERY_ROW } from '#components/list/everyRow.ts';
import { useRowRenderer } from '#components/list/useRowRenderer.tsx';
import { useLatest } from '#utils/hooks/useLatest.ts';
import { useTimers } from '#utils/hooks/useTimers.ts';
import { isSameId } from '#utils/ids.ts';
import { isVideoTopic } from '#utils/TopicUtils.ts';
import { rowKey, type TopicRow } from './topicRows.ts';
import type { TopicPage } from './useTopicPage.ts';

/** Rows need this long to report their positions after the content has changed. */
const SETTLE_MS = 50;
/**
 * The wait before another attempt when the list cannot scroll to an index, which happens while the
 * target row has not been measured.
 */
const RETRY_MS = 500;

const isTopicRow = ({ type }: TopicRow) => type === 'topic';

interface Props {
  page: TopicPage;
  topicId: Id;
  /** The group of the page that opened the topic. */
  groupId?: Id;
  /**
   * Owned by the caller, which can scroll the list too; it is null until the list is mounted.
   */
  ref: RefObject<FlatList<TopicRow> | null>;
  /** Renders every row except the comments. */
  renderRow: (row: Exclude<TopicRow, { type: 'reply' }>, ad: Ref<AdRowHandle>) => ReactNode;
  /** Other data that the rows depend on. */
  extraData: Record<string, unknown>;
  footer: ReactElement;
}

/** The topic and its comments, with ads between them. */
export function CommentList({ page, topicId, groupId, ref, renderRow, extraData, footer }: Props) {
  const { rows, topic, spotlight, hidden, loadingState, loadMore } = page;
  const adConfig = page.page?.comments_ad_config;
  // Is -1 while there are no comments, and hasAdAfter receives that value as it is.
  const firstComment = rows.findIndex(({ type }) => type === 'reply');

  const { keepAd, playAds } = useAdAnimations();

  // Values that the renderer reads must also appear in the object of dependencies, or rows may
  // keep showing old data. The ad configuration is turned into text there, so a new object with
  // the same content counts as unchanged.
  const renderItem = useRowRenderer<TopicRow>(
    ({ item: row, index }) => (
      <>
        {row.type === 'reply' ? (
          <CommentRow
            reply={row.reply}
            hidden={hidden}
            groupId={groupId}
            isVideoTopic={isVideoTopic(topic)}
            flash={isSameId(row.reply.id, spotlight.replyId) ? spotlight.flash : undefined}
          />
        ) : (
          renderRow(row, keepAd(index))
        )}
        {adConfig && hasAdAfter(adConfig, index, { firstComment }) && (
          <CommentListAd
            ref={keepAd(index)}
            adConfig={adConfig}
            pageSource={`topic${topicId}:comments`}
            customTargeting={{ topic_id: topicId }}
          />
        )}
      </>
    ),
    {
      ...extraData,
      hidden,
      ads: JSON.stringify(adConfig),
      firstComment,
      isVideo: isVideoTopic(topic),
      shownReply: spotlight.replyId,
    },
    isTopicRow,
  );

  // Kept as the latest version because a timer calls it later, when the rows and the loading state
  // may differ from those of the render that set the timer.
  const scrollToComment = useLatest(() => {
    if (loadingState === 'loading' || !spotlight.wantsScroll()) return;
    // A reply must match by id as well, since many rows share that type; for other types the first
    // row of the type is the target.
    const index = rows.findIndex(
      (row) => row.type === spotlight.scrollTo && (row.type !== 'reply' || isSameId(row.reply.id, spotlight.replyId)),
    );
    // Covers both a missing target, which gives -1, and the first row, which needs no scroll from
    // the top.
    if (index <= 0) return;
    ref.current?.scrollToIndex({ index, animated: true });
    spotlight.flashOnce();
  });
  const timers = useTimers();
  // Each call replaces the pending timer, so a burst of size changes ends in one scroll. With
  // changes at 0 and 30 ms, the scroll is tried at 80 ms.
  const scrollIn = (milliseconds: number) => {
    timers.clear();
    timers.after(milliseconds, () => scrollToComment.current());
  };

  return (
    <FlatList
      ref={ref}
      data={rows}
      renderItem={renderItem}
      keyExtractor={rowKey}
      {...EVERY_ROW}
      // Five rows fill the screen.
      initialNumToRender={5}
      maxToRenderPerBatch={5}
      removeClippedSubviews
      automaticallyAdjustKeyboardInsets
      keyboardShouldPersistTaps="handled"
      onEndReachedThreshold={0.5}
      onEndReached={loadMore}
      onScrollBeginDrag={spotlight.onScroll}
      onContentSizeChange={() => scrollIn(SETTLE_MS)}
      onScrollToIndexFailed={() => scrollIn(RETRY_MS)}
      onViewableItemsChanged={playAds}
      ListFooterComponent={footer}
    />
  );
}
