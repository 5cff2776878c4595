/*
 * Tests the topic list inside a simulated phone, against a fetch function whose answers each test
 * controls. `showList` mounts the list and returns helpers that read the shown titles and the
 * requested offsets. A test typically sets the next answer, acts by a pull, a press, a published
 * event or the clock, and then compares both. The later tests cover the background check, for
 * which the list must be refreshed under fake timers first.
 */
import { act, fireEvent, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import type { TopicFeedResponse, TopicRecord } from '#api/records.ts';
import { Flag } from '#utils/recordValues.ts';
import {
  advance,
  fakeTimers,
  openCell,
  publishedAs,
  pullToRefresh,
  recordNavigation,
  scrollListToEnd,
} from '../../../../host/testing.tsx';
import type { TopicListProps } from './TopicList.tsx';

const HALF_AN_HOUR = 1_800_000;
const group = { id: 11, name: 'Naps', subscribed: true };
const topicsOf = (...ids: number[]): TopicRecord[] =>
  ids.map((id) => ({ id, title: `Topic ${id}`, group_id: 11, group }));

type Fetch = (offset: number) => TopicFeedResponse | Promise<TopicFeedResponse>;

async function showList(respond: Fetch, props: Partial<TopicListProps> = {}) {
  // The answer is looked up at each request, so a test can replace `server.respond` between two
  // loads.
  const server = { respond };
  const fetchTopics = vi.fn(async (offset: number) => server.respond(offset));
  const phone = await openCell(async () => {
    const { TopicList } = await import('./TopicList.tsx');
    return <TopicList fetchTopics={fetchTopics} logCtx={{ tabName: 'hot' }} {...props} />;
  });
  const pull = () => pullToRefresh(phone);
  return {
    ...phone,
    server,
    pull,
    // Each call has one argument, so flattening gives the offsets in order: `[[0], [2]]` becomes
    // `[0, 2]`.
    offsets: () => fetchTopics.mock.calls.flat(),
    // Reads the rows in screen order as numbers: "Topic 12" loses its first 6 characters and
    // becomes 12.
    titles: () =>
      phone
        .top()
        .queryAllByText(/^Topic \d+$/)
        .map(({ textContent }) => Number(textContent?.slice(6))),
    /** Timers that start from here on are the test's. */
    async refreshOnFakeClock() {
      fakeTimers();
      await pull();
    },
  };
}

test('pages until a page has no next offset, and shows a topic that comes again once', async () => {
  // Topic 2 is on both pages, as happens when a new topic pushes the others down between two
  // requests.
  const list = await showList((offset) =>
    offset ? { topics: topicsOf(2, 3) } : { topics: topicsOf(1, 2), next_offset: 2 },
  );
  await scrollListToEnd(list.top().getByText('Topic 1'));
  expect(list.titles()).toEqual([1, 2, 3]);
  expect(list.offsets()).toEqual([0, 2]);
  expect(publishedAs(list, 'event_topics_refreshed')).toEqual([{ tabName: 'hot' }]);
  expect(list.eventsNamed('page_impression_forum_hot_topics')).toHaveLength(1);
  // The load on mount must not be logged as a refresh by the user.
  expect(list.eventsNamed('button_click_forum_manual_refresh')).toEqual([]);
});

test('after a failed refresh the rows stay, and paging goes on after them', async () => {
  const list = await showList(() => ({ topics: topicsOf(1, 2, 3, 4, 5, 6), next_offset: 6 }));
  // Offset 0 now fails, while the following page still answers.
  list.server.respond = (offset) => (offset ? { topics: topicsOf(7) } : Promise.reject(new Error('offline')));
  await list.pull();
  await scrollListToEnd(list.top().getByText('Topic 1'));
  // The first load, the failed pull, and then the next page: the offset 6 from the first load
  // outlives the failure.
  expect(list.offsets()).toEqual([0, 0, 6]);
  expect(list.titles()).toEqual([1, 2, 3, 4, 5, 6, 7]);
});

test('a first page without topics shows the error beside the empty text, and is retried only on request', async () => {
  // The response lacks `topics` altogether, which counts as an error, unlike an empty array.
  const list = await showList(() => ({}), { showCreateButtons: false });
  await list.top().findByText('No result');
  // A single request shows that the list does not retry by itself.
  expect(list.offsets()).toEqual([0]);
  list.server.respond = () => ({ topics: topicsOf(1) });
  await list.press('Try again!');
  expect(list.titles()).toEqual([1]);
  expect(list.top().queryByText('Done?')).toBeNull();
});

test('one upvote in a feed of 200 topics renders one row again', async () => {
  const rendered = new Set<unknown>();
  // Replaces the title by a getter that notes the topic's id, so each row that reads its title
  // while rendering leaves a trace.
  const watched = (topic: TopicRecord) =>
    Object.defineProperty(topic, 'title', {
      enumerable: true,
      // `add` returns the set, which is truthy, so the expression goes on to the title.
      get: () => rendered.add(topic.id) && `Topic ${topic.id}`,
    });
  // Ids and like counts rise together: topic 5001 has 100 likes, 5003 has 102 and 5004 has 103.
  // The count therefore identifies the row to press.
  const topics = Array.from({ length: 200 }, (_, id) => watched({ id: 5001 + id, count_likes: 100 + id }));
  const list = await showList(() => ({ topics }));
  // A row counts once it is on screen: React renders rows again whose first render an upvote has interrupted.
  await scrollListToEnd(list.top().getByText('Topic 5001'));
  expect(list.titles()).toHaveLength(200);
  // Forgets the first renders, so that what follows comes from the upvote alone.
  rendered.clear();
  await list.press('102');
  // Topic 5003 has gone from 102 to 103, and 5004 had 103 from the start.
  await waitFor(() => expect(list.top().getAllByText('103')).toHaveLength(2));
  expect([...rendered]).toEqual([5003]);
});

test('hiding a topic keeps the strips at their places, without loading or logging them again', async () => {
  const pending = { flags: Flag.Video | Flag.Pending };
  // Topics 4 and 5 become pending videos of the users 101 and 102. Of these two, the list is
  // expected to show only topic 4.
  const topics = topicsOf(1, 2, 3, 4, 5).map((topic, at) =>
    at < 3 ? topic : { ...topic, ...pending, user_id: 98 + at },
  );
  const list = await showList(() => ({
    topics,
    recommended_top_contributor: { highlight_index: 0 },
    feed_gift_forward_position: 0,
    highlight_index: 0,
    highlight_groups: [{ id: 12 }],
  }));
  await list.top().findAllByText('Send Gift');
  await waitFor(() => expect(list.top().queryByLabelText('Loading')).toBeNull());
  expect(list.titles()).toEqual([1, 2, 3, 4]);
  // Counted once the strips have finished loading; a late first request would otherwise look like
  // a repeated one.
  const requests = list.backend.requests.length;

  fireEvent.click(list.top().getAllByLabelText('More')[0] as HTMLElement);
  await list.press('Hide this post');
  await list.press('Yes, hide it.');
  // All three strips have position 0, which is below the first row. With topic 1 gone, topic 2
  // moves up above them.
  expect(list.screen.container.textContent).toMatch(/Topic 2.*TOP GIFTERS.*START GIFTING.*RECOMMENDED GROUPS.*Topic 3/);
  expect(list.titles()).toEqual([2, 3, 4]);
  // Strips that were mounted anew would load their content again and raise this count.
  expect(list.backend.requests).toHaveLength(requests);
  expect(list.eventsNamed('page_impression_forum_recommended_groups_list')).toHaveLength(1);
  const viewed = list.backend.requests.find(({ path }) => path.includes('/recommend_group/view'));
  expect(JSON.parse(viewed?.sent ?? '')).toEqual({ viewed_group_ids: [12], source: 'hot' });
});

test('a gifter without a user record is left out, and a strip that fails keeps its title until a pull', async () => {
  // Starts without strips, so that the client's methods are replaced before any strip calls them.
  const list = await showList(() => ({ topics: [] }));
  const { BR_APIClient } = await import('#baby-registry/data/BR_APIClient.ts');
  const loadTopics = vi.spyOn(BR_APIClient, 'getGiftingTopicCard').mockRejectedValue(new Error('offline'));
  vi.spyOn(BR_APIClient, 'getGifterCountInfos').mockResolvedValue(
    [4040, 102].map((user_id) => ({ user_id, sent_count: 2, received_count: 1 })),
  );
  list.server.respond = () => ({
    topics: topicsOf(1),
    recommended_top_contributor: { highlight_index: 0 },
    feed_gift_forward_position: 0,
  });
  await list.pull();
  await list.top().findByText('Ines');
  expect(list.screen.container.textContent).toContain(
    'TOP GIFTERSInes2 Gifts Sent1 Gift ReceivedSend GiftSTART GIFTING',
  );
  await list.pull();
  // One call when the strip first appears and one for the second pull, so a pull does retry a
  // failed strip.
  expect(loadTopics).toHaveBeenCalledTimes(2);
  loadTopics.mockResolvedValue([{ topic_id: 7, topic_title: 'Cots for all', topic_image: {}, gifting_count: 1 }]);
  await list.pull();
  await list.top().findByText('Cots for all');
  // Two loads of the strip have failed by now, yet the host has shown a single message.
  expect(list.host.messages).toHaveLength(1);
});

test('follows edits and deletions of its own group only', async () => {
  const list = await showList(() => ({ topics: topicsOf(1, 2, 3) }), { group, groupId: '11' });
  // The id comes as a string here although the row has a number, and must still match.
  await list.publish('TOPIC_INFO_UPDATED', { id: '1', update: { title: 'Topic 10' } });
  await list.publish('TOPIC_DELETED', { id: 2, group_id: 11 });
  // Topic 3 is in the list, but the event names another group, so the row stays.
  await list.publish('TOPIC_DELETED', { id: 3, group_id: 12 });
  await list.publish('TOPIC_CREATED', { topic: { id: 4, group_id: 12 } });
  expect(list.titles()).toEqual([10, 3]);
  // Had the topic created in group 12 counted, a second request would be here.
  expect(list.offsets()).toEqual([0]);
});

test.each([
  ['hot', []],
  ['bookmarked_topics', [1]],
])('after a group was dismissed on another page, the list "%s" shows %o', async (tabName, left) => {
  const list = await showList(() => ({ topics: topicsOf(1) }), { logCtx: { tabName } });
  // Topic 1 belongs to this group: a feed drops it, while the bookmarks keep it.
  await list.publish('GROUP_DISMISSED', { id: 11 });
  expect(list.titles()).toEqual(left);
});

test('the background check offers a page only when it holds an unseen topic, and the pill shows it without a request', async () => {
  const list = await showList(() => ({ topics: topicsOf(1, 2) }), { autoRefresh: true });
  // The pull is the second request. It runs on the fake clock, so the test controls the check that
  // follows it.
  await list.refreshOnFakeClock();
  // A page that differs from the list but holds nothing new: topic 2 is already shown.
  list.server.respond = () => ({ topics: topicsOf(2) });
  await advance(HALF_AN_HOUR);
  expect(list.offsets()).toHaveLength(3);
  expect(publishedAs(list, 'event_new_topics_available')).toEqual([]);

  list.server.respond = () => ({ topics: topicsOf(3, 1) });
  // Time for three checks, but only one request is made: the first check finds topic 3, and none
  // follows while its page waits.
  await advance(3 * HALF_AN_HOUR);
  expect(list.offsets()).toHaveLength(4);
  expect(publishedAs(list, 'event_new_topics_available')).toEqual([{ tabName: 'hot' }]);
  expect(publishedAs(list, 'event_show_community_red_dot')).toEqual([{}]);
  // The rows do not change under the reader before the pill is tapped.
  expect(list.titles()).toEqual([1, 2]);

  fireEvent.click(list.top().getByText('Tap to see new topics'));
  await advance(50);
  // The waiting page replaces the rows, so topic 2 goes, and the count of 4 shows that no request
  // was needed.
  expect([list.titles(), list.offsets().length]).toEqual([[3, 1], 4]);
  expect(list.top().queryByText('Tap to see new topics')).toBeNull();
  expect(list.eventsNamed('button_click_forum_see_new_topics')).toMatchObject([{ tab_name: 'hot' }]);
  // The page had waited for an hour, so the next check comes early.
  await advance(10_000);
  expect(list.offsets()).toHaveLength(5);
  // The timer must end with the list, or requests would go on after it is gone.
  list.screen.unmount();
  await advance(HALF_AN_HOUR);
  expect(list.offsets()).toHaveLength(5);
});

test('a cached page shows what the user has done while it waited', async () => {
  const list = await showList(() => ({ topics: topicsOf(1) }), { autoRefresh: true });
  await list.refreshOnFakeClock();
  list.server.respond = () => ({ topics: topicsOf(3, 2, 1) });
  await advance(HALF_AN_HOUR);
  const { deleteTopic } = await import('#api/posting.ts');
  list.backend.fault('POST /forum/topic/:topic_id/remove', { innerRc: 0 });
  // The waiting page was fetched before this deletion and still holds topic 2, so the list has to
  // leave it out when it shows the page.
  deleteTopic(2);
  fireEvent.click(list.top().getByText('Tap to see new topics'));
  await advance(50);
  expect(list.titles()).toEqual([3, 1]);
});

test('a created topic appears although a cached page waits', async () => {
  const list = await showList(() => ({ topics: topicsOf(1) }), { autoRefresh: true, groupId: '11' });
  await list.refreshOnFakeClock();
  list.server.respond = () => ({ topics: topicsOf(2, 1) });
  await advance(HALF_AN_HOUR);
  // The waiting page lacks topic 3, so the expected rows can only come from a new request.
  list.server.respond = () => ({ topics: topicsOf(3, 2, 1) });
  await list.publish('TOPIC_CREATED', { topic: { id: 3, group_id: 11 } });
  await advance(50);
  expect(list.titles()).toEqual([3, 2, 1]);
});

test('a topic created during a load refreshes the list afterwards, and logs that once', async () => {
  // Holds the first load open: the fetch below puts its `resolve` here, and the test calls it when
  // the page shall arrive.
  let arrive = (_page: TopicFeedResponse) => {};
  const list = await showList(
    () =>
      new Promise((resolve) => {
        arrive = resolve;
      }),
    { groupId: '11' },
  );
  list.server.respond = () => ({ topics: topicsOf(2, 1) });
  await list.publish('TOPIC_CREATED', { topic: { id: 2, group_id: 11 } });
  // The event arrives while the first load is open, and starts no second one beside it.
  expect(list.offsets()).toEqual([0]);
  // The late page does not know topic 2 yet; the refresh after it brings the topic in.
  await act(async () => arrive({ topics: topicsOf(1) }));
  await waitFor(() => expect(list.titles()).toEqual([2, 1]));
  expect(list.eventsNamed('button_click_forum_manual_refresh')).toMatchObject([{ tab_name: 'hot', group_id: '11' }]);
});

test('the create row opens the composers for its group', async () => {
  const list = await showList(() => ({ topics: [] }), { group, groupId: '11' });
  // Recording has to start before the press, or the navigation would be missed.
  const opened = recordNavigation(list.host);
  await list.top().findByText('Start a discussion!');
  await list.press('Poll');
  expect(list.eventsNamed('button_click_forum_create_poll')).toEqual([
    { tab_name: 'hot', group_id: '11', rn_version: expect.any(String) },
  ]);
  expect(opened[0]?.slice(1, 3)).toMatchObject(['/community/topic/create_poll', { group, pageSource: 'hot' }]);
});

test('its scroll offset drives the value of a collapsing header, and reaches the parent too', async () => {
  const onScroll = vi.fn();
  const offsets: number[] = [];
  const phone = await openCell(async () => {
    const { Animated } = await import('react-native');
    const { TopicList } = await import('./TopicList.tsx');
    const scrollY = new Animated.Value(0);
    scrollY.addListener(({ value }) => offsets.push(value));
    return <TopicList fetchTopics={async () => ({ topics: topicsOf(1) })} scrollY={scrollY} onScroll={onScroll} />;
  });
  // The event goes to the scrolling element within the refresh control.
  fireEvent.scroll(phone.top().getByTestId('refresh-control').lastElementChild as Element, {
    target: { scrollTop: 40 },
  });
  expect(offsets).toEqual([40]);
  // The offset takes two ways, to the animated value and to the parent, but the parent must not
  // hear of it twice.
  expect(onScroll).toHaveBeenCalledOnce();
});
