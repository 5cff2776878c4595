import { Circle, Path, Rect } from 'react-native-svg';
import { picture } from '#img/picture.tsx';

/** A gift box with its lid lifted. */
export const EmptyGift = picture(
  120,
  120,
  (color) => (
    <>
      <Circle cx={60} cy={60} r={54} fill="#f0f1f7" />
      <Rect x={36} y={62} width={48} height={32} rx={4} fill="white" stroke={color} strokeWidth={3} />
      <Rect x={55} y={63.5} width={10} height={29} fill="#ffc637" />
      <Path d="M58 39c-16 1-19-13-9-13 5 0 8 7 9 13 0-7 2-14 7-15 10-1 9 12-7 15z" fill="#ffc637" />
      <Path d="M31 43l55-7 2 12-55 7z" fill="white" stroke={color} strokeWidth={3} strokeLinejoin="round" />
    </>
  ),
  '#8c99ff',
);
