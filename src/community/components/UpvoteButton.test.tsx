/*
 * Checks when the upvote button plays its burst and which text it shows. The burst is observed by
 * counting calls of `Animated.timing`, next to the button's text and the icon's transform.
 */
import { fireEvent, render } from '@testing-library/react';
import { useState } from 'react';
import { Animated } from 'react-native';
import { expect, test, vi } from 'vitest';
import { runOnPhone } from '../../../host/testing.tsx';
import { UpvoteButton } from './UpvoteButton.tsx';

/**
 * Stands in for the parent that flips `highlighted` on each press, as the button does not keep
 * that state itself.
 */
function Owner({ upvoted }: { upvoted: boolean }) {
  const [highlighted, setHighlighted] = useState(upvoted);
  return <UpvoteButton highlighted={highlighted} onPress={() => setHighlighted(!highlighted)} />;
}

test('the burst plays after each upvote by a press, and not for what was upvoted before', () => {
  runOnPhone();
  const play = vi.spyOn(Animated, 'timing');
  const { getByRole, container } = render(<Owner upvoted />);
  const state = () => {
    const icon = container.querySelector('svg')?.parentElement as HTMLElement;
    return [getByRole('button').textContent, getComputedStyle(icon).transform, play.mock.calls.length];
  };
  const END = 'scale(1.0416666666666667)';
  const states = [state()];
  // Starting from upvoted, presses 2 and 4 upvote again, so the count rises only there.
  for (let press = 0; press < 4; press += 1) {
    fireEvent.click(getByRole('button'));
    states.push(state());
  }
  expect(states).toEqual([
    ['Upvoted', END, 0],
    ['Upvote', 'none', 0],
    ['Upvoted', END, 1],
    ['Upvote', 'none', 1],
    ['Upvoted', END, 2],
  ]);
});

// Null falls back to the wording for a button that is not highlighted, while a string is shown as
// it is.
test.each([
  ['', ''],
  [null, 'Upvote'],
  ['12', '12'],
])('the text %j shows as "%s"', (text, shown) => {
  runOnPhone();
  expect(render(<UpvoteButton text={text} />).container.textContent).toBe(shown);
});
