/*
 * Opens the registry's web address in ProductLinkBrowser, with the guest preview switched on in
 * the query. The owner's stored answers supply the last part of the address and the title. The
 * browser's product callback is used for sharing: it saves the click, logs it and opens the share
 * sheet, while closing is left to NativeNavigator.
 */
import { useContext } from 'react';
import { PageContext } from '#app/contexts.ts';
import { useAppDispatch } from '#app/store.ts';
import { BrAppInfo } from '#baby-registry/data/BrAppInfo.ts';
import { RegistryLink } from '#baby-registry/data/brConstants.ts';
import { markShareClicked, useAnswer } from '#baby-registry/data/prefs.ts';
import { PrefQuestionId } from '#baby-registry/data/registryConstants.ts';
import { ProductLinkBrowser } from '#community/components/goods/ProductLinkBrowser.tsx';
import { Modal } from '#components/modal/Modal.tsx';
import { SHARE_REGISTRY_BOTTOM_SHEET } from '#components/modal/ModalRegister.tsx';
import { LoggingData } from '#logging/LoggingData.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';

const PAGE_SOURCE = 'br_guest_view_share';

/** Shows the owner her registry's web page as guests see it. */
export function GuestViewPageClass() {
  const page = useContext(PageContext);
  const dispatch = useAppDispatch();
  const alias = useAnswer(PrefQuestionId.ID_BR_ALIAS);
  const title = useAnswer(PrefQuestionId.ID_BR_TITLE);
  // No product is picked here, so the callback takes no argument. The log event and the sheet get
  // the same PAGE_SOURCE, which lets the two be matched.
  const share = () => {
    dispatch(markShareClicked());
    BrAppInfo.log(LoggingData.BUTTON_CLICK_NIVO_REGISTRY_HOMEPAGE_SHARE, { page_source: PAGE_SOURCE });
    Modal.showModal(page, SHARE_REGISTRY_BOTTOM_SHEET, undefined, { pageSource: PAGE_SOURCE });
  };
  return (
    <ProductLinkBrowser
      type="share"
      initAddress={`${RegistryLink.BR_URL_PREFIX}${alias}?preview-guest-view=1&page_source=preview-guest-view`}
      title={title}
      showProgressBar={false}
      onChoosedProduct={share}
      onPressClose={NativeNavigator.popOrDismiss}
    />
  );
}
