import { Path, Text } from 'react-native-svg';
import { picture } from '#img/picture.tsx';

/** For the middle of a product image's bottom edge. */
export const SponsoredTagV2 = picture(47, 13, () => (
  <>
    <Path d="M0 13V4a4 4 0 0 1 4-4h39a4 4 0 0 1 4 4v9z" fill="#808080" />
    <Text x={23.5} y={9} fontSize={7} fontWeight="600" textAnchor="middle" fill="#ffffff">
      Sponsored
    </Text>
  </>
));
