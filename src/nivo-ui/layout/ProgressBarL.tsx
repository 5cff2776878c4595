/*
 * Draws a progress bar as a track with a filled part laid over it. The height is measured from the
 * layout that the caller's `style` produces, and gives the fill its height and the default radius.
 * Before the first layout it is 0, so no fill is visible yet.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { J6Colors } from '#nivo-ui/J6Colors.ts';

interface Props {
  /** The filled part, from 0 to 1. */
  percentage: number;
  color?: string;
  bgColor?: string;
  /** Defaults to half the height. */
  radius?: number;
  /** Sets the bar's size. */
  style?: StyleProp<ViewStyle>;
}

export function ProgressBarL({
  percentage,
  color = J6Colors.nivoPurple1,
  bgColor = J6Colors.nivoPurple3,
  ...props
}: Props) {
  const [height, setHeight] = useState(0);
  // With `??` a given radius of 0 is kept and makes square corners.
  const radius = props.radius ?? height / 2;
  // The fill is rounded at its left end, and its right edge is straight.
  const leftCorners = { borderTopLeftRadius: radius, borderBottomLeftRadius: radius };
  return (
    <View
      accessibilityRole="progressbar"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(percentage * 100)}
      style={props.style}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
    >
      <View style={[styles.track, { borderRadius: radius, backgroundColor: bgColor }]} />
      <View style={[styles.fill, leftCorners, { width: `${percentage * 100}%`, height, backgroundColor: color }]} />
    </View>
  );
}

const styles = StyleSheet.create({ track: { flex: 1 }, fill: { position: 'absolute', left: 0 } });
