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
      <Path
        d="M41 31H26.5a2.5 2.5 0 0 0-2.5 2.5v4a2.5 2.5 0 0 0 2.5 2.5h.5v20a3 3 0 0 0 3 3h11zM47 31h14.5a2.5 2.5 0 0 1 2.5 2.5v4a2.5 2.5 0 0 1-2.5 2.5h-.5v20a3 3 0 0 1-3 3H47z"
        fill={color}
      />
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
