/*
 * Follows the Android bar through typing, clearing and new text props, and checks what the search
 * key submits.
 */
import { fireEvent, render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { recordNavigation, runOnPhone, typeInto } from '../../../host/testing.tsx';
import { J6Search } from './J6Search.tsx';

test('shows the text prop until the user types, and stays empty once cleared', () => {
  const calls = recordNavigation(runOnPhone({ phone: 'android' }));
  const onSearch = vi.fn();
  const ui = (text: string) => <J6Search text={text} onSearch={onSearch} />;
  const { getByPlaceholderText, getByLabelText, rerender } = render(ui('names'));
  const field = getByPlaceholderText('Search') as HTMLInputElement;
  const search = () => fireEvent.keyDown(field, { key: 'Enter' });
  expect(field.value).toBe('names');
  // The text prop is on show but was not typed, so this submits an empty keyword.
  search();

  typeInto(field, 'cots');
  rerender(ui('prams'));
  expect(field.value).toBe('cots');
  search();

  fireEvent.click(getByLabelText('Clear'));
  // The same prop value again must not refill the cleared field.
  rerender(ui('prams'));
  expect(field.value).toBe('');
  // A changed prop value does show, because nothing typed stands in its way.
  rerender(ui('slings'));
  expect(field.value).toBe('slings');
  expect(onSearch.mock.calls).toEqual([[''], ['cots']]);

  fireEvent.click(getByLabelText('Back'));
  expect(calls).toEqual([['popOrDismiss']]);
});
