/*
 * Exercises the field through its handle and through simulated typing, checking when messages
 * appear and how a non-editable field behaves.
 */
import { act, fireEvent, render } from '@testing-library/react';
import { createRef } from 'react';
import { expect, test, vi } from 'vitest';
import { runOnPhone, typeInto } from '../../host/testing.tsx';
import { InputLine, type InputLineHandle, type Validation } from './InputLine.tsx';

/**
 * Accepts anything while the user types; otherwise it needs exactly five digits, so '123' fails
 * only on blur or validation.
 */
const zipCode = (text: string, isChanging: boolean): Validation =>
  isChanging || /^\d{5}$/.test(text) ? {} : { type: 'failed', message: 'Invalid Zip Code' };

test('shows its error on blur or when its form validates, not while the user types', () => {
  runOnPhone();
  const field = createRef<InputLineHandle>();
  const { getByPlaceholderText, queryByText } = render(
    <InputLine ref={field} placeholder="Zip Code" validate={zipCode} emptyText="Required" message="Five digits" />,
  );
  const input = getByPlaceholderText('Zip Code');
  // The call sets state, so it runs inside act, and its result is carried out through a variable.
  const validate = () => {
    let isAcceptable: boolean | undefined;
    act(() => {
      isAcceptable = field.current?.validateText(false);
    });
    return isAcceptable;
  };
  expect(validate()).toBe(false);
  expect(queryByText('Required')).toBeTruthy();

  typeInto(input, '123');
  // Typing clears the error for an empty field, and the ordinary message takes its place.
  expect(queryByText('Required')).toBeNull();
  expect(queryByText('Five digits')).toBeTruthy();
  fireEvent.blur(input);
  expect(queryByText('Invalid Zip Code')).toBeTruthy();

  // The change resets the earlier failure, and the full check then passes.
  typeInto(input, '12345');
  expect(validate()).toBe(true);
  expect(queryByText('Five digits')).toBeTruthy();
});

test('a picker field passes presses to its parent and reports its focus', () => {
  runOnPhone();
  const field = createRef<InputLineHandle>();
  const onFocus = vi.fn();
  const { getByDisplayValue } = render(<InputLine ref={field} editable={false} value="Texas" onFocus={onFocus} />);
  expect(getByDisplayValue('Texas').closest('[class*=pointerEvents]')).toBeTruthy();
  // The field isn't editable, so focus() just calls onFocus.
  field.current?.focus();
  expect(onFocus).toHaveBeenCalledOnce();
});
