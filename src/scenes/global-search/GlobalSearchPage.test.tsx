/*
 * Runs the search page on a simulated phone, whose backend records the requests, and compares what
 * the user sees with what is sent and logged. Most tests open the page, submit a keyword and wait
 * for the loading to end before they check anything. Faults and held responses are set on the
 * backend before the step they are meant to affect.
 */
import { act, fireEvent, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import type { AccountName } from '../../../host/modules/accounts.ts';
import {
  bodiesTo,
  loaded,
  openPage,
  type Phone,
  pause,
  queriesTo,
  recordNavigation,
  startPhone,
  submitText,
  typeText,
} from '../../../host/testing.tsx';

const PAGE = '/community/global-search';
const REGISTRY = 'GET /baby_registry/my_registry';
const CREATE = 'POST /baby_registry/item/';
const HIT = 'PUT /baby_registry/goods/search_hit';

/**
 * Gives the texts in the order of the document, and an empty list when no element has the role, so
 * that absence can be checked too.
 */
const texts = (phone: Phone, role: string) =>
  phone
    .top()
    .queryAllByRole(role)
    .map(({ textContent }) => textContent);

/**
 * Waiting here lets the checks that follow see the results and not the spinner.
 */
async function search(phone: Phone, keyword: string) {
  await submitText(phone, keyword);
  await loaded(phone);
}

test('suggests ten keywords, and while typing those that begin with the text', async () => {
  const phone = await openPage(PAGE);
  await phone.top().findByText('Suggested for you');
  await phone.top().findByPlaceholderText('hospital bag list');
  // The filter drops buttons without text, such as those that show only an icon.
  expect(texts(phone, 'button').filter(Boolean)).toHaveLength(10);
  typeText(phone, ' HE ');
  // Case and outer spaces don't count in the matching, so " HE " finds what begins with "he". The
  // last button repeats the text just as it was typed.
  expect(texts(phone, 'button').filter(Boolean)).toEqual(['heat pads', 'heartbeat', 'See results for  HE ']);
  // The matching part of a suggestion is an element of its own, "he" + "at pads", which makes one
  // "he" for each of the two suggestions.
  expect(phone.top().getAllByText('he')).toHaveLength(2);
  expect(phone.top().queryByText('Suggested for you')).toBeNull();

  await phone.press(/See results for/);
  await loaded(phone);
  // The request carries the trimmed keyword, while the logged event keeps the spaces.
  expect(queriesTo(phone, 'GET /forum/group/search')).toMatchObject([{ keyword: 'HE', offset: '0' }]);
  expect(phone.eventsNamed('button_click_community_br_click_search')).toMatchObject([{ keyword: ' HE ' }]);
});

test.each(['no', 'damaged'])('with %s suggestions the spinner ends and the search still works', async (suggestions) => {
  const phone = await startPhone();
  const { fetch } = phone.backend;
  phone.backend.fetch = async (input, init) => {
    // Requests for anything but the suggestions still go to the real test backend.
    if (!String(input).includes('suggestions')) return fetch(input, init);
    // fetch itself rejects with a TypeError when the network fails.
    if (suggestions === 'no') throw new TypeError();
    // The response reports success, but has a number where a list of keywords belongs.
    return Response.json({ rc: 0, data: { suggestions: { keywords: 5 } } });
  };
  await phone.open(PAGE);
  await loaded(phone);
  typeText(phone, 'cot');
  await phone.press(/See results for/);
  await phone.top().findByText('ALL');
  await loaded(phone);
});

test('the history repeats a search, and is cleared only after a question', async () => {
  const phone = await openPage(PAGE, { phone: 'android' });
  await search(phone, ' zzz ');
  const clearText = () => fireEvent.click(phone.top().getByLabelText('Clear text'));
  clearText();
  // The history holds the trimmed keyword, although it was submitted with spaces.
  await phone.press('zzz');
  await phone.top().findAllByText('We couldn’t find anything to show for “zzz”.');
  // Neither the history's title nor that of a kind of result may show when nothing was found.
  expect(texts(phone, 'heading')).toEqual([]);
  clearText();
  await phone.press('Clear');
  await phone.press('Cancel');
  // Cancelling must leave the history in place, or there would be no "Clear" to press again.
  await phone.press('Clear');
  await phone.press('Delete');
  await waitFor(() => expect(phone.top().queryByText('Search History')).toBeNull());
});

test('a blank keyword stays in the typing view at first, and later shows the last results', async () => {
  const phone = await openPage(PAGE);
  // No earlier results exist yet, so a blank keyword has nothing to show and no tabs appear.
  await search(phone, '  ');
  await phone.press(/See results for/);
  expect(texts(phone, 'tab')).toEqual([]);
  await search(phone, 'zzz');
  await search(phone, '');
  // One message stands in the ALL pane and one in the pane of each of the four kinds, which makes
  // five.
  expect(phone.top().getAllByText(/for “zzz”/)).toHaveLength(5);
  // The single request belongs to "zzz": neither the blank nor the empty submit searched.
  expect(queriesTo(phone, 'GET /forum/topic/search')).toHaveLength(1);
});

// The second case drops the unknown "people" and keeps the order of the rest. In the third the
// tabs of the props win over the query, and the articles are left out for that app.
test.each([
  ['osma', '', undefined, ['ALL', 'TOPICS', 'GROUPS', 'ARTICLES', 'PRODUCTS']],
  ['pelk', '?tabs=articles,people,topics', undefined, ['ALL', 'ARTICLES', 'TOPICS']],
  ['brinet', '?tabs=topics', ['products', 'articles', 'groups'], ['ALL', 'PRODUCTS', 'GROUPS']],
] as const)('in %s the query "%s" and the tabs %j give %j', async (app, query, tabs, labels) => {
  const phone = await openPage(PAGE + query, { app, props: tabs && { tabs } });
  await search(phone, 'sleep');
  expect(texts(phone, 'tab')).toEqual(labels);
  // The ALL pane has a heading for each kind, in the order of the tabs, but none for itself.
  expect(texts(phone, 'heading').map((title) => title?.toUpperCase())).toEqual(labels.slice(1));
});

test('logs the search, each tab that shows and each way to it; a new search starts at ALL', async () => {
  const phone = await openPage(`${PAGE}?tabs=groups,topics`);
  await search(phone, 'sleep');
  await phone.press('TOPICS');
  // The groups come first in the query, so the first "SEE ALL" is theirs.
  fireEvent.click(phone.top().getAllByText('SEE ALL')[0] as HTMLElement);
  await search(phone, 'zzz');
  // Parameters that are missing or empty are left out of the line, which is why the search click
  // shows only its name and keyword.
  const events = phone.host.events
    .filter(({ name }) => name.includes('search'))
    .map(({ name, params }) => [name, params.keyword, params.type, params.button_text].filter(Boolean).join(' '));
  expect(events).toEqual([
    'button_click_community_br_click_search sleep',
    'page_impression_community_br_search_result sleep all',
    'button_click_tab_switch_search_result sleep topics topics',
    'page_impression_community_br_search_result sleep topics',
    'page_impression_community_br_search_result sleep groups',
    'button_click_see_all_search_result sleep groups see all',
    'button_click_community_br_click_search zzz',
    'page_impression_community_br_search_result zzz all',
  ]);
  expect(phone.top().getByRole('tab', { selected: true }).textContent).toBe('ALL');
});

test.each([
  ['Groups', 'GET /forum/group/search', { status: 500 }],
  ['Products', 'GET /baby_registry/goods/search', 'empty'],
] as const)(
  'the failed kind %s is neither loading nor empty, and can be requested again',
  async (kind, endpoint, fault) => {
    const phone = await openPage(`${PAGE}?tabs=${kind.toLowerCase()}`);
    phone.backend.fault(endpoint, fault);
    await search(phone, 'zzz');
    // The failed kind appears in two panes, ALL and its own. Its title and the error are the only
    // headings, and nothing claims that the search found nothing.
    expect([texts(phone, 'heading'), phone.top().queryByText(/couldn’t find/)]).toEqual([
      [kind, 'Network Error'],
      null,
    ]);
    phone.backend.fault(endpoint, null);
    // One press must be enough for both panes, so two messages are expected after it.
    fireEvent.click(phone.top().getAllByText('Reload')[0] as HTMLElement);
    await waitFor(() => expect(phone.top().getAllByText(/couldn’t find/)).toHaveLength(2));
  },
);

test('an update of a topic shows in both of its panes, and is still there when the tabs are built again', async () => {
  const phone = await openPage(`${PAGE}?tabs=topics`);
  const { id } = phone.backend.community.topicNamed('The hospital bag list');
  await search(phone, 'sleep');
  await phone.publish('TOPIC_INFO_UPDATED', { id: String(id), update: { title: 'Renamed' } });
  await waitFor(() => expect(phone.top().getAllByText('Renamed')).toHaveLength(2));
  // An empty submit brings back the last results, so the new title must have been stored with them
  // and not only in the rows that were on screen.
  await search(phone, '');
  expect(phone.top().getAllByText('Renamed')).toHaveLength(2);
});

test('the topics page on, with ads between them; the groups have one page', async () => {
  const phone = await openPage(`${PAGE}?tabs=topics,groups`);
  await search(phone, 'e');
  // The ad's text serves to find the list it stands in, which is the one to scroll.
  const [ad] = await phone.top().findAllByText(/shop now/i);
  const list = ad?.closest('[class*="r-overflowY"]') as HTMLElement;
  // The scroll is repeated until the second request appears, since a single event may come before
  // the list is ready for it.
  await waitFor(() => {
    list.scrollTop = list.scrollHeight;
    fireEvent.scroll(list);
    expect(queriesTo(phone, 'GET /forum/topic/search')[1]).toEqual({ keyword: 'e', offset: '20' });
  });
  await loaded(phone);
  expect(queriesTo(phone, 'GET /forum/group/search')).toHaveLength(1);
});

test('a sponsored product counts as seen only once its pane is on screen', async () => {
  const phone = await openPage(`${PAGE}?tabs=products`);
  await search(phone, 'stroller');
  // The pause is longer than a row must be in view to count as seen.
  await pause(700);
  // ALL is still the selected tab here, so the products pane is not on screen.
  expect(bodiesTo(phone, 'POST /baby_registry/ad_event')).toEqual([]);
  await phone.press('PRODUCTS');
  await waitFor(() => expect(bodiesTo(phone, 'POST /baby_registry/ad_event')).not.toEqual([]));
  // Matching an array also compares its length, so a second impression of the product would fail
  // the test.
  expect(bodiesTo(phone, 'POST /baby_registry/ad_event')).toMatchObject([
    { goods_uuid: 'goods-featherweight-stroller', event_type: 'imp', placement: 'search page', extra: { tag: 1 } },
  ]);
});

/**
 * Opens the page and searches for a product. `prepare` runs between the two, so the faults and
 * holds it sets are in place before the search sends anything, and navigation is recorded only
 * from the end of the search.
 */
async function findProduct(keyword: string, prepare?: (phone: Phone) => void, account?: AccountName) {
  const phone = await openPage(`${PAGE}?tabs=products`, account && { account });
  prepare?.(phone);
  await search(phone, keyword);
  const pressAdd = () => fireEvent.click(phone.top().getAllByLabelText('Add item')[0] as HTMLElement);
  return { ...phone, pressAdd, navigation: recordNavigation(phone.host) };
}

test.each([
  ['Bath time bear', { goods_uuid: 'goods-bath-time-bear', goods_item_uuid: 'offer-bath-time-bear-2' }],
  ['Pip the bear', { goods_uuid: 'goods-pip-the-bear' }],
])('"%s" is added as %j, after the invitation to share', async (title, item) => {
  const phone = await findProduct(title);
  // With the creation held back, the invitation can only be found if it doesn't wait for the
  // backend's answer.
  const release = phone.backend.hold(CREATE);
  phone.pressAdd();
  await phone.top().findByText('Share my registry');
  release();
  await phone.top().findAllByText('Added');
  // The list has one entry, so the product must be created once, although two panes show it.
  expect(bodiesTo(phone, CREATE).map((body) => body.br_item)).toEqual([
    { ...item, item_type: 0, category_uuid: '', source: expect.anything(), br_uuid: expect.anything() },
  ]);
  expect(bodiesTo(phone, HIT)[0]).toMatchObject({ keyword: title, hit_type: 'add', index: 0 });
});

test('an add waits for the registry, and opens the item that is already on it', async () => {
  let release = () => {};
  const phone = await findProduct('stroller', ({ backend }) => {
    release = backend.hold(REGISTRY);
  });
  // The registry has not arrived yet, so the button still says "Add item" for a product that is
  // already on it.
  phone.pressAdd();
  release();
  await waitFor(() => expect(phone.navigation).toHaveLength(1));
  expect(phone.navigation[0]?.[1]).toMatch(/edit-registry-item\?br_item_uuid=.+&page_source=search-result$/);
  expect(queriesTo(phone, REGISTRY)).toMatchObject([{ create_br_if_not_exist: '0' }]);
  // Nothing is created, but the tap is still reported as a hit.
  expect([bodiesTo(phone, CREATE).length, bodiesTo(phone, HIT).length]).toEqual([0, 1]);
});

test.each([REGISTRY, CREATE])('when %s fails, the add says so and can be tried again', async (endpoint) => {
  const phone = await findProduct('Pip the bear', ({ backend }) => backend.fault(endpoint, { rc: 5, message: 'Busy' }));
  phone.pressAdd();
  await phone.top().findByText('Busy');
  await loaded(phone);
  // The product's row stands in the ALL and the PRODUCTS pane, and the button must be back in
  // both.
  expect([phone.top().getAllByLabelText('Add item').length, phone.top().queryByText('Added')]).toEqual([2, null]);
});

test('a guest who adds a product is asked to sign up', async () => {
  const phone = await findProduct('stroller', undefined, 'guest');
  phone.pressAdd();
  await waitFor(() => expect(phone.host.opened).toEqual(['Sign up']));
  await loaded(phone);
  // The sign-up comes first: the registry is neither requested nor changed for a guest.
  expect([queriesTo(phone, REGISTRY), bodiesTo(phone, CREATE)]).toEqual([[], []]);
});

test('a guest who signs up sees her results as a member, in the same tab, and no second search is logged', async () => {
  const phone = await openPage(`${PAGE}?tabs=topics,groups`, { account: 'guest' });
  await search(phone, 'the');
  await phone.press('GROUPS');
  // Takes the last three membership buttons, which follow those of the ALL pane in the document.
  const memberships = () =>
    texts(phone, 'button')
      .filter((text) => /^Join(ed)?$/.test(text ?? ''))
      .slice(-3);
  fireEvent.click(phone.top().getAllByText('Join').at(-1) as HTMLElement);
  await waitFor(() => expect(memberships()).toEqual(['Join', 'Join', 'Joined']));
  // The list is copied because the host goes on adding to its own; without the copy it would be
  // compared with itself.
  const events = [...phone.host.events];
  await act(async () => phone.host.signIn('member'));
  // The guest's "Joined" on the last group gives way to the memberships of the account that signed
  // in.
  await waitFor(() => expect(memberships()).toEqual(['Joined', 'Join', 'Join']));
  expect(phone.top().getByRole('tab', { selected: true }).textContent).toBe('GROUPS');
  expect(phone.host.events).toEqual(events);
});

test('a tap on a product opens it and reports the hit with its place', async () => {
  const phone = await findProduct('stroller');
  fireEvent.click(phone.top().getAllByText('Featherweight stroller')[0] as HTMLElement);
  const goods_uuid = 'goods-featherweight-stroller';
  await waitFor(() => expect(bodiesTo(phone, HIT)).toHaveLength(1));
  // The index counts from 0, so this is the second product of the results.
  expect(bodiesTo(phone, HIT)[0]).toMatchObject({
    keyword: 'stroller',
    hit_type: 'view',
    goods_uuid,
    index: 1,
  });
  expect(phone.navigation).toMatchObject([
    ['showURL', `/daily_essential/products/${goods_uuid}`, { logInfo: { page_source: 'search-result' } }, {}],
  ]);
});
