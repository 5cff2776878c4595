/*
 * Drives a cover's opacity and horizontal offset from a single animated value, so the two cannot
 * drift apart.
 */
import { useMemo, useState } from 'react';
import { Animated, StyleSheet, useWindowDimensions } from 'react-native';
import { playAnimationPromise } from '#utils/promises.ts';

const SLIDE_MS = 300;

/** Slides a cover over its whole parent: `playAnim(1)` fades it in from the right, `playAnim(0)` sends it back. */
export function useAnimCoverHorizontal(startsOffScreen = false) {
  const { width } = useWindowDimensions();
  const [progress] = useState(() => new Animated.Value(startsOffScreen ? 0 : 1));
  // At width 390, progress 0.5 gives opacity 0.5 and an offset of 195. The style depends on
  // `width`, so after a rotation a hidden cover still sits one full window width away.
  const animationStyle = useMemo(
    () => ({
      opacity: progress.interpolate({ inputRange: [0, 1], outputRange: [0, 1], extrapolate: 'clamp' }),
      transform: [{ translateX: progress.interpolate({ inputRange: [0, 1], outputRange: [width, 0] }) }],
    }),
    [progress, width],
  );
  const playAnim = (toValue: number) =>
    playAnimationPromise(
      Animated.timing(progress, { toValue, duration: SLIDE_MS, useNativeDriver: true, isInteraction: false }),
    );
  return { animationStyle, modalStyle: StyleSheet.absoluteFill, playAnim };
}
