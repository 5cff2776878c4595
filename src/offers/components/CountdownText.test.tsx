/*
 * Checks the countdown's text and its timer under a fake clock, which the tests move by hand
 * instead of waiting.
 */
import { render } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { advance } from '../../../host/testing.tsx';
import '../../../host/testing.tsx';
import { CountdownText } from './CountdownText.tsx';

const NOW = 1_800_000_000;
/**
 * left counts from the start of the test, not from the present moment: after 5 seconds,
 * countdown(10) has 5 left.
 */
const countdown = (left: number, trimed = true) => (
  <CountdownText expirationTs={NOW + left} prefix="In " prefixAfterExpiration="Over" trimed={trimed} />
);

// The clock takes milliseconds, while the component's end is in seconds.
beforeEach(() => void vi.useFakeTimers({ now: NOW * 1000 }));

// Days are whole, so one second under two days reads 1 DAY, and exactly 24 hours already reads as
// a clock. 3725 seconds are 1 h, 2 min and 5 s.
test.each([
  [172_800, true, 'In 2 DAYS'],
  [172_799, true, 'In 1 DAY'],
  [86_400, true, 'In 24:00:00.9'],
  [3725, true, 'In 1:02:05.9'],
  [3725, false, 'In 1 : 02 : 05 . 9'],
  [-1, true, '::.'],
])('%i seconds left, trimmed: %s, read "%s"', (left, trimed, text) => {
  expect(render(countdown(left, trimed)).container.textContent).toBe(text);
});

// The tenths still run after 1300 ms; by 2000 ms the label stands and no timer is left.
test('it runs through the last second, then shows the label of the end and stops', async () => {
  const { container } = render(countdown(1));
  await advance(1300);
  expect(container.textContent).toBe('In 0:00:00.6');
  await advance(700);
  expect(container.textContent).toBe('Over::.');
  expect(vi.getTimerCount()).toBe(0);
});

// After 5 seconds an end at 2 is already past, so the label shows without a tick. Moving it to 20
// starts the countdown again, with 10 seconds left after 10.
test('it follows an end that moves, and its timer goes with it', async () => {
  const { container, rerender, unmount } = render(countdown(1));
  rerender(countdown(10));
  await advance(5000);
  expect(container.textContent).toBe('In 0:00:05.9');
  rerender(countdown(2));
  expect(container.textContent).toBe('Over::.');
  await advance(5000);
  rerender(countdown(20));
  expect(container.textContent).toBe('In 0:00:10.9');
  unmount();
  expect(vi.getTimerCount()).toBe(0);
});
