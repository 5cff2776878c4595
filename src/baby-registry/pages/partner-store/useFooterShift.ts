import { useState } from 'react';
import { Animated } from 'react-native';
import { useTimers } from '#utils/hooks/useTimers.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';

const RETURN_DELAY = 1000;

export const footerHideDistance = () => 160 + iosSafeBottomPadding() + 48;

/** Hides the footer while the user scrolls down, and brings it back when she scrolls up or has stopped for a second. */
export function useFooterShift() {
  const timers = useTimers();
  const [footer] = useState(() => {
    const shift = new Animated.Value(0);
    let currentOffset = 0;
    let target = 0;
    const setFooterOffset = (toValue: number) => {
      if (toValue === target) return;
      target = toValue;
      Animated.spring(shift, { toValue, overshootClamping: true, useNativeDriver: true }).start();
    };
    return {
      shift,
      updateFooterOnScroll(offset: number) {
        if (offset < 0 || offset === currentOffset) return;
        timers.clear();
        timers.after(RETURN_DELAY, () => setFooterOffset(0));
        setFooterOffset(offset < currentOffset ? 0 : footerHideDistance());
        currentOffset = offset;
      },
      /** Hides the footer until the next scroll. */
      hide() {
        timers.clear();
        setFooterOffset(footerHideDistance());
      },
    };
  });
  return footer;
}
