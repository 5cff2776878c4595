/*
 * Turns the loaded community data into what the product page shows, holding no state of its own.
 * One set of hidden ids filters the reviews, the answers and the photos alike. The lengths of the
 * filtered lists then become the numbers in the summary sentence.
 */
import type { Id, ReplyRecord, ReviewPhoto, TopicRecord } from '#api/records.ts';
import { listOf } from '#utils/collections.ts';
import { formatCountWithUnit } from '#utils/numbers.ts';

export interface ReviewData {
  replies: ReplyRecord[];
  reviewPhotos: ReviewPhoto[];
}

export type AnsweredQuestion = TopicRecord & { replies: ReplyRecord[] };

/**
 * The flag tells the two kinds apart: a photo from an answer must carry its question's topic_id,
 * while a review photo needs none.
 */
export type CommunityPhoto = ReviewPhoto & ({ is_answer_review: true; topic_id: Id } | { is_answer_review?: false });

/** The reviews, answers and their photos, without those that the viewer has hidden. */
export function processReviewData(
  { replies, reviewPhotos }: ReviewData,
  questionTopics: TopicRecord[],
  hiddenReplyIds: ReadonlySet<string>,
) {
  // Ids are compared as strings, so the set must hold strings too; a number in it would never
  // match.
  const isVisible = (id: Id) => !hiddenReplyIds.has(String(id));
  // Answers are filtered before the questions, so a question whose answers are all hidden
  // disappears as well.
  const questions = questionTopics
    .map((topic): AnsweredQuestion => ({ ...topic, replies: listOf(topic.replies).filter(({ id }) => isVisible(id)) }))
    .filter((topic) => topic.replies.length > 0);
  // Built from the filtered questions, so a hidden answer takes its photos with it. An answer
  // without a topic_id gets its question's id.
  const answerPhotos = questions.flatMap((topic) =>
    topic.replies.flatMap(({ id, topic_id = topic.id, review_images }) =>
      listOf(review_images).map(
        (image_url): CommunityPhoto => ({ image_url, topic_id, reply_id: id, is_answer_review: true }),
      ),
    ),
  );
  const photos: CommunityPhoto[] = [
    ...listOf(reviewPhotos).filter(({ reply_id }) => isVisible(reply_id)),
    ...answerPhotos,
  ];
  return { reviews: replies.filter(({ id }) => isVisible(id)), questions, photos };
}

/** The sentence that sums the mentions up, with its numbers between "**"; empty when there are none. */
export function mentionLine(reviews: number, questions: number, polls: number): string {
  const counts = [
    formatCountWithUnit(reviews, 'recommendation'),
    formatCountWithUnit(questions, 'question'),
    formatCountWithUnit(polls, 'poll'),
  ].filter(Boolean);
  if (counts.length === 0) return '';
  // "$&" puts back the digits that matched, so "3 polls" becomes "**3** polls".
  const marked = counts.map((count) => count.replace(/\d+/, '**$&**')).join(', ');
  return `This product was mentioned in ${marked}. Nivo may earn a commission from the company if a purchase is successfully made on their site.`;
}
