import { Circle, Path } from 'react-native-svg';
import { picture } from '#img/picture.tsx';

/** A magnifying glass with a sad face. */
export const EmptySearch = picture(
  110,
  110,
  (color) => (
    <>
      <Circle cx={55} cy={55} r={52} fill="#f0f1f7" />
      <Path d="M68 68l17 17" stroke={color} strokeWidth={8} strokeLinecap="round" />
      <Circle cx={50} cy={50} r={25} fill="white" stroke={color} strokeWidth={3} />
      <Circle cx={41} cy={46} r={2.5} fill={color} />
      <Circle cx={59} cy={46} r={2.5} fill={color} />
      <Path d="M43 60c4-5 10-5 14 0" fill="none" stroke={color} strokeWidth={3} strokeLinecap="round" />
      <Path d="M78 27l5-6M83 36l7-2" stroke="#ffc637" strokeWidth={3} strokeLinecap="round" />
    </>
  ),
  '#8c99ff',
);
