import { Path } from 'react-native-svg';
import { picture } from './picture.tsx';

/** A curved arrow that comes from the upper right and points straight down. */
export const IcArrowLine = picture(
  28,
  32,
  (color) => (
    <Path
      d="M23 2C24 13 14 13 14 29M8 23l6 6.500 6-6.500"
      fill="none"
      stroke={color}
      strokeWidth={3}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  ),
  '#333333',
);
