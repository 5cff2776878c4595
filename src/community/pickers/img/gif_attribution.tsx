import { Path, Text } from 'react-native-svg';
import { picture } from '#img/picture.tsx';

/** The attribution that the GIF service requires, for a black background. */
export const GifAttribution = picture(120, 16, () => (
  <>
    <Text x={66} y={11} fontSize={8} fontWeight="600" textAnchor="end" fill="#bdbdbd">
      POWERED BY
    </Text>
    <Path d="M71 4l7 4-7 4z" fill="#8f9aff" />
    <Text x={81} y={12} fontSize={11} fontWeight="800" fill="#ffffff">
      GIPHY
    </Text>
  </>
));
