/*
 * Loads a topic and its comments page by page into one list of rows, and reloads or patches that
 * list when events report a change. What to ask for lives in the `query` ref, and the loader reads
 * it when it starts, so each reload must change the query first and call `refresh` after. The
 * spotlight follows the comment to scroll to. Hidden comments are left out only in the rows that
 * are returned, not in the list itself.
 */
import { useMemo, useRef, useState } from 'react';
import type { Id, TopicDetailResponse } from '#api/records.ts';
import { fetchRepliesForTopicV2 } from '#api/topics.ts';
import { useAppSelector } from '#app/store.ts';
import { useRecordUpdates } from '#community/components/recordUpdates.ts';
import { useWarmHtmlParser } from '#community/content/useWarmHtmlParser.ts';
import { type PagedLoad, type RowsPage, usePagedLoad } from '#components/list/usePagedLoad.ts';
import { useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { RefusedError } from '#utils/ApiErrors.ts';
import { useOnAccountSwitch } from '#utils/hooks/useOnAccountSwitch.ts';
import { isSameId } from '#utils/ids.ts';
import { PromptUtil } from '#utils/PromptUtil.ts';
import { mapGoodsToOption } from '#utils/productPolls.ts';
import { CommentSortBy } from '#utils/recordValues.ts';
import { isArticleTopic } from '#utils/TopicUtils.ts';
import { rowKey, shownRows, type TopicPrompt, type TopicRow } from './topicRows.ts';
import { useSpotlight } from './useSpotlight.ts';

type PageInfo = Pick<TopicDetailResponse, 'group' | 'post_ad_config' | 'comments_ad_config'> & { prompt?: TopicPrompt };

/**
 * Fire and forget: a failure to record the prompt is swallowed and must not disturb the page.
 */
const markShown = (prompt: TopicPrompt) => void PromptUtil.promptShown(prompt).catch(() => {});

/**
 * Asks in order and stops at the first prompt that is due, so at most one is returned and the
 * upvote prompt goes before the comment prompt.
 */
async function duePrompt(): Promise<TopicPrompt | undefined> {
  const { TopicDetailUpvote, TopicDetailComment } = PromptUtil;
  for (const prompt of [TopicDetailUpvote, TopicDetailComment]) if (await PromptUtil.shouldShow(prompt)) return prompt;
  return undefined;
}

/** The topic with its comments, kept in sync with all other pages. */
export function useTopicPage(topicId: Id, replyId: string) {
  const spotlight = useSpotlight(replyId);
  // Opened for a certain comment, the page starts in order of time, otherwise by upvotes.
  const [sortBy, setSortBy] = useState<number>(replyId ? CommentSortBy.TIME : CommentSortBy.UPVOTES);
  /** The parameters of the next request. `replyId` is cleared once a response has included that comment. */
  const query = useRef({ sortBy, replyId });
  // Builds a new object instead of changing the old one, because a running request still holds the
  // old one as `sent`. The state copy of `sortBy` is there to render the chosen order.
  const changeQuery = (change: Partial<typeof query.current>) => {
    query.current = { ...query.current, ...change };
    setSortBy(query.current.sortBy);
  };

  // Runs before the list reloads, so that the comment she came for is first again.
  useOnAccountSwitch(() => changeQuery({ replyId: spotlight.replyId }));

  /**
   * A refusal before any topic was shown is rendered as "This post has been removed". Later refusals are failed loads.
   */
  const readAsRemoved = (error: unknown): TopicDetailResponse => {
    // The empty response yields no rows at all, and the page can tell from the missing topic. With
    // rows present the error goes on to the list.
    if (error instanceof RefusedError && list.getRows().length === 0) return {};
    throw error;
  };

  useWarmHtmlParser();
  const list: PagedLoad<TopicRow, PageInfo> = usePagedLoad<TopicRow, PageInfo>(
    async (offset): Promise<RowsPage<TopicRow> & PageInfo> => {
      // The parameters are fixed here, so a query that changes during the request cannot mix into
      // its result.
      const sent = query.current;
      // The prompt check runs alongside the request, and its failure counts as no prompt, so it
      // cannot fail the page.
      const [response, due] = await Promise.all([
        fetchRepliesForTopicV2(topicId, offset, sent.sortBy, sent.replyId || '0').catch(readAsRemoved),
        duePrompt().catch(() => undefined),
      ]);
      const { next_offset = 0, highlighted_comment, group, post_ad_config, comments_ad_config } = response;
      // A topic without an id counts as no topic, and no topic row is made.
      const topic = response.topic?.id ? mapGoodsToOption(response.topic, response.map) : undefined;
      const [highlighted] = highlighted_comment ?? [];
      // Not in `query.current`, which may ask for a newer comment by now.
      if (highlighted) sent.replyId = '';
      // The highlighted comment goes first, and only on the first page. With highlighted 7 and
      // replies 3 and 5, the rows are 7, 3, 5.
      const replies = [...(offset === 0 && highlighted ? [highlighted] : []), ...(response.replies ?? [])];
      const isArticle = isArticleTopic(topic);
      // On an article a due prompt is recorded as shown here and is left out of the result below.
      if (isArticle && due) markShown(due);
      return {
        items: [
          ...(topic ? [{ type: 'topic' as const, topic }] : []),
          ...(offset === 0 && replies.length ? [{ type: 'sortBar' as const }] : []),
          ...replies.map((reply) => ({ type: 'reply' as const, reply })),
        ],
        next_offset: next_offset > 0 ? next_offset : -1,
        group,
        post_ad_config,
        comments_ad_config,
        prompt: isArticle ? undefined : due,
      };
    },
    { keyOf: rowKey },
  );
  const { rows, getRows, setRows, refresh } = list;

  // The topic can only be the first row; until the first page has arrived, or after a refusal, it
  // is undefined.
  const [first] = rows;
  const topic = first?.type === 'topic' ? first.topic : undefined;

  // Nothing sets this back, so a prompt that comes with a later reload stays away as well.
  const [promptDismissed, setPromptDismissed] = useState(false);
  const prompt = promptDismissed ? undefined : list.page?.prompt;
  const dismissPrompt = () => {
    if (!prompt) return;
    setPromptDismissed(true);
    markShown(PromptUtil.TopicDetailUpvote);
  };

  // Patches rows in place when a record changes on another page. The sort bar holds no record and
  // is returned as it is.
  useRecordUpdates(list, (row, updated) => {
    if (row.type === 'topic') return { ...row, topic: updated.topic(row.topic) };
    return row.type === 'reply' ? { ...row, reply: updated.reply(row.reply) } : row;
  });
  useBusEvent(J6PubSubEvents.TOPIC_INFO_UPDATED, ({ id }) => {
    if (isSameId(id, topicId)) dismissPrompt();
  });
  useBusEvent(J6PubSubEvents.USER_VOTE_PRODUCT_POLL, ({ topicId: id }) => {
    if (isSameId(id, topicId)) dismissPrompt();
  });

  /** Reloads the comments with this one first. */
  const showComment = (id: Id | undefined, order: number, scrollTo: 'sortBar' | 'reply') => {
    // Without an id, the comment that the query still waits for is kept; if there is none, this is
    // an empty string.
    const replyId = String(id || query.current.replyId);
    changeQuery({ sortBy: order, replyId });
    spotlight.pointAt({ replyId, scrollTo });
    return refresh();
  };
  // The event reaches every open topic page, so a comment on another topic must be ignored here.
  const showNewComment = (id: Id | undefined, commentedTopic: Id | undefined) => {
    if (!id || !isSameId(commentedTopic, topicId)) return;
    markShown(PromptUtil.TopicDetailComment);
    showComment(id, CommentSortBy.TIME, 'sortBar');
  };
  useBusEvent(J6PubSubEvents.REPLY_CREATED, ({ reply }) => showNewComment(reply?.id, reply?.topic_id));
  useBusEvent(J6PubSubEvents.RECOMMENDATION_CREATED, (event) => showNewComment(event.replyId, event.topicId));
  useBusEvent(J6PubSubEvents.GIFT_EXCHANGE_REPLY_CREATED, (event) => {
    // Keeps the chosen order, unlike a new comment, which switches to order of time.
    if (isSameId(event.topicId, topicId)) showComment(event.replyId, query.current.sortBy, 'reply');
  });
  useBusEvent(J6PubSubEvents.TOPICDETAIL_REFRESH_SELF, () => {
    if (topic) refresh();
  });

  const hiddenReplies = useAppSelector((state) => state.hiddenReplies);
  // Ids are compared as strings, so that 12 and "12" count as the same comment.
  const hidden = useMemo(() => new Set(hiddenReplies.map(String)), [hiddenReplies]);
  const shown = useMemo(() => shownRows(rows, hidden, prompt), [rows, hidden, prompt]);

  return {
    ...list,
    topic,
    rows: shown,
    hidden,
    spotlight,
    markPromptShown: markShown,
    /** Includes comments that the viewer has hidden. */
    hasComments: rows.some(({ type }) => type === 'reply'),
    sortBy,
    // The old comments are removed at once, while the topic and the sort bar stay in place until
    // the new order arrives. As rows remain, a refusal of this reload is a failed load and not a
    // removed topic.
    sort(order: number): void {
      changeQuery({ sortBy: order });
      refresh();
      setRows(getRows().filter(({ type }) => type !== 'reply'));
    },
  };
}

export type TopicPage = ReturnType<typeof useTopicPage>;
