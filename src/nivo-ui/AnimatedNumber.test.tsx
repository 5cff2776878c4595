/*
 * Drives the counter with fake timers and checks the text between ticks.
 */
import { render } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { advance } from '../../host/testing.tsx';
import { AnimatedNumber } from './AnimatedNumber.tsx';

beforeEach(() => void vi.useFakeTimers());

test('counts in whole steps, and restarts from its last target when the value changes midway', async () => {
  const { container, rerender } = render(<AnimatedNumber value={0.7} />);
  const shown = () => container.textContent;
  await advance(100);
  expect(shown()).toBe('0');
  rerender(<AnimatedNumber value={1000} />);
  // Two of 30 ticks have passed: floor(2 * 1000 / 30) = 66.
  await advance(60);
  expect(shown()).toBe('66');
  rerender(<AnimatedNumber value={995} />);
  // Counting resumes from 1000, not from the 66 shown, in five ticks of one.
  await advance(30);
  expect(shown()).toBe('999');
  await advance(300);
  expect(shown()).toBe('995');
});
