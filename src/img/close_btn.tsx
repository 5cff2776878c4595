/*
 * Draws a white cross on a disc with a white rim; a caller's colour changes only the disc.
 */
import { Circle, Path } from 'react-native-svg';
import { picture } from './picture.tsx';

export const CloseBtn = picture(
  25,
  25,
  (color) => (
    <>
      <Circle cx={12.5} cy={12.5} r={11.5} fill={color} stroke="white" strokeWidth={2} />
      <Path d="M8.8 8.8l7.4 7.4M16.2 8.8l-7.4 7.4" stroke="white" strokeWidth={2} strokeLinecap="round" />
    </>
  ),
  '#333333',
);
