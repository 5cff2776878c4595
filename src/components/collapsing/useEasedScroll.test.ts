/*
 * Feeds a row of offsets to the scroll handler and compares which ones are set directly and which
 * ones spring.
 */
import { renderHook } from '@testing-library/react';
import { Animated } from 'react-native';
import { expect, test, vi } from 'vitest';
import { useEasedScroll } from './useEasedScroll.ts';

test('a step under 10 points is followed at once, a longer one by a spring on the native driver', () => {
  const scrollY = new Animated.Value(0);
  const setValue = vi.spyOn(scrollY, 'setValue');
  const spring = vi.spyOn(Animated, 'spring').mockReturnValue({ start() {} } as never);
  const { result } = renderHook(() => useEasedScroll(scrollY));
  // The steps are 9, 9, 10, 8 and 20, each measured from the offset before it, so exactly 10
  // already springs.
  for (const y of [9, 18, 28, 20, 0]) result.current({ nativeEvent: { contentOffset: { y } } } as never);
  expect(setValue.mock.calls.flat()).toEqual([9, 18, 20]);
  expect(spring.mock.calls.map(([, config]) => config)).toEqual(
    [28, 0].map((toValue) => ({ toValue, useNativeDriver: true })),
  );
});
