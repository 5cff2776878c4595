/*
 * Draws a white present on a yellow disc, in fixed colors; the pink ribbon comes after the box and
 * lid because it must paint over both.
 */
import { Circle, Path, Rect } from 'react-native-svg';
import { picture } from '#img/picture.tsx';

export const IcGiveGift = picture(38, 38, () => (
  <>
    <Circle cx={19} cy={19} r={19} fill="#ffc637" />
    <Rect x={11} y={18} width={16} height={11} rx={2} fill="#ffffff" />
    <Rect x={9.5} y={14} width={19} height={5} rx={1.5} fill="#ffffff" />
    <Rect x={17.5} y={14} width={3} height={15} fill="#ff75a4" />
    <Path d="M19 14c-1.5-6-8-6-7.5-2.5C12 14 16 14 19 14s7 0 7.5-2.5C27 8 20.5 8 19 14z" fill="#ff75a4" />
  </>
));
