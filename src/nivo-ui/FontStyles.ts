import type { TextStyle } from 'react-native';
import { fontFace } from '../components/base/fonts';
import { Color } from './Color';

/** Read the fonts while drawing, not while a module loads: they depend on the phone. */
export const FontStyles = {
  baseStyle: { textAlignVertical: 'center', includeFontPadding: true, color: Color.DarkText } as TextStyle,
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
};
