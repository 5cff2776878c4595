/*
 * Types into the dialog's input and presses an action, to check what reaches the callback and when
 * the dialog closes. `Modal.close` is replaced, so no modal has to be on a page.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { runOnPhone, typeInto } from '../../../host/testing.tsx';
import { AlertDialog } from './AlertDialog.tsx';
import { Modal } from './Modal.tsx';

const modal = { pageId: 7, pageName: 'a-page', modalName: 'alert', modalId: 'alert', entryId: '1' };

test('an action waits for an input that must not be empty, and gets it without spaces around it', () => {
  runOnPhone();
  // It has to return true, because the dialog runs an action only after a successful close.
  const close = vi.spyOn(Modal, 'close').mockReturnValue(true);
  const onPress = vi.fn();
  const actions = [{ text: 'Later' }, { text: 'Save', onPress }];
  render(<AlertDialog {...modal} title="Name" haveInput placeholder="Your name" actions={actions} />);
  const input = screen.getByPlaceholderText('Your name');
  typeInto(input, '  ');
  fireEvent.click(screen.getByText('Save'));
  expect(close).not.toHaveBeenCalled();
  typeInto(input, ' Robin  ');
  fireEvent.click(screen.getByText('Save'));
  expect(close).toHaveBeenCalledOnce();
  // "Save" is the second action, hence index 1.
  expect(onPress).toHaveBeenCalledExactlyOnceWith('Robin', 'Save', 1);
});
