import { Ellipse, Path, Rect } from 'react-native-svg';
import { picture } from '#img/picture.tsx';

/** An empty gift box with its lid off. */
export const RemovedItem = picture(180, 150, () => (
  <>
    <Ellipse cx={90} cy={136} rx={70} ry={9} fill="#f0f1f7" />
    <Rect x={48} y={70} width={84} height={66} rx={6} fill="#bdc0ed" />
    <Rect x={83} y={70} width={14} height={66} fill="#e7e8fa" />
    <Path d="M50 46l84-24 6 20-84 24z" fill="#8c99ff" />
    <Path d="M85 36l14-4 6 20-14 4z" fill="#e7e8fa" />
    <Path d="M92 34c-20-2-22-18-10-18 7 0 10 18 10 18s-1-22 9-23c12 0 8 14-9 23z" fill="#ffc637" />
  </>
));
