import { Platform, type TextStyle } from 'react-native';

export type FontFace = 'regular' | 'light' | 'semibold' | 'bold' | 'italic' | 'boldItalic';
type Faces = Record<FontFace, TextStyle>;

const NAMES: Record<FontFace, string> = {
  regular: 'ProximaNova-Regular',
  light: 'ProximaNova-Light',
  semibold: 'ProximaNova-Semibold',
  bold: 'ProximaNova-Bold',
  italic: 'ProximaNova-RegularIt',
  boldItalic: 'ProximaNova-BoldIt',
};

/** The host registers one family for each face, so the name alone selects it. */
const named = (fallback = ''): Faces =>
  Object.fromEntries(Object.entries(NAMES).map(([face, name]) => [face, { fontFamily: name + fallback }])) as Faces;

const ANDROID: Faces = {
  regular: { fontFamily: 'sans-serif' },
  light: { fontFamily: 'sans-serif-light' },
  semibold: { fontFamily: 'sans-serif-medium' },
  bold: { fontFamily: 'sans-serif', fontWeight: 'bold' },
  italic: { fontFamily: 'sans-serif', fontStyle: 'italic' },
  boldItalic: { fontFamily: 'sans-serif', fontWeight: 'bold', fontStyle: 'italic' },
};
const IOS = named();
const WEB = named(', SF Pro Text, SF Pro Icons, Helvetica Neue, Helvetica,Arial, sans-serif');

export function fontFace(face: FontFace): TextStyle {
  const faces = Platform.OS === 'android' ? ANDROID : Platform.OS === 'web' ? WEB : IOS;
  return faces[face];
}

/**
 * The `maxFontSizeMultiplier` of a label whose box cannot grow. Running text has no limit: it grows with the system's
 * text size.
 */
export const MAX_LABEL_SCALE = 1.2;

/** The styles of a text family. Read its fonts while rendering, not while a module loads: they depend on the phone. */
export const fontStyles = (baseStyle: TextStyle) => ({
  baseStyle,
  get regularFont() {
    return fontFace('regular');
  },
  get lightFont() {
    return fontFace('light');
  },
  get semiboldFont() {
    return fontFace('semibold');
  },
  get boldFont() {
    return fontFace('bold');
  },
  get italicFont() {
    return fontFace('italic');
  },
  get boldItalicFont() {
    return fontFace('boldItalic');
  },
});
