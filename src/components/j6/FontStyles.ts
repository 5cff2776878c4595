import { fontStyles } from '../base/fonts';
import { J6Colors } from './J6Colors';

export const FontStyles = fontStyles({
  textAlignVertical: 'center',
  includeFontPadding: false,
  color: J6Colors.darkText,
});
