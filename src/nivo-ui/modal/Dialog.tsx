/*
 * Shows a title and a text in a modal shell with an action button and, if `negText` is given, a
 * dismiss button. Either button closes the shell through its ref, but only the action button runs
 * `action`. `onClosed` goes to the shell, which calls it after the hide animation, whichever
 * button was pressed.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Color } from '#nivo-ui/Color.ts';
import { type MediaQueryProps, withMediaQuery } from '#nivo-ui/layout/withMediaQuery.tsx';
import { FlatButton } from '#nivo-ui/PillButton.tsx';
import { SemiboldText, Text } from '#nivo-ui/Text.tsx';
import { Modal, type ModalHandle } from './Modal.tsx';

interface Props extends Pick<MediaQueryProps, 'viewportSizeType'> {
  title?: string;
  content?: string;
  actionText: string;
  action?: () => void;
  /** The text of the dismiss button; without it there is none. */
  negText?: string;
  /**
   * A press on the mask ends here too, without `action` having run. No argument tells the outcomes
   * apart, so a caller that needs to know must note the action itself.
   */
  onClosed?: () => void;
}

export const Dialog = withMediaQuery(function Dialog(props: Props) {
  const { title, content, actionText, action, negText, onClosed } = props;
  const shell = useRef<ModalHandle>(null);
  const isSmall = props.viewportSizeType === 'small';
  const close = () => shell.current?.close();
  return (
    <Modal ref={shell} style={{ maxWidth: isSmall ? 311 : 460 }} onClosed={onClosed}>
      <View style={[styles.column, { padding: isSmall ? 16 : 24 }]}>
        <SemiboldText accessibilityRole="header" style={styles.title}>
          {title}
        </SemiboldText>
        <Text style={styles.content}>{content}</Text>
        <View style={styles.buttons}>
          {negText ? <FlatButton text={negText.toUpperCase()} textStyle={styles.dismissText} onPress={close} /> : null}
          <FlatButton
            text={actionText.toUpperCase()}
            style={styles.action}
            textStyle={styles.actionText}
            onPress={() => {
              // Runs before the close begins and isn't awaited; if it throws, the dialog stays
              // open.
              action?.();
              close();
            }}
          />
        </View>
      </View>
    </Modal>
  );
});

const styles = StyleSheet.create({
  column: { alignSelf: 'stretch' },
  title: { fontSize: 16, lineHeight: 24, letterSpacing: 0.04, color: Color.Black },
  content: { marginTop: 8, marginBottom: 30, fontSize: 14, lineHeight: 20, color: Color.Black },
  buttons: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  dismissText: { color: Color.Black50 },
  action: { marginLeft: 12 },
  actionText: { color: Color.Purple },
});
