/*
 * Runs the registry tab inside the whole app against a backend held in memory, and checks it by
 * visible text, opened pages, logged events and requests. Most tests first replace the items
 * through `setItems`, open the home page and then press or publish something. Folding, scrolling
 * and seen rows settle later, so their results are polled, while the absence of an event is
 * checked after a pause.
 */
import { act, fireEvent } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import type { BRItem } from '#baby-registry/data/records.ts';
import {
  byUuid,
  changed,
  makeItem,
  productsOf,
  type RegistryTables,
  setPref,
} from '../../../../../backend/data/registry.ts';
import { openRegistryHome } from '../../../../../host/testing/registryHome.ts';
import { pause, requestsTo, responded } from '../../../../../host/testing.tsx';

/** Longer than a row must be in view to count as seen. */
const SEEN_AFTER_MS = 600;

/**
 * Names the route both for counting its requests and for making it fail.
 */
const REGISTRY = 'GET /baby_registry/my_registry';
type Home = Awaited<ReturnType<typeof openRegistryHome>>;

/** Replaces the registry's items. Each is named by its uuid, and lies in Nursery unless it names a category. */
function setItems(registry: RegistryTables, items: Record<string, Partial<BRItem> & { category?: string }>) {
  // Category ids are built from the registry's id, so `bath` becomes the id of the first registry
  // followed by `-bath`.
  const prefix = Object.keys(registry.baby_registries)[0];
  // Replaces the whole table. The given fields are spread last and override the defaults; items
  // share a creation time of 1 unless a test sets another.
  registry.br_items = byUuid(
    Object.entries(items).map(([uuid, { category = 'nursery', ...fields }]) =>
      makeItem(registry, {
        uuid,
        goods_title: `Item ${uuid}`,
        time_created: 1,
        category_uuid: `${prefix}-${category}`,
        ...fields,
      }),
    ),
  );
}

/**
 * Gives headers and item titles in page order, joined by commas, such as `BATH (1),Item b`. A
 * folded category leaves only its header, which makes folding visible in one string.
 */
const listed = (home: Home) =>
  home
    .top()
    .queryAllByText(/^Item \w+$|^[A-Z]+ \(\d+\)$/)
    .map(({ textContent }) => textContent)
    .join();
/**
 * On the web, AppState follows the document's visibility, so the getter is replaced before the
 * event is sent.
 */
const changeAppState = (state: string) =>
  act(async () => {
    vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(state === 'active' ? 'visible' : 'hidden');
    document.dispatchEvent(new Event('visibilitychange'));
  });

/**
 * Spies on the prototype to reach lists that are already mounted. Calls from an earlier spy are
 * cleared, and the empty implementation keeps the page from really scrolling.
 */
async function spyOnScrolls() {
  const { SectionList } = await import('react-native-web');
  return vi
    .spyOn(
      (SectionList as unknown as { prototype: { scrollToLocation(to: object): void } }).prototype,
      'scrollToLocation',
    )
    .mockClear()
    .mockImplementation(() => {});
}

// Item e is removed, so its category gets no header. The placeholder f is counted in `BATH (2)`
// but shows no title.
test('lists categories by ordinal and items newest first, and opens what is pressed', async () => {
  const home = await openRegistryHome('/my-registry', {
    prepare(_, registry) {
      setItems(registry, {
        a: {},
        b: {},
        c: { time_created: 2 },
        d: { category: 'bath' },
        e: { category: 'travel', time_removed: 5 },
        f: { category: 'bath', item_type: -1 },
      });
      // An ordinal of -1 puts Bath before Nursery.
      for (const category of Object.values(registry.br_categories)) if (category.name === 'Bath') category.ordinal = -1;
    },
  });
  // The service's feed has the last item first.
  expect(listed(home)).toBe('BATH (2),Item d,NURSERY (3),Item c,Item a,Item b');
  // One each for a, b, c and d; the placeholder has no such badge.
  expect(home.top().getAllByText('Out of Stock')).toHaveLength(4);

  await home.press('Item c');
  fireEvent.click(home.top().getByLabelText('Add to this category'));
  await home.press('CHECKLIST');
  await home.press('private');
  // One entry for each press, in the same order. A pair holds the address and the parameters
  // passed with it.
  expect(home.opened()).toEqual([
    '/baby-registry/edit-registry-item?br_item_uuid=c&page_source=my_registry',
    [
      expect.stringContaining('/baby-registry/search?'),
      { category_uuid: home.registry.br_items.f?.category_uuid, pageSource: 'nivo_registry_home' },
    ],
    '/baby-registry/setup?page_source=my_registry',
    ['/baby-registry/setup/appearance', { pageSource: 'br-home-page' }],
  ]);
});

// Both categories hold just a placeholder, so the buttons come in category order: Nursery opens
// the search and Bath, with the special `internal_id`, the import.
test('a placeholder searches its category, except in that of other registries, which imports one', async () => {
  const home = await openRegistryHome('/my-registry', {
    prepare(_, registry) {
      setItems(registry, { a: { item_type: -1 }, b: { item_type: -1, category: 'bath' } });
      const bath = Object.values(registry.br_categories).find(({ name }) => name === 'Bath');
      Object.assign(bath ?? {}, { internal_id: 'other_baby_registries' });
    },
  });
  for (const row of await home.top().findAllByLabelText('Add to this category')) fireEvent.click(row);
  // This button belongs to the first suggestion card, which is told apart from the placeholder's
  // search by its `pageSource`.
  await home.press('Search');
  const category_uuid = `${Object.keys(home.registry.baby_registries)[0]}-nursery`;
  expect(home.opened()).toMatchObject([
    [expect.stringContaining(`category_uuid=${category_uuid}`), { pageSource: 'nivo_registry_home' }],
    '/baby-registry/import-registry?pageSource=br-home-page',
    [expect.stringContaining('/baby-registry/search'), { pageSource: 'nivo_registry_home_card' }],
  ]);
});

// The wanted and purchased texts are siblings, so the parent's text is read to get both. The third
// row shows no purchased part because its number is 0.
test('only confirmed purchases count', async () => {
  const home = await openRegistryHome('/my-registry');
  const demands = home
    .top()
    .getAllByText(/^Want/)
    .map((text) => text.parentElement?.textContent);
  expect(demands.slice(0, 3)).toEqual(['Want 2 | Purchased 1', 'Want 1 | Purchased 1', 'Want 1']);
  expect(home.top().getByText('GIFTED').closest('[role=button]')?.textContent).toBe('2GIFTED');
});

test('folding every category by hand flips the fold-all button, and an edit opens its category', async () => {
  const home = await openRegistryHome('/home?tab=my-registry', {
    prepare: (_, registry) => setItems(registry, { a: {}, b: { category: 'bath' } }),
  });
  await home.press('NURSERY (1)');
  // Polled because the header is measured before its category folds.
  await expect.poll(() => listed(home)).toBe('NURSERY (1),BATH (1),Item b');
  // Also a check: it throws if the bar has already changed while Bath is still open.
  home.top().getByLabelText('Fold all');
  await home.press('BATH (1)');
  await home.pressLabel('Unfold all');
  expect(listed(home)).toBe('NURSERY (1),Item a,BATH (1),Item b');
  fireEvent.click(home.top().getByLabelText('Fold all'));
  // Headers log the category's name, the bar logs `all`.
  expect(
    home
      .eventsNamed('button_click_nivo_registry_home_fold_product')
      .map(({ type, category }) => `${type}: ${category}`),
  ).toEqual(['fold: Nursery', 'fold: Bath', 'unfold all: all', 'fold all: all']);

  const scrolls = await spyOnScrolls();
  // An unknown item must not scroll. The exact list of calls below would contain a second entry if
  // it did.
  await home.publish('BR_CHANGED_GENERAL', { br_item: 'gone', type: 'update' });
  await home.publish('BR_CHANGED_GENERAL', { br_item: 'b', type: 'update' });
  // Within a section, `itemIndex` 0 is the header, so 1 is the first item. Section 1 is Bath,
  // which the edit has opened while Nursery stays folded.
  await expect
    .poll(() => scrolls.mock.calls)
    .toEqual([[{ sectionIndex: 1, itemIndex: 1, viewOffset: 124, animated: true }]]);
  expect(listed(home)).toBe('NURSERY (1),BATH (1),Item b');
});

// The app opens on another tab, so the new row exists and is scrolled to before anyone can see it.
test('a new item opens its category once and is scrolled to; its mark ends once the tab has shown it', async () => {
  const home = await openRegistryHome('', {
    phone: 'android',
    prepare: (_, registry) => setItems(registry, { a: {} }),
  });
  const { reduxStore } = await import('#app/store.ts');
  const { createBrItem } = await import('#baby-registry/data/itemThunks.ts');
  const scrolls = await spyOnScrolls();
  const isNew = () => reduxStore.getState().entities_v2.br_items.n?.isNew;
  fireEvent.click(home.top().getByLabelText('Fold all'));
  // Without a category the item lands in General, which opens although everything was folded just
  // before.
  await act(() => reduxStore.dispatch(createBrItem({ uuid: 'n', goods_title: 'Item n' })));
  await expect
    .poll(() => scrolls.mock.lastCall)
    .toEqual([{ sectionIndex: 1, itemIndex: 1, viewOffset: 138, animated: true }]);
  // Waits longer than a seen row needs, to show that time alone doesn't end the mark while the tab
  // is hidden.
  await pause(SEEN_AFTER_MS);
  expect([listed(home), isNew()]).toEqual(['NURSERY (1),GENERAL (1),Item n', true]);
  expect(home.top().getByTestId('highlight').style.opacity).toBe('1');

  // Folding by hand must hold even though the item is still new: its category is opened for it
  // only once.
  await home.press('GENERAL (1)');
  await expect.poll(() => listed(home)).toBe('NURSERY (1),GENERAL (1)');
  expect(isNew()).toBe(true);
  await home.press('GENERAL (1)');

  // Showing the tab lets the row count as seen. That clears `isNew`, and the highlight is then
  // removed.
  await home.press('MY REGISTRY');
  await expect.poll(isNew).toBe(false);
  await expect.poll(() => home.top().queryByTestId('highlight')).toBeNull();
  expect(listed(home)).toBe('NURSERY (1),GENERAL (1),Item n');
});

test('one changed item of 500 renders one row again, also when a fetch brings it', async () => {
  const rendered: string[] = [];
  // `doMock` isn't hoisted and affects only later imports, so it must come before the page is
  // opened. The other exports stay real, and only the row is replaced by one that records its
  // uuid.
  vi.doMock('./ItemRow.tsx', async (original) => ({
    ...(await original<object>()),
    ItemRow: ({ row }: { row: BRItem }) => void rendered.push(row.uuid),
  }));
  const home = await openRegistryHome('/my-registry', {
    prepare({ backend }, registry) {
      const goods_uuid = productsOf(backend.community)[0]?.goods.uuid;
      setItems(registry, Object.fromEntries(Array.from({ length: 500 }, (_, at) => [`i${at}`, { goods_uuid }])));
    },
  });
  vi.doUnmock('./ItemRow.tsx');
  home.top().getByText('500 PRODUCTS ADDED');
  // `splice(0)` returns the rows rendered so far and empties the record, so what follows is
  // counted from zero.
  const mounted = new Set(rendered.splice(0));
  // Keeps the last check from passing merely because hardly any row was mounted.
  expect(mounted.size).toBeGreaterThan(5);

  home.registry.br_items.i3 = changed(home.registry.br_items.i3 as BRItem, { quantity: 4 });
  const { reduxStore } = await import('#app/store.ts');
  const { fetchBabyRegistry } = await import('#baby-registry/data/registryThunks.ts');
  // The fetch brings all 500 items again, of which only i3 differs.
  await act(() => reduxStore.dispatch(fetchBabyRegistry()));
  // Rows that the list mounts only now are left out; of those already there, just i3 may render,
  // and only once.
  expect(rendered.filter((uuid) => mounted.has(uuid))).toEqual(['i3']);
});

// The count includes the fetch on opening, so 1 means that the return fetched nothing. Android
// fetches again from 180,000 ms on, that limit included; iOS does so even after 0 ms.
test.each([
  ['ios', 0, 2],
  ['android', 179_999, 1],
  ['android', 180_000, 2],
] as const)('%s back in front after %i ms has fetched %i times', async (phone, away, fetches) => {
  // Only the date is set, not the timers, so the time away can be skipped without waiting.
  vi.setSystemTime(Date.now());
  const home = await openRegistryHome('/my-registry', { phone });
  await changeAppState('background');
  vi.setSystemTime(Date.now() + away);
  await changeAppState('active');
  await responded(home);
  expect(requestsTo(home, REGISTRY)).toHaveLength(fetches);
});

test('a failed reload keeps the items, and replaces the cards with "Reload"', async () => {
  const home = await openRegistryHome('/my-registry', { prepare: (_, registry) => setItems(registry, { a: {} }) });
  // The fault stays on the route until it is set to null, so the reload at the return to the front
  // fails.
  home.backend.fault(REGISTRY, { rc: 5, message: 'Busy.' });
  await changeAppState('active');
  await home.screen.findByText('Busy.');
  // The null shows that the suggestion cards are gone while the items are still listed.
  expect([listed(home), home.top().queryByText("Let's go")]).toEqual(['NURSERY (1),Item a', null]);
  home.backend.fault(REGISTRY, null);
  await home.press('Reload');
  // The cards are back after the successful reload, and this one switches to the ideas tab.
  await home.press("Let's go");
  expect(home.selectedTab()).toBe('IDEAS');
});

// The rows differ in the account, which decides between registry and wishlist cards. `click` is
// separate from the card's key because the shared wishlist is logged under another name.
test.each([
  ['member', 'Transfer and Manage', 'import_items', ['search', 'registry_ideas', 'import_items', 'sample_registry']],
  ['other', 'Share now', 'share_wishlist', ['search', 'registry_ideas', 'gift_exchange']],
] as const)('the empty list of %s has its own cards, seen only on their tab', async (account, button, click, cards) => {
  const home = await openRegistryHome('', {
    account,
    prepare(_, registry) {
      setItems(registry, {});
      setPref(registry, { question_id: 'onboarded', answer: 'yes' });
    },
  });
  const seen = () => home.eventsNamed('page_impression_nivo_registry_homepagecard');
  await pause(SEEN_AFTER_MS);
  // Nothing is seen before the tab is shown, and without sections the bar has no count.
  expect([seen(), home.top().queryByText(/ADDED$/)]).toEqual([[], null]);
  await home.publish('event_show_my_registry');
  await expect.poll(seen).toMatchObject(cards.map((target_type, at) => ({ target_type, number_value: at + 1 })));
  await home.press(button);
  expect(home.eventsNamed('button_click_nivo_registry_homepagecard')).toMatchObject([
    { target_type: click, number_value: 3 },
  ]);
});

test('no card counts as seen behind another page, nor the examples when there are none', async () => {
  const home = await openRegistryHome('', { prepare: (_, registry) => setItems(registry, {}) });
  const { reduxStore } = await import('#app/store.ts');
  const { updateSampleRegistry } = await import('#baby-registry/data/babyRegistrySlice.ts');
  // Leaves the sample registry without entries, which removes the fourth card.
  act(() => void reduxStore.dispatch(updateSampleRegistry({})));
  const seen = () => home.eventsNamed('page_impression_nivo_registry_homepagecard').map((params) => params.target_type);
  // Another page covers the home page, and the tab is selected behind it. The cards are then on
  // the current tab but not on screen.
  await home.open('/debug/navigation-bar');
  await home.publish('event_show_my_registry');
  await pause(SEEN_AFTER_MS);
  expect(seen()).toEqual([]);
  // Closing the upper page uncovers the cards, and only then are the three of them logged.
  await act(async () => home.host.close());
  await expect.poll(seen).toHaveLength(3);
  expect(seen()).toEqual(['search', 'registry_ideas', 'import_items']);
});
