/*
 * Checks that the checkbox toggles by itself between parent renders and then returns to its props.
 */
import { fireEvent, render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { runOnPhone } from '../../../host/testing.tsx';
import { J6CheckBox } from './J6CheckBox.tsx';

test('toggles on a press, and follows its props when the parent renders again', () => {
  runOnPhone();
  const onClick = vi.fn();
  // Each call makes a new element and so a new props object, as a parent's render does.
  const ui = () => <J6CheckBox isChecked={false} onClick={onClick} rightText="Agree" />;
  const { getByRole, getByText, rerender } = render(ui());
  const isChecked = () => getByRole('checkbox').getAttribute('aria-checked');
  fireEvent.click(getByText('Agree'));
  expect([isChecked(), onClick.mock.calls]).toEqual(['true', [[true]]]);
  fireEvent.click(getByText('Agree'));
  expect(onClick.mock.calls).toEqual([[true], [false]]);
  fireEvent.click(getByText('Agree'));
  // The third press left the box checked, so this render visibly resets it.
  rerender(ui());
  expect(isChecked()).toBe('false');
});
