/*
 * Runs the search sheet in a simulated phone with a fake back end and drives it as a user would:
 * typing, pressing rows, browsing a shop's page and going back. The tests then compare the
 * requests sent, the events logged and the callbacks made. Several of them hold back a response or
 * make a request fail, to check what happens when answers arrive late or not at all. The callbacks
 * are mocks, so the sheet stays mounted after it has selected or closed.
 */
import { fireEvent, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import {
  advanceInSteps,
  bodiesTo,
  fakeTimers,
  openCell,
  type Phone,
  requestsTo,
  responded,
  typeInto,
} from '../../../../host/testing.tsx';

const SEARCH = 'GET /forum/goods/search';
const CREATE = 'POST /forum/goods';
/**
 * A version 4 UUID: the third group begins with 4 and the fourth with 8, 9, a or b.
 */
const UUID = expect.stringMatching(/^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/);

async function openSheet(
  props: { initSearchText?: string; pageSource?: string } = {},
  prepare?: (phone: Phone) => void,
) {
  const callbacks = { onGoodsSelect: vi.fn(), onPressClose: vi.fn() };
  const phone = await openCell(
    async (started) => {
      // Runs before the sheet is rendered, so that a response can be held before the first search
      // goes out.
      prepare?.(started);
      const { GoodsSearchSheet } = await import('./GoodsSearchSheet.tsx');
      return <GoodsSearchSheet {...props} {...callbacks} />;
    },
    { phone: 'android', app: 'brinet' },
  );
  const type = (value: string) => typeInto(phone.top().getByLabelText('Product name'), value);
  // Walks from the retailer's button through its search results to the product page, and waits for
  // that page before pressing the button that picks the product.
  const pickAtAmazon = async (title: string) => {
    await phone.pressLabel('Amazon');
    await phone.pressOnWebPage(title);
    await phone.findOnWebPage('More from this store');
    await phone.press('Add to my registry');
  };
  return { ...phone, ...callbacks, type, pickAtAmazon };
}

test('hot goods come first; a typed keyword is searched once, and a tapped row is handed back', async () => {
  const sheet = await openSheet({ pageSource: 'add_recom' });
  await sheet.top().findByText('New best recommendations:');
  sheet.type('stro');
  sheet.type(' stroller');
  await sheet.top().findByText('Add it here!');
  // Fake timers start only after the results are shown. The added space leaves the trimmed keyword
  // as it was, so 400 ms must pass without another request.
  fakeTimers();
  sheet.type(' stroller ');
  await advanceInSteps(400);
  vi.useRealTimers();
  // The exact list also shows that 'stro' was never sent: it was replaced before its search began.
  expect(requestsTo(sheet, SEARCH).map(({ path }) => path)).toEqual(['/forum/goods/search?keyword=stroller&size=20']);

  await sheet.press('Trail stroller');
  expect(sheet.onGoodsSelect.mock.calls).toEqual([['goods-trail-stroller']]);
  expect(sheet.onPressClose).not.toHaveBeenCalled();
  const rn_version = expect.any(String);
  expect(sheet.eventsNamed('page_impression_product_recom_search')).toEqual([{ type: 'add_recom', rn_version }]);
  expect(sheet.eventsNamed('button_click_product_recom_search')).toEqual([
    { text: 'stroller', tgt_uuid: 'goods-trail-stroller', type: 'add_recom', rn_version },
  ]);
});

test('the response to an older search is dropped', async () => {
  let release = () => {};
  const sheet = await openSheet({ initSearchText: 'towel' }, ({ backend }) => {
    // Holds just the first search, for 'towel'; the one for 'piano' gets through and finishes
    // first.
    release = backend.hold(SEARCH, { once: true });
  });
  await waitFor(() => expect(requestsTo(sheet, SEARCH)).toHaveLength(1));
  sheet.type('piano');
  await sheet.top().findByText(/“piano” can not be found/);
  release();
  await responded(sheet);
  // Makes sure that the old response did arrive. Otherwise the missing towel would prove nothing.
  expect(requestsTo(sheet, SEARCH)[0]?.status).toBe(200);
  expect(sheet.top().queryByText('Hooded towel')).toBeNull();
});

test('the retailers need a typed text, and typing leaves the add-it-here mode', async () => {
  const sheet = await openSheet({ initSearchText: 'towel' });
  await sheet.press('Add it here!');
  sheet.top().getByText('Try adding this product from:');
  sheet.type('piano');
  await sheet.top().findByText(/can not be found/);
  // A single space is trimmed to nothing, so the press on a retailer opens no page and logs no
  // event.
  sheet.type(' ');
  fireEvent.click(sheet.top().getByLabelText('Target'));
  expect(sheet.eventsNamed('button_click_product_recom_search_third_party')).toEqual([]);

  sheet.type('hat & co');
  fireEvent.click(sheet.top().getByLabelText('buybuy BABY'));
  await sheet.findOnWebPage('Results for “hat & co”');
  // The text is encoded as one part of the path: each space becomes %20 and the ampersand %26.
  expect((await sheet.webPage()).URL).toBe('https://www.bbbaby.example/store/s/hat%20%26%20co');
  expect(sheet.eventsNamed('button_click_product_recom_search_third_party')).toMatchObject([{ type: 'buybuybaby' }]);

  // The first press closes just the web page. The next two both reach the sheet, yet must lead to
  // a single close.
  await sheet.pressBack();
  await waitFor(() => expect(sheet.top().queryByTitle('Web page')).toBeNull());
  expect(sheet.onPressClose).not.toHaveBeenCalled();
  await sheet.pressBack();
  await sheet.pressBack();
  await waitFor(() => expect(sheet.onPressClose).toHaveBeenCalledTimes(1));
});

test('a store’s product is created once, with its store and price, and found again', async () => {
  const sheet = await openSheet({ initSearchText: 'rocking' });
  await sheet.pickAtAmazon('Cloudberry rocking chair');
  // The first pick has to finish before the second starts, so that the product exists when it is
  // looked up again.
  await waitFor(() => expect(sheet.onGoodsSelect).toHaveBeenCalledTimes(1));
  await sheet.pickAtAmazon('Cloudberry rocking chair');
  await waitFor(() => expect(sheet.onGoodsSelect).toHaveBeenCalledTimes(2));

  const link = 'https://www.amazon.example/cloudberry-rocking-chair';
  expect(bodiesTo(sheet, 'POST /forum/goods/query_exist_goods')[0]).toEqual({
    channel_type: 2,
    channel_goods_id: 'offer-cloudberry-rocking-chair-2',
    product_link: link,
  });
  const created = bodiesTo(sheet, CREATE);
  // The array must match in length too, so this also proves that the second pick created nothing.
  expect(created).toMatchObject([
    { goods_uuid: UUID, goods_item_uuid: UUID, origin_json: { link, brand: 'Nestling' } },
  ]);
  // Both picks hand back the uuid that the app sent with the creation.
  expect(sheet.onGoodsSelect.mock.calls).toEqual([[created[0].goods_uuid], [created[0].goods_uuid]]);
  expect(sheet.backend.community.goods.at(-1)?.goods_items).toMatchObject([{ channel_type: 2, price: 329_000_000 }]);
  // This event belongs to products picked from our own rows, not to those from a shop.
  expect(sheet.eventsNamed('button_click_product_recom_search')).toEqual([]);
  // Despite the text on the button, a pick here must send nothing to the registry.
  expect(sheet.backend.requests.filter(({ path }) => path.startsWith('/baby_registry'))).toEqual([]);
});

test('a refused creation says why and hands nothing back; nor does one that ends after Cancel', async () => {
  const sheet = await openSheet({ initSearchText: 'rocking' });
  sheet.backend.fault(CREATE, { innerRc: 1, message: 'Not this one.' });
  await sheet.pickAtAmazon('Cloudberry rocking chair');
  await sheet.screen.findByText('Not this one.');

  // The fault is lifted first, so the second creation would succeed. Only the cancelled sheet can
  // then keep its uuid from being handed back.
  sheet.backend.fault(CREATE, null);
  const release = sheet.backend.hold(CREATE);
  await sheet.pickAtAmazon('Cloudberry rocking chair');
  // The refused creation counts as the first request.
  await waitFor(() => expect(requestsTo(sheet, CREATE)).toHaveLength(2));
  await sheet.press('Cancel');
  release();
  await waitFor(() => expect(sheet.onPressClose).toHaveBeenCalled());
  // The retailers return once the spinner is gone, which means that the pick has ended. Checking
  // the callback earlier could pass too soon.
  await sheet.top().findByLabelText('Amazon');
  expect(sheet.onGoodsSelect).not.toHaveBeenCalled();
});
