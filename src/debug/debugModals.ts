/*
 * Registers `ModalDemo` as a full page under `DEMO_MODAL`, the key by which its own button opens
 * it.
 */
import { DEMO_MODAL, type ModalTable, renderModal } from '#components/modal/ModalRegister.tsx';
import { ModalDemo } from './demos/ModalDemo.tsx';

export const debugModals: ModalTable = {
  [DEMO_MODAL]: {
    modalName: 'test-show-modal-by-register-name',
    type: 'full_page',
    render: renderModal(() => ModalDemo),
  },
};
