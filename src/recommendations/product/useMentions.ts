/*
 * Loads a product's reviews, polls and questions separately and hands the page one combined view
 * of them. Hidden replies are filtered out while rendering, so hiding one needs no reload. Changes
 * to single replies are mapped into the loaded lists in the same way, without a request.
 */
import { useMemo, useRef, useState } from 'react';
import { getGoodsRelatedPollTopics, getGoodsRelatedQuestionTopics, getGoodsReviewReplies } from '#api/goods.ts';
import type { Id } from '#api/records.ts';
import { useAppSelector } from '#app/store.ts';
import { useUpdates } from '#community/components/recordUpdates.ts';
import { listOf } from '#utils/collections.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { isSameId } from '#utils/ids.ts';
import { CommentSortBy } from '#utils/recordValues.ts';
import { processReviewData, type ReviewData } from './mentions.ts';

const REVIEW_LIMIT = 30;
const NO_REVIEWS: ReviewData = { replies: [], reviewPhotos: [] };

async function loadReviewData(goodsUuid: string, highlightedReplyId?: Id): Promise<ReviewData> {
  // With a highlighted review the list is ordered by time, otherwise by upvotes.
  const sortBy = highlightedReplyId ? CommentSortBy.TIME : CommentSortBy.UPVOTES;
  const page = await getGoodsReviewReplies(goodsUuid, 0, REVIEW_LIMIT, sortBy, highlightedReplyId);
  const { replies = [], highlighted_comment: first = [], review_photos = [] } = page ?? {};
  // The highlighted review comes in a list of its own and may be among the replies too, so it is
  // taken out there to appear just once. With 7 highlighted and replies 5, 7, 9, the result is 7,
  // 5, 9.
  const others = replies.filter((reply) => !first.some(({ id }) => isSameId(id, reply.id)));
  return { replies: [...first, ...others], reviewPhotos: review_photos };
}

/** What the community has said about a product. A list that fails to load stays empty. */
export function useMentions(goodsUuid: string, firstHighlight?: Id) {
  const [highlightedReplyId, setHighlightedReplyId] = useState(firstHighlight);
  // Holds the same id as the state, for the loader. State changes only with the next render, so a
  // reload started in the same call could still read the previous id from it.
  const requestedReplyId = useRef(firstHighlight);
  const reviews = useLoad(() => loadReviewData(goodsUuid, requestedReplyId.current));
  const polls = useLoad(() => getGoodsRelatedPollTopics(goodsUuid).then(listOf));
  const questions = useLoad(() => getGoodsRelatedQuestionTopics(goodsUuid).then(listOf));
  const hiddenReplies = useAppSelector((state) => state.hiddenReplies);
  // Made strings because processReviewData looks ids up as strings.
  const hiddenReplyIds = useMemo(() => new Set(hiddenReplies.map(String)), [hiddenReplies]);

  useUpdates(({ reply }) => {
    reviews.update((data) => ({ ...data, replies: data.replies.map(reply) }));
    // A topic may come without replies; it then stays without them.
    questions.update((topics) => topics.map((topic) => ({ ...topic, replies: topic.replies?.map(reply) })));
  });

  return {
    ...processReviewData(reviews.data ?? NO_REVIEWS, questions.data ?? [], hiddenReplyIds),
    polls: polls.data ?? [],
    hiddenReplyIds,
    highlightedReplyId,
    refresh(): void {
      for (const load of [reviews, polls, questions]) load.refresh();
    },
    /** Reloads the reviews, with this one first. */
    showReview(replyId: Id): void {
      setHighlightedReplyId(replyId);
      // Must be set before the refresh, which reads it to choose the order and the first review.
      requestedReplyId.current = replyId;
      reviews.refresh();
    },
  };
}

export type Mentions = ReturnType<typeof useMentions>;
