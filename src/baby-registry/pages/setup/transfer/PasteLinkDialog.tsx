/*
 * Shows a modal card with one text field and passes a checked web address to the parent. The typed
 * text lives only in the dialog, and the parent hears of it once it has passed the check. Every
 * way of leaving, whether by adding a link, the close button, the backdrop or Android's back
 * button, ends in `onHide`.
 */
import { useState } from 'react';
import { Alert, KeyboardAvoidingView, Modal, Pressable, StyleSheet, View } from 'react-native';
import { RegistryStr } from '#baby-registry/data/RegistryStr.ts';
import { BarButton, CloseButton } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText } from '#components/j6/Text.tsx';
import { TextInput } from '#components/j6/TextInput.tsx';
import { isWebAddress } from '#utils/url.ts';

interface Props {
  title?: string;
  hideCloseButton?: boolean;
  /**
   * Receives the trimmed link, just before `onHide` is called.
   */
  onAddLink(link: string): void;
  /** The parent must unmount the dialog in this callback. */
  onHide(): void;
}

/** Asks for the address of a registry at a store that is not listed. */
export function PasteLinkDialog({
  title = `Add your ${RegistryStr.registry} link to make sure it also shows up here in your Nivo ${RegistryStr.BabyRegistry}`,
  hideCloseButton,
  onAddLink,
  onHide,
}: Props) {
  const [text, setText] = useState('');
  // Shared by the "Add" button and the keyboard's done key. Empty input takes the same path as any
  // other text that is not a web address.
  const add = () => {
    const link = text.trim();
    // Returning here keeps the dialog open with its text, so the user can correct a typo instead
    // of starting again.
    if (!isWebAddress(link)) return Alert.alert('Please input a valid URL');
    onAddLink(link);
    onHide();
  };
  // `visible` is constantly true, so the modal disappears only when it is unmounted. The
  // backdrop's `Pressable` comes before the card and therefore lies beneath it: taps beside the
  // card close the dialog, taps on the card do not. `accessible={false}` keeps that full-screen
  // area from being announced as an element.
  return (
    <Modal transparent visible animationType="fade" onRequestClose={onHide}>
      <KeyboardAvoidingView behavior="padding" style={styles.backdrop}>
        <Pressable accessible={false} style={StyleSheet.absoluteFill} onPress={onHide} />
        <View style={styles.card}>
          {!hideCloseButton && <CloseButton tintColor={J6Colors.darkText} style={styles.close} onPress={onHide} />}
          <SemiboldText accessibilityRole="header" style={styles.title}>
            {title}
          </SemiboldText>
          <TextInput
            accessibilityLabel="Link"
            autoFocus
            autoCorrect={false}
            autoCapitalize="none"
            keyboardType="url"
            returnKeyType="done"
            value={text}
            style={styles.input}
            onChangeText={setText}
            onSubmitEditing={add}
          />
          <BarButton text="Add" onPress={add} />
        </View>
      </KeyboardAvoidingView>
    </Modal>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.4)' },
  card: { gap: 16, margin: 16, padding: 20, borderRadius: 14, backgroundColor: 'white' },
  close: { alignSelf: 'flex-end' },
  title: { fontSize: 17, lineHeight: 23, textAlign: 'center' },
  input: { height: 44, fontSize: 16, borderBottomWidth: 1, borderBottomColor: J6Colors.border },
});
