/*
 * Draws a 320 by 64 pill with a darker rim along its bottom edge.
 */
import { Rect } from 'react-native-svg';
import { picture } from '#img/picture.tsx';

export const WideButton = picture(320, 64, () => (
  <>
    <Rect y={4} width={320} height={60} rx={30} fill="#4349ab" />
    <Rect width={320} height={60} rx={30} fill="#5b62d2" />
  </>
));
