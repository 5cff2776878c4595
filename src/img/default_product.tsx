import { Circle, Path, Rect } from 'react-native-svg';
import { picture } from './picture.tsx';

/** A wrapped parcel, the placeholder for a product without an image. */
export const DefaultProduct = picture(
  88,
  88,
  (color) => (
    <>
      <Rect width={88} height={88} fill="#f0f1f7" />
      <Circle cx={44} cy={46} r={30} fill="white" />
      <Rect x={27} y={38} width={34} height={25} rx={3} fill={color} />
      <Rect x={24} y={31} width={40} height={9} rx={2.5} fill={color} />
      <Path d="M41 31h6v32h-6z" fill="white" />
      <Path
        d="M44 30c-2-6-9-9-11-5s5 5 11 5c6 0 13-1 11-5s-9-1-11 5z"
        fill="none"
        stroke={color}
        strokeWidth={3}
        strokeLinejoin="round"
      />
    </>
  ),
  '#bdc0ed',
);
