/*
 * Drives the form fields with DOM events and checks what they display and report. The tests start
 * from the phone set-up of `beforeEach`, and the last one switches to the web itself. Callbacks
 * are mocks whose full list of calls is compared, so a superfluous report fails a test just as a
 * missing one does.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { SampleForm } from '../../../host/browser/gallery/SampleForm.tsx';
import { runOnPhone, typeInto } from '../../../host/testing.tsx';
import { ModalContainer } from '../modal/ModalContainer.tsx';
import { DateInput } from './DateInput.tsx';
import { DateInput2 } from './DateInput2.tsx';
import { Input } from './Input.tsx';
import { InputNumberView } from './InputNumberView.tsx';
import { PasswordInput } from './PasswordInput.tsx';
import { ruleResults, validatorsOf } from './validation.ts';

beforeEach(() => void runOnPhone());

test('Input validates 200 ms after a blur, unless it is cleared or focused again', () => {
  // The fake clock has to be in place before the blur starts its delay, or advancing it would have
  // no effect.
  vi.useFakeTimers();
  const onChangeText = vi.fn();
  render(
    <Input label="Email" value="maya" validate={() => false} invalidMessage="Invalid" onChangeText={onChangeText} />,
  );
  const input = screen.getByLabelText('Email');
  // Focuses and blurs the input, runs `meanwhile` 1 ms before the delay ends, and returns the
  // message found at exactly 200 ms, or null.
  const errorAfterBlur = (meanwhile?: () => void) => {
    fireEvent.focus(input);
    fireEvent.blur(input);
    act(() => vi.advanceTimersByTime(199));
    meanwhile?.();
    act(() => vi.advanceTimersByTime(1));
    return screen.queryByText('Invalid');
  };
  // `validate` rejects every text, so a missing message here shows that the check was dropped, not
  // that it passed.
  expect(errorAfterBlur(() => fireEvent.focus(input))).toBeNull();
  expect(errorAfterBlur(() => fireEvent.click(screen.getByLabelText('Clear')))).toBeNull();
  expect(onChangeText.mock.calls).toEqual([['']]);
  expect(errorAfterBlur()).toBeTruthy();
  // Typing removes the message at once, with no timer advanced.
  typeInto(input, 'm');
  expect(screen.queryByText('Invalid')).toBeNull();
});

test('the stepper reports its first count, and stops at its limits', () => {
  const onCountChanged = vi.fn();
  render(<InputNumberView maxCount={2} onCountChanged={onCountChanged} />);
  for (const button of ['Decrease', 'Increase', 'Increase', 'Decrease']) fireEvent.click(screen.getByLabelText(button));
  // The first 1 is reported without a press. Decrease at 1 and the second Increase at 2 report
  // nothing, which leaves the 2 and the final 1.
  expect(onCountChanged.mock.calls).toEqual([[1], [2], [1]]);
});

test('a password is masked until its icon is pressed', () => {
  // The `secureTextEntry={false}` is there to show that the component's own mask wins over the
  // prop.
  render(<PasswordInput placeholder="Password" secureTextEntry={false} />);
  const input = screen.getByPlaceholderText<HTMLInputElement>('Password');
  expect(input.type).toBe('password');
  fireEvent.click(screen.getByLabelText('Show password'));
  expect(input.type).toBe('text');
});

test('a form lists failed and passed rules, and is sent only when all pass', async () => {
  const onSubmit = vi.fn();
  render(<SampleForm onSubmit={onSubmit} />);
  // Waits until the alert lines are exactly these texts in this order. Without arguments it waits
  // until no alert is left.
  const failuresAre = (...texts: string[]) =>
    waitFor(() => expect(screen.queryAllByRole('alert').map((line) => line.textContent)).toEqual(texts));
  fireEvent.click(screen.getByText('Sign up'));
  await failuresAre('Choose a nickname', 'This field is required', 'Contains a digit');
  typeInto(screen.getByLabelText('Nickname'), 'a very long nickname');
  typeInto(screen.getByLabelText('Password'), 'abc1');
  // "abc1" has a digit but only 4 characters, so the digit rule leaves the alerts, and the next
  // line finds it still listed as passed.
  await failuresAre('Too long', 'At least 8 characters');
  expect(screen.queryByText('Contains a digit')).toBeTruthy();
  typeInto(screen.getByLabelText('Nickname'), 'maya');
  typeInto(screen.getByLabelText('Password'), 'abcdefg1');
  await failuresAre();
  fireEvent.click(screen.getByText('Sign up'));
  // Comparing all calls also proves that the first press, on the unfilled form, sent nothing.
  await waitFor(() => expect(onSubmit.mock.calls).toEqual([[{ nickname: 'maya', password: 'abcdefg1' }]]));
});

test('passed rules are listed only for `required: true`, and a validator must be a function', () => {
  // "abc" satisfies `minLength: 2`, yet it isn't listed, because `required` is a text and not
  // `true`. The failure `other: true` is dropped too, as it has no message and isn't `required`.
  expect(ruleResults({ required: 'Needed', minLength: 2 }, { other: true }, 'abc')).toEqual({});
  expect(() => validatorsOf({ validate: { broken: 'text' as never } })).toThrow('Unknown case');
});

test("DateInput's picker first opens at `initPickerDate`, and later at the field's own date", async () => {
  const onChange = vi.fn();
  // The picker is displayed by this container, rendered apart from the field, so `container` below
  // holds the field's text alone.
  render(<ModalContainer />);
  const { container } = render(<DateInput initDate="2027-01-10" initPickerDate="2027-03-15" onChange={onChange} />);
  fireEvent.click(screen.getByText('Jan 10, 2027'));
  await screen.findByText('March 2027');
  await act(async () => fireEvent.click(screen.getByLabelText('Close')));
  // The first picker has to be gone before the second opening, or the search for its month could
  // meet the old one.
  await waitFor(() => expect(screen.queryByText('March 2027')).toBeNull());
  fireEvent.click(screen.getByText('Jan 10, 2027'));
  await screen.findByText('January 2027');
  fireEvent.click(screen.getByLabelText('January 12, 2027'));
  expect(container.textContent).toBe('Jan 12, 2027');
  expect(onChange.mock.calls.map(([day]) => day.format('YYYY-MM-DD'))).toEqual(['2027-01-12']);
});

test("the browser's date input opens on a touch, and refuses dates outside the limits", () => {
  runOnPhone({ phone: 'web' as 'ios' });
  const onChange = vi.fn();
  const { container } = render(
    <DateInput2
      useMobileNativeDatePicker
      value="2027-03-15"
      minDate="2027-03-01"
      maxDate="2027-03-31"
      onChange={onChange}
    />,
  );
  const input = screen.getByDisplayValue('2027-03-15');
  // The touch alone must move the focus to the input, as no focus event is fired here.
  fireEvent.touchStart(input, { changedTouches: [{ identifier: 1 }] });
  expect(document.activeElement).toBe(input);
  // The steps share one input, so the last row also shows that a valid date removes the previous
  // message. The limits are inclusive: March 31 equals `maxDate` and is accepted.
  for (const [date, message] of [
    ['2027-04-01', 'Max date is 2027-03-31'],
    ['2027-02-28', 'Min date is 2027-03-01'],
    ['', 'Min date is 2027-03-01'],
    ['2027-03-31', ''],
  ]) {
    typeInto(input, date);
    expect(container.textContent).toBe(message);
  }
  // The three refused values show a message but never reach `onChange`.
  expect(onChange.mock.calls.map(([day]) => day.format('YYYY-MM-DD'))).toEqual(['2027-03-31']);
});
