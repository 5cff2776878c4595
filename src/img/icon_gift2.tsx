/*
 * Draws a gift whose ribbon is the gap between the halves, from x 11 to 13, where the background
 * shows through. Without a colour it is black, the default of `picture`.
 */
import { Path, Rect } from 'react-native-svg';
import { picture } from './picture.tsx';

export const IconGift2 = picture(24, 24, (color) => (
  <>
    <Path
      d="M12 7C10.6 3.4 7 2 6 4.2 5.1 6.200 8.500 7 12 7c3.500 0 6.900-.8 6-2.800C17 2 13.400 3.400 12 7z"
      fill="none"
      stroke={color}
      strokeWidth={2}
      strokeLinejoin="round"
    />
    <Rect x={2.5} y={7} width={8.5} height={4.5} rx={1} fill={color} />
    <Rect x={13} y={7} width={8.5} height={4.5} rx={1} fill={color} />
    <Path d="M4 13h7v9H6a2 2 0 0 1-2-2zM13 13h7v7a2 2 0 0 1-2 2h-5z" fill={color} />
  </>
));
