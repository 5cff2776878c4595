/*
 * Checks that a post disappears from whichever list shows it once its menu has hidden it, deleted
 * it or dismissed its group. The cases are combined from `lists` and the two phone systems.
 * `openMenu` prepares the story, opens the list and the post's menu, and `isGone` then checks the
 * same page.
 */
import { fireEvent, within } from '@testing-library/react';
import { expect, test } from 'vitest';
import type { PhoneSystem } from '../../host/modules/StandInHost.ts';
import { type Phone, responded, startPhone, submitText } from '../../host/testing.tsx';

const TITLE = 'Teo gets a sister, and we kept nothing';
/**
 * Matches the part of the title that the search text lacks, so the typed query itself can't count
 * as the post.
 */
const TITLE_END = /we kept nothing/;

const search = (phone: Phone) => submitText(phone, 'Teo gets a sister');
const searches = [
  { list: 'search', url: '/community/search', find: search },
  { list: 'global search', url: '/community/global-search', find: search },
];
const lists = [
  ...searches,
  { list: 'profile', url: '/community/user/102', find: async () => {} },
  { list: 'following feed', url: '/community', find: (phone: Phone) => phone.press('FOLLOWING') },
];
/**
 * Doubles the cases: two searches on two systems make four.
 */
const onBothPhones = <Case extends object>(cases: Case[]) =>
  cases.flatMap((each) => (['ios', 'android'] as PhoneSystem[]).map((system) => ({ ...each, system })));

/** Finds a registry's story, from a group that the viewer has not joined, and opens its menu. */
async function openMenu({ url, find, system }: (typeof lists)[number] & { system?: PhoneSystem }, user_id: number) {
  // Without a system the argument is undefined, and `startPhone` uses its own default.
  const phone = await startPhone(system && { phone: system });
  const { community } = phone.backend;
  // The author decides the menu: 102 is someone else and 101 is the viewer. The time, 2e9 seconds,
  // lies in 2033, so the story is newest wherever a list sorts by time.
  const story = Object.assign(community.topicNamed(TITLE), { user_id, time_created: 2e9 });
  // Following 102 brings her story into the following feed, and the 0 in the next line takes back
  // the viewer's membership in its group.
  community.marks.set(101, 'follow', 102);
  community.marks.set(101, 'join', story.group_id ?? 0, 0);
  await phone.open(url);
  await find(phone);
  await responded(phone);
  const [title] = await phone.top().findAllByText(TITLE_END);
  // Climbs from the title to its own card before looking for "More", so that no other post's menu
  // is opened.
  fireEvent.click(within(title?.closest('[role="link"]') as HTMLElement).getByLabelText('More'));
  return phone;
}

const isGone = async (phone: Phone) => {
  // Waits for the responses first, so that a list that reloads is checked in its final state.
  await responded(phone);
  expect(phone.top().queryByText(TITLE_END)).toBeNull();
};

test.each(lists)('a hidden post leaves the $list', async (place) => {
  const phone = await openMenu(place, 102);
  await phone.press('Hide this post');
  await phone.press('Yes, hide it.');
  await isGone(phone);
});

test.each(onBothPhones(searches))('on $system her own post can only be deleted in the $list', async (place) => {
  const phone = await openMenu(place, 101);
  // Reads the latest prompt to prove that deleting is the only choice, not merely one of several.
  expect(phone.host.prompts.at(-1)?.buttons.map(({ title }) => title)).toEqual(['Delete this post']);
  await phone.press('Delete this post');
  await phone.press('OK');
  await isGone(phone);
});

// Three lists remain without the profile, which makes six cases on the two systems.
test.each(onBothPhones(lists.filter(({ list }) => list !== 'profile')))(
  'on $system the posts of a dismissed group leave the $list',
  async (place) => {
    const phone = await openMenu(place, 102);
    await phone.press("Don't show topics from this group");
    await phone.press('Yes');
    await isGone(phone);
  },
);
