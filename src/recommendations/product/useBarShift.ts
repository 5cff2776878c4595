import { useRef, useState } from 'react';
import { Animated, type ScrollViewProps } from 'react-native';
import { useTimers } from '#utils/hooks/useTimers.ts';

const RETURN_AFTER_MS = 500;

/** Pushes the buy bar out of sight while the page scrolls down. It returns on the way up, and after a drag. */
export function useBarShift(barHeight: number) {
  const [shift] = useState(() => new Animated.Value(0));
  const target = useRef(0);
  const lastY = useRef(0);
  const timers = useTimers();

  const setFooterOffset = (toValue: number) => {
    if (toValue === target.current) return;
    target.current = toValue;
    // An overshoot would show the page under the bar.
    Animated.spring(shift, { toValue, overshootClamping: true, useNativeDriver: true }).start();
  };
  const scrollProps = {
    scrollEventThrottle: 16,
    onScroll({ nativeEvent }) {
      const { y } = nativeEvent.contentOffset;
      if (y > 0) setFooterOffset(y > lastY.current ? barHeight : 0);
      lastY.current = y;
    },
    onScrollBeginDrag: timers.clear,
    onScrollEndDrag: () => void timers.after(RETURN_AFTER_MS, () => setFooterOffset(0)),
  } satisfies ScrollViewProps;
  return { shift, scrollProps };
}
