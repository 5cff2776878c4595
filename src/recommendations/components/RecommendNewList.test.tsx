/*
 * Runs the list against a test backend whose feed is cut down to one poll with known votes.
 * openList prepares that data, renders the list and returns the phone with a vote helper and a
 * record of the pages opened. The tests then press controls or publish bus events, and check the
 * requests sent, the events logged, the pages opened and the text on screen.
 */
import { act, fireEvent, waitFor, within } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { openCell, recordNavigation, requestsTo } from '../../../host/testing.tsx';

// Waits made through waitXSecond end at once, while the module's other helpers stay real.
vi.mock('#utils/promises.ts', async (original) => ({ ...(await original<object>()), waitXSecond: async () => {} }));

const FEED = 'GET /forum/prod_recomm/br_home_new_feeds';
const VOTE = 'POST /forum/topic/:topic_id/vote';
const POLL = 'One present for a friend on bed rest';

/** The list over a feed of one poll with three products, which have 1, 1 and 1 votes. */
async function openList() {
  // The records change before the list is rendered, so its first load already returns them.
  const phone = await openCell(async ({ backend: { community } }) => {
    const poll = community.topicNamed(POLL);
    // Equal counts make the result of one more vote easy to predict: 2 of 4 votes for the chosen
    // product and 1 of 4 for the others.
    for (const option of poll.rich_options ?? []) option.votes = 1;
    poll.count_replies = 0;
    poll.count_likes = 0;
    // With the other topics gone, none of their cards can match the queries by text or label.
    for (const { id } of community.topics.all()) if (id !== poll.id) community.topics.delete(String(id));
    const { RecommendNewList } = await import('./RecommendNewList.tsx');
    return <RecommendNewList pageId="4" />;
  });
  await phone.top().findByText(POLL);
  const { id, group_id } = phone.backend.community.topicNamed(POLL);
  return {
    ...phone,
    id,
    logParams: { page_source: 'recom_homepage_new', topic_id: id, group_id },
    opened: recordNavigation(phone.host),
    // Presses the third product's button, at index 2, which the request reports as vote_index 3.
    // The async act lets the promises and state updates that follow settle.
    vote: () => act(async () => void fireEvent.click(phone.top().getAllByText('VOTE')[2] as HTMLElement)),
  };
}

test('a vote is sent once, ranks the products and opens the topic', async () => {
  const phone = await openList();
  // The answer is held back so that the second press falls while the first vote is still under
  // way. Only one request may come of the two.
  const release = phone.backend.hold(VOTE);
  await phone.vote();
  await phone.vote();
  release();
  // The third product now has 2 of 4 votes, so it shows 50% and moves to the first rank. The other
  // two have 1 of 4 each, 25%, and keep their order.
  const first = (await phone.top().findByText('50%')).parentElement as HTMLElement;
  expect(first.parentElement?.textContent).toBe(
    '#1Forty weeks journal50%#2C-curve body pillow25%#3Warm wheat cushion25%',
  );
  expect(requestsTo(phone, VOTE).map(({ sent }) => JSON.parse(sent).vote_index)).toEqual([3]);
  expect(phone.eventsNamed('button_click_product_recommend_poll_voted')).toMatchObject([phone.logParams]);

  fireEvent.click(within(first).getByText('#1'));
  expect(phone.eventsNamed('button_click_product_recommend_poll_view_product_after_voted')).toMatchObject([
    phone.logParams,
  ]);
  // The two pages take the source differently: the topic gets it as logCtx, the product page as
  // logInfo with both spellings of the key.
  const logCtx = { pageSource: 'recom_homepage_new' };
  expect(phone.opened.map(([, url, props]) => [url, props])).toEqual([
    [`/community/topic/${phone.id}`, { logCtx }],
    ['/daily_essential/products/goods-forty-weeks-journal', { logInfo: { ...logCtx, page_source: logCtx.pageSource } }],
  ]);
});

test.each([['offline'], [{ innerRc: 1 }]] as const)('a vote that fails (%j) can be given again', async (fault) => {
  const phone = await openList();
  phone.backend.fault(VOTE, fault);
  await phone.vote();
  // The checks below mean something only after the failed request has ended, which the vanished
  // loading label shows.
  await waitFor(() => expect(phone.top().queryByLabelText('Loading')).toBeNull());
  expect([phone.opened, phone.top().queryByText('#1')]).toEqual([[], null]);
  // The second press must reach a working backend, and a rank such as #1 appears only once the
  // vote has counted.
  phone.backend.fault(VOTE, null);
  await phone.vote();
  await phone.top().findByText('#1');
});

test('the poll logs its impression, and "VIEW DISCUSSION" asks for the result', async () => {
  const phone = await openList();
  await phone.press('VIEW DISCUSSION');
  expect(phone.opened.map(([, , props]) => props)).toEqual([
    { logCtx: { pageSource: 'recom_homepage_new' }, showPollResult: true },
  ]);
  // Pressing the button inside the card must not count as a press on the card as well.
  expect(phone.eventsNamed('button_click_product_recommend_poll_card')).toEqual([]);
  expect(phone.eventsNamed('page_impression_product_recommend_poll_on_feed')).toMatchObject([phone.logParams]);
  await waitFor(() =>
    expect(phone.eventsNamed('page_impression_baby_registry_poll_card')).toMatchObject([
      {
        page_source: 'recom_homepage_new',
        topic_id: phone.id,
        tgt_uuid: 'goods-c-curve-body-pillow,goods-warm-wheat-cushion,goods-forty-weeks-journal',
      },
    ]),
  );
});

test('each control of a poll logs its own event alone', async () => {
  const phone = await openList();
  await phone.press(POLL);
  await phone.press('Forty weeks journal');
  for (const label of [/^Upvote/, 'Comments']) fireEvent.click(phone.top().getByLabelText(label));
  await phone.press('VIEW DISCUSSION');
  // The title and the product name both count as a press on the card, hence "card" twice. Each
  // name is put together from its suffix, so "upvote" stands for
  // button_click_product_recommend_poll_upvote.
  expect(phone.host.events.filter(({ name }) => name.startsWith('button_click_product_recommend'))).toMatchObject(
    ['card', 'card', 'upvote', 'comment', 'view_result'].map((control) => ({
      name: `button_click_product_recommend_poll_${control}`,
      params: phone.logParams,
    })),
  );
  // Five presses open the topic four times, so one of the controls logs its event without leaving
  // the list.
  expect(phone.opened.map(([, url]) => url)).toEqual(Array(4).fill(`/community/topic/${phone.id}`));
});

test('the list reloads for its own topics and replies only, and drops a deleted topic without a reload', async () => {
  const phone = await openList();
  // Another channel, a missing channel, a reply to a topic outside the list and the deletion of
  // such a topic all leave the list as it is, with its single first request.
  await phone.publish('TOPIC_CREATED', { topic: { id: 1 }, channelId: '5' });
  await phone.publish('TOPIC_CREATED', { topic: { id: 1 } });
  await phone.publish('REPLY_CREATED', { reply: { id: 1, topic_id: 1 } });
  await phone.publish('TOPIC_DELETED', { id: 1 });
  phone.top().getByText(POLL);
  expect(requestsTo(phone, FEED)).toHaveLength(1);

  // The list has page id "4" as a string and the event has the number 4, so ids must match across
  // both types. The string ids in the next two events check the same.
  await phone.publish('TOPIC_CREATED', { topic: { id: 1 }, channelId: 4 });
  await phone.top().findByText(POLL);
  await phone.publish('REPLY_CREATED', { reply: { id: 1, topic_id: String(phone.id) } });
  await phone.top().findByText(POLL);
  await phone.publish('TOPIC_DELETED', { id: String(phone.id) });
  expect(phone.top().queryByText(POLL)).toBeNull();
  // The first load, the new topic and the reply make three requests. The deletion adds none.
  expect(requestsTo(phone, FEED)).toHaveLength(3);
});
