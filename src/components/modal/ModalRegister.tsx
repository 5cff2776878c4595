import type { ComponentType } from 'react';
import type { ViewStyle } from 'react-native';
import type { ModalConfig, ModalProps, ModalType } from './ModalStack.ts';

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
export const REPORT_TOPIC_DIALOG = 'report-topic-dialog';
export const DEMO_MODAL = 'test-show-modal-by-register';

export type ModalTable = Record<string, ModalConfig & { type: ModalType }>;

/** Modals that any page can show by id without importing them. Each feature adds its table in `start()`. */
export const ModalRegister: ModalTable = {};

export function registerModals(table: ModalTable): void {
  Object.assign(ModalRegister, table);
}

/** A row's `render`. The component is read only when the modal shows, so that start-up does not load it. */
export function renderModal<Params extends object>(
  component: () => ComponentType<ModalProps & Params>,
): ModalConfig['render'] {
  return (modalProps, params: Params) => {
    const Content = component();
    return <Content {...modalProps} {...params} />;
  };
}

/** The `containerStyle` of a dialog that renders its own background and corners. */
export const bareContainer: ViewStyle = { borderRadius: undefined, backgroundColor: undefined };
