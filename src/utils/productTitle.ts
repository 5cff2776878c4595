import type { GoodsRecord } from '#api/records.ts';
import { stripHtmlTags } from '#utils/html.ts';

/** The title as one line of plain text; stores' titles may hold HTML. */
export const productTitle = (product?: GoodsRecord): string => stripHtmlTags(product?.title, false, false);
