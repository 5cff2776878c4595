import { TextInput as NativeTextInput } from 'react-native';
import { styledText, type TextInputElement } from '../base/styledText';
import { FontStyles } from './FontStyles';

export const TextInput = styledText(
  NativeTextInput as TextInputElement,
  () => [FontStyles.baseStyle, FontStyles.regularFont],
  { placeholderTextColor: 'gray' },
);
