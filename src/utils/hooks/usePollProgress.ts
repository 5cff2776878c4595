import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { easeToRest } from '#utils/easeToRest.ts';

/** Runs from 0 to 1 when a poll's result first shows, and moves its bars into place. */
export function usePollProgress(): Animated.Value {
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(progress, { toValue: 1, duration: 1200, easing: easeToRest, useNativeDriver: true }).start();
  }, [progress]);
  return progress;
}
