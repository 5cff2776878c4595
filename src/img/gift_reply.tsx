import { Circle, G, Path } from 'react-native-svg';
import { picture } from './picture.tsx';

/** Confetti across the top of a comment that came with a gift. */
export const GiftReply = picture(360, 14, () =>
  [0, 120, 240].map((x) => (
    <G key={x} transform={`translate(${x} 0)`}>
      <Path d="M8 3l6 3-5 4zM60 6l7-2-2 6zM92 2l5 4-6 2z" fill="#ffc637" />
      <Path d="M30 7q4-5 8 0t8 0M74 7q3-4 6 0t6 0" fill="none" stroke="#ff9dbd" strokeWidth={2} strokeLinecap="round" />
      <Circle cx={22} cy={4} r={2} fill="#8c99ff" />
      <Circle cx={53} cy={5} r={2.5} fill="#ff8b66" />
      <Circle cx={105} cy={9} r={2.5} fill="#8c99ff" />
      <Circle cx={114} cy={4} r={2} fill="#ffc637" />
    </G>
  )),
);
