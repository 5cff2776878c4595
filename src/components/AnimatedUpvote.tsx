/*
 * Draws the upvote icon, at rest or with a burst around it. In the burst one animated value runs
 * from 0 to `END`, and the keyframe tables turn it into the scales and angles of discs, dots and
 * icon, so that all parts keep in step. Only transforms are animated, which lets the native driver
 * run it. The resting icon has the scale of the burst's last frame, so both ways end in the same
 * picture.
 */
import { useEffect, useState } from 'react';
import { Animated, type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { circle } from '#components/base/circle.ts';
import { PictureView } from '#components/base/PictureView.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';

export interface AnimatedUpvoteProps {
  /** The width and height of the whole animation. */
  size?: number;
  /** Plays the burst on mount; otherwise only the last frame shows. Read once. */
  animated?: boolean;
  iconStyle?: StyleProp<ImageStyle>;
  style?: StyleProp<ViewStyle>;
}

/** The progress at which the animation ends. */
const END = 27;
const DURATION = 1000;

/**
 * Seven pairs around the icon. The first dot of a pair shrinks away sooner than the second.
 */
const DOT_PAIRS = [
  ['#D39BED', '#D39BED'],
  ['#F4B856', '#F4B856'],
  ['#D3BA95', '#D3BA95'],
  ['#39A3E5', '#39A3E5'],
  ['#AFD4AA', '#AFF5A9'],
  ['#39A3E5', '#AFF5A9'],
  ['#D87AC3', '#DF94C1'],
] as const;

/** Pairs of progress and value. */
type Keyframes<Value> = [at: number, value: Value][];

/**
 * Before the first keyframe the first value holds. After the last one the last value holds, or
 * with 'extend' the slope of the last segment goes on. The progress values must be in ascending
 * order.
 */
function follow<Value extends number | string>(
  progress: Animated.Value,
  frames: Keyframes<Value>,
  extrapolateRight: 'clamp' | 'extend' = 'clamp',
) {
  return progress.interpolate({
    inputRange: frames.map(([at]) => at),
    outputRange: frames.map(([, value]) => value) as number[],
    extrapolateLeft: 'clamp',
    extrapolateRight,
  });
}

/**
 * The jump from 5.9999 to 6 works as a switch that makes the disc vanish. At progress 4 this disc
 * is at about 0.72 and the white one at 0.6, which leaves a ring; at 5.9999 both are at 0.8 and
 * the ring has closed.
 */
const PURPLE_DISC: Keyframes<number> = [
  [0, 0.1],
  [1, 0.6],
  [5.9999, 0.8],
  [6, 0.01],
];
/** The white disc turns the purple disc into a ring. */
const WHITE_DISC: Keyframes<number> = [
  [3, 0.01],
  [4, 0.6],
  [5.9999, 0.8],
  [6, 0.01],
];
/**
 * Appears almost at once at 5, then shrinks until `gone`.
 */
const dot = (gone: number): Keyframes<number> => [
  [5, 0.01],
  [5.0001, 1],
  [gone, 0.01],
];
/**
 * Overshoots, dips and settles. The last slope is 0.05 over 6 units, so by 27 the scale has gone
 * from 1 to about 1.042, which is `END_SCALE`.
 */
const ICON: Keyframes<number> = [
  [4, 0.01],
  [10, 1.1],
  [16, 0.95],
  [22, 1],
];
/** The icon keeps growing after its last keyframe. */
const END_SCALE = 1 + ((END - 22) * 0.05) / 6;

function Burst({ size, iconStyle }: { size: number; iconStyle: StyleProp<ImageStyle> }) {
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const burst = Animated.timing(progress, { toValue: END, duration: DURATION, useNativeDriver: true });
    burst.start();
    // Stops the run if the view unmounts before the second is over.
    return () => burst.stop();
  }, [progress]);

  const scaled = (frames: Keyframes<number>) => ({ transform: [{ scale: follow(progress, frames) }] });
  // Turns during the time in which the dots are visible, from 5 to 23.
  const turning = (from: number, to: number) => {
    const frames: Keyframes<string> = [
      [5, `${from}deg`],
      [23, `${to}deg`],
    ];
    return { rotate: follow(progress, frames) };
  };
  const disc = circle(size);
  const widening: Keyframes<number> = [
    [5, 0.9],
    [23, 1],
  ];
  return (
    <>
      <Animated.View style={[styles.layer, disc, styles.purple, scaled(PURPLE_DISC)]} />
      <Animated.View style={[styles.layer, disc, styles.white, scaled(WHITE_DISC)]} />
      {DOT_PAIRS.map(([first, second], place) => {
        // With seven pairs the step is about 51.4 degrees, so the second pair starts at 51.4 and
        // ends at 69.4.
        const angle = (place * 360) / DOT_PAIRS.length;
        const transform = [turning(angle, angle + 18), { scale: follow(progress, widening) }];
        // The layer fills the box and holds its pair at the top centre, so turning the layer
        // carries the pair around the icon, and widening it moves the pair outwards. The inner
        // view turns the pair about itself, by 90 degrees the other way.
        return (
          <Animated.View key={angle} style={[styles.layer, styles.pairLayer, { transform }]}>
            <Animated.View style={{ transform: [turning(315, 225)] }}>
              <Animated.View style={[styles.dot, { backgroundColor: first }, scaled(dot(15))]} />
              <Animated.View style={[styles.dot, { backgroundColor: second }, scaled(dot(23))]} />
            </Animated.View>
          </Animated.View>
        );
      })}
      <Animated.View style={{ transform: [{ scale: follow(progress, ICON, 'extend') }] }}>
        <PictureView source="liked" style={[styles.icon, iconStyle]} />
      </Animated.View>
    </>
  );
}

/** The upvote icon, with a one-second burst when the viewer has just upvoted. */
export function AnimatedUpvote({ size = 64, animated = false, iconStyle, style }: AnimatedUpvoteProps) {
  // Held from the first render, so a later change of `animated` neither cuts a burst short nor
  // starts one.
  const [plays] = useState(animated);
  return (
    <View style={[styles.box, { width: size, height: size }, style]}>
      {plays ? (
        <Burst size={size} iconStyle={iconStyle} />
      ) : (
        <View style={styles.atRest}>
          <PictureView source="liked" style={[styles.icon, iconStyle]} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  layer: { position: 'absolute', inset: 0 },
  purple: { backgroundColor: '#CC8EF5' },
  white: { backgroundColor: 'white' },
  pairLayer: { alignItems: 'center' },
  dot: { width: 6, height: 6, borderRadius: 3 },
  atRest: { transform: [{ scale: END_SCALE }] },
  icon: { width: 20, height: 20, tintColor: J6Colors.nivoPurple },
});
