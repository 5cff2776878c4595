/*
 * Draws an orange pill with a star and a word; the text centers on x = 46, right of the middle, to
 * clear the star.
 */
import { Path, Rect, Text } from 'react-native-svg';
import { picture } from '#img/picture.tsx';

export const LabelPopular = picture(77, 25, () => (
  <>
    <Rect width={77} height={25} rx={12.5} fill="#ff8b66" />
    <Path d="M14 6.5l1.8 3.8 4.1.5-3 2.9.8 4.1-3.7-2-3.7 2 .8-4.1-3-2.9 4.1-.5z" fill="#ffffff" />
    <Text x={46} y={16.5} fontSize={11} fontWeight="700" textAnchor="middle" fill="#ffffff">
      Popular
    </Text>
  </>
));
