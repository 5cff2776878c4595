import { useState } from 'react';
import { Animated, Dimensions, StyleSheet } from 'react-native';
import { easeToRest } from '#utils/easeToRest.ts';
import { playAnimationPromise } from '#utils/promises.ts';

/** Slides a cover over its whole parent: `playAnim(1)` brings it up from below the window, `playAnim(0)` sends it back. */
export function useAnimCoverVertical(shouldPlayAnimation = false) {
  const [{ progress, animationStyle }] = useState(() => {
    const progress = new Animated.Value(shouldPlayAnimation ? 0 : 1);
    const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [Dimensions.get('window').height, 0] });
    return { progress, animationStyle: { transform: [{ translateY }] } };
  });
  const playAnim = (toValue: number) =>
    playAnimationPromise(
      Animated.timing(progress, {
        toValue,
        duration: 700,
        easing: easeToRest,
        useNativeDriver: true,
        isInteraction: false,
      }),
    );
  return { animationStyle, modalStyle: StyleSheet.absoluteFill, playAnim };
}
