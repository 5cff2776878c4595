/*
 * Tests the user profile page against a simulated phone and backend: its buttons and menu, its
 * tabs, its reloads and its failures. Most tests start with `openProfile`, which changes the data
 * before the page makes its first request, and then check what the backend was asked, which
 * addresses were opened and which events were logged. `responded` stands between an action and its
 * check, because the page changes only after the backend's answer.
 */
import { act, fireEvent, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import type { HostSettings } from '../../../host/modules/StandInHost.ts';
import {
  eventsMatching,
  type Phone,
  postsOf,
  pullToRefresh,
  queriesTo,
  recordNavigation,
  responded,
  scrollListToEnd,
  startPhone,
} from '../../../host/testing.tsx';

const POSTS = 'GET /forum/user/:uid/new_feeds_v2';
const IMAGES = 'GET /forum/user/:uid/image_feeds';
const GIFTS = 'GET /forum/user/:uid/gifting_feed';

interface Choices extends Partial<HostSettings> {
  /** Changes of the user's record. */
  user?: object;
  /**
   * Runs after `user` has been applied and before the page opens, so errors set here already
   * affect the first requests.
   */
  prepare?(phone: Phone): void;
}

/**
 * Whatever isn't `user` or `prepare` goes to `startPhone` as a setting. For an id without a record
 * the changes go to a throwaway object and have no effect.
 */
async function openProfile(id: number, { user, prepare, ...settings }: Choices = {}) {
  const phone = await startPhone(settings);
  Object.assign(phone.backend.community.people.get(String(id)) ?? {}, user);
  prepare?.(phone);
  await phone.open(`/community/user/${id}?page_source=feed`);
  await responded(phone);
  return phone;
}

async function pressAndLoad(phone: Phone, label: string) {
  await phone.pressLabel(label);
  await responded(phone);
}
/**
 * Keeps the posts to user paths and leaves out those whose path has `_by_ids` or `_by_uids`, so
 * that the tests can compare the complete list of actions.
 */
const actionsOf = (phone: Phone) =>
  postsOf(phone).filter(([path]) => !/_by_u?ids/.test(path) && path.includes('/user/'));
const selectedTab = (phone: Phone) => phone.top().getByRole('tab', { selected: true }).getAttribute('aria-label');
/**
 * The tab's index is expected twice, as `position` and as `tab_index`, and "feed" comes from the
 * address that `openProfile` uses.
 */
const impression = (tgt_user_id: string, index: number, tab_name: string) => [
  'page_impression_forum_profile',
  { tgt_user_id, position: index, tab_index: index, tab_name, page_source: 'feed' },
];
/**
 * `act` makes React apply the event's updates before the wait starts. The casts let a test send
 * any name and any data.
 */
async function publish(phone: Phone, name: string, data: object) {
  const { J6PubSub } = await import('#native-modules/J6PubSub.ts');
  act(() => J6PubSub.publish(name as never, data as never));
  await responded(phone);
}

test('the own profile has no menu, and opens the editor and the registry', async () => {
  const phone = await openProfile(101);
  expect(phone.top().queryByText(/^(FOLLOW|MESSAGE)/)).toBeNull();
  const opened = recordNavigation(phone.host);
  await phone.press('EDIT PROFILE');
  await phone.press('Maya’s list');
  // Each recorded entry holds a method and its argument; only the addresses matter here.
  expect(opened.map(([, url]) => url)).toEqual([
    '/community/edit_profile',
    '/baby-registry/buy-gift?br_uuid=br-of-101&page_source=community-gift_profile',
  ]);
  expect(eventsMatching(phone, /forum_profile|buy_gift/)).toEqual([
    impression('101', 0, 'topic'),
    ['button_click_forum_profile_edit_profile', {}],
    ['btn_clk_br_story_card_buy_gift_for', { br_uuid: 'br-of-101' }],
  ]);
});

test('"FOLLOW" changes only after the service has agreed', async () => {
  const phone = await openProfile(117, { user: { chat_off: 1 } });
  expect(phone.top().queryByText('MESSAGE')).toBeNull();
  // The request itself succeeds but its inner result is an error. The button must still read
  // "FOLLOW" for the next press to find it, and the refused attempt adds no message.
  phone.backend.fault('POST /forum/user/:uid/follow', { innerRc: 1, message: 'No' });
  await phone.press('FOLLOW');
  await responded(phone);
  phone.backend.fault('POST /forum/user/:uid/follow', null);
  await phone.press('FOLLOW');
  await phone.press('FOLLOWING');
  await phone.top().findByText('FOLLOW');
  expect(phone.host.messages).toEqual(["You're now following Elin's activities", 'Unfollowed']);
});

test('a block counts only with a result of 1, and the menu then offers the opposite; a report sends its reason', async () => {
  const phone = await openProfile(127);
  // Opens the menu anew for each choice, so its titles reflect the state after the previous one.
  const choose = async (...titles: string[]) => {
    await pressAndLoad(phone, 'More');
    for (const title of titles) await phone.press(title);
    await responded(phone);
  };
  // The answer carries no result, so the block must not count: the menu still offers "Block" the
  // second time. That gives two block requests below but only one "Blocked." message.
  phone.backend.fault('POST /forum/user/:uid/block', 'empty');
  await choose('Block');
  phone.backend.fault('POST /forum/user/:uid/block', null);
  await choose('Block');
  await choose('Unblock');
  await choose('Report this user', 'Rude');
  expect(phone.host.messages).toEqual(['Blocked.', 'Unblocked.', 'Reported!']);
  expect(actionsOf(phone)).toEqual([
    ['/forum/user/127/block', {}],
    ['/forum/user/127/block', {}],
    ['/forum/user/127/unblock', {}],
    ['/forum/user/report/127', { reason: 'Rude' }],
  ]);
});

test.each([
  ['www.elin.example', 'http://www.elin.example', true],
  ['https://elin.example/a', 'https://elin.example/a', true],
  ['intent://pay', 'intent://pay', false],
])('the website %s', async (website, shown, opens) => {
  const phone = await openProfile(127, { user: { website } });
  await phone.press(shown);
  expect(phone.host.opened).toEqual(opens ? [shown] : []);
});

test('an ambassador opens on her photos, once', async () => {
  const phone = await openProfile(107);
  // The switch to the photos happens by itself after loading, so it has to be waited for.
  await waitFor(() => expect(selectedTab(phone)).toBe('Pictures'));
  await pressAndLoad(phone, 'Posts');
  await pullToRefresh(phone);
  await responded(phone);
  // One query comes from opening and one from the pull; both start at offset 0, and changing tabs
  // asks for nothing more.
  expect(queriesTo(phone, POSTS)).toEqual([{ offset: '0' }, { offset: '0' }]);
  // The refresh loads the profile again but must not move her back to the photos.
  expect(selectedTab(phone)).toBe('Posts');
  // Three views are logged: the first tab, the automatic switch and the return by hand. The
  // refresh adds none.
  expect(eventsMatching(phone, /forum_profile/)).toEqual([
    impression('107', 0, 'topic'),
    impression('107', 1, 'picture'),
    impression('107', 0, 'topic'),
  ]);
});

test('a tab returns to its own offset plus one point', async () => {
  const phone = await openProfile(101);
  const list = phone.top().getByTestId('refresh-control').lastElementChild as HTMLElement;
  list.scrollTop = 300;
  fireEvent.scroll(list);
  await pressAndLoad(phone, 'Gifts');
  // Replaced only after the change to "Gifts", so that the single expected call is the one made on
  // returning.
  list.scroll = vi.fn();
  await pressAndLoad(phone, 'Posts');
  // The tab was left at 300, so it returns to 301.
  expect(list.scroll).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ top: 301 }));
});

test('the posts page on, and reload for this user and for a deleted topic only; the gifts never do', async () => {
  const phone = await openProfile(101, { phone: 'android' });
  const offsets = (endpoint: string) => queriesTo(phone, endpoint).map(({ offset }) => Number(offset));
  // This update concerns another user, so the photos keep their single request.
  await publish(phone, 'event_user_profile_updated', { id: 102 });
  expect(offsets(IMAGES)).toEqual([0]);
  await publish(phone, 'event_user_profile_updated', { id: 101 });
  await publish(phone, 'TOPIC_DELETED', { id: 1 });
  // The opening, this user's update and the deleted topic make three loads from offset 0.
  expect(offsets(IMAGES)).toEqual([0, 0, 0]);
  // Counts offset 0 only, because requests for further pages may be among them.
  expect(offsets(POSTS).filter((offset) => offset === 0)).toHaveLength(3);
  await scrollListToEnd(phone.top().getAllByText('Where does your baby sleep right now?')[0] as Element);
  expect(offsets(POSTS).at(-1)).toBeGreaterThan(0);
  // Checked after all the reloads and the scrolling, so none of them has asked for the gifts
  // again.
  expect(queriesTo(phone, GIFTS)).toHaveLength(1);

  await publish(phone, 'BATCH_IMPORTED_IG_POSTS', {});
  phone.top().getByText('Please wait for a moment. Items may take a few minutes to upload.');
});

test('an upvote from another page reaches the photos', async () => {
  const phone = await openProfile(107, { phone: 'android' });
  const { id } = phone.backend.community.topicNamed('First wave at the camera');
  // The event carries only the topic's id and the changed field, so the page has to merge it into
  // the photo it already shows.
  await publish(phone, 'TOPIC_INFO_UPDATED', { id, update: { count_likes: 777 } });
  expect(phone.top().getAllByText('777')).toHaveLength(2);
});

test('gifts without a comment count but are not listed; a mentioned name stays text; a row opens its comment', async () => {
  // Filled in by `prepare` below; its ids are needed later for the expected address.
  let gift = { id: 0, topic_id: 0 };
  const phone = await openProfile(101, {
    prepare({ backend: { community } }) {
      // A name that looks like markup must be shown literally, tag included.
      Object.assign(community.people.get('103') ?? {}, { first_name: '<b>Odile' });
      const [first] = community.repliesTo(community.topicNamed('Got one, give one').id);
      // `Object.assign` changes the backend's own record and returns it, so the page is served the
      // same gift that the test keeps.
      gift = Object.assign(first ?? {}, { mention_user: 103, content: 'Thank you' }) as never;
    },
  });
  // `textContent` joins neighbouring texts without a space, which is why "Sent" and "3" touch.
  await waitFor(() => expect(phone.screen.container.textContent).toContain('2 Gifts Sent3 Gifts Received'));
  await pressAndLoad(phone, 'Gifts');
  const opened = recordNavigation(phone.host);
  await phone.press('@<b>Odile Thank you');
  expect(opened.map(([, url]) => url)).toEqual([`/community/topic/${gift.topic_id}?reply_id=${gift.id}`]);
});

test('a failed profile shows nothing until a pull; failed gifts toast without an address', async () => {
  const phone = await openProfile(127, {
    prepare({ backend }) {
      backend.fault(POSTS, 'empty');
      backend.fault(GIFTS, { status: 500 });
    },
  });
  // A failed load must show neither the name nor any text for an empty or private profile, as
  // those would claim something about the user.
  expect(phone.top().queryByText(/Ximena|any post|private/)).toBeNull();
  // Both requests fail, but exactly one message is expected, in general words.
  expect(phone.host.messages).toEqual(['An error occurred. Please wait a few moments and try again.']);
  // Only the posts recover; the gifts still fail, so the profile must appear without them.
  phone.backend.fault(POSTS, null);
  await pullToRefresh(phone);
  await phone.top().findByText(/This account is private/);
});

test('the gifts tab is empty only once the gifts have loaded', async () => {
  const phone = await openProfile(102, { prepare: ({ backend }) => backend.fault(GIFTS, { status: 500 }) });
  await pressAndLoad(phone, 'Gifts');
  const isEmpty = () => phone.top().queryByText(/received any gifts yet/) !== null;
  // A failed load is not an empty one, so the text must be absent here and also while the reload
  // is pending.
  expect(isEmpty()).toBe(false);
  phone.backend.fault(GIFTS, null);
  // Keeps the reload unanswered until `release`, so that the state between request and answer can
  // be checked.
  const release = phone.backend.hold(GIFTS);
  await phone.press('Reload');
  phone.top().getByLabelText('Loading');
  expect(isEmpty()).toBe(false);
  release();
  await waitFor(() => expect(isEmpty()).toBe(true));
});

test('the gifting feed is also read from an inner data record', async () => {
  await startPhone();
  const feed_items = [{ type: 'sent' }];
  // The list lies one `data` level deeper than the usual response, and must still be found.
  const fetch = vi
    .spyOn(globalThis, 'fetch')
    .mockResolvedValue(Response.json({ rc: 0, data: { data: { feed_items } } }));
  const { fetchProfileGiftingFeed } = await import('#api/people.ts');
  // `finally` restores `fetch` even if the call rejects, so that the mock does not outlast the
  // call.
  expect(await fetchProfileGiftingFeed(101).finally(() => fetch.mockRestore())).toEqual(feed_items);
});

test('a comment that recommends a product is a card with plain text', async () => {
  let title = '';
  const phone = await openProfile(127, {
    user: { hide_posts: 0 },
    prepare({ backend: { community } }) {
      // Gives this user's topics to someone else, so that the profile has only her comment to
      // show.
      for (const topic of community.topics.all()) if (String(topic.user_id) === '127') topic.user_id = 102;
      // Takes a reply that recommends a product and answers the topic itself, not another reply.
      const answer = community.replies.all().find(({ goods, reply_to }) => goods && !reply_to);
      // The empty preview leaves only `content` as the text, and its bold tags must be gone from
      // the card.
      Object.assign(answer ?? {}, { user_id: 127, time_created: 2e9, content: '<b>Worth</b> it', preview_content: '' });
      title = answer?.goods?.title ?? '';
    },
  });
  await phone.top().findAllByText(title);
  const opened = recordNavigation(phone.host);
  await phone.press('Worth it');
  expect(opened.map(([, url]) => url)).toEqual([expect.stringContaining('product')]);
});

// User 102 is seen first by herself and then by a member, which changes the name, the button and
// the address it opens.
test.each([
  [102, 'other', "You haven't", 'Review my registry', /^\/baby-registry/],
  [102, 'member', "Ines haven't", 'Send a gift', /^\/baby-registry\/buy-gift/],
] as const)('the empty gifts of %i, seen by %s, lead to the registry', async (id, account, start, button, url) => {
  const phone = await openProfile(id, { account });
  await pressAndLoad(phone, 'Gifts');
  // U+FE0F is the variation selector that belongs to the emoji; an exact text match fails without
  // it.
  phone.top().getByText(`${start} received any gifts yet ☹\uFE0F`);
  const opened = recordNavigation(phone.host);
  await phone.press(button);
  await waitFor(() => expect(opened.map(([, to]) => to)).toEqual([expect.stringMatching(url)]));
});
