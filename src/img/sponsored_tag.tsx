import { Path, Text } from 'react-native-svg';
import { picture } from './picture.tsx';

/** The "sponsored" tag for the lower right corner of a product's image. */
export const SponsoredTagPicture = picture(
  47,
  17,
  (color) => (
    <>
      <Path d="M5 0h42v17H0V5a5 5 0 0 1 5-5z" fill={color} />
      <Text x={23.5} y={11} fontSize={7} fontWeight="600" textAnchor="middle" fill="#ffffff">
        Sponsored
      </Text>
    </>
  ),
  '#808080',
);
