/*
 * Renders a dialog from its parameters and passes what was typed to the pressed action. The input
 * writes its text to a ref, and `press` reads it from there, checks it, closes the modal and then
 * calls the action. If the check or the closing fails, no action runs.
 */
import { type ReactNode, useRef } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { TextInput } from '#components/j6/TextInput.tsx';
import { SemiboldText, Text } from '#nivo-ui/Text.tsx';
import { Modal } from './Modal.tsx';
import type { ModalProps } from './ModalStack.ts';

interface AlertDialogParams {
  title?: string;
  desc?: string;
  haveInput?: boolean;
  placeholder?: string;
  /**
   * Matters only together with `haveInput`. Text made only of spaces counts as empty.
   */
  allowInputEmpty?: boolean;
  /** The actions' texts must be unique. */
  actions?: { text: string; onPress?: (input: string, text: string, index: number) => void }[];
}

/** The general-purpose dialog: texts, an optional input, and a column of actions. */
export function AlertDialog(props: ModalProps & AlertDialogParams): ReactNode {
  // `actions` defaults to an empty list, which leaves out the whole column of buttons.
  const { title, desc, haveInput, placeholder, allowInputEmpty, actions = [] } = props;
  // A ref and not state: the text is needed only at a press, so typing does not render the dialog
  // again.
  const typed = useRef('');

  const press = (index: number) => {
    const input = typed.current.trim();
    // Applies to whichever action is pressed: while the required text is missing, the dialog stays
    // open.
    if (haveInput && !allowInputEmpty && !input) return;
    const action = actions[index];
    // Closed first: the action may open the next modal.
    if (Modal.close(props)) action?.onPress?.(input, action.text, index);
  };

  return (
    <View style={styles.box}>
      {title ? (
        <SemiboldText accessibilityRole="header" style={styles.title}>
          {title}
        </SemiboldText>
      ) : (
        <View style={styles.noTitle} />
      )}
      {desc ? <Text style={styles.desc}>{desc}</Text> : null}
      {haveInput && (
        <TextInput
          style={styles.input}
          placeholder={placeholder}
          maxLength={200}
          autoFocus
          onChangeText={(text) => {
            // Stored as typed; the spaces around it are removed only in `press`.
            typed.current = text;
          }}
        />
      )}
      {actions.length > 0 && (
        <View style={styles.actions}>
          {actions.map(({ text }, index) => (
            <Pressable key={text} accessibilityRole="button" style={styles.action} onPress={() => press(index)}>
              <Text style={styles.actionText}>{text}</Text>
            </Pressable>
          ))}
        </View>
      )}
    </View>
  );
}

/**
 * Shared by the input's border and the line above each action.
 */
const lineColor = 'rgba(60, 60, 67, 0.36)';

/**
 * `noTitle` is as high as the title's top margin, so the space at the top is the same without a
 * title. The box hides its overflow to keep the actions within its rounded corners.
 */
const styles = StyleSheet.create({
  box: { width: '100%', borderRadius: 14, backgroundColor: '#F2F2F2', overflow: 'hidden' },
  noTitle: { height: 19 },
  title: {
    marginTop: 19,
    marginHorizontal: 16,
    marginBottom: 2,
    fontSize: 16,
    lineHeight: 20,
    color: '#333333',
    textAlign: 'center',
  },
  desc: { marginHorizontal: 16, marginBottom: 8, fontSize: 13, lineHeight: 16, color: '#333333', textAlign: 'center' },
  input: {
    height: 36,
    marginHorizontal: 16,
    padding: 8,
    borderRadius: 4,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: lineColor,
    backgroundColor: 'white',
    color: J6Colors.darkText,
  },
  actions: { marginTop: 12 },
  action: {
    paddingHorizontal: 20,
    paddingVertical: 12,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: lineColor,
  },
  actionText: { fontSize: 16, lineHeight: 19, color: '#007AFF', textAlign: 'center' },
});
