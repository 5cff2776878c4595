import type { GoodsRecord } from '#api/records.ts';
import { stripHtmlTags } from './html.ts';

/** A product's title for display, as one line of plain text: stores' titles may hold HTML. */
export const productTitle = (product?: Pick<GoodsRecord, 'title'>): string =>
  typeof product?.title === 'string' ? stripHtmlTags(product.title, false, false) : '';
