/*
 * Runs the rolling keywords on fake timers and reads the column's vertical offset to tell which
 * row is in view. One test follows three keywords through four steps, the other checks that a lone
 * keyword stays put.
 */
import { render, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { advance, runOnPhone } from '../../host/testing.tsx';
import { RollingKeywords } from './RollingKeywords.tsx';

beforeEach(() => {
  vi.useFakeTimers();
  runOnPhone();
});

/** The visible row and its text. */
function shown() {
  const column = screen.getAllByText(/./)[0]?.parentElement?.parentElement as HTMLElement;
  // An offset of -64px gives row 2, as each row is 32 points high.
  const row = Math.abs(Number(/translateY\((.*)px\)/.exec(column.style.transform)?.[1]) / 32);
  return `${row} ${column.children[row]?.textContent}`;
}

test('keywords roll in turn and wrap around to the first', async () => {
  const { unmount } = render(<RollingKeywords keywords={['a', 'b', 'c']} />);
  await advance(100);
  const steps = [shown()];
  for (let step = 0; step < 4; step += 1) {
    await advance(5000);
    steps.push(shown());
  }
  expect(steps).toEqual(['0 a', '1 b', '2 c', '0 a', '1 b']);
  unmount();
  // Unmounting must cancel the pending roll, or its timer would still be counted here.
  expect(vi.getTimerCount()).toBe(0);
});

test('a single keyword does not roll', async () => {
  render(<RollingKeywords keywords={['a']} />);
  await advance(20_000);
  expect(shown()).toBe('0 a');
});
