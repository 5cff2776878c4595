/*
 * Opens the browsing pages on a simulated phone with a simulated backend and checks what a user
 * sees, which requests go out and which events are logged. The offsets in the requests show where
 * a list ends, and the recorded navigation shows which page was opened with which source.
 */
import { act, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { brands, categories, shopCategories, stores } from '../../../../backend/data/goods.ts';
import {
  openPage,
  type Phone,
  queriesTo,
  recordNavigation,
  scrollListToEnd,
  startPhone,
  submitText,
} from '../../../../host/testing.tsx';

/**
 * Names the endpoint both when its requests are counted and when it is made to fail.
 */
const BRAND = 'GET /forum/brand/:brand_uuid';
const store = stores.find(({ name }) => name === 'Target');
/**
 * Query values arrive as strings, so they are converted before being compared with numbers.
 */
const offsets = (phone: Phone, endpoint: string) => queriesTo(phone, endpoint).map(({ offset }) => Number(offset));
const targetTypes = (phone: Phone, page: string) =>
  phone.eventsNamed(`page_impression_nivo_registry_${page}`).map(({ target_type }) => target_type);

test('only an empty page ends the brands, and "See All" hands the brand on', async () => {
  const phone = await openPage('/baby-registry/brand-popular');
  await scrollListToEnd(await phone.top().findByRole('heading', { name: 'Nestling' }));
  // The brands at offset 0 lead to a request at 10. Its empty answer ends the list, so no request
  // at 20 follows.
  await waitFor(() => expect(offsets(phone, 'GET /forum/popular_brands')).toEqual([0, 10]));
  phone.top().getAllByText('See All')[0]?.click();
  await waitFor(() => expect(targetTypes(phone, 'brand_detail')).toEqual(['Nestling']));
  // The record came along with the navigation, so the brand page had nothing to request.
  expect(queriesTo(phone, BRAND)).toEqual([]);
});

test('a brand is loaded, unfolds its description and opens its site', async () => {
  const phone = await openPage('/baby-registry/brand/tarn');
  await phone.press('MORE>');
  // The pattern is anchored at the end, so it matches the unfolded text but not one that still
  // ends in "MORE>". `getByText` throws when nothing matches, which makes this line a check.
  phone.top().getByText(/little shop next door\.$/);
  expect(targetTypes(phone, 'brand_detail')).toEqual(['Tarn']);

  // Two asterisks and 88 times "x" make exactly 90 characters, the longest description that isn't
  // folded. The asterisks have to appear as plain text. The link has no scheme, so the page must
  // add one.
  const sourceBrand = { ...brands[0], description: '**'.padEnd(90, 'x'), affiliate_link: 'nestling.example' };
  await phone.open('/baby-registry/brand/nestling', { sourceBrand });
  await phone.top().findByText(sourceBrand.description);
  await phone.press('Visit website');
  expect(phone.host.opened).toEqual(['http://nestling.example']);
});

test('the products are listed although the brand has failed', async () => {
  const phone = await startPhone();
  phone.backend.fault(BRAND, { rc: 1, message: 'This brand is gone.' });
  await phone.open('/baby-registry/brand/tarn');
  // The toast is looked up on the whole screen, the product on the top page.
  await phone.screen.findByText('This brand is gone.');
  await phone.top().findByText('Hooded towel');
  // The impression needs the brand's name, so a failed brand logs none.
  expect(targetTypes(phone, 'brand_detail')).toEqual([]);
});

test('a store is searched in the browser, and the picked product heads its list', async () => {
  const phone = await openPage('/baby-registry/store', { props: { store } });
  // Blank text is dropped, so the single event expected below belongs to the second submission.
  await submitText(phone, '  ');
  await submitText(phone, ' Meadow sun');
  // The event keeps the leading space; only the address is trimmed.
  expect(phone.eventsNamed('button_click_product_recom_search_third_party')).toEqual([
    { type: 'target', keyword: ' Meadow sun', rn_version: expect.any(String) },
  ]);
  await phone.pressOnWebPage('Meadow sun hat');
  await phone.findOnWebPage('More from this store');
  const opened = recordNavigation(phone.host);
  await phone.press(/^Add to my/);
  await waitFor(() => expect(opened).toHaveLength(1));
  expect(opened[0]?.[1]).toContain('add-registry-item?page_source=br-store-page&');
  const titles = await phone.top().findAllByText(/Meadow sun hat|Milk storage jars/);
  // The order matters: the created product stands first, and just once.
  expect(titles.map(({ textContent }) => textContent)).toEqual(['Meadow sun hat', 'Milk storage jars']);
  // The spinner replaces the page's content but not `BrowsePage` itself, so there is no second
  // impression.
  expect(targetTypes(phone, 'search_third_party')).toEqual(['Target']);
});

test('a category ranks its products; only that of car seats opens the quiz', async () => {
  const phone = await startPhone();
  const opened = recordNavigation(phone.host);
  await phone.open('/baby-registry/category', { category: categories[0] });
  // More products than three may be listed, but badges go to the first three rows.
  expect(await phone.top().findAllByLabelText(/^Rank/)).toHaveLength(3);
  expect(opened).toEqual([]);
  await phone.open('/baby-registry/category', { category: shopCategories.at(-1) });
  // A recorded call starts with the method's name; the slice keeps the address and the parameters
  // after it.
  expect(opened.map((call) => call.slice(1, 3))).toMatchObject([
    ['/baby-registry/car-seat-quize', { pageSource: 'br-category-page' }],
  ]);
  expect(targetTypes(phone, 'category_detail')).toEqual(['Nursery', 'Car seats']);
  await phone.top().findByText('Harbour infant car seat');
});

test('a guest who signs up over the car seats gets no second quiz', async () => {
  const phone = await startPhone({ account: 'guest' });
  const opened = recordNavigation(phone.host);
  await phone.open('/baby-registry/category', { category: shopCategories.at(-1) });
  // The account switch raises the count that `CategoryPage` reads, so the quiz that opened for the
  // guest remains the only one.
  await act(async () => phone.host.signIn('newcomer'));
  await phone.top().findAllByText('ADD');
  expect(opened).toHaveLength(1);
});

test('the history continues after the products that it kept, and lists none twice', async () => {
  const phone = await startPhone();
  const { marks, goods } = phone.backend.community;
  // The account's existing history is cleared first, so that the offsets below depend on the three
  // entries set next. "gone" matches no product.
  for (const uuid of marks.targets(101, 'browse goods')) marks.set(101, 'browse goods', uuid, 0);
  for (const uuid of ['goods-hooded-towel', 'gone', goods[0]?.goods_uuid ?? '']) marks.set(101, 'browse goods', uuid);
  await phone.open('/baby-registry/browse-history');
  await scrollListToEnd(await phone.top().findByText('Hooded towel'));
  // The first answer has three entries but two products, so the next offset is 2. There the third
  // entry comes again, alone, which leads to 3, and the empty answer ends the list.
  await waitFor(() => expect(offsets(phone, 'GET /goods/browse_history')).toEqual([0, 2, 3]));
  // The product that came twice is shown once.
  expect(phone.top().getAllByText(/Hooded towel|Linden convertible cot/)).toHaveLength(2);
});

test("the discover page's pill opens the search with the page's own name as its source", async () => {
  const phone = await openPage('/baby-registry/discover?page_source=home');
  await phone.press('Search any Items from any store');
  // Waiting for the search page's content ensures that its impression has had its chance to be
  // logged.
  await phone.top().findByText('New best recommendations:');
  // The discover page was itself opened from "home", and that source must not be passed on.
  expect(phone.eventsNamed('page_impression_nivo_registry_search')).toMatchObject([
    { page_source: 'br-discover-page' },
  ]);
});
