/*
 * Opens a group's page on a simulated phone and checks it from outside: by its texts, the requests
 * that reached the simulated back end, the logged events and the host's messages. Tests set a
 * fault on a route to have it refuse, clear the fault with null, and hold a route to look at the
 * page while a response is pending.
 */
import { fireEvent, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import {
  eventsMatching,
  openPage,
  queriesTo,
  recordNavigation,
  responded,
  startPhone,
} from '../../../host/testing.tsx';

const PAGE = '/community/group/17';
const HOT = 'GET /forum/group/:group_id/hot_topics';
const NEW = 'GET /forum/group/:group_id/new_topics';
const JOIN = 'POST /forum/group/:group_id/subscribe';

// The `categoryId` and `pageSource` of the launch props have to turn up in the logged impression.
test('the record comes with the feed and counts as visited; a feed loads when its tab is first selected', async () => {
  const phone = await openPage(PAGE, { props: { logCtx: { pageSource: 'home', categoryId: 3 } } });
  await phone.top().findByText('27,655 members');
  const { reduxStore } = await import('#app/store.ts');
  expect(JSON.stringify(reduxStore.getState().recentlyVisitedGroups)).toContain('17');
  expect(queriesTo(phone, NEW)).toEqual([]);
  // NEW is selected twice and TOP again in between, yet both feeds must show a single request with
  // offset 0: going back to a tab does not load it again.
  for (const tab of ['NEW', 'TOP', 'NEW']) await phone.press(tab);
  await responded(phone);
  expect([queriesTo(phone, HOT), queriesTo(phone, NEW)]).toEqual([[{ offset: '0' }], [{ offset: '0' }]]);
  expect(eventsMatching(phone, /impression_forum_group/)).toEqual([
    ['page_impression_forum_group', { group_id: '17', category_id: 3, page_source: 'home' }],
  ]);
});

// The loop tries three answers in turn: code 1, which stays silent, code 6019, which shows the
// error, and no fault, which joins.
test('joining by the bar and leaving by the menu; of the refusals only 6019 has a message', async () => {
  const phone = await openPage('/community/group/18');
  await phone.top().findByText('1 member');
  for (const fault of [{ innerRc: 1, message: 'No' }, { innerRc: 6019, message: 'No' }, null]) {
    phone.backend.fault(JOIN, fault);
    await phone.press('Join');
    await responded(phone);
  }
  expect(phone.top().queryByText('Join')).toBeNull();
  // The feed may have "More" buttons of its own. The title bar is rendered after the pager, so its
  // button is the last match.
  fireEvent.click(phone.top().getAllByLabelText('More').at(-1) as HTMLElement);
  await phone.press('Leave');
  await phone.top().findByText('Join');
  expect(phone.host.messages).toEqual([
    'Not allowed to join the group!',
    "You've joined the group!",
    "You've left the group!",
  ]);
  // The click is logged before the answer is known, hence three join events for one success.
  expect(eventsMatching(phone, /forum_group/)).toEqual([
    ['page_impression_forum_group', { group_id: '18', category_id: '0', page_source: '' }],
    ...Array(3).fill(['button_click_forum_group_join', { group_id: '18' }]),
    ['button_click_forum_group_leave', { group_id: '18' }],
  ]);
});

test("a failed first page ends the header's spinner, and the feed's retry fills the header", async () => {
  const phone = await startPhone();
  phone.backend.fault(HOT, { innerRc: 1, message: 'No' });
  await phone.open(PAGE);
  await responded(phone);
  expect(phone.top().queryByLabelText('Loading')).toBeNull();
  // The menu has no record to work with here, so the press must not bring up a prompt.
  fireEvent.click(phone.top().getByLabelText('More'));
  await responded(phone);
  expect(phone.host.prompts).toEqual([]);
  phone.backend.fault(HOT, null);
  // Holding the response keeps the page loading long enough to count two spinners, the header's
  // and the feed's.
  const release = phone.backend.hold(HOT);
  await phone.press('Try again!');
  expect(phone.top().getAllByLabelText('Loading')).toHaveLength(2);
  release();
  await phone.top().findByText('27,655 members');
});

test('on Android the create button starts topics in the loaded group, and the back key closes it first', async () => {
  const phone = await openPage(PAGE, { phone: 'android' });
  await phone.top().findByText('27,655 members');
  const { PageNav } = await import('#native-modules/PageNav.ts');
  const vlogs: unknown[] = [];
  // Replaces the native call by a recorder; the record it receives must be the loaded one, with
  // the number 17 as its id.
  PageNav.createVideoTopic = (...call) => void vlogs.push(call) as never;
  const opened = recordNavigation(phone.host);
  const expand = () => fireEvent.click(phone.top().getByLabelText('Create'));
  expand();
  await phone.press('Share a Vlog');
  expect(vlogs).toMatchObject([[{ id: 17 }, 'group']]);
  expand();
  // The first press of the back key collapses the button and the page stays; the second dismisses
  // the page.
  await phone.pressBack();
  expect(opened).toEqual([]);
  await phone.pressBack();
  await waitFor(() => expect(opened).toEqual([['dismiss']]));
});
