/*
 * Checks the grouping function on plain rows, then drives the two gift pages on a simulated phone
 * with a backend. The page tests observe effects from outside: logged events, native navigation,
 * toasts and request bodies. They lean on the seeded gifts of registry 101, where the first is
 * already received, the second can be confirmed and the third cannot. A change to that data can
 * therefore break them without any change to the pages.
 */
import { expect, test } from 'vitest';
import type { BRPurchase } from '#baby-registry/data/records.ts';
import type { RegistryTables } from '../../../../backend/data/registry.ts';
import {
  bodiesTo,
  eventsMatching,
  pageClosed,
  paramsOf,
  pushPage,
  recordNavigation,
  typeInto,
} from '../../../../host/testing.tsx';
import { giftSections } from './giftSections.ts';

/**
 * Used both to make the request fail and to pick its bodies from the log, so it must match the
 * method and path exactly.
 */
const CONFIRM = 'POST /baby_registry/confirm_received';
const gift = (place: number) => `br-of-101-gift-${place}`;

test('gifts are grouped by guest, newest first, and of equal times the later one leads', () => {
  // The columns are uuid, guest, time and confirm status. Row e has the latest time but a status
  // that is not listed, so it must vanish and not lift ann to the top. The sort leaves ann (5),
  // bea (9), cy (9), and reversing gives cy, bea, ann; within ann, a and c turn into c and a the
  // same way.
  const rows = [
    ['a', 'ann', 5, 1],
    ['b', 'bea', 9, 2],
    ['c', 'ann', 5, 1],
    ['d', 'cy', 9, 1],
    ['e', 'ann', 99, 0],
  ];
  // The cast is enough because the grouping reads just these four fields.
  const purchases = rows.map(
    ([uuid, br_guest_uuid, purchase_time, confirm_status]) =>
      ({ uuid, br_guest_uuid, purchase_time, confirm_status }) as BRPurchase,
  );
  expect(giftSections(purchases).map((section) => section.purchases.map(({ uuid }) => uuid).join(''))).toEqual([
    'd',
    'b',
    'ca',
  ]);
});

test('a guest’s section folds, and only the highlighted gift can be given back', async () => {
  const phone = await pushPage(`/baby-registry/gift-received?page_source=home&highlightPurchaseItemUuid=${gift(2)}`);
  await phone.top().findByText('Gift Received (2)');
  expect(paramsOf(phone, 'page_impression_nivo_registry_gift_received')).toEqual([
    { br_uuid: 'br-of-101', page_source: 'home' },
  ]);
  phone.top().getByText('Received');
  // Folding Rosa's section removes the one "Received" row. The highlighted gift belongs to another
  // guest, so its button can still be pressed afterwards.
  await phone.press('Rosa');
  expect(phone.top().queryByText('Received')).toBeNull();
  const calls = recordNavigation(phone.host);
  await phone.press('Gift back!');
  await expect
    .poll(() => calls[0]?.[1])
    .toBe('/baby-registry/buy-gift?br_uuid=br-of-102&topic_id=&reply_id=&page_source=gift-back');
});

test('an item without a quantity is wanted once', async () => {
  const phone = await pushPage('/baby-registry/gift-received', {}, ({ backend }) => {
    // Changes the backend's own tables, so the null reaches the page through the normal fetch. The
    // purchased number is left open in the pattern, as only the wanted one is under test.
    const { br_items } = backend.community.registries.get('101') as RegistryTables;
    for (const item of Object.values(br_items)) Object.assign(item, { quantity: null });
  });
  const [line] = await phone.top().findAllByText(/^Want/);
  expect(line?.textContent).toMatch(/^Want 1 \| Purchased \d$/);
});

test('a guest without an account cannot be given a gift back', async () => {
  const phone = await pushPage(`/baby-registry/gift-received?highlightPurchaseItemUuid=${gift(1)}`);
  const calls = recordNavigation(phone.host);
  await phone.press('Gift back!');
  // Waiting for the toast first means the lookup has finished, so the empty list of navigation
  // calls is not just an early look.
  await expect.poll(() => phone.host.messages).toEqual(['guest user not find !']);
  expect(calls).toEqual([]);
});

test('the rows below a highlighted gift are rendered at once, so that it can scroll to the top', async () => {
  const phone = await pushPage('/baby-registry/gift-received?highlightPurchaseItemUuid=br-of-102-gift-1-state-8', {
    account: 'other',
  });
  // The first query waits for the highlighted gift, but the second does not wait at all. The lower
  // row must therefore be rendered already, which depends on the extra screen of rows in
  // initialNumToRender.
  await phone.top().findByText('Gift back!');
  phone.top().getByText(/#T-4210/);
});

// Each case gives the button, the end of its event name and the requests expected. Confirming
// without a note still sends an empty message, while the other button sends nothing, and neither
// shows a toast.
test.each([
  ['Confirm & Send', 'confirm', [{ br_uuid: 'br-of-101', order_uuid: `${gift(2)}-order`, message: '' }]],
  ['I haven’t received the gift yet.', 'received_yet', []],
])('without a note, "%s" closes the page in silence', async (button, event, sent) => {
  const phone = await pushPage(`/baby-registry/gift-confirm?purchaseUuid=${gift(2)}`);
  await phone.press(button);
  await pageClosed(phone);
  expect([phone.host.messages, bodiesTo(phone, CONFIRM)]).toEqual([[], sent]);
  const about = {
    page_type: 'br-gift-confirm-page',
    tgt_uuid: expect.stringMatching(/^offer-/),
    entity_uuid: expect.stringMatching(/-item-\d+$/),
  };
  expect(eventsMatching(phone, /_br_owner_/)).toMatchObject([
    ['page_impression_br_owner_confirm', about],
    [`button_click_br_owner_${event}`, { ...about, market: 'Target' }],
  ]);
});

test('a thank-you survives a failure, then closes the page and opens its comment', async () => {
  const phone = await pushPage(`/baby-registry/gift-confirm?purchaseUuid=${gift(2)}`);
  typeInto(await phone.top().findByPlaceholderText('Say something...'), 'Thank you!');
  const calls = recordNavigation(phone.host);
  // The fault makes the first attempt fail and is lifted before the second. The note is typed once
  // only, so finding it in the second request body proves that the page kept it. The order of the
  // calls matters as well: the page closes before the topic opens.
  phone.backend.fault(CONFIRM, { rc: 1, message: 'Not now.' });
  await phone.press('Confirm & Send');
  await expect.poll(() => phone.host.messages).toEqual(['Not now.']);
  phone.backend.fault(CONFIRM, null);
  await phone.press('Confirm & Send');
  await expect.poll(() => calls.map(([how]) => how)).toEqual(['popOrDismiss', 'showURL']);
  expect(calls[1]?.[1]).toMatch(/^\/community\/topic\/\d+\?reply_id=\d+&page_source=br-gift-confirm-page$/);
  expect(bodiesTo(phone, CONFIRM)[1]).toEqual({
    br_uuid: 'br-of-101',
    order_uuid: `${gift(2)}-order`,
    message: 'Thank you!',
  });
  expect(phone.host.messages).toEqual(['Not now.', 'Thank you note sent!']);
});

// One case for each way to be refused: already received, in another state, and no such purchase.
// The empty request list shows that the page refuses before it calls the API.
test.each([
  [gift(1), 'Gift already confirm received'],
  [gift(3), 'Gift can`t confirm received!'],
  ['unknown', 'Gift can`t confirm received!'],
])('%s is not confirmed: "%s"', async (uuid, text) => {
  const phone = await pushPage(`/baby-registry/gift-confirm?purchaseUuid=${uuid}`);
  await phone.press('Confirm & Send');
  expect([phone.host.messages, bodiesTo(phone, CONFIRM)]).toEqual([[text], []]);
});
