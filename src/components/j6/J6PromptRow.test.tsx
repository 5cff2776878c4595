/*
 * Checks that either button hides the row and calls only its own callback, and that the main
 * button needs an action.
 */
import { fireEvent, render } from '@testing-library/react';
import { expect, test } from 'vitest';
import { runOnPhone } from '../../../host/testing.tsx';
import { J6PromptRow } from './J6PromptRow.tsx';

test.each(['Comment', 'Close'])('"%s" hides the row for good, and calls only its own action', (name) => {
  runOnPhone();
  const pressed: string[] = [];
  const row = () => (
    <J6PromptRow
      body="Have your say"
      buttonTitle="Comment"
      onMainButtonPress={() => pressed.push('Comment')}
      onCloseButtonPress={() => pressed.push('Close')}
    />
  );
  const { container, getByRole, rerender } = render(row());
  fireEvent.click(getByRole('button', { name }));
  // Rendering again with the same props must not bring the row back.
  rerender(row());
  expect([pressed, container.textContent]).toEqual([[name], '']);
});

test('a title without an action makes no button', () => {
  // With the button missing, the body is the only text left.
  runOnPhone();
  expect(render(<J6PromptRow body="Have your say" buttonTitle="Comment" />).container.textContent).toBe(
    'Have your say',
  );
});
