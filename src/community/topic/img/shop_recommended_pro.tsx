import { Path } from 'react-native-svg';
import { picture } from '#img/picture.tsx';

/** A shopping bag, for the title over the products of a poll. */
export const ShopRecommendedPro = picture(
  22,
  24,
  (color) => (
    <>
      <Path d="M3 8h16l-1.3 13.5H4.3z" fill="#ffc637" />
      <Path d="M7.5 11V7a3.5 3.5 0 0 1 7 0v4" fill="none" stroke={color} strokeWidth={1.8} strokeLinecap="round" />
    </>
  ),
  '#333333',
);
