/*
 * Opens pages that offer products on a simulated phone and checks how their add buttons treat the
 * registry. openFirst prepares the account's data, opens a page and waits for it; the tests then
 * press buttons found by their wording and compare the requests sent and the pages opened. The
 * outcome depends on the account: a member is led to the existing item, a newcomer gets a registry
 * first, and a guest causes no registry request.
 */
import { fireEvent, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import type { LaunchProps } from '#native-modules/host.ts';
import { stores } from '../../../backend/data/goods.ts';
import { makeItem, productsOf } from '../../../backend/data/registry.ts';
import type { AccountName } from '../../../host/modules/accounts.ts';
import { bodiesTo, loaded, queriesTo, recordNavigation, responded, startPhone } from '../../../host/testing.tsx';

const REGISTRY = 'GET /baby_registry/my_registry';
const ADD = 'POST /baby_registry/item/';

const GET = /^(Get|GET)( IT)?$/;
/**
 * The anchors make the pattern match the whole wording, so "Added" is not taken for an offer to
 * add.
 */
const OFFERS_ADD = /^(Add|ADD)( to (Registry|Wishlist))?$/;
const ADDED = /^(Added|ADDED)$/;

/** Opens the page as the first one. Every product is on the member's registry. */
async function openFirst(account: AccountName, url: string, props?: LaunchProps) {
  const phone = await startPhone({ account });
  const { community } = phone.backend;
  // Without this registry the loop below runs over an empty list and nothing is seeded. Seeding
  // comes before the page opens, so the page's first lookup already finds the items.
  const tables = community.registries.get('101');
  for (const product of tables ? productsOf(community) : []) {
    const item = makeItem(tables as NonNullable<typeof tables>, {}, product);
    Object.assign(tables?.br_items ?? {}, { [item.uuid]: item });
  }
  await phone.open(url.replace('TOPIC', String(community.topicNamed('One present for a friend').id)), props);
  await responded(phone);
  await loaded(phone);
  const buttons = (name: RegExp) => [...phone.top().queryAllByText(name), ...phone.top().queryAllByLabelText(name)];
  // Recording starts once the page has loaded, so opened[0] is the first navigation the test
  // itself causes.
  return { ...phone, buttons, opened: recordNavigation(phone.host) };
}

test.each<[url: string, props?: LaunchProps]>([
  ['/offers'],
  ['/daily_essential/tags/travel'],
  ['/daily_essential/weekly-report?report_type=osma'],
  ['/daily_essential/products/goods-trail-stroller'],
  ['/baby-registry/category-popular'],
  ['/baby-registry/store', { store: stores.find(({ name }) => name === 'Target') }],
  ['/community/topic/TOPIC'],
])('%s, opened first, knows what is on the registry, and a tap adds a product once', async (url, props) => {
  const owner = await openFirst('member', url, props);
  expect([owner.buttons(OFFERS_ADD).length, owner.buttons(ADDED).length > 0]).toEqual([0, true]);
  fireEvent.click(owner.buttons(ADDED)[0] as HTMLElement);
  await waitFor(() => expect(owner.opened[0]?.[1]).toContain('/edit-registry-item?br_item_uuid='));
  // The member's single lookup must not create a registry, and pressing a product that is already
  // there sends no add request.
  expect([queriesTo(owner, REGISTRY), bodiesTo(owner, ADD)]).toEqual([[{ create_br_if_not_exist: '0' }], []]);

  const newcomer = await openFirst('newcomer', url, props);
  expect(newcomer.buttons(ADDED)).toEqual([]);
  const [add] = newcomer.buttons(OFFERS_ADD) as [HTMLElement];
  // Both taps come before any reply is awaited, yet a single add request is expected below.
  for (const _tap of [1, 2]) fireEvent.click(add);
  await waitFor(() => expect(newcomer.buttons(ADDED).length).toBeGreaterThan(0));
  expect(bodiesTo(newcomer, ADD)).toMatchObject([{ br_item: { br_uuid: expect.stringMatching(/./) } }]);
  // The lookup with '0' leaves a newcomer without a registry; the one with '1' creates it when a
  // product is added.
  expect(queriesTo(newcomer, REGISTRY)).toEqual([{ create_br_if_not_exist: '0' }, { create_br_if_not_exist: '1' }]);

  const guest = await openFirst('guest', url, props);
  for (const button of [...guest.buttons(GET), ...guest.buttons(OFFERS_ADD)]) fireEvent.click(button);
  await responded(guest);
  expect([guest.buttons(ADDED), queriesTo(guest, REGISTRY), bodiesTo(guest, ADD)]).toEqual([[], [], []]);
});

test('a newcomer who adds two products at once gets one registry', async () => {
  const phone = await openFirst('newcomer', '/daily_essential/tags/travel');
  // The presses follow each other without waiting, so both adds have to share one creating
  // request, the single '1' below.
  for (const button of phone.buttons(OFFERS_ADD).slice(0, 2)) fireEvent.click(button);
  await waitFor(() => expect(phone.buttons(ADDED)).toHaveLength(2));
  expect(queriesTo(phone, REGISTRY)).toEqual([{ create_br_if_not_exist: '0' }, { create_br_if_not_exist: '1' }]);
});

test('when a newcomer’s registry cannot be created, a toast says so and nothing is added', async () => {
  const phone = await openFirst('newcomer', '/daily_essential/tags/travel');
  // Set after the page has opened, so the first lookup is unaffected and the request that would
  // create the registry is refused.
  phone.backend.fault(REGISTRY, { rc: 5, message: 'Busy' });
  fireEvent.click(phone.buttons(OFFERS_ADD)[0] as HTMLElement);
  await phone.top().findByText('Busy');
  expect([bodiesTo(phone, ADD), phone.buttons(ADDED)]).toEqual([[], []]);
});
