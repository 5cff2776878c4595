/*
 * Checks that loading hides the text yet still takes presses, while disabled keeps the text and
 * blocks them.
 */
import { fireEvent, render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { runOnPhone } from '../../../host/testing.tsx';
import { FooterButton } from './FooterButton.tsx';

test.each([
  { state: { loading: true }, text: '', presses: 1 },
  { state: { disabled: true }, text: 'Save', presses: 0 },
])('with $state it reads "$text" and takes $presses presses', ({ state, text, presses }) => {
  runOnPhone();
  const onPress = vi.fn();
  // The name comes from the accessibility label, so the button is found even when a spinner
  // replaces its text.
  const button = render(<FooterButton text="Save" onPress={onPress} {...state} />).getByRole('button', {
    name: 'Save',
  });
  fireEvent.click(button);
  expect([button.textContent, onPress.mock.calls.length]).toEqual([text, presses]);
});
