import type { GoodsRecord } from '#api/records.ts';
import type { PageContextValue } from '#app/contexts.ts';
import { openStoreLink } from '#baby-registry/data/affiliateLinks.ts';
import type { EventParams } from '#logging/EventParams.ts';
import { LoggingData } from '#logging/LoggingData.ts';
import { ProductGetBottomSheet } from './ProductGetBottomSheet.tsx';

interface Purchase {
  /** Called with the event's name and the offer or product being bought. */
  log: (eventName: string, params: EventParams) => void;
  /** The page source in the store's link. */
  linkSource: string;
  /** The page source of the sheet. */
  sheetSource: string;
}

/** The products whose store link is being prepared, each with its page. */
const inFlight = new Set<string>();

/**
 * Opens the product's only store, or lets the user choose among several. A press is ignored while the same product's
 * link is being prepared.
 */
export async function buyProduct(goods: GoodsRecord, page: PageContextValue, purchase: Purchase): Promise<void> {
  const key = `${page.pageId} ${goods.goods_uuid}`;
  if (inFlight.has(key)) return;
  const { log, linkSource, sheetSource } = purchase;
  const [offer, ...others] = goods.goods_items ?? [];
  const event = LoggingData.BTN_CLCK_PRODUCT_RECOM_ADD_TO_CART;
  if (offer && others.length === 0) {
    log(event, { type: offer.channel_type, entity_uuid: offer.goods_item_uuid, tgt_uuid: goods.goods_uuid });
    inFlight.add(key);
    await openStoreLink(page, offer, linkSource);
    inFlight.delete(key);
  } else {
    log(event, { type: '', tgt_uuid: goods.goods_uuid });
    ProductGetBottomSheet.show(page, goods, sheetSource);
  }
}
