import { Circle, Path } from 'react-native-svg';
import { picture } from './picture.tsx';

/** Confetti for the corner of a comment that came with a gift. */
export const GiftReply = picture(120, 32, () => (
  <>
    <Path d="M8 6l6 3-5 4zM58 20l7-2-2 6zM92 4l5 4-6 2z" fill="#ffc637" />
    <Path d="M30 15q4-5 8 0t8 0M74 10q3-4 6 0t6 0" fill="none" stroke="#ff9dbd" strokeWidth={2} strokeLinecap="round" />
    <Circle cx={24} cy={5} r={2} fill="#8c99ff" />
    <Circle cx={52} cy={7} r={2.5} fill="#ff8b66" />
    <Circle cx={106} cy={18} r={2.5} fill="#8c99ff" />
    <Circle cx={114} cy={7} r={2} fill="#ffc637" />
  </>
));
