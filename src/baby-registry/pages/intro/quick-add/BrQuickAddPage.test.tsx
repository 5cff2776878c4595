/*
 * Runs the quick add and sample registry pages inside a simulated phone whose backend can be told
 * to fail or to hold back a reply. The tests open a route, press what a user would press, and then
 * read back three records: the request bodies, the logged events and the navigation calls.
 * Recording starts after the page under test has opened, so the lists of calls hold just what the
 * presses caused. The cases cover saving, a failed save, a registry changed by another page, a
 * save that ends in the background, and a failed load.
 */
import { act, fireEvent } from '@testing-library/react';
import { expect, test } from 'vitest';
import {
  bodiesTo,
  eventsMatching,
  openPage,
  type Phone,
  paramsOf,
  recordNavigation,
  responded,
  startPhone,
} from '../../../../../host/testing.tsx';

const ITEMS = 'POST /baby_registry/items/';
const SAMPLE = '/baby-registry/sample-registry?sample_type=on_the_go&page_source=home';
const SAVE = /^Add \d+ Products? to My/;
const ALL_ADDED = 'All products have been added.';

/**
 * The cards' checkboxes carry the product title as their label. The "All" box in the save bar has
 * none, so the filter leaves it out.
 */
const checks = (phone: Phone) =>
  phone
    .top()
    .getAllByRole('checkbox')
    .filter((box) => box.hasAttribute('aria-label'));
/**
 * Gives one inner array for each request, so `[0]?.[0]` is the first item of the first save.
 */
const sentItems = (phone: Phone) => bodiesTo(phone, ITEMS).map(({ br_items }) => br_items as Record<string, unknown>[]);

test('adds the chosen products in the order of choosing, once, and closes', async () => {
  const phone = await openPage('/baby-registry/quick-add?page_source=home');
  // Everything starts selected, so the number in the button's label is also the number of products
  // that can be added.
  const count = Number(/\d+/.exec((await phone.top().findByText(SAVE)).textContent));
  const calls = recordNavigation(phone.host);
  // Unselects everything, since the full selection is the starting state. The press after it lands
  // on the disabled button and must send nothing.
  await phone.press('All');
  await phone.press('0 items are selected');
  const [first, second] = checks(phone) as [HTMLElement, HTMLElement];
  // The second card is ticked before the first, so that the order of choosing differs from the
  // order on the screen.
  fireEvent.click(second);
  fireEvent.click(first);
  const button = phone.top().getByText('Add 2 Products to My Registry');
  fireEvent.click(button);
  // Pressed again while the first save is still running. The expected list below has one inner
  // array, so a second request would fail the test.
  fireEvent.click(button);
  await expect.poll(() => calls).toEqual([['popOrDismiss']]);

  // Finds the product behind a checkbox by its title, which the backend's goods and the label
  // share.
  const uuidOf = (box: HTMLElement) =>
    phone.backend.community.goods.find(({ title }) => title === box.getAttribute('aria-label'))?.goods_uuid;
  expect(sentItems(phone)).toMatchObject([
    [second, first].map((box) => ({ goods_uuid: uuidOf(box), item_type: 0, source: 'quick_add' })),
  ]);
  expect(phone.host.published).toContainEqual({ name: 'SHOW_BR_PROMO_DIALOG', data: { reason: 'quick_add' } });
  // The registry's id is taken from the request itself, so the events are checked against the
  // registry that was really added to.
  const source = { br_uuid: sentItems(phone)[0]?.[0]?.br_uuid, page_source: 'home' };
  expect(eventsMatching(phone, /registry_quick_add/)).toEqual([
    ['page_impression_nivo_registry_quick_add', source],
    ['button_click_nivo_registry_quick_add', { ...source, type: 'not all', number_value: count }],
    ['button_click_nivo_registry_quick_add', { ...source, type: 'save', is_recommended: false, number_value: 2 }],
  ]);
  expect(phone.eventsNamed('nivo_registry_quickadd_product_recomm')).toHaveLength(phone.backend.community.goods.length);
});

test('a wishlist’s sample has no footer, reports its sponsor, and keeps the selection after a failed save', async () => {
  const phone = await openPage(`${SAMPLE}&next_url=%2Fbaby-registry%2Flanding`, { account: 'other' });
  // The label includes the count, so finding the same text after the failure shows that the
  // selection is unchanged.
  const label = (await phone.top().findByText(/to My Wishlist$/)).textContent;
  const calls = recordNavigation(phone.host);
  phone.backend.fault(ITEMS, { rc: 1, message: 'Try later' });
  await phone.press(SAVE);
  await phone.top().findByText('Try later');
  await phone.top().findByText(label);
  expect(sentItems(phone)[0]?.[0]?.source).toBe('sample_on_the_go');
  expect(bodiesTo(phone, 'POST /baby_registry/ad_event')).toMatchObject([
    { goods_uuid: 'goods-featherweight-stroller', event_type: 'imp', placement: 'sample_list', extra: {} },
  ]);
  expect(phone.top().queryByText('Transfer and Manage')).toBeNull();
  // A failed save must leave the page open; the close button then causes the single navigation
  // call.
  expect(calls).toEqual([]);
  fireEvent.click(phone.top().getByLabelText('Close'));
  expect(calls).toEqual([['popOrDismiss']]);
  expect(phone.eventsNamed('button_click_nivo_registry_quick_add_sample')).toMatchObject([
    { type: 'save', is_recommended: true, target_type: 'on_the_go' },
    { type: 'back', page_source: 'home', target_type: 'on_the_go' },
  ]);
  const sample = { br_uuid: expect.any(String), page_source: 'home', target_type: 'on_the_go' };
  expect(paramsOf(phone, 'page_impression_nivo_registry_quick_add_sample')).toEqual([sample]);
  expect(paramsOf(phone, 'nivo_registry_sample_product_recomm')).toContainEqual({
    ...sample,
    tgt_uuid: 'goods-featherweight-stroller',
    group_name: 'travel',
  });
});

test('follows the registry: once another page has added everything, a tick opens the item', async () => {
  const phone = await openPage(SAMPLE);
  await phone.top().findByText(SAVE);
  // Opens on top of the sample page. Its save adds the products and closes it, which brings the
  // sample page back to the front with nothing left to add.
  await phone.open('/baby-registry/quick-add');
  await phone.press(SAVE);
  await phone.top().findByText(ALL_ADDED);
  const calls = recordNavigation(phone.host);
  fireEvent.click(checks(phone)[0] as HTMLElement);
  expect(calls[0]?.[1]).toMatch(/^\/baby-registry\/edit-registry-item\?br_item_uuid=.+&page_source=quick_add_sample$/);
});

test('a save that ends under another page closes quick add only when it is in front again', async () => {
  const phone = await openPage('/baby-registry/quick-add');
  // Keeps the save unanswered until `release` is called, which leaves time to put another page in
  // front.
  const release = phone.backend.hold(ITEMS);
  await phone.press(SAVE);
  await phone.open('/debug/navigation-bar');
  const calls = recordNavigation(phone.host);
  await act(async () => release());
  await responded(phone);
  expect(calls).toEqual([]);
});

test('a running or failed load never claims that everything has been added', async () => {
  const phone = await startPhone();
  const endpoint = 'GET /baby_registry/quick_add';
  phone.backend.fault(endpoint, { rc: 1, message: 'Try later' });
  // The fault and the hold are both set before the page opens: first the load hangs, and after
  // `release` it fails.
  const release = phone.backend.hold(endpoint);
  await phone.open('/baby-registry/quick-add');
  await phone.top().findByText('Skip');
  expect(phone.top().queryByText(ALL_ADDED)).toBeNull();
  release();
  await phone.top().findByText('Try later');
  expect(phone.top().queryByText(ALL_ADDED)).toBeNull();
  // Clears the fault, so that the reload gets a normal answer.
  phone.backend.fault(endpoint, null);
  await phone.press('Reload');
  await phone.top().findByText(SAVE);
});
