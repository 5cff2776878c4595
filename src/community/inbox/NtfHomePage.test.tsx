/*
 * Runs the inbox page against a simulated phone and back end, and checks it by what appears on
 * screen, which requests were sent and what reached the host. The helpers at the top turn the
 * recorded requests into short lists that the tests compare. Tests that need special data or
 * faults start the phone first, set them up and only then open the page.
 */
import { act, fireEvent, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import {
  openPage,
  type Phone,
  publishedAs,
  pullToRefresh,
  queriesTo,
  recordNavigation,
  requestsTo,
  scrollListToEnd,
  startPhone,
} from '../../../host/testing.tsx';

const LIST = 'GET /forum/user/notifications';
const READ = 'POST /forum/user/notifications/:ntf_id/read';
const GENERAL_ERROR = 'An error occurred. Please wait a few moments and try again.';

/**
 * The path '/forum/user/notifications/8004/read' splits into '', 'forum', 'user', 'notifications',
 * '8004' and 'read', so index 4 is the id.
 */
const reads = (phone: Phone) => requestsTo(phone, READ).map(({ path }) => path.split('/')[4]);
/**
 * The paging key of each list request, in the order sent; 0 marks a request for the first page.
 */
const keys = (page: Phone) => queriesTo(page, LIST).map(({ end_ntf_ts }) => Number(end_ntf_ts));
const rows = (page: Phone, title = 'New comment') => page.top().findAllByText(title);
const idle = (page: Phone) => waitFor(() => expect(page.top().queryByLabelText('Refreshing')).toBeNull());

test('a row is marked read once when it is opened, and one without a target once when it is shown', async () => {
  const page = await openPage('/notification');
  const [row] = await rows(page);
  // Nothing has been pressed yet, so this read comes from a row without a target that was merely
  // shown.
  await waitFor(() => expect(reads(page)).toEqual(['8004']));
  // Five notifications and the latest chat.
  expect(page.top().getAllByLabelText('Unread')).toHaveLength(6);

  const calls = recordNavigation(page.host);
  // This row has no target: the press adds no navigation, no click event and no read to the lists
  // checked below.
  fireEvent.click((await rows(page, 'Your fertile days begin'))[0] as Element);
  fireEvent.click(row as Element);
  // The second press opens the topic and logs the click again, but must not send a second read for
  // 8000.
  fireEvent.click(row as Element);
  const tap = expect.objectContaining({ text: 'New comment', category: 'New comment' });
  await waitFor(() => expect(page.eventsNamed('button_click_notification_content')).toEqual([tap, tap]));
  const topic = page.backend.community.topics.all().find(({ group_id }) => group_id);
  const opening = ['presentURL', `/community/topic/${topic?.id}`];
  expect(calls.map((call) => call.slice(0, 2))).toEqual([opening, opening]);
  expect(reads(page)).toEqual(['8004', '8000']);
  // Opening the row took away its dot, which brings 6 down to 5.
  expect(page.top().getAllByLabelText('Unread')).toHaveLength(5);
});

test('a target may be a page of the host', async () => {
  const page = await startPhone();
  const notifications = [{ id: 1, title: 'Log today', time_created: 1, url: 'nivo://log/today' }];
  // Each request now gets this same answer, whatever its endpoint.
  page.backend.fetch = async () => Response.json({ rc: 0, data: { data: { notifications } } });
  await page.open('/notification');
  await page.press('Log today');
  expect(page.host.opened).toEqual(['nivo://log/today']);
});

test('paging passes over hidden pages, and ends at the first empty one', async () => {
  const page = await startPhone();
  // Hides the ids 8000 to 8042, which leaves whole pages without a visible row.
  page.host.preferences.hidden_notifications = JSON.stringify(Array.from({ length: 43 }, (_, at) => 8000 + at));
  await page.open('/notification');
  await scrollListToEnd((await rows(page, 'Upvoted'))[0] as Element);
  await waitFor(() => expect(page.top().queryByLabelText('Loading')).toBeNull());
  expect(page.top().queryByText('New comment')).toBeNull();
  const asked = keys(page);
  // A repeated key would make the set smaller than the list, so this proves that no page was asked
  // for twice.
  expect(new Set(asked).size).toBe(asked.length);
  // The last answer has to be empty as the back end sent it. Paging that stopped at a page whose
  // rows were all hidden would fail here.
  expect(
    JSON.parse(page.backend.requests.findLast(({ endpoint }) => endpoint === LIST)?.received ?? '').data.data
      .notifications,
  ).toEqual([]);
});

test('the list shows also when the hidden notifications cannot be read', async () => {
  const page = await startPhone();
  // The replacement goes in before the page opens, so the first read of the preferences already
  // fails.
  Object.assign(page.host.modules.NativePreferences ?? {}, { getItem: () => Promise.reject(new Error('locked')) });
  await page.open('/notification');
  await rows(page);
  expect(page.host.messages).toEqual([]);
});

test('a failed load says so once and leaves no spinner; a pull retries it', async () => {
  const page = await startPhone();
  page.backend.fault(LIST, 'offline');
  await page.open('/notification');
  // Comparing the whole list also proves that the message came only once.
  await waitFor(() => expect(page.host.messages).toEqual([GENERAL_ERROR]));
  await idle(page);
  expect(page.top().queryByLabelText('Loading')).toBeNull();
  expect(page.top().queryByText('Notifications')).toBeNull();
  const refreshes = () => publishedAs(page, 'notification_list_refresh');
  // A failed load must not announce a refresh; the one after the pull does.
  expect(refreshes()).toEqual([]);

  page.backend.fault(LIST, null);
  await pullToRefresh(page);
  await page.top().findByText('Notifications');
  expect(refreshes()).toHaveLength(1);
});

test('only its own tab reloads the inbox, and not during another load', async () => {
  const page = await openPage('/notification');
  await rows(page);
  await idle(page);
  const firstPages = () => keys(page).filter((key) => key === 0);
  for (const event of ['event_retap_home_tab', 'event_switch_home_tab']) {
    const before = firstPages().length;
    await page.publish(event, { tab_name: 'community' });
    expect(page.top().queryByLabelText('Refreshing')).toBeNull();
    // Holding the answer keeps the load under way, so that the pull below falls in the middle of
    // it.
    const release = page.backend.hold(LIST);
    await page.publish(event, { tab_name: 'inbox' });
    await waitFor(() => expect(firstPages()).toHaveLength(before + 1));
    await pullToRefresh(page);
    release();
    await idle(page);
    // Still one more than before: the pull during the load was dropped, not queued.
    expect(firstPages()).toHaveLength(before + 1);
  }
});

test.each(['ios', 'android'] as const)('the chat header follows the host on %s', async (phone) => {
  const page = await openPage('/notification', { phone });
  await page.top().findByText('2');
  const chatWithUser = vi.spyOn(page.host.modules.ForumBridge, 'chatWithUser');
  await page.press('Farah');
  const farah = { id: '105', first_name: 'Farah', profile_image: '/pictures/face/105.svg' };
  // The iOS module takes the bare id, the Android one the whole user.
  expect(chatWithUser.mock.calls).toEqual([[phone === 'ios' ? '105' : farah]]);

  const lastMessage = { textPreview: 'Short', body: 'Long' };
  // The 98 unread messages join the 2 shown above. That makes 100, more than the badge's limit of
  // 99, so it reads '...'.
  const event = { changed: { firebaseID: 'u103', status: 3, unread: 98, timeModified: Date.now(), lastMessage } };
  // On iOS the event comes wrapped in `relationEvent`, on Android it comes bare.
  await page.publish('event_chat_v2_relation_received_new_event', phone === 'ios' ? { relationEvent: event } : event);
  // The row shows `textPreview` rather than `body`. The date lies outside this parent, so the text
  // is only name and preview.
  expect(page.top().getByText('Odile', { selector: '[dir]' }).parentElement?.textContent).toBe('OdileShort');
  await page.press('...');
  expect(page.host.opened.at(-1)).toBe('The chat');
  expect(page.eventsNamed('button_click_forum_contacts_list')).toMatchObject([{ page_source: 'in_app_notification' }]);
  // The chat event must not log a second impression.
  expect(page.eventsNamed('page_impression_notification')).toHaveLength(1);
});

test('Android’s chat feed ends also when the page closes before it has started', async () => {
  const page = await startPhone({ phone: 'android' });
  let start = (_id: number) => {};
  // Stands for the subscription that the host has already opened, although its id has not reached
  // the page yet.
  page.host.chatSubscriptions.add(7);
  page.host.modules.ForumBridge.subscribeChatRelationChange = () =>
    new Promise((resolve) => {
      // Keeps the resolver, so that the test decides when the subscription's id arrives.
      start = resolve;
    });
  await page.open('/notification');
  await rows(page);
  await act(async () => page.host.closeAll());
  // The id arrives only after the page has closed, and the feed must still be ended with it.
  await act(async () => start(7));
  expect(page.host.chatSubscriptions.size).toBe(0);
  expect(page.eventsNamed('page_impression_notification')).toEqual([]);
});

test('the rows on screen follow a change of appearance', async () => {
  const page = await openPage('/notification');
  const [title] = await rows(page);
  expect(getComputedStyle(title as Element).color).toBe('rgb(51, 51, 51)');
  await act(async () => page.host.setAppearance('dark'));
  // This is the element found before the change, so the row has to restyle in place and not be
  // replaced by a new one.
  expect(getComputedStyle(title as Element).color).toBe('rgb(255, 255, 255)');
});

test('a malformed record becomes a strip between the other rows', async () => {
  const page = await startPhone();
  // React throws on an object as a child, so the title `{}` breaks the first row while it renders.
  // The second must survive that.
  const notifications = [
    { id: 1, title: {}, time_created: 2 },
    { id: 2, title: 'Sound', time_created: 1 },
  ];
  page.backend.fetch = async () => Response.json({ rc: 0, data: { data: { notifications } } });
  await page.open('/notification');
  await page.top().findByText('Sound');
  expect(page.top().getAllByTestId('broken-row')).toHaveLength(1);
});
