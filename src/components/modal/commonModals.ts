/*
 * Describes the alert dialog for the register; by default, mask taps and the back key leave it
 * open.
 */
import { AlertDialog } from './AlertDialog.tsx';
import { ALERT_DIALOG, type ModalTable, renderModal } from './ModalRegister.tsx';

export const commonModals: ModalTable = {
  [ALERT_DIALOG]: {
    modalName: ALERT_DIALOG,
    type: 'dialog',
    touchDismiss: false,
    render: renderModal(() => AlertDialog),
  },
};
