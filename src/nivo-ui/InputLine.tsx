import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import {
  type ImageStyle,
  Pressable,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { type PictureSource, PictureView } from '#components/base/PictureView.tsx';
import { Color } from './Color.ts';
import { FieldFrame } from './FieldFrame.tsx';
import { FontStyles } from './FontStyles.ts';
import { Text } from './Text.tsx';
import { TextStyles } from './TextStyles.ts';

/** An empty object means that the text is valid. */
export type Validation = { type?: undefined } | { type: 'failed'; message: string };

export interface InputLineHandle {
  /** Whether the text is valid; if not, the field shows why. Set `isChanging` while the user is still typing. */
  validateText(isChanging: boolean): boolean;
  focus(): void;
}

export interface InputLineProps extends Omit<TextInputProps, 'style' | 'onFocus' | 'defaultValue'> {
  /** When false, the field belongs to a picker: a press reaches the parent, and `focus()` only calls `onFocus`. */
  editable?: boolean;
  /** Shows a picker's field as focused while its picker is open. */
  isPicking?: boolean;
  onFocus?: () => void;
  validate?: (text: string, isChanging: boolean) => Validation;
  /** The error message for an empty field. */
  emptyText?: string;
  /** Shown under the field while nothing is wrong. */
  message?: string;
  /** Reserves the space of the message line while it is empty. */
  messageFixed?: boolean;
  icon?: PictureSource;
  iconStyle?: StyleProp<ImageStyle>;
  /** The accessibility label of a pressable icon. */
  iconLabel?: string;
  onPressIcon?: () => void;
  backgroundColor?: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  ref?: Ref<InputLineHandle>;
}

/** A one-line outlined field. It validates on every change, on blur, and when its form calls `validateText`. */
export function InputLine(props: InputLineProps) {
  const {
    ref,
    value,
    editable = true,
    isPicking,
    validate,
    emptyText,
    message,
    messageFixed,
    backgroundColor = Color.White,
    iconLabel,
    ...rest
  } = props;
  const { icon, iconStyle, onPressIcon, style, textStyle, onFocus, onChangeText, onBlur, ...input } = rest;
  const field = useRef<TextInput>(null);
  const [typed, setTyped] = useState('');
  const [focused, setFocused] = useState(false);
  const [failure, setFailure] = useState<string>();
  const [wasEmpty, setWasEmpty] = useState(false);
  const text = value ?? typed;
  // A picker fills the field without a change event, so the message for an empty field follows the props.
  const error = wasEmpty && !text ? emptyText : failure;

  const check = (checked: string, isChanging: boolean): boolean => {
    const isMissing = !checked && Boolean(emptyText);
    const result: Validation = isMissing ? {} : (validate?.(checked, isChanging) ?? {});
    setWasEmpty(isMissing);
    setFailure(result.type && result.message);
    return !isMissing && !result.type;
  };

  useImperativeHandle(ref, () => ({
    validateText: (isChanging) => check(text, isChanging),
    focus: () => (editable ? field.current?.focus() : onFocus?.()),
  }));

  const note = error ?? message;
  return (
    <View style={style} pointerEvents={editable ? 'auto' : 'none'}>
      <FieldFrame focused={focused || isPicking} failed={error !== undefined} style={[styles.box, { backgroundColor }]}>
        <TextInput
          accessibilityLabel={input.placeholder}
          placeholderTextColor={Color.Black30}
          {...input}
          ref={field}
          value={text}
          editable={editable}
          onFocus={() => {
            setFocused(true);
            onFocus?.();
          }}
          onBlur={(event) => {
            setFocused(false);
            check(text, false);
            onBlur?.(event);
          }}
          onChangeText={(changed) => {
            setTyped(changed);
            check(changed, true);
            onChangeText?.(changed);
          }}
          style={[FontStyles.baseStyle, FontStyles.semiboldFont, styles.input, TextStyles.noOutline, textStyle]}
        />
        {icon && (
          <Pressable
            accessible={Boolean(onPressIcon)}
            accessibilityRole={onPressIcon && 'button'}
            accessibilityLabel={iconLabel}
            disabled={!onPressIcon}
            onPress={onPressIcon}
            hitSlop={16}
          >
            <PictureView source={icon} style={[styles.icon, iconStyle]} />
          </Pressable>
        )}
      </FieldFrame>
      {note || messageFixed ? <Text style={[styles.note, error && styles.error]}>{note}</Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { height: 56, paddingVertical: 0 },
  input: { flex: 1, minWidth: 0, padding: 0, fontSize: 16, letterSpacing: 0.04 },
  icon: { width: 24, height: 24, marginLeft: 8 },
  note: { minHeight: 17, marginTop: 6, fontSize: 14, lineHeight: 17, color: Color.Steel },
  error: { color: Color.Red },
});
