/*
 * Checks the tag at its limits against a fixed noon, with days given relative to it.
 */
import { expect, test } from 'vitest';
import { LAST_DAY, offerTag } from './offerTag.ts';

const NOW = new Date(2027, 6, 15, 12).getTime();
const inDays = (days: number) => NOW / 1000 + days * 86_400;

// Day 7 is not yet within seven days, and 6.5 days are shown as 6. A started last day outranks
// "NEW OFFER".
test.each([
  [-3, 30, 'NEW OFFER'],
  [-4, 30, undefined],
  [-4, 7, undefined],
  [-4, 6.5, 'EXPIRE IN 6 DAYS'],
  [-1, 3, 'EXPIRE IN 3 DAYS'],
  [-4, 1, 'EXPIRE IN 1 DAYS'],
  [-1, 0.95, LAST_DAY],
  [-4, 0, LAST_DAY],
  [-4, -1, undefined],
  [-2, -1, 'NEW OFFER'],
])('an offer from day %d to day %d has the tag %s', (start, end, tag) => {
  expect(offerTag({ id: 1, start_time: inDays(start), end_time: inDays(end) }, NOW)).toBe(tag);
});
