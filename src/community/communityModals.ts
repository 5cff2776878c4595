/*
 * Ties the report-topic key to its dialog, with the component wrapped in a function that reads it
 * when called.
 */
import { type ModalTable, REPORT_TOPIC_DIALOG, renderModal } from '#components/modal/ModalRegister.tsx';
import { ReportTopicDialog } from './topic/ReportTopicDialog.tsx';

export const communityModals: ModalTable = {
  [REPORT_TOPIC_DIALOG]: {
    modalName: 'report-topic-dialog',
    type: 'dialog',
    render: renderModal(() => ReportTopicDialog),
  },
};
