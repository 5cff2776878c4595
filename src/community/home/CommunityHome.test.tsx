/*
 * Tests the community's home page: its row of tabs, their dots, the pager, the floating button,
 * the Groups tab and what a new user meets. `openHome` prepares the back end and the storage,
 * opens the page and returns the phone with helpers that read the state afresh at each call. The
 * tests then act by tap, swipe, back key or bus event, and compare tabs, requests, logged events
 * and navigation.
 */
import { act, fireEvent, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import type { HostSettings } from '../../../host/modules/StandInHost.ts';
import { type Phone, recordNavigation, scrollListToEnd, startPhone } from '../../../host/testing.tsx';

/** Maya's home, with only the rules left as a topic: rows are not what these tests are about. */
async function openHome(settings: Partial<HostSettings> = {}, prepare?: (phone: Phone) => void) {
  const phone = await startPhone(settings);
  // Has to happen before the page opens, or the feeds would already have loaded the other topics.
  const { topics } = phone.backend.community;
  for (const id of topics.keys()) if (id !== '149741') topics.delete(id);
  // Marks the welcome popup as already shown to user 101, so that it does not come up in tests
  // about other things.
  localStorage.setItem('kPopUpShownForUser-101-welcome', 'shown');
  const opened = recordNavigation(phone.host);
  // Runs after the defaults above and before the page opens, so a test can undo them, for example
  // by clearing the storage.
  prepare?.(phone);
  await phone.open('/community');
  await phone.top().findByText('FEEDING FRIENDS');
  const { reduxStore } = await import('#app/store.ts');
  const tabs = (selector = '') =>
    [...phone.screen.container.querySelectorAll(`[role="tab"]${selector}`)].map((tab) => tab.textContent);
  return {
    ...phone,
    opened,
    tabs,
    // Undefined while no tab is selected.
    selected: () => tabs('[aria-selected="true"]')[0],
    // Finds the dots first and goes up to the tab around each. A dot outside a tab adds nothing,
    // since `flatMap` drops the empty array.
    dotted: () =>
      phone
        .top()
        .queryAllByTestId('red-dot')
        .flatMap((dot) => dot.closest('[role="tab"]')?.textContent ?? []),
    clicks: () =>
      phone.eventsNamed('button_click_forum_navbar_tab').map(({ tab_name, group_id }) => [tab_name, group_id]),
    visited: () => reduxStore.getState().recentlyVisitedGroups.map(({ id }) => id),
    // Counts by part of the path, so a short `path` also counts longer ones that contain it.
    asked: (path: string) => phone.backend.requests.filter((request) => request.path.includes(path)).length,
  };
}

test('opens on Hot; a tap logs its tab and clears its dot, a swipe does neither', async () => {
  const home = await openHome();
  expect(home.tabs()).toEqual([
    'GROUPS',
    'HOT',
    'NEW',
    'FOLLOWING',
    'FEEDING FRIENDS',
    'BUMPS OF SPRING',
    'TRYING TO CONCEIVE',
    'COMMUNITY RULES',
  ]);
  expect(home.dotted()).toEqual(['GROUPS', 'FOLLOWING']);
  // The Following feed must not be requested before its tab has been visited.
  expect(home.asked('/topic/following')).toBe(0);

  const pager = home.top().getByText('Browse groups by interests').closest('[class*="scrollSnapType"]') as Element;
  // The offset is 3 * 414 = 1242, three pages of 414 along, which is index 3 in the row above:
  // FOLLOWING.
  fireEvent.scroll(pager, { target: { scrollLeft: 3 * 414 } });
  await waitFor(() => expect(home.selected()).toBe('FOLLOWING'));
  await home.press('GROUPS');
  await home.press('BUMPS OF SPRING');
  // FOLLOWING was reached by the swipe and keeps its dot, whereas the tap on GROUPS cleared that
  // one.
  expect(home.dotted()).toEqual(['FOLLOWING']);
  // The bus event counts like a tap: it logs `following` and clears the dot that the swipe left.
  await home.publish('GOTO_FOLLOWING_TAB', {});
  await home.press('COMMUNITY RULES');
  expect(home.dotted()).toEqual([]);
  // The first entry comes from opening the page on Hot, without a tap. Tabs without a group log 0,
  // and the swipe is missing from the list.
  expect(home.clicks()).toEqual([
    ['hot', 0],
    ['groups', 0],
    ['Bumps of Spring', 14],
    ['following', 0],
    ['Community Rules', 0],
  ]);
  await waitFor(() => expect(home.asked('/topic/following')).toBe(2));
  expect(home.opened).toEqual([]);
});

test('feeds set and clear the dots of their tabs, and a second tap refreshes Hot or New', async () => {
  const home = await openHome();
  await home.publish('event_new_topics_available', { tabName: 'New' });
  // A group's feed is matched to its tab by the group: 14 puts the dot on BUMPS OF SPRING.
  await home.publish('event_new_topics_available', { groupId: '14', tabName: 'group-tab-14' });
  expect(home.dotted()).toEqual(['GROUPS', 'NEW', 'FOLLOWING', 'BUMPS OF SPRING']);
  await home.press('NEW');
  await home.press('NEW');
  // A second tap on another tab of the app must change nothing here. The one for `community`
  // further down selects Hot.
  await home.publish('event_retap_home_tab', { tab_name: 'inbox' });
  expect(home.selected()).toBe('NEW');
  await home.publish('event_retap_home_tab', { tab_name: 'community' });
  expect(home.selected()).toBe('HOT');
  // Two requests each: the first load and one refresh.
  await waitFor(() => expect([home.asked('/topic/hot'), home.asked('/topic/new')]).toEqual([2, 2]));
  expect(home.dotted()).toEqual(['GROUPS', 'FOLLOWING', 'BUMPS OF SPRING']);
});

test('keeps its page when tabs come or go, and passes the selection on when its own group is left', async () => {
  const home = await openHome();
  const { joinGroup, leaveGroup } = await import('#api/groups.ts');
  await home.press('BUMPS OF SPRING');
  // Waits until the visits have settled, so that the copy taken next can be compared after the
  // join.
  await waitFor(() => expect(home.visited()).toHaveLength(3));
  const visited = home.visited();

  // The new group's tab is inserted further left, which moves BUMPS OF SPRING from index 5 to 6.
  // The selection has to follow the group and not the index, without loading its feed again or
  // counting a visit.
  await act(() => joinGroup(20));
  expect([home.selected(), home.tabs().indexOf('BUMPS OF SPRING')]).toEqual(['BUMPS OF SPRING', 6]);
  expect([home.asked('/group/14/topics'), home.visited()]).toEqual([1, visited]);
  await act(() => leaveGroup(14));
  // Its own tab is gone, so the selection passes to the one that followed it.
  expect(home.selected()).toBe('TRYING TO CONCEIVE');
  // The two are the opening on Hot and the tap; a selection that moves by itself is not logged as
  // a click.
  expect(home.clicks()).toHaveLength(2);
});

test('on Android the floating button creates in the selected group, and the back key collapses it first', async () => {
  const home = await openHome({ phone: 'android' });
  expect(home.top().queryByText('Poll')).toBeNull();
  await home.press('BUMPS OF SPRING');
  fireEvent.click(home.top().getByLabelText('Create'));
  // The back key folds the opened button away, and nothing may reach the host yet.
  await home.pressBack();
  expect([home.top().queryByText('Create a Post'), home.opened]).toEqual([null, []]);

  fireEvent.click(home.top().getByLabelText('Create'));
  await home.press('Create a Post');
  const params = { tab_name: 'group', group_id: 14, rn_version: expect.any(String) };
  // Two equal events, because the button was opened twice, while an entry was chosen once.
  expect(home.eventsNamed('button_click_forum_action_button')).toEqual([params, params]);
  expect(home.eventsNamed('button_click_forum_create_post')).toEqual([params]);
  // Choosing an entry has already collapsed the button, so this single press dismisses the page.
  await home.pressBack();
  expect(home.opened.map(([operation, url]) => [operation, url])).toEqual([
    ['showURL', '/community/topic/create'],
    ['dismiss', undefined],
  ]);
});

test('a new user is asked for her interests once, and gets the popup of the server', async () => {
  // Clearing the storage removes the mark that `openHome` sets, which makes the user a new one.
  const home = await openHome({}, () => localStorage.clear());
  await home.top().findByText('Browse groups');
  await home.open('/community');
  await home.top().findByText('Browse groups');
  // `toMatchObject` also compares the length of an array, so two visits must have led to exactly
  // one opening of the onboarding.
  expect(home.opened.map(([, url, props]) => [url, props])).toMatchObject([
    ['/community/onboarding', { allowMultipleSelect: true, includeSupport: 0, pageSource: 'community-home-page' }],
  ]);
  expect(localStorage.getItem('EnterForumCount-101')).toBe('2');
});

test('a section of the Groups tab logs its link and opens it, unless the link fails the check', async () => {
  const home = await openHome();
  const { reduxStore } = await import('#app/store.ts');
  const { getDiscoverPageSuccess } = await import('#app/slices/homeGroup.ts');
  await home.top().findByText('FEATURED GROUPS');
  const groups = [{ id: 90, name: 'Naps' }];
  const interestsSections = [
    { title: 'featured', groups },
    { title: 'Sleep', groups, show_all_link: '/community/debug', show_all_title: 'All about sleep' },
  ];
  // Puts the sections into the store directly, which allows a link that the check turns down.
  act(() => void reduxStore.dispatch(getDiscoverPageSuccess({ featured: groups, hot: [], interestsSections })));
  expect(home.top().getAllByText('FEATURED GROUPS')).toHaveLength(2);

  await home.press('All about sleep');
  fireEvent.click(home.top().getAllByText('See all')[0] as HTMLElement);
  // The link to `/community/debug` is missing from what was opened, although the tap on it is
  // logged below as `Sleep`.
  expect(home.opened).toMatchObject([
    ['showURL', '/community/featured_groups', { interest: { name: 'featured' } }, {}],
  ]);
  expect(home.eventsNamed('button_click_forum_featured_group_see_all').map(({ type }) => type)).toEqual([
    'Sleep',
    'featured',
  ]);
  // The new data in the store must not log the impressions a second time.
  expect(home.eventsNamed('page_impression_forum_navbar_tab_groups')).toHaveLength(1);
  expect(home.eventsNamed('page_impression_forum_new_topics')).toHaveLength(1);
});

test('a bookmark shows once the back end has it', async () => {
  const home = await openHome();
  const star = () => home.top().getAllByLabelText('Bookmark')[0] as HTMLElement;
  fireEvent.click(star());
  // Directly after the tap the star is still unmarked; it changes once the request has succeeded,
  // not in advance.
  expect(star().getAttribute('aria-selected')).toBe('false');
  await waitFor(() => expect(star().getAttribute('aria-selected')).toBe('true'));
  expect(home.eventsNamed('button_click_forum_bookmark_group')).toMatchObject([{ group_id: 16 }]);
});

test('the sheet of top contributors stays up on the back key', async () => {
  const home = await openHome({ phone: 'android' });
  await home.press('FOLLOWING');
  // The list has to be scrolled to its end before "See more" is looked for.
  await scrollListToEnd(await home.top().findByText('You follow Nivo Team'));
  fireEvent.click((await home.top().findAllByText('See more'))[0] as HTMLElement);
  await home.top().findByText('Top Contributors');
  // With the sheet up, the back key must not leave the page either; the sheet goes away by its
  // "Close" button.
  await home.pressBack();
  expect(home.opened).toEqual([]);
  fireEvent.click(home.top().getByLabelText('Close'));
  await waitFor(() => expect(home.top().queryByText('Top Contributors')).toBeNull());
});
