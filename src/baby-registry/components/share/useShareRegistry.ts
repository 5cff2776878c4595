/*
 * Gives a home's share button its tap handler, which opens the share sheet over the current page.
 * Marking the share as clicked and logging it do not depend on a registry being there.
 */
import { useContext } from 'react';
import { PageContext } from '#app/contexts.ts';
import { reduxStore, useAppDispatch } from '#app/store.ts';
import { BrAppInfo } from '#baby-registry/data/BrAppInfo.ts';
import { selectCurrentBrInfo } from '#baby-registry/data/brSelectors.ts';
import { markShareClicked } from '#baby-registry/data/prefs.ts';
import { Modal } from '#components/modal/Modal.tsx';
import { SHARE_REGISTRY_BOTTOM_SHEET } from '#components/modal/ModalRegister.tsx';
import { LoggingData } from '#logging/LoggingData.ts';

const PAGE_SOURCE = 'br_homepage_share';

/** The action of a home's share button: it opens the share sheet if the user has a registry. */
export function useShareRegistry(): () => void {
  const page = useContext(PageContext);
  const dispatch = useAppDispatch();
  return () => {
    // Read from the store at the tap, so the answer is current and the component need not
    // re-render when the registry changes.
    if (selectCurrentBrInfo(reduxStore.getState())) {
      Modal.showModal(page, SHARE_REGISTRY_BOTTOM_SHEET, {}, { pageSource: PAGE_SOURCE });
    }
    dispatch(markShareClicked());
    BrAppInfo.log(LoggingData.BUTTON_CLICK_NIVO_REGISTRY_HOMEPAGE_SHARE, { page_source: PAGE_SOURCE });
  };
}
