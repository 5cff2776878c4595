/*
 * Checks that a user's change stays on the page when a response arrives whose request left before
 * the change was answered. A row of the table gives the page, the request to hold back, the step
 * that makes the change, and what the page shows before and after. The test reloads the page,
 * makes the change, releases the held request and reads the page again. The last test checks the
 * same rule on `changes.ts` directly, with the clock set back.
 */
import { act, fireEvent, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import type { APIClient } from '#api/index.ts';
import { type Phone, pullToRefresh, recordNavigation, responded, startPhone } from '../../host/testing.tsx';

/** A page that reloads while its response, or another one, is held back. */
interface Page {
  url: string;
  held: string;
  reload?(phone: Phone): Promise<void>;
}

const POLL = 5007;
const topic: Page = {
  url: `/community/topic/${POLL}`,
  held: 'GET /core/topic/detail_page',
  // The topic page reloads through this event; pages without a `reload` are pulled to refresh.
  reload: (phone) => phone.publish('TOPICDETAIL_REFRESH_SELF'),
};
const group: Page = { url: '/community/group/18', held: 'GET /forum/group/:id/hot_topics' };
const myGroups: Page = { url: '/community/my_groups', held: 'GET /forum/group/my_groups' };
const bookmarks: Page = { url: '/community/bookmarks', held: 'GET /forum/topic/bookmarked' };
const profile: Page = { url: '/community/user/117', held: 'GET /forum/user/:uid/new_feeds_v2' };
const inbox: Page = { url: '/notification', held: 'GET /forum/user/notifications' };

type Step = (phone: Phone) => Promise<unknown>;
const press =
  (...texts: string[]): Step =>
  async (phone) => {
    for (const text of texts) await phone.press(text);
  };
/**
 * Makes a change through the client instead of the open page. The import runs within the step and
 * takes the modules in use by then: `changes.ts` keeps its list in module state, which a second
 * instance would not share.
 */
const elsewhere =
  (send: (client: typeof APIClient) => Promise<unknown>): Step =>
  async () => {
    const { APIClient } = await import('#api/index.ts');
    await act(async () => void (await send(APIClient)));
  };
const find = (pattern: RegExp) => (phone: Phone) => pattern.exec(phone.screen.container.textContent ?? '')?.[0];
const unread = ({ top }: Phone) => top().getAllByLabelText('Unread').length;

test.each<[what: string, Page, Step, shown: (phone: Phone) => unknown, before: unknown, after: unknown]>([
  ['an upvote', topic, press('Upvote'), find(/\d+ upvotes/), '91 upvotes', '92 upvotes'],
  ['an upvote that is taken back', topic, press('Upvote', 'Upvoted'), find(/\d+ upvotes/), '91 upvotes', '91 upvotes'],
  [
    'an upvote that the response includes',
    { ...topic, held: 'POST /forum/topic/:id/like' },
    async (phone) => {
      // The reload's response counts the vote already, so the effect must leave the number alone:
      // 92 + 1 - 1 = 92, not 93.
      await phone.press('Upvote');
      await topic.reload?.(phone);
    },
    find(/\d+ upvotes/),
    '91 upvotes',
    '92 upvotes',
  ],
  [
    "another member's upvote",
    { ...topic, held: 'POST /forum/topic/:id/like' },
    async (phone) => {
      await phone.press('Upvote');
      // The vote is the first member's, so its effect must not touch what the second one loads: a
      // count of 92 would become 93.
      await act(async () => phone.host.signIn('other'));
    },
    find(/\d+ upvotes/),
    '91 upvotes',
    '92 upvotes',
  ],
  ['a poll vote', topic, press('They guessed'), find(/\d+ votes/), '62 votes', '63 votes'],
  ['a bookmark', topic, press('Bookmarked'), find(/Bookmark(ed)?/), 'Bookmarked', 'Bookmark'],
  [
    'a deletion',
    bookmarks,
    async (phone) => {
      await phone.pressLabel('More');
      await press('Delete this post', 'OK')(phone);
    },
    find(/How did you tell/),
    'How did you tell',
    undefined,
  ],
  [
    'a profile with a deleted post',
    { ...profile, url: '/community/user/101' },
    elsewhere((client) => client.deleteTopic(5009)),
    find(/page failed/),
    undefined,
    undefined,
  ],
  [
    'a bookmark that is removed on another page',
    bookmarks,
    elsewhere((client) => client.createBookmark(POLL, false)),
    find(/How did you tell/),
    'How did you tell',
    undefined,
  ],
  [
    'an unblocked user',
    { url: '/community/blocked_users', held: 'GET /forum/users/blocked' },
    elsewhere((client) => client.unBlockUser(109)),
    find(/BirgitBlock(ed)?/),
    'BirgitBlocked',
    'BirgitBlock',
  ],
  ['a join', group, press('Join'), find(/Join/), 'Join', undefined],
  [
    'a refused join',
    group,
    (phone) => {
      // The request itself succeeds, but its data has a nonzero `rc`, for which `change` drops the
      // effect.
      phone.backend.fault('POST /forum/group/:id/subscribe', { innerRc: 1 });
      return phone.press('Join');
    },
    find(/Join/),
    'Join',
    'Join',
  ],
  [
    'a join on another page',
    myGroups,
    elsewhere((client) => client.joinGroup(18)),
    find(/Solo Mums/),
    undefined,
    'Solo Mums',
  ],
  ['a follow', profile, press('FOLLOW'), find(/FOLLOW(ING)?(?!ERS)/), 'FOLLOW', 'FOLLOWING'],
  [
    'a read mark',
    inbox,
    async ({ host, top }) => {
      recordNavigation(host);
      fireEvent.click(top().getAllByText('New comment')[0] as Element);
    },
    unread,
    6,
    4,
  ],
])(
  '%s outlasts a response from before it',
  async (_what, { url, held, reload = pullToRefresh }, change, shown, before, after) => {
    const phone = await startPhone();
    const { topics, marks } = phone.backend.community;
    // Makes member 101 the post's author and bookmarks it for them, which the rows on deletion and
    // bookmarks start from.
    Object.assign(topics.get(String(POLL)) ?? {}, { user_id: 101 });
    marks.set(101, 'bookmark topic', POLL);
    await phone.open(url);
    await responded(phone);
    expect(shown(phone)).toBe(before);
    const release = phone.backend.hold(held);
    // The reload has to leave before the change; a later one would bring the change by itself and
    // prove nothing.
    await reload(phone);
    await change(phone);
    // Only the held request may still wait here; the others must be answered before it is
    // released.
    await waitFor(() => expect(phone.backend.requests.filter(({ status }) => status === 'waiting')).toHaveLength(1));
    release();
    await responded(phone);
    expect(shown(phone)).toBe(after);
  },
);

test("a change outlasts a response from before it, whatever the phone's clock says", async () => {
  await startPhone();
  const { change, followChanges } = await import('./changes.ts');
  const withChanges = followChanges();
  // Sets `Date` back an hour between the request's departure and the change. By that clock the
  // change would seem older than the request and be skipped; `performance.now()` keeps the order,
  // so record 1 turns into 2.
  vi.setSystemTime(Date.now() - 3_600_000);
  await change(Promise.resolve(), () => ({ id: 2 }));
  expect(withChanges({ id: 1 })).toEqual({ id: 2 });
});
