/*
 * Drives the search page through a simulated phone and checks what a user sees, which requests
 * reach the backend and which events are logged. Responses can be held back, replaced or made to
 * fail, which lets the tests fix the order in which overlapping searches finish. The helpers
 * `asked` and `events` reduce the recorded traffic to short lists that are compared exactly, so an
 * extra request or event fails a test as well.
 */
import { act, fireEvent, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import {
  eventsMatching,
  loaded,
  openPage,
  type Phone,
  queriesTo,
  recordNavigation,
  responded,
  startPhone,
  submitText,
  typeText,
} from '../../../host/testing.tsx';

const PAGE = '/community/search';
const TOPICS = 'GET /forum/topic/search';
const GROUPS = 'GET /forum/group/search';

/**
 * Writes each request as keyword@offset, so 'e@5' is the page for "e" that starts at row 5. Spaces
 * in the keyword are kept and therefore compared.
 */
const asked = (phone: Phone, endpoint: string) =>
  queriesTo(phone, endpoint).map(({ keyword, offset }) => `${keyword}@${offset}`);
const events = (phone: Phone) => eventsMatching(phone, /search|create_group/);

test('trending and recent keywords search, and the recent ones can be cleared', async () => {
  const phone = await openPage(PAGE);
  await phone.top().findByText('Trending');
  expect(phone.top().queryByText(/No result|Search History/)).toBeNull();
  await phone.press('sleep');
  await phone.top().findByText(/The hospital bag list/);
  await submitText(phone, 'zzz ');
  await phone.top().findByText('No result');
  // Blank text is logged as a submission, but it sends no request and leaves no keyword in the
  // history.
  await submitText(phone, '  ');
  await phone.press('zzz');
  await loaded(phone);
  await phone.press('Clear');
  expect(phone.top().queryByText('Search History')).toBeNull();
  // The three requests are the trending press, the submitted text and the history press. The last
  // one repeats the trailing space, since the history stores the text untrimmed.
  expect(asked(phone, TOPICS)).toEqual(['sleep@0', 'zzz @0', 'zzz @0']);
  expect(events(phone)).toEqual([
    ['page_impression_forum_search', {}],
    ['button_click_fourm_search_trending_keyword', { keyword: 'sleep' }],
    ['button_click_forum_click_search', { keyword: 'zzz ' }],
    ['button_click_forum_click_search', { keyword: '  ' }],
    ['button_click_fourm_search_history_keyword', { keyword: 'zzz ' }],
  ]);
});

test('a pressed keyword replaces the typed text, and the search key repeats it', async () => {
  const phone = await openPage(PAGE);
  await submitText(phone, 'zzz');
  await phone.press('sleep');
  await phone.top().findByText(/The hospital bag list/);
  const box = phone.top().getByDisplayValue('sleep');
  // The text was set by the pill and not typed, so this proves that the search key submits what
  // the box now shows.
  fireEvent.keyDown(box, { key: 'Enter' });
  await loaded(phone);
  expect(asked(phone, TOPICS)).toEqual(['zzz@0', 'sleep@0', 'sleep@0']);
});

// Each row is a response of the search home and the topic requests that an empty submission then
// causes. Without a usable default keyword there are none; the number 2026 is searched as text.
test.each([
  [undefined, []],
  [{ trending: { 0: 'sleep' } }, []],
  [{ trending: [2027], default_keyword: 2026 }, ['2026@0']],
])('the configuration %o leaves the search open', async (data, searched) => {
  // The phone is started apart from opening the page, because the replaced `fetch` must be in
  // place before the page asks for its configuration.
  const phone = await startPhone();
  const { fetch } = phone.backend;
  // Requests other than the search home pass through to the original backend.
  phone.backend.fetch = async (input, init) =>
    String(input).includes('/search/home') ? Response.json({ rc: 0, data }) : fetch(input, init);
  await phone.open(PAGE);
  await responded(phone);
  await submitText(phone, '');
  await loaded(phone);
  expect(asked(phone, TOPICS)).toEqual(searched);
});

test('an empty box searches the default keyword', async () => {
  const phone = await openPage(PAGE);
  await phone.top().findByPlaceholderText('hospital bag');
  await submitText(phone, '');
  await loaded(phone);
  expect(asked(phone, TOPICS)).toEqual(['hospital bag@0']);
  // The default keyword also moves from the placeholder into the box as its text.
  phone.top().getByDisplayValue('hospital bag');
});

test('another segment searches the text in the box, also while one is loading, and pages on with it', async () => {
  const phone = await openPage(PAGE, { phone: 'android' });
  phone.backend.hold(TOPICS);
  await submitText(phone, 'sleep');
  // Topic is already selected, so this press is logged but starts no second search, as the single
  // 'sleep@0' below confirms.
  await phone.press('Topic');
  // Typing alone sends nothing; the text is searched when the next segment is chosen.
  typeText(phone, 'e');
  const release = phone.backend.hold(GROUPS);
  await phone.press('Group');
  // Typed while the first page is held. The next page must still ask for "e", the keyword of the
  // rows it continues.
  typeText(phone, 'not submitted');
  release();
  await waitFor(() => expect(asked(phone, GROUPS).slice(0, 2)).toEqual(['e@0', 'e@5']));
  expect(asked(phone, TOPICS)).toEqual(['sleep@0']);

  await phone.press('Create a group');
  // Skips the page impression and the submission of "sleep", which are not the subject here.
  expect(events(phone).slice(2)).toEqual([
    ['button_click_forum_search_topic', {}],
    ['button_click_forum_search_group', {}],
    ['button_click_forum_create_group', { page: 'search_group' }],
  ]);
  await phone.publish('android_event_group_created');
  await phone.screen.findByText('Group Created!');
});

// The empty text is typed, which clears the lists, whereas "zzz" is submitted and replaces the
// search. Either way the held response belongs to an abandoned search.
test.each(['', 'zzz'])('a late response does not fill the list once the box holds "%s"', async (text) => {
  const phone = await openPage(PAGE);
  const release = phone.backend.hold(TOPICS, { once: true });
  await submitText(phone, 'sleep');
  // The held request has to be under way first; otherwise there would be no late response to
  // ignore.
  await waitFor(() => expect(asked(phone, TOPICS)).toHaveLength(1));
  await (text ? submitText(phone, text) : typeText(phone, text));
  await loaded(phone);
  release();
  await responded(phone);
  await loaded(phone);
  expect(phone.top().queryByText(/The hospital bag list/)).toBeNull();
  phone.top().getByText('Trending');
});

// Each row gives the text in the box at sign-in, the topic requests expected in all and what is
// shown then. A cleared list has nothing to load again, so the empty box stays at one request.
test.each([
  ['sleep', ['sleep@0', 'sleep@0'], /The hospital bag list/],
  ['', ['sleep@0'], 'Trending'],
])('when a guest signs up while the box holds "%s", only its results load again', async (text, searches, shown) => {
  const phone = await openPage(PAGE, { account: 'guest' });
  await submitText(phone, 'sleep');
  await phone.top().findByText(/The hospital bag list/);
  typeText(phone, text);
  await act(async () => phone.host.signIn('member'));
  await responded(phone);
  phone.top().getByText(shown);
  expect(phone.top().getByPlaceholderText('hospital bag')).toHaveProperty('value', text);
  // The groups were never searched, so the change of account must not load them either.
  expect([asked(phone, TOPICS), asked(phone, GROUPS)]).toEqual([searches, []]);
});

// Runs once with a working backend and once with the group search failing after the sign-in.
test.each([null, 'offline'] as const)(
  'a member is in none of the groups that she joined as a guest (%s)',
  async (fault) => {
    const phone = await openPage(PAGE, { account: 'guest' });
    await submitText(phone, 'birth stories');
    await phone.press('Group');
    await phone.press('Join');
    await phone.top().findByText('Joined');
    phone.backend.fault(GROUPS, fault);
    await act(async () => phone.host.signIn('member'));
    await responded(phone);
    // The button must offer Join again even if the reload fails, so the guest's rows may not
    // survive the change of account.
    await phone.press('Join');
    await phone.top().findByText('Joined');
  },
);

test('a failed search ends its spinner and is not repeated by itself', async () => {
  const phone = await openPage(PAGE);
  phone.backend.fault(TOPICS, 'offline');
  await submitText(phone, 'sleep');
  // The keyword sections take the place of the spinner when nothing is loading, so their
  // appearance shows that the spinner has gone.
  await phone.top().findByText('Search History');
  await responded(phone);
  expect(asked(phone, TOPICS)).toEqual(['sleep@0']);
});

test('a found topic follows its updates, and the ads of the topics show among the comments too', async () => {
  const phone = await openPage(`${PAGE}?search_key=sleep`);
  const { id } = phone.backend.community.topicNamed('The hospital bag list');
  await phone.top().findByText(/The hospital bag list/);
  await phone.publish('TOPIC_INFO_UPDATED', { id, update: { title: 'Renamed' } });
  await phone.top().findByText('Renamed');
  // No ad shows among the topics for "sleep", so those found after the switch to Reply appear
  // among the comments.
  expect(phone.top().queryByText(/shop now/i)).toBeNull();
  typeText(phone, 'a');
  await phone.press('Reply');
  await phone.top().findAllByText(/shop now/i);
  expect(events(phone).at(-1)).toEqual(['button_click_forum_search_reply', {}]);
});

test('the response to a superseded search leaves the ads alone', async () => {
  const phone = await openPage(PAGE);
  // The older search gets the empty response and the newer one a normal response, so that the two
  // differ in their ads.
  phone.backend.fault(TOPICS, 'empty');
  const releaseOlder = phone.backend.hold(TOPICS);
  await submitText(phone, 'sleep');
  // The fault may be lifted only once the older request has been made, or it would no longer apply
  // to that request.
  await waitFor(() => expect(asked(phone, TOPICS)).toHaveLength(1));
  phone.backend.fault(TOPICS, null);
  const releaseNewer = phone.backend.hold(TOPICS);
  await submitText(phone, 'the');
  // Released in reverse order: the newer response arrives first, and the older one must not undo
  // what it set.
  releaseNewer();
  await phone.top().findAllByText(/shop now/i);
  releaseOlder();
  await responded(phone);
  expect(phone.top().queryAllByText(/shop now/i)).not.toEqual([]);
});

test('a found comment opens its topic there, and leaves the list when it is hidden', async () => {
  const phone = await openPage(PAGE);
  const [reply] = phone.backend.community.replies.all().filter(({ user_id }) => Number(user_id) !== 101);
  // Gives the comment a text of its own for the search to find.
  Object.assign(reply ?? {}, { content: 'A needle' });
  typeText(phone, 'needle');
  await phone.press('Reply');
  await phone.pressLabel('More');
  await phone.press('Hide');
  await phone.press('Yes, hide it.');
  // Hiding the sole result empties the list, which brings up the text for a search without rows.
  await phone.top().findByText('No result');

  // Hiding took the row out of the shown list; a new search finds the comment again.
  await submitText(phone, 'needle');
  const navigation = recordNavigation(phone.host);
  await phone.press('A needle');
  const { id: reply_id, topic_id } = reply ?? {};
  expect(events(phone).at(-1)).toEqual([
    'button_click_forum_click_search_result',
    { topic_id, reply_id, result_index: 0 },
  ]);
  expect(navigation).toMatchObject([
    ['showURL', `/community/topic/${topic_id}?reply_id=${reply_id}`, { logCtx: { pageSource: 'search_reply' } }, {}],
  ]);
});
