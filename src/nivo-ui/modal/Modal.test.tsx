/*
 * Tests the modal shells through their rendered output and the order of their callbacks. Routed
 * modals are opened by name inside a mounted container, while the dialog and the bottom sheet are
 * rendered directly. Opening runs in `act`, so that state updates are flushed before the
 * assertions; closing goes through an animation, so its effects are awaited.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { Keyboard, Text } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { pressBackKey } from '../../../host/platform/react-native.ts';
import { runOnPhone } from '../../../host/testing.tsx';
import { BottomSheet } from './BottomSheet.tsx';
import { Dialog } from './Dialog.tsx';
import { Modal, type ModalProps } from './Modal.tsx';
import { ModalContainer } from './ModalContainer.tsx';
import { openModal, registerModal } from './modalRoutes.ts';

/**
 * A minimal routed modal: the text identifies it in the output, and the other props go to the
 * shell.
 */
const Note = ({ text, ...shell }: ModalProps & { text: string }) => (
  <Modal {...shell}>
    <Text>{text}</Text>
  </Modal>
);
const gone = (text: string) => waitFor(() => expect(screen.queryByText(text)).toBeNull());

beforeEach(() => {
  runOnPhone();
  registerModal('Note', Note);
});

test('stacks modals, closes only the one whose mask is pressed, and queues nothing for a later container', async () => {
  const calls: string[] = [];
  // No container is mounted yet, so this call is dropped and 'early' must not turn up below.
  openModal('Note', { text: 'early' });
  const { container } = render(<ModalContainer />);
  act(() => {
    openModal('Note', { text: 'first', onPressedMask: () => calls.push('mask'), onClosed: () => calls.push('closed') });
    openModal('Note', { text: 'second', backgroundTouchable: true });
  });
  expect(container.textContent).toBe('firstsecond');
  // `backgroundTouchable` leaves the second modal without a mask, so just one element has this
  // label.
  fireEvent.click(screen.getByLabelText('Close'));
  await gone('first');
  expect(calls).toEqual(['mask', 'closed']);
  expect(container.textContent).toBe('second');
});

test('fails for an unknown type, and keeps a component that replaces a built-in one', () => {
  // Registered before the container mounts, so the built-in registration finds the type taken and
  // skips it.
  registerModal('DatePicker', () => <Text>own picker</Text>);
  render(<ModalContainer />);
  act(() => openModal('DatePicker'));
  expect(screen.queryByText('own picker')).toBeTruthy();
  expect(() => act(() => openModal('Nothing'))).toThrow('Modal(Nothing) is not exists!');
});

test("the browser's back button closes every shell, and later presses reach the page", async () => {
  runOnPhone({ phone: 'web' as 'ios' });
  const pushState = vi.spyOn(history, 'pushState');
  const onClosed = vi.fn();
  const { container } = render(<ModalContainer />);
  act(() => {
    openModal('Note', { text: 'first', onClosed });
    openModal('Note', { text: 'second', onClosed });
  });
  fireEvent.popState(window);
  // The container empties its stack in the event itself, while `onClosed` comes only after each
  // shell's animation.
  expect(container.textContent).toBe('');
  await waitFor(() => expect(onClosed).toHaveBeenCalledTimes(2));
  fireEvent.popState(window);
  // One push for each of the two shells, both from the first event; the second event adds none.
  expect(pushState.mock.calls).toEqual(Array(2).fill([null, '', location.href]));
});

test.each([
  ['REMOVE', ['action', 'closed']],
  ['KEEP', ['closed']],
])("a dialog's button %s", async (button, expected) => {
  const calls: string[] = [];
  render(
    <Dialog
      actionText="Remove"
      negText="Keep"
      action={() => calls.push('action')}
      onClosed={() => calls.push('closed')}
    />,
  );
  // The buttons show their text in upper case, hence REMOVE for `Remove`.
  fireEvent.click(screen.getByText(button));
  await waitFor(() => expect(calls).toEqual(expected));
});

test('a bottom sheet takes the back key but not a tap on its body, and leaves nothing behind', async () => {
  const closeContainer = vi.spyOn(runOnPhone({ phone: 'android' }), 'close');
  const dismissKeyboard = vi.spyOn(Keyboard, 'dismiss');
  const onDismiss = vi.fn();
  const sheet = (show: boolean) => (
    <BottomSheet show={show} onDismiss={onDismiss}>
      <Text>body</Text>
    </BottomSheet>
  );
  const { container, rerender } = render(sheet(true));
  fireEvent.click(screen.getByText('body'));
  act(pressBackKey);
  expect(closeContainer).not.toHaveBeenCalled();
  rerender(sheet(false));
  await gone('body');
  expect(container.innerHTML).toBe('');
  // The one call is from the back key, so the tap on the body caused none.
  expect(onDismiss).toHaveBeenCalledOnce();
  expect(dismissKeyboard).toHaveBeenCalledOnce();
});
