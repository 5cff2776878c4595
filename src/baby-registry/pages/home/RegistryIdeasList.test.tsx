/*
 * Checks the summary at the top of Ideas and the page its "Add Items" button opens. The first test
 * builds a registry with a known order and one gift, then follows the links in the summary; the
 * second looks at how a visit to the discover page is logged.
 */
import { fireEvent } from '@testing-library/react';
import { expect, test } from 'vitest';
import { changed, makeItem, setPref } from '../../../../backend/data/registry.ts';
import { NEW_FEED, openRegistryHome } from '../../../../host/testing/registryHome.ts';
import { paramsOf } from '../../../../host/testing.tsx';

/**
 * Keeps only the item cells and the empty "Add an item" cells, in document order, so the assertion
 * can compare their sequence.
 */
const cellLabels = () =>
  [...document.querySelectorAll('[aria-label]')]
    .map((cell) => cell.getAttribute('aria-label') ?? '')
    .filter((label) => /^(Item \w|Add an item)/.test(label));

test('the summary lists needed items before gifted ones, and the steps that are still open', async () => {
  const home = await openRegistryHome('', {
    prepare({ backend }, registry) {
      backend.fault(NEW_FEED, 'empty');
      const [purchase] = Object.values(registry.br_purchases);
      if (!purchase) throw new Error('The sample registry has no gift.');
      // The array index becomes time_created: old is 0, new is 1 and newest is 2. The gift is then
      // moved to newest, which must put it last although it is the most recent, giving new, old,
      // newest.
      registry.br_items = Object.fromEntries(
        ['old', 'new', 'newest'].map((uuid, time_created) => [
          uuid,
          makeItem(registry, { uuid, goods_title: `Item ${uuid}`, time_created }),
        ]),
      );
      registry.br_purchases = { [purchase.uuid]: changed(purchase, { br_item_uuid: 'newest' }) };
      // With this answer the address step must be missing from the open steps.
      setPref(registry, { question_id: 'show_shipping_info', answer: 'no' });
    },
  });
  const headerOf = (words: string) => home.top().getByText(words).textContent;
  expect([headerOf('Gifted'), headerOf('Checklist Completed')]).toEqual(['1/3 Gifted', '1/6 Checklist Completed']);
  expect(cellLabels()).toEqual(['Item new', 'Item old', 'Item newest, gifted', ...Array(3).fill('Add an item')]);
  expect(home.top().queryByText('Fill out shipping address')).toBeNull();

  for (const text of ['Gifted', 'Checklist Completed', 'Update your shopping preferences']) await home.press(text);
  fireEvent.click(home.top().getAllByLabelText('Add an item')[0] as HTMLElement);
  expect(home.opened()).toMatchObject([
    '/baby-registry/gift-received?page_source=registry_ideas',
    '/baby-registry/setup?page_source=registry_ideas',
    '/baby-registry/onboarding?page_source=preference_update',
    [expect.stringContaining('/baby-registry/search'), { pageSource: 'nivo_registry_home' }],
  ]);
  // The four links open pages over the home and leave its tab alone. Pressing an item, by
  // contrast, switches to My Registry.
  expect(home.selectedTab()).toBe('IDEAS');
  fireEvent.click(home.top().getByLabelText('Item old'));
  expect(home.selectedTab()).toBe('MY REGISTRY');
});

test('"Add Items" opens the discover page, which counts as a visit to that tab', async () => {
  const home = await openRegistryHome('', { prepare: ({ backend }) => backend.fault(NEW_FEED, 'empty') });
  await home.press('Add Items');
  expect(home.opened()).toEqual(['/baby-registry/discover?page_source=recom_homepage_ideas']);
  // slice(1) drops the impression logged when the home opened on Ideas.
  expect(paramsOf(home, 'page_impression_nivo_registry_home').slice(1)).toEqual([
    { type: 'add items', page_source: 'recom_homepage_ideas' },
  ]);
});
