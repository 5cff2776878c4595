import { Alert } from 'react-native';
import type { Outcome, ReplyRecord, TopicRecord } from '#api/records.ts';
import { succeeded } from '#api/succeeded.ts';
import type { PageContextValue } from '#app/contexts.ts';
import { Modal } from '#components/modal/Modal.tsx';
import { REPORT_TOPIC_DIALOG } from '#components/modal/ModalRegister.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { reportReasons as replyReasons } from '#utils/ReplyUtil.ts';
import { reportReasons as topicReasons } from '#utils/TopicUtils.ts';

/** The entries of a post's menu. */
export const PostMenu = { Hide: 'Hide this post', Report: 'Report this post', Delete: 'Delete this post' } as const;

interface Confirmation {
  title: string;
  message?: string;
  no?: string;
  yes?: string;
}

/** Shows the system's alert, and calls `onYes` only for its "yes" button. */
export function confirm({ title, message = '', no = 'No', yes = 'Yes' }: Confirmation, onYes: () => void): void {
  Alert.alert(title, message, [
    { text: no, style: 'cancel' },
    { text: yes, onPress: onYes },
  ]);
}

/** Confirms hiding somebody else's post, for this user only. */
export function askToHide(what: 'topic' | 'comment', onYes: () => void): void {
  confirm({ title: `Would you like to hide this ${what}?`, yes: 'Yes, hide it.' }, onYes);
}

/** Confirms deleting the user's own post, for everybody. */
export function askToDelete(what: 'topic' | 'post', request: () => Promise<Outcome>, onDeleted: () => void): void {
  const confirmation = {
    title: `Are you sure you want to delete this ${what}?`,
    message: 'This cannot be undone!',
    no: 'Cancel',
    yes: 'OK',
  };
  confirm(confirmation, async () => {
    if (await succeeded(request(), 'Failed to delete, please try again later.')) onDeleted();
  });
}

type Reported = { topic: TopicRecord; reply?: undefined } | { topic?: undefined; reply: ReplyRecord };

/** Asks for a reason, then, in a dialog on this page, for a comment. */
export function askToReport(page: PageContextValue, { topic, reply }: Reported, onReported?: () => void): void {
  if (topic) LoggingEvent.BTN_CLK_FORUM_TOPIC_TOPIC_REPORT({ topic_id: topic.id, group_id: topic.group_id });
  else LoggingEvent.BTN_CLK_FORUM_TOPIC_COMMENT_REPORT({ reply_id: reply.id, topic_id: reply.topic_id });
  const action = (reportFlag: string) =>
    Modal.showModal(page, REPORT_TOPIC_DIALOG, { topic, reply, reportFlag, onReported });
  NativeNavigator.popDialog((topic ? topicReasons : replyReasons).map((title) => ({ title, action })));
}
