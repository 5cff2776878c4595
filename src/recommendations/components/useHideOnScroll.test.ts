/*
 * Checks when the scroll hook starts a slide and to which position, with fake timers and without
 * running an animation.
 */
import { renderHook } from '@testing-library/react';
import { Animated } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { useHideOnScroll } from './useHideOnScroll.ts';

let slides: unknown[];
beforeEach(() => {
  vi.useFakeTimers();
  slides = [];
  vi.spyOn(Animated, 'timing').mockImplementation((_, { toValue }) => ({ start: () => slides.push(toValue) }) as never);
});

// In the second case 30 is the first step and stays, 60 slides to 150, 90 keeps that target and
// starts nothing, and 50 goes back up to 0.
test.each([
  [{ staysOnFirstStep: true }, [30], []],
  [{ staysOnFirstStep: true, animOffset: 150 }, [30, 60, 90, 50], [150, 0]],
  [{}, [30], [100]],
  [{}, [-20, -10, 0], []],
])('with %j, scrolling to %j slides the bar to %j', (options, offsets, expected) => {
  const { result } = renderHook(() => useHideOnScroll(options));
  for (const y of offsets) result.current.onScrollY(y);
  expect(slides).toEqual(expected);
});

test('the bar returns 500 ms after the last change of the offset', () => {
  const { onScrollY } = renderHook(() => useHideOnScroll()).result.current;
  onScrollY(30);
  vi.advanceTimersByTime(400);
  onScrollY(60);
  vi.advanceTimersByTime(499);
  // An unchanged offset must not restart the wait that began at 60.
  onScrollY(60);
  expect(slides).toEqual([100]);
  vi.advanceTimersByTime(1);
  expect(slides).toEqual([100, 0]);
});
