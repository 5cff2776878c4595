import { act, fireEvent, waitFor } from '@testing-library/react';
import { createRef } from 'react';
import { expect, test, vi } from 'vitest';
import type { HostSettings } from '../../../../host/modules/StandInHost.ts';
import {
  bodiesTo,
  openCell,
  type Phone,
  queriesTo,
  recordNavigation,
  scrollListToEnd,
} from '../../../../host/testing.tsx';
import type { TabPageHandle } from '../tabPage.tsx';

/**
 * The method and path together name an endpoint, both for setting a fault and for looking up the
 * queries sent to it.
 */
const HOT = 'GET /forum/topic/product_question/tag_hot';
const NEW = 'GET /forum/topic/product_question/tag_new';
const REPORT = 'GET /forum/goods/weekly_report';
const BOTTLE = 'A bottle for a baby who refuses every bottle?';

/**
 * `prepare` runs before the list is rendered; the other choices are passed on as host settings.
 */
type Choices = Partial<HostSettings> & { prepare?: (phone: Phone) => unknown };

/**
 * The components are imported after `prepare` has finished, so faults and spies are in place
 * before a list can send a request.
 */
async function openList(kind: 'hot' | 'new' | 'products', tagUuid: string, { prepare, ...settings }: Choices = {}) {
  const ref = createRef<TabPageHandle>();
  const phone = await openCell(async (started) => {
    await prepare?.(started);
    const { TagQuestionList } = await import('./TagQuestionList.tsx');
    const { TagTopProductList } = await import('./TagTopProductList.tsx');
    // An empty tag stands for all tags, and only then are the two entry cards allowed above the
    // list.
    const entries = { shouldRenderWeeklyReportEntry: !tagUuid, shouldRenderRegistryEntry: !tagUuid };
    return kind === 'products' ? (
      <TagTopProductList ref={ref} tagUuid={tagUuid} />
    ) : (
      <TagQuestionList ref={ref} tagUuid={tagUuid} listType={kind} pageId="7" {...entries} />
    );
  }, settings);
  return {
    ...phone,
    calls: recordNavigation(phone.host),
    // Triggers the first load through the ref, as the surrounding page does; `act` waits for the
    // updates that follow.
    load: () => act(async () => ref.current?.triggerFirstLoad()),
  };
}

test('a list loads once, when told to, and a failed page can be requested again', async () => {
  const phone = await openList('hot', 'feeding', { prepare: ({ backend }) => backend.fault(HOT, 'offline') });
  // The empty text is already there before loading, while no query has been sent yet.
  phone.top().getByText('No result');
  expect(queriesTo(phone, HOT)).toEqual([]);
  await phone.load();
  await phone.top().findByText('Network Error');
  // This second trigger sends nothing: the first load counts as triggered even though it failed.
  // The two queries expected at the end are the failed one and the one from Reload.
  await phone.load();
  expect(phone.top().queryByText('No result')).toBeNull();
  phone.backend.fault(HOT, null);
  await phone.press('Reload');
  await phone.top().findByText(BOTTLE);
  const query = { offset: '0', tag_uuid: 'feeding', is_daily_essential_v3_request: '1' };
  // The weekly report is not requested, because the list has a tag.
  expect([queriesTo(phone, HOT), queriesTo(phone, REPORT)]).toEqual([[query, query], []]);
});

// The last column counts the queries after the creation events: the hot list has its first load
// only, the new list one refresh more.
test.each([
  ['hot', HOT, 1],
  ['new', NEW, 2],
] as const)('the %s list follows new questions, answers and deletions', async (kind, endpoint, loads) => {
  const phone = await openList(kind, 'feeding');
  await phone.load();
  await phone.top().findByText(BOTTLE);
  const { id } = phone.backend.community.topicNamed(BOTTLE);
  // These three events must change nothing: the topic belongs to channel 8 while the page is 7,
  // and no listed topic has the id 1.
  await phone.publish('TOPIC_CREATED', { topic: { id: 1 }, channelId: '8' });
  await phone.publish('REPLY_CREATED', { reply: { id: 1, topic_id: 1 } });
  await phone.publish('TOPIC_DELETED', { id: 1 });
  await phone.publish('TOPIC_CREATED', { topic: { id: 1 }, channelId: '7' });
  await waitFor(() => expect(queriesTo(phone, endpoint)).toHaveLength(loads));
  // The id is sent as a string on purpose, to show that it still matches the record. The refresh
  // adds one query in both lists.
  await phone.publish('REPLY_CREATED', { reply: { id: 1, topic_id: String(id) } });
  await waitFor(() => expect(queriesTo(phone, endpoint)).toHaveLength(loads + 1));
  phone.top().getByText(BOTTLE);
  // Deleting the question empties the list, which brings back the empty text.
  await phone.publish('TOPIC_DELETED', { id: String(id) });
  await phone.top().findByText('No result');
});

test('a vote on another page shows the results without a request or a second impression', async () => {
  const phone = await openList('hot', 'play');
  await phone.load();
  await phone.top().findAllByText('Tap to vote');
  const { id } = phone.backend.community.topicNamed('Light or sturdy: which stroller would you take?');
  const { J6PubSubEvents } = await import('#native-modules/J6PubSubEvents.ts');
  // Published directly on the bus, as a vote made on another page would be.
  await phone.publish(J6PubSubEvents.USER_VOTE_PRODUCT_POLL, { topicId: id, vote_index: 1, time_modified: 5 });
  await phone.top().findAllByText(/%$/);
  // Still one query and one impression: the vote changed the row in place, without reloading the
  // list or logging the poll as seen again.
  expect(queriesTo(phone, HOT)).toHaveLength(1);
  expect(phone.host.events.filter(({ name }) => name.includes('poll_on_feed'))).toHaveLength(1);
});

test('the registry card takes the place of the opened report, and leaves when it has been opened too', async () => {
  // Only `Date` is faked, so timers keep running. Months count from 0, which makes this noon on 31
  // August 2022, a Wednesday; the report is then expected for Sunday, 28 August.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2022, 7, 31, 12), shouldAdvanceTime: true });
  const phone = await openList('hot', '', { app: 'brinet' });
  // The card appears without `load()`, since the header fetches its report independently of the
  // rows.
  await phone.top().findByText('Popular This Week');
  expect(phone.top().queryByText(/Checklist/)).toBeNull();
  await phone.press('Popular This Week');
  await phone.press('Baby Registry Checklist');
  await waitFor(() => expect(phone.top().queryByText(/Checklist|This Week/)).toBeNull());
  vi.useRealTimers();
  expect(queriesTo(phone, REPORT)).toEqual([{ report_type: 'brinet', date: '2022-08-28' }]);
  expect(phone.calls.map(([, url]) => url)).toEqual([
    '/daily_essential/weekly-report?report_type=brinet&date=2022-08-28&page_source=popular%20this%20week%20card',
    '/baby-registry/sign-up?page_source=product_recommendation_card',
  ]);
  expect(queriesTo(phone, 'POST /forum/set_click_baby_registry_entry_ts')).toHaveLength(1);
  // Each card logs one impression and one click, and the registry card's impression comes after
  // the click on the report.
  expect(phone.host.events.map(({ name }) => name).filter((name) => name.endsWith('_card'))).toEqual([
    'page_impression_product_recom_popular_this_week_card',
    'button_click_product_recom_popular_this_week_card',
    'page_impression_product_recom_baby_registry_checklist_card',
    'button_click_product_recom_baby_registry_checklist_card',
  ]);
});

test('no card heads the list of another app when the report fails', async () => {
  // The report alone is offline, so the questions below the header must still load.
  const phone = await openList('hot', '', { prepare: ({ backend }) => backend.fault(REPORT, 'offline') });
  await phone.load();
  await phone.top().findByText(BOTTLE);
  expect(phone.top().queryByText(/Checklist|This Week/)).toBeNull();
});

test('an upvote in the list of top products reports that list', async () => {
  const phone = await openList('products', 'bath');
  await phone.load();
  const [upvote] = await phone.top().findAllByLabelText(/^Upvote/);
  fireEvent.click(upvote as Element);
  await waitFor(() =>
    expect(bodiesTo(phone, 'POST /forum/goods/set_liked')).toMatchObject([{ page_source: 'recent top products' }]),
  );
});

test('a question opens its topic with the default log context', async () => {
  const phone = await openList('hot', 'feeding');
  await phone.load();
  fireEvent.click(await phone.top().findByText(BOTTLE));
  const { id } = phone.backend.community.topicNamed(BOTTLE);
  expect(phone.calls.map(([, url, props]) => [url, props])).toEqual([[`/community/topic/${id}`, {}]]);
});

test('ranks are row positions without repeats, and an offset of 0 ends the list', async () => {
  // Each letter becomes one product: 'ab' gives two goods with the ids a and b.
  const page = (names: string, next_offset: number) => ({
    goods_list: [...names].map((name) => ({ goods_uuid: name, title: `Product ${name}` })),
    next_offset,
  });
  // The second page repeats product a and ends with offset 0.
  const request = vi.fn().mockResolvedValueOnce(page('ab', 2)).mockResolvedValueOnce(page('acd', 0));
  const phone = await openList('products', 'bath', {
    account: 'guest',
    prepare: async () => vi.spyOn(await import('#api/goods.ts'), 'getTagHotGoods').mockImplementation(request),
  });
  await phone.load();
  await scrollListToEnd(await phone.top().findByText('Product a'));
  // Joined without the repeat, the rows are a, b, c, d. Product c is therefore third, although it
  // was second in its own page, and d carries no rank label.
  expect(phone.screen.container.textContent).toContain('#1Product a#2Product b#3Product cProduct dAsk');
  // The second call uses the offset returned by the first page. There is no third call, because 0
  // ends the list instead of starting it again.
  expect(request.mock.calls).toEqual([
    ['bath', 0],
    ['bath', 2],
  ]);
  fireEvent.click(phone.top().getByText('Product d'));
  await phone.press('Ask a question');
  // The list was opened without a page id or tag name, so both parameters stay empty in the link.
  expect(phone.calls.map(([, url, props]) => [url, props])).toMatchObject([
    ['/daily_essential/products/d', { logInfo: { page_source: 'recent top products' } }],
    ['/daily_essential/ask_question?channel_id=&page_source=recom_categorypage&hash_tag=', {}],
  ]);
  // Unlike the link, the log event drops the missing tag altogether.
  expect(phone.eventsNamed('button_click_product_recom_add_question')[0]).not.toHaveProperty('hash_tag');
});
