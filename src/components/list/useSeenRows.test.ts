/*
 * Feeds the hook lists of viewable rows and moves fake time on, to check when a row counts as
 * seen. `show` stands in for the list's callback and then lets the given time pass.
 */
import { renderHook } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { useSeenRows } from './useSeenRows.ts';

beforeEach(() => void vi.useFakeTimers());

function watchList(isOnScreen = true) {
  const seen: string[] = [];
  const hook = renderHook((shown) => useSeenRows((row: string) => seen.push(row), shown), { initialProps: isOnScreen });
  const show = (rows: string[], milliseconds: number) => {
    const viewableItems = rows.map((item, index) => ({ item, index, key: item, isViewable: true }));
    hook.result.current.onViewableItemsChanged?.({ viewableItems, changed: [] });
    vi.advanceTimersByTime(milliseconds);
  };
  return { ...hook, seen, show };
}

test('a row is seen after 500 ms in view, once for each stay', () => {
  const { seen, show } = watchList();
  show(['a', 'b'], 499);
  // "b" reaches 499 + 1 = 500 ms, while "a" leaves 1 ms too early.
  show(['b', 'c'], 1);
  expect(seen).toEqual(['b']);
  show(['b', 'c', 'd'], 2000);
  expect(seen).toEqual(['b', 'c', 'd']);
  show(['d'], 10);
  // "c" was away for 10 ms, so it is timed anew; "d" never left.
  show(['c', 'd'], 500);
  expect(seen).toEqual(['b', 'c', 'd', 'c']);
});

test('nothing is seen on a hidden tab, or after the list has gone', () => {
  const { seen, show, rerender, unmount } = watchList(false);
  show(['a'], 2000);
  // The 500 ms of "a" begin only here, when the tab is shown.
  rerender(true);
  vi.advanceTimersByTime(499);
  expect(seen).toEqual([]);
  show(['a', 'b'], 1);
  unmount();
  vi.advanceTimersByTime(2000);
  expect(seen).toEqual(['a']);
});
