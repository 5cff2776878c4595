/*
 * Derives a cover's vertical offset from one animated value, which `playAnim` moves and whose end
 * it reports through a promise. `animationTo` only builds the animation, so a caller can start or
 * combine it itself.
 */
import { useCallback, useMemo, useState } from 'react';
import { Animated, type EasingFunction, StyleSheet, useWindowDimensions } from 'react-native';
import { easeToRest } from '#utils/easeToRest.ts';
import { playAnimationPromise } from '#utils/promises.ts';

/**
 * Passing this object replaces both defaults together, so one without `easing` does not get
 * `easeToRest`.
 */
interface Timing {
  duration: number;
  easing?: EasingFunction;
}

/** Slides a cover over its whole parent: `playAnim(1)` brings it up from below the window, `playAnim(0)` sends it back. */
export function useAnimCoverVertical(
  shouldPlayAnimation = false,
  { duration, easing }: Timing = { duration: 700, easing: easeToRest },
) {
  const { height } = useWindowDimensions();
  // The value is created once, so a later change of `shouldPlayAnimation` does not move the cover.
  const [progress] = useState(() => new Animated.Value(shouldPlayAnimation ? 0 : 1));
  const animationStyle = useMemo(
    () => ({ transform: [{ translateY: progress.interpolate({ inputRange: [0, 1], outputRange: [height, 0] }) }] }),
    [progress, height],
  );
  const animationTo = useCallback(
    (toValue: number) =>
      Animated.timing(progress, { toValue, duration, easing, useNativeDriver: true, isInteraction: false }),
    [progress, duration, easing],
  );
  const playAnim = (toValue: number) => playAnimationPromise(animationTo(toValue));
  return { animationStyle, modalStyle: StyleSheet.absoluteFill, playAnim, progress, animationTo };
}
