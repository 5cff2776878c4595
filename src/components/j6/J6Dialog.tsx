/*
 * Shows a modal box with a title, free content and two buttons, and keeps its own visibility as
 * state. The parent has no prop for opening it: it calls show() on the ref, and the dialog closes
 * itself on either answer. Both buttons go through one helper that hides first and then runs the
 * parent's callback.
 */
import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react';
import { KeyboardAvoidingView, Modal, Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { J6Button } from './J6Button.tsx';
import { SemiboldText } from './Text.tsx';

export interface J6DialogHandle {
  show(): void;
  hide(): void;
}

interface J6DialogProps {
  ref?: Ref<J6DialogHandle>;
  title?: string;
  /**
   * Height of the whole box, title and buttons included; left out or 0, it becomes 120.
   */
  height?: number;
  strNo?: string;
  strYes?: string;
  onNo?: () => void;
  onYes?: () => void;
  children?: ReactNode;
}

/** A dialog with two buttons, opened and closed through its ref. */
export function J6Dialog({ ref, title = 'Alert', height, strNo, strYes, onNo, onYes, children }: J6DialogProps) {
  const [visible, setVisible] = useState(false);
  const window = useWindowDimensions();
  // Also serves as onRequestClose, so Android's back button closes the dialog without calling onNo
  // or onYes.
  const hide = () => setVisible(false);
  useImperativeHandle(ref, () => ({ show: () => setVisible(true), hide }));
  // Builds a press handler. Hiding comes first, so an action that throws still leaves the dialog
  // closed, and an action that calls show() has the last word and keeps it open.
  const answer = (action?: () => void) => () => {
    hide();
    action?.();
  };
  return (
    <Modal
      transparent
      visible={visible}
      animationType="fade"
      supportedOrientations={['portrait']}
      onRequestClose={hide}
    >
      <KeyboardAvoidingView style={styles.backdrop} behavior={Platform.OS === 'ios' ? 'padding' : undefined}>
        <View style={[styles.box, { width: window.width - 64, height: height || 120 }]}>
          <SemiboldText accessibilityRole="header" style={styles.title}>
            {title}
          </SemiboldText>
          <View style={styles.body}>{children}</View>
          <View style={styles.buttons}>
            <J6Button text={strNo || 'No'} style={[styles.button, styles.no]} onPress={answer(onNo)} />
            <J6Button text={strYes || 'YES'} style={styles.button} onPress={answer(onYes)} />
          </View>
        </View>
      </KeyboardAvoidingView>
    </Modal>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#00000055' },
  box: { borderRadius: 8, backgroundColor: 'white' },
  title: { marginTop: 16, marginHorizontal: 16, fontSize: 20, textAlign: 'center' },
  body: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  buttons: { flexDirection: 'row', height: 40, borderTopWidth: StyleSheet.hairlineWidth, borderColor: '#AAB0A1' },
  button: { flex: 1 },
  no: { borderRightWidth: StyleSheet.hairlineWidth, borderColor: 'gray' },
});
