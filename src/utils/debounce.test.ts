/*
 * Follows one debounced function through a maximum wait, a pause and a cancel.
 */
import { expect, test, vi } from 'vitest';
import { debounce } from './debounce.ts';

test('calls with the last arguments after a pause or the maximum wait, and not after a cancel', () => {
  vi.useFakeTimers();
  const calls: number[] = [];
  const report = debounce((value: number) => calls.push(value), 100, 250);
  // Value 3, sent at 180 ms, runs at the 250 ms deadline; 5, sent at 360, runs at 460.
  for (const value of [1, 2, 3, 4, 5]) {
    report(value);
    vi.advanceTimersByTime(90);
  }
  vi.advanceTimersByTime(10);
  report(6);
  report.cancel();
  vi.runAllTimers();
  expect(calls).toEqual([3, 5]);
});
