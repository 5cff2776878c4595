import type { GoodsItemRecord } from '#api/records.ts';
import { getGoodsMinPrice } from './prices.ts';
import { capitalizeFirstLetter } from './text.ts';
import { urlComponentsFromUrl } from './url.ts';

/** The store's host name, or else its title. */
export function getChannelText({ origin_link, buy_action_styles }: GoodsItemRecord): string {
  const host = urlComponentsFromUrl(origin_link).host?.replace(/^www\./, '');
  return capitalizeFirstLetter(host || buy_action_styles?.channel_title || '');
}

/** The lowest original price, with "+" when there are higher ones; null when no offer has one. */
export const originalPriceText = (offers: GoodsItemRecord[]): string | null =>
  getGoodsMinPrice(offers.map((offer) => ({ ...offer, price: Math.max(Number(offer.original_price), 0) })));

/** "$1,299.99" gives "$", "1,299" and ".99". With `compact`, a long price loses its decimals. */
export function priceParts(text: string, compact = false): [symbol: string, whole: string, decimals: string] {
  const [, symbol = '', whole = '', decimals = ''] = /^(\D*)([^.]*)(.*)$/.exec(text) ?? [];
  return [symbol, whole, compact && whole.length > 3 ? '' : decimals];
}
