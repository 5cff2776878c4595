/*
 * Renders each hook under test in a small component and checks what that component would see:
 * request state over several runs, which handler answers the back key, where a cover lies around
 * each slide, and how much of a container the status bar covers. Tests that depend on the phone
 * call `runOnPhone` before rendering.
 */
import { act, render, renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { Animated } from 'react-native';
import { expect, test, vi } from 'vitest';
import { ContainerTopContext } from '#app/contexts.ts';
import { pressBackKey } from '../../../host/platform/react-native.ts';
import { runOnPhone } from '../../../host/testing.tsx';
import { useAnimCoverVertical } from './useAnimCoverVertical.ts';
import { apiStates, useAsync } from './useAsync.ts';
import { useBackButton } from './useBackButton.ts';
import { useStatusBarInset } from './useStatusBarInset.ts';

test('useAsync never rejects, and keeps the result over a later failure and the error over a later success', async () => {
  const fn = vi.fn(async (word: string) => {
    if (word === 'bad') throw new Error(word);
    return word;
  });
  const { result, rerender } = renderHook(({ word }) => useAsync(fn, { args: [word], initLoading: true }), {
    initialProps: { word: 'good' },
  });
  // `initLoading` sets only the flag; the status stays NOT_REQUESTED until `execute` runs.
  const { loading, status } = result.current;
  expect([loading, status]).toEqual([true, apiStates.NOT_REQUESTED]);
  const run = async (word: string) => {
    // `execute` uses the arguments of the render that made it, so the new word must be rendered
    // before `execute` is read from the result.
    rerender({ word });
    await act(() => result.current.execute());
    const { execute, ...state } = result.current;
    return state;
  };
  expect(await run('good')).toEqual({ status: 'SUCCESS', loading: false, result: 'good', error: null });
  expect(await run('bad')).toEqual({ status: 'ERROR', loading: false, result: 'good', error: new Error('bad') });
  // The old error survives this success, so a caller has to look at `status` to tell whether the
  // last run failed.
  expect(await run('better')).toEqual({
    status: 'SUCCESS',
    loading: false,
    result: 'better',
    error: new Error('bad'),
  });
});

test('useBackButton keeps the first handler until unmount, and passes on a press that it does not consume', () => {
  const host = runOnPhone({ phone: 'android' });
  // With several pages open, a press that nobody consumes shows as one container fewer.
  for (const url of ['/one', '/two', '/three']) host.open(url, {}, 'pushed');
  const first = vi.fn(() => true);
  const later = vi.fn(() => true);
  const { rerender, unmount } = renderHook(({ handler }) => useBackButton(handler), {
    initialProps: { handler: first },
  });
  rerender({ handler: later });
  pressBackKey();
  // The first handler returned true, so the press was consumed and all three containers remain,
  // although a later handler has been rendered.
  expect([first.mock.calls.length, later.mock.calls.length, host.containers.length]).toEqual([1, 0, 3]);
  // The same handler now declines, and the host closes a page: 3 containers become 2.
  first.mockReturnValue(false);
  pressBackKey();
  expect(host.containers).toHaveLength(2);
  unmount();
  pressBackKey();
  // The press after unmounting adds no call, which shows that the listener was removed.
  expect(first).toHaveBeenCalledTimes(2);
});

// Progress 0 maps to the window's height, here 896, and 1 maps to 0. Without the opening animation
// the cover starts at 1, so sliding to 1 moves nothing.
test.each([
  { shouldPlayAnimation: true, places: ['translateY(896px)', 'translateY(0px)', 'translateY(896px)'] },
  { shouldPlayAnimation: false, places: ['translateY(0px)', 'translateY(0px)', 'translateY(896px)'] },
])('useAnimCoverVertical slides its cover; with animation: $shouldPlayAnimation', async (cover) => {
  const slide: { current?: ReturnType<typeof useAnimCoverVertical>['playAnim'] } = {};
  function Cover() {
    const { animationStyle, playAnim } = useAnimCoverVertical(cover.shouldPlayAnimation);
    // Hands the function out of the component so that the test can call it.
    slide.current = playAnim;
    return <Animated.View testID="cover" style={animationStyle} />;
  }
  const { getByTestId } = render(<Cover />);
  const place = () => getByTestId('cover').style.transform;
  const places = [place()];
  for (const toValue of [1, 0]) {
    await act(async () => void (await slide.current?.(toValue)));
    places.push(place());
  }
  expect(places).toEqual(cover.places);
});

// The iOS rows expect 44 less the container's top, held at 0: 44 - 30 gives 14, and a top of 54
// gives 0 rather than -10.
test.each([
  { phone: 'ios', containerTop: 0, inset: 44 },
  { phone: 'ios', containerTop: 30, inset: 14 },
  { phone: 'ios', containerTop: 54, inset: 0 },
  { phone: 'android', containerTop: 0, inset: 0 },
] as const)('on $phone the status bar covers $inset points of a container at $containerTop', (page) => {
  runOnPhone({ phone: page.phone });
  const wrapper = ({ children }: PropsWithChildren) => (
    <ContainerTopContext value={page.containerTop}>{children}</ContainerTopContext>
  );
  expect(renderHook(useStatusBarInset, { wrapper }).result.current).toBe(page.inset);
});
