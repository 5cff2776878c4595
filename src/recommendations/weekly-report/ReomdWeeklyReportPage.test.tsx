/*
 * Tests the weekly report page in two ways. One test goes through the simulated backend and covers
 * failure, reload, navigation and logging. The others replace the request with a small handmade
 * digest in which some ids have no record, to check what is left out and how buying works. Leaving
 * the app is stubbed wherever it could happen, so outside links are recorded and not followed.
 */
import { waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import type { GoodsItemRecord, TagRecord } from '#api/records.ts';
import type { WeeklyReportDigest } from '#api/weeklyReport.ts';
import { queriesTo, recordNavigation, startPhone } from '../../../host/testing.tsx';
import { getWeekTitle } from './getWeekTitle.ts';

const REPORT = 'GET /forum/goods/weekly_report';
const PATH = '/daily_essential/weekly-report';

/**
 * Builds a store's offer for the one product. The channel type also goes into the uuid, so a
 * logged "offer-3" shows which store was picked. The price counts in millionths: 9,000,000 appears
 * on the page as "$9".
 */
const offer = (channel_type: number, fields?: Partial<GoodsItemRecord>): GoodsItemRecord => ({
  goods_item_uuid: `offer-${channel_type}`,
  goods_uuid: 'cot',
  channel_type,
  price: 9_000_000,
  cta_text: 'Buy now',
  trackable_affiliate_link: 'https://go.nivo.example/to',
  ...fields,
});

/** Every list of this digest also names a record that it lacks. */
const digestWith = (offers: GoodsItemRecord[]): WeeklyReportDigest => ({
  graph: {
    tag: 'bath',
    goods: 'cot',
    channel_and_price: { goods_items: ['gone', ...offers.map((_, at) => at)] },
    market_msg: { count_topic: 0, count_replies: 1, count_likes: 2, count_add_registry: 1234 },
    user_add_registry: [0, 1, 2, 3, 4, 5, 6, 7],
    replies: [0, 5],
    questions: [{ topic: 0 }, { topic: 9, goods: 'gone', reply: 5, replier_avatars: [0] }],
    past: [
      { tag: 'gone', date: '2022-08-21' },
      { tag: 'nameless', date: '2022-08-28' },
    ],
    registry_card: ['gone'],
  },
  map: {
    tag: { bath: { uuid: 'bath', tag_name: 'Bath' }, nameless: { uuid: 'nameless' } as TagRecord },
    goods: { cot: { goods_uuid: 'cot', title: '<i>Cot</i>' } },
    goods_item: Object.fromEntries(offers.entries()),
    user: Object.fromEntries([1, 2, 3, 4, 5, 6, 7].map((id) => [id, { id }])),
    reply: { 5: { id: 5, user_id: 0, content: '<p>So <b>sturdy</b></p>', count_replies: 1 } },
    topic: { 9: { id: 9, title: 'Which cot?' } },
  },
});

async function openDigest(offers: GoodsItemRecord[]) {
  const phone = await startPhone({ account: 'guest' });
  // Has to be in place before the page opens, because the page requests its report as soon as it
  // mounts.
  vi.spyOn(await import('#api/weeklyReport.ts'), 'getWeeklyReport').mockResolvedValue(digestWith(offers));
  const outside = vi.spyOn(phone.host, 'openOutside').mockImplementation(() => {});
  await phone.open(PATH);
  // The heading comes with the loaded report, so the tests that follow may look for its contents
  // at once.
  await phone.top().findByText('POPULAR IN BATH');
  return { ...phone, outside };
}

// The title names the full week, Sunday to Saturday, before the one that holds the date. The first
// two rows are the Sunday and the Saturday of the same week and therefore share a title.
test.each([
  ['2022-08-28', 'Week of Aug 21 - Aug 27'],
  ['2022-09-03', 'Week of Aug 21 - Aug 27'],
  ['2023-01-08', 'Week of Jan 1 - Jan 7'],
])('a report of %s covers the %s', (date, title) => expect(getWeekTitle(date)).toBe(title));

test('a failed report can be closed or loaded again; its cards open their pages', async () => {
  const phone = await startPhone();
  phone.backend.fault(REPORT, 'offline');
  await phone.open(`${PATH}?date=2022-08-28`, { report_type: 'osma', page_source: 'push' });
  await phone.top().findByText('Reload');
  // Throws unless exactly one element has this label, so the failed page must offer a single way
  // to close it.
  phone.top().getByLabelText('Close');
  phone.backend.fault(REPORT, null);
  await phone.press('Reload');
  await phone.top().findByText('WEEK OF AUG 21 - AUG 27');
  expect(phone.top().getAllByText(/^Elin • /)).not.toEqual([]);
  const calls = recordNavigation(phone.host);
  const outside = vi.spyOn(phone.host, 'openOutside').mockImplementation(() => {});
  const question = 'A bottle for a baby who refuses every bottle?';
  // Pressed in this order, the first two navigate within the app and the third leaves it, which is
  // why two addresses and one outside call are expected.
  for (const text of [question, 'Week of Aug 14 - Aug 20', 'Sign up now!']) await phone.press(text);
  expect(calls.map(([, url]) => url)).toEqual([
    `/community/topic/${phone.backend.community.topicNamed(question).id}?page_source=weekly%20report`,
    `${PATH}?report_type=osma&date=2022-08-21&page_source=past%20week`,
  ]);
  expect(outside.mock.calls).toEqual([['https://www.target.example/registry']]);
  // The last query is the one sent by the reload; it must repeat the type and date that the page
  // was opened with.
  expect(queriesTo(phone, REPORT).at(-1)).toEqual({ report_type: 'osma', date: '2022-08-28' });
  // A single impression is expected in spite of the reload, with the page source handed over at
  // opening.
  expect(phone.host.events.filter(({ name }) => name.includes('weekly_report'))).toMatchObject([
    { name: 'page_impression_weekly_report_popular_recommendations', params: { page_source: 'push' } },
    { name: 'button_click_weekly_report_popular_recommendations_signup_baby_registry', params: { type: 'target' } },
  ]);
});

test('missing records are left out, and a review shows without its tags and without an invented date', async () => {
  // The text of the page runs together without separators, so the expectations below also prove
  // the order of the parts and that nothing stands between them.
  const { textContent } = (await openDigest([offer(2)])).screen.container;
  // The review's author, user 0, has no record, so "Nivo Friend" takes the place of the name. Its
  // quote follows directly, stripped of tags and with no date in between.
  expect(textContent).toContain('CotNivo Friend“So sturdy”Mentioned in ,1 Recommendation, 2 Upvotes1234 also added');
  // Seven of the eight listed users have records and six of them are pictured: 1234 - 6 = 1228.
  expect(textContent).toContain('+1,228');
  // "REC" right after the reply shows that the registry section is gone, its one card having no
  // record. The end anchor shows that one past week is left, without a "Popular in" line because
  // its tag has no name.
  expect(textContent).toMatch(/POPULAR QUESTIONSWhich cot\? • 1 ReplieSo sturdyREC.*WEEKSWeek of Aug 21 - Aug 27$/);
});

// The button and the price row both buy from the store; the expected suffix tells which of them
// was pressed.
test.each([
  ['Buy now', 'buy-btn'],
  ['$9', 'top_recom_card'],
])('"%s" leaves for the only store', async (text, suffix) => {
  const phone = await openDigest([offer(2)]);
  phone.top().getAllByText(text)[0]?.click();
  // The store opens some time after the press, so the check is repeated until the link has been
  // recorded.
  await waitFor(() =>
    expect(phone.outside.mock.calls.join()).toContain(`page_source=reomd-weekly-report-page__${suffix}`),
  );
  expect(phone.eventsNamed('button_click_product_recom_add_to_cart')).toMatchObject([
    { page_source: 'weekly report', type: 2, entity_uuid: 'offer-2', tgt_uuid: 'cot' },
  ]);
});

test('a user without a registry is asked about the only registry store before it opens', async () => {
  // The first offer has no registry link, which leaves the second as the one store to add to.
  const phone = await openDigest([offer(2), offer(3, { add_to_baby_registry_link: 'https://store.example/add' })]);
  await phone.press(/^Add to /);
  await phone.top().findByText(/Have you already created/);
  // The question must be answered first, so nothing may have opened yet. The event below, in
  // contrast, is already logged at this point.
  expect(phone.outside).not.toHaveBeenCalled();
  expect(phone.eventsNamed('button_click_product_recom_add_to_registry')).toMatchObject([
    { page_source: 'weekly report', type: 3, entity_uuid: 'offer-3', tgt_uuid: 'cot' },
  ]);
});
