import { type ModalTable, renderModal } from '#components/modal/ModalRegister.tsx';
import { ReportTopicDialog } from './topic/ReportTopicDialog.tsx';

export const communityModals: ModalTable = {
  'report-topic-dialog': {
    modalName: 'report-topic-dialog',
    type: 'dialog',
    render: renderModal(() => ReportTopicDialog),
  },
};
