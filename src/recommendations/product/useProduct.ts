/*
 * Loads the product, reports the visit and lets the viewer like the product. The browse history is
 * written from inside the loader, while the impression waits for the load to settle with data. A
 * like changes the loaded record only after the request has succeeded, so a failed one leaves the
 * page as it was.
 */
import { withVote } from '#api/changes.ts';
import { addGoodsBrowseHistory } from '#api/discover.ts';
import { setLikedGoods } from '#api/goods.ts';
import type { GoodsRecord } from '#api/records.ts';
import { succeeded } from '#api/succeeded.ts';
import { BrAppInfo } from '#baby-registry/data/BrAppInfo.ts';
import type { EventParams } from '#logging/EventParams.ts';
import { LoggingData } from '#logging/LoggingData.ts';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { loadProduct } from '#recommendations/data/loadProduct.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { useOnSettled } from '#utils/hooks/useOnSettled.ts';
import { PAGE_SOURCE } from './constants.ts';

export interface Visit {
  goodsUuid: string;
  pageSource?: string;
  /** The store that the opener showed. */
  channel_type?: string;
  /** The opener's analytics parameters, which replace the impression's own. */
  logInfo?: EventParams;
}

async function recordVisit(guid: string): Promise<void> {
  // Listeners hear of the visit only once it has been stored; a failed request publishes nothing.
  if (!(await succeeded(addGoodsBrowseHistory(guid)))) return;
  J6PubSub.publish(J6PubSubEvents.BROWSE_GOODS, { guid, time_browse: Date.now() });
}

function logImpression(product: GoodsRecord, { goodsUuid, pageSource, channel_type, logInfo }: Visit): void {
  // Finds the offer of the store that the opener showed. Both sides are made strings, so a numeric
  // type in the record matches the visit's text. Without a match, entity_uuid stays undefined.
  const offer = channel_type
    ? product.goods_items?.find((item) => String(item.channel_type) === String(channel_type))
    : undefined;
  BrAppInfo.log(LoggingData.PAGE_IMP_PRODUCT_RECOM_PRODUCT_DETAIL, {
    tgt_uuid: goodsUuid,
    page_source: pageSource,
    entity_uuid: offer?.goods_item_uuid,
    ...logInfo,
  });
}

/** The page's product. Every load counts as a visit, only the first as an impression. */
export function useProduct(visit: Visit) {
  const load = useLoad(async () => {
    const product = await loadProduct(visit.goodsUuid);
    // Not awaited, so the product doesn't wait for its history entry. If loadProduct rejects, this
    // isn't reached and no visit is recorded.
    recordVisit(visit.goodsUuid);
    return product;
  });
  useOnSettled(load, ({ data }) => {
    if (data) logImpression(data, visit);
  });

  const [toggleLike] = useAction(async (product: GoodsRecord) => {
    // Sends the wanted state and not a bare toggle, and reuses it for the local change, so the two
    // agree.
    const liked = !product.liked;
    if (!(await succeeded(setLikedGoods(product.goods_uuid, liked, { page_source: PAGE_SOURCE })))) return;
    // Changes the loaded record directly; a reload would record another visit.
    load.update(withVote(liked));
  });
  return { load, toggleLike };
}
