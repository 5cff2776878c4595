/*
 * Draws a cross at three natural sizes with the same proportions.
 */
import { Path } from 'react-native-svg';
import { picture } from './picture.tsx';

const xmark = (size: number) =>
  picture(size, size, (color) => {
    // The arms run from one quarter to three quarters: 4 to 12 at size 16.
    const [near, far] = [size / 4, (size * 3) / 4];
    return (
      <Path
        d={`M${near} ${near}L${far} ${far}M${far} ${near}L${near} ${far}`}
        stroke={color}
        strokeWidth={size / 12}
        strokeLinecap="round"
      />
    );
  });

export const Xmark16 = xmark(16);
export const Xmark20 = xmark(20);
export const Xmark24 = xmark(24);
