/*
 * Checks the price row and the buy buttons together, since both derive what they show from the
 * same offers. The show helper renders the two and sends all their callbacks to one mock. The
 * tests compare the buttons' texts for different offers, then press them and compare the recorded
 * calls.
 */
import { fireEvent, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import type { GoodsItemRecord, GoodsRecord } from '#api/records.ts';
import type { HostSettings } from '../../../../host/modules/StandInHost.ts';
import { openCell } from '../../../../host/testing.tsx';

/**
 * Prices count millionths of a dollar, so 9_990_000 reads $9.99. The fields come last and replace
 * the defaults.
 */
const offer = (channel_type: number, fields: Partial<GoodsItemRecord> = {}): GoodsItemRecord => ({
  goods_uuid: 'goods-pip-the-bear',
  goods_item_uuid: `offer-${channel_type}`,
  channel_type,
  price: 9_990_000,
  cta_text: 'Buy now',
  ...fields,
});
/**
 * The link makes this offer count for the registry, and its other price makes a range visible
 * beside $9.99.
 */
const withRegistry = offer(3, { price: 24_500_000, add_to_baby_registry_link: 'https://store.example/add' });

async function show(goods_items: GoodsItemRecord[], allowsStoreButton = true, settings?: Partial<HostSettings>) {
  const goods: GoodsRecord = { goods_uuid: 'goods-pip-the-bear', goods_items };
  // Each callback puts its own name before its arguments, so one list of calls proves which
  // callback ran, in what order and with what.
  const pressed = vi.fn();
  const phone = await openCell(async () => {
    const { GoodsPriceRow } = await import('./GoodsPriceRow.tsx');
    const { GoodsBuyActions } = await import('./GoodsBuyActions.tsx');
    return (
      <>
        <GoodsPriceRow goods={goods} onClick={(...args) => pressed('row', ...args)} />
        <GoodsBuyActions
          goods={goods}
          shouldRenderNormalBuyButton={allowsStoreButton}
          onPressBuyButton={(...args) => pressed('buy', ...args)}
          onPressAddToCartButton={(...args) => pressed('cart', ...args)}
          onPressAddToRegistryButton={(...args) => pressed('registry', ...args)}
        />
      </>
    );
  }, settings);
  // The buttons come in document order, so the price row is the first.
  return { ...phone, goods, pressed, buttons: () => phone.top().getAllByRole('button') };
}

// Each case gives a name, the offers, whether the store button is allowed, and the expected button
// texts, price row first. Without offers the row has no text. An offer with the price 0 stays out
// of the range, so the last case reads $9.99 alone.
test.each<[string, GoodsItemRecord[], boolean, string[]]>([
  ['no offer', [], true, ['', 'GET IT']],
  ['an unlisted store', [offer(1)], false, ['Buy now', 'Buy now']],
  ['a listed store', [offer(2)], true, ['$9.99', 'Buy now$9.99']],
  ['a listed store whose button is not allowed', [offer(2)], false, ['$9.99']],
  ['a store with a registry', [withRegistry], true, ['$24.50', 'GET IT', 'Add to Registry']],
  ['two stores without a registry', [offer(2), offer(5, { price: 0 })], true, ['$9.99', 'GET IT']],
])('price row and buttons for %s', async (_, offers, allowsStoreButton, texts) => {
  const { buttons } = await show(offers, allowsStoreButton);
  await waitFor(() => expect(buttons().map(({ textContent }) => textContent)).toEqual(texts));
});

// Covers both kinds of single button, the first with an empty call to action.
test.each([offer(1, { cta_text: '' }), offer(2)])('a single button hands over its offer', async (only) => {
  const { buttons, pressed } = await show([only]);
  for (const button of buttons()) fireEvent.click(button);
  expect(pressed.mock.calls).toEqual([['row'], ['buy', only]]);
});

test('the registry button hands the stores with a registry to its owner, unless the user keeps one in the app', async () => {
  // A guest's press goes to the owner's callback, with only the linked offer out of the two.
  const guest = await show([offer(2), withRegistry], true, { account: 'guest' });
  for (const text of ['$9.99 - $24.50', 'GET IT', 'Add to Wishlist']) await guest.press(text);
  expect(guest.pressed.mock.calls).toEqual([['row'], ['cart', guest.goods], ['registry', guest.goods, [withRegistry]]]);

  // With the default account the button shows "Added" by itself and no callback runs.
  const owner = await show([offer(2), withRegistry]);
  await owner.press('Add to Registry');
  await waitFor(() => owner.top().getByText('Added'));
  expect(owner.pressed).not.toHaveBeenCalled();
});
