import type { PageContextValue } from '#app/contexts.ts';
import type { AppThunk } from '#app/store.ts';
import { canShowShareBrPromoDialog } from '#baby-registry/data/brSelectors.ts';
import { createBrItem } from '#baby-registry/data/itemThunks.ts';
import type { BRItem } from '#baby-registry/data/records.ts';
import { BR_ITEM_TYPE_GOODS } from '#baby-registry/data/registryConstants.ts';
import { Modal } from '#components/modal/Modal.tsx';
import { SHARE_BR_PROMO_DIALOG } from '#components/modal/ModalRegister.tsx';
import { toastFailure } from './toastFailure.ts';

interface Origin {
  page: PageContextValue;
  pageSource: string;
  /** The page source of the invitation to share, if it differs from `pageSource`. */
  promoSource?: string;
  successMessage?: string;
}

/** Adds a product to the user's registry. When the invitation to share is due, it opens first, whatever the outcome. */
export const addToRegistry =
  (item: Partial<BRItem>, { page, pageSource, promoSource, successMessage }: Origin): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (canShowShareBrPromoDialog(getState())) {
      Modal.showModal(page, SHARE_BR_PROMO_DIALOG, { pageSource: promoSource ?? pageSource, reason: 'add_item' });
    }
    try {
      await dispatch(createBrItem({ ...item, item_type: BR_ITEM_TYPE_GOODS }, pageSource, successMessage));
    } catch (error) {
      toastFailure(error);
    }
  };
