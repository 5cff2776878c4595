/*
 * Draws a rounded bar 26 high, with a tail reaching down to 31.
 */
import { Path, Rect } from 'react-native-svg';
import { picture } from '#img/picture.tsx';

export const SpeechBubble = picture(171, 31, () => (
  <>
    <Rect width={171} height={26} rx={13} fill="#ff6b6b" />
    <Path d="M18 25h13l-9 6z" fill="#ff6b6b" />
  </>
));
