/*
 * Sends a report about a topic or a comment, together with the reason chosen earlier and an
 * optional text. The text goes from the input into a ref, and pressing Flag passes it to the
 * matching request. On success the user sees a toast, the caller is told and the dialog closes; on
 * failure it stays open with the text intact.
 */
import { type ReactNode, useRef } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { reportReply, reportTopic } from '#api/posting.ts';
import type { ReplyRecord, TopicRecord } from '#api/records.ts';
import { succeeded } from '#api/succeeded.ts';
import { J6Button } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText } from '#components/j6/Text.tsx';
import { TextInput } from '#components/j6/TextInput.tsx';
import { Modal } from '#components/modal/Modal.tsx';
import type { ModalProps } from '#components/modal/ModalStack.ts';
import { Toast } from '#native-modules/Toast.ts';
import { useAction } from '#utils/hooks/useAction.ts';

/**
 * At least one of topic and reply should be given. If both are, the reply is reported and the
 * title speaks of a reply.
 */
interface ReportTopicDialogParams {
  topic?: TopicRecord;
  /** Set when a comment is reported instead of a topic. */
  reply?: ReplyRecord;
  /** The reason that the user chose before the dialog opened. */
  reportFlag?: string;
  /**
   * Called after a successful report and before the dialog closes; cancelling does not call it.
   */
  onReported?: () => void;
}

/** Asks for a comment before a topic or a comment is flagged. */
export function ReportTopicDialog(props: ModalProps & ReportTopicDialogParams): ReactNode {
  const { topic, reply, reportFlag, onReported } = props;
  // A ref is enough because nothing on screen depends on the text, so typing causes no render. It
  // starts empty, and an empty comment may be sent.
  const comment = useRef('');

  // Builds the request at the time of the press, so it reads the latest text. A missing id is
  // passed on as 0 instead of stopping the report.
  const send = () =>
    reply
      ? reportReply(reply.id, reply.topic_id ?? 0, reportFlag, comment.current)
      : reportTopic(topic?.id ?? 0, reportFlag, comment.current);
  // While one report is running, further presses on Flag send nothing.
  const [flag] = useAction(async () => {
    // Leaves before the toast, the callback and the close, so none of them happens for a failed
    // report.
    if (!(await succeeded(send(), 'Failed to report, please try again later.'))) return;
    Toast.showSuccessMessage('Reported!', 1000);
    onReported?.();
    // The props also carry what identifies this modal, which is why they are passed whole.
    Modal.close(props);
  });

  // Android adds a fixed height of 40, equal to that of the button row.
  const button = [styles.button, Platform.OS === 'android' && styles.buttonAndroid];
  return (
    <View style={styles.box}>
      <SemiboldText accessibilityRole="header" style={styles.title}>
        Please tell us why you are flagging this {reply ? 'reply' : 'post'}?
      </SemiboldText>
      <View style={styles.body}>
        <TextInput
          style={[styles.input, Platform.OS === 'ios' ? styles.inputIos : styles.inputAndroid]}
          placeholder="Optional (Max 200 chars)"
          maxLength={200}
          onChangeText={(text) => {
            comment.current = text;
          }}
        />
      </View>
      <View style={styles.buttons}>
        <J6Button text="Cancel" style={button} onPress={() => Modal.close(props)} />
        <J6Button text="Flag" style={button} onPress={flag} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { minHeight: 150, borderRadius: 8, backgroundColor: 'white', overflow: 'hidden' },
  title: { marginTop: 16, marginHorizontal: 20, marginBottom: 5, fontSize: 20, textAlign: 'center' },
  body: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  input: { color: J6Colors.darkText, textAlignVertical: 'center' },
  inputIos: { alignSelf: 'stretch', height: 40, margin: 8, padding: 8, borderWidth: 1, borderColor: '#979797' },
  inputAndroid: { width: 250, height: 80 },
  buttons: {
    flexDirection: 'row',
    height: 40,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: '#AAB0A1',
  },
  button: { flex: 1, borderRightWidth: StyleSheet.hairlineWidth, borderRightColor: 'gray' },
  buttonAndroid: { height: 40 },
});
