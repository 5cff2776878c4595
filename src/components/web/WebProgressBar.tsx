import { useMemo } from 'react';
import { Animated, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { J6Colors } from '#components/j6/J6Colors.ts';

interface Props {
  progress: Animated.Value;
  /** The edge of its parent that the bar lies on. */
  edge: 'top' | 'bottom';
  style?: StyleProp<ViewStyle>;
}

/** Grows from the left while a page loads, and fades out when it is full. */
export function WebProgressBar({ progress, edge, style }: Props) {
  const filled = useMemo(
    () => ({
      opacity: progress.interpolate({ inputRange: [0, 0.95, 1], outputRange: [1, 1, 0] }),
      transform: [{ scaleX: progress }],
    }),
    [progress],
  );
  return <Animated.View pointerEvents="none" style={[styles.bar, { [edge]: 0 }, style, filled]} />;
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: 4,
    backgroundColor: J6Colors.nivoPurple,
    transformOrigin: 'left',
  },
});
