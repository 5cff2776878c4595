/*
 * Fixes the texts made from raw prices, where 1,000,000 stands for one unit of the currency. A
 * price that is zero, missing or not a number gives an empty text and is left out of the sums over
 * a list.
 */
import { expect, test } from 'vitest';
import type { GoodsItemRecord, GoodsRecord } from '#api/records.ts';
import {
  appendGoodsCountInfo,
  getGoodsItemPriceText,
  getGoodsMinPrice,
  getGoodsPriceRange,
  getGoodsPriceRangeV2,
  getPriceParts,
} from './prices.ts';

const items = (...prices: unknown[]) => prices.map((price) => ({ price }) as GoodsItemRecord);

test.each([
  [12_990_000, '$12.99'],
  [15_000_000, '$15'],
  [1_234_500_000, '$1,234.50'],
  ['2500000', '$2.50'],
  [0, ''],
  ['soon', ''],
  [undefined, ''],
])('a price of %s reads %s', (price, text) => {
  expect(getGoodsItemPriceText({ price } as GoodsItemRecord)).toBe(text);
});

test('writes the currency of the item', () => {
  expect(getGoodsItemPriceText({ price: 1_000_000, currency_symbol: '£' } as GoodsItemRecord)).toBe('£1');
});

// Two equal prices set the three summaries apart: V2 adds "+" for a second priced item even at the
// same amount, while the others react to differing amounts.
test.each([
  ['none', items(0, undefined), '', '', null],
  ['one', items(0, 5_000_000), '$5', '$5', '$5'],
  ['equal ones', items(5_000_000, 5_000_000), '$5+', '$5', '$5'],
  ['several', items(12_000_000, undefined, 9_500_000), '$9.50+', '$9.50 - $12', '$9.50+'],
])('sums up a list with %s', (_, list, v2, range, lowest) => {
  expect(getGoodsPriceRangeV2(list)).toBe(v2);
  expect(getGoodsPriceRange(list)).toBe(range);
  expect(getGoodsMinPrice(list)).toBe(lowest);
});

test('splits an amount and counts votes and recommendations', () => {
  expect(getPriceParts(12.5)).toEqual(['12', '50']);
  // Votes use the exact short form, so 2000 reads "2.00k". With no votes, their part goes together
  // with the separator.
  const goods = { count_likes: 2000, count_replies: 1 } as GoodsRecord;
  expect(appendGoodsCountInfo(goods)).toBe('2.00k Upvotes • 1 Recommendation');
  expect(appendGoodsCountInfo({ ...goods, count_likes: 0 })).toBe('1 Recommendation');
});
