/*
 * Lets the user write a reply, optionally addressed to someone and with a registry card attached,
 * and passes the finished HTML to its parent. The parent steers it through the ref, by `focus` and
 * `mention`, and does the posting in `onSend`. A press on "Reply" runs through `reply`, which
 * checks and builds the content, and then `send`, which waits for the result. The text, the
 * mentioned user and the registry tick live here, and the mention lasts only while the input has
 * the focus.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { ActivityIndicator, type TextInput as Input, Keyboard, StyleSheet, View } from 'react-native';
import type { UserRecord } from '#api/records.ts';
import { useAppSelector } from '#app/store.ts';
import { selectCurrentBabyRegistry } from '#baby-registry/data/brSelectors.ts';
import { RegistryStr } from '#baby-registry/data/RegistryStr.ts';
import { RoundCheckBox } from '#community/components/composer/RoundCheckBox.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { TextInput } from '#components/j6/TextInput.tsx';
import { VariantButton } from '#components/j6/VariantButton.tsx';
import { Toast } from '#native-modules/Toast.ts';
import { appHasRegistry } from '#utils/apps.ts';
import { BRCardElement, ComposerConstants, htmlFromElements } from '#utils/ElementUtils.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { escapeHtml } from '#utils/html.ts';

export interface ReplyBoxHandle {
  focus(): void;
  /** Addresses the reply to this user until the box loses the focus. */
  mention(user?: UserRecord): void;
}

interface Props {
  ref: Ref<ReplyBoxHandle>;
  /** Called at every press of "Reply", before any check. */
  onPressReply: () => void;
  /** Resolves with whether the reply was posted. */
  onSend: (content: string, mentioned?: UserRecord) => Promise<boolean>;
}

const MAX_LENGTH = ComposerConstants.REPLY_MAX_LENGTH;

/** The input row at the bottom of a thread. It holds the text itself, so that typing does not re-render the list. */
export function ReplyBox({ ref, onPressReply, onSend }: Props) {
  const input = useRef<Input>(null);
  const [text, setText] = useState('');
  const [mentioned, setMentioned] = useState<UserRecord>();
  const [shareRegistry, setShareRegistry] = useState(false);
  // Undefined unless the app has registries and the current one holds at least one item. The
  // checkbox depends on it, so an empty registry is not offered for sharing.
  const brUuid = useAppSelector((state) => {
    const registry = selectCurrentBabyRegistry(state);
    return appHasRegistry() && registry?.br_items.length ? registry.uuid : undefined;
  });

  useImperativeHandle(ref, () => ({
    focus: () => input.current?.focus(),
    // Called without a user, this clears an earlier mention and still focuses the box.
    mention(user) {
      setMentioned(user);
      input.current?.focus();
    },
  }));

  // The mention comes as an argument, because dismissing the keyboard drops it.
  const [send, creatingReply] = useAction(async (content: string, user?: UserRecord) => {
    Keyboard.dismiss();
    Toast.showMessage('Sending....');
    // The text is cleared only after a successful post; when `onSend` resolves to false it stays
    // for another try.
    if (await onSend(content, user)) setText('');
  });

  function reply() {
    onPressReply();
    // A second press while a reply is under way stops here, so the same text is not posted twice.
    // The parent has heard of the press by then.
    if (creatingReply) return;
    const typed = text.trim();
    if (!typed) return Toast.showErrorMessage('Sorry, the content cannot be empty');
    // Measured on the trimmed text before escaping and without the card, so the limit matches what
    // the user typed: 2000 ampersands pass, although they become 10000 characters as `&amp;`.
    if (typed.length > MAX_LENGTH) return Toast.showErrorMessage(`Your reply is too long (Max ${MAX_LENGTH} chars)!`);
    // The tick stays set if the registry goes away and its checkbox with it, so the id is checked
    // again here.
    const card = shareRegistry && brUuid ? htmlFromElements([BRCardElement(brUuid)]) : '';
    // Only the typed part is escaped. The card is markup that has to stay intact, so it is added
    // afterwards.
    send(escapeHtml(typed) + card, mentioned);
  }

  // A blur drops the mention, which also brings back the normal placeholder. The spinner comes
  // last in the row and fills it, so it is drawn over the input and the button while a reply is
  // being sent.
  return (
    <View style={styles.row}>
      <TextInput
        ref={input}
        value={text}
        multiline
        placeholder={mentioned ? `@${mentioned.first_name ?? ''}` : `Write a reply here (Max ${MAX_LENGTH} chars)`}
        underlineColorAndroid="transparent"
        style={styles.input}
        onChangeText={setText}
        onBlur={() => setMentioned(undefined)}
      />
      <View style={styles.side}>
        {brUuid ? (
          <RoundCheckBox text={`Share ${RegistryStr.registry}`} isChecked={shareRegistry} onClick={setShareRegistry} />
        ) : null}
        <VariantButton text="Reply" fontStyle="semibold" style={styles.button} onPress={reply} />
      </View>
      {creatingReply && (
        <ActivityIndicator accessibilityLabel="Sending" style={[StyleSheet.absoluteFill, styles.veil]} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: J6Colors.border },
  input: { flex: 1, height: 100, paddingTop: 12, paddingHorizontal: 16, fontSize: 16, textAlignVertical: 'top' },
  side: { alignItems: 'flex-end', justifyContent: 'flex-end', gap: 12, padding: 12, paddingLeft: 0 },
  button: { height: 36, paddingVertical: 0, paddingHorizontal: 20 },
  veil: { backgroundColor: '#00000022' },
});
