/*
 * Builds font styles from shared settings: vertically centered, unpadded, dark text.
 */
import { fontStyles } from '#components/base/fonts.ts';
import { J6Colors } from './J6Colors.ts';

export const FontStyles = fontStyles({
  textAlignVertical: 'center',
  includeFontPadding: false,
  color: J6Colors.darkText,
});
