/*
 * Renders the button inside a clickable card, first loading and then ready, and checks where the
 * presses end up.
 */
import { fireEvent, render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { runOnPhone } from '../../../host/testing.tsx';
import { VariantButton } from './VariantButton.tsx';

test('while loading it says so, fades and swallows presses', () => {
  runOnPhone();
  const [onPress, onPressCard] = [vi.fn(), vi.fn()];
  const ui = (loading: boolean) => (
    // biome-ignore lint/a11y/useKeyWithClickEvents lint/a11y/noStaticElementInteractions: a card behind the button
    <div onClick={onPressCard}>
      <VariantButton text="Send" loading={loading} onPress={onPress} />
    </div>
  );
  const { getByRole, getByText, rerender } = render(ui(true));
  // The label changes from `Send` to `Submitting` while loading, so the press has to aim at the
  // new text.
  fireEvent.click(getByText('Submitting'));
  expect(getComputedStyle(getByRole('button')).backgroundColor).toBe('rgba(91, 98, 210, 0.4)');
  expect(getByRole('button').querySelector('[role=progressbar]')).toBeTruthy();
  expect(onPress).not.toHaveBeenCalled();
  // Ignoring the press is not enough: it must not bubble up to the card either.
  expect(onPressCard).not.toHaveBeenCalled();
  rerender(ui(false));
  fireEvent.click(getByText('Send'));
  expect(onPress).toHaveBeenCalledOnce();
});
