/*
 * Checks which of several mounted containers shows a toast, how long a toast lives and how one
 * gives way to the next. Toasts are raised through the shared `Toast` object and not through
 * props, so each call runs inside `act` to let the containers render.
 */
import { act, fireEvent, render, within } from '@testing-library/react';
import { View } from 'react-native';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { LifecycleContext } from '#app/contexts.ts';
import { advance } from '../../../host/testing.tsx';
import { Toast, ToastContainer } from './index.ts';

beforeEach(() => void vi.useFakeTimers());
// The toast store outlives a test, so timers still pending are run out before the next one begins.
afterEach(() => act(() => void vi.runAllTimers()));

/** One page container for each name; the marked one is the one that the user sees. */
function Containers({ names, active }: { names: string[]; active: string }) {
  return names.map((name) => (
    <LifecycleContext key={name} value={{ active: name === active }}>
      <View testID={name}>
        <ToastContainer />
      </View>
    </LifecycleContext>
  ));
}

test('a toast shows where the user is, and outlives the page that called it', async () => {
  const screen = render(<Containers names={['below', 'page', 'other']} active="page" />);
  const shownIn = () =>
    ['below', 'page', 'other'].filter((name) => {
      const container = screen.queryByTestId(name);
      return container && within(container).queryByText('Saved!');
    });
  act(() => Toast.success('Saved!', { duration: 1000 }));
  expect(shownIn()).toEqual(['page']);
  screen.rerender(<Containers names={['below', 'other']} active="below" />);
  expect(shownIn()).toEqual(['below']);
  // The toast's 1000 ms began on the page that is now gone; the other 500 leave room for the
  // closing animation.
  await advance(1500);
  expect(shownIn()).toEqual([]);
});

test('a later toast replaces the former and has its own time; its action closes it', async () => {
  const screen = render(<ToastContainer />);
  const action = vi.fn();
  act(() => Toast.error('Failed'));
  await advance(2900);
  act(() => Toast.normal('1 item added', { actionText: 'View my registry list >', action }));
  expect(screen.queryByText('Failed')).toBeNull();
  // Now 5800 ms after the first toast and 2900 after the second: finding the button below proves
  // that the first one's timer did not close its successor.
  await advance(2900);
  fireEvent.click(screen.getByText('View my registry list >'));
  expect(action).toHaveBeenCalledTimes(1);
  await advance(300);
  expect(screen.queryByText('1 item added')).toBeNull();
});
