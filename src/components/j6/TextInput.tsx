import { TextInput as NativeTextInput } from 'react-native';
import { styledText, type TextInputElement } from '#components/base/styledText.tsx';
import { FontStyles } from './FontStyles.ts';

export const TextInput = styledText(
  NativeTextInput as TextInputElement,
  () => [FontStyles.baseStyle, FontStyles.regularFont],
  { placeholderTextColor: 'gray' },
);
