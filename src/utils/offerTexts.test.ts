/*
 * Checks the store name, original price and split price that are derived from an offer's raw
 * fields.
 */
import { expect, test } from 'vitest';
import type { GoodsItemRecord } from '#api/records.ts';
import { getChannelText, originalPriceText, priceParts } from './offerTexts.ts';

const offer = (fields: Partial<GoodsItemRecord>) => ({
  goods_uuid: 'g',
  goods_item_uuid: 'i',
  channel_type: 2,
  ...fields,
});

test.each([
  [{ origin_link: 'https://www.shop.example:8080/a', buy_action_styles: { channel_title: 'x' } }, 'Shop.example:8080'],
  [{ origin_link: '', buy_action_styles: { channel_title: 'buybuy BABY' } }, 'Buybuy BABY'],
  [{}, ''],
])('the store of %j is "%s"', (fields, name) => {
  expect(getChannelText(offer(fields))).toBe(name);
});

// 25,500,000 reads as $25.50. Negative and missing originals count as no price, and equal ones get
// no "+". The `price` of 1 is there to be ignored.
test.each([
  [[30_000_000, 25_000_000], '$25+'],
  [[25_500_000, 25_500_000, undefined], '$25.50'],
  [[0, -1, undefined], null],
])('original prices %j read %s', (prices, text) => {
  expect(originalPriceText(prices.map((original_price) => offer({ original_price, price: 1 })))).toBe(text);
});

// Compact mode drops the decimals when the whole part exceeds three characters, comma included:
// "1,299" has five, "299" has three.
test.each([
  ['$1,299.99', false, ['$', '1,299', '.99']],
  ['$1,299.99', true, ['$', '1,299', '']],
  ['$299.99', true, ['$', '299', '.99']],
  ['CA$20', false, ['CA$', '20', '']],
])('%s, compact: %s', (text, compact, parts) => {
  expect(priceParts(text, compact)).toEqual(parts);
});
