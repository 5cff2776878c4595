/*
 * Runs the topic page against a fake back end and checks what the viewer sees, what was requested
 * and what was logged. Most tests open a topic with openTopic or openHospitalBag, whose prepare
 * callback changes the sample records before the page loads. They then press, scroll or publish
 * bus events, and read the result back from the rendered rows and from backend.requests. Two
 * controls shape the timing: hold keeps responses back until its returned function is called, and
 * fault makes an endpoint fail until it is set to null.
 */
import { act, fireEvent, waitFor, within } from '@testing-library/react';
import { Text } from 'react-native';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import type { GiftRankItem, TopicRecord } from '#api/records.ts';
import { Flag } from '#utils/recordValues.ts';
import type { Backend } from '../../../backend/index.ts';
import {
  loaded,
  openCell,
  openTopic,
  type Phone,
  requestsTo,
  responded,
  scrollListToEnd,
  scrollListToStart,
} from '../../../host/testing.tsx';

const PAGE = 'GET /core/topic/detail_page';
const REFRESH = 'TOPICDETAIL_REFRESH_SELF';

/**
 * Takes the place of Element.prototype.scroll, so a test can tell that something was scrolled
 * without measuring a layout. The mock is shared by the whole file, so its calls are cleared
 * before each test, and again inside a test just before the step whose scrolling matters.
 */
const scroll = vi.fn();
beforeEach(() => {
  scroll.mockClear();
  Object.assign(Element.prototype, { scroll });
  // Vitest runs a function returned from beforeEach as the cleanup after the test, which takes the
  // stub off the shared prototype again.
  return () => Reflect.deleteProperty(Element.prototype, 'scroll');
});

/**
 * Numbers the comments by their place in repliesTo and spaces them one second apart, so the number
 * gives the age too: with 45 comments, Comment 44 has time 1_700_000_044 and is the newest. Tests
 * can then read sort order straight from the text.
 */
function numberComments({ id }: TopicRecord, { community }: Backend): void {
  for (const [place, reply] of community.repliesTo(id).entries()) {
    Object.assign(reply, { content: `<p>Comment ${place}</p>`, time_created: 1_700_000_000 + place });
  }
}

/** Opens a topic with 45 numbered comments; the oldest is 0. */
async function openHospitalBag(settings: Parameters<typeof openTopic>[1] = {}) {
  // The settings are spread last, so a prepare given by the caller replaces numberComments. Such a
  // caller has to number the comments itself if it wants to use shown.
  const phone = await openTopic('The hospital bag list', { prepare: numberComments, ...settings });
  const ids = phone.backend.community.repliesTo(phone.topic.id).map(({ id }) => id);
  await loaded(phone);
  return { ...phone, ids };
}

/**
 * Each open page has its own container, in the order of opening. That is why shown reads index -1
 * for the latest page and firstFlashes gives one entry per page.
 */
const containers = ({ screen }: Phone) => [...screen.container.querySelectorAll<HTMLElement>('.container')];

/** The numbers of the comments in a container, from the top. */
const shown = (phone: Phone, index = -1) =>
  within(containers(phone).at(index) as HTMLElement)
    .queryAllByText(/^Comment \d+$/)
    .map(({ textContent }) => Number(textContent?.slice('Comment '.length)));

/** The page's requests so far: offset, order, and the comment to start with. */
const asked = ({ backend }: Phone) =>
  backend.requests.flatMap(({ path }) => {
    // Requests are recorded as path plus query, so the two are split before the endpoint is
    // compared. Requests to other endpoints become an empty array, which flatMap drops.
    const [endpoint, query] = path.split('?');
    const params = new URLSearchParams(query);
    // The three values form one string: "20 1 0" is offset 20, newest first, with no particular
    // comment. A missing parameter would leave a gap between the spaces and fail the comparison.
    const question = ['offset', 'sortby', 'reply_id'].map((name) => params.get(name)).join(' ');
    return endpoint === '/core/topic/detail_page' ? [question] : [];
  });

/**
 * The sort bar's label serves as the element from which scrollListToEnd finds the list, so this
 * works only while the sort bar is shown.
 */
const scrollToEnd = (phone: Phone) => scrollListToEnd(phone.top().getByText('New'));

// Changing a comment between two page loads shifts the offsets, which is how a paged list comes to
// receive the same comment twice.
test('comments load page by page without duplicates, and a changed one is updated', async () => {
  const phone = await openHospitalBag();
  const [first = 0] = shown(phone);
  const reply = phone.backend.community.repliesTo(phone.topic.id)[first];
  // Without likes the first comment drops to the end of the top order. The one at index 20 moves
  // up to 19, an offset already passed, so it is not delivered, while the changed one arrives a
  // second time. That leaves 45 - 1 = 44 different comments, with the changed one still in first
  // place under its new text.
  Object.assign(reply as object, { content: '<p>Comment 100</p>', count_likes: 0, time_modified: 1 });
  for (let page = 0; page < 3; page += 1) await scrollToEnd(phone);
  // Three scrolls cause two more requests: 20, 20 and 5 comments make up the 45, so the last
  // scroll has nothing left to ask for.
  expect(asked(phone)).toEqual(['0 0 0', '20 0 0', '40 0 0']);
  const numbers = shown(phone);
  expect(numbers[0]).toBe(100);
  expect(numbers).toHaveLength(44);
  expect(new Set(numbers).size).toBe(44);
});

// Two holds on the same endpoint let the test answer in reverse order: the first page of the new
// order arrives before the second page of the old one.
test('a new sort order starts at the top and drops responses in flight', async () => {
  const phone = await openHospitalBag();
  const releaseLate = phone.backend.hold(PAGE);
  await scrollToEnd(phone);
  const release = phone.backend.hold(PAGE);
  await phone.press('New');
  await phone.press('New');
  // The old rows go at once. They do not stay on screen under the new order while its first page
  // is loading.
  expect(shown(phone)).toEqual([]);
  release();
  await waitFor(() => expect(shown(phone).slice(0, 3)).toEqual([44, 43, 42]));
  const newest = shown(phone);
  releaseLate();
  await responded(phone);
  await loaded(phone);
  expect(asked(phone).slice(0, 3)).toEqual(['0 0 0', '20 0 0', '0 1 0']);
  // The late response for offset 20 of the old order has arrived by now. If it were merged, its
  // comments would disturb the newest-first rows read before its release.
  expect(shown(phone).slice(0, newest.length)).toEqual(newest);
  // New was pressed twice but one event is expected, so choosing the order that is already active
  // logs nothing.
  expect(phone.eventsNamed('button_click_forum_topic_comment_sortby')).toEqual([
    { button_text: 'new', rn_version: expect.any(String) },
  ]);
});

// Goes through three kinds of failure, no connection, an HTTP error and an error code in the
// response body, and expects rows that were loaded before to survive each of them.
test('a failed load never passes for an empty topic, and can be retried', async () => {
  const phone = await openTopic('The hospital bag list', {
    prepare(topic, backend) {
      numberComments(topic, backend);
      backend.fault(PAGE, 'offline');
    },
  });
  const retry = async () => {
    // A list that stays at its end would ask for one more page by itself.
    await scrollListToStart(phone.top().getByLabelText('Try again'));
    // The fault has to be lifted before the press, because the retry sends its request right away.
    phone.backend.fault(PAGE, null);
    await phone.pressLabel('Try again');
    await waitFor(() => expect(phone.top().queryByLabelText('Try again')).toBeNull());
    await loaded(phone);
  };
  await phone.top().findByText('Failed to load the topic');
  expect(phone.top().queryByText('Be the first to comment!')).toBeNull();
  await retry();
  const top = shown(phone);
  expect(top).not.toEqual([]);

  phone.backend.fault(PAGE, { status: 500 });
  await phone.publish(REFRESH);
  await phone.top().findByLabelText('Try again');
  // The list is at its end with a failed load pending. The final count of requests shows that this
  // scroll asks for nothing; the viewer has to press Try again.
  await scrollToEnd(phone);
  expect(shown(phone).slice(0, top.length)).toEqual(top);
  await retry();
  phone.backend.fault(PAGE, { rc: 5 });
  await scrollToEnd(phone);
  expect(shown(phone).slice(0, top.length)).toEqual(top);
  await retry();
  // In order: the failed first load and its retry, the failed refresh and its retry, then the
  // failed second page and its retry. A retry repeats the offset that failed, so the last one asks
  // for 20 and does not start over at 0.
  expect(asked(phone)).toEqual(['0 0 0', '0 0 0', '0 0 0', '0 0 0', '20 0 0', '20 0 0']);
});

// The middle case expects no message at all: a topic that takes no comments must not invite any.
// The last case gives the same topic the id 0, which the page treats as removed.
test.each([
  { title: 'Where does your baby sleep', change: {}, text: 'Be the first to comment!' },
  { title: 'Whom to call at night', change: {}, text: undefined },
  { title: 'Whom to call at night', change: { id: 0 }, text: 'This post has been removed' },
])('$title without comments says "$text"', async ({ title, change, text }) => {
  const phone = await openTopic(title, { prepare: (topic) => Object.assign(topic, change) });
  await loaded(phone);
  const texts = ['Be the first to comment!', 'This post has been removed', 'Failed to load the topic', 'New'];
  // Filtering all four texts also proves that the others are absent. As "New" is among them, the
  // sort bar must be missing in each case.
  expect(texts.filter((each) => phone.top().queryByText(each))).toEqual(text ? [text] : []);
});

/** For each container, the flash overlays of its first comment. */
const firstFlashes = (phone: Phone) =>
  containers(phone).map((container) => {
    // The topic's own row has a Downvote button as well, so the first match is skipped and the
    // second is the first comment.
    const [, first] = [...container.querySelectorAll('[data-row]')].filter((row) =>
      row.querySelector('[aria-label="Downvote"]'),
    );
    // Gives the row's whole markup when an overlay is present and an empty string otherwise, so
    // one comparison can check both the flash and which comment has it.
    return first?.querySelector(':scope > div > [style*="opacity"]') ? first.innerHTML : '';
  });

test('a list that the back end leaves null is an empty one', async () => {
  const phone = await openTopic('A bottle for a baby', {
    prepare(topic, { community }) {
      Object.assign(topic, { tags_v2: null });
      const { seeReply } = community;
      // The method was taken off its object, so call passes community back in as this. The wrapper
      // then changes just the replies of what the original returns.
      community.seeReply = (reply, me) => Object.assign(seeReply.call(community, reply, me), { replies: null });
    },
  });
  await phone.top().findByText('Recommendations (6)');
  // getByText throws when nothing matches, so the bare call is an assertion. The same form is used
  // in other tests below.
  phone.top().getByText('Tags');
  await phone.top().findAllByText('Reply');
});

// The ranking and the comments come from different endpoints, and both fail here. One press on Try
// again has to load both.
test('a retry loads the gifters too, and a rank without a giver is left out', async () => {
  const endpoints = [PAGE, 'GET /baby_registry/topic_gifting_info'];
  const phone = await openTopic('Gift exchange', {
    prepare: (_, backend) => endpoints.map((endpoint) => backend.fault(endpoint, 'offline')),
  });
  await phone.top().findByText('Failed to load the topic');
  for (const endpoint of endpoints) phone.backend.fault(endpoint, null);
  await phone.pressLabel('Try again');
  await phone.top().findByText('TOP 4 GIFTERS');
  const { BR_APIClient } = await import('#baby-registry/data/BR_APIClient.ts');
  const rank = [{ gift_count: 3 }, { giver: { id: 102, first_name: 'Ines' }, gift_count: 1 }];
  // Replaced after the page has loaded its first ranking from the fake back end, so the change
  // from TOP 4 to TOP 2 shows that the event made the page fetch again.
  vi.spyOn(BR_APIClient, 'fetchTopicGiftingInfo').mockResolvedValue({
    rc: 0,
    result: { is_gift_exchange_topic: true, rank_info: { rank: rank as GiftRankItem[], time_modified: 0 } },
  });
  await phone.publish('GIFT_EXCHANGE_REPLY_CREATED', { topicId: phone.topic.id });
  await phone.top().findByText('TOP 2 GIFTERS');
});

// Opens the same topic a second time, now with the oldest comment as the target. In newest-first
// order that comment belongs on the last page, so seeing it on top shows that it was requested by
// id.
test('a comment that the page was opened for comes first and flashes, among the newest', async () => {
  const phone = await openHospitalBag({ prepare: numberComments });
  const [oldest] = phone.ids;
  // Opening the first page may have scrolled already, so those calls are cleared and the later
  // check covers the second page alone.
  scroll.mockClear();
  await phone.open(`/community/topic/${phone.topic.id}?reply_id=${oldest}`);
  await loaded(phone);
  expect(shown(phone).slice(0, 2)).toEqual([0, 44]);
  await waitFor(() => expect(scroll).toHaveBeenCalled());
  expect(firstFlashes(phone)[1]).toContain('Comment 0');
  await scrollToEnd(phone);
  await scrollToEnd(phone);
  // The target is sent with the first request and not with the following ones. The page at offset
  // 40 therefore brings Comment 0 in its natural place too, and the next check makes sure that it
  // is not shown twice.
  expect(asked(phone).slice(-3)).toEqual([`0 1 ${oldest}`, '20 1 0', '40 1 0']);
  expect(shown(phone).filter((comment) => comment === 0)).toHaveLength(1);
});

const PROMOS = 'GET /forum/topic/:topic_id/baby_registry_promos';

// Signing in reloads the page for the new account while a request of the guest is still open. The
// comment from the link has to stay the target, and the visit must not count as a second
// impression.
test('a guest who signs up stays at her comment, and gets what was still loading', async () => {
  // A placeholder until prepare, which runs inside openTopic, stores the real release function.
  let respond = () => {};
  const phone = await openTopic('The hospital bag list', {
    account: 'guest',
    query: '?reply_id=50030000',
    prepare(topic, backend) {
      numberComments(topic, backend);
      respond = backend.hold(PROMOS, { once: true });
    },
  });
  await phone.top().findByText('Comment 0');
  await act(async () => phone.host.signIn('member'));
  respond();
  await phone.top().findByText('Start a registry at a store that you like');
  await responded(phone);
  // The request after signing in repeats the same comment id and order, so the viewer's place is
  // kept.
  expect(asked(phone)).toEqual(['0 1 50030000', '0 1 50030000']);
  expect(requestsTo(phone, 'GET /forum/goods/get_user_created_baby_registry_status')).toHaveLength(2);
  expect(phone.eventsNamed('page_impression_forum_topic')).toHaveLength(1);
});

// The offers are missing for two reasons in turn: the request fails, or it succeeds with a
// response that contains nothing but rc 0. The topic gets a link of its own, which is shown as
// long as there are no offers.
test.each(['offline', { rc: 0 }] as const)(
  'offers that a guest lacked replace the link when she signs up (%j)',
  async (fault) => {
    const phone = await openTopic('The hospital bag list', {
      account: 'guest',
      prepare(topic, backend) {
        Object.assign(topic, { url_path: '/offers', url_title: 'See all offers' });
        backend.fault(PROMOS, fault);
      },
    });
    await phone.top().findByText('See all offers');
    phone.backend.fault(PROMOS, null);
    await act(async () => phone.host.signIn('member'));
    await phone.top().findByText('Start a registry at a store that you like');
    expect(phone.top().queryByText('See all offers')).toBeNull();
    expect(phone.eventsNamed('page_impression_forum_topic_baby_registry_promote')).toHaveLength(1);
  },
);

// The topic is open twice. A sticker posted from one page must appear first, and flash, on both.
test('the viewer’s own stickers come first on every open page, and each flashes', async () => {
  const phone = await openHospitalBag();
  await phone.open(`/community/topic/${phone.topic.id}`);
  await loaded(phone);
  for (const sticker of [2, 3]) {
    await phone.pressLabel('Send a sticker');
    fireEvent.click((await phone.screen.findAllByLabelText(`Sticker ${sticker}`))[0] as HTMLElement);
    scroll.mockClear();
    fireEvent.click(phone.screen.getByText('Post'));
    await waitFor(() => {
      // Expects exactly two entries with the same sticker, one for each open page. In the second
      // round sticker 3 has to take the first place from sticker 2.
      expect(firstFlashes(phone)).toEqual(Array(2).fill(expect.stringContaining(`/sticker/1-${sticker}.svg`)));
    });
    await waitFor(() => expect(scroll).toHaveBeenCalled());
  }
  expect(phone.eventsNamed('button_click_sticker_direct_comment')).toHaveLength(2);
});

/** Opens the topic in two containers, and reads what both show of it and its first comments. */
async function openTwice(settings?: Parameters<typeof openTopic>[1]) {
  const phone = await openHospitalBag(settings);
  await phone.open(`/community/topic/${phone.topic.id}`);
  await loaded(phone);
  // Waits until the check holds in each container. Comparing with two values also fails if a page
  // was closed or a third one is open.
  const inBoth = (check: (container: ReturnType<typeof within>) => unknown) =>
    waitFor(() => expect(containers(phone).map((each) => Boolean(check(within(each))))).toEqual([true, true]));
  return { ...phone, inBoth };
}

// One viewer action is made on the top page, and the page beneath has to follow without a reload
// of its own.
test('a vote, a hidden and a deleted comment show on every open page of the topic', async () => {
  const phone = await openTwice({
    prepare(topic, backend) {
      numberComments(topic, backend);
      for (const reply of backend.community.repliesTo(topic.id)) reply.user_id = 102;
      // Comments by others can be hidden and the viewer's own can be deleted, so one of each is
      // needed. The 500 likes lift Comment 7 to the top of the default order, where the test can
      // reach it by index.
      Object.assign(backend.community.repliesTo(topic.id)[7] ?? {}, { user_id: 101, count_likes: 500 });
    },
  });
  await phone.press('Upvote');
  await phone.inBoth(({ queryByText }) => queryByText('Upvoted') && queryByText(/^313 upvotes/));
  await phone.pressLabel('Downvote');
  // Downvoting takes back the upvote, so the count returns from 313 to the initial 312.
  await phone.inBoth(({ queryByText }) => queryByText('Upvote') && queryByText(/^312 upvotes/));

  const [own, other] = shown(phone);
  expect(own).toBe(7);
  await phone.pressLabel('More', 1);
  await phone.press('Delete');
  await phone.press('OK');
  await phone.inBoth(({ queryByText }) => !queryByText('Comment 7'));
  // Index 0 is the topic's own More button and 1 that of the first comment. With Comment 7 gone,
  // the same index now reaches the comment that was second.
  await phone.pressLabel('More', 1);
  await phone.press('Hide');
  await phone.press('Yes, hide it.');
  await phone.inBoth(({ queryByText }) => !queryByText(`Comment ${other}`));
});

// Covers two ways for a response to come too late: its page was closed, or the account changed
// while it was on its way.
test("leaving or switching accounts in the middle drops the old page's responses", async () => {
  const phone = await openHospitalBag();
  const release = phone.backend.hold(PAGE);
  await phone.open(`/community/topic/${phone.topic.id}`);
  await act(async () => phone.host.close());
  release();
  await phone.open(`/community/topic/${phone.topic.id}`);
  const releaseToMaya = phone.backend.hold(PAGE);
  await phone.publish(REFRESH);
  await act(async () => phone.host.signIn('other'));
  releaseToMaya();
  await waitFor(() => expect(phone.eventsNamed('page_viewing_forum_topic')).toHaveLength(3));
  await loaded(phone);
  // A dropped response must not be taken for a failed load either, which would show as a Try again
  // button.
  expect(phone.top().queryByLabelText('Try again')).toBeNull();
});

// Each row formats its own upvote count, so the numbers passed to formatCountWithUnit tell which
// rows were rendered.
test('one upvote among 45 comments re-renders one row', async () => {
  // With spy set, the module keeps its real behaviour and records its calls. doMock is not hoisted
  // and affects later imports only, so it has to run before the page is opened.
  vi.doMock('#utils/numbers.ts', { spy: true });
  onTestFinished(() => vi.doUnmock('#utils/numbers.ts'));
  const phone = await openHospitalBag();
  for (let page = 0; page < 3; page += 1) await scrollToEnd(phone);
  expect(shown(phone)).toHaveLength(45);
  const { formatCountWithUnit } = await import('#utils/numbers.ts');
  // Forgets the calls made while the 45 rows were first rendered, so that what remains comes from
  // the vote.
  vi.mocked(formatCountWithUnit).mockClear();
  const votes = phone.top().getAllByText(/^\d+ Upvotes?$/)[20] as HTMLElement;
  await act(async () => void fireEvent.click(votes));
  // The row renders for the press, and again when its record follows.
  const rendered = new Set(vi.mocked(formatCountWithUnit).mock.calls.map(([count]) => count));
  // The set folds repeated renders of one row into one number. The text is read after the press,
  // so it holds the new count.
  expect([...rendered]).toEqual([Number.parseInt(votes.textContent ?? '', 10)]);
});

// The ranking is held back so that the comments are on screen before it arrives, and the later
// reload can be told apart from the first load.
test('a gift for a comment loads the ranking and the comments again, and shows the comment', async () => {
  let showRanking = () => {};
  const phone = await openTopic('Gift exchange', {
    prepare(topic, backend) {
      numberComments(topic, backend);
      showRanking = backend.hold('GET /baby_registry/topic_gifting_info');
    },
  });
  await waitFor(() => expect(shown(phone)).not.toEqual([]));
  showRanking();
  await phone.top().findByText('TOP 4 GIFTERS');
  const [, second] = phone.backend.community.repliesTo(phone.topic.id);
  scroll.mockClear();
  await phone.publish('GIFT_EXCHANGE_REPLY_CREATED', { topicId: phone.topic.id, replyId: second?.id });
  // A gift in another topic must be ignored. The exact counts below, two page requests and two
  // ranking requests, would grow if it were not.
  await phone.publish('GIFT_EXCHANGE_REPLY_CREATED', { topicId: 1, replyId: 1 });
  // The "<" that follows the text in the markup keeps Comment 10 to Comment 19 from matching.
  await waitFor(() => expect(firstFlashes(phone)).toEqual([expect.stringContaining('Comment 1<')]));
  await waitFor(() => expect(scroll).toHaveBeenCalled());
  expect(asked(phone)).toEqual(['0 0 0', `0 0 ${second?.id}`]);
  const rankings = phone.backend.requests.filter(({ path }) => path.startsWith('/baby_registry/topic_gifting_info'));
  expect(rankings).toHaveLength(2);
});

test('sharing a registry in a gift chain shows the gift-forward notice', async () => {
  const phone = await openTopic('Got one, give one');
  await loaded(phone);
  await phone.publish('REGISTRY_REPLY_CREATED', {});
  await phone.top().findByText('Acknowledge');
});

// The embedded page gets its surroundings from its host, so the navigation bar with its Share
// button has to be missing.
test('inside another page it has no bar of its own, and may show little but comments', async () => {
  const phone = await openCell(async ({ backend }) => {
    const { TopicDetail } = await import('./TopicDetail.tsx');
    const { id } = backend.community.topicNamed('Day 12 and the test');
    return <TopicDetail topicId={id} embedded commentsOnly stickSortBar />;
  });
  const sortBar = await phone.top().findByText('New');
  // List content sits in data-row elements. Having none above it shows that the bar is pinned
  // outside the list and is not one of its rows.
  expect(sortBar.closest('[data-row]')).toBeNull();
  expect(phone.top().queryByLabelText('Share')).toBeNull();
  expect(phone.top().getAllByText('Day 12 and the test is still blank')).toHaveLength(1);
  expect(phone.top().queryByText('Bookmark')).toBeNull();
  phone.top().getByText('Add a comment');
});

/** Opens a topic whose sample data `spoil` has broken, and records the error reports. */
async function openSpoiled(title: string, spoil: (topic: TopicRecord, backend: Backend) => void) {
  // React logs rendering errors to the console even when a boundary catches them, so the expected
  // noise is silenced for the length of the test.
  const quiet = vi.spyOn(console, 'error').mockImplementation(() => {});
  onTestFinished(() => quiet.mockRestore());
  let respond = () => {};
  const phone = await openTopic(title, {
    prepare(topic, backend) {
      spoil(topic, backend);
      // The response is held until captureException is being watched. Otherwise the broken topic
      // could be rendered and reported before the spy is in place.
      respond = backend.hold(PAGE);
    },
  });
  const { crashReporter } = await import('#app/crashReporter.ts');
  const report = vi.spyOn(crashReporter, 'captureException');
  respond();
  return { ...phone, report };
}

// Here the damage lies outside the list rows, so the boundary around the whole page takes over. It
// reports the topic and the rows, the facts that TopicDetail hands to it.
test('a topic that cannot be rendered is reported, and its page can be left', async () => {
  const phone = await openSpoiled('A bottle for a baby', (topic) =>
    Object.assign(topic, { flags: Flag.URL, url_path: {} }),
  );
  await phone.top().findByText('Render this page failed.');
  phone.top().getByText('Go Back');
  expect(phone.report.mock.calls.at(-1)?.[1]).toMatchObject({
    extra: { topic: { id: phone.topic.id }, rows: expect.any(Array) },
  });
});

// Each case names a text further down the page, which must still appear although the title above
// it is an object that React cannot render.
test.each([
  ['A bottle for a baby', /Recommendations?$/],
  ['Ten quiet minutes: a walk for hot days', 'Write something…'],
])('a damaged title of "%s" costs only itself', async (name, below) => {
  const phone = await openSpoiled(name, (topic) => Object.assign(topic, { title: {} }));
  await phone.top().findByText(below);
  expect(phone.report).toHaveBeenCalled();
});

test('a section of the topic that cannot be rendered is reported and costs only itself', async () => {
  const phone = await openSpoiled('A bottle for a baby', (topic) =>
    Object.assign(topic, { tags_v2: [{ tag_name: 5 }] }),
  );
  await phone.top().findByText(/Recommendations?$/);
  // The damaged section disappears altogether, its heading included, while the recommendations
  // after it stay.
  expect(phone.top().queryByText('Tags')).toBeNull();
  expect(phone.report.mock.calls.at(-1)?.[1]).toMatchObject({
    extra: { topic: { id: phone.topic.id }, rows: expect.any(Array), info: expect.stringContaining('TopicTags') },
  });
});

test('a comment that cannot be rendered is reported and costs only its row', async () => {
  const phone = await openSpoiled('The hospital bag list', (topic, backend) => {
    numberComments(topic, backend);
    // The 500 likes bring the broken comment to the top of the first page. Further down it might
    // not be rendered in this test, and then nothing would be reported.
    Object.assign(backend.community.repliesTo(topic.id)[7] ?? {}, {
      content: { text: 'x' },
      mention_user: 1,
      goods: {},
      count_likes: 500,
    });
  });
  await waitFor(() => expect(shown(phone)).not.toEqual([]));
  phone.top().getByText('Bookmark');
  expect(phone.report.mock.calls.at(-1)?.[1]).toMatchObject({ extra: { info: expect.stringContaining('Comment') } });
});

// The same refusal means two things: without a topic on screen it reads as removed, and with one
// it is a failed load that can be retried. The fault stays on, so the page opened at the end gets
// the first reading.
test('a refused first load reads as removed; once the topic is shown, a refusal keeps its rows', async () => {
  const phone = await openHospitalBag();
  const top = shown(phone);
  phone.backend.fault(PAGE, { innerRc: 3 });
  await phone.publish(REFRESH);
  await phone.top().findByLabelText('Try again');
  expect(shown(phone).slice(0, top.length)).toEqual(top);
  expect(phone.top().queryByText('This post has been removed')).toBeNull();
  await phone.open(`/community/topic/${phone.topic.id}`);
  await phone.top().findByText('This post has been removed');
});

test('events without data, or about another topic, change nothing', async () => {
  const phone = await openTopic('Day 12 and the test');
  await loaded(phone);
  const { crashReporter } = await import('#app/crashReporter.ts');
  const report = vi.spyOn(crashReporter, 'captureException');
  const { J6PubSubEvents } = await import('#native-modules/J6PubSubEvents.ts');
  // The refresh event is left out because it carries no topic and is meant to reload. It is
  // published last, on its own.
  for (const name of Object.values(J6PubSubEvents)) if (name !== REFRESH) await phone.publish(name);
  const reply = { id: 1, topic_id: 1 };
  await phone.publish('REPLY_CREATED', { reply });
  await phone.publish('REGISTRY_REPLY_CREATED', { reply });
  await phone.publish('RECOMMENDATION_CREATED', { replyId: 1, topicId: 1 });
  await phone.publish(REFRESH);
  await waitFor(() => expect(asked(phone).at(1)).toBeDefined());
  await loaded(phone);
  // One request for opening and one for the refresh. Any reload caused by the events before would
  // add to these two.
  expect(asked(phone)).toEqual(['0 0 0', '0 0 0']);
  expect(phone.top().queryByText('Acknowledge')).toBeNull();
  expect(report).not.toHaveBeenCalled();
});

// The ad row is replaced by plain text, so its place can be found without an ad being loaded.
test('ads are counted from the first comment', async () => {
  vi.doMock('#community/ads/AdRow.tsx', () => ({ CommentListAd: () => <Text>An ad</Text>, TopicDetailAd: () => null }));
  onTestFinished(() => vi.doUnmock('#community/ads/AdRow.tsx'));
  const phone = await openHospitalBag();
  await scrollToEnd(phone);
  const rows = phone.top().getAllByText(/^(Comment \d+|An ad)$/);
  // Rows other than comments and ads are not matched, so index 3 means that three comments come
  // before the first ad, however many rows stand above them.
  expect(rows.findIndex(({ textContent }) => textContent === 'An ad')).toBe(3);
});
