import { Circle, Path } from 'react-native-svg';
import { picture } from '#img/picture.tsx';

/** An empty speech bubble. */
export const NoComments = picture(
  120,
  120,
  (color) => (
    <>
      <Circle cx={60} cy={60} r={54} fill="#f0f1f7" />
      <Path
        d="M34 38h52a8 8 0 0 1 8 8v26a8 8 0 0 1-8 8H62L46 94V80H34a8 8 0 0 1-8-8V46a8 8 0 0 1 8-8z"
        fill="white"
        stroke={color}
        strokeWidth={3}
        strokeLinejoin="round"
      />
      <Circle cx={50} cy={56} r={3} fill={color} />
      <Circle cx={70} cy={56} r={3} fill={color} />
      <Path d="M51 65c5 5 13 5 18 0" fill="none" stroke={color} strokeWidth={3} strokeLinecap="round" />
      <Path d="M92 22l3 7 7 3-7 3-3 7-3-7-7-3 7-3z" fill="#ffc637" />
    </>
  ),
  '#8c99ff',
);
