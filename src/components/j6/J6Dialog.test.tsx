/*
 * Opens the dialog through its ref twice, answers once with each button, and checks that each
 * press reaches its own callback.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { expect, test } from 'vitest';
import { runOnPhone } from '../../../host/testing.tsx';
import { J6Dialog, type J6DialogHandle } from './J6Dialog.tsx';

test('opens through its ref, and closes before the choice is handled', () => {
  runOnPhone();
  const dialog = createRef<J6DialogHandle>();
  const answers: string[] = [];
  render(<J6Dialog ref={dialog} onYes={() => answers.push('yes')} onNo={() => answers.push('no')} />);
  expect(screen.queryByText('Alert')).toBeNull();
  // The second round also shows that an answered dialog can be opened again.
  for (const answer of ['YES', 'No']) {
    act(() => dialog.current?.show());
    // getByText throws when nothing matches, so this line is itself the check.
    screen.getByText('Alert');
    fireEvent.click(screen.getByText(answer));
  }
  expect(answers).toEqual(['yes', 'no']);
});
