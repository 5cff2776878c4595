import type { GoodsItemRecord, GoodsRecord } from '#api/records.ts';
import { formatCountWithUnit, formatNumberWithCommas } from './numbers.ts';

/** Prices come in millionths of their currency. */
export const MICRO_UNITS = 1_000_000;

export type Priced = Pick<GoodsItemRecord, 'price' | 'currency_symbol'>;

/** 0 when the item has no price. */
const priceOf = (item: Priced) => Number(item.price) || 0;

type Items = readonly Priced[] | null | undefined;

/** The items that have a price, cheapest first; equal prices keep their order. */
export const pricedItems = <Item extends Priced>(items: readonly Item[] | null | undefined): Item[] =>
  (items ?? []).filter(priceOf).sort((a, b) => priceOf(a) - priceOf(b));

/** For example "$12.99" or "$15"; empty without a price. */
export function getGoodsItemPriceText(item: Priced): string {
  const price = priceOf(item);
  if (!price) return '';
  return (item.currency_symbol || '$') + formatNumberWithCommas(price / MICRO_UNITS, 2).replace(/\.00$/, '');
}

/** The lowest price, with "+" when several items have one. */
export function getGoodsPriceRangeV2(items: Items): string {
  const [lowest, ...others] = pricedItems(items);
  return lowest ? getGoodsItemPriceText(lowest) + (others.length ? '+' : '') : '';
}

/** "$10 - $12.50", or one price when both ends read the same. */
export function getGoodsPriceRange(items: Items): string {
  const texts = pricedItems(items).map(getGoodsItemPriceText);
  return [...new Set([texts[0], texts.at(-1)])].join(' - ');
}

/** The lowest price, with "+" when there are higher ones; null when no item has a price. */
export function getGoodsMinPrice(items: Items): string | null {
  const priced = pricedItems(items);
  const [lowest, highest] = [priced[0], priced.at(-1)];
  if (!lowest || !highest) return null;
  return getGoodsItemPriceText(lowest) + (priceOf(lowest) < priceOf(highest) ? '+' : '');
}

/** 12.5 gives "12" and "50". */
export function getPriceParts(amount: number): string[] {
  return amount.toFixed(2).split('.');
}

export type GoodsCounts = Pick<GoodsRecord, 'count_likes' | 'count_replies'>;

/** "3 Upvotes • 1 Recommendation" */
export function appendGoodsCountInfo({ count_likes, count_replies }: GoodsCounts): string {
  return [formatCountWithUnit(count_likes, 'Upvote'), formatCountWithUnit(count_replies, 'Recommendation')]
    .filter(Boolean)
    .join(' • ');
}
