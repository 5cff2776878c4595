import { Circle, Path, Rect } from 'react-native-svg';
import { picture } from '#img/picture.tsx';

/** Pale speech bubbles around an empty middle. */
export const BannerBackground = picture(414, 100, () => (
  <>
    <Rect width={414} height={100} fill="#f1f1fd" />
    <Circle cx={6} cy={104} r={46} fill="#ffe6ec" />
    <Circle cx={410} cy={-4} r={44} fill="#e0e2fa" />
    <Path d="M14 8h22a7 7 0 0 1 0 14H22l-7 6v-6a7 7 0 0 1-1-14z" fill="#d5d8f8" />
    <Path d="M376 72h22a7 7 0 0 1-1 14v6l-7-6h-14a7 7 0 0 1 0-14z" fill="#ffd9e2" />
    <Circle cx={70} cy={10} r={3} fill="#ffe39a" />
    <Circle cx={346} cy={90} r={4} fill="#c9ecd9" />
  </>
));
