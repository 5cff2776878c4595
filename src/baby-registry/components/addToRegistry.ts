import { Keyboard } from 'react-native';
import type { PageContextValue } from '#app/contexts.ts';
import { PageStack } from '#app/PageStack.ts';
import type { AppThunk } from '#app/store.ts';
import { canShowShareBrPromoDialog, getBrItemFromGoodsUuid } from '#baby-registry/data/brSelectors.ts';
import { createBrItem } from '#baby-registry/data/itemThunks.ts';
import type { BRItem } from '#baby-registry/data/records.ts';
import { BR_ITEM_TYPE_GOODS } from '#baby-registry/data/registryConstants.ts';
import { ensureRegistry } from '#baby-registry/data/registryThunks.ts';
import { Modal } from '#components/modal/Modal.tsx';
import { SHARE_BR_PROMO_DIALOG } from '#components/modal/ModalRegister.tsx';
import { PageNav } from '#native-modules/PageNav.ts';
import { toastFailure } from './toastFailure.ts';

interface Origin {
  page: PageContextValue;
  pageSource: string;
  /** The page source of the invitation to share, if it differs from `pageSource`. */
  promoSource?: string;
  successMessage?: string;
}

/**
 * Adds a product to the user's registry, or opens its item if it is there already. When the invitation to share is due,
 * it opens before the add, whatever the outcome.
 */
export const addToRegistry =
  (
    item: Partial<BRItem> & { goods_uuid: string },
    { page, pageSource, promoSource = pageSource, successMessage }: Origin,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    try {
      if (!(await dispatch(ensureRegistry()))) return;
      const existing = getBrItemFromGoodsUuid(getState())(item.goods_uuid);
      if (existing) {
        if (PageStack.isClosed(page)) return;
        Keyboard.dismiss();
        PageNav.openEditBrItem(existing.uuid, pageSource);
        return;
      }
      if (canShowShareBrPromoDialog(getState())) {
        Modal.showModal(page, SHARE_BR_PROMO_DIALOG, { pageSource: promoSource, reason: 'add_item' });
      }
      await dispatch(createBrItem({ ...item, item_type: BR_ITEM_TYPE_GOODS }, pageSource, successMessage));
    } catch (error) {
      toastFailure(error);
    }
  };
