/*
 * Runs `checkItemsOf` over three sets of answers and compares the titles of the completed steps,
 * in order. The cases cover an empty answer, an empty quiz answer and an empty question list.
 */
import { expect, test, vi } from 'vitest';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { checkItemsOf } from './checkItems.ts';

test.each([
  [
    'an empty answer',
    { email_verified: '', appearance_verified: 'yes' },
    ['space'],
    ['Check registry details & privacy'],
  ],
  ['an empty answer in the quiz', { space: '' }, ['space'], ['Update your shopping preferences']],
  [
    'no questions, and no shipping',
    { show_shipping_info: 'no' },
    [],
    ['Fill out shipping address', 'Update your shopping preferences'],
  ],
])('the completed steps with %s', (_name, answers, questionIds, completed) => {
  // A wishlist gets a shorter list, so the getter is pinned to false to get all six steps.
  const isWishlist = vi.spyOn(AppInfo, 'isWishlist', 'get').mockReturnValue(false);
  // Wraps each plain answer in a record, so `{ space: '' }` becomes `{ space: { answer: '' } }`.
  const questionIdToPref = Object.fromEntries(Object.entries(answers).map(([id, answer]) => [id, { answer }]));
  const steps = checkItemsOf(
    { shipInfos: [], questionIdToPref } as never,
    questionIds.map((question_id) => ({ question_id })) as never,
  );
  expect(steps).toHaveLength(6);
  expect(steps.filter((step) => step.completed).map(({ title }) => title)).toEqual(completed);
  isWishlist.mockRestore();
});
