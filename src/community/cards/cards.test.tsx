/*
 * Runs the community cards against a simulated phone and backend, and checks what they show,
 * request, log and open. Most tests mount their cards through showCards, which loads the modules,
 * signs in an account and returns the phone's helpers. Faults and holds on the backend decide
 * which answers fail or wait, so they have to be set before the step that sends the request.
 */
import { act, fireEvent, render } from '@testing-library/react';
import type { ReactElement } from 'react';
import { expect, test, vi } from 'vitest';
import type { GoodsItemRecord, GoodsRecord } from '#api/records.ts';
import type { Backend } from '../../../backend/index.ts';
import type { HostSettings } from '../../../host/modules/StandInHost.ts';
import {
  eventsOf,
  openCell,
  openTopic,
  recordNavigation,
  requestsTo,
  responded,
  runOnPhone,
  startPhone,
} from '../../../host/testing.tsx';
import { GoodsChannelIcons } from './GoodsChannelIcons.tsx';

const ADD = 'POST /baby_registry/item/';
const BATCHES = ['POST /goods/by_guid_list', 'POST /br/lurker/br_list'];

/**
 * Imported on call and not at the top, so that a test can start its phone first.
 */
const loadCards = async () => ({
  ...(await import('./BRStoryCard.tsx')),
  ...(await import('./GoodsElementCard.tsx')),
  ...(await import('./GoodsElementContainerCard.tsx')),
});
type Cards = Awaited<ReturnType<typeof loadCards>>;

/** Guests have no registry, members do. */
async function showCards(
  ui: (cards: Cards, backend: Backend) => ReactElement,
  account: HostSettings['account'] = 'member',
) {
  // The builder gets the backend as well, so a test can set faults before the cards mount and send
  // their requests.
  const phone = await openCell(async ({ backend }) => ui(await loadCards(), backend), {
    phone: 'android',
    app: 'brinet',
    account,
  });
  return {
    ...phone,
    /** The logged events, without the params that every event carries. */
    logged: () => eventsOf(phone).map(([name, { open_source, ...params }]) => [name, params]),
  };
}

/**
 * Prices are in micro units: 12_000_000 reads as $12 on the card. The offers all belong to the
 * product cot, so only id and price tell them apart.
 */
const offer = (goods_item_uuid: string, price?: number): GoodsItemRecord => ({
  goods_item_uuid,
  goods_uuid: 'cot',
  channel_type: 2,
  price,
  trackable_affiliate_link: 'https://go.nivo.example/to',
});
const cot: GoodsRecord = { goods_uuid: 'cot', title: '<i>Cot</i>', goods_items: [offer('a', 12_000_000)] };

/**
 * Four look-ups of two kinds: one known and one missing id for products, and the same for
 * registries.
 */
const fourCards = ({ GoodsElementContainerCard, BRStoryCard }: Cards) => (
  <>
    <GoodsElementContainerCard goodsUuid="goods-trail-stroller" />
    <GoodsElementContainerCard goodsUuid="gone" />
    <BRStoryCard registry="br-of-102" />
    <BRStoryCard registry="gone" />
  </>
);

test('cards of one batch share a request, and one message when it fails', async () => {
  const { host, backend, top } = await showCards((cards, service) => {
    for (const endpoint of BATCHES) service.fault(endpoint, 'offline');
    return fourCards(cards);
  });
  expect(await top().findAllByText('Product not available')).toHaveLength(2);
  expect(await top().findAllByText('Baby Registry not available')).toHaveLength(2);
  expect(backend.requests).toHaveLength(2);
  // One message per failed batch, not per card. Sorted, so the order in which the two batches fail
  // does not matter.
  expect(host.messages.toSorted()).toEqual(['Failed to load baby registry', 'Failed to load goods']);
});

test('when a guest signs up over a page that she writes in, its cards are looked up for her', async () => {
  const phone = await startPhone({ app: 'brinet', account: 'guest' });
  const cards = await loadCards();
  const { registerRouters } = await import('#app/routes.ts');
  registerRouters([{ path: '/writing', pageName: 'writing', keepsWriting: true, render: () => fourCards(cards) }]);
  // Only the first request to each endpoint is held, so the ones sent again after the sign-up are
  // not.
  const releases = BATCHES.map((endpoint) => phone.backend.hold(endpoint, { once: true }));
  await phone.open('/writing');
  // Both guest requests must be under way before the sign-up; otherwise the test would not cover
  // answers that arrive too late.
  await expect.poll(() => BATCHES.map((endpoint) => requestsTo(phone, endpoint).length)).toEqual([1, 1]);
  await act(async () => phone.host.signIn('member'));
  for (const release of releases) release();
  await phone.top().findByText('Trail stroller');
  await phone.top().findByText('Ines’s Baby Registry');
  // The sign-up made the guest's look-ups outdated, and whatever comes back for them is dropped
  // without a message.
  expect(phone.host.messages).toEqual([]);
});

test('without a network, a product card outlasts the sign-up of a guest, but not the next member’s', async () => {
  const phone = await openTopic('The hospital bag list', { account: 'guest' });
  await phone.top().findByText('Tuck-in sleep sack');
  // Set only after the guest has seen the product, so the failure hits the look-up that the
  // sign-up repeats.
  phone.backend.fault('POST /goods/by_guid_list', 'offline');
  await act(async () => phone.host.signIn('member'));
  // Without this wait, the check could pass simply because the failed answer has not arrived yet.
  await responded(phone);
  phone.top().getByText('Tuck-in sleep sack');
  expect(phone.host.messages).toEqual([]);
  await act(async () => phone.host.signIn('other'));
  await phone.top().findByText('Product not available');
});

test('a card shows what was found, or that it is gone', async () => {
  const { host, top } = await showCards(fourCards);
  for (const text of [
    'Trail stroller',
    'Product not available',
    'Ines’s Baby Registry',
    'Baby Registry not available',
  ]) {
    await top().findByText(text);
  }
  // An unknown id is an answer without a record and no failure, so nothing is reported.
  expect(host.messages).toEqual([]);
});

test('a card without an id does not wait for a record', async () => {
  const { top } = await showCards(({ GoodsElementContainerCard }) => <GoodsElementContainerCard goodsUuid="" />);
  expect(await top().findByText('Product not available')).toBeTruthy();
});

test('a registry card leads to gifts, and users without a registry to their own', async () => {
  const { host, top, press, logged } = await showCards(
    ({ BRStoryCard }) => <BRStoryCard registry={{ uuid: 'br', title: 'Ours' }} topicId={7} replyId={8} />,
    'guest',
  );
  const calls = recordNavigation(host);
  await press('SEND GIFTS');
  await press('GET YOURS');
  expect(calls.map(([, url]) => url)).toEqual([
    '/baby-registry/buy-gift?br_uuid=br&topic_id=7&reply_id=8&page_source=community-gift_cell-page_',
    'https://registry.nivo.example',
  ]);
  expect(logged()).toEqual([
    ['btn_clk_br_story_card_buy_gift_for', { br_uuid: 'br' }],
    ['btn_clk_br_story_card_create_my_own', {}],
  ]);
  await act(async () => host.signIn('member'));
  await vi.waitFor(() => expect(top().queryByText('GET YOURS')).toBeNull());
});

test('GET opens the only store, or offers the stores', async () => {
  const manyStores = { ...cot, goods_items: [offer('a', 12_000_000), offer('b', 9_500_000)] };
  const { host, top, logged } = await showCards(
    ({ GoodsElementCard }) => (
      <>
        <GoodsElementCard goods={cot} showLowerSection />
        <GoodsElementCard goods={manyStores} showLowerSection pageSource="here" />
      </>
    ),
    'guest',
  );
  // The second card shows the lower of its two prices, 9_500_000 as $9.50, with a plus after it.
  expect(['$12', '$9.50+'].map((price) => top().queryAllByText(price).length)).toEqual([1, 1]);
  const [getOne, getAny] = top().getAllByText('GET') as [HTMLElement, HTMLElement];
  fireEvent.click(getOne);
  const link = expect.stringMatching(/^https:\/\/go\.nivo\.example\/to\?.*goods_item_uuid=a/);
  await vi.waitFor(() => expect(host.opened).toEqual([link]));
  fireEvent.click(getAny);
  await top().findByLabelText('Close');
  // Still the one link from before: the second GET offered the stores and opened none.
  expect(host.opened).toHaveLength(1);
  const [event, page_type] = ['button_click_product_recom_add_to_cart', 'cell-page'];
  // With several stores there is no single item to log, so type is empty and entity_uuid is
  // absent.
  expect(logged().slice(0, 2)).toEqual([
    [event, { page_source: 'goods_element_card', page_type, type: 2, entity_uuid: 'a', tgt_uuid: 'cot' }],
    [event, { page_source: 'here', page_type, type: '', tgt_uuid: 'cot' }],
  ]);
});

test('ADD turns to ADDED with the store, and then opens the item', async () => {
  const { host, backend, top, press } = await showCards(({ GoodsElementCard }) => (
    <GoodsElementCard goods={cot} showLowerSection pageSource="here" />
  ));
  const calls = recordNavigation(host);
  const sentItems = () =>
    backend.requests.filter(({ path }) => path.endsWith('/item/')).map(({ sent }) => JSON.parse(sent).br_item);
  backend.fault(ADD, { rc: 5, message: 'The registry is full.' });
  await press('ADD');
  await top().findByText('The registry is full.');

  // Null lifts the fault, and the hold then keeps the request open so that the button stays in its
  // adding state.
  backend.fault(ADD, null);
  const release = backend.hold(ADD);
  await press('ADD');
  // A press while adding must not send another item; the list below expects just the failed add
  // and the successful one.
  fireEvent.click(top().getByLabelText('Adding'));
  release();
  await top().findByText('ADDED');
  expect(sentItems()).toMatchObject([{ goods_uuid: 'cot', item_type: 0 }, {}]);
  expect(calls).toEqual([]);
  await press('ADDED');
  expect(calls[0]?.[1]).toMatch(/^\/baby-registry\/edit-registry-item\?br_item_uuid=item-\d+&page_source=here$/);
});

test('every third add also invites to share the registry', async () => {
  const { backend, top, press } = await showCards(
    ({ GoodsElementCard }) => <GoodsElementCard goods={cot} showLowerSection />,
    'newcomer',
  );
  const { Modal } = await import('#components/modal/Modal.tsx');
  const { reduxStore } = await import('#app/store.ts');
  const { addEntities } = await import('#baby-registry/data/entitiesV2Slice.ts');
  const { updateShareBrPromoCount } = await import('#baby-registry/data/shareBrPromo.ts');
  const showModal = vi.spyOn(Modal, 'showModal').mockImplementation(() => {});
  // Each add fails, which brings ADD back and lets one button be pressed three times.
  backend.fault(ADD, { rc: 5 });
  const add = async () => {
    await press('ADD');
    await top().findByText('ADD');
    // The total so far, not the calls of this press: 0, 1, 1 means that only the second press
    // invited.
    return showModal.mock.calls.length;
  };
  expect(await add()).toBe(0);
  const lamp = { uuid: 'i', goods_uuid: 'lamp', br_uuid: 'br', time_created: 1, time_modified: 1, time_removed: 0 };
  act(() => void reduxStore.dispatch(addEntities({ key: 'br_items', entities: { i: lamp } })));
  expect(await add()).toBe(1);
  const params = { pageSource: 'goods_element_card', reason: 'add_item' };
  expect(showModal).toHaveBeenCalledWith(expect.anything(), 'br-share-br-promo-page', params);
  act(() => void reduxStore.dispatch(updateShareBrPromoCount({ countAddBrItemAction: 1 })));
  expect(await add()).toBe(1);
});

// A single item of channel type 1 takes the full 32. Five offers are cut to four, each counted as
// 32 - 5 = 27, which makes 108.
test.each([
  [[{ ...offer('a'), channel_type: 1 }], 1, '32px'],
  [['a', 'b', 'c', 'd', 'e'].map((uuid) => offer(uuid)), 4, `${4 * 27}px`],
])('the icons of stores', (goodsItems, count, width) => {
  runOnPhone();
  const { container } = render(<GoodsChannelIcons goodsItems={goodsItems} />);
  const row = container.firstElementChild as HTMLElement;
  expect([row.childElementCount, row.style.width]).toEqual([count, width]);
});
