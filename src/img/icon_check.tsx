import { Circle, Path } from 'react-native-svg';
import { picture } from './picture.tsx';

/** A tick on a round background, for use over photos. */
export const IconCheck = picture(
  25,
  25,
  (color) => (
    <>
      <Circle cx={12.5} cy={12.5} r={11.5} fill={color} stroke="#ffffff" strokeWidth={2} />
      <Path
        d="M7.500 12.800l3.400 3.400 6.600-7"
        fill="none"
        stroke="#ffffff"
        strokeWidth={2.2}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </>
  ),
  '#5b62d2',
);
