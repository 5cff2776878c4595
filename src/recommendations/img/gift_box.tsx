/*
 * Draws a wrapped present with a bow on a pale disc, in fixed colors. Later shapes cover earlier
 * ones, so the lid overlaps the box and the ribbon crosses both.
 */
import { Circle, Path, Rect } from 'react-native-svg';
import { picture } from '#img/picture.tsx';

export const GiftBox = picture(60, 60, () => (
  <>
    <Circle cx={30} cy={30} r={30} fill="#eceeff" />
    <Path
      d="M30 22c-2-9-11-10-10-4 1 3 6 4 10 4s9-1 10-4c1-6-8-5-10 4z"
      fill="none"
      stroke="#ffc637"
      strokeWidth={2.5}
    />
    <Rect x={17} y={28} width={26} height={18} rx={2} fill="#8c99ff" />
    <Rect x={14} y={22} width={32} height={8} rx={2} fill="#5b62d2" />
    <Rect x={27.5} y={22} width={5} height={24} fill="#ffc637" />
  </>
));
