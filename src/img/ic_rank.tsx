/*
 * Builds three medals from one drawing that differ in metal, rim and digit; a caller's colour
 * tints only the digit.
 */
import { Circle, Path } from 'react-native-svg';
import { picture } from './picture.tsx';

/**
 * The ribbon comes first, so the disc covers its lower ends. The radii 9.5 and 7.5 leave a rim 2
 * wide, and `digit` is a stroked path around the disc's centre at 12, 18.
 */
const medal = (metal: string, rim: string, digit: string) =>
  picture(
    24,
    28,
    (color) => (
      <>
        <Path d="M4 0h6l4 11-6 3zM20 0h-6l-4 11 6 3z" fill="#8c99ff" />
        <Circle cx={12} cy={18} r={9.5} fill={rim} />
        <Circle cx={12} cy={18} r={7.5} fill={metal} />
        <Path d={digit} fill="none" stroke={color} strokeWidth={2} strokeLinecap="round" strokeLinejoin="round" />
      </>
    ),
    'white',
  );

export const IcRank1 = medal('#fbbc05', '#e09b00', 'M10.5 15.500l2-1.500v8');
export const IcRank2 = medal(
  '#b4bccb',
  '#8f99ab',
  'M9.800 15.500c.5-2.200 4.400-2 4.400.4 0 2-3.400 3.400-4.400 6.100h4.600',
);
export const IcRank3 = medal(
  '#d99a6c',
  '#b57646',
  'M9.800 14.500c3-1.500 4.800.2 4.200 1.800-.4 1-1.500 1.400-2.500 1.400 3.800-.2 4 4.300.500 4.300-1 0-1.800-.3-2.400-1',
);
