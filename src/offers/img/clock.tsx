/*
 * Draws the parts of an alarm clock as separate pictures, with one bell drawing serving both
 * sides.
 */
import { Circle, Ellipse, G, Path, Rect } from 'react-native-svg';
import { picture } from '#img/picture.tsx';

const bell = () => (
  <>
    <Path d="M13 14l9 18" stroke="#8a8fb5" strokeWidth={3} />
    <Path d="M2 22A14 14 0 1 1 27 9z" fill="#ffc637" />
  </>
);

export const ClockBellLeft = picture(30, 37, bell);

/**
 * The flip negates x first and the shift then adds 30, so x 2 lands on 28. Without the shift the
 * bell would lie outside its picture.
 */
export const ClockBellRight = picture(30, 37, () => <G transform="translate(30 0) scale(-1 1)">{bell()}</G>);

export const ClockHammer = picture(10, 84, () => (
  <>
    <Rect x={4} y={4} width={2} height={80} fill="#8a8fb5" />
    <Rect width={10} height={7} rx={2} fill="#8a8fb5" />
  </>
));

export const ClockShadow = picture(88, 14, () => <Ellipse cx={44} cy={7} rx={44} ry={7} fill="#e7e8fa" />);

/**
 * The legs come first, so that the face covers their upper ends.
 */
export const ClockFace = picture(76, 76, () => (
  <>
    <Path d="M20 62l-8 12M56 62l8 12" stroke="#8a8fb5" strokeWidth={4} strokeLinecap="round" />
    <Circle cx={38} cy={37} r={33} fill="#ffffff" stroke="#fd4343" strokeWidth={7} />
    <Path d="M38 18v19l12 8" fill="none" stroke="#333333" strokeWidth={3} strokeLinecap="round" />
  </>
));
