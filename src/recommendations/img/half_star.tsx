/*
 * Outlines a star in the color it is given, then fills only the part left of its middle, x = 12.
 */
import { Path } from 'react-native-svg';
import { picture } from '#img/picture.tsx';

export const HalfStar = picture(24, 24, (color) => (
  <>
    <Path
      d="M12 2.5l3 6.2 6.8 1-4.9 4.7 1.2 6.8-6.1-3.2-6.1 3.2 1.2-6.8-4.9-4.7 6.8-1z"
      fill="none"
      stroke={color}
      strokeWidth={2}
      strokeLinejoin="round"
    />
    <Path d="M12 2.5V18l-6.1 3.2 1.2-6.8-4.9-4.7 6.8-1z" fill={color} />
  </>
));
