/*
 * Opens the report dialog over a plain page and checks what becomes of it after each kind of
 * answer. The backend's answer is fixed before the dialog opens, and the returned isOpen asks the
 * modal stack whether the dialog is still there.
 */
import { act } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import type { Fault } from '../../../backend/index.ts';
import { openPage, typeInto } from '../../../host/testing.tsx';

const ENDPOINT = 'POST /forum/topic/:id/flag';

async function openDialog(answer: Fault) {
  const phone = await openPage('/debug/navigation-bar');
  phone.backend.fault(ENDPOINT, answer);
  const { Modal } = await import('#components/modal/Modal.tsx');
  const onReported = vi.fn();
  const params = { topic: { id: 12 }, reportFlag: 'Spam', onReported };
  // Showing the modal updates React state from outside a component, hence the act.
  act(() => Modal.showModal({ pageId: 1, pageName: 'none' }, 'report-topic-dialog', params));
  const comment = await phone.top().findByPlaceholderText('Optional (Max 200 chars)');
  return { phone, comment, onReported, isOpen: () => Modal.haveModal({ pageId: 1, pageName: 'none' }) };
}

test('a topic is reported once, with the comment, and the dialog closes', async () => {
  const { phone, comment, onReported, isOpen } = await openDialog({ innerRc: 0 });
  // Holds the answer back, so that the second press on Flag falls into the time when the first
  // report is still running.
  const release = phone.backend.hold(ENDPOINT);
  typeInto(comment, 'An advert');
  await phone.press('Flag');
  await phone.press('Flag');
  expect(isOpen()).toBe(true);
  release();
  await vi.waitFor(() => expect(phone.host.messages).toEqual(['Reported!']));
  // One request in total shows that the second press sent nothing.
  expect(phone.backend.requests.map(({ sent }) => sent)).toEqual([expect.stringContaining('An advert')]);
  expect(onReported).toHaveBeenCalledOnce();
  expect(isOpen()).toBe(false);
});

test.each([
  {
    answer: { innerRc: 5, message: 'You have reported this post before.' },
    toast: 'You have reported this post before.',
  },
  { answer: { status: 500 }, toast: 'Failed to report, please try again later.' },
])('a report that ends in $answer leaves the dialog open for another try', async ({ answer, toast }) => {
  const { phone, onReported, isOpen } = await openDialog(answer as Fault);
  // The second round shows that a failure does not lock the button: another press reports again
  // and adds a second toast.
  for (const toasts of [[toast], [toast, toast]]) {
    await phone.press('Flag');
    await vi.waitFor(() => expect(phone.host.messages).toEqual(toasts));
  }
  expect(onReported).not.toHaveBeenCalled();
  expect(isOpen()).toBe(true);
});
