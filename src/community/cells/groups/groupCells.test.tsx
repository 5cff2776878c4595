/*
 * Renders the group cells in a test phone and checks what a press leaves behind: logged clicks,
 * POST requests, toasts and opened pages. Every test goes through show(), which opens the cells
 * and returns the phone with readers for these records. clicks() and posts() filter the records
 * anew at each call, so they can be read after any step, while opened is one list that grows as
 * pages open. Refusals are set up through the phone's backend before the press that meets them.
 */
import { fireEvent } from '@testing-library/react';
import type { ReactElement } from 'react';
import { expect, test, vi } from 'vitest';
import { eventsMatching, openCell, recordNavigation, responded } from '../../../../host/testing.tsx';

/**
 * The number in members decides between singular and plural, while members_display is the text
 * that is shown, hence '1 member' below.
 */
const group = { id: 12, name: 'Naps', members: 1, members_display: '1', category_id: 3 };

async function show(render: (cells: typeof import('#community/cells/CommunityCells.ts')) => ReactElement) {
  const phone = await openCell(async () => render(await import('#community/cells/CommunityCells.ts')));
  // Keeps events whose names start with "button" and shortens them: button_click_forum_group_enter
  // becomes group_enter.
  const clicks = () =>
    eventsMatching(phone, /^button/).map(([name, params]) => [name.replace('button_click_forum_', ''), params]);
  const posts = () => phone.backend.requests.filter(({ method }) => method === 'POST').map(({ endpoint }) => endpoint);
  return { ...phone, clicks, posts, opened: recordNavigation(phone.host) };
}

test.each([
  [
    'featured',
    ['featured_group_join', { group_id: 12, type: 'featured' }],
    ['group_enter', { group_id: 12, type: 'featured' }],
  ],
  [
    'recommend',
    ['recommended_groups_join_on_list', { group_id: 12 }],
    ['group_enter', { group_id: 12, type: 'recommend' }],
  ],
  ['search_group', ['group_join', { group_id: 12, type: 'search_group' }], ['click_search_result', { group_id: 12 }]],
])('a row of the list %s joins once for a double tap, leaves, and opens the group', async (env, join, enter) => {
  const row = await show(({ SearchGroupCell }) => <SearchGroupCell group={group} logCtx={{ env }} />);
  // Both clicks are fired without waiting in between, so the second comes before the first join is
  // answered. One join event and one subscribe request are expected for the two.
  fireEvent.click(row.top().getByText('Join'));
  fireEvent.click(row.top().getByText('Join'));
  await row.press('Joined');
  await row.top().findByText('Join');
  await row.press('1 member');
  // Leaving sends a request and shows a toast but logs no click, so only the join and the visit
  // are listed.
  expect(row.clicks()).toEqual([join, enter]);
  expect(row.posts()).toEqual(['POST /forum/group/:group_id/subscribe', 'POST /forum/group/:group_id/unsubscribe']);
  expect(row.host.messages).toEqual(['Joined!', 'Unsubscribed!']);
  expect(row.opened.map(([, url]) => url)).toEqual(['/community/group/12']);
});

test('a refused join changes nothing; a row of an interest cannot be left', async () => {
  const row = await show(({ GroupDetailCell }) => <GroupDetailCell group={group} />);
  row.backend.fault('POST /forum/group/:group_id/subscribe', { innerRc: 1, message: 'No' });
  await row.press('Join');
  // The refusal still has status 200; innerRc is what marks it as failed. Without this wait the
  // toast list would be empty simply because no answer had come yet.
  await vi.waitFor(() => expect(row.backend.requests.at(-1)?.status).toBe(200));
  expect(row.host.messages).toEqual([]);
  row.backend.fault('POST /forum/group/:group_id/subscribe', null);
  await row.press('Join');
  await row.press('Joined');
  // One request belongs to the refused join and one to the accepted join. The press on "Joined"
  // adds none, so this row does not leave the group.
  expect(row.posts()).toEqual(Array(2).fill('POST /forum/group/:group_id/subscribe'));
  // The refused attempt is logged like the successful one.
  expect(row.clicks()).toEqual(Array(2).fill(['browse_groups_join', { group_id: 12 }]));
  expect(row.opened).toEqual([]);
  await row.press('Naps');
  expect(row.clicks().at(-1)).toEqual(['browse_groups_view', { group_id: 12 }]);
});

test('the strip shows eight cards, which follow a join made elsewhere and report a press', async () => {
  // The ids run from 12 to 21, so "Group 0" shares id 12 with the single cell rendered above the
  // strip.
  const groups = Array.from({ length: 10 }, (_, at) => ({ ...group, id: 12 + at, name: `Group ${at}` }));
  const strip = await show(({ GroupsCell, GroupCell }) => (
    <>
      <GroupCell group={group} />
      <GroupsCell groups={groups} logCtx={{ pageSource: 'hot' }} />
    </>
  ));
  strip.top().getByText('RECOMMENDED GROUPS');
  expect(strip.top().queryByText('See more')).toBeNull();
  expect(strip.top().getAllByText(/^Group \d/)).toHaveLength(8);
  fireEvent.click(strip.top().getAllByText('Join')[0] as HTMLElement);
  await strip.top().findByText('Joined');
  // The join was pressed on the cell above, yet the card with the same id has changed too: seven
  // of the eight cards still say "Join".
  expect(strip.top().getAllByText('Join')).toHaveLength(7);

  // Pins the clock, so both taps carry the same time however slowly the test runs. They must log
  // one visit, not two.
  vi.setSystemTime(Date.now());
  for (let tap = 0; tap < 2; tap++) fireEvent.click(strip.top().getByText('Group 1'));
  expect(strip.clicks()).toEqual([
    ['group_join_featured_group', { group_id: 12 }],
    ['recommended_groups_enter', { group_id: 13 }],
  ]);
  expect(strip.opened[0]?.[2]).toMatchObject({ logCtx: { pageSource: 'hot', groupId: 13, categoryId: 3 } });
  // The click report is a request of its own, so the answers are awaited before the last two POSTs
  // are compared.
  await responded(strip);
  expect(strip.posts().slice(-2)).toEqual([expect.stringMatching(/subscribe$/), 'POST /forum/recommend_group/click']);
});

test('a card joins and leaves in place, and "See more" opens the recommended groups', async () => {
  const strip = await show(({ GroupsCell }) => <GroupsCell groups={[group]} hasmore />);
  await strip.press('Join');
  await strip.press('Joined');
  await strip.top().findByText('Join');
  await strip.press('See more');
  expect(strip.clicks()).toEqual([
    ['recommended_groups_join_on_feed', { group_id: 12 }],
    ['recommended_groups_see_more', {}],
  ]);
  expect(strip.opened).toMatchObject([['showURL', '/community/recommend_groups', { pageSource: 'cell-page' }, {}]]);
});

test('a row of the group picker hands back its group and category, and opens nothing', async () => {
  const onGroupSelected = vi.fn();
  const row = await show(({ SelectorGroupCell }) => (
    <SelectorGroupCell group={group} category="Sleep" onGroupSelected={onGroupSelected} />
  ));
  await row.press('Naps');
  expect([onGroupSelected.mock.calls, row.opened]).toEqual([[[group, 'Sleep']], []]);
});

test('the contributors strip takes the first three entries, without those whose topic is missing', async () => {
  // Topic 2 is absent from the map although the graph names it. The first three entries are 1, 2
  // and 3, and dropping 2 leaves Topics 1 and 3; Topic 4 does not move up to fill the gap.
  const topics = Object.fromEntries([1, 3, 4].map((id) => [id, { id, title: `Topic ${id}` }]));
  const data = { graph: [1, 2, 3, 4].map((topic) => ({ topic })), map: { topics } };
  const strip = await show(({ TopContributorCell }) => <TopContributorCell title="Top" data={data} />);
  expect(strip.screen.container.textContent).toBe('TopSee moreTopic 1Topic 3');
  await strip.press('See more');
  expect(strip.host.published.at(-1)).toEqual({ name: 'GOTO_FOLLOWING_TAB', data: {} });
});

test('a row of the group picker hands back its group and category, and leaves the selection to its owner', async () => {
  const onGroupSelected = vi.fn();
  const rows = await show(({ SelectorGroupCell }) => (
    <>
      <SelectorGroupCell group={group} category="JOINED" onGroupSelected={onGroupSelected} />
      <SelectorGroupCell group={{ id: 13, name: 'Soups' }} selected />
    </>
  ));
  await rows.press('Naps');
  await rows.press('Soups');
  // The second row has no callback, so pressing it must simply do nothing.
  expect(onGroupSelected.mock.calls).toEqual([[group, 'JOINED']]);
  // Naps stays unchecked after its press, because the checked state comes from the selected prop,
  // which its owner has not changed.
  rows.top().getByRole('radio', { name: /Naps/, checked: false });
  rows.top().getByRole('radio', { name: /Soups/, checked: true });
  expect([rows.clicks(), rows.posts(), rows.opened]).toEqual([[], [], []]);
});
