/*
 * Drives the picker through the simulated phone: Android by answering the system prompt, iOS by
 * typing into the wheel and pressing the buttons. Both tests compare the whole list of callback
 * calls, so an extra call fails them too.
 */
import { act, fireEvent, render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { runOnPhone, typeInto } from '../../../host/testing.tsx';
import { DatePicker } from './DatePicker.tsx';

const limits = { minDate: new Date(2026, 0, 10), maxDate: new Date(2027, 0, 31) };

test('Android: the dialog begins within the limits and gives the day that it shows', async () => {
  const host = runOnPhone({ phone: 'android' });
  const callback = vi.fn();
  const answer = async (title: string, day?: string) => {
    const prompt = host.prompts.at(-1);
    if (prompt?.date && day) prompt.date.value = day;
    await act(async () => host.answer(prompt?.buttons.find((button) => button.title === title)));
  };
  // The chosen day, May 31, 2028, lies past the last limit, so the dialog must begin on January
  // 31, 2027. Months count from 0 in `Date`.
  const { unmount } = render(<DatePicker {...limits} chosenDate={new Date(2028, 4, 31)} callback={callback} />);
  expect(host.prompts[0]?.date).toEqual({ value: '2027-01-31', min: '2026-01-10', max: '2027-01-31' });
  await answer('OK', '2027-01-15');
  unmount();
  render(<DatePicker callback={callback} />);
  await answer('Cancel');
  expect(callback.mock.calls).toEqual([[new Date(2027, 0, 15)], [null]]);
});

// One mounted picker answers twice here, because closing it is the parent's task.
test('iOS: the wheel changes the date that "Confirm" gives', () => {
  runOnPhone({ phone: 'ios' });
  const callback = vi.fn();
  const { getByLabelText, getByText } = render(
    <DatePicker {...limits} chosenDate={new Date(2026, 5, 1)} callback={callback} />,
  );
  typeInto(getByLabelText('Date'), '2026-02-28');
  fireEvent.click(getByText('Confirm'));
  fireEvent.click(getByText('Cancel'));
  expect(callback.mock.calls).toEqual([[new Date(2026, 1, 28)], [null]]);
});
