/*
 * Draws the letters GIF in a rounded frame as strokes, so no font is involved and one colour tints
 * everything.
 */
import { G, Path, Rect } from 'react-native-svg';
import { picture } from './picture.tsx';

export const IconGif = picture(
  24,
  24,
  (color) => (
    <G fill="none" stroke={color} strokeLinecap="round" strokeLinejoin="round">
      <Rect x={1.5} y={4} width={21} height={16} rx={3} strokeWidth={2} />
      <Path d="M9.3 9.7a2.5 2.9 0 1 0 .6 2.5H8.2M12.6 9.2v5.6M15.4 14.8V9.2h3.3M15.4 12.1h2.6" strokeWidth={1.5} />
    </G>
  ),
  '#333333',
);
