import { BR_APIClient } from './BR_APIClient.ts';
import type { BRItem } from './records.ts';
import type { GoodsWithItems } from './registryThunks.ts';

/** The registry item for a product from a search. It refers to a store offer only if there is exactly one. */
export function registryItemOf({ uuid, goods_items }: GoodsWithItems): Partial<BRItem> & { goods_uuid: string } {
  const [onlyOffer] = goods_items?.length === 1 ? goods_items : [];
  return { goods_uuid: uuid, ...(onlyOffer && { goods_item_uuid: onlyOffer.uuid }), category_uuid: '' };
}

export function reportSearchHit(keyword: string, type: 'add' | 'view', goods: GoodsWithItems, index: number): void {
  BR_APIClient.searchHit(keyword, type, goods.uuid, index).catch(() => {});
}

export function logSponsoredImpression({ uuid, sponsored, placement, showSponsoredTag }: GoodsWithItems): void {
  if (!sponsored) return;
  BR_APIClient.logAdEvent(uuid, 'imp', placement || 'search page', { tag: showSponsoredTag ? 1 : 0 }).catch(() => {});
}
