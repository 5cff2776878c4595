import { type ReactNode, useContext, useState } from 'react';
import { useStore } from 'react-redux';
import type { GoodsItemRecord, GoodsRecord } from '#api/records.ts';
import { PageContext } from '#app/contexts.ts';
import type { StoreState } from '#app/store.ts';
import { UnilogInfoManager, useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { BabyRegistryConfirmPopup } from '#baby-registry/components/BabyRegistryConfirmPopup.tsx';
import { buyProduct } from '#baby-registry/components/buyProduct.ts';
import { PlatformPurchaseSelectCard } from '#baby-registry/components/PlatformPurchaseSelectCard.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { followLinkOutside } from '#utils/contentLinks.ts';
import type { ProductActions } from './header/ProductsCarousel.tsx';

const PAGE_SOURCE = 'question page';

/** The actions on a poll's products, and the sheets for choosing a store. */
export function useProductActions(): Required<ProductActions> & { sheets: ReactNode } {
  const page = useContext(PageContext);
  const component = useAnalyticsComponent();
  const store = useStore<StoreState>();
  const [goodsItem, setGoodsItem] = useState<GoodsItemRecord>();
  const [goods, setGoods] = useState<GoodsRecord>();

  const addToCart = (product: GoodsRecord) =>
    buyProduct(product, page, {
      log: (eventName, params) => AppInfo.log(eventName, { page_source: PAGE_SOURCE, ...params }),
      linkSource: UnilogInfoManager.genPageSource(component, 'topic detail card'),
      sheetSource: PAGE_SOURCE,
    });
  const addToRegistry = (product: GoodsRecord, [offer, ...others]: GoodsItemRecord[]) => {
    const log = (type: number | '', entity_uuid?: string, tgt_uuid = '') =>
      LoggingEvent.BTN_CLCK_PRODUCT_RECOM_ADD_TO_REGISTRY({ page_source: PAGE_SOURCE, type, entity_uuid, tgt_uuid });
    if (!offer || others.length > 0) {
      log('');
      setGoods(product);
      return;
    }
    const { channel_type, add_to_baby_registry_link: link } = offer;
    log(channel_type, offer.goods_item_uuid, offer.goods_uuid);
    const hasRegistryThere = store.getState().productRecommendation.userCreatedBabyRegistryStatus[channel_type];
    if (hasRegistryThere && link) followLinkOutside(link);
    else setGoodsItem(offer);
  };

  return {
    onPressAddToCartButton: addToCart,
    onClickGoodsItemsSummary: addToCart,
    onPressAddToRegistryButton: addToRegistry,
    sheets: (
      <>
        {goodsItem && (
          <BabyRegistryConfirmPopup
            goodsItem={goodsItem}
            pageSource={PAGE_SOURCE}
            onPressClose={() => setGoodsItem(undefined)}
          />
        )}
        {goods && (
          <PlatformPurchaseSelectCard goods={goods} pageSource={PAGE_SOURCE} onPressClose={() => setGoods(undefined)} />
        )}
      </>
    ),
  };
}
