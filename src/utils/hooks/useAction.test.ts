/*
 * Presses an action as a user would and counts how often it runs, first with actions that fail and
 * then with one that closes its page.
 */
import { act, renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { HttpError, RefusedError, signUpError } from '#utils/ApiErrors.ts';
import { GENERAL_ERROR } from '#utils/errorText.ts';
import { advance, fakeTimers, runOnPhone } from '../../../host/testing.tsx';
import { useAction } from './useAction.ts';
import { useClosePage } from './useClosePage.ts';

// Only a refusal's own message reaches the user; technical errors become the general text, and a
// call to sign up shows no toast.
test.each([
  ['a refusal', new RefusedError({ rc: 1, msg: 'This group is closed.' }), ['This group is closed.']],
  ['a bad status', new HttpError('URL: https://osma.nivo.example/api, STATUS: 500'), [GENERAL_ERROR]],
  ['a body that is no JSON', new SyntaxError("Unexpected token '<'"), [GENERAL_ERROR]],
  ['a call to sign up', signUpError('Signup required!'), []],
])('a double press runs once; after %s the action can run again', async (_name, error, toasts) => {
  const host = runOnPhone();
  const action = vi.fn(() => Promise.reject(error));
  const { result } = renderHook(() => useAction(action));
  const [run] = result.current;
  // Both presses come before the rejection settles, so the second is ignored. `run` catches the
  // error itself, so `Promise.all` does not reject.
  await act(() => Promise.all([run(), run()]));
  expect(action).toHaveBeenCalledTimes(1);
  expect(host.messages).toEqual(toasts);
  await act(() => run());
  expect(action).toHaveBeenCalledTimes(2);
});

test('an action that closes its page ignores the presses that follow, unless the host keeps the page open', async () => {
  fakeTimers();
  const save = vi.fn(async () => {});
  const close = vi.fn();
  const { result } = renderHook(() => {
    const closePage = useClosePage(close);
    return useAction(async () => {
      await save();
      return closePage();
    });
  });
  // The promise of `run` is dropped on purpose: it stays pending while the page closes, and
  // awaiting it would hang the test.
  const press = () => act(async () => void result.current[0]());
  await press();
  await press();
  expect([save.mock.calls.length, close.mock.calls.length]).toEqual([1, 1]);
  // After the 2000 ms of `useClosePage` the pending promise resolves, which ends the action and
  // lets the next press save and close again.
  await advance(2000);
  await press();
  expect([save.mock.calls.length, close.mock.calls.length]).toEqual([2, 2]);
});
