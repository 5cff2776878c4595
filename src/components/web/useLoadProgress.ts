import { useRef, useState } from 'react';
import { Animated } from 'react-native';

export interface ProgressPace {
  /** How far the bar runs while the page is still loading. */
  waitsAt: number;
  startMs: number;
  endMs: number;
  stopMs: number;
  /** Whether a load that starts during another one empties the bar again. */
  restarts: boolean;
}

const DEFAULT_PACE: ProgressPace = { waitsAt: 0.8, startMs: 3000, endMs: 200, stopMs: 200, restarts: false };

/** A web page's progress from 0 to 1. It follows the clock, not the bytes received. */
export function useLoadProgress(pace?: Partial<ProgressPace>, startsLoading = false) {
  const { waitsAt, startMs, endMs, stopMs, restarts } = { ...DEFAULT_PACE, ...pace };
  const [value] = useState(() => new Animated.Value(0));
  const [loading, setLoading] = useState(startsLoading);
  const isRunning = useRef(false);
  const moveTo = (toValue: number, duration: number) =>
    Animated.timing(value, { toValue, duration, useNativeDriver: true, isInteraction: false }).start();
  const finish = (duration: number) => {
    isRunning.current = false;
    setLoading(false);
    moveTo(1, duration);
  };
  return {
    value,
    loading,
    start(): void {
      if (isRunning.current && !restarts) return;
      isRunning.current = true;
      setLoading(true);
      value.setValue(0);
      moveTo(waitsAt, startMs);
    },
    end: () => finish(endMs),
    stop: () => finish(stopMs),
  };
}
