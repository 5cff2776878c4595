/*
 * Draws a decorative background from one small tile repeated over a full-size rectangle. Being
 * absolutely positioned, it takes no space in its parent's layout.
 */
import { StyleSheet } from 'react-native';
import Svg, { Circle, Defs, Path, Pattern, Rect } from 'react-native-svg';

/** A repeating pattern that fills its parent. */
export function Confetti() {
  // The tile is measured in user space, so a larger parent gets more tiles, not bigger ones: a
  // width of 280 holds five of 56.
  return (
    <Svg width="100%" height="100%" style={StyleSheet.absoluteFill}>
      <Defs>
        <Pattern id="confetti" width={56} height={56} patternUnits="userSpaceOnUse">
          <Circle cx={10} cy={12} r={2.5} fill="#ffd9e6" />
          <Circle cx={40} cy={42} r={2} fill="#dcdefa" />
          <Path d="M36 12l6 4M14 44l4-6" stroke="#ffe9b0" strokeWidth={2.5} strokeLinecap="round" />
        </Pattern>
      </Defs>
      <Rect width="100%" height="100%" fill="url(#confetti)" />
    </Svg>
  );
}
