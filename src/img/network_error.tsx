import { Circle, Path, Rect } from 'react-native-svg';
import { picture } from './picture.tsx';

/** A cloud that has lost its cable. */
export const NetworkErrorPicture = picture(
  160,
  120,
  (color) => (
    <>
      <Circle cx={80} cy={62} r={52} fill="#f0f1f7" />
      <Path
        d="M52 78a18 18 0 0 1 2-36 26 26 0 0 1 49-3 20 20 0 0 1 5 39z"
        fill="white"
        stroke={color}
        strokeWidth={3}
      />
      <Circle cx={69} cy={57} r={3} fill={color} />
      <Circle cx={91} cy={57} r={3} fill={color} />
      <Path d="M72 69c5-5 11-5 16 0" fill="none" stroke={color} strokeWidth={3} strokeLinecap="round" />
      <Path d="M80 78v10M80 103v12" stroke={color} strokeWidth={3} strokeLinecap="round" />
      <Rect x={74} y={88} width={12} height={7} rx={2} fill={color} />
      <Path d="M64 96l-6 5M96 96l6 5" stroke="#ffc637" strokeWidth={3} strokeLinecap="round" />
    </>
  ),
  '#8c99ff',
);
