/*
 * Opens two promotional dialogs by their ids on an empty page and checks when they close, what
 * they log and where they lead. openPage gathers the helpers: show opens a dialog, and the others
 * read the modal state, the stored invitation time and the logged events. The share invitation
 * depends on the backend's reply about the group, whereas the gift notice depends on which button
 * is pressed.
 */
import { act } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import type { Fault } from '../../../backend/index.ts';
import { eventsOf, openEmptyPage, recordNavigation } from '../../../host/testing.tsx';

const GROUP = 'GET /baby_registry/gifting/due_date_topic_info';

async function openPage() {
  const phone = await openEmptyPage({ phone: 'android', app: 'brinet' });
  const { Modal } = await import('#components/modal/Modal.tsx');
  const { reduxStore } = await import('#app/store.ts');
  return {
    ...phone,
    show: (id: string, params: object) => act(async () => Modal.showModal(phone.page, id, params)),
    isOpen: () => Modal.haveModal(phone.page),
    lastInvited: () => reduxStore.getState().shareBrPromo.lastShownTs,
    // open_source is taken out so that the expected events need not state it.
    logged: () => eventsOf(phone).map(([name, { open_source, ...params }]) => [name, params]),
  };
}

test('the invitation leads to a post in the group of the due date', async () => {
  const { host, show, isOpen, lastInvited, logged, press, top } = await openPage();
  const calls = recordNavigation(host);
  await show('br-share-br-promo-page', { pageSource: 'topic', reason: 'add_item' });
  await top().findByText('Would you like share your registry into Bumps of Spring ?');
  expect(lastInvited()).toBeGreaterThan(0);
  await press('Share my registry');
  expect(isOpen()).toBe(false);

  // page_type is the dialog's own id, while page_source is the value passed to show.
  const context = { page_source: 'topic', page_type: 'br-share-br-promo-page', reason: 'add_item' };
  expect(logged()).toEqual([
    ['page_impression_share_promo', context],
    ['button_click_share_promo_share', { ...context, button_type: 'share-my-registry' }],
  ]);
  // The composer opens on a 300 ms timer after the dialog has closed, so the navigation has to be
  // waited for.
  await vi.waitFor(() => expect(calls).toHaveLength(1));
  // The slice keeps the path and its props, leaving out the first argument and whatever follows
  // the third.
  expect(calls[0]?.slice(1, 3)).toEqual([
    '/community/topic/create',
    {
      group: { id: 14, name: 'Bumps of Spring' },
      pageSource: 'br-share-br-promo-page',
      forRegistryGroup: false,
      shareRegistry: true,
    },
  ]);
});

// One reply carries no group data and the other is a refusal; either way the dialog has no group
// to name.
test.each<[string, Fault]>([
  ['without a group', { rc: 0 }],
  ['after a refusal', { rc: 5, message: 'No group' }],
])('%s, nobody is invited', async (_, fault) => {
  const { backend, show, isOpen, lastInvited, logged } = await openPage();
  backend.fault(GROUP, fault);
  await show('br-share-br-promo-page', { pageSource: 'topic', reason: 'add_item' });
  await vi.waitFor(() => expect(isOpen()).toBe(false));
  // The time stays at 0 and no impression is logged, so a dialog that closed by itself does not
  // count as an invitation.
  expect([lastInvited(), logged()]).toEqual([0, []]);
});

test('only "Acknowledge" closes the notice about gifts', async () => {
  const { show, isOpen, logged, press, pressBack, top } = await openPage();
  await show('gift_forward_receive_dialog', { pageSource: 'topic', topicId: 7 });
  await top().findByText(/by sharing your registry/);
  // The system's back press must leave this dialog open, unlike the button pressed next.
  await pressBack();
  expect(isOpen()).toBe(true);
  await press('Acknowledge');
  expect(isOpen()).toBe(false);
  const context = { page_source: 'topic', page_type: 'gift_forward_receive_dialog', topic_id: 7 };
  expect(logged()).toEqual([
    ['page_impression_gift_it_forward_train', context],
    ['button_click_gift_it_forward_train', { ...context, button_text: 'Acknowledge' }],
  ]);
});
