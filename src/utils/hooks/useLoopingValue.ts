import { useEffect, useState } from 'react';
import { Animated, type EasingFunction } from 'react-native';

/** A value that runs from 0 to `toValue` again and again. A loop of one timing needs no script work between its runs. */
export function useLoopingValue(toValue: number, duration: number, easing: EasingFunction): Animated.Value {
  const [value] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const loop = Animated.loop(
      Animated.timing(value, { toValue, duration, easing, useNativeDriver: true, isInteraction: false }),
    );
    loop.start();
    return () => loop.stop();
  }, [value, toValue, duration, easing]);
  return value;
}
