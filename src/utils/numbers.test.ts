/*
 * Fixes how numbers are cut, shortened and grouped for display. Many rows also go through the
 * functions of the same names in `StringUtil`, the second set, which differ in the short counts
 * just above a thousand and a million.
 */
import { describe, expect, test } from 'vitest';
import * as StringUtil from './common/StringUtil.ts';
import { formatCount, formatCountWithUnit, formatNumber, formatNumberWithCommas } from './numbers.ts';

// Flooring works on the scaled binary value: 2.05 * 100 is 204.99999999999997, which gives 204 and
// so "2.04". For -1.5 the remainder is negative, so no decimals are written.
test.each([
  [4.56789, undefined, '4.56'],
  [2.05, undefined, '2.04'],
  [2.5, undefined, '2.5'],
  [1.005, 3, '1.004'],
  [1.0625, 4, '1.0625'],
  [5, undefined, '5'],
  [-1.5, undefined, '-1'],
])('cuts %d to %s decimals', (value, digits, text) => {
  expect(formatNumber(value, digits)).toBe(text);
});

test('rounds as the caller says', () => {
  expect(formatNumber(1.239, 2, Math.ceil)).toBe('1.24');
});

describe('short counts', () => {
  // The unit is chosen before rounding: 999,999 is below a million, and 999.999 to two decimals is
  // "1000.00k". The first set says "1k" up to 1009, where the second already rounds to "1.01k".
  test.each([
    [undefined, '', ''],
    [Number.NaN, '', ''],
    [0, '', ''],
    [-5, '', ''],
    [12.5, '12.5', '12.5'],
    [1000, '1k', '1.00k'],
    [1009, '1k', '1.01k'],
    [1010, '1.01k', '1.01k'],
    [2000, '2.00k', '2.00k'],
    [999_999, '1000.00k', '1000.00k'],
    [1_009_999, '1m', '1.01m'],
    [1_234_567, '1.23m', '1.23m'],
    [1_000_000_000, '999m+', '999m+'],
  ])('%s is %s, or %s in the second set', (count, text, exactText) => {
    expect(formatCount(count)).toBe(text);
    expect(StringUtil.formatCount(count)).toBe(exactText);
  });

  test.each([
    [0, 'Upvote', undefined, ''],
    [null, 'Upvote', undefined, ''],
    [1, 'Upvote', undefined, '1 Upvote'],
    [3, 'box', undefined, '3 boxes'],
    [1000, 'branch', undefined, '1k branches'],
    [2, 'product has', 'products have', '2 products have'],
  ])('%s with the unit %s', (count, word, plural, text) => {
    expect(formatCountWithUnit(count, word, plural)).toBe(text);
  });

  test('uses the exact count with units in the second set', () => {
    expect(StringUtil.formatCountWithUnit(1000, 'vote')).toBe('1.00k votes');
  });
});

// With digits the value is rounded, not cut, so .5678 becomes .57. A count of 0 digits acts like
// none given.
test.each([
  [1234.5678, undefined, '1,234.5678'],
  [1234.5678, 2, '1,234.57'],
  [1_234_567, undefined, '1,234,567'],
  [-123, undefined, '-123'],
  [999, 0, '999'],
])('groups the whole part of %d', (value, digits, text) => {
  expect(formatNumberWithCommas(value, digits)).toBe(text);
  if (!digits) expect(StringUtil.formatNumberWithCommas(value)).toBe(text);
});
