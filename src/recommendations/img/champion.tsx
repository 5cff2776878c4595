/*
 * Draws a 60 by 60 cup with a star on a pale disc. Later shapes cover earlier ones, so the handles
 * precede the bowl and the star follows it.
 */
import { Circle, Path, Rect } from 'react-native-svg';
import { picture } from '#img/picture.tsx';

export const Champion = picture(60, 60, () => (
  <>
    <Circle cx={30} cy={30} r={30} fill="#fff5d6" />
    <Path d="M20 18h-6c0 7 3 11 9 11M40 18h6c0 7-3 11-9 11" fill="none" stroke="#e09b00" strokeWidth={2.5} />
    <Rect x={27.5} y={34} width={5} height={9} fill="#e09b00" />
    <Path d="M19 14h22v11a11 11 0 0 1-22 0z" fill="#ffc637" />
    <Path d="M30 18l1.8 3.9 4.2.5-3.1 2.9.8 4.2-3.7-2.1-3.7 2.1.8-4.2-3.1-2.9 4.2-.5z" fill="white" />
    <Rect x={21} y={42} width={18} height={5} rx={2} fill="#5b62d2" />
  </>
));
