/*
 * Lists a product's offers with prices and hands a pressed offer to the buying hook. The layout
 * and the impression come from `ProductStores`; this component supplies labels, prices and the
 * product's details. It is opened through its static `show`, which goes by way of the modal
 * register.
 */
import type { GoodsRecord } from '#api/records.ts';
import type { PageContextValue } from '#app/contexts.ts';
import { LightText, SemiboldText } from '#components/j6/Text.tsx';
import { Modal } from '#components/modal/Modal.tsx';
import { PRODUCT_GET_BOTTOM_SHEET } from '#components/modal/ModalRegister.tsx';
import type { ModalProps } from '#components/modal/ModalStack.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { appendGoodsCountInfo, getGoodsItemPriceText } from '#utils/prices.ts';
import { productTitle } from '#utils/productTitle.ts';
import { ProductStores } from './ProductStores.tsx';
import { useBuyOffer } from './useBuyOffer.ts';

interface Props extends ModalProps {
  goods: GoodsRecord;
  pageSource: string;
}

/** Every store's offer of one product; a tap leaves the app for the store. */
export function ProductGetBottomSheet({ goods, pageSource, ...modal }: Props) {
  const buy = useBuyOffer(pageSource, AppInfo);

  // Unlike the registry card, the list is not filtered, so an offer without a price still gets its
  // button. Buying does not close the modal here; `onClose` does.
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
        {productTitle(goods)}
      </SemiboldText>
      <LightText numberOfLines={1}>{appendGoodsCountInfo(goods)}</LightText>
    </ProductStores>
  );
}

/** Shows the sheet on a page. Does nothing without a product. */
ProductGetBottomSheet.show = (
  page: PageContextValue,
  goods: GoodsRecord | null | undefined,
  pageSource: string,
  onPopup?: () => void,
): void => {
  // With null or undefined no modal is requested, so `onPopup` is not handed over either. The
  // product and the source travel as the modal's props.
  if (goods) Modal.showModal(page, PRODUCT_GET_BOTTOM_SHEET, { goods, pageSource }, { onPopup });
};
