/*
 * Checks which events a height change sends on each phone, and how far an avoiding view is padded.
 */
import { act, render, screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { runOnPhone } from '../testing.tsx';
import { Keyboard, KeyboardAvoidingView, setKeyboardHeight } from './keyboard.tsx';

test.each([
  ['ios', ['keyboardWillShow', 'keyboardDidShow', 'keyboardWillHide', 'keyboardDidHide']],
  ['android', ['keyboardDidShow', 'keyboardDidHide']],
] as const)('the keyboard sends the events of %s', (phone, expected) => {
  runOnPhone({ phone });
  const heard: string[] = [];
  for (const name of ['keyboardWillShow', 'keyboardDidShow', 'keyboardWillHide', 'keyboardDidHide']) {
    Keyboard.addListener(name, () => heard.push(name));
  }
  // The second 300 changes nothing and sends nothing, so one round of show events and one of hide
  // events remain.
  for (const height of [300, 300, 0]) setKeyboardHeight(height);
  expect(heard).toEqual(expected);
});

test('a view that avoids the keyboard is padded by the overlap', async () => {
  vi.spyOn(HTMLElement.prototype, 'offsetHeight', 'get').mockReturnValue(800);
  render(<KeyboardAvoidingView testID="view" behavior="padding" keyboardVerticalOffset={44} />);
  act(() => setKeyboardHeight(300));
  // In a window 896 high the keyboard's top is at 596, so the view overlaps it by 800 - 596 = 204;
  // the offset of 44 makes 248px. The wait is for the layout event, before which there is no
  // frame.
  await waitFor(() => expect(screen.getByTestId('view').style.paddingBottom).toBe(`${800 - (896 - 300) + 44}px`));
  act(() => setKeyboardHeight(0));
  expect(screen.getByTestId('view').style.paddingBottom).toBe('');
});
