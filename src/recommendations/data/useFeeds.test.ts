/*
 * Runs `useFeeds` on top of a mocked recommendations API, to check which rows it shows and which
 * offsets it requests. The hook joins a daily feed, which moves on with each reload, to a new
 * feed, which grows by pages and starts again. By default a mocked response carries the offset it
 * was asked for, as a title or an id, so the rows tell which requests produced them.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { getRecommendDailyFeed, getRecommendNewFeeds, type RecommendFeedItem } from '#api/recommendations.ts';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { Flag } from '#utils/recordValues.ts';
import { runOnPhone } from '../../../host/testing.tsx';
import { loadDailyFeed, prepareDailyFeed } from './dailyFeed.ts';
import { loadNewFeed } from './newFeed.ts';
import { rowKeys } from './rowKeys.ts';
import { useFeeds } from './useFeeds.ts';

vi.mock('#api/recommendations.ts');
const daily = vi.mocked(getRecommendDailyFeed);
const latest = vi.mocked(getRecommendNewFeeds);

/**
 * Without items the response has no days at all, which is what `loadDailyFeed` takes for an empty
 * batch.
 */
const day = (next_offset: number, ...feed_items: RecommendFeedItem[]) => ({
  result: { next_offset, feeds: feed_items.length ? [{ date: 'today', feed_items }] : [] },
});
const header = (title: string) => ({ type: 'DAILY_HEADER', title });
const page = (next_offset: number | undefined, ...ids: number[]) => ({
  result: { next_offset, feed_items: ids.map((id) => ({ type: 'BR_STORY', id })) },
});
/**
 * The offsets of the requests so far, in order; `mockReset` clears them before each test.
 */
const offsets = (request: typeof daily | typeof latest) => request.mock.calls.map(([offset]) => offset);

beforeEach(() => {
  runOnPhone({ phone: 'android' });
  daily.mockReset().mockImplementation(async (offset) => day(offset + 1, header(`batch ${offset}`)));
  latest.mockReset().mockImplementation(async (offset) => page(offset + 1, offset));
});

async function mount() {
  const { result } = renderHook(() => useFeeds(loadDailyFeed));
  await waitFor(() => expect(result.current.isFirstLoad).toBe(false));
  return {
    result,
    // Daily rows appear by title and new ones by id, so `['batch 0', 0, 1]` is one daily batch and
    // two pages.
    rows: () => [...result.current.topFeeds, ...result.current.newFeeds].map(({ title, id }) => title ?? id),
    reload: () => act(() => result.current.reload()),
    loadMore: () => act(() => result.current.loadMore()),
  };
}

test('a reload moves the daily feed on and starts the new feed again, once for two calls', async () => {
  const { rows, result, loadMore } = await mount();
  await loadMore();
  expect(rows()).toEqual(['batch 0', 0, 1]);
  // Of the three calls made together only the first has an effect: one more daily request at 1,
  // one new request at 0, and no further page.
  await act(() => Promise.all([result.current.reload(), result.current.reload(), result.current.loadMore()]));
  expect(rows()).toEqual(['batch 1', 0]);
  expect([offsets(daily), offsets(latest)]).toEqual([
    [0, 1],
    [0, 1, 0],
  ]);
});

test('two lists that open together share a request, but a refresh that follows gets a newer response', async () => {
  const pages = [loadNewFeed(0), loadNewFeed(0)];
  expect(offsets(latest)).toEqual([0]);
  // The shared promise is forgotten in a microtask queued by the first call, which has run by the
  // time this await continues. The third call therefore makes a request of its own and gets id 7.
  await Promise.resolve();
  latest.mockResolvedValueOnce(page(1, 7));
  expect((await Promise.all([...pages, loadNewFeed(0)])).map(({ items }) => items[0]?.id)).toEqual([0, 0, 7]);
});

test('empty daily batches are skipped three times at most, and a negative offset ends all reloading', async () => {
  // Opening tries 0, 3 and 6 and stops with 9 as the next offset. The first reload asks for 9 and
  // gets -1, after which the second requests neither feed.
  daily.mockImplementation(async (offset) => day(offset < 9 ? offset + 3 : -1));
  const { rows, reload } = await mount();
  expect([rows(), offsets(daily)]).toEqual([[0], [0, 3, 6]]);
  await reload();
  await reload();
  expect([offsets(daily), offsets(latest)]).toEqual([
    [0, 3, 6, 9],
    [0, 0],
  ]);
});

// Either feed may fail while the other succeeds, and the successful half must not show. Page 2 and
// then batch 1 prove that both offsets stayed where they were.
test.each([daily, latest])('a failed reload keeps the rows with both their offsets (%#)', async (failing) => {
  const { rows, reload, loadMore } = await mount();
  await loadMore();
  failing.mockRejectedValueOnce(new Error('offline'));
  await reload();
  await loadMore();
  expect(rows()).toEqual(['batch 0', 0, 1, 2]);
  await reload();
  expect(rows()).toEqual(['batch 1', 0]);
});

test('a page that arrives after a reload is dropped', async () => {
  const { rows, result, reload, loadMore } = await mount();
  // Keeps the pending page open until the test answers it, after the reload has finished.
  let respond = (_: ReturnType<typeof page>) => {};
  latest.mockImplementationOnce(() => new Promise((resolve) => (respond = resolve)));
  act(() => void result.current.loadMore());
  await reload();
  await act(async () => respond(page(50, 49)));
  // The late page held id 49 and next offset 50. Getting page 1 here shows that its offset was
  // dropped along with its rows.
  await loadMore();
  expect(rows()).toEqual(['batch 1', 0, 1]);
});

test('a failed page is requested again; repeats are dropped by type and id; no offset ends the feed', async () => {
  const { rows, loadMore } = await mount();
  // Id 0 is already on screen and is dropped. The two items with id 7 differ in type, so both
  // stay.
  const last = page(undefined, 0, 7);
  last.result.feed_items.push({ type: 'ANSWER_REPLY', id: 7 });
  latest.mockRejectedValueOnce(new Error('offline')).mockResolvedValueOnce(last);
  // The first try fails, the second repeats offset 1, and the third requests nothing because the
  // last page had no next offset.
  for (let tries = 0; tries < 3; tries += 1) await loadMore();
  expect(rows()).toEqual(['batch 0', 0, 7, 7]);
  expect(offsets(latest)).toEqual([0, 1, 1]);
});

const options = [1, 2, 3].map((id) => ({ id, option_index: id, votes: 1 }));
const poll = (id: number) => ({ id, flags: Flag.ProductPoll, time_modified: 5, rich_options: options });
/**
 * Only options 1 and 2 of poll 7 have a product here. Option 3 has none, and the expected poll has
 * just two options.
 */
const map = { product_poll: { 7: { 1: 'a', 2: 'b' } }, goods: { a: { goods_uuid: 'a' }, b: { goods_uuid: 'b' } } };
const pollOfTheDay = (id: number) => ({ type: 'TOP_POLL_OF_THE_DAY', topics: { topics: [poll(id)], map } });

// The first event has the id as text and a newer `time_modified` that must not reach the key. The
// second brings a copy with only option 2 and no products, so option 1 has to keep its count and
// both options their products.
test.each([
  [J6PubSubEvents.USER_VOTE_PRODUCT_POLL, { topicId: '7', vote_index: 2, time_modified: 99 }],
  [J6PubSubEvents.USER_VOTE_POLL, { topic: { id: 7, voted: true, rich_options: [{ option_index: 2, votes: 2 }] } }],
])('%s counts once, in its poll alone, and changes no key', async (event, data) => {
  daily.mockResolvedValue(day(1, pollOfTheDay(7), pollOfTheDay(8)));
  latest.mockResolvedValue({ result: { feed_items: [{ type: 'QUESTION_OR_POLL', id: 7, topic: poll(7) }], map } });
  const { result } = await mount();
  const items = () => [...result.current.topFeeds, ...result.current.newFeeds];
  const before = items();
  // Published twice, yet option 2 may only go from 1 vote to 2.
  for (let times = 0; times < 2; times += 1) act(() => J6PubSub.publish(event, data as never));
  const rich_options = [
    { votes: 1, goods: { goods_uuid: 'a' } },
    { votes: 2, goods: { goods_uuid: 'b' } },
  ];
  expect([items()[0]?.topics?.topics?.[0], items()[2]?.topic]).toMatchObject(
    Array(2).fill({ voted: true, rich_options }),
  );
  // The other poll must remain the very same object, not just an equal one.
  expect(items()[1]).toBe(before[1]);
  expect(rowKeys(items())).toEqual(rowKeys(before));
});

test('five pages in a row that add nothing end the new feed', async () => {
  // Each page repeats id 0 but promises more at offset 20. After the first load five such pages
  // are requested, and the last two calls request nothing.
  latest.mockImplementation(async () => page(20, 0));
  const { loadMore } = await mount();
  for (let time = 1; time <= 7; time += 1) await loadMore();
  expect(offsets(latest)).toEqual([0, 20, 20, 20, 20, 20]);
});

test('daily items get their date and distinct keys, and those with nothing to show are dropped', () => {
  // Each number serves as a question's id and as its count of replies, so 0 is a question without
  // answers.
  const questions = (...counts: number[]) => ({
    type: 'TOP_QUESTIONS_IN_CATEGORY',
    topics: { topics: counts.map((id) => ({ id, replies: Array(id).fill({ id }) })) },
  });
  const items = prepareDailyFeed([
    { date: 'Mon', feed_items: [header('A'), header('A'), undefined, { type: 'PRODUCT', empty: true }, questions(0)] },
    { date: 'Sun', feed_items: [header('A'), questions(0, 2)] },
    {},
  ]);
  // The nested topics are not part of a key. Monday's second header repeats the first and gets
  // `#1`, while Sunday's differs by its date.
  expect(rowKeys(items)).toEqual([
    'type: DAILY_HEADER-title: A-date: Mon',
    'type: DAILY_HEADER-title: A-date: Mon#1',
    'type: DAILY_HEADER-title: A-date: Sun',
    'type: TOP_QUESTIONS_IN_CATEGORY-date: Sun',
  ]);
  expect(items[3]?.topics?.topics?.map(({ id }) => id)).toEqual([2]);
});

test('a retry repeats the load that failed, at the offsets of the rows on screen', async () => {
  const { rows, result, reload, loadMore } = await mount();
  const retry = () => act(() => result.current.retry());
  latest.mockRejectedValueOnce(new Error('offline'));
  await loadMore();
  await retry();
  expect(rows()).toEqual(['batch 0', 0, 1]);
  latest.mockRejectedValueOnce(new Error('offline'));
  await reload();
  await retry();
  // The daily offsets show the failed reload and its retry both asking for batch 1, so the failure
  // skipped no batch.
  expect([rows(), offsets(daily)]).toEqual([
    ['batch 1', 0],
    [0, 1, 1],
  ]);
});
