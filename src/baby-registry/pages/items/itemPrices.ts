import type { BRItem, GoodsItem } from '#baby-registry/data/records.ts';
import { formatNumber } from '#utils/numbers.ts';
import { getPriceParts, MICRO_UNITS, pricedItems } from '#utils/prices.ts';

export interface PriceEntry {
  symbol: string;
  /** The whole part and the cents; missing where there is no price. */
  parts?: string[];
}

/** Cuts to whole cents. 19.99 * 100 is 1998.9999999999998, so the float error is rounded away first. */
export const cutToCents = (amount: number): string =>
  formatNumber(amount, 2, (cents) => Math.floor(Number(cents.toFixed(6))));

/** One offer for each price, cheapest first. */
const byPrice = (offers: GoodsItem[]) =>
  pricedItems(offers).filter(({ price }, index, sorted) => price !== sorted[index - 1]?.price);

/** One price, or the two ends of a range. */
export function priceEntries(offers: GoodsItem[], initPrice: BRItem['init_price'], isAdding: boolean): PriceEntry[] {
  const entries = byPrice(offers).map(({ currency_symbol, price }) => ({
    symbol: currency_symbol ?? '',
    parts: getPriceParts(price / MICRO_UNITS),
  }));
  const typed = Number.parseFloat(String(initPrice));
  if (typed && (isAdding || entries.length === 0)) return [{ symbol: '$', parts: getPriceParts(typed) }];
  if (entries.length === 0) return [{ symbol: '$' }];
  return entries.filter((_, index) => index === 0 || index === entries.length - 1);
}

export function openingPrice(offers: GoodsItem[], initPrice: BRItem['init_price']): string {
  if (initPrice) return String(initPrice);
  const [cheapest] = byPrice(offers);
  return cheapest ? cutToCents(cheapest.price / MICRO_UNITS) : '';
}
