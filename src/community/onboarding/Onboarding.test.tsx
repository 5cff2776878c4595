/*
 * Drives the onboarding through rendered pages against a backend whose endpoints can be held or
 * made to fail. The tests press what a user would press, then compare the requests, toasts,
 * analytics events and open containers with what is expected. They cover the guided walk, double
 * presses, failures, skipping, and the same steps opened as pages of their own. Most requests are
 * settled with `responded` or `waitFor` before the assertions, since a press only starts them.
 */
import { fireEvent, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import {
  bodiesTo,
  eventsMatching,
  openPage,
  type Phone,
  pullToRefresh,
  queriesTo,
  recordNavigation,
  requestsTo,
  responded,
  startPhone,
} from '../../../host/testing.tsx';

const GROUPS = 'GET /forum/groups_by_interests';
const JOIN = 'POST /forum/group/bulk_subscribe';
const DEFAULTS = 'POST /forum/group/subscribe_default_groups';
const FOLLOW = 'POST /forum/user/bulk_follow';

/**
 * A successful subscription leaves this mark, by which the tests tell whether the onboarding
 * counts as completed.
 */
const isMarked = () => localStorage.getItem('PickYourInterests-130') !== null;
const doneEvents = ({ host }: Phone) => host.published.filter(({ name }) => name === 'event_onboarding_interests_done');
/** Presses a button of the current step; the others are hidden from the user. */
const pressButton = async (page: Phone, name: string) =>
  fireEvent.click(await page.top().findByRole('button', { name }));

/**
 * Leaves two containers, the cover and the onboarding above it, so closing the onboarding shows as
 * a count of one. It returns only once the preselected interest is checked; a "Next" before that
 * would find an empty choice.
 */
async function openOnboarding() {
  const page = await startPhone({ account: 'newcomer', phone: 'android' });
  await page.open('/cover');
  await page.open('/community/onboarding');
  await page.top().findByRole('checkbox', { name: 'Pregnancy', checked: true });
  return page;
}

/**
 * Waits for the responses, so that the requests set off by the step are recorded when a test reads
 * them.
 */
async function next(page: Phone) {
  await pressButton(page, 'Next');
  await responded(page);
}

test('the home leads a new member through interests, groups and people', async () => {
  const page = await openPage('/community', { account: 'newcomer' });
  // The home opens the onboarding by itself, as a second container above its own.
  await waitFor(() => expect(page.host.containers).toHaveLength(2));
  await page.press('Life with a baby');
  // The '0' comes from `Onboarding`, which passes `includeSupport={0}`; `Interests` alone would
  // send 1.
  expect(queriesTo(page, 'GET /forum/user/interests')).toEqual([{ sub_filter: '', include_support: '0' }]);
  await next(page);
  await page.press('First Trimester');
  await page.press('Birth Stories');
  await next(page);
  await page.top().findByText('+ Follow all');
  // Interest '2' was preselected and '3' added by the tap. Among the groups, 13 was taken out and
  // 15 appended, which leaves 16 in front of it.
  expect(bodiesTo(page, JOIN)).toEqual([{ group_ids: [16, 15], interests: ['2', '3'] }]);
  expect(isMarked()).toBe(true);
  expect(doneEvents(page)).toMatchObject([{ data: {} }]);

  await page.press('+ Follow all');
  await page.top().findByText('Done');
  await responded(page);
  await page.press('Done');
  expect(page.host.containers).toHaveLength(1);
  expect(page.host.messages).toEqual(['Joining...', 'Successfully joined the groups!', 'Following...', 'Followed!']);
  const events = page.host.events.filter(({ name }) => name.includes('onboarding'));
  // Each event is reduced to its name, the id it concerns and the direction of the toggle. The
  // interests impression is expected twice because `Onboarding` and `Interests` both log it when
  // they mount.
  expect(
    events.map(({ name, params: { item_id, group_id, is_unselect } }) =>
      [name, item_id ?? group_id, is_unselect].join(' ').trim(),
    ),
  ).toEqual([
    'page_impression_forum_onboarding_interests',
    'page_impression_forum_onboarding_interests',
    'button_click_forum_onboarding_interests_select 3 false',
    'button_click_forum_onboarding_interests_next',
    'page_impression_forum_onboarding_groups',
    'button_click_forum_onboarding_groups_select 13 true',
    'button_click_forum_onboarding_groups_select 15 false',
    'button_click_forum_onboarding_groups_done',
  ]);
});

test('a second "Next" during the slide does nothing, and going back loads the groups of the new choice', async () => {
  const page = await openOnboarding();
  const button = page.top().getByText('Next');
  fireEvent.click(button);
  // By now the current step is 1, so the guard in `stepProps` drops a press that comes from step
  // 0.
  fireEvent.click(button);
  await responded(page);
  expect(page.top().queryByText('Follow Top Contributors')).toBeNull();
  await page.pressBack();
  // After going back, the groups step stays mounted until the slide has ended. Only when it is
  // gone will the next visit mount it anew and load the groups of the new choice.
  await waitFor(() => expect(page.top().queryByText('Choose your groups')).toBeNull());
  await page.press('Cycle and body');
  await next(page);
  // Interest 2 alone at first, then 2 and 4 after "Cycle and body" was added.
  expect(queriesTo(page, GROUPS)).toEqual([{ interests_ids: '2' }, { interests_ids: '2,4' }]);
  expect(bodiesTo(page, JOIN)).toEqual([]);
});

test('"Next" waits for the groups; a failed subscription keeps the step, and an emptied choice leads on', async () => {
  const page = await openOnboarding();
  page.backend.fault(GROUPS, 'offline');
  await next(page);
  await page.top().findByText('Reload');
  expect(page.top().queryByRole('button', { name: 'Next' })).toBeNull();
  page.backend.fault(GROUPS, null);
  await page.press('Reload');
  // This is the only preselected group of interest 2, so the tap leaves an empty choice, seen
  // below as `group_ids: []`.
  await page.press('First Trimester');

  page.backend.fault(JOIN, { innerRc: 1 });
  // While the request hangs, the second "Next" must not send another one and the back press must
  // not leave the step.
  const release = page.backend.hold(JOIN);
  await pressButton(page, 'Next');
  await pressButton(page, 'Next');
  await page.pressBack();
  release();
  await waitFor(() => expect(page.host.messages).toHaveLength(1));
  expect(isMarked()).toBe(false);

  page.backend.fault(JOIN, null);
  await next(page);
  await page.screen.findByText('Follow Top Contributors');
  const empty = { group_ids: [], interests: ['2'] };
  // One call that failed and one retry; the ignored press would have made a third.
  expect(bodiesTo(page, JOIN)).toEqual([empty, empty]);
  // No "Joining..." appears, because that message is shown only when at least one group is chosen.
  expect(page.host.messages).toEqual(['Failed to join the groups, please try again later.']);
  expect(isMarked()).toBe(true);
  await page.pressBack();
  // The groups step stayed mounted beneath the last one, so its emptied choice is still there.
  await page.top().findByRole('checkbox', { name: /First Trimester/, checked: false });
});

test.each([true, false])(
  'skipping closes the page before the default groups are joined (success: %s)',
  async (succeeds) => {
    const page = await openOnboarding();
    await page.pressBack();
    await page.press('No, take me back');
    expect(page.host.containers).toHaveLength(2);
    // Holding the response separates the two moments: the container must be gone while the
    // subscription is still pending.
    const release = page.backend.hold(DEFAULTS);
    if (!succeeds) page.backend.fault(DEFAULTS, { innerRc: 1 });
    await page.pressBack();
    await page.press('Yes');
    expect(page.host.containers).toHaveLength(1);
    release();
    // Success ends the wait with the mark, failure with a second message, so one condition serves
    // both runs.
    await waitFor(() => expect(isMarked() || page.host.messages.length > 1).toBe(true));
    expect(page.host.messages).toEqual(succeeds ? ['Skipping...'] : ['Skipping...', 'Error, please try again...']);
    expect([isMarked(), doneEvents(page).length > 0]).toEqual([succeeds, succeeds]);
    // The question was asked twice: '0' logs the refusal and '1' the consent, each after its own
    // impression.
    expect(eventsMatching(page, /interests_skip/)).toEqual(
      ['0', '1'].flatMap((yes_button) => [
        ['page_impression_forum_onboarding_interests_skip', {}],
        ['button_click_forum_onboarding_interests_skip', { yes_button }],
      ]),
    );
  },
);

test('a home that was still loading when she joined her first groups shows them', async () => {
  const page = await startPhone({ account: 'newcomer', phone: 'android' });
  const feeds = ['GET /forum/group/discover', 'GET /forum/topic/hot'];
  // Only the first request to each feed is held, so a later one gets its answer at once.
  const releases = feeds.map((endpoint) => page.backend.hold(endpoint, { once: true }));
  await page.open('/community');
  await page.top().findByRole('button', { name: 'Next' });
  await page.pressBack();
  await page.press('Yes');
  await waitFor(() => expect(page.host.containers).toHaveLength(1));
  for (const release of releases) release();
  await responded(page);
  // Two requests for each feed: the one held from the start, and another that follows the
  // completed onboarding.
  expect(feeds.map((endpoint) => requestsTo(page, endpoint).length)).toEqual([2, 2]);
  await page.press('GROUPS');
  // The order matters: the joined group has to stand between the two headings, not merely
  // somewhere on the page.
  expect(page.screen.container.textContent).toMatch(/MY GROUPS.*Birth Stories.*FEATURED GROUPS/);
});

test('browsing selects nothing, and opens the groups of an interest', async () => {
  const page = await openPage('/community/interests');
  await page.top().findByText('Pregnancy');
  expect(page.top().queryByRole('checkbox')).toBeNull();
  expect(page.top().queryByText('Next')).toBeNull();
  await page.press('Pregnancy');
  await page.top().findByText('Birth Stories');
  expect(page.top().getByRole('heading').textContent).toBe('Pregnancy');
  await page.press('Birth Stories');
  // The interest is logged with the id of its record, the number 2, not with the string used for
  // navigation.
  expect(eventsMatching(page, /browse/)).toEqual([
    ['page_impression_forum_browse_interests', {}],
    ['button_click_forum_browse_interests_select', { item_id: 2 }],
    ['page_impression_forum_browse_groups', {}],
    ['button_click_forum_browse_groups_view', { group_id: 15 }],
  ]);
});

test('as pages of their own the steps open each other; a pull keeps the choice, and "See More" adds five groups', async () => {
  const page = await openPage('/community/interests', { props: { allowMultipleSelect: true } });
  // Moves every group to interest 3, so that a single interest has enough of them to need "See
  // More" twice.
  for (const group of page.backend.community.groups.all()) group.category_id = 3;
  // The two taps add '3' and take out the preselected '2'. The refresh must not bring '2' back,
  // and the later requests naming only '3' prove it.
  await page.press('Life with a baby');
  await page.press('Pregnancy');
  await pullToRefresh(page);
  await waitFor(() => expect(page.top().queryByLabelText('Refreshing')).toBeNull());
  await page.press('Next');
  // The count is checked before each press: 5, then 10. The second press shows the rest, after
  // which the button is gone.
  for (const count of [5, 10]) {
    expect(await page.top().findAllByRole('checkbox')).toHaveLength(count);
    await page.press('See More');
  }
  expect(page.top().queryByText('See More')).toBeNull();
  expect(eventsMatching(page, /see_more/)).toEqual(
    Array(2).fill(['button_click_forum_onboarding_groups_see_more', { item_id: '3' }]),
  );
  await page.press('Next');
  await page.screen.findByText('Follow Top Contributors');
  expect(bodiesTo(page, JOIN)).toEqual([{ group_ids: [11], interests: ['3'] }]);
  // Opened by itself, the groups page has its own messages instead of the "Joining..." of the
  // guided walk.
  expect(page.host.messages).toEqual(['Subscribing...', 'Subscribed!']);
});

test('"Follow all" names each stranger once and never the viewer, and can be tried again', async () => {
  const page = await startPhone();
  const { community } = page.backend;
  // Of these, 101 is the viewer and 122 is already followed, so neither may be named in the
  // request.
  const users = Object.fromEntries(
    [101, 120, 121, 122].map((id) => [id, { id, first_name: 'N', is_following: id === 122 }]),
  );
  const of = (...ids: number[]) => ({ group: 404, top_contributors: ids.map((user) => ({ user })) });
  // User 120 is in both groups, and 404 has no record in the map. What remains to follow is 120
  // and 121, each once.
  community.topContributors = () => ({ graph: [of(101, 120, 122), of(120, 121, 404)], map: { users } }) as never;
  page.backend.fault(FOLLOW, { innerRc: 1 });
  await page.open('/community/onboarding_follow');
  // Group 404 has no name in the map, so both sections fall back to the general title.
  expect(await page.top().findAllByText('Top Contributors')).toHaveLength(2);
  await page.press('+ Follow all');
  await waitFor(() => expect(page.host.messages).toEqual(['Following...', 'Failed, please try again.']));
  page.backend.fault(FOLLOW, null);
  await page.press('+ Follow all');
  const calls = recordNavigation(page.host);
  await page.press('Done');
  // The failed call changed nothing in the list, so the second attempt names the same people.
  expect(bodiesTo(page, FOLLOW)).toEqual([{ target_uids: [120, 121] }, { target_uids: [120, 121] }]);
  expect(calls).toEqual([['popOrDismiss']]);
});
