/*
 * Draws a row of small dots spread over the full width by `space-between`, so a higher count
 * narrows the gaps and doesn't lengthen the line.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Color } from '#nivo-ui/Color.ts';

interface Props {
  color?: string;
  dotCount?: number;
  style?: StyleProp<ViewStyle>;
}

export function DotLine({ color = Color.Silver, dotCount, style }: Props) {
  // A missing count and a count of 0 both give 30 dots.
  const dots = Array.from({ length: dotCount || 30 }, (_, position) => position);
  return (
    <View style={[styles.line, style]}>
      {dots.map((dot) => (
        <View key={dot} style={[styles.dot, { backgroundColor: color }]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { width: '100%', flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  dot: { width: 2, height: 2, borderRadius: 1 },
});
