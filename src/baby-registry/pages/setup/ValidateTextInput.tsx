/*
 * Puts the app's text input into the forms' box, with an error line below. The caller's props are
 * spread after the shared defaults and so override them, as an address field does with
 * autoCapitalize. Style is the exception: it goes to the outer view, and the look of the input
 * stays fixed.
 */
import type { Ref } from 'react';
import type { TextInput as NativeTextInput } from 'react-native';
import { type StyleProp, StyleSheet, type TextInputProps, View, type ViewStyle } from 'react-native';
import { FontStyles } from '#components/j6/FontStyles.ts';
import { TextInput } from '#components/j6/TextInput.tsx';
import { ErrorMessage, formStyles, PLACEHOLDER_COLOR, PLAIN_INPUT } from './formParts.tsx';

interface Props extends Omit<TextInputProps, 'style' | 'keyboardType'> {
  type?: TextInputProps['keyboardType'];
  errorMsg?: string;
  ref?: Ref<NativeTextInput>;
  style?: StyleProp<ViewStyle>;
}

/**
 * The placeholder also serves as the accessibility label unless the caller passes one.
 */
export function ValidateTextInput({ type = 'default', errorMsg, style, ...input }: Props) {
  return (
    <View style={style}>
      <TextInput
        {...PLAIN_INPUT}
        accessibilityLabel={input.placeholder}
        keyboardType={type}
        placeholderTextColor={PLACEHOLDER_COLOR}
        {...input}
        style={[formStyles.box, FontStyles.semiboldFont, styles.input, errorMsg ? formStyles.invalid : null]}
      />
      <ErrorMessage text={errorMsg} />
    </View>
  );
}

const styles = StyleSheet.create({
  input: { paddingVertical: 0, fontSize: 16 },
});
