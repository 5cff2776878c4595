/*
 * Drives the whole home on a simulated phone and checks what is on screen, which requests went
 * out, which pages opened and what was logged. `openHome` starts the phone, lets `prepare` set
 * faults or spies, begins recording navigation and only then opens the page, so the first requests
 * already meet the prepared backend. The tests then tap by text or publish native bus events.
 * Requests, events and opened pages pile up during a test, so the expected counts are totals since
 * its start, not since the last step.
 */
import { act, fireEvent, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import type { Backend } from '../../../backend/index.ts';
import type { HostSettings } from '../../../host/modules/StandInHost.ts';
import {
  pullToRefresh,
  recordNavigation,
  requestsTo,
  responded,
  startPhone,
  typeInto,
} from '../../../host/testing.tsx';

/**
 * The same 'method path' keys serve both to make a request fail and to count how often it was
 * sent.
 */
const INTERESTS = 'GET /forum/prod_recomm/user_interest_tags';
const DAILY = 'GET /forum/prod_recomm/prodrecomm_home_top_feeds';
const NEW_FEED = 'GET /forum/prod_recomm/br_home_new_feeds';
const CATEGORIES = 'GET /forum/discover/popular_categories';
const PRODUCTS = 'POST /goods/by_guid_list';
/**
 * Has to match the position of SHOP among the home's tabs.
 */
const SHOP = 0;

/**
 * Whatever is not `query` or `prepare` goes to `startPhone` as a host setting.
 */
interface Choices extends Partial<HostSettings> {
  query?: string;
  prepare?: (backend: Backend) => unknown;
}

async function openHome({ query = '', prepare, ...settings }: Choices = {}) {
  const phone = await startPhone(settings);
  // Awaited before the page opens, because some tests import a module here in order to spy on it.
  await prepare?.(phone.backend);
  const calls = recordNavigation(phone.host);
  await phone.open(`/offers${query}`);
  return {
    ...phone,
    // A page opened without props is listed as its bare URL, otherwise as a pair of URL and props.
    // That is why the expected lists below mix both forms.
    opened: () => calls.map(([, url, props]) => (props && Object.keys(props).length ? [url, props] : url)),
    selectedTab: () => phone.screen.container.querySelector('[role=tab][aria-selected=true]')?.textContent,
    // Keeps the end of each matching event name: `page_impression_product_recom_top` becomes
    // 'top'. Other events yield an empty array, which `flatMap` drops.
    impressions: () =>
      phone.host.events.flatMap(({ name }) => /^page_impression_product_recom_(\w+)$/.exec(name)?.[1] ?? []),
  };
}

/** Without the new feed both feed lists stay empty, which saves the time to render their cards. */
const withoutNewFeed = (backend: Backend) => backend.fault(NEW_FEED, 'offline');

test('the home opens on the daily picks, and a second tap on the app tab shows the next batch', async () => {
  const phone = await openHome();
  await phone.top().findByText('Picked for today');
  expect(requestsTo(phone, NEW_FEED)).toHaveLength(1);
  // There is no 'Close' here; it appears in the tests that open the home with `is_root=0`.
  expect([phone.impressions(), phone.top().queryByLabelText('Close')]).toEqual([['top'], null]);
  await phone.press('SHOP');
  // A retap of another app tab must leave the selection alone, so SHOP is still selected
  // afterwards.
  await phone.publish('event_retap_home_tab', { tab_name: 'community' });
  expect(phone.selectedTab()).toBe('SHOP');
  await phone.publish('event_retap_home_tab', { tab_name: 'registry' });
  await phone.top().findByText('Yesterday’s picks');
  // The first daily request came from opening the home, the second from the retap, which also
  // moved the selection back from SHOP.
  expect([phone.selectedTab(), requestsTo(phone, DAILY).length]).toEqual(['TOP RECOMMENDATIONS', 2]);
});

test('opened first, the home shows the registry’s card and promotions', async () => {
  const phone = await openHome({ prepare: withoutNewFeed });
  await phone.top().findByText('Maya’s wishes');
  phone.top().getByText('Brands');
});

test('the registry’s card opens My Registry, and its share sheet over the home', async () => {
  const phone = await openHome({ prepare: withoutNewFeed });
  await phone.press('Maya’s wishes');
  // The card asks for a tab that this home lacks, so `onWantToSelectTab` opens My Registry as a
  // page instead.
  expect(phone.opened()).toEqual([['/baby-registry/my-registry', { pageSource: 'reomd-home-page' }]]);
  await phone.press('SHARE');
  await phone.top().findByText('Send in SMS');
  expect(phone.eventsNamed('button_click_nivo_registry_homepage_share')).toHaveLength(1);
});

test('SHOP offers to load again when its categories have failed', async () => {
  const phone = await openHome({
    prepare: (backend) => {
      withoutNewFeed(backend);
      backend.fault(CATEGORIES, 'offline');
    },
  });
  await phone.press('SHOP');
  await phone.top().findByText('Network Error');
  // Passing `null` lifts the fault, so the next request succeeds.
  phone.backend.fault(CATEGORIES, null);
  await phone.press('Reload');
  await phone.top().findByText('Moonrise night light');
  // Two requests: one when SHOP was first selected, one from 'Reload'.
  expect([phone.top().queryByText('Network Error'), requestsTo(phone, CATEGORIES).length]).toEqual([null, 2]);
});

test('a pull brings the products that SHOP has failed to load, and reports no failure twice', async () => {
  const phone = await openHome({
    prepare: (backend) => {
      withoutNewFeed(backend);
      backend.fault(PRODUCTS, 'offline');
    },
  });
  await phone.press('SHOP');
  // The one message comes from the first failure. Waiting for it ensures that the pull below
  // starts after that failure.
  await waitFor(() => expect(phone.host.messages).toHaveLength(1));
  await pullToRefresh(phone, SHOP);
  await waitFor(() => expect(requestsTo(phone, PRODUCTS)).toHaveLength(2));
  // The second request fails as well. Its response has to be in before the fault is lifted, or a
  // repeated message could be missed.
  await responded(phone);
  phone.backend.fault(PRODUCTS, null);
  await pullToRefresh(phone, SHOP);
  await phone.top().findByText('Moonrise night light');
  // By now the products are there, so this pull must not request them again: the total stays at
  // three, made up of the first load and two pulls.
  await pullToRefresh(phone, SHOP);
  await responded(phone);
  expect(requestsTo(phone, PRODUCTS)).toHaveLength(3);
  expect(phone.host.messages).toEqual(['Failed to load goods']);
});

test('after an exception on SHOP the other tabs stay, and a retry loads its categories', async () => {
  const phone = await openHome({ prepare: withoutNewFeed });
  const { reduxStore } = await import('#app/store.ts');
  const { updateHomePromotions } = await import('#baby-registry/data/babyRegistrySlice.ts');
  // The cast lets a test store entries that the slice's type forbids, and `act` flushes the
  // resulting render.
  const promote = (list: unknown[]) => act(() => void reduxStore.dispatch(updateHomePromotions(list as never)));
  await phone.press('SHOP');
  await phone.top().findByText('Moonrise night light');
  // `Promotions` destructures each entry, so a `null` one throws while SHOP renders.
  promote([null]);
  // The registry's card belongs to the TOP tab, so finding it shows that the exception has not
  // taken down the whole home.
  phone.top().getByText('Maya’s wishes');
  // The list has to be valid again before 'Reload', otherwise the same exception would return with
  // the next render.
  promote([{ text: 'Cribs' }]);
  await phone.press('Reload');
  await phone.top().findByText('Moonrise night light');
  phone.top().getByText('Cribs');
});

test('red dots and the count have a ring on ilo’s red bars', async () => {
  const phone = await openHome({ app: 'tarvo', phone: 'android', prepare: withoutNewFeed });
  await phone.top().findByText('No result');
  const { reduxStore } = await import('#app/store.ts');
  const { getCouponsSuccess } = await import('#app/slices/coupons.ts');
  // The coupon brings the second red dot; the other one is on NEW, which has not been selected
  // yet.
  act(() => void reduxStore.dispatch(getCouponsSuccess([{ id: 1, time_created: 1 }])));
  const dots = phone.top().getAllByTestId('red-dot');
  const widths = dots.map((ring) => [ring.style.width, (ring.firstElementChild as HTMLElement).style.width]);
  // A ring of 10px around a dot of 8px leaves 1px visible on either side.
  expect(widths).toEqual(Array(2).fill(['10px', '8px']));
  const count = phone.top().getByLabelText('Notifications').lastElementChild as Element;
  expect(getComputedStyle(count).borderTopWidth).toBe('1px');
});

test('SHOP loads when first selected, NEW loses its dot, and every tap logs its tab', async () => {
  const phone = await openHome({ prepare: withoutNewFeed, query: '?is_root=0' });
  await phone.top().findByText('No result');
  phone.top().getByLabelText('Close');
  // The SHOP list is already mounted at this point but loads nothing until its tab is selected.
  expect(requestsTo(phone, CATEGORIES)).toHaveLength(0);
  await phone.press('SHOP');
  await phone.press('Moonrise night light');
  await phone.press('SHOP');
  // `getByText` matches an element's own text only, while `textContent` includes nested elements.
  // The cents therefore sit in a child of the element that holds '$24'.
  expect(phone.top().getByText('$24').textContent).toBe('$24.50');
  expect(phone.opened()).toEqual([
    ['/daily_essential/products/goods-moonrise-night-light', { logInfo: { page_source: 'recom_homepage_shop' } }],
  ]);
  // Selecting SHOP does not clear the dot; only NEW does, as the next steps show.
  phone.top().getByTestId('red-dot');
  await phone.press('NEW');
  expect(phone.top().queryByTestId('red-dot')).toBeNull();
  // Tapping SHOP while it is selected logs a second impression but sends no second request for the
  // categories.
  expect([phone.impressions(), requestsTo(phone, CATEGORIES).length]).toEqual([['top', 'shop', 'shop', 'new'], 1]);
});

test('a failed interest check loads nothing until "retry"; a refused one shows the tabs', async () => {
  const phone = await openHome({ prepare: (backend) => backend.fault(INTERESTS, 'offline') });
  await phone.top().findByText('retry');
  // The tabs are not mounted while the check has failed, so `useFeeds` has not started its first
  // load.
  expect(requestsTo(phone, DAILY)).toHaveLength(0);
  withoutNewFeed(phone.backend);
  // Here the backend does answer, but with an error code. Unlike a lost connection, this must not
  // keep the user out of the home.
  phone.backend.fault(INTERESTS, { innerRc: 1 });
  await phone.press('retry');
  await phone.top().findByText('No result');
  // Nor may a refused check send the user to the onboarding.
  expect(phone.opened()).toEqual([]);
});

test('a user without interests waits behind the onboarding, and is then asked about notifications', async () => {
  const phone = await openHome({
    prepare: async (backend) => {
      withoutNewFeed(backend);
      const api = await import('#api/recommendations.ts');
      // A successful answer with no tags is what marks a user without interests.
      vi.spyOn(api, 'getUserInterestProdRecommTags').mockResolvedValue({ rc: 0, result: { tag_uuids: [] } });
    },
  });
  await waitFor(() =>
    expect(phone.opened()).toEqual([['/daily_essential/onboarding', { pageSource: 'reomd-home-page' }]]),
  );
  // The tab bar is absent until the onboarding is done, and with it all the lists.
  expect(phone.top().queryByText('SHOP')).toBeNull();
  // This one event has two listeners: one lets the tabs appear, the other shows the popup.
  await phone.publish('event_prodrecomm_onboarding_interests_done');
  await phone.press('Yes!');
  await phone.top().findByText('No result');
  expect(phone.eventsNamed('button_click_notification_product_recom')).toMatchObject([{ type: 'allow' }]);
  // The daily feed is requested once, after the event, because its list is mounted only then.
  expect([phone.top().queryByText('Don’t miss out'), requestsTo(phone, DAILY).length]).toEqual([null, 1]);
});

test('the home opens what was posted from it, but no review and nothing from other pages', async () => {
  const phone = await openHome({ phone: 'android', prepare: withoutNewFeed });
  await phone.press('Ask a question');
  // The page's id is generated, so the test reads it from the URL of the composer that was just
  // opened.
  const pageId = /channel_id=(\w+)/.exec(String(phone.opened()[0]))?.[1];
  const answer = { topicId: 1, replyId: 10, page_source: 'add_recommend' };
  // A foreign id, a missing id and the page's own id, in that order. Only posts with the last one
  // may open anything.
  for (const channelId of [`${pageId}0`, undefined, pageId]) {
    // A review stays closed even when it carries the page's own id.
    await phone.publish('RECOMMENDATION_CREATED', { ...answer, pageId: channelId, formType: 'review-recommendation' });
    const opened = phone.opened().length;
    // The composer is still closing when Android's subscribers run.
    phone.host.publish('RECOMMENDATION_CREATED', { ...answer, pageId: channelId, formType: 'answer' });
    // Nothing may open synchronously, not even for the page's own id. The answer's page opens
    // later and appears in the list at the end.
    expect(phone.opened()).toHaveLength(opened);
    await phone.publish('REPLY_CREATED', { channelId, reply: { id: 20, topic_id: 2 } });
    await phone.publish('TOPIC_CREATED', { channelId, topic: { id: 3 }, page_source: 'ask' });
  }
  // Creating a topic also moves the home to NEW, through `onTopicCreated`.
  await waitFor(() => expect(phone.selectedTab()).toBe('NEW'));
  // The first entry is the composer opened at the start, so it is skipped.
  expect(phone.opened().slice(1)).toEqual([
    '/community/topic/1?reply_id=10&page_source=add_recommend',
    '/community/topic/2?reply_id=20',
    '/community/topic/3?page_source=ask',
  ]);
});

test('the floating buttons and the app bar log and open their pages', async () => {
  const phone = await openHome({ prepare: withoutNewFeed });
  for (const title of ['Poll', 'Post', 'Ask', 'Review']) await phone.press(title);
  // These three are icons without text, so they are found by label.
  for (const label of ['My Offers', 'Profile', 'Notifications']) fireEvent.click(phone.top().getByLabelText(label));
  const pageSource = 'reomd-home-page__float-btn';
  // Seven taps but six pages: 'Notifications' adds no entry here. It does log a click below,
  // whereas 'Profile' opens a page and logs no event with that prefix.
  expect(phone.opened()).toEqual([
    ['/daily_essential/create_product_poll', { pageSource }],
    ['/community/topic/create', { group: {}, forRegistryGroup: true, pageSource, shareRegistry: false }],
    ['/daily_essential/ask_question', { pageSource }],
    ['/daily_essential/create_recommendation', { pageSource }],
    ['/offers/my_coupons', { pageSource: 'reomd-home-page' }],
    ['/community/user/101', { logCtx: { pageSource: 'home' } }],
  ]);
  expect(phone.host.events.filter(({ name }) => name.startsWith('button_click'))).toMatchObject([
    ...['poll', 'post', 'question', 'review'].map((kind) => ({
      name: `button_click_recom_create_${kind}`,
      params: { button_type: 'float-btn' },
    })),
    { name: 'button_click_offer_of_the_day_my_offers', params: { button_text: 'My Offers' } },
    { name: 'button_click_forum_top_notification' },
  ]);
});

test('the bottom bar names the selected tab to the composers', async () => {
  const phone = await openHome({ prepare: withoutNewFeed });
  // NEW is selected between the two composers, so the first must report the TOP tab as its source
  // and the second the NEW tab.
  for (const text of ['Ask a question', 'NEW', 'Recommend']) await phone.press(text);
  expect(phone.opened()).toEqual([
    expect.stringMatching(/ask_question\?channel_id=\w+&page_source=recom_homepage_top&hash_tag=$/),
    expect.stringMatching(/create_recommendation\?parent_page_id=\w+&page_source=recom_homepage_new&hash_tag=$/),
  ]);
  expect(phone.host.events.filter(({ name }) => name.startsWith('button_click'))).toMatchObject([
    { name: 'button_click_product_recom_add_question', params: { page_source: 'recom_homepage_top' } },
    { name: 'button_click_product_recom_add_recommend', params: { page_source: 'recom_homepage_new' } },
  ]);
});

test('a product that is picked in the search sheet opens, and the sheet closes', async () => {
  const phone = await openHome({ prepare: withoutNewFeed });
  await phone.top().findByText('No result');
  fireEvent.click(phone.top().getByLabelText('Search'));
  typeInto(await phone.top().findByRole('textbox'), 'moonrise');
  await phone.press('Moonrise night light');
  expect(phone.opened()).toEqual([
    ['/daily_essential/products/goods-moonrise-night-light', { logInfo: { page_source: 'recom_search' } }],
  ]);
  // The text field exists only inside the sheet, so its absence shows that the sheet is gone.
  expect(phone.top().queryByRole('textbox')).toBeNull();
});

test('on an older iOS host the bar is white, and all its icons take the tint', async () => {
  // The query makes the home a page of its own, which gives the bar the 'Close' icon checked
  // below.
  const phone = await openHome({
    query: '?is_root=0',
    prepare: async (backend) => {
      withoutNewFeed(backend);
      // Mocked before the page opens, so the very first render already sees the old version.
      vi.spyOn((await import('#native-modules/AppInfo.ts')).AppInfo, 'getAppVersion').mockReturnValue('6.0');
    },
  });
  await phone.top().findByText('No result');
  const { navBarTintColor } = await import('#utils/colors.ts');
  for (const label of ['Close', 'Search', 'My Offers']) {
    expect(phone.top().getByLabelText(label).querySelector('path')?.getAttribute('stroke')).toBe(navBarTintColor());
  }
});
