/*
 * Feeds scroll offsets to the hook and reads the animation targets from a spy on Animated.timing,
 * so it checks when the button is sent somewhere and not how it moves.
 */
import { act, renderHook } from '@testing-library/react';
import { Animated } from 'react-native';
import { expect, onTestFinished, test, vi } from 'vitest';
import { advance, runOnPhone } from '../../../../host/testing.tsx';
import { useBackToTop } from './useBackToTop.ts';

test('the button slides away during a downward scroll, and returns on an upward one or 500 ms after the last', async () => {
  runOnPhone();
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const timing = vi.spyOn(Animated, 'timing');
  const targets = () => timing.mock.calls.map(([, { toValue }]) => toValue);
  const { result } = renderHook(useBackToTop);
  const scrollTo = (...offsets: number[]) => {
    for (const y of offsets) act(() => result.current.onScroll({ nativeEvent: { contentOffset: { y } } } as never));
  };

  scrollTo(1000, -5);
  expect(targets()).toEqual([]);
  // 1100 hides the button, 1200 repeats that target and starts nothing, 1150 brings it back and
  // 1300 hides it again.
  scrollTo(1100, 1200, 1150, 1300);
  await advance(499);
  expect(targets()).toEqual([100, 0, 100]);
  await advance(1);
  expect(targets()).toEqual([100, 0, 100, 0]);
});
