/*
 * Lays a ring of bulbs over the machine's frame and makes the two colours swell and shrink in
 * opposition. The positions are computed once, when the module loads: a top row, seven pairs at
 * the sides and a bottom row. One looping value drives both scales.
 */
import { memo } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { useLoopingValue } from '#utils/hooks/useLoopingValue.ts';
import { WhiteLight, YellowLight } from './img/machine.tsx';

/**
 * The position is the top left corner of the 30 point picture, so the light's centre is 15 further
 * right and down.
 */
interface Bulb {
  x: number;
  y: number;
  isYellow: boolean;
}

type Nudge = [right: number, down: number];

const rowTop = (row: number) => 29.5 * row + 3;

/** The top or bottom row, whose two ends are nudged into the frame's corners. */
function fullRow(row: number, count: number, xOf: (index: number) => number, first: Nudge, last: Nudge): Bulb[] {
  const nudges: Record<number, Nudge> = { 0: first, [count - 1]: last };
  return Array.from({ length: count }, (_, index) => {
    const [right, down] = nudges[index] ?? [0, 0];
    // Both full rows have an odd count, so their ends are yellow, in step with the even side rows.
    return { x: xOf(index) + right, y: rowTop(row) + down, isYellow: index % 2 === 0 };
  });
}

/**
 * The pairs spread by 2 points a row, as the frame widens: row 1 is at 12 and 288, row 7 at 0 and
 * 300.
 */
const sideRow = (row: number): Bulb[] =>
  [12 - 2 * (row - 1), 288 + 2 * (row - 1)].map((x) => ({ x, y: rowTop(row), isYellow: row % 2 === 0 }));

const LIGHTS = [
  ...fullRow(0, 9, (index) => 30.5 * index + 20, [0, 4], [7, 4]),
  ...[1, 2, 3, 4, 5, 6, 7].flatMap(sideRow),
  ...fullRow(8, 11, (index) => 28 * index, [-1, -5], [5, -3]),
];

/** The ring of bulbs, whose two colours pulse in turn. */
export const LuckySpinLights = memo(function LuckySpinLights() {
  const pulse = useLoopingValue(1, 1000, Easing.linear);
  // The range ends where it began, so the loop restarts without a jump. At 0.5 yellow is at 1.5
  // and white at 0.7.
  const thereAndBack = (from: number, to: number) =>
    pulse.interpolate({ inputRange: [0, 0.5, 1], outputRange: [from, to, from], extrapolate: 'clamp' });
  const yellow = thereAndBack(0.7, 1.5);
  const white = thereAndBack(1.5, 0.7);
  return (
    <View pointerEvents="none" style={styles.layer}>
      {LIGHTS.map(({ x, y, isYellow }) => (
        <Animated.View
          key={`${x},${y}`}
          style={[
            styles.bulb,
            { transform: [{ translateX: x }, { translateY: y }, { scale: isYellow ? yellow : white }] },
          ]}
        >
          {isYellow ? <YellowLight /> : <WhiteLight />}
        </Animated.View>
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  layer: { position: 'absolute', width: 344, height: 354 },
  bulb: { position: 'absolute', width: 30, height: 30 },
});
