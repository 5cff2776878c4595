/*
 * Runs the follower, following and group pages on a simulated phone with a backend whose requests
 * can be made to fail or wait. The tests act through visible text, then check the rows, the
 * requests sent and the events logged. Each test opens its own phone, so marks and faults don't
 * carry over to the next one.
 */
import { fireEvent, within } from '@testing-library/react';
import { expect, test } from 'vitest';
import {
  eventsMatching,
  openPage,
  type Phone,
  postsOf,
  pullToRefresh,
  queriesTo,
  recordNavigation,
  responded,
  startPhone,
} from '../../../../host/testing.tsx';

const FOLLOWERS = 'GET /forum/user/:uid/followers';
/**
 * The name sits inside the row's button. The search starts from that button's parent, so that it
 * also covers what is drawn beside the button, such as the pill.
 */
const rowOf = (phone: Phone, name: string) =>
  within(phone.top().getByText(name).closest('[role="button"]')?.parentElement as HTMLElement);

test('followers: the viewer has no pill, and a row opens its profile', async () => {
  const phone = await openPage('/community/user/102/followers');
  await responded(phone);
  // The pattern matches both "Follow" and "Unfollow". Maya is user 101, the viewer.
  expect(rowOf(phone, 'Maya').queryByText(/ollow$/)).toBeNull();
  const opened = recordNavigation(phone.host);
  await phone.press('Maya');
  expect(opened.map(([, url]) => url)).toEqual(['/community/user/101?page_source=j6-followers-page__user-list']);
  expect(eventsMatching(phone, /forum_profile/)).toEqual([
    ['page_impression_forum_profile_followers', { tgt_user_id: '102' }],
  ]);
});

test('a pill changes only its own row, once the response has a result; a double tap sends once', async () => {
  const phone = await openPage('/community/user/101/following');
  await responded(phone);
  // Two clicks without a wait between them make the double tap; the response is awaited only
  // afterwards.
  const press = async (text: string) => {
    const pill = rowOf(phone, 'Odile').getByText(text);
    fireEvent.click(pill);
    fireEvent.click(pill);
    await responded(phone);
  };
  await press('Unfollow');
  // A string matches the whole text, so "Unfollow" on other rows is not counted. One match means
  // that only Odile's row has changed.
  expect(phone.top().getAllByText('Follow')).toHaveLength(1);
  // The answer carries no result, so the pill must still say "Follow"; the next press relies on
  // finding that text.
  phone.backend.fault('POST /forum/user/:uid/follow', 'empty');
  await press('Follow');
  phone.backend.fault('POST /forum/user/:uid/follow', null);
  await press('Follow');
  expect(phone.top().queryByText('Follow')).toBeNull();
  // Three presses of two clicks each give three requests, not six.
  expect(postsOf(phone).map(([path]) => path)).toEqual(
    ['unfollow', 'follow', 'follow'].map((what) => `/forum/user/103/${what}`),
  );
  expect(phone.host.messages).toEqual([]);
  expect(eventsMatching(phone, /forum_profile/)).toEqual([
    ['page_impression_forum_profile_followings', { tgt_user_id: '101' }],
  ]);
});

test('a failed load shows nothing and keeps the rows; a pull during a load is dropped', async () => {
  const phone = await startPhone();
  phone.backend.fault(FOLLOWERS, { innerRc: 1, message: 'No' });
  await phone.open('/community/user/102/followers');
  await responded(phone);
  // The title is the only text left, so neither an error nor a retry button is shown.
  expect(phone.screen.container.querySelector('.container')?.textContent).toBe('Followers');

  phone.backend.fault(FOLLOWERS, null);
  // Holds the response back until release is called, so that the second pull falls into the first
  // one's load.
  const release = phone.backend.hold(FOLLOWERS);
  await pullToRefresh(phone);
  await pullToRefresh(phone);
  release();
  await phone.top().findByText('Maya');
  phone.backend.fault(FOLLOWERS, { innerRc: 1, message: 'No' });
  await pullToRefresh(phone);
  await responded(phone);
  phone.top().getByText('Maya');
  expect(phone.top().queryByLabelText(/Try again|Refreshing/)).toBeNull();
  // The failed opening, the held pull and the last failed pull make three; the pull during the
  // load adds none.
  expect(queriesTo(phone, FOLLOWERS)).toHaveLength(3);
});

test("a user's groups can be joined in place", async () => {
  const phone = await openPage('/community/user/102/groups');
  fireEvent.click((await phone.top().findAllByText('Join'))[0] as HTMLElement);
  await responded(phone);
  // The first group on the page is 15, and joining it sends an empty body.
  expect(postsOf(phone)).toEqual([['/forum/group/15/subscribe', {}]]);
  expect(eventsMatching(phone, /forum/)).toEqual([
    ['page_impression_forum_profile_groups', { tgt_user_id: '102' }],
    ['button_click_forum_group_join', { group_id: 15, type: 'user_groups' }],
  ]);
});

test('a group that was joined without a press here is joined after a pull', async () => {
  const phone = await openPage('/community/user/102/groups');
  const joins = (await phone.top().findAllByText('Join')).length;
  // Changes the backend directly for viewer 101 and group 15, so the page can learn of it only by
  // loading again.
  phone.backend.community.marks.set(101, 'join', 15);
  await pullToRefresh(phone);
  await responded(phone);
  // Counted against the number before the pull, so the test doesn't depend on how many groups
  // there are.
  expect(phone.top().queryAllByText('Join')).toHaveLength(joins - 1);
});
