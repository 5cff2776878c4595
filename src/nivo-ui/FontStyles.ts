/*
 * Builds the kit's shared font styles, with dark text by default.
 */
import { fontStyles } from '#components/base/fonts.ts';
import { Color } from './Color.ts';

export const FontStyles = fontStyles({ textAlignVertical: 'center', includeFontPadding: true, color: Color.DarkText });
