import type { GoodsItemRecord, GoodsRecord } from '#api/records.ts';
import type { PageContextValue } from '#app/contexts.ts';
import { UnilogInfoManager, useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { openStoreLink } from '#baby-registry/data/affiliateLinks.ts';
import { LightText, SemiboldText } from '#components/j6/Text.tsx';
import { Modal } from '#components/modal/Modal.tsx';
import { PRODUCT_GET_BOTTOM_SHEET } from '#components/modal/ModalRegister.tsx';
import type { ModalProps } from '#components/modal/ModalStack.ts';
import { LoggingData } from '#logging/LoggingData.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { appendGoodsCountInfo, getGoodsItemPriceText } from '#utils/prices.ts';
import { ProductStores } from './ProductStores.tsx';

interface Props extends ModalProps {
  goods: GoodsRecord;
  pageSource: string;
}

/** Every store's offer of one product; a tap leaves the app for the store. */
export function ProductGetBottomSheet({ goods, pageSource, ...modal }: Props) {
  const component = useAnalyticsComponent();
  const [buy] = useAction((offer: GoodsItemRecord) => {
    AppInfo.log(LoggingData.BTN_CLCK_PRODUCT_RECOM_BUY_LINK_SELECT, {
      page_source: pageSource,
      type: offer.channel_type,
      entity_uuid: offer.goods_item_uuid,
      tgt_uuid: offer.goods_uuid,
    });
    return openStoreLink(modal, offer, UnilogInfoManager.genPageSource(component, 'buy-btn'));
  });

  return (
    <ProductStores
      goods={goods}
      offers={goods.goods_items}
      pageSource={pageSource}
      textOf={({ cta_text }) => cta_text}
      priceOf={getGoodsItemPriceText}
      onPressOffer={buy}
      onClose={() => Modal.close(modal)}
    >
      <LightText numberOfLines={1}>{goods.brand}</LightText>
      <SemiboldText numberOfLines={1} style={{ marginVertical: 4, fontSize: 16 }}>
        {goods.title}
      </SemiboldText>
      <LightText numberOfLines={1}>{appendGoodsCountInfo(goods)}</LightText>
    </ProductStores>
  );
}

/** Shows the sheet on a page; without a product there is nothing to show. */
ProductGetBottomSheet.show = (
  page: PageContextValue,
  goods: GoodsRecord | null | undefined,
  pageSource: string,
  onPopup?: () => void,
): void => {
  if (goods) Modal.showModal(page, PRODUCT_GET_BOTTOM_SHEET, { goods, pageSource }, { onPopup });
};
