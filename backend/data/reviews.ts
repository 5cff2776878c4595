/*
 * Generates product reviews as replies to a topic of their own, linked by the product's
 * `review_topic_id`. A product's place in the list decides the number, texts, authors and pictures
 * of its reviews, so they stay the same between calls.
 */
import type { ReplyRecord, TopicRecord } from '#api/records.ts';
import { Flag } from '#utils/recordValues.ts';
import { block, body } from './content.ts';
import type { Goods } from './goods.ts';
import { picture } from './pictures.ts';
import { DAY, inTurn, now } from './tools.ts';

export const VERDICTS = [
  'Used every day for five months, and it still looks new.',
  'It was a gift, and now it is the gift that I give.',
  'Smaller than I expected, which turned out to be the point.',
  'Does what it says. The instructions could be kinder at 3 a.m.',
  'Our second one. The first went to my sister and never came back.',
  'Not cheap, but I have stopped looking at others.',
  'Easy to clean with one hand, and that is all I ask of anything now.',
];

/** The topic that holds a product's reviews. It has no group, so no feed lists it. */
export const makeReviewTopic = ({ review_topic_id, title }: Goods): TopicRecord => ({
  id: review_topic_id,
  flags: Flag.ProductReview,
  title: `Reviews of ${title}`,
  content: '',
  time_created: now() - 400 * DAY,
  options: [],
});

/** Up to three reviews; every fourth product has none. */
export function makeReviews({ review_topic_id }: Goods, at: number): ReplyRecord[] {
  return Array.from({ length: at % 4 }, (_, place) => {
    // Steps of 3 give a product's reviews different verdicts and authors. At place 6 there are two
    // reviews, with seeds 6 and 9, by users 116 and 119.
    const seed = at + place * 3;
    // Stays later than the topic's creation, 400 days ago, while `at` is below 342.
    const time = now() - (40 + at + place * 9) * DAY;
    // The second review has no picture, neither in its content nor in `review_images`.
    const scene = place === 1 ? undefined : inTurn(['nursery', 'park', 'kitchen'], seed);
    return {
      id: review_topic_id * 10_000 + place * 10,
      topic_id: review_topic_id,
      reply_to: 0,
      user_id: 110 + (seed % 19),
      content: body(inTurn(VERDICTS, seed), ...(scene ? [block.image(scene, seed)] : [])),
      review_images: scene ? [picture(scene, seed)] : undefined,
      time_created: time,
      time_modified: time,
      count_likes: 24 - place * 7,
    };
  });
}
