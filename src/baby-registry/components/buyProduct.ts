import type { GoodsRecord } from '#api/records.ts';
import type { PageContextValue } from '#app/contexts.ts';
import { openStoreLink } from '#baby-registry/data/affiliateLinks.ts';
import type { EventParams } from '#logging/EventParams.ts';
import { LoggingData } from '#logging/LoggingData.ts';
import { oneAtATime } from '#utils/oneAtATime.ts';
import { ProductGetBottomSheet } from './ProductGetBottomSheet.tsx';

interface Purchase {
  /** Called with the event's name and the offer or product being bought. */
  log: (eventName: string, params: EventParams) => void;
  /** The page source in the store's link. */
  linkSource: string;
  /** The page source of the sheet. */
  sheetSource: string;
}

/** Opens the product's only store, or lets the user choose among several. */
export const buyProduct = oneAtATime(async (goods: GoodsRecord, page: PageContextValue, purchase: Purchase) => {
  const { log, linkSource, sheetSource } = purchase;
  const [offer, ...others] = goods.goods_items ?? [];
  const event = LoggingData.BTN_CLCK_PRODUCT_RECOM_ADD_TO_CART;
  if (offer && others.length === 0) {
    log(event, { type: offer.channel_type, entity_uuid: offer.goods_item_uuid, tgt_uuid: goods.goods_uuid });
    await openStoreLink(page, offer, linkSource);
  } else {
    log(event, { type: '', tgt_uuid: goods.goods_uuid });
    ProductGetBottomSheet.show(page, goods, sheetSource);
  }
});
