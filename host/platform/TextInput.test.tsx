/*
 * Clicks two inputs inside one pressable to check which clicks reach the pressable's `onPress`.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { Pressable, TextInput } from './react-native.ts';

test('a tap into a text input does not press what is around it, unless the input cannot be edited', () => {
  const press = vi.fn();
  render(
    <Pressable onPress={press}>
      <TextInput placeholder="Name" />
      <TextInput placeholder="Date" editable={false} />
    </Pressable>,
  );
  fireEvent.click(screen.getByPlaceholderText('Name'));
  expect(press).not.toHaveBeenCalled();
  fireEvent.click(screen.getByPlaceholderText('Date'));
  // The count covers both clicks, so the one call must come from the input that can't be edited.
  expect(press).toHaveBeenCalledOnce();
});
