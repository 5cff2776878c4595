import { fireEvent, render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { runOnPhone } from '../../../host/testing.tsx';
import { J6CheckBox } from './J6CheckBox.tsx';

test('flips at a press, and shows what its parent passes when that draws again', () => {
  runOnPhone();
  const onClick = vi.fn();
  const draw = () => <J6CheckBox isChecked={false} onClick={onClick} rightText="Agree" />;
  const { getByRole, getByText, rerender } = render(draw());
  const isChecked = () => getByRole('checkbox').getAttribute('aria-checked');
  fireEvent.click(getByText('Agree'));
  expect([isChecked(), onClick.mock.calls]).toEqual(['true', [[true]]]);
  fireEvent.click(getByText('Agree'));
  expect(onClick.mock.calls).toEqual([[true], [false]]);
  fireEvent.click(getByText('Agree'));
  rerender(draw());
  expect(isChecked()).toBe('false');
});
