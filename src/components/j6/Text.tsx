import { Text as NativeText } from 'react-native';
import { type FontFace, fontFace } from '../base/fonts';
import { styledText, type TextElement } from '../base/styledText';
import { FontStyles } from './FontStyles';

export const look = (face: FontFace) => () => [FontStyles.baseStyle, fontFace(face)];
const text = (face: FontFace) => styledText(NativeText as TextElement, look(face), { textBreakStrategy: 'simple' });

export const Text = text('regular');
export const LightText = text('light');
export const SemiboldText = text('semibold');
export const BoldText = text('bold');
export const ItalicText = text('italic');
export const BoldItalicText = text('boldItalic');
