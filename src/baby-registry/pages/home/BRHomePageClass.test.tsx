/*
 * Drives the whole registry home from a path, bus events and presses, then compares what the user
 * sees with what was logged, requested and opened. The tests cover the choice of the first tab,
 * the reporting of tab visits, sharing, the reload of the feeds and the order of the tooltips. The
 * helper openRegistryHome starts the home, and its prepare callback sets up backend faults before
 * the first request. The last test skips that helper and renders the component without route
 * props, which checks the defaults.
 */
import { fireEvent } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { IDEAS_FEED, NEW_FEED, openRegistryHome } from '../../../../host/testing/registryHome.ts';
import { bodiesTo, openCell, queriesTo, requestsTo, responded } from '../../../../host/testing.tsx';

const IMPRESSION = 'page_impression_nivo_registry_home';
const SEEN_NEW = 'POST /baby_registry/save_unread_badge_timestamp';

// The cases fix the order of precedence: an unknown tab name falls back to Ideas, and in the last
// case the path /my-registry wins over the query's tab=new.
test.each([
  ['/shop', 'IDEAS', 'ideas'],
  ['/home?tab=nonsense', 'IDEAS', 'ideas'],
  ['?tab=registry-discover', 'ADD ITEMS', 'add items'],
  ['/my-registry?tab=new', 'MY REGISTRY', 'my registry'],
])('%s opens on %s, and logs it once', async (path, label, type) => {
  const home = await openRegistryHome(path);
  expect(home.selectedTab()).toBe(label);
  expect(home.eventsNamed(IMPRESSION)).toMatchObject([
    { type, page_source: 'nivo_registry_home_tab', br_uuid: Object.keys(home.registry.baby_registries)[0] },
  ]);
  // Neither request may go out: New was not selected, and the home mounts the sponsored dialog,
  // which asks for ad_promo, only when hideCloseButton is set.
  expect([requestsTo(home, SEEN_NEW).length, requestsTo(home, 'GET /baby_registry/ad_promo').length]).toEqual([0, 0]);
});

test('every selection of New is reported to the service, but only a change of tab is logged', async () => {
  const home = await openRegistryHome('?page_source=push', {
    prepare: ({ backend }) => backend.fault(NEW_FEED, 'empty'),
  });
  const newTab = home.top().getByText('NEW').parentElement as HTMLElement;
  expect(newTab.querySelector('[data-testid=red-dot]')).not.toBeNull();
  // TOPIC_CREATED already selects New, so the press that follows selects a tab that is active.
  // That gives two reports to the service but a single "new" impression.
  await home.publish('TOPIC_CREATED', {});
  await home.press('NEW');
  await expect.poll(() => newTab.querySelector('[data-testid=red-dot]')).toBeNull();
  expect(bodiesTo(home, SEEN_NEW)).toEqual(Array(2).fill({ ts_type: 'last_visit_new_feed_tab_at' }));

  // These two events move the home to My Registry and back to Ideas, which completes the four
  // expected impressions. Each carries "push", the page source given in the path, and not the
  // default one.
  await home.publish('event_show_my_registry');
  await home.publish('event_double_tap_registry_tab');
  expect(home.eventsNamed(IMPRESSION).map(({ type, page_source }) => `${type} ${page_source}`)).toEqual(
    ['ideas', 'new', 'my registry', 'ideas'].map((type) => `${type} push`),
  );
  expect(home.opened()).toEqual([]);
});

test('sharing opens the sheet and saves the first click only', async () => {
  const home = await openRegistryHome();
  const { Modal } = await import('#components/modal/Modal.tsx');
  // The implementation is replaced so that no sheet opens and the second share control stays
  // within reach.
  const showModal = vi.spyOn(Modal, 'showModal').mockImplementation(() => {});
  fireEvent.click(home.top().getByLabelText('Share'));
  // The first save has to be answered before the second click; otherwise the test would not show
  // that a stored answer stops another PUT.
  await responded(home);
  fireEvent.click(home.top().getAllByText('SHARE')[0] as HTMLElement);
  await responded(home);

  const br_uuid = Object.keys(home.registry.baby_registries)[0];
  // The first argument, the page, is dropped before comparing. What remains must be the same for
  // both share controls.
  expect(showModal.mock.calls.map(([, ...rest]) => rest)).toEqual(
    Array(2).fill(['share-sheet-popup-page', {}, { pageSource: 'br_homepage_share' }]),
  );
  expect(bodiesTo(home, 'PUT /baby_registry/prefs')).toEqual([
    { br_uuid, br_prefs: [{ br_uuid, question_id: 'have_click_share', type: 'single_input', answer: 'yes' }] },
  ]);
  expect(home.eventsNamed('button_click_nivo_registry_homepage_share')).toHaveLength(2);
});

test('the retry of Ideas reloads both feeds after a failed reload', async () => {
  const home = await openRegistryHome('', {
    prepare({ backend }) {
      backend.fault(IDEAS_FEED, 'offline');
      backend.fault(NEW_FEED, 'empty');
    },
  });
  // The fault is lifted and the request log emptied, so the queries counted below belong to the
  // retry alone. Both feeds must then be asked exactly once, from offset 0, although only Ideas
  // had failed.
  home.backend.fault(IDEAS_FEED, null);
  home.backend.requests = [];
  await home.pressLabel('Try again');
  await home.pressLabel('Gift exchange');
  expect([queriesTo(home, IDEAS_FEED), queriesTo(home, NEW_FEED)]).toMatchObject(Array(2).fill([{ offset: '0' }]));
  const { id } = home.backend.community.topicNamed('Gift exchange');
  expect(home.opened()).toEqual([`/community/topic/${id}?page_source=gift_exchange_entry_card`]);
});

test('the tooltips of Ideas come in turn, only there, and only an acknowledged one stays away', async () => {
  const home = await openRegistryHome('/my-registry', { tutorials: ['address', 'share'] });
  const events = () => home.host.events.flatMap(({ name }) => (name.includes('tooltip') ? name : []));
  const { Tooltip } = await import('#components/tooltip/Tooltip.ts');
  // A fixed rectangle serves as the anchor, so the tooltips do not depend on a measured layout.
  vi.spyOn(Tooltip, 'measureAnchorView').mockResolvedValue({ x: 20, y: 200, width: 80, height: 40 });
  expect(events()).toEqual([]);

  await home.press('IDEAS');
  await home.top().findByText('Don’t forget to update your shipping address before sharing your registry!');
  await home.press('Got it');
  await home.top().findByText(/Click here to share your registry!/);
  // Leaving the tab takes the share tooltip away without an acknowledgement, so it must come back
  // on the next visit. The address tooltip was confirmed with "Got it" and must not.
  await home.press('ADD ITEMS');
  await expect.poll(() => home.top().queryByText('Got it')).toBeNull();
  expect(home.opened()).toEqual(['/baby-registry/setup/shipping']);
  await home.press('IDEAS');
  await home.top().findByText(/Click here to share your registry!/);
  // The log holds one address impression but two for sharing, one per visit to Ideas. The first
  // share impression is expected ahead of the click on the address tooltip.
  expect(events()).toEqual([
    'page_impression_tooltip_fill_address',
    'page_impression_tooltip_br_share',
    'button_click_tooltip_fill_address',
    'page_impression_tooltip_br_share',
  ]);
});

test.each([
  ['ios', 'address', 'fill_address'],
  ['ios', 'share', 'br_share'],
  ['android', 'address', 'fill_address'],
] as const)('a visit that starts on Ideas logs each tooltip once (%s, %s)', async (phone, tutorial, name) => {
  const home = await openRegistryHome('', { phone, tutorials: [tutorial, 'add_item'] });
  const impressions = () =>
    [name, 'add_item'].map((each) => home.eventsNamed(`page_impression_tooltip_${each}`).length);
  // Waits until both tooltips have been logged at least once, then lets the pending responses
  // arrive before checking for exactly one. Polling for one directly could succeed just before a
  // duplicate is logged.
  await expect.poll(() => Math.min(...impressions())).toBeGreaterThan(0);
  await responded(home);
  expect(impressions()).toEqual([1, 1]);
});

test('rendered in place without the router’s props, the home still has its tooltips and dialogs', async () => {
  const phone = await openCell(async () => {
    const { BRHomePageClass } = await import('./BRHomePageClass.tsx');
    const { reduxStore } = await import('#app/store.ts');
    const { fetchBabyRegistry } = await import('#baby-registry/data/registryThunks.ts');
    // The registry is fetched only once the current user is known, and the home is rendered after
    // both, so it starts with a filled store.
    await vi.waitFor(() => expect(reduxStore.getState().currentUser?.id).toBeTruthy());
    await reduxStore.dispatch(fetchBabyRegistry());
    return <BRHomePageClass tab="my-registry" />;
  });
  await phone.press('IDEAS');
  await expect.poll(() => phone.eventsNamed('page_impression_tooltip_add_item')).toHaveLength(1);
  await phone.publish('SHOW_BR_PROMO_DIALOG', { reason: 'quick_add' });
  await phone.top().findByText('Share my registry');
  // Without a page source from a router, the event must name the page that hosts the component,
  // here "cell-page".
  expect(phone.eventsNamed('page_impression_share_promo')).toMatchObject([
    { reason: 'quick_add', page_source: 'cell-page' },
  ]);
});
