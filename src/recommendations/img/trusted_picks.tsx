/*
 * Draws a shopping bag with a heart and a tick badge, in fixed colors. The badge spans x = 41 to
 * 65 and the bag ends at 49, so the badge must be drawn after it.
 */
import { Circle, Path, Rect } from 'react-native-svg';
import { picture } from '#img/picture.tsx';

export const TrustedPicks = picture(72, 60, () => (
  <>
    <Path d="M20 24v-5a9 9 0 0 1 18 0v5" fill="none" stroke="#5b62d2" strokeWidth={3} strokeLinecap="round" />
    <Rect x={9} y={21} width={40} height={35} rx={5} fill="#8c99ff" />
    <Path d="M29 48c-13-8-9-17-4-16 2 0 3 1 4 3 1-2 2-3 4-3 5-1 9 8-4 16z" fill="white" />
    <Circle cx={53} cy={44} r={12} fill="#ffc637" />
    <Path
      d="M47.5 44l4 4 7-8"
      fill="none"
      stroke="white"
      strokeWidth={3}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </>
));
