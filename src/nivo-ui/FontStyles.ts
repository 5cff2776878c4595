import { fontStyles } from '../components/base/fonts';
import { Color } from './Color';

export const FontStyles = fontStyles({ textAlignVertical: 'center', includeFontPadding: true, color: Color.DarkText });
