/*
 * Checks the notification settings through the simulated phone: the list of categories, and the
 * switches behind the 'Cycle reminders' one. Most tests flip the Ovulation switch and compare its
 * position with the requests sent. Faults and held answers stand in for refusals and slow replies.
 * The last tests cover failed loads, a direct link and guests.
 */
import { act, fireEvent, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { bodiesTo, openPage, type Phone, responded, startPhone } from '../../../host/testing.tsx';

const UPDATE = 'POST /forum/user/notifications/customize/:item_id';

const ovulation = (page: Phone) => page.top().getByLabelText<HTMLInputElement>('Ovulation');

async function openCategory() {
  const page = await openPage('/notification/setting');
  await page.press('Cycle reminders');
  await page.top().findByText('Ovulation');
  return page;
}

/**
 * Closes only the switches and enters them again from the list still open beneath, so they start
 * from that list's copy and not from a new load.
 */
async function reopen(page: Phone) {
  await act(async () => page.host.close());
  await page.press('Cycle reminders');
  await page.top().findByText('Ovulation');
}

test('a switch is sent at once, and holds when its category is opened again', async () => {
  const page = await openCategory();
  fireEvent.click(ovulation(page));
  await waitFor(() => expect(bodiesTo(page, UPDATE)).toEqual([{ user_id: 101, enable: false }]));
  // The item's id travels in the path, and the body carries only the user and the new state.
  expect(page.backend.requests.at(-1)?.path).toBe('/forum/user/notifications/customize/12');
  const category = 'cycle-reminders';
  // The order and number of events are checked too. The type '2' is the switch's place in its
  // category, counted from 1.
  expect(page.host.events).toMatchObject([
    { name: 'page_impression_notification_center' },
    { name: 'button_click_notification_center_select_category', params: { category, button_text: 'Cycle reminders' } },
    { name: 'page_impression_notification_center_category', params: { category } },
    {
      name: 'button_click_notification_center_category_action',
      params: { category, switch_on: false, type: '2', button_text: 'Ovulation' },
    },
  ]);
  await reopen(page);
  expect(ovulation(page).checked).toBe(false);
  // A neighbouring switch must keep its state.
  expect(page.top().getByLabelText<HTMLInputElement>('Period').checked).toBe(true);
});

test('a refused switch turns back and says why', async () => {
  const page = await openCategory();
  page.backend.fault(UPDATE, { innerRc: 1, message: 'Not now.' });
  fireEvent.click(ovulation(page));
  // The switch moves at once, before the refusal arrives, and turns back only then.
  expect(ovulation(page).checked).toBe(false);
  await waitFor(() => expect(ovulation(page).checked).toBe(true));
  expect(page.host.messages).toEqual(['Not now.']);
  // The turn back has to reach the category list as well, or the switch would open in the refused
  // state.
  await reopen(page);
  expect(ovulation(page).checked).toBe(true);
});

test('a late failure leaves a switch alone that was changed again', async () => {
  const page = await openCategory();
  const release = page.backend.hold(UPDATE);
  // Only the first request is to fail, so the fault is lifted again before the next two clicks.
  page.backend.fault(UPDATE, { innerRc: 1 });
  fireEvent.click(ovulation(page));
  await waitFor(() => expect(bodiesTo(page, UPDATE)).toHaveLength(1));
  page.backend.fault(UPDATE, null);
  fireEvent.click(ovulation(page));
  fireEvent.click(ovulation(page));
  await waitFor(() =>
    expect(bodiesTo(page, UPDATE)).toMatchObject([{ enable: false }, { enable: true }, { enable: false }]),
  );
  // The switch went off, on and off again. If the late failure of the first click undid it, it
  // would end up on.
  release();
  await waitFor(() => expect(page.backend.requests.at(-1)?.status).toBe(200));
  expect(ovulation(page).checked).toBe(false);
  expect(page.host.messages).toEqual([]);
});

test('categories that fail to load give a toast, and switches without a category no page', async () => {
  const page = await startPhone();
  page.backend.fault('GET /forum/user/notifications/customize', { rc: 5, message: 'Back soon.' });
  await page.open('/notification/setting');
  await page.top().findByText('Back soon.');
  expect(page.top().queryByLabelText('Loading')).toBeNull();
  // The link names a setting but brings no category object, so there are no switches to show.
  await page.open('/notification/setting/sub?setting_item=x');
  await page.top().findByText('Page not found');
});

test.each([
  ['/notification', 'GET /forum/user/notifications'],
  ['/notification/setting', 'GET /forum/user/notifications/customize'],
])('%s shows only the sign-up to a guest who needs one', async (url, endpoint) => {
  const page = await startPhone();
  page.backend.fault(endpoint, { innerRc: 7000 });
  await page.open(url);
  await responded(page);
  // A guest's refusal must bring neither a message from the host nor an error text on the page.
  expect([page.host.messages, page.screen.queryByText(/An error occurred/)]).toEqual([[], null]);
});
