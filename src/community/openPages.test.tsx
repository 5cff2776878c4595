/*
 * Checks that a page lying beneath another one reflects a change made on the page above. Each case
 * names the two pages, the change and what the lower page must show afterwards. A single
 * parametrized test opens both pages in order, makes the change and looks only into the lower
 * container. Every case runs once as iOS and once as Android.
 */
import { fireEvent, within } from '@testing-library/react';
import { expect, test } from 'vitest';
import type { PhoneSystem } from '../../host/modules/StandInHost.ts';
import { type Phone, responded, startPhone, typeText } from '../../host/testing.tsx';

type Texts = ReturnType<typeof within>;

/**
 * `beneath` and `above` return the path to open and may first prepare the backend. They run just
 * before their page opens, so the prepared data is there when it loads.
 */
interface Case {
  what: string;
  beneath(phone: Phone): string;
  above(phone: Phone): string;
  change(phone: Phone): Promise<void>;
  check(beneath: Texts, phone: Phone): void;
}

const bagList = (community: Phone['backend']['community']) => community.topicNamed('The hospital bag list');

/**
 * Finds the first upvote count that lies inside an element with a selected state. A count without
 * such an ancestor is dropped, since `closest` gives null and the empty array adds nothing.
 */
const firstUpvote = (page: Texts) =>
  page
    .getAllByText(/^\d+ Upvotes?$/)
    .flatMap((text: HTMLElement) => text.closest('[aria-selected]') ?? [])[0] as Element;

const TOPIC_ID = 5003;
const COMMENT_ID = 50030060;
/** The topic's header shows as many comments as the service has. */
const countsComments = (beneath: Texts, { backend }: Phone) => {
  // Counted at the time of the check, so the same function serves for an added and a deleted
  // reply. The word boundary keeps 12 from matching within "112 comments".
  const comments = backend.community.replies.all().filter(({ topic_id }) => topic_id === TOPIC_ID);
  beneath.getByText(new RegExp(`\\b${comments.length} comments`));
};

const cases: Case[] = [
  {
    what: 'an unfollowed profile',
    beneath: () => '/community/user/101/following',
    above: () => '/community/user/103',
    change: (phone) => phone.press('FOLLOWING'),
    // A string matches the whole text and its case, so a remaining "Following" would not pass.
    check: (beneath) => void beneath.getByText('Follow'),
  },
  {
    what: 'an unfollowed profile, on its other page',
    beneath: () => '/community/user/103',
    // The same path twice gives two separate pages of one profile, and a change on one must reach
    // the other.
    above: () => '/community/user/103',
    change: (phone) => phone.press('FOLLOWING'),
    check: (beneath) => void beneath.getByText('FOLLOW'),
  },
  {
    what: 'a joined group among the groups of a user',
    beneath({ backend: { community } }) {
      // User 101 joins every group but 15, as `Number(false)` is 0. The only "Join" on the lower
      // page then belongs to group 15, and its absence proves the update.
      for (const { id } of community.groups.all()) community.marks.set(101, 'join', id, Number(id !== 15));
      return '/community/user/102/groups';
    },
    above: () => '/community/group/15',
    change: (phone) => phone.press('Join'),
    check: (beneath) => expect(beneath.queryByText('Join')).toBeNull(),
  },
  {
    what: 'a joined group on its other page',
    beneath: () => '/community/group/15',
    above: () => '/community/group/15',
    change: (phone) => phone.press('Join'),
    check: (beneath) => expect(beneath.queryByText('Join')).toBeNull(),
  },
  {
    what: 'a joined group over its topics among the search results',
    beneath({ backend: { community } }) {
      // Sets the mark to 0, so the group starts out not joined and the page above offers "Join".
      community.marks.set(101, 'join', bagList(community).group_id ?? 0, 0);
      return '/community/search?search_key=hospital%20bag%20list';
    },
    above: ({ backend }) => `/community/group/${bagList(backend.community).group_id}`,
    change: (phone) => phone.press('Join'),
    check: (beneath) => expect(beneath.queryByText('Join')).toBeNull(),
  },
  {
    what: 'an upvote of a comment',
    beneath: () => `/community/topic/${TOPIC_ID}`,
    above: () => `/community/topic/${TOPIC_ID}`,
    change: async ({ top }) => void fireEvent.click(firstUpvote(top())),
    check(beneath) {
      expect(firstUpvote(beneath).getAttribute('aria-selected')).toBe('true');
    },
  },
  {
    what: 'a new reply in a thread in the number of comments',
    beneath: () => `/community/topic/${TOPIC_ID}`,
    above: () => `/community/comment/${COMMENT_ID}`,
    async change(phone) {
      typeText(phone, 'Me too');
      // More than one element may read "Reply"; the last one is clicked.
      fireEvent.click(phone.top().getAllByText('Reply').at(-1) as HTMLElement);
    },
    check: countsComments,
  },
  {
    what: 'a deleted reply in the number of comments',
    beneath({ backend: { community } }) {
      // Makes user 101 the author of the first reply in the thread, which the change below then
      // deletes.
      Object.assign(community.repliesTo(TOPIC_ID, COMMENT_ID)[0] ?? {}, { user_id: 101, time_created: 2e9 });
      return `/community/topic/${TOPIC_ID}`;
    },
    above: () => `/community/comment/${COMMENT_ID}`,
    async change(phone) {
      await phone.pressLabel('More');
      await phone.press('Delete');
      await phone.press('OK');
    },
    check: countsComments,
  },
  {
    what: 'no topic without a bookmark among the bookmarks',
    beneath({ backend: { community } }) {
      // The topic must be bookmarked before either page loads, or the list would lack it from the
      // start and the check would prove nothing.
      community.marks.set(101, 'bookmark topic', bagList(community).id);
      return '/community/bookmarks';
    },
    above: ({ backend }) => `/community/topic/${bagList(backend.community).id}`,
    change: (phone) => phone.press('Bookmarked'),
    check: (beneath) => expect(beneath.queryByText(/The hospital bag list/)).toBeNull(),
  },
];

const phones: PhoneSystem[] = ['ios', 'android'];
test.each(phones.flatMap((phone) => cases.map((each) => ({ ...each, phone }))))(
  'on $phone the page beneath shows $what',
  async ({ phone: system, beneath, above, change, check }) => {
    const phone = await startPhone({ phone: system });
    // The lower page opens first and finishes loading before the other covers it, so what it shows
    // later comes from the change and not from a late first load.
    for (const page of [beneath, above]) {
      await phone.open(page(phone));
      await responded(phone);
    }
    await change(phone);
    await responded(phone);
    // `querySelector` returns the first match, which is the container opened first.
    check(within(phone.screen.container.querySelector('.container') as HTMLElement), phone);
    // Both pages are still open, so the lower one was updated while covered.
    expect(phone.host.containers).toHaveLength(2);
  },
);
