/*
 * Checks how the single-field check and the form check of useCheckedFields share one set of
 * errors.
 */
import { act, renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';
import { fieldRule, useCheckedFields } from './useCheckedFields.ts';

test('a field outside the table is checked by itself, until the form check drops its error', () => {
  const validate = [fieldRule('Required', Boolean), fieldRule('Too short', (text) => text.length > 1)];
  const { result } = renderHook(() => useCheckedFields<'feet' | 'inches'>([{ name: 'feet', validate }]));
  // The untouched field counts as an empty text. It breaks both rules, but the first failure wins.
  act(() => result.current.validateField({ name: 'inches', validate }));
  expect(result.current.errors).toEqual({ inches: 'Required' });
  act(() => result.current.setValue('feet', '5'));
  // Needs its own `act`: validateForm sees the values of the render it came from, so the "5" must
  // be rendered first.
  act(() => expect(result.current.validateForm()).toBe(false));
  expect(result.current.errors).toEqual({ feet: 'Too short' });
});
