/*
 * Checks when scrolling folds the header and where the other lists are sent, with fake timers and
 * three fake lists that record their scroll calls. The threshold is 130, so synced lists go to 140
 * on folding and 120 on unfolding.
 */
import { renderHook } from '@testing-library/react';
import { Animated } from 'react-native';
import { afterEach, expect, test, vi } from 'vitest';
import { advance } from '../../../host/testing.tsx';
import { useHeaderFold } from './useHeaderFold.ts';

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

function renderFold() {
  vi.useFakeTimers();
  // The animation becomes a plain timer that calls back after its duration, so `advance` can
  // finish it.
  vi.spyOn(Animated, 'timing').mockImplementation(
    (_, { duration }) => ({ start: (done: () => void) => void setTimeout(done, duration) }) as never,
  );
  const moves: string[] = [];
  const lists = [0, 1, 2].map((tab) => ({
    current: { triggerFirstLoad() {}, scrollTo: (y: number) => moves.push(`${tab} to ${y}`) },
  }));
  const { result } = renderHook(() => useHeaderFold({ index: 0, lists }, 130));
  // `splice(0)` empties the record, so each call returns only the moves since the previous one.
  return { result, state: () => [result.current.showTinyTags, moves.splice(0)] };
}

test('only the selected list folds the header, beyond the threshold and not during an animation', async () => {
  const { result, state } = renderFold();
  result.current.onScrollY(1, 500);
  result.current.onScrollY(0, 130);
  await advance(300);
  expect(state()).toEqual([false, []]);
  // 131 starts the fold; 0 and 200 arrive while it is playing and are ignored.
  for (const y of [131, 0, 200]) result.current.onScrollY(0, y);
  await advance(300);
  expect(state()).toEqual([true, ['1 to 140', '2 to 140']]);
  for (const y of [400, 130]) result.current.onScrollY(0, y);
  await advance(300);
  expect(state()).toEqual([false, ['1 to 120', '2 to 120']]);
});

test('on the way back to the top, offsets are ignored for a second', async () => {
  const { result, state } = renderFold();
  result.current.backToTop();
  // The animation ended after 300 ms, so only the return to the top still blocks the offset of
  // 500.
  await advance(999);
  result.current.onScrollY(0, 500);
  await advance(300);
  expect(state()).toEqual([false, ['0 to 0', '1 to 0', '2 to 0']]);
  result.current.onScrollY(0, 500);
  await advance(300);
  expect(state()).toEqual([true, ['1 to 140', '2 to 140']]);
});
