import type { PageMessage } from '#components/web/parsePageMessage.ts';
import { isRecord } from '#utils/collections.ts';
import { isWebAddress } from '#utils/url.ts';

/** The details of a product on a store's page. Fields beyond these go to the back end unchanged. */
export interface ScrapedProductInfo {
  link?: string | null;
  /** A value of `GoodsChannelTypes`. */
  channel_type?: number | null;
  /** The store's own id of the product. */
  channel_goods_id?: string | null;
  price?: unknown;
  description?: string | null;
  images?: unknown[] | null;
  main_image?: { url?: string | null } | null;
  [field: string]: unknown;
}

export interface ScrapedUrlInfo {
  url: string;
}

/** The messages that have an effect; the scraper's "NO_SUPPORT" has none. */
export type ScraperMessage =
  | { type: 'PRODUCT_INFO'; payLoad: ScrapedProductInfo }
  | { type: 'URL_INFO'; payLoad: ScrapedUrlInfo }
  | { type: 'SCRAPY_FAILED'; payLoad: { link: string } };

const isText = (value: unknown) => typeof value === 'string';

const PRODUCT_FIELDS: Record<string, (value: unknown) => boolean> = {
  link: isWebAddress,
  channel_type: (value) => typeof value === 'number',
  channel_goods_id: isText,
  description: isText,
  images: Array.isArray,
  main_image: (value) => isRecord(value) && (value.url == null || isText(value.url)),
};

/** The page's own scripts share the scraper's channel, so every field that the app reads is checked. */
export function isScraperMessage(message: PageMessage): message is ScraperMessage {
  const { type, payLoad } = message;
  if (!isRecord(payLoad)) return false;
  if (type === 'URL_INFO') return isWebAddress(payLoad.url);
  if (type === 'SCRAPY_FAILED') return isWebAddress(payLoad.link);
  return (
    type === 'PRODUCT_INFO' &&
    Object.entries(PRODUCT_FIELDS).every(([name, fits]) => payLoad[name] == null || fits(payLoad[name]))
  );
}

export const isComplete = ({ price, description, images }: ScrapedProductInfo): boolean =>
  Boolean(price && description && images?.length);
