import { act, fireEvent, render, screen } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { beforeEach, expect, test, vi } from 'vitest';
import { recordNavigation, runOnPhone } from '../../../host/testing';
import type { GoodsItemRecord, GoodsRecord } from '../../api/records';
import { buildStore, reduxStore } from '../../app/ConfigureStore';
import { updateCurrentUser } from '../../app/slices/currentUser';
import { addEntities } from '../../baby-registry/data/entitiesV2Slice';
import { updateShareBrPromoCount } from '../../baby-registry/data/shareBrPromo';
import { Modal } from '../../components/modal/Modal';
import { PRODUCT_GET_BOTTOM_SHEET, SHARE_BR_PROMO_DIALOG } from '../../components/modal/ModalRegister';
import { NivoToast } from '../../components/toast/NivoToast';
import { BRStoryCard } from './BRStoryCard';
import { GoodsChannelIcons } from './GoodsChannelIcons';
import { GoodsElementCard } from './GoodsElementCard';
import { GoodsElementContainerCard } from './GoodsElementContainerCard';

const network = vi.fn<(url: string, init: RequestInit) => Promise<Response>>();
let host = runOnPhone();

beforeEach(async () => {
  localStorage.clear();
  vi.stubGlobal('fetch', network);
  network.mockReset().mockRejectedValue(new TypeError('offline'));
  host = runOnPhone({ phone: 'android', app: 'brinet' });
  buildStore();
  await vi.waitFor(() => expect(reduxStore.getState().currentUser?.id).toBeTruthy());
});

const settle = () => act(async () => void (await new Promise((resolve) => setTimeout(resolve, 30))));
const show = async (cards: ReactNode) => {
  render(<Provider store={reduxStore}>{cards}</Provider>);
  await settle();
};
const press = async (text: string) => {
  fireEvent.click(screen.getByText(text));
  await settle();
};
/** What was logged, without what every event carries. */
const logged = () => host.events.map(({ name, params: { rn_version, open_source, ...params } }) => [name, params]);
const signIn = (has_registry_feature: boolean) =>
  act(() => void reduxStore.dispatch(updateCurrentUser({ has_registry_feature })));

const offer = (goods_item_uuid: string, price?: number): GoodsItemRecord => ({
  goods_item_uuid,
  goods_uuid: 'cot',
  channel_type: 2,
  price,
  trackable_affiliate_link: 'https://go.nivo.example/to',
});
const cot: GoodsRecord = { goods_uuid: 'cot', title: 'Cot', goods_items: [offer('a', 12_000_000)] };
const item = (uuid: string, goods_uuid: string) => ({
  [uuid]: { uuid, goods_uuid, br_uuid: 'br', category_uuid: 'c', time_created: 1, time_modified: 1, time_removed: 0 },
});

test('cards of one batch share a request, and one message when it fails', async () => {
  const cards = ['cot', 'gone'].map((uuid) => <GoodsElementContainerCard key={uuid} goodsUuid={uuid} />);
  const registries = ['br', 'gone'].map((uuid) => <BRStoryCard key={uuid} registry={uuid} />);
  await show([cards, registries]);
  expect(network).toHaveBeenCalledTimes(2);
  expect(host.messages.toSorted()).toEqual(['Failed to load baby registry', 'Failed to load goods']);
  expect(screen.getAllByText('Product not available')).toHaveLength(2);
  expect(screen.getAllByText('Baby Registry not available')).toHaveLength(2);
});

test('a card shows what was found, or that it is gone', async () => {
  network.mockImplementation(async (url) =>
    Response.json(
      url.includes('by_guid_list')
        ? { rc: 0, data: { goods_list: [cot] } }
        : { rc: 0, br_card_list: [{ uuid: 'br', owner_name: 'Ann', count_item_purchased: 3, count_item_added: 12 }] },
    ),
  );
  const cards = ['cot', 'gone'].map((uuid) => <GoodsElementContainerCard key={uuid} goodsUuid={uuid} />);
  const registries = ['br', 'gone'].map((uuid) => <BRStoryCard key={uuid} registry={uuid} />);
  await show([cards, registries]);
  for (const text of ['Cot', 'Product not available', 'Ann’s Baby Registry', 'Baby Registry not available', '3/12']) {
    await screen.findByText(text);
  }
  expect(host.messages).toEqual([]);
});

test('a registry card leads to gifts, and users without a registry to their own', async () => {
  const calls = recordNavigation(host);
  signIn(false);
  await show(<BRStoryCard registry={{ uuid: 'br', title: 'Ours' }} topicId={7} replyId={8} />);
  await press('SEND GIFTS');
  await press('GET YOURS');
  expect(calls.map(([, url]) => url)).toEqual([
    '/baby-registry/buy-gift?br_uuid=br&topic_id=7&reply_id=8&page_source=community-gift__',
    'https://registry.nivo.example',
  ]);
  expect(logged()).toEqual([
    ['btn_clk_br_story_card_buy_gift_for', { br_uuid: 'br' }],
    ['btn_clk_br_story_card_create_my_own', {}],
  ]);
  signIn(true);
  expect(screen.queryByText('GET YOURS')).toBeNull();
});

test('GET opens the only store, or offers the stores', async () => {
  network.mockImplementation(async () => Response.json({ rc: 0, data: { result: { token: 't' } } }));
  const showModal = vi.spyOn(Modal, 'showModal').mockImplementation(() => {});
  signIn(false);
  const cotElsewhere = { ...cot, title: 'Two cots', goods_items: [offer('a', 12_000_000), offer('b', 9_500_000)] };
  await show(<GoodsElementCard goods={cot} showLowerSection />);
  screen.getByText('$12');
  await press('GET');
  const link = expect.stringMatching(/^https:\/\/go\.nivo\.example\/to\?.*goods_item_uuid=a/);
  await vi.waitFor(() => expect(host.opened).toEqual([link]));
  expect(showModal).not.toHaveBeenCalled();

  document.body.replaceChildren();
  await show(<GoodsElementCard goods={cotElsewhere} showLowerSection pageSource="here" />);
  screen.getByText('$9.50+');
  await press('GET');
  expect(host.opened).toHaveLength(1);
  const sheet = { goods: cotElsewhere, pageSource: 'here' };
  expect(showModal).toHaveBeenCalledExactlyOnceWith(expect.anything(), PRODUCT_GET_BOTTOM_SHEET, sheet, {});
  const event = 'button_click_product_recom_add_to_cart';
  expect(logged()).toEqual([
    [event, { page_source: 'goods_element_card', type: 2, entity_uuid: 'a', tgt_uuid: 'cot' }],
    [event, { page_source: 'here', type: '', tgt_uuid: 'cot' }],
  ]);
});

const sentItems = () =>
  network.mock.calls.filter(([url]) => url.endsWith('/item/')).map(([, { body }]) => JSON.parse(String(body)).br_item);

test('ADD turns to ADDED with the store, and then opens the item', async () => {
  const calls = recordNavigation(host);
  const error = vi.spyOn(NivoToast, 'error');
  await show(<GoodsElementCard goods={cot} showLowerSection pageSource="here" />);

  network.mockResolvedValueOnce(Response.json({ rc: 5, err_msg: 'The registry is full.' }));
  await press('ADD');
  expect(error).toHaveBeenCalledExactlyOnceWith('The registry is full.');

  let answer: (response: Response) => void = () => {};
  const answered = new Promise<Response>((resolve) => {
    answer = resolve;
  });
  network.mockReturnValueOnce(answered);
  await press('ADD');
  fireEvent.click(screen.getByLabelText('Adding'));
  expect(sentItems()).toMatchObject([{ goods_uuid: 'cot', item_type: 0 }, {}]);
  answer(Response.json({ rc: 0, result: { br_item: 'i' }, entities: { br_items: item('i', 'cot') } }));
  await settle();
  expect(sentItems()).toHaveLength(2);
  expect(calls).toEqual([]);
  await press('ADDED');
  expect(calls[0]?.[1]).toBe('/baby-registry/edit-registry-item?br_item_uuid=i&page_source=here');
});

test('every third add also invites to share the registry', async () => {
  const showModal = vi.spyOn(Modal, 'showModal').mockImplementation(() => {});
  network.mockImplementation(async () => Response.json({ rc: 5 }));
  await show(<GoodsElementCard goods={cot} showLowerSection />);
  await press('ADD');
  expect(showModal).not.toHaveBeenCalled();
  act(() => void reduxStore.dispatch(addEntities({ key: 'br_items', entities: item('j', 'lamp') })));
  await press('ADD');
  const params = { pageSource: 'goods_element_card', reason: 'add_item' };
  expect(showModal).toHaveBeenCalledExactlyOnceWith(expect.anything(), SHARE_BR_PROMO_DIALOG, params);
  act(() => void reduxStore.dispatch(updateShareBrPromoCount({ countAddBrItemAction: 1 })));
  await press('ADD');
  expect(showModal).toHaveBeenCalledOnce();
});

test.each([
  [[{ ...offer('a'), channel_type: 1 }], 1, '32px'],
  [['a', 'b', 'c', 'd', 'e'].map((uuid) => offer(uuid)), 4, `${4 * 27}px`],
])('the icons of stores', (goodsItems, count, width) => {
  const { container } = render(<GoodsChannelIcons goodsItems={goodsItems} />);
  const row = container.firstElementChild as HTMLElement;
  expect([row.childElementCount, row.style.width]).toEqual([count, width]);
});
