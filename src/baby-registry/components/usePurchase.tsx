/*
 * Gives a page two actions on a product, buying it and adding it to a registry kept at a store,
 * and keeps the state of the popups that the second may open. `buy` hands over to `buyProduct`,
 * while `addToRegistry` opens a link, the confirmation or the offer chooser. The latter two appear
 * only if the page renders `sheets`.
 */
import { useContext, useState } from 'react';
import { useStore } from 'react-redux';
import type { GoodsItemRecord, GoodsRecord } from '#api/records.ts';
import { PageContext } from '#app/contexts.ts';
import type { StoreState } from '#app/store.ts';
import { UnilogInfoManager, useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { followLinkOutside } from '#utils/contentLinks.ts';
import { BabyRegistryConfirmPopup } from './BabyRegistryConfirmPopup.tsx';
import { buyProduct } from './buyProduct.ts';
import { PlatformPurchaseSelectCard } from './PlatformPurchaseSelectCard.tsx';

export type PurchaseActions = Pick<ReturnType<typeof usePurchase>, 'buy' | 'addToRegistry'>;

/** Buys a product, or adds it to a registry kept at a store. The page renders `sheets` over its content. */
export function usePurchase(pageSource: string) {
  const page = useContext(PageContext);
  const component = useAnalyticsComponent();
  const store = useStore<StoreState>();
  const [goodsItem, setGoodsItem] = useState<GoodsItemRecord>();
  const [goods, setGoods] = useState<GoodsRecord>();

  /** `linkSuffix` is appended to the page source in the store's link. */
  const buy = (product: GoodsRecord, linkSuffix: string) =>
    buyProduct(product, page, {
      // `params` is spread last, so a `page_source` in it wins over the hook's own.
      log: (eventName, params) => AppInfo.log(eventName, { page_source: pageSource, ...params }),
      linkSource: UnilogInfoManager.genPageSource(component, linkSuffix),
      sheetSource: pageSource,
    });
  const addToRegistry = (product: GoodsRecord, [offer, ...others]: GoodsItemRecord[]) => {
    const log = (type: number | '', entity_uuid?: string, tgt_uuid = '') =>
      LoggingEvent.BTN_CLCK_PRODUCT_RECOM_ADD_TO_REGISTRY({ page_source: pageSource, type, entity_uuid, tgt_uuid });
    // Only a single offer can be acted on directly. With none, `offer` is undefined, and with two,
    // `others` holds one; both cases open the chooser.
    if (!offer || others.length > 0) {
      log('');
      setGoods(product);
      return;
    }
    const { channel_type, add_to_baby_registry_link: link } = offer;
    log(channel_type, offer.goods_item_uuid, offer.goods_uuid);
    // Read from the store at the press, so the status is current and its changes do not rerender
    // the page.
    const hasStoreRegistry = store.getState().productRecommendation.userCreatedBabyRegistryStatus[channel_type];
    // Without a link there is nothing to open, so even a user with a store registry gets the
    // confirmation then.
    if (hasStoreRegistry && link) followLinkOutside(link);
    else setGoodsItem(offer);
  };

  return {
    buy,
    addToRegistry,
    sheets: (
      <>
        {goodsItem && (
          <BabyRegistryConfirmPopup
            goodsItem={goodsItem}
            pageSource={pageSource}
            onPressClose={() => setGoodsItem(undefined)}
          />
        )}
        {goods && (
          <PlatformPurchaseSelectCard goods={goods} pageSource={pageSource} onPressClose={() => setGoods(undefined)} />
        )}
      </>
    ),
  };
}
