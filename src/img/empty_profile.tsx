import { Path, Rect } from 'react-native-svg';
import { picture } from './picture.tsx';

/** The placeholder for a user without a photo. It is square; the caller rounds it. */
export const EmptyProfile = picture(
  100,
  100,
  (color) => (
    <>
      <Rect width={100} height={100} fill="#eceef7" />
      <Path d="M50 22a18 18 0 0 1 0 36 18 18 0 0 1 0-36zM14 100c1-22 16-34 36-34s35 12 36 34z" fill={color} />
    </>
  ),
  '#b9bedd',
);
