import type { ComponentType } from 'react';
import { GiftForwardReceiveDialog } from '../../baby-registry/components/GiftForwardReceiveDialog';
import { GiftForwardTimelineSheet } from '../../baby-registry/components/GiftForwardTimelineSheet';
import { ProductGetBottomSheet } from '../../baby-registry/components/ProductGetBottomSheet';
import { ShareBrPromoDialog } from '../../baby-registry/components/ShareBrPromoDialog';
import { ReportTopicDialog } from '../../community/topic/ReportTopicDialog';
import { ModalDemo } from '../../debug/ModalDemo';
import { AlertDialog } from './AlertDialog';
import type { ModalConfig, ModalProps, ModalType } from './ModalStack';

export const CAR_SEAT_DIALOG_ON_LEAVE_RESULT = 'car_seat_dialog_on_leave_result';
export const CAR_SEAT_ENTRY_DIALOG = 'car_seat_entry_dialog';
export const SHARE_BR_PROMO_DIALOG = 'br-share-br-promo-page';
export const GIFT_AWAY_DIALOG = 'gift_away_dialog';
export const GIFT_FORWARD_RECEIVE_DIALOG = 'gift_forward_receive_dialog';
export const PRODUCT_GET_BOTTOM_SHEET = 'product_get_bottom_sheet';
export const SHARE_REGISTRY_BOTTOM_SHEET = 'share-sheet-popup-page';
export const ALERT_DIALOG = 'nivo_alert_dialog';
export const AEROFLOW_FORM = 'aeroflow_form';
export const SIMILAC_FORM = 'similac_form';
export const INFO_SHEET = 'info_sheet';
export const TP_BR_SHEET = 'tp_br_sheet';
export const GIFT_FORWARD_TIMELINE_SHEET = 'gift_forward_timeline_sheet';

/** The component is only read when the modal is drawn, so that a page does not load the others' modals. */
function draw<Params extends object>(component: () => ComponentType<ModalProps & Params>): ModalConfig['render'] {
  return (modalProps, params: Params) => {
    const Content = component();
    return <Content {...modalProps} {...params} />;
  };
}

/** Leaves the box of a dialog to what is drawn in it. */
const ownCard = { borderRadius: undefined, backgroundColor: undefined };

/** Modals that any page can show by id, without importing what draws them. */
export const ModalRegister: Record<string, ModalConfig & { type: ModalType }> = {
  [SHARE_BR_PROMO_DIALOG]: {
    modalName: SHARE_BR_PROMO_DIALOG,
    type: 'dialog',
    containerStyle: ownCard,
    render: draw(() => ShareBrPromoDialog),
  },
  [GIFT_FORWARD_RECEIVE_DIALOG]: {
    modalName: GIFT_FORWARD_RECEIVE_DIALOG,
    type: 'dialog',
    containerStyle: ownCard,
    touchDismiss: false,
    render: draw(() => GiftForwardReceiveDialog),
  },
  [PRODUCT_GET_BOTTOM_SHEET]: {
    modalName: PRODUCT_GET_BOTTOM_SHEET,
    type: 'bottom_sheet',
    disableBottomSheetScrollView: true,
    enableBottomSheetDrag: true,
    render: draw(() => ProductGetBottomSheet),
  },
  'report-topic-dialog': {
    modalName: 'report-topic-dialog',
    type: 'dialog',
    render: draw(() => ReportTopicDialog),
  },
  'test-show-modal-by-register': {
    modalName: 'test-show-modal-by-register-name',
    type: 'full_page',
    render: draw(() => ModalDemo),
  },
  [ALERT_DIALOG]: {
    modalName: ALERT_DIALOG,
    type: 'dialog',
    touchDismiss: false,
    render: draw(() => AlertDialog),
  },
  [GIFT_FORWARD_TIMELINE_SHEET]: {
    modalName: GIFT_FORWARD_TIMELINE_SHEET,
    type: 'bottom_sheet',
    maskColor: 'rgba(0,0,0,0.6)',
    containerStyle: { borderTopLeftRadius: 24, borderTopRightRadius: 24, backgroundColor: '#F7F7F7' },
    render: draw(() => GiftForwardTimelineSheet),
  },
};
