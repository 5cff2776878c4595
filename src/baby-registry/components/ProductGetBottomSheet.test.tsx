import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { beforeEach, expect, test, vi } from 'vitest';
import { runOnPhone } from '../../../host/testing';
import type { GoodsItemRecord, GoodsRecord } from '../../api/records';
import { buildStore, reduxStore } from '../../app/ConfigureStore';
import { ModalContainer } from '../../components/modal/ModalContainer';
import { J6PubSub } from '../../native-modules/J6PubSub';
import { sendGift } from '../data/sendGift';
import { ChannelIcon } from './ChannelIcon';
import { ProductGetBottomSheet } from './ProductGetBottomSheet';

const page = { pageId: 3, pageName: 'a-page' };
const network = vi.fn<(url: string) => Promise<Response>>();
let host = runOnPhone();

beforeEach(() => {
  vi.stubGlobal('fetch', network);
  network.mockImplementation(async () => Response.json({ rc: 0, data: { result: { token: 't' } } }));
  host = runOnPhone({ phone: 'android' });
  buildStore();
  J6PubSub.connect();
  render(
    <Provider store={reduxStore}>
      <ModalContainer {...page} />
    </Provider>,
  );
});

const settle = () => act(async () => void (await new Promise((resolve) => setTimeout(resolve, 20))));
const press = async (text: string) => {
  fireEvent.click(await screen.findByText(text));
  await settle();
};
const offer = (goods_item_uuid: string, price?: number): GoodsItemRecord => ({
  goods_item_uuid,
  goods_uuid: 'cot',
  channel_type: 2,
  price,
  cta_text: `At ${goods_item_uuid}`,
  link: 'https://www.amazon.example/cot',
  trackable_affiliate_link: 'https://go.nivo.example/to',
});

test('the sheet lists the offers of a product, and a tap leaves for the store', async () => {
  const goods: GoodsRecord = {
    goods_uuid: 'cot',
    title: 'Cot',
    count_likes: 2,
    count_replies: 1,
    goods_items: [offer('a', 12_500_000), offer('b', 999_000), offer('c', 0)],
  };
  ProductGetBottomSheet.show(page, undefined, 'topic');
  await settle();
  expect(screen.queryByText(/Upvote/)).toBeNull();

  act(() => ProductGetBottomSheet.show(page, goods, 'topic'));
  await screen.findByText('2 Upvotes • 1 Recommendation');
  expect(screen.getAllByText(/^\$/).map(({ textContent }) => textContent)).toEqual(['$12.50', '$1']);
  await press('At c');
  expect(host.events.map(({ name, params: { rn_version, ...params } }) => [name, params])).toEqual([
    ['page_impression_product_recom_platform_purchase_select_card', { page_source: 'topic', tgt_uuid: 'cot' }],
    [
      'button_click_product_recom_buy_link_select',
      { page_source: 'topic', type: 2, entity_uuid: 'c', tgt_uuid: 'cot' },
    ],
  ]);
  expect(host.opened).toEqual([expect.stringContaining('page_source=product_get_bottom_sheet__buy-btn')]);
  await screen.findByText('At c');
});

test.each([
  [{ link: 'https://www.amazon.example/x' }, 'A', 'rgb(115, 110, 255)'],
  [{ origin_link: 'https://target.example', link: 'https://other.example' }, 'T', 'rgb(236, 108, 91)'],
  [{ origin_link: '', link: 'https://www.walmart.example' }, 'W', 'rgb(141, 197, 145)'],
  [{}, '', ''],
])('the icon of a store at %j is %s', (goodsItem, letter, color) => {
  const { container } = render(<ChannelIcon goodsItem={goodsItem} iconSize={0} />);
  const circle = container.firstElementChild as HTMLElement;
  expect([circle.textContent, circle.style.backgroundColor, circle.style.width]).toEqual([letter, color, '32px']);
});

test('a gift begins at the registry of its receiver, who is reminded when she has none', async () => {
  const registryOf = (alias_info: object) =>
    network.mockImplementation(async () => Response.json({ rc: 0, data: { alias_info } }));
  registryOf({ uuid: 'br' });
  expect(await sendGift(7, page, 'profile', 'Ann', 8, 9)).toBe('');
  expect(host.opened[0]).toMatch('/baby-registry/buy-gift?br_uuid=br&topic_id=9&reply_id=8&page_source=profile');
  expect(host.events[0]).toMatchObject({
    name: 'btn_clk_br_user_profile_buy_gift_for',
    params: { br_uuid: 'br', page_source: 'profile' },
  });

  registryOf({ uuid: '' });
  await act(async () => void (await sendGift(7, page, 'profile')));
  await screen.findByText("This user haven't finished setting up their registry/wishlist. Send them a reminder?");
  await press('Send');
  expect(network.mock.lastCall?.[0]).toContain('/remind_user_gifter_want_to_sent_gift?target_uid=7');

  network.mockImplementation(async () => Response.json({ rc: 5, err_msg: 'Not now' }));
  expect(await sendGift(7, page, 'profile')).toBe('');
  expect(host.messages).toEqual(['Not now']);
});
