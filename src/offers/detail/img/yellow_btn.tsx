/*
 * Draws a yellow pill from three stacked shapes: a darker edge, the face and a highlight on top.
 */
import { Rect } from 'react-native-svg';
import { picture } from '#img/picture.tsx';

export const YellowBtn = picture(132, 55, () => (
  <>
    <Rect y={6} width={132} height={49} rx={24.5} fill="#d97a00" />
    <Rect width={132} height={50} rx={25} fill="#ffab1a" />
    <Rect x={18} y={5} width={96} height={7} rx={3.5} fill="#ffd978" />
  </>
));
