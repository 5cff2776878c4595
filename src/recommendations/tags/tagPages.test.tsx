/*
 * Runs the tag pages on a simulated phone, from loading and failing to navigation, log events and
 * messages from other pages. The tests set backend faults before the request concerned, act
 * through visible texts, and then compare the recorded events, queries and navigation calls.
 * Recording of navigation starts after the page is open, so the opening itself is not among the
 * calls.
 */
import { act, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { openPage, type Phone, queriesTo, recordNavigation, startPhone } from '../../../host/testing.tsx';

const TAGS = 'GET /forum/topic/product_question/all_category_tags';
const GOODS = 'GET /forum/goods/tag_hot';
const DETAIL = 'page_impression_product_recom_category_detail';

/**
 * Reduces the event log to the tab impressions in the order they happened, as "top" or
 * "recent_top_products". The pattern is anchored at both ends, so the page's own detail impression
 * is not counted.
 */
const tabImpressions = ({ host }: Phone) =>
  host.events.flatMap(({ name }) => /^page_impression_product_recom_(top|recent_top_products)$/.exec(name)?.[1] ?? []);

test('the categories load again after a failure, and a card opens its tag', async () => {
  const phone = await startPhone();
  phone.backend.fault(TAGS, 'offline');
  await phone.open('/daily_essential/tags');
  await phone.top().findByText('Reload');
  phone.backend.fault(TAGS, null);
  await phone.press('Reload');
  const calls = recordNavigation(phone.host);
  await phone.press('Play');
  // The whole text of the card is compared, which pins the singular "1 Question" as well as the
  // order of name and counts.
  expect(phone.top().getByText('Play').parentElement?.textContent).toBe('Play4 Products1 Question');
  expect(calls[0]?.slice(0, 3)).toEqual([
    'pushURL',
    '/daily_essential/tags/play',
    { pageSource: 'reomd-categories-page' },
  ]);
  expect(phone.eventsNamed('button_click_product_recom_category_list_select')).toMatchObject([{ hash_tag: 'Play' }]);
  // One impression, although the list was requested twice.
  expect(phone.eventsNamed('page_impression_product_recom_category_list')).toHaveLength(1);
});

test('starting on TOP QUESTIONS loads both lists and keeps the dot until the tab is pressed', async () => {
  const logInfo = { page_source: 'top_recom_card', card_type: 'TOP_QUESTIONS_IN_CATEGORY' };
  const phone = await openPage('/daily_essential/tags/feeding?tab=top-questions', { props: { logInfo } });
  await phone.top().findByText(/refuses every bottle/);
  await phone.top().findByText('First spoons');
  phone.top().getByTestId('red-dot');
  await phone.press('TOP QUESTIONS');
  // The press clears the dot. No product impression has been logged by now, even though both lists
  // are loaded.
  expect([phone.top().queryByTestId('red-dot'), tabImpressions(phone)]).toEqual([null, ['top', 'top']]);
  expect(phone.eventsNamed(DETAIL)).toMatchObject([{ hash_tag: 'Feeding', ...logInfo }]);

  await phone.publish('event_double_tap_recommend_tab');
  // The first query came from opening the page, the second from the double tap, which also moves
  // the selection back to the products.
  await waitFor(() => expect(queriesTo(phone, GOODS)).toHaveLength(2));
  expect(phone.top().getByRole('tab', { selected: true }).textContent).toBe('TOP PRODUCTS');
});

test('only a question that was asked from this page opens, over TOP QUESTIONS', async () => {
  const phone = await openPage('/daily_essential/tags/play');
  await phone.top().findByText('Play');
  const calls = recordNavigation(phone.host);
  await act(async () => phone.top().getAllByText('Recommend')[0]?.click());
  // The page's id is read from the end of the address that the ask button opened, since the
  // messages below must carry it to be recognised.
  const [, pageId] =
    /parent_page_id=(\w+)&page_source=recom_categorypage&hash_tag=Play$/.exec(String(calls[0]?.[1])) ?? [];
  // Three near misses and hits in one go: a topic whose channel merely begins with this page's id,
  // a reply on the right channel, and a topic on the right channel. Their ids 1, 2 and 3 show in
  // the address which one was opened.
  await act(async () => {
    phone.host.publish('TOPIC_CREATED', { topic: { id: 1 }, channelId: `${pageId}0` });
    phone.host.publish('REPLY_CREATED', { reply: { id: 2, topic_id: 2 }, channelId: pageId });
    phone.host.publish('TOPIC_CREATED', { topic: { id: 3 }, channelId: pageId });
  });
  await phone.top().findByRole('tab', { selected: true, name: 'TOP QUESTIONS' });
  // The first call is the ask page itself and is skipped.
  expect(calls.slice(1).map(([, url]) => url)).toEqual(['/community/topic/3']);
  expect(tabImpressions(phone)).toEqual(['recent_top_products']);
});

test('the lists work without the tag, which then logs no impression', async () => {
  const phone = await startPhone();
  // Fails the tag's record alone; the requests for the lists still succeed.
  phone.backend.fault('GET /forum/topic_tags/:tag_uuid', 'offline');
  await phone.open('/daily_essential/tags/play');
  await phone.top().findByText('Pip the bear');
  phone.top().getByText('Loading');
  expect(phone.eventsNamed(DETAIL)).toEqual([]);
});
