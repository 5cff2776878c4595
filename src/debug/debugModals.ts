import { type ModalTable, renderModal } from '#components/modal/ModalRegister.tsx';
import { ModalDemo } from './demos/ModalDemo.tsx';

export const debugModals: ModalTable = {
  'test-show-modal-by-register': {
    modalName: 'test-show-modal-by-register-name',
    type: 'full_page',
    render: renderModal(() => ModalDemo),
  },
};
