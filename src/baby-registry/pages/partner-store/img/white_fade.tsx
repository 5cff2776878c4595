/*
 * Draws a vertical white gradient as an SVG stretched over its parent.
 */
import { StyleSheet } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';

/** Fades out whatever lies under its parent, towards the bottom. */
export function WhiteFade() {
  // White is solid from 60% down: in a parent 80 high, from 48 on, which leaves a plain ground for
  // a label there.
  return (
    <Svg width="100%" height="100%" style={StyleSheet.absoluteFill}>
      <Defs>
        <LinearGradient id="white-fade" x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor="white" stopOpacity={0} />
          <Stop offset="0.6" stopColor="white" />
        </LinearGradient>
      </Defs>
      <Rect width="100%" height="100%" fill="url(#white-fade)" />
    </Svg>
  );
}
