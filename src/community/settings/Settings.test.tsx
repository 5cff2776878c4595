/*
 * Drives the settings page, the list of muted users and the bookmarks through a simulated phone
 * with a fake backend. The tests press rows by their text, then check the toasts, the opened
 * pages, the logged events and the requests. Tests of the settings page itself start from
 * openSettings, which expects all three age ranges to be ticked, so a test that saves another
 * choice has to undo it.
 */
import { fireEvent, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import {
  eventsMatching,
  openPage,
  type Phone,
  pageClosed,
  postsOf,
  pushPage,
  queriesTo,
  recordNavigation,
  responded,
  startPhone,
} from '../../../host/testing.tsx';

const PAGE = '/community/settings';
const BLOCKED = 'GET /forum/users/blocked';

/**
 * Reads the texts of the ticked rows in screen order, which says nothing of the order in which
 * they were ticked.
 */
const ticked = (phone: Phone) =>
  phone
    .top()
    .queryAllByRole('checkbox', { checked: true })
    .map((row) => row.textContent);
async function openSettings() {
  const phone = await pushPage(PAGE);
  // The saved filter is loaded asynchronously after mounting, so a press before this point could
  // be overwritten by the loaded codes.
  await waitFor(() => expect(ticked(phone)).toEqual(['13 - 18', '19 - 25', '26+']));
  return { phone, ...(await import('#utils/AgeFilter.ts')) };
}

test('an empty filter is not saved; the codes are saved in the order of ticking, and logged as their sum', async () => {
  const { phone, AgeFilter } = await openSettings();
  // The first three presses untick everything, so Save is refused. The last two tick 26 and then
  // 18, which gives [26, 18].
  for (const text of ['13 - 18', '19 - 25', '26+', 'Save', '26+', '13 - 18']) await phone.press(text);
  expect(phone.host.messages).toEqual(['Age filters can not be empty.']);
  // The refused save has left the stored codes as they were.
  expect(await AgeFilter.getAgeFilter()).toEqual([18, 25, 26]);
  await phone.press('Save');
  await pageClosed(phone);
  expect(await AgeFilter.getAgeFilter()).toEqual([26, 18]);
  // Five presses on age rows log five clicks. The refused save logs nothing, and the accepted one
  // logs 26 + 18 = 44.
  expect(eventsMatching(phone, /forum_settings/)).toEqual([
    ['page_impression_forum_settings', {}],
    ...Array(5).fill(['button_click_forum_settings_age_filter', {}]),
    ['button_click_forum_settings_age_filter_save', { selected_indexes: 44 }],
  ]);
  // Leaves no [26, 18] behind for later tests, whose openSettings waits for three ticked ranges.
  await AgeFilter.saveAgeFilters([]);
});

test('a failed save stays open and says so', async () => {
  const { phone, AgeFilter } = await openSettings();
  // The spy works because the page looks the method up on the shared AgeFilter object at the time
  // of the call.
  vi.spyOn(AgeFilter, 'saveAgeFilters').mockRejectedValue(new Error('The disk is full'));
  await phone.press('Save');
  expect(phone.host.messages).toEqual(['An error occurred. Please wait a few moments and try again.']);
  expect(phone.host.containers).toHaveLength(2);
});

test("the rows open the user's lists, and the build line shows and hides", async () => {
  const { phone } = await openSettings();
  const opened = recordNavigation(phone.host);
  for (const text of ['My groups', 'My followers', 'My followings']) await phone.press(text);
  // Cuts each recorded call down to its path and its parameters.
  expect(opened.map((call) => call.slice(1, 3))).toEqual(
    ['my_groups', 'user/101/followers', 'user/101/following'].map((path) => [
      `/community/${path}`,
      { pageSource: 'j6-settings-page' },
    ]),
  );
  // Opening the followers or the followings logs no click; the groups row does.
  expect(eventsMatching(phone, /click/)).toEqual([['button_click_forum_settings_my_groups', {}]]);
  fireEvent.click(phone.top().getByLabelText('Version'));
  await phone.press('v4.61.4@ (rn-osma-android@4.61.4-20220829094502)');
  expect(phone.top().queryByText(/4\.61/)).toBeNull();
});

test('the muted list starts from the handed-in users, and only a result of 1 changes a row and the count', async () => {
  const { phone } = await openSettings();
  await phone.top().findByText('1 User(s)');
  // Set after the settings have loaded their user. The list's own request now brings nobody, so
  // the row that is pressed next must come from the users handed over by the settings.
  phone.backend.fault(BLOCKED, 'empty');
  await phone.press('1 User(s)');
  phone.backend.fault('POST /forum/user/:uid/unblock', 'empty');
  await phone.press('Blocked');
  await responded(phone);
  // The empty answer to the unblock request is no success, so the count stays at 1.
  phone.screen.getByText('1 User(s)');
  phone.backend.fault('POST /forum/user/:uid/unblock', null);
  await phone.press('Blocked');
  await phone.screen.findByText('0 User(s)');
  await phone.press('Block');
  await phone.screen.findByText('1 User(s)');
  // The first unblock is the one that had no effect; it was still sent.
  expect(postsOf(phone).map(([path]) => path)).toEqual(
    ['unblock', 'unblock', 'block'].map((what) => `/forum/user/109/${what}`),
  );

  // A failed reload must keep the users that are already in the store instead of emptying the
  // list.
  phone.backend.fault(BLOCKED, { innerRc: 1, message: 'No' });
  await phone.open(PAGE);
  await responded(phone);
  phone.top().getByText('1 User(s)');
});

test('everybody on the list of muted users is blocked, whatever the marks of a user say', async () => {
  const phone = await startPhone();
  // Taken before the replacement below, which would otherwise call itself without end.
  const { fetch } = phone.backend;
  phone.backend.fetch = async (input, init) => {
    const text = await (await fetch(input, init)).text();
    return new Response(text.replaceAll('"blocked_by_viewer":true', '"blocked_by_viewer":false'));
  };
  await phone.open('/community/blocked_users');
  await phone.top().findByText('Blocked');
});

test('a link cannot set the muted users or their callbacks', async () => {
  // Link parameters arrive as text. If the page used "x" as its users or as a callback, the row
  // would be missing or the press would fail.
  const phone = await openPage('/community/blocked_users?users=x&unblock_user=x');
  await phone.press('Blocked');
  await phone.top().findByText('Block');
  expect(phone.host.messages).toEqual([]);
});

test('bookmarks are a feed without create buttons', async () => {
  const phone = await startPhone();
  const { community } = phone.backend;
  const [{ title = '' } = {}] = community.topics.of(community.marks.targets(101, 'bookmark topic'));
  await phone.open('/community/bookmarks');
  await phone.top().findAllByText(title);
  // The offset is compared as text because it is read back from the query string.
  expect(queriesTo(phone, 'GET /forum/topic/bookmarked')[0]).toEqual({ offset: '0' });
  expect(phone.top().queryByText('Poll')).toBeNull();
});
