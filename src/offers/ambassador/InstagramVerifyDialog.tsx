/*
 * Asks for an Instagram handle in a modal, has the backend check it, and passes on the address of
 * the resulting certificate. A press on the button runs `verify`, which ends in one of two ways:
 * an error message with the dialog still open, or `onClose` followed by `onVerified`. While the
 * check runs, the button and the backdrop are disabled and a spinner covers the card.
 */
import { useState } from 'react';
import { ActivityIndicator, KeyboardAvoidingView, Modal, Platform, Pressable, StyleSheet, View } from 'react-native';
import { igCampaignVerifyUsername } from '#api/people.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';
import { TextInput } from '#components/j6/TextInput.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { Toast } from '#native-modules/Toast.ts';
import { captureException } from '#utils/captureException.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { WideButton } from './ambassadorParts.tsx';
import { AmbaLogoIns } from './img/invitation.tsx';

interface Props {
  /**
   * The parent owns the visibility; the dialog only asks to be hidden through `onClose`.
   */
  visible: boolean;
  onClose(): void;
  /** Called with the certificate's URL, URL-encoded. */
  onVerified(imageUrl: string): void;
}

/** Stays mounted while hidden, so that the typed handle is still there when it opens again. */
export function InstagramVerifyDialog({ visible, onClose, onVerified }: Props) {
  // Holds the text exactly as typed, so that trimming does not interfere with the input.
  const [text, setText] = useState('');
  // The form that is checked and sent: " juno " becomes "juno", and a text of spaces becomes
  // empty.
  const handle = text.trim();
  const [verify, verifying] = useAction(async () => {
    LoggingEvent.BUTTON_CLICK_AMBASSADOR_INTRO_VERIFY_IG_ACCOUNT();
    // A failed request is recorded and a response without data gives undefined. Both then meet the
    // same test below, so the user sees one message for either.
    const imageUrl = await igCampaignVerifyUsername(handle)
      .then(({ data }) => data?.image_url)
      .catch(captureException);
    // Leaves before `onClose`, so the dialog stays open with the handle in place for another try.
    if (!imageUrl) return Toast.showErrorMessage('Connection error, please try again later.');
    onClose();
    onVerified(imageUrl);
  });
  // Guards against a blank handle and against a second press during a running check.
  const disabled = !handle || verifying;
  // The backdrop is a sibling drawn behind the card, not its parent, so a press on the card does
  // not close the dialog. On iOS the padding moves the card clear of the keyboard.
  return (
    <Modal
      transparent
      visible={visible}
      animationType="slide"
      supportedOrientations={['portrait']}
      onRequestClose={onClose}
    >
      <KeyboardAvoidingView behavior={Platform.OS === 'ios' ? 'padding' : undefined} style={styles.backdrop}>
        <Pressable
          testID="backdrop"
          accessible={false}
          disabled={verifying}
          style={StyleSheet.absoluteFill}
          onPress={onClose}
        />
        <View style={styles.card} onAccessibilityEscape={onClose}>
          <AmbaLogoIns />
          <Text style={styles.prompt}>Verify your identity by adding your Instagram handle below:</Text>
          <View style={styles.inputRow}>
            <Text style={styles.at}>@</Text>
            <TextInput
              autoFocus
              accessibilityLabel="Instagram handle"
              autoCapitalize="none"
              autoCorrect={false}
              value={text}
              style={styles.input}
              onChangeText={setText}
            />
          </View>
          <WideButton
            text="Verify Now"
            disabled={disabled}
            style={disabled && styles.disabled}
            onPress={() => verify()}
          />
          {verifying && (
            <ActivityIndicator
              accessibilityLabel="Loading"
              size="large"
              color={J6Colors.darkText}
              style={StyleSheet.absoluteFill}
            />
          )}
        </View>
      </KeyboardAvoidingView>
    </Modal>
  );
}

/**
 * The backdrop's last two digits, 55, are its opacity: 85 of 255, about a third, so the page shows
 * through.
 */
const styles = StyleSheet.create({
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#00000055' },
  card: { width: 300, alignItems: 'center', gap: 16, padding: 24, borderRadius: 12, backgroundColor: 'white' },
  prompt: { fontSize: 16, textAlign: 'center' },
  inputRow: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: J6Colors.grayBg,
  },
  at: { fontSize: 16, color: J6Colors.lightText },
  input: { flex: 1, minWidth: 0, minHeight: 44, fontSize: 16 },
  disabled: { opacity: 0.4 },
});
