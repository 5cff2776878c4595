import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { beforeEach, expect, test, vi } from 'vitest';
import { runOnPhone } from '../../../host/testing';
import type { GoodsItemRecord, GoodsRecord } from '../../api/records';
import { buildStore, reduxStore } from '../../app/ConfigureStore';
import { PlatformPurchaseSelectCard } from './PlatformPurchaseSelectCard';

const network = vi.fn<(url: string, init: RequestInit) => Promise<Response>>();
const answer = (data: unknown) => network.mockImplementation(async () => Response.json({ rc: 0, data }));
let host = runOnPhone();

const offer = (channel_type: number, add_to_baby_registry_link?: string): GoodsItemRecord => ({
  goods_item_uuid: `offer-${channel_type}`,
  goods_uuid: 'cot',
  channel_type,
  add_to_baby_registry_link,
  create_baby_registry_link: 'https://store.example/create',
  buy_action_styles: { channel_title: `Store ${channel_type}` },
});
const cot: GoodsRecord = {
  goods_uuid: 'cot',
  title: 'Cot',
  goods_items: [offer(2, 'https://store.example/add'), offer(1)],
};
const logged = () => host.events.map(({ name, params: { rn_version, ...params } }) => [name, params]);
const press = async (text: string) => {
  fireEvent.click(screen.getByText(text));
  await act(async () => void (await new Promise((resolve) => setTimeout(resolve, 20))));
};

beforeEach(() => {
  localStorage.clear();
  vi.stubGlobal('fetch', network);
  answer({});
  host = runOnPhone({ phone: 'android', app: 'brinet' });
  buildStore();
  render(
    <Provider store={reduxStore}>
      <PlatformPurchaseSelectCard goods={cot} pageSource="question page" onPressClose={() => {}} />
    </Provider>,
  );
});

test('a store asks once whether there is a registry, and then takes the product', async () => {
  expect(screen.getAllByText(/^Add to/).map(({ textContent }) => textContent)).toEqual([
    'Add to Store 2 Baby Registry',
  ]);
  await press('Add to Store 2 Baby Registry');
  expect(screen.getByText('Have you already created a baby registry on Store 2?')).toBeTruthy();
  network.mockRejectedValue(new TypeError('offline'));
  await press('Yes');
  await waitFor(() => expect(host.messages).toEqual(['Failed to save, please try again later.']));
  expect(host.opened).toEqual([]);

  answer({ rc: 0 });
  await press('Yes');
  await waitFor(() => expect(host.opened).toEqual(['https://store.example/add']));
  await waitFor(() => expect(screen.queryByText('Yes')).toBeNull());
  expect(network.mock.lastCall?.[1].body).toBe('{"channel_type":2,"created":true}');

  await press('Add to Store 2 Baby Registry');
  expect(host.opened).toHaveLength(2);
  expect(screen.queryByText('Yes')).toBeNull();

  const add = [
    'button_click_product_recom_add_to_registry',
    { page_source: 'baby registry platform select card', type: 2, entity_uuid: 'offer-2', tgt_uuid: 'cot' },
  ];
  const yes = [
    'button_click_product_recom_baby_registry_confirm',
    { page_source: 'purchase select card', target_type: 'yes', type: 2 },
  ];
  expect(logged()).toEqual([
    ['page_impression_product_recom_platform_purchase_select_card', { page_source: 'question page', tgt_uuid: 'cot' }],
    add,
    ['page_impression_product_recom_baby_registry_confirm_popup', { page_source: 'purchase select card', type: 2 }],
    yes,
    yes,
    add,
  ]);
});

test('"No" leads to a new registry, and leaves the card', async () => {
  await press('Add to Store 2 Baby Registry');
  await press('No');
  expect(host.opened).toEqual(['https://store.example/create']);
  expect(screen.queryByText('No')).toBeNull();
  expect(screen.getByText('Cot')).toBeTruthy();
});
