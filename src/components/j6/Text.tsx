/*
 * Makes one text component per font face, each with the base style under the face's own styles.
 */
import { Text as NativeText } from 'react-native';
import { type FontFace, fontFace } from '#components/base/fonts.ts';
import { styledText, type TextElement } from '#components/base/styledText.tsx';
import { FontStyles } from './FontStyles.ts';

/**
 * Returns a function, so that the face's styles are looked up when it is called and not when this
 * module loads.
 */
export const faceStyles = (face: FontFace) => () => [FontStyles.baseStyle, fontFace(face)];
const text = (face: FontFace) =>
  styledText(NativeText as TextElement, faceStyles(face), { textBreakStrategy: 'simple' });

export const Text = text('regular');
export const LightText = text('light');
export const SemiboldText = text('semibold');
export const BoldText = text('bold');
export const ItalicText = text('italic');
export const BoldItalicText = text('boldItalic');
