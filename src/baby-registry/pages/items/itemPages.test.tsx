/*
 * Tests the item and category pages from the outside, on a simulated phone with its own backend,
 * after one test of the price functions alone. A test pushes a page, waits for a text that proves
 * its data is there, presses and types, and then compares the requests, navigation calls or logged
 * events. Order matters: faults, holds and recorders must be in place before the press they
 * concern, and requests are read only after the page has closed or the backend has responded.
 */
import { act, fireEvent } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import type { BRCategory, GoodsItem } from '#baby-registry/data/records.ts';
import type { RegistryTables } from '../../../../backend/data/registry.ts';
import {
  advance,
  bodiesTo,
  eventsMatching,
  fakeTimers,
  type Phone,
  pageClosed,
  paramsOf,
  pushPage,
  recordNavigation,
  responded,
  typeInto,
} from '../../../../host/testing.tsx';
import { cutToCents, openingPrice, priceEntries } from './itemPrices.ts';

const ITEM = 'br-of-101-item-1';
const EDIT = `/baby-registry/edit-registry-item?br_item_uuid=${ITEM}`;

const requests = ({ backend }: Phone, method: string) =>
  backend.requests.filter((request) => request.method === method);
/**
 * Finds the backend's own name for an endpoint, as `fault`, `hold` and `bodiesTo` expect it. The
 * cast hides a pattern without a match, which would give undefined.
 */
const endpoint = ({ backend }: Phone, pattern: RegExp) =>
  backend.endpoints.find((name) => pattern.test(name)) as string;

test('prices lose no cent, and a typed price replaces the offers only when adding', () => {
  // Offers hold their price in millionths, so 25.5 becomes 25500000. The zero and the repeated
  // 25.5 are there on purpose: neither may show up in the range, which runs from 19.99 to 25.50.
  const offers = [25.5, 19.99, 25.5, 0, 21].map((price) => ({ price: price * 1e6, currency_symbol: '€' }) as GoodsItem);
  const shown = (...args: Parameters<typeof priceEntries>) =>
    priceEntries(...args).map(({ symbol, parts }) => symbol + (parts?.join('.') ?? ''));
  // Cents are cut, not rounded: 19.999 gives 19.99. The 0.29 catches plain truncation, because
  // 0.29 * 100 is slightly less than 29 in floating point and would end as 0.28. No zero is added
  // to 12.5.
  expect([19.99, 19.999, 12.5, 0.29].map(cutToCents)).toEqual(['19.99', '19.99', '12.5', '0.29']);
  expect(openingPrice(offers, '')).toBe('19.99');
  expect(shown(offers, '7', false)).toEqual(['€19.99', '€25.50']);
  expect(shown(offers, '7', true)).toEqual(['$7.00']);
  // A lone point is no number, so the entry has a symbol but no parts.
  expect(shown([], '.', true)).toEqual(['$']);
});

test('a failed "Save" keeps the page and the changes; the back control saves and closes once', async () => {
  const phone = await pushPage(EDIT);
  await phone.top().findByText('Buying options');
  await responded(phone);
  const put = endpoint(phone, /^PUT .*item\//);
  phone.backend.fault(put, { rc: 1, message: 'Not now.' });
  await phone.pressLabel('More');
  await phone.press('Must Have');
  typeInto(phone.top().getByPlaceholderText(/^Optional/), 'Any colour');
  await phone.press('Save');
  await phone.top().findByText('Not now.');
  phone.backend.fault(put, null);

  // Opens another page on top and closes it again, so the unsaved changes must also survive the
  // return to this page.
  await phone.open('/debug/navigation-bar');
  await act(async () => phone.host.close());
  await phone.pressLabel('Back');
  await responded(phone);
  expect(phone.host.containers).toHaveLength(1);
  const item = { br_item: { uuid: ITEM, quantity: 3, must_have: 1, note: 'Any colour' } };
  // The first body belongs to the failed "Save" and the second to the back control. They are
  // equal, so the failure lost none of the changes.
  expect(bodiesTo(phone, put)).toMatchObject([item, item]);
});

test('nothing is saved before the stored item is there', async () => {
  // The answer to the GET is held back, so the presses below meet a page that has no stored item
  // yet.
  const phone = await pushPage(
    '/baby-registry/edit-registry-item?br_item_uuid=later',
    {},
    (before) => void before.backend.hold(endpoint(before, /^GET .*item\/:/)),
  );
  await phone.pressLabel('More');
  await phone.press('Save');
  await phone.pressLabel('Back');
  await pageClosed(phone);
  expect(requests(phone, 'PUT')).toEqual([]);
});

test('adds a product to General with the typed price, once for a double tap', async () => {
  const phone = await pushPage(
    '/baby-registry/add-registry-item?goods_uuid=goods-trail-stroller&goods_item_uuid=other',
  );
  await phone.top().findByText('General');
  fireEvent.click(phone.top().getAllByText('$')[0] as Element);
  const field = await phone.top().findByPlaceholderText('Enter price');
  typeInto(field, '19.999');
  fireEvent.keyDown(field, { key: 'Enter' });
  // Two clicks without a wait between them: the second arrives before the first request can have
  // been answered, and still only one POST may follow.
  fireEvent.click(phone.top().getByText('Add'));
  fireEvent.click(phone.top().getByText('Add'));
  await pageClosed(phone);
  expect(bodiesTo(phone, endpoint(phone, /^POST .*item\/$/)).map(({ br_item }) => br_item)).toEqual([
    {
      br_uuid: 'br-of-101',
      goods_uuid: 'goods-trail-stroller',
      category_uuid: expect.stringContaining('general'),
      init_price: '19.99',
      item_type: 0,
      must_have: 0,
      quantity: 1,
      source: 'normal',
    },
  ]);
});

// The return key and "Done" pass the price on in different forms, hence the expected text in each
// row; the page shows $12.50 for both.
test.each([
  ['ios', 'the return key', '12.5'],
  ['android', '"Done"', '12.50'],
] as const)('on %s, a price typed with a comma keeps its cents after %s', async (phoneType, _how, price) => {
  const phone = await pushPage('/baby-registry/add-registry-item?goods_uuid=goods-trail-stroller', {
    phone: phoneType,
  });
  await phone.top().findByText('General');
  fireEvent.click(phone.top().getAllByText('$')[0] as Element);
  const field = await phone.top().findByPlaceholderText('Enter price');
  typeInto(field, '12,50');
  if (phoneType === 'ios') fireEvent.keyDown(field, { key: 'Enter' });
  else await phone.press('Done');
  // Only the whole part is the element's own text; the symbol and the cents are nested elements,
  // which `textContent` joins again.
  expect((await phone.top().findByText('12')).textContent).toBe('$12.50');
  fireEvent.click(phone.top().getAllByText('Add')[0] as Element);
  await pageClosed(phone);
  expect(bodiesTo(phone, endpoint(phone, /^POST .*item\/$/))).toMatchObject([{ br_item: { init_price: price } }]);
});

test('an item without a quantity is wanted once, and leaving its page changes nothing', async () => {
  const phone = await pushPage(EDIT, {}, ({ backend }) => {
    // Changes the backend's table before the page loads, so the item arrives with no quantity. The
    // stepper shows 1, but that default must not count as a change.
    const { br_items } = backend.community.registries.get('101') as RegistryTables;
    Object.assign(br_items[ITEM] as object, { quantity: null });
  });
  await phone.top().findByText('Buying options');
  expect(phone.top().getByLabelText('Fewer').nextSibling?.textContent).toBe('1');
  await phone.pressLabel('Back');
  await pageClosed(phone);
  expect(requests(phone, 'PUT')).toEqual([]);
});

test('a product is not added again by a press on the closing page', async () => {
  const phone = await pushPage('/baby-registry/add-registry-item?goods_uuid=goods-trail-stroller');
  // With navigation recorded, the page stays on screen after `popOrDismiss`, which leaves time to
  // press its controls again.
  const calls = recordNavigation(phone.host);
  await phone.press('Add');
  await expect.poll(() => calls).toEqual([['popOrDismiss']]);
  await phone.press('Add');
  await phone.pressLabel('Back');
  await responded(phone);
  expect(bodiesTo(phone, endpoint(phone, /^POST .*item\/$/))).toHaveLength(1);
});

test('an offer opens its store, and the rest of the buying options the product', async () => {
  const phone = await pushPage(`${EDIT}&page_source=home`);
  await phone.top().findByText('Buying options');
  await responded(phone);
  const calls = recordNavigation(phone.host);
  await phone.press('Buy at Amazon');
  await expect.poll(() => phone.host.opened).toEqual([expect.stringContaining('=br-edit-br-item-page__buy-btn')]);
  // The offer's press must not reach the surrounding block, which would open the product's page as
  // well.
  expect(calls).toEqual([]);
  await phone.press('View product detail');
  await phone.press('Must Have');

  const [br_uuid, page_source] = ['br-of-101', 'nivo_registry_edit_page'];
  const tgt_uuid = 'goods-linden-convertible-cot';
  expect(calls.map((call) => call.slice(1, 3))).toMatchObject([
    [`/daily_essential/products/${tgt_uuid}`, { pageSource: page_source, logInfo: { page_source } }],
  ]);
  // The impression carries the source from the page's address, "home", while the later events name
  // the edit page itself as theirs.
  expect(eventsMatching(phone, /edit_item|buy_link|must_have/)).toEqual([
    ['page_impression_nivo_registry_edit_item', { br_uuid, page_source: 'home' }],
    [
      'button_click_product_recom_buy_link_select',
      { br_uuid, page_source, type: 2, entity_uuid: 'offer-linden-convertible-cot-2', tgt_uuid },
    ],
    ['nivo_registry_must_have', { br_uuid, page_source, tgt_uuid: ITEM, category: expect.stringContaining('nursery') }],
  ]);
});

test('removing a bought item asks a second time, and then forces', async () => {
  const phone = await pushPage(EDIT);
  await phone.press('Remove from registry');
  await phone.press('Remove');
  await responded(phone);
  await phone.press('Remove');
  await pageClosed(phone);
  // The first request goes out unforced, and only the second confirmation sends the forced one.
  expect(requests(phone, 'DELETE').map(({ path }) => /force_remove=(\w+)/.exec(path)?.[1])).toEqual(['0', '1']);
});

test('a deleted category is sent with its time and its ordinal, after the question on leaving', async () => {
  const phone = await pushPage('/baby-registry/edit-categories');
  fireEvent.click((await phone.top().findAllByText('Delete'))[0] as Element);
  await phone.press('Delete');
  await phone.pressLabel('Back');
  await phone.press('Yes, save my changes');
  await pageClosed(phone);
  const sent: { name: string; ordinal: number; time_removed: number }[] = bodiesTo(
    phone,
    endpoint(phone, /^PUT .*categories/),
  )[0].br_categories;
  // The keys of the array are 0, 1, 2 and so on, so each ordinal must equal its position in the
  // sent list, the deleted category included.
  expect(sent.map(({ ordinal }) => ordinal)).toEqual([...sent.keys()]);
  expect(paramsOf(phone, 'button_click_nivo_registry_edit_category_delete')).toEqual(
    sent.filter(({ time_removed }) => time_removed > 0).map(({ name }) => ({ br_uuid: 'br-of-101', category: name })),
  );
  expect(sent.filter(({ time_removed }) => time_removed > 0)).toHaveLength(1);
});

// A row is 43 points high, so 90 points move it by two places. A drag of 0 points picks the row up
// and drops it where it was, which counts as no change and raises no question.
test.each([
  [0, 'closes at once'],
  [90, 'asks first'],
])('after a row was dragged %i points, the back control %s', async (distance) => {
  const phone = await pushPage('/baby-registry/edit-categories');
  const row = (await phone.top().findAllByText(/\(\d+\)$/))[0] as Element;
  fakeTimers();
  fireEvent.mouseDown(row, { clientX: 50, clientY: 100 });
  // The press has to last the full 400 ms before the finger moves; an earlier move of more than 8
  // points would cancel the long press.
  await advance(400);
  vi.useRealTimers();
  fireEvent.mouseMove(row, { clientX: 50, clientY: 100 + distance, buttons: 1 });
  fireEvent.mouseUp(row, { clientX: 50, clientY: 100 + distance });
  await phone.pressLabel('Back');
  if (distance) await phone.press('No, please discard');
  await pageClosed(phone);
  expect(requests(phone, 'PUT')).toEqual([]);
});

test('a row that is held near the edge scrolls the list, and goes further than the finger', async () => {
  const phone = await pushPage('/baby-registry/edit-categories', {}, ({ backend }) => {
    const { br_categories } = backend.community.registries.get('101') as RegistryTables;
    const [first] = Object.values(br_categories) as [BRCategory];
    // Adds 40 rows, which leaves 39 of them, or 1677 points, below "More 20".
    for (let ordinal = 20; ordinal < 60; ordinal += 1) {
      br_categories[`more-${ordinal}`] = { ...first, uuid: `more-${ordinal}`, name: `More ${ordinal}`, ordinal };
    }
  });
  const row = await phone.top().findByText('More 20');
  fakeTimers();
  fireEvent.mouseDown(row, { clientX: 50, clientY: 100 });
  await advance(400);
  fireEvent.mouseMove(row, { clientX: 50, clientY: 900, buttons: 1 });
  // The finger moves 800 points, less than 19 rows, so it cannot reach the end alone. In 4000 ms
  // there are about 250 frames of 16 ms, and at 6 points each the list can add some 1500 points,
  // enough to bring the row to the last place.
  await advance(4000);
  fireEvent.mouseUp(row, { clientX: 50, clientY: 900 });
  vi.useRealTimers();
  await phone.press('Save');
  await pageClosed(phone);
  const [{ br_categories }] = bodiesTo(phone, endpoint(phone, /^PUT .*categories/));
  expect(br_categories.at(-1).name).toBe('More 20');
});
