/*
 * Covers three list pages of groups: inviting friends, recommended groups and the user's own
 * groups. The tests act through taps, pulls and scrolling, then compare what the simulated back
 * end and the event log received.
 */
import { fireEvent } from '@testing-library/react';
import { expect, test } from 'vitest';
import {
  eventsMatching,
  openPage,
  pageClosed,
  postsOf,
  pullToRefresh,
  pushPage,
  queriesTo,
  responded,
  scrollListToEnd,
} from '../../../host/testing.tsx';

test('invitations go out in the order of choosing, also after a reload; a refusal is no success', async () => {
  const phone = await pushPage('/community/group/14/invite');
  // The first "Invite" comes with nothing chosen and must leave no request and no event. After it
  // 103, 105 and 102 are ticked and 105 is unticked; the checkbox on the next line ticks 105
  // again, now as the last.
  for (const text of ['Invite', 'Odile', 'Farah', 'Ines', 'Farah']) await phone.press(text);
  fireEvent.click(phone.top().getByRole('checkbox', { name: 'Farah' }));
  // Ends the follow of 103, so the reload drops that row. Two ticks remain visible, but all three
  // ids are still sent.
  phone.backend.community.marks.set(101, 'follow', 103, 0);
  await pullToRefresh(phone);
  await responded(phone);
  expect(phone.top().getAllByRole('checkbox', { checked: true })).toHaveLength(2);

  phone.backend.fault('POST /forum/group/invite', { innerRc: 1, message: 'No' });
  await phone.press('Invite');
  await responded(phone);
  expect(phone.host.messages).toEqual([]);
  phone.backend.fault('POST /forum/group/invite', null);
  // While the response is held, the second press must not send again. The two posts expected below
  // are the refused one and a single accepted one.
  const release = phone.backend.hold('POST /forum/group/invite');
  await phone.press('Invite');
  await phone.press('Invite');
  release();
  await pageClosed(phone);

  expect(phone.host.messages).toEqual(['Sent successfully']);
  expect(postsOf(phone)).toEqual(Array(2).fill(['/forum/group/invite', { users: [103, 102, 105], group_id: '14' }]));
  expect(eventsMatching(phone, /invite/)).toEqual(
    Array(2).fill(['button_click_forum_group_invite_done', { group_id: '14', text: '[103,102,105]' }]),
  );
});

// The address says `type=0`, but the request and the event carry 2. The first response leads on to
// offset 5, and no third request may follow the second.
test("recommended groups page on until an offset of 0, under the service's title", async () => {
  const phone = await openPage('/community/hot_groups?type=0');
  await phone.top().findByText('Hot Groups');
  await scrollListToEnd(phone.top().getByText('Solo Mums'));
  await phone.top().findByText('Birth Stories');
  expect(queriesTo(phone, 'GET /forum/group/recommended')).toEqual([
    { recommend_type: '2', offset: '0' },
    { recommend_type: '2', offset: '5' },
  ]);
  await phone.press('Solo Mums');
  expect(eventsMatching(phone, /featured_groups|group_enter/)).toEqual([
    ['page_impression_forum_group_featured_groups', { type: 2 }],
    ['button_click_forum_group_enter', { group_id: 18, type: 'hot' }],
  ]);
});

test('"My Groups" follows a join on another page, and a response without groups changes nothing', async () => {
  const phone = await openPage('/community/my_groups');
  // Keeps hold of the list's page, because `phone.top()` means the group's page once that one is
  // open.
  const myGroups = phone.top();
  await myGroups.findByText('Feeding Friends');
  // An empty response must not clear the rows that the store already holds.
  phone.backend.fault('GET /forum/group/my_groups', 'empty');
  await pullToRefresh(phone);
  await responded(phone);
  myGroups.getByText('Feeding Friends');
  await phone.open('/community/group/18');
  await phone.press('Join');
  await myGroups.findByText('Solo Mums');
});
