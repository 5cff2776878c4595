/*
 * Runs the discover page against a simulated back end and follows it through loading, recently
 * viewed products and the form for adding a product from any store. The tests steer the back end
 * by making a request fail or holding its answer back, then check what is visible, which pages
 * were opened and what was sent or logged.
 */
import { fireEvent } from '@testing-library/react';
import { expect, test } from 'vitest';
import { openRegistryHome } from '../../../../host/testing/registryHome.ts';
import { advance, bodiesTo, fakeTimers, requestsTo, responded, typeInto } from '../../../../host/testing.tsx';

const HOME = 'GET /forum/discover/home';
const CREATE = 'POST /baby_registry/goods';
/**
 * The first test opens the page with the source "ideas", yet the pages it leads to must carry this
 * one.
 */
const pageSource = 'br-discover-page';

test('a failed load is toasted and can be repeated; everything opens with the page’s own source', async () => {
  const page = await openRegistryHome('/discover?page_source=ideas', {
    prepare: ({ backend }) => backend.fault(HOME, { rc: 5, message: 'Busy.' }),
  });
  expect(page.host.messages).toEqual(['Busy.']);
  page.backend.fault(HOME, null);
  // Holding the answer leaves the reload pending while a product is viewed. The error must still
  // be visible then, and the product must be absent once the page has loaded.
  const release = page.backend.hold(HOME);
  await page.press('Reload');
  await page.publish('BROWSE_GOODS', { guid: 'goods-moonrise-night-light' });
  page.top().getByText('Network Error');
  release();

  await page.press('Nestling');
  await page.press('Search any Items from any store');
  await page.top().findByText('Hooded towel');
  expect(page.top().queryByText('Moonrise night light')).toBeNull();
  expect(page.opened()).toMatchObject([
    [expect.stringContaining('/baby-registry/brand/'), { pageSource, sourceBrand: { name: 'Nestling' } }],
    [`/baby-registry/search?pageSource=${pageSource}`, { pageSource }],
  ]);
  expect(page.eventsNamed('page_impression_nivo_registry_add_item_popular_brand')).toMatchObject([
    { page_source: pageSource, target_type: 'Nestling,Dimmet,Tarn,Perchwell,Wayfern,Osier' },
  ]);
});

test('a viewed product moves to the front of twelve at most', async () => {
  const page = await openRegistryHome('/discover');
  const goods = page.backend.community.goods.slice(0, 13);
  // Views products 0 to 12 in turn and then 5 again. The thirteenth view pushes out 0, and the
  // repeat moves 5 to the front without a second entry.
  for (const index of [...goods.keys(), 5]) await page.publish('BROWSE_GOODS', { guid: goods[index]?.goods_uuid });
  // An event without a product must leave the list as it is.
  await page.publish('BROWSE_GOODS');
  const titles = goods.map(({ title }) => title);
  const shown = () =>
    page
      .top()
      .queryAllByText((text) => titles.includes(text))
      .map(({ textContent }) => titles.indexOf(textContent ?? ''));
  await expect.poll(shown).toEqual([5, 12, 11, 10, 9, 8, 7, 6, 4, 3, 2, 1]);
});

test('the form shows errors when they are due, survives a failure, and hands its product to the add page', async () => {
  const page = await openRegistryHome('/discover');
  const type = (field: string, value: string) =>
    typeInto(page.screen.getByPlaceholderText(`Add product ${field}`), value);
  const save = () => fireEvent.click(page.screen.getByText('Save'));
  const errors = () => page.screen.queryAllByText(/^Invalid/).map(({ textContent }) => textContent);
  await page.press('Add from any store');
  expect(page.eventsNamed('page_impression_nivo_registry_add_custom_link')).toMatchObject([
    { page_source: pageSource },
  ]);

  type('name', '  ');
  save();
  // Saving a blank name shows no error yet; both errors appear once the URL has been typed.
  expect(errors()).toEqual([]);
  type('URL', 'shop');
  expect(errors()).toEqual(['Invalid Name', 'Invalid URL']);
  type('name', ' Quilt ');
  save();
  expect([errors(), requestsTo(page, CREATE).length]).toEqual([['Invalid URL'], 0]);

  // An address without a scheme is accepted, whereas "shop" alone was not.
  type('URL', 'shop.example/quilt');
  page.backend.fault(CREATE, { rc: 5, message: 'Not now.' });
  save();
  // The toast must be inside the form's own window to be seen.
  expect((await page.screen.findByText('Not now.')).closest('[aria-modal]')?.textContent).toContain('Add Product');
  page.backend.fault(CREATE, null);
  await responded(page);
  // The waits above need real time. From here the clock is moved by hand, which pins the delay to
  // the millisecond.
  fakeTimers();
  save();
  await advance(359);
  // The form has to be gone before the next page opens, which happens at 360 ms.
  expect([page.screen.queryByText('Add Product'), page.opened()]).toEqual([null, []]);
  await advance(1);
  expect(page.opened()).toMatchObject([
    [
      expect.stringMatching(
        /add-registry-item\?page_source=br-tab-discover-page&goods_uuid=goods-quilt&goods_item_uuid=./,
      ),
      { source: 'create', goods: { title: 'Quilt' } },
    ],
  ]);
  // The failed and the repeated save send the same body, so the form kept its input, and the
  // spaces around the name were trimmed.
  expect(bodiesTo(page, CREATE)).toEqual(
    Array(2).fill({ goods_origin: { title: 'Quilt', link: 'shop.example/quilt' } }),
  );
});
