import type { RefAttributes } from 'react';
import { TextInput as NativeTextInput, type TextInputProps } from 'react-native';
import { FontStyles } from './FontStyles.ts';

/** A text that arrived as a number is made a string, because a phone would leave the field empty. */
export const TextInput = ({ value, style, ...props }: TextInputProps & RefAttributes<NativeTextInput>) => (
  <NativeTextInput
    placeholderTextColor="gray"
    {...props}
    value={value?.toString()}
    style={[FontStyles.baseStyle, FontStyles.regularFont, style]}
  />
);
