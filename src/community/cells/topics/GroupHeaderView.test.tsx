/*
 * Checks the line above a topic: which menu each kind of viewer gets, and what joining, hiding,
 * reporting, dismissing and deleting do to the store, the event bus and the log. showHeader
 * renders the header and adds openMenu, which presses "More" and reads the titles of the native
 * dialog. The actions are then chosen by pressing those titles, so the tests follow the same path
 * as a viewer, confirmations included.
 */
import { act, fireEvent } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import type { TopicRecord } from '#api/records.ts';
import { Flag } from '#utils/recordValues.ts';
import { eventsOf, openCell, publishedAs, recordNavigation } from '../../../../host/testing.tsx';

const group = { id: 11, name: 'First Trimester' };
const topic: TopicRecord = { id: 7, user_id: 102, group_id: 11, group };
/**
 * Membership is set on the topic's own group record, because that is where the header reads
 * subscribed from.
 */
const joined = { ...topic, group: { ...group, subscribed: 1 as const } };
/**
 * 101 is the viewer, so a topic spread with this is her own, while the plain topic belongs to user
 * 102.
 */
const own = { user_id: 101 };

const feed = { keepsMenu: true };

/** Renders the header for Maya (101). */
async function showHeader(shown: TopicRecord, props: typeof feed | object = {}) {
  const phone = await openCell(async () => {
    const { GroupHeaderView } = await import('./GroupHeaderView.tsx');
    const logCtx = { tabName: 'hot' };
    // A contest topic is shown without a group, which is why its menu below has no entry for
    // hiding one.
    const header = { topic: shown, group: shown.contest ? null : group, logCtx };
    return <GroupHeaderView {...header} {...props} />;
  });
  // Without a "More" button nothing is clicked, and if no dialog was opened before, the result is
  // undefined. The table uses that for a member outside a feed, who has no menu.
  const openMenu = () => {
    const more = phone.top().queryByLabelText('More');
    if (more) fireEvent.click(more);
    return phone.host.prompts.at(-1)?.buttons.map(({ title }) => title);
  };
  return { ...phone, openMenu };
}

const HIDE = ['Hide this post', 'Report this post'];
const HIDE_GROUP = "Don't show topics from this group";

test.each([
  { who: 'a reader who has not joined', topic, menu: [...HIDE, HIDE_GROUP] },
  { who: 'a member of the group', topic: joined, menu: undefined },
  { who: 'a member of the group, in a feed', topic: joined, props: feed, menu: HIDE },
  { who: 'the writer', topic: { ...topic, ...own }, menu: ['Delete this post'] },
  { who: 'the writer and member', topic: { ...joined, ...own }, menu: ['Delete this post'] },
  { who: 'anybody, of a contest', topic: { ...joined, flags: Flag.Video, contest: { name: 'Dance' } }, menu: HIDE },
])('the menu of $who offers $menu', async ({ topic: shown, props, menu }) => {
  const header = await showHeader(shown, props);
  expect(header.openMenu()).toEqual(menu);
});

test('joining the group removes the join button and the offer to hide it', async () => {
  // The leading "FI" comes from the group picture, which has no image here.
  const header = await showHeader({ ...topic, flags: Flag.Promotion }, feed);
  expect(header.screen.container.textContent).toBe('FIFirst TrimesterSponsoredJoin');
  header.backend.fault('POST /forum/group/:id/subscribe', { innerRc: 1, message: 'No' });
  await header.press('Join');
  // The request must have been sent before the empty toast list can say anything about a refusal.
  await vi.waitFor(() => expect(header.backend.requests).toHaveLength(1));
  expect(header.host.messages).toEqual([]);
  header.backend.fault('POST /forum/group/:id/subscribe', null);
  await header.press('Join');
  // The topic passed in still lacks subscribed; the button goes because the header hears the
  // published membership change.
  await vi.waitFor(() => expect(header.top().queryByText('Join')).toBeNull());
  expect(header.host.messages).toEqual(["You've joined the group!"]);
  expect(header.host.published.at(-1)).toEqual({ name: 'GROUP_INFO_UPDATED', data: { id: 11, subscribed: true } });
  // The feed props keep the menu after joining, so what is tested is the missing entry and not a
  // missing menu.
  expect(header.openMenu()).toEqual(HIDE);
});

test('a hidden and a reported topic are hidden everywhere, and other pages hear of a dismissed group', async () => {
  const header = await showHeader(topic);
  const { reduxStore } = await import('#app/store.ts');
  const { unhideTopic } = await import('#app/slices/hiddenTopics.ts');
  const hidden = () => reduxStore.getState().hiddenTopics;
  header.backend.fault('POST /forum/topic/:id/flag', { innerRc: 0 });
  // Presses the titles one after another, through the menu and each dialog that follows it.
  const choose = async (...titles: string[]) => {
    header.openMenu();
    for (const title of titles) await header.press(title);
  };
  await choose('Hide this post', 'Yes, hide it.');
  expect(hidden()).toEqual([7]);
  // Takes the topic out of the hidden list again; otherwise the check after the report would pass
  // on the earlier entry.
  act(() => void reduxStore.dispatch(unhideTopic(7)));
  await choose('Report this post', 'Wrong group', 'Flag');
  await vi.waitFor(() => expect(hidden()).toEqual([7]));
  // The report dialog has to be gone before the menu is opened for the next choice.
  await vi.waitFor(() => expect(header.top().queryByText('Flag')).toBeNull());
  await choose(HIDE_GROUP, 'Yes');
  await vi.waitFor(() => expect(publishedAs(header, 'GROUP_DISMISSED')).toEqual([{ id: 11 }]));

  const logged = eventsOf(header);
  // The list is exact: dismissing the group adds no event to it.
  expect(logged).toEqual([
    ['button_click_forum_topic_hide_on_feed', { topic_id: 7 }],
    ['button_click_forum_topic_hide_yes_on_feed', { topic_id: 7 }],
    ['button_click_forum_topic_topic_report', { topic_id: 7, group_id: 11 }],
  ]);
});

test('a deletion is published to every page, a failed one is not', async () => {
  const header = await showHeader({ ...topic, ...own });
  const remove = async () => {
    header.openMenu();
    await header.press('Delete this post');
    expect(header.host.prompts.at(-1)?.title).toBe('Are you sure you want to delete this topic?');
    await header.press('OK');
  };
  const ENDPOINT = 'POST /forum/topic/:id/remove';
  header.backend.fault(ENDPOINT, { innerRc: 1, message: 'This is somebody else’s post.' });
  await remove();
  // The server's own message is shown when it refuses the deletion.
  await vi.waitFor(() => expect(header.host.messages).toEqual(['This is somebody else’s post.']));
  const deleted = () => header.host.published.filter(({ name }) => name === 'TOPIC_DELETED');
  expect(deleted()).toEqual([]);
  header.backend.fault(ENDPOINT, { innerRc: 0 });
  await remove();
  // The whole topic record is published, not just its id.
  await vi.waitFor(() => expect(deleted()).toEqual([{ name: 'TOPIC_DELETED', data: { ...topic, ...own } }]));
  // Both events appear twice, as they are logged before the answer is known: once for the refused
  // deletion and once for the successful one.
  for (const name of ['button_click_forum_topic_delete_on_feed', 'button_click_forum_topic_delete_ok_on_feed']) {
    expect(header.eventsNamed(name)).toEqual(Array(2).fill({ topic_id: 7, rn_version: expect.any(String) }));
  }
});

test('a press on the line logs the visit and opens the group', async () => {
  const header = await showHeader(topic);
  const opened = recordNavigation(header.host);
  await header.press('First Trimester');
  expect(header.eventsNamed('button_click_forum_visit_group')).toEqual([
    { tab_name: 'hot', topic_id: 7, group_id: 11, rn_version: expect.any(String) },
  ]);
  expect(opened.map(([, url]) => url)).toEqual(['/community/group/11']);
});
