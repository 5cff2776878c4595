import { useId } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';

/** Darkens an image from one edge, so that white text can be read on it. It fills its parent. */
export function Shade({ from, style }: { from: 'top' | 'bottom'; style?: StyleProp<ViewStyle> }) {
  const id = `shade${useId().replace(/\W/g, '')}`;
  const [y1, y2] = from === 'top' ? [0, 1] : [1, 0];
  return (
    <View pointerEvents="none" style={[StyleSheet.absoluteFill, style]}>
      <Svg width="100%" height="100%">
        <Defs>
          <LinearGradient id={id} x1={0} y1={y1} x2={0} y2={y2}>
            <Stop offset="0" stopColor="#000000" stopOpacity={0.55} />
            <Stop offset="0.55" stopColor="#000000" stopOpacity={0.3} />
            <Stop offset="1" stopColor="#000000" stopOpacity={0} />
          </LinearGradient>
        </Defs>
        <Rect width="100%" height="100%" fill={`url(#${id})`} />
      </Svg>
    </View>
  );
}
