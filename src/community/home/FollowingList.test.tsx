/*
 * Tests the Following feed and the pages around it against a fake backend. `pageOf` builds
 * responses and `showFeed` mounts the list with queued pages, waits for the first topic and
 * scrolls to the end, so each test starts with further loading already set off. The tests then
 * pull to refresh, publish events or press buttons, and check the titles on screen and the
 * requests made.
 */
import { act, fireEvent, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import type { GraphEntry, GraphFeedResponse } from '#api/records.ts';
import { openCell, openPage, scrollListToEnd } from '../../../host/testing.tsx';

/** A page whose map has a topic for each entry, except topic 404. */
function pageOf(graph: GraphEntry[], more: GraphFeedResponse = {}): GraphFeedResponse {
  // An entry with `top_contributors` is replaced by those contributors, and other entries stand
  // for themselves. The contributors page below gives the ids 9 and 404, of which only 9 gets a
  // topic in the map.
  const ids = graph.flatMap((entry) => entry.top_contributors ?? entry).map(({ topic = 0 }) => topic);
  const topics = Object.fromEntries(ids.filter((id) => id !== 404).map((id) => [id, { id, title: `Topic ${id}` }]));
  return { graph, map: { topics, groups: { 14: { id: 14, name: 'Bumps' } } }, ...more };
}

async function showFeed(...pages: GraphFeedResponse[]) {
  // Hands out the pages in order. Once they run out, the empty response has no `next_offset`,
  // which the feed takes as the end.
  const fetchFollowings = vi.fn(async (_offset: number) => pages.shift() ?? {});
  const fetchContributors = vi.fn(async () =>
    pageOf([{ group: 14, top_contributors: [{ topic: 9, user: 105 }, { topic: 404 }] }]),
  );
  const phone = await openCell(async ({ backend }) => {
    // Product requests fail in each test until the test lifts the fault by setting it to null.
    backend.fault('POST /goods/by_guid_list', 'offline');
    const { FollowingList } = await import('./FollowingList.tsx');
    const { mergeUsers } = await import('#api/mergeUsers.ts');
    // User 105 can still be followed, 106 already is, and an id missing here, such as 4040, is
    // unknown to the app.
    mergeUsers([{ id: 101 }, { id: 105 }, { id: 106, is_following: true }]);
    return (
      <FollowingList fetchFollowings={fetchFollowings} fetchContributors={fetchContributors} onSeeMore={() => {}} />
    );
  });
  await scrollListToEnd((await phone.top().findAllByText('Topic 1'))[0] as Element);
  // Reads the topic numbers in screen order. `slice(6)` drops the prefix "Topic ", so "Topic 9"
  // gives 9.
  const titles = () =>
    phone
      .top()
      .queryAllByText(/^Topic \d+$/)
      .map(({ textContent }) => Number(textContent?.slice(6)));
  return { ...phone, fetchFollowings, fetchContributors, titles };
}

test('keeps both kinds of entries side by side, each entry once, and loads the contributors once, at the end', async () => {
  const feed = await showFeed(
    pageOf([{ topic: 1 }, { topic: 404 }], { next_offset: 5 }),
    pageOf([{ topic: 1 }, { topic: 1, user: 106 }, { topic: 2 }]),
    pageOf([{ topic: 3 }], { type: 'top_connection' }),
  );
  // The repeated `{ topic: 1 }` is dropped, but topic 1 with user 106 is another entry, hence two
  // 1s. Topic 404 is absent from the map and stays hidden, and 9 comes from the contributors.
  await waitFor(() => expect(feed.titles()).toEqual([1, 1, 2, 9]));
  feed.top().getByText('You may be interested in..');
  fireEvent(feed.top().getByTestId('refresh-control'), new Event('refresh'));
  // The refreshed page is of the other kind, so it fills the suggestions above and leaves the
  // activities as they were.
  await waitFor(() => expect(feed.titles()).toEqual([3, 1, 1, 2, 9]));
  expect(feed.fetchFollowings.mock.calls).toEqual([[0], [5], [0]]);
  expect(feed.fetchContributors.mock.calls).toEqual([[30]]);

  // One deletion removes both entries of topic 1.
  act(() => feed.host.publish('TOPIC_DELETED', { id: 1 }));
  expect(feed.titles()).toEqual([3, 2, 9]);
});

test('a pull brings the products of a story that have failed to load', async () => {
  const story = { id: 1, title: 'Topic 1', show_as_br_story: 'LISTICLE', goods_uuid_list: ['goods-trail-stroller'] };
  // The same page serves the first load and the pull, so the products can't appear because of a
  // changed story.
  const page = { graph: [{ topic: 1 }], map: { topics: { 1: story } } };
  const feed = await showFeed(page, page);
  feed.backend.fault('POST /goods/by_guid_list', null);
  fireEvent(feed.top().getByTestId('refresh-control'), new Event('refresh'));
  await feed.top().findByText('Trail stroller');
});

test('"+ Follow all" leaves out the viewer, the followed and the unknown, and then goes', async () => {
  const feed = await showFeed(pageOf([101, 105, 106, 4040].map((user) => ({ topic: 1, user }))));
  // Topic 9 is a contributor's, so the contributors are loaded before the button is pressed.
  await feed.top().findByText('Topic 9');
  fireEvent.click(feed.top().getByText('+ Follow all'));
  await waitFor(() => expect(feed.backend.requests.at(-1)?.status).toBe(200));
  await waitFor(() => expect(feed.top().queryByText('+ Follow all')).toBeNull());
  // 105 is sent twice because both an activity and the contributor of topic 9 name this user.
  expect(JSON.parse(feed.backend.requests.at(-1)?.sent ?? '')).toEqual({ target_uids: [105, 105] });
});

test('the contributors page names its group, and shows its hint when it has nobody', async () => {
  const page = await openPage('/community/group/14/top_contributors');
  await page.top().findByText('Bumps of Spring');
  // The failed request leaves group 11 with nobody to list, so the hint must appear, and the host
  // must get no message about the failure.
  page.backend.fault('GET /forum/group/top_contributors', 'offline');
  await page.open('/community/group/11/top_contributors');
  await page.top().findByText('You can become a Top Contributor by creating an engaging topic to this group!');
  expect(page.host.messages).toEqual([]);
});
