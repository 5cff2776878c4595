import { Circle, Path } from 'react-native-svg';
import { picture } from '#img/picture.tsx';

/** Two speech bubbles in conversation. */
export const StartDiscussion = picture(
  120,
  120,
  (color) => (
    <>
      <Circle cx={60} cy={60} r={54} fill="#f0f1f7" />
      <Path d="M58 56h30a8 8 0 0 1 8 8v14a8 8 0 0 1-8 8v11L76 86H58a8 8 0 0 1-8-8V64a8 8 0 0 1 8-8z" fill="#ffc637" />
      <Path
        d="M32 30h40a8 8 0 0 1 8 8v20a8 8 0 0 1-8 8H48L35 78V66h-3a8 8 0 0 1-8-8V38a8 8 0 0 1 8-8z"
        fill="white"
        stroke={color}
        strokeWidth={3}
        strokeLinejoin="round"
      />
      <Path d="M36 43h32M36 53h20" stroke={color} strokeWidth={3} strokeLinecap="round" />
    </>
  ),
  '#8c99ff',
);
