import { useCallback, useRef } from 'react';
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';

const JUMP = 10;

/** A list's `onScroll` that moves `scrollY` to the offset: at once after a small step, by a spring after a jump. */
export function useEasedScroll(scrollY: Animated.Value) {
  const lastY = useRef(0);
  return useCallback(
    ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      const { y } = nativeEvent.contentOffset;
      if (Math.abs(y - lastY.current) >= JUMP) Animated.spring(scrollY, { toValue: y, useNativeDriver: true }).start();
      else scrollY.setValue(y);
      lastY.current = y;
    },
    [scrollY],
  );
}
