/*
 * Checks which three pages the carousel mounts after drags, taps and autoplay, under fake timers.
 * Gestures skip the DOM: `show` catches the callbacks given to `PanResponder.create` and calls
 * them with made-up gesture states. The order of the mounted pages, read by `mounted`, tells which
 * one is current, as it is the middle one.
 */
import { act, render, screen } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { PanResponder, type PanResponderCallbacks, type PanResponderGestureState } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { Text } from '#components/j6/Text.tsx';
import { advance, runOnPhone } from '../../../host/testing.tsx';
import { Swiper } from './Swiper.tsx';

beforeEach(() => {
  runOnPhone();
  vi.useFakeTimers();
});

/**
 * Joins the last letters of the mounted pages in document order: 'dab' means that a is current,
 * between d and b.
 */
const mounted = () =>
  screen
    .getAllByText(/page/)
    .map(({ textContent }) => textContent?.at(-1))
    .join('');

/**
 * Each letter of `pages` becomes one page. The spy must be in place before the render, which
 * creates the responder.
 */
function show(pages: string, props?: Partial<ComponentProps<typeof Swiper>>) {
  const create = vi.spyOn(PanResponder, 'create');
  const view = render(
    <Swiper width={400} frontends={[...pages].map((name) => <Text key={name}>page {name}</Text>)} {...props} />,
  );
  const handlers = create.mock.lastCall?.[0] as Required<PanResponderCallbacks>;
  const send = (name: 'Grant' | 'Move' | 'Release', gesture?: Partial<PanResponderGestureState>) =>
    act(() => handlers[`onPanResponder${name}`]({} as never, { dx: 0, dy: 0, vx: 0, vy: 0, ...gesture } as never));
  // Sends the same gesture at all three stages, so `dx` is the full distance from the start.
  const drag = (gesture: Partial<PanResponderGestureState>) => {
    for (const name of ['Grant', 'Move', 'Release'] as const) send(name, gesture);
  };
  return { ...view, send, drag };
}

// A start outside the list wraps round: of three pages, 5 and -1 both give index 2, which is c.
// Lists of one or two pages repeat a page to fill the three slots.
test.each([
  ['abcde', 0, 'eab'],
  ['abc', 5, 'bca'],
  ['abc', -1, 'bca'],
  ['ab', 0, 'bab'],
  ['a', 0, 'aaa'],
])('of %s, starting at %i, mounts %s', (pages, initIdx, slots) => {
  show(pages, { initIdx });
  expect(mounted()).toBe(slots);
});

// The pages are 400 wide, and 40 against 41 points is the border between springing back and
// turning. The flick moves just 5 points, so its speed turns the page.
test.each([
  ['a short, slow drag springs back', { dx: -40 }, 'dab'],
  ['a longer drag turns the page', { dx: -41 }, 'abc'],
  ['a short flick turns it back', { dx: 5, vx: 0.02 }, 'cda'],
  ['a tap moves nothing', {}, 'dab'],
])('%s', async (_name, gesture, slots) => {
  const onPress = vi.fn();
  show('abcd', { autoPlay: false, initIdx: 4, onPress }).drag(gesture);
  await advance(10_000);
  expect(mounted()).toBe(slots);
  // Slot 4 of four pages is reported as page 0. Only the gesture without `dx` is a tap.
  expect(onPress.mock.calls).toEqual('dx' in gesture ? [] : [[0]]);
});

// The pause takes 3000 ms and the move 500, so a is still current after 3400 ms and b after 4100.
test('advances by itself, keeps the arriving page mounted, and leaves no timer behind', async () => {
  const { unmount } = show('abcd');
  const next = screen.getByText('page b');
  await advance(3400);
  expect(mounted()).toBe('dab');
  await advance(700);
  expect(mounted()).toBe('abc');
  // The same DOM node must survive the move; a remounted page would lose its state.
  expect(screen.getByText('page b')).toBe(next);
  await advance(3000);
  unmount();
  await advance(100);
  expect(vi.getTimerCount()).toBe(0);
});

// The touch comes 100 ms into the move to b. Ten seconds under the finger bring no further page,
// and the second drag then counts from b to c.
test('a touch during a release takes over its page and holds autoplay until the finger lifts', async () => {
  const { drag, send } = show('abcd');
  drag({ dx: -100 });
  await advance(100);
  send('Grant');
  await advance(10_000);
  expect(mounted()).toBe('abc');
  send('Release', { dx: -100 });
  await advance(600);
  expect(mounted()).toBe('bcd');
  await advance(4100);
  expect(mounted()).toBe('cda');
});
