/*
 * Tests the delayed height check against a minimum of 892.43, where an excess of less than one
 * pixel still counts as unfilled.
 */
import { renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { useEndReached } from './useEndReached.ts';

test.each([
  ['no higher than the minimum, but for its rounding to pixels', 892.57, 1],
  ['higher than the minimum', 900, 0],
])('rows that leave the content %s', (_height, contentHeight, times) => {
  vi.useFakeTimers();
  const onEndReached = vi.fn();
  const list = { data: ['a'], contentContainerStyle: { minHeight: 892.43 } };
  const { result } = renderHook(() => useEndReached(onEndReached, list));
  // No layout was reported, so the list's height is still 0 and the immediate check can't fire;
  // only the timer can.
  result.current.onContentSizeChange?.(411, contentHeight);
  vi.advanceTimersByTime(200);
  expect(onEndReached).toHaveBeenCalledTimes(times);
});
