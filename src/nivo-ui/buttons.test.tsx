/*
 * Checks two behaviours of the kit's buttons in a simulated phone setting: which colour prop wins,
 * and when the upvote animation starts.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { Animated } from 'react-native';
import { expect, test, vi } from 'vitest';
import { runOnPhone } from '../../host/testing.tsx';
import { J6Button, UpvoteButton } from './index.ts';

test("on the kit's J6Button `tintColor` wins over `textStyle`", () => {
  runOnPhone();
  render(<J6Button text="Save" tintColor="#ff0000" textStyle={{ color: '#0000ff' }} />);
  // The computed style reports `#ff0000` in its `rgb` form.
  expect(getComputedStyle(screen.getByText('Save')).color).toBe('rgb(255, 0, 0)');
});

test('the upvote burst plays only after a press of the button', () => {
  runOnPhone();
  const timing = vi.spyOn(Animated, 'timing');
  const { rerender } = render(<UpvoteButton />);
  rerender(<UpvoteButton highlighted />);
  fireEvent.click(screen.getByText('Upvoted'));
  // Neither the first highlight, which had no press before it, nor the press during it may have
  // started an animation; only the next highlight does.
  rerender(<UpvoteButton />);
  expect(timing).not.toHaveBeenCalled();
  rerender(<UpvoteButton highlighted />);
  expect(timing).toHaveBeenCalledOnce();
});
