/*
 * Runs RollingBar on fake timers and compares the rendered entries after each step.
 */
import { render } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, test, vi } from 'vitest';
import { advance } from '../../../../host/testing.tsx';
import { RollingBar } from './RollingBar.tsx';

// "abc" is padded to a, b, c, a; the window starts one entry before the first, at the last "a",
// and so reads "aabc".
test.each([
  ['', ['', '', '']],
  ['abc', ['aabc', 'abca', 'bcaa']],
  ['abcde', ['eabc', 'abcd', 'bcde']],
])('rolls "%s" one entry at a time', async (letters, windows) => {
  vi.useFakeTimers();
  const { container } = render(
    <RollingBar data={[...letters]} itemHeight={36} renderItem={(letter) => <Text>{letter}</Text>} />,
  );
  await advance(10);
  // Puts the later checks well after a step has begun, so that its move of 300 ms is over.
  await advance(500);
  for (const window of windows) {
    expect(container.textContent).toBe(window);
    await advance(3500);
  }
});
