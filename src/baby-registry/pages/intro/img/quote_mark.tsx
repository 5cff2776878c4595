/*
 * Draws one relative path twice, from x 7 and x 15, as a pair.
 */
import { Path } from 'react-native-svg';
import { picture } from '#img/picture.tsx';

const MARK = 'c-4 1-6 4-6 8v4h6v-6h-3q0-3 3-4z';

/** An opening quotation mark. */
export const QuoteMark = picture(16, 14, (color) => <Path d={`M7 1${MARK}M15 1${MARK}`} fill={color} />, '#d0d1db');
