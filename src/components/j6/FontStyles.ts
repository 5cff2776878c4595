import type { TextStyle } from 'react-native';
import { fontFace } from '../base/fonts';
import { J6Colors } from './J6Colors';

/** Read the fonts while drawing, not while a module loads: they depend on the phone. */
export const FontStyles = {
  baseStyle: { textAlignVertical: 'center', includeFontPadding: false, color: J6Colors.darkText } as TextStyle,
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
};
