import { Circle, Path } from 'react-native-svg';
import { picture } from './picture.tsx';

/** A smiling heart in one colour. */
export const BannerLogo = picture(
  56,
  48,
  (color) => (
    <>
      <Path
        d="M28 45C8 32 3 23 3 15 3 8 8.500 3 15 3c5.500 0 10 3 13 8 3-5 7.500-8 13-8 6.500 0 12 5 12 12 0 8-5 17-25 30z"
        fill="none"
        stroke={color}
        strokeWidth={4}
        strokeLinejoin="round"
      />
      <Circle cx={19} cy={18} r={2.5} fill={color} />
      <Circle cx={37} cy={18} r={2.5} fill={color} />
      <Path d="M20 26q8 7 16 0" fill="none" stroke={color} strokeWidth={3.5} strokeLinecap="round" />
    </>
  ),
  '#5b62d2',
);
