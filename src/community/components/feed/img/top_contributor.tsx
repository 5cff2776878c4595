import { Circle, Path, Rect } from 'react-native-svg';
import { picture } from '#img/picture.tsx';

/** The outline of a post whose author wears a crown. */
export const TopContributorPlaceholder = picture(
  260,
  150,
  (color) => (
    <>
      <Rect x={2} y={22} width={256} height={126} rx={12} fill="white" stroke="#e7e8fa" strokeWidth={3} />
      <Circle cx={42} cy={62} r={20} fill={color} />
      <Path d="M26 40l-3-22 11 9 8-15 8 15 11-9-3 22z" fill="#ffc637" />
      <Path d="M78 55h80M78 71h48" stroke="#e7e8fa" strokeWidth={9} strokeLinecap="round" />
      <Path d="M27 104h206M27 123h140" stroke="#f0f1f7" strokeWidth={10} strokeLinecap="round" />
    </>
  ),
  '#8c99ff',
);
