/*
 * Runs the card against a fake host and backend and follows both answers to the question about an
 * existing registry. The first test fails the save once, retries it, and then checks that the
 * question is not asked again. The second takes the "No" path and checks that the card outlives
 * the popup.
 */
import { expect, test, vi } from 'vitest';
import type { GoodsItemRecord, GoodsRecord } from '#api/records.ts';
import { eventsOf, openCell } from '../../../host/testing.tsx';

/**
 * The method and path by which the backend is told which request to fail.
 */
const SAVE = 'POST /forum/goods/save_user_created_baby_registry_status';

/**
 * An offer made without a second argument has no link for adding, but it still has one for
 * creating a registry.
 */
const offer = (channel_type: number, add_to_baby_registry_link?: string): GoodsItemRecord => ({
  goods_item_uuid: `offer-${channel_type}`,
  goods_uuid: 'cot',
  channel_type,
  add_to_baby_registry_link,
  create_baby_registry_link: 'https://store.example/create',
  buy_action_styles: { channel_title: `Store ${channel_type}` },
});
/**
 * Only store 2 can take the product, so the card must show one "Add to" button for the two offers.
 */
const cot: GoodsRecord = {
  goods_uuid: 'cot',
  title: 'Cot',
  goods_items: [offer(2, 'https://store.example/add'), offer(1)],
};

const showCard = () =>
  openCell(
    async () => {
      const { PlatformPurchaseSelectCard } = await import('./PlatformPurchaseSelectCard.tsx');
      return <PlatformPurchaseSelectCard goods={cot} pageSource="question page" onPressClose={() => {}} />;
    },
    { phone: 'android', app: 'brinet' },
  );

test('a store asks once whether there is a registry, and then takes the product', async () => {
  const { host, backend, top, press } = await showCard();
  expect(top().getAllByText(/^Add to/)).toHaveLength(1);
  await press('Add to Store 2 Baby Registry');
  top().getByText('Have you already created a baby registry on Store 2?');
  // While the save fails, the popup has to stay open and no link may be followed, so that "Yes"
  // can be pressed again.
  backend.fault(SAVE, 'offline');
  await press('Yes');
  await vi.waitFor(() => expect(host.messages).toEqual(['Failed to save, please try again later.']));
  expect(host.opened).toEqual([]);

  // Passing null lifts the fault, and the second "Yes" goes through.
  backend.fault(SAVE, null);
  await press('Yes');
  await vi.waitFor(() => expect(host.opened).toEqual(['https://store.example/add']));
  await vi.waitFor(() => expect(top().queryByText('Yes')).toBeNull());
  expect(backend.requests.at(-1)?.sent).toBe('{"channel_type":2,"created":true}');

  // The saved answer now counts for store 2, so this press opens the link at once and brings the
  // total to two.
  await press('Add to Store 2 Baby Registry');
  expect(host.opened).toHaveLength(2);
  expect(top().queryByText('Yes')).toBeNull();

  const add = [
    'button_click_product_recom_add_to_registry',
    { page_source: 'baby registry platform select card', type: 2, entity_uuid: 'offer-2', tgt_uuid: 'cot' },
  ];
  const yes = [
    'button_click_product_recom_baby_registry_confirm',
    { page_source: 'purchase select card', target_type: 'yes', type: 2 },
  ];
  // `add` occurs twice for the two presses on the store, and `yes` twice because the failed
  // attempt is logged too. The popup's impression occurs once, as the last press skips it.
  expect(eventsOf({ host })).toEqual([
    ['page_impression_product_recom_platform_purchase_select_card', { page_source: 'question page', tgt_uuid: 'cot' }],
    add,
    ['page_impression_product_recom_baby_registry_confirm_popup', { page_source: 'purchase select card', type: 2 }],
    yes,
    yes,
    add,
  ]);
});

test('"No" leads to a new registry, and leaves the card', async () => {
  const { host, top, press } = await showCard();
  await press('Add to Store 2 Baby Registry');
  await press('No');
  expect(host.opened).toEqual(['https://store.example/create']);
  // Waits for the popup to go, then looks for the product's title to prove that the card is still
  // there.
  await vi.waitFor(() => expect(top().queryByText('No')).toBeNull());
  top().getByText('Cot');
});
