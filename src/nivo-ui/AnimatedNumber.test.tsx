import { act, render } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { AnimatedNumber } from './AnimatedNumber.tsx';

beforeEach(() => void vi.useFakeTimers());

test('counts in whole steps, and restarts from its last target when the value changes midway', () => {
  const { container, rerender } = render(<AnimatedNumber value={0.7} />);
  const pass = (milliseconds: number) => act(() => vi.advanceTimersByTime(milliseconds));
  const shown = () => container.textContent;
  pass(100);
  expect(shown()).toBe('0');
  rerender(<AnimatedNumber value={1000} />);
  pass(60);
  expect(shown()).toBe('66');
  rerender(<AnimatedNumber value={995} />);
  pass(30);
  expect(shown()).toBe('999');
  pass(300);
  expect(shown()).toBe('995');
});
