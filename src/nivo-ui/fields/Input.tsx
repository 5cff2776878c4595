/*
 * Provides a text field that keeps its own content, with a label, a focus ring, a trailing button
 * and an error line. Typing and clearing both go through `change`, which stores the text, drops
 * the old error and tells the parent. Leaving the field starts a short timer instead of ending the
 * focus at once, and validation runs when it fires. Regaining focus or clearing cancels that
 * timer.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import type { PictureSource } from '#components/base/PictureView.tsx';
import { ClickableImage } from '#nivo-ui/ClickableImage.tsx';
import { Color } from '#nivo-ui/Color.ts';
import { FocusRing, fieldBox } from '#nivo-ui/FieldFrame.tsx';
import { FontStyles } from '#nivo-ui/FontStyles.ts';
import { Text } from '#nivo-ui/Text.tsx';
import { TextStyles } from '#nivo-ui/TextStyles.ts';
import { useLatest } from '#utils/hooks/useLatest.ts';
import { useTimers } from '#utils/hooks/useTimers.ts';
import { FieldLabel } from './FieldTexts.tsx';

/** A press on the clear button blurs the field first, and must still find the button there. */
const BLUR_DELAY = 200;

interface InputHandle {
  /**
   * Shows the message under the field, or removes it when given undefined; the next edit removes
   * it as well.
   */
  onError(message: string | undefined): void;
}

interface Props
  extends Pick<
    TextInputProps,
    'defaultValue' | 'placeholder' | 'multiline' | 'autoFocus' | 'onChangeText' | 'onFocus'
  > {
  /** The starting text; later changes are ignored. */
  value?: string;
  label?: string;
  style?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
  /** Replaces the clear button. */
  icon?: PictureSource;
  iconLabel?: string;
  onIconClick?: () => void;
  hideClearIcon?: boolean;
  /** Runs on blur; when it returns false, the field shows `invalidMessage`. */
  validate?: (text: string) => boolean;
  invalidMessage?: string;
  /**
   * Keeps the error look on even when there is no message to show.
   */
  enforceShowError?: boolean;
  ref?: Ref<InputHandle>;
}

export function Input(props: Props) {
  const { label, icon } = props;
  const field = useRef<TextInput>(null);
  // `value` wins over `defaultValue`, even when it is an empty string.
  const [content, setContent] = useState(props.value ?? props.defaultValue ?? '');
  const [errorMessage, setErrorMessage] = useState<string>();
  const [focused, setFocused] = useState(false);
  const blurTimer = useTimers();
  useImperativeHandle(props.ref, () => ({ onError: setErrorMessage }));

  // Looked up through `current` when the timer fires, not when the blur happens, so that
  // validation can see content and props from renders in between.
  const finishBlur = useLatest(() => {
    setFocused(false);
    // A failed check without an `invalidMessage` shows nothing, and a passed one does not remove
    // an existing message.
    if (props.validate && !props.validate(content) && props.invalidMessage) setErrorMessage(props.invalidMessage);
  });
  const change = (text: string) => {
    setContent(text);
    setErrorMessage(undefined);
    props.onChangeText?.(text);
  };
  const clear = () => {
    // Cancelled first, or the blur caused by this very press would finish up to 200 ms later,
    // marking the field unfocused and validating the emptied text.
    blurTimer.clear();
    change('');
    field.current?.clear();
    field.current?.focus();
  };

  // Depends on `focused`, which outlives the real blur by the delay; without that the button would
  // vanish before its press arrived. Text made of spaces alone does not bring it up.
  const canClear = !props.hideClearIcon && focused && content.trim() !== '';
  // A given `icon` is shown whatever the focus or content; otherwise this is false when there is
  // nothing to clear, and the input then keeps its normal right padding.
  const button = icon
    ? { source: icon, accessibilityLabel: props.iconLabel, onPress: props.onIconClick }
    : canClear && { source: 'close-circle' as const, accessibilityLabel: 'Clear', onPress: clear };
  const showsError = Boolean(props.enforceShowError || errorMessage);
  return (
    <View style={[styles.column, props.style]}>
      <FieldLabel text={label} />
      <FocusRing focused={focused} style={styles.ring}>
        <TextInput
          ref={field}
          accessibilityLabel={label ?? props.placeholder}
          value={content}
          placeholder={props.placeholder}
          placeholderTextColor={Color.Black30}
          multiline={props.multiline}
          autoFocus={props.autoFocus}
          onChangeText={change}
          onFocus={(event) => {
            // Coming back within the delay keeps the field focused and skips the validation of
            // that blur.
            blurTimer.clear();
            setFocused(true);
            props.onFocus?.(event);
          }}
          onBlur={() => blurTimer.after(BLUR_DELAY, () => finishBlur.current())}
          style={[
            FontStyles.semiboldFont,
            fieldBox(focused, showsError),
            styles.input,
            button && styles.besideButton,
            TextStyles.noOutline,
            props.inputStyle,
          ]}
        />
        {button && <ClickableImage {...button} style={styles.button} imageStyle={styles.icon} />}
      </FocusRing>
      {showsError && <Text style={styles.error}>{errorMessage}</Text>}
    </View>
  );
}

/**
 * `multiline` stands before the spread, so it is a default that a caller can override.
 */
export const SingleLineInput = (props: Props) => <Input multiline={false} {...props} />;
export const MultiLineInput = (props: Props) => <Input multiline {...props} />;

const styles = StyleSheet.create({
  column: { alignItems: 'flex-start' },
  ring: { margin: -4 },
  input: { width: '100%', fontSize: 16, lineHeight: 24, letterSpacing: 0.04, color: Color.DarkText },
  besideButton: { paddingRight: 56 },
  button: { position: 'absolute', right: 0, bottom: 0, width: 56, height: 56, padding: 16 },
  icon: { width: 24, height: 24 },
  error: { width: '100%', marginTop: 12, fontSize: 14, color: Color.Red },
});
