/*
 * Checks how a user gets from a product to a store, and from a profile to a gift. One test opens
 * the sheet and buys, one starts several purchases at once, and one sends gifts to receivers with
 * and without a registry. Modules under test are imported after the page has been opened.
 */
import { act } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import type { GoodsItemRecord, GoodsRecord } from '#api/records.ts';
import { eventsOf, openEmptyPage, recordNavigation } from '../../../host/testing.tsx';

/**
 * The uuid is repeated in the button's label, so a test can press one particular offer.
 */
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
  // Prices are in millionths: 12,500,000 reads $12.50, and 999,000 is rounded to $1. The markup in
  // the title must not reach the screen.
  const goods: GoodsRecord = {
    goods_uuid: 'cot',
    title: '<i>Cot</i>',
    count_likes: 2,
    count_replies: 1,
    goods_items: [offer('a', 12_500_000), offer('b', 999_000), offer('c', 0)],
  };
  const { host, page, top, press } = await openEmptyPage();
  const { ProductGetBottomSheet } = await import('./ProductGetBottomSheet.tsx');
  const { Modal } = await import('#components/modal/Modal.tsx');
  // Comes first, while the page has no modal, to show that a missing product opens nothing.
  ProductGetBottomSheet.show(page, undefined, 'topic');
  expect(Modal.haveModal(page)).toBe(false);

  act(() => ProductGetBottomSheet.show(page, goods, 'topic'));
  await top().findByText('2 Upvotes • 1 Recommendation');
  top().getByText('Cot');
  // Three offers give two prices, because the offer at 0 shows no amount.
  expect(
    top()
      .getAllByText(/^\$/)
      .map(({ textContent }) => textContent),
  ).toEqual(['$12.50', '$1']);
  await press('At c');
  expect(eventsOf({ host })).toEqual([
    ['page_impression_product_recom_platform_purchase_select_card', { page_source: 'topic', tgt_uuid: 'cot' }],
    [
      'button_click_product_recom_buy_link_select',
      { page_source: 'topic', type: 2, entity_uuid: 'c', tgt_uuid: 'cot' },
    ],
  ]);
  // Only the source parameter is compared; the rest of the link is left open.
  const link = expect.stringContaining('page_source=product_get_bottom_sheet__buy-btn');
  await vi.waitFor(() => expect(host.opened).toEqual([link]));
  // The sheet stays open after the user has left for the store.
  top().getByText('At c');
});

test('while the link of one product is being prepared, only its own button is blocked', async () => {
  const { page } = await openEmptyPage();
  const { buyProduct } = await import('./buyProduct.ts');
  const log = vi.fn();
  const buy = (goods_uuid: string) =>
    buyProduct({ goods_uuid, goods_items: [offer('a')] }, page, { log, linkSource: 'home', sheetSource: 'home' });
  // The three purchases start together, so the second "cot" arrives while the first is still being
  // prepared and is dropped. "pram" is another product and goes ahead, which leaves two logged
  // clicks.
  await act(async () => void (await Promise.all(['cot', 'cot', 'pram'].map(buy))));
  expect(log.mock.calls.map(([, { tgt_uuid }]) => tgt_uuid)).toEqual(['cot', 'pram']);
});

test('a gift begins at the registry of its receiver, who is reminded when she has none', async () => {
  const { host, backend, page, press, eventsNamed } = await openEmptyPage();
  const { sendGift } = await import('#baby-registry/data/sendGift.ts');
  const calls = recordNavigation(host);
  // The last two arguments are the reply and then the topic, as the expected address shows with
  // `topic_id=9&reply_id=8`.
  expect(await sendGift(102, page, 'profile', 'Ines', 8, 9)).toBe('');
  expect(calls.map(([, url]) => url)).toEqual([
    '/baby-registry/buy-gift?br_uuid=br-of-102&topic_id=9&reply_id=8&page_source=profile',
  ]);
  expect(eventsNamed('btn_clk_br_user_profile_buy_gift_for')[0]).toMatchObject({
    br_uuid: 'br-of-102',
    page_source: 'profile',
  });

  // User 103 has no registry, so a reminder is offered in place of navigation, and "Send" must
  // reach the backend with her id.
  await act(async () => void (await sendGift(103, page, 'profile')));
  await press('Send');
  await vi.waitFor(() =>
    expect(backend.requests.at(-1)?.path).toMatch('/remind_user_gifter_want_to_sent_gift?target_uid=103'),
  );

  // When the lookup itself is refused, the backend's message is shown to the user.
  backend.fault('GET /baby_registry/get_latest_br_alias_by_user_id', { rc: 5, message: 'Not now' });
  expect(await sendGift(103, page, 'profile')).toBe('');
  expect(host.messages).toEqual(['Not now']);
});
