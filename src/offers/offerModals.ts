/*
 * Registers the two partner forms as full-height bottom sheets that share their settings and
 * differ only in name and component.
 */
import type { ComponentType } from 'react';
import { AEROFLOW_FORM, type ModalTable, renderModal, SIMILAC_FORM } from '#components/modal/ModalRegister.tsx';
import type { ModalProps } from '#components/modal/ModalStack.ts';
import { AeroflowForm } from './partner-forms/AeroflowForm.tsx';
import { SimilacForm } from './partner-forms/SimilacForm.tsx';

const formSheet = (modalName: string, form: () => ComponentType<ModalProps>): ModalTable[string] => ({
  modalName,
  type: 'bottom_sheet',
  touchDismiss: false,
  disableBottomSheetScrollView: false,
  enableBottomSheetDrag: true,
  fullHeight: true,
  // The params are spread last, so an is_modal given there wins over the default of true.
  render: (modal, params) => renderModal(form)(modal, { is_modal: true, ...params }),
});

export const offerModals: ModalTable = {
  [AEROFLOW_FORM]: formSheet(AEROFLOW_FORM, () => AeroflowForm),
  [SIMILAC_FORM]: formSheet(SIMILAC_FORM, () => SimilacForm),
};
