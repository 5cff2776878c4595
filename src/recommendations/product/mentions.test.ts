/*
 * Checks that processReviewData accepts plain objects where its types promise arrays.
 */
import { expect, test } from 'vitest';
import type { TopicRecord } from '#api/records.ts';
import { processReviewData, type ReviewData } from './mentions.ts';

test('what is no list counts as an empty one', () => {
  const answer = { id: 5, review_images: {} };
  // The first question ends up with no answers and is dropped; the second keeps its answer, whose
  // images add no photos.
  const questions = [
    { id: 1, replies: {} },
    { id: 2, replies: [answer] },
  ] as unknown as TopicRecord[];
  const data = { replies: [], reviewPhotos: {} } as unknown as ReviewData;
  expect(processReviewData(data, questions, new Set())).toEqual({
    reviews: [],
    questions: [{ id: 2, replies: [answer] }],
    photos: [],
  });
});
