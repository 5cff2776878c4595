/*
 * Draws word marks in one colour as bold serif text above a short bar.
 */
import { Rect, Text } from 'react-native-svg';
import { picture } from '#img/picture.tsx';

/**
 * The bar runs from x 36 to 67, so its middle is 51.5, the text's anchor.
 */
const wordmark = (name: string, color: string) =>
  picture(103, 36, () => (
    <>
      <Text x={51.5} y={19} fontSize={10} fontFamily="serif" fontWeight="bold" textAnchor="middle" fill={color}>
        {name}
      </Text>
      <Rect x={36} y={25} width={31} height={2} rx={1} fill={color} />
    </>
  ));

export const PrudentialLogo = wordmark('Prudential', '#1f6fb2');
export const JohnHancockLogo = wordmark('John Hancock', '#22325f');
export const MutualOfOmahaLogo = wordmark('Mutual of Omaha', '#17597a');
