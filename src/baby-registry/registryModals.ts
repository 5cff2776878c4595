import {
  bareContainer,
  GIFT_FORWARD_RECEIVE_DIALOG,
  GIFT_FORWARD_TIMELINE_SHEET,
  type ModalTable,
  PRODUCT_GET_BOTTOM_SHEET,
  renderModal,
  SHARE_BR_PROMO_DIALOG,
} from '#components/modal/ModalRegister.tsx';
import { GiftForwardReceiveDialog } from './components/GiftForwardReceiveDialog.tsx';
import { GiftForwardTimelineSheet } from './components/GiftForwardTimelineSheet.tsx';
import { ProductGetBottomSheet } from './components/ProductGetBottomSheet.tsx';
import { ShareBrPromoDialog } from './components/ShareBrPromoDialog.tsx';

export const registryModals: ModalTable = {
  [SHARE_BR_PROMO_DIALOG]: {
    modalName: SHARE_BR_PROMO_DIALOG,
    type: 'dialog',
    containerStyle: bareContainer,
    render: renderModal(() => ShareBrPromoDialog),
  },
  [GIFT_FORWARD_RECEIVE_DIALOG]: {
    modalName: GIFT_FORWARD_RECEIVE_DIALOG,
    type: 'dialog',
    containerStyle: bareContainer,
    touchDismiss: false,
    render: renderModal(() => GiftForwardReceiveDialog),
  },
  [PRODUCT_GET_BOTTOM_SHEET]: {
    modalName: PRODUCT_GET_BOTTOM_SHEET,
    type: 'bottom_sheet',
    disableBottomSheetScrollView: true,
    enableBottomSheetDrag: true,
    render: renderModal(() => ProductGetBottomSheet),
  },
  [GIFT_FORWARD_TIMELINE_SHEET]: {
    modalName: GIFT_FORWARD_TIMELINE_SHEET,
    type: 'bottom_sheet',
    maskColor: 'rgba(0,0,0,0.6)',
    containerStyle: { borderTopLeftRadius: 24, borderTopRightRadius: 24, backgroundColor: '#F7F7F7' },
    render: renderModal(() => GiftForwardTimelineSheet),
  },
};
