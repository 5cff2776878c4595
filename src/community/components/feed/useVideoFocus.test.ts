/*
 * Tests the choice of the focused video from positions alone, then the hook's delay and its
 * renders.
 */
import { act, renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { Flag } from '#utils/recordValues.ts';
import { advance } from '../../../../host/testing.tsx';
import { useVideoFocus, videoToFocus } from './useVideoFocus.tsx';

const layouts = new Map([
  ['a', { y: 500, height: 300 }],
  ['b', { y: 900, height: 300 }],
]);

// The line lies 300 points below the offset. At 50 it is at 350, above both rows, so the fallback
// takes 'a', which begins at 50 + 450 = 500. At 650 it is at 950, inside 'b'.
test.each([
  [0, undefined],
  [50, 'a'],
  [550, 'a'],
  [650, 'b'],
])('scrolled to %i, a list of 900 points focuses %s', (y, key) => {
  expect(videoToFocus(['a', 'b'], layouts, { y, height: 900 })).toBe(key);
});

test('the first visible video gets the focus after half a second; other rows cause no render', async () => {
  vi.useFakeTimers();
  const useWatched = vi.fn(useVideoFocus);
  const { result } = renderHook(useWatched);
  act(() => result.current.followVisibleRows([{ id: 1 }, 'groups', { id: 2, flags: Flag.Video | Flag.Warning }]));
  expect(useWatched).toHaveBeenCalledOnce();

  act(() => result.current.followVisibleRows([3, 4].map((id) => ({ id, flags: Flag.Video }))));
  await advance(499);
  expect(result.current).toMatchObject({ visibleVideos: ['topic-3', 'topic-4'], focusedVideo: undefined });
  await advance(1);
  expect(result.current.focusedVideo).toBe('topic-3');
});
