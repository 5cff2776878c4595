/*
 * Checks the sort order with a fixed clock and a frozen list.
 */
import { expect, test } from 'vitest';
import { sortCoupons } from './couponStatus.ts';

test('live coupons come first by end and type, those without an end after them, then the expired ones', () => {
  // Freezing makes an in-place sort throw. The clock of 100,000 ms is 100 s, so ends at 10 and 20
  // have passed and 300 and 500 have not.
  const coupons = Object.freeze([
    { id: 'ended first', end_time: 10 },
    { id: 'endless' },
    { id: 'later', end_time: 500, type: 1 },
    { id: 'ended last', end_time: 20 },
    { id: 'soon, type 3', end_time: 300, type: 3 },
    { id: 'soon, type 1', end_time: 300, type: 1 },
  ]);
  expect(sortCoupons(coupons, 100_000).map(({ id }) => id)).toEqual([
    'soon, type 1',
    'soon, type 3',
    'later',
    'endless',
    'ended last',
    'ended first',
  ]);
});
