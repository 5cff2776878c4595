/*
 * Drives the search page on a simulated phone: typing and suggestions, results, the history,
 * adding products and picking one at a store. Most checks compare requests, logged events or
 * recorded navigation with what the user did. Held responses and injected faults fix the order of
 * events, so that races and failures can be repeated exactly. Tests that depend on a delay switch
 * to fake timers, and do so only after the page has loaded.
 */
import { act, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { registryOf } from '../../../../../backend/data/people.ts';
import {
  advance,
  advanceInSteps,
  bodiesTo,
  fakeTimers,
  openPage,
  type Phone,
  queriesTo,
  recordNavigation,
  responded,
  startPhone,
  submitText,
  typeInto,
} from '../../../../../host/testing.tsx';

const SEARCH = 'GET /baby_registry/goods/search';
const COMPLETE = 'GET /baby_registry/goods/autocomplete';
const ADD = 'POST /baby_registry/item/';
const HIT = 'PUT /baby_registry/goods/search_hit';
/**
 * Expected in the logged events of account 101; the version is left open because it isn't what
 * these tests are about.
 */
const common = { br_uuid: registryOf(101), rn_version: expect.any(String) };

const openSearch = (query = '') => openPage(`/baby-registry/search${query}`);
/**
 * The lookup waits for the field and fails if the page shows more than one.
 */
const field = (phone: Phone) => phone.top().findByRole<HTMLInputElement>('textbox');
const type = async (phone: Phone, value: string) => typeInto(await field(phone), value);
const searched = (phone: Phone) => queriesTo(phone, SEARCH).map(({ keyword }) => keyword);

test('completes the settled text, searches a suggestion, and goes back to the start', async () => {
  const phone = await openSearch('?page_source=home');
  await phone.top().findByText('New best recommendations:');
  const input = await field(phone);
  // Installed after the field is found, because the page's loading and the lookups above rely on
  // real timers.
  fakeTimers();
  typeInto(input, 'tr');
  // One millisecond short of the delay, so "tr" is never requested: the next input starts the wait
  // again.
  await advance(299);
  typeInto(input, 'trail ');
  // Now "trail " has been unchanged for 300 ms and is completed.
  await advance(300);
  // The lookups that follow wait in real time again.
  vi.useRealTimers();
  await phone.press('Trail stroller');
  await phone.top().findByText('Add it here!');
  // A single request, with the trailing space removed. The size is a string because it is read
  // from the query.
  expect(queriesTo(phone, COMPLETE)).toEqual([{ keyword: 'trail', size: '20' }]);
  expect(searched(phone)).toEqual(['Trail stroller']);
  await phone.pressLabel('Back');
  await phone.top().findByText('History');
  expect((await field(phone)).value).toBe('');
  // Searching and going back stay within the same page, so one impression is expected for the
  // whole visit.
  expect(phone.eventsNamed('page_impression_nivo_registry_search')).toEqual([{ ...common, page_source: 'home' }]);
});

test('Android’s clear button leaves the results with an empty field', async () => {
  const phone = await openPage('/baby-registry/search?keyword=trail', { phone: 'android' });
  await phone.top().findByText('Add it here!');
  await phone.pressLabel('Clear text');
  expect((await field(phone)).value).toBe('');
  phone.top().getByText('History');
  // Clearing must also leave the cursor in the field, ready for the next keyword.
  expect(document.activeElement).toBe(await field(phone));
});

test('suggestions stay until the next arrive, and go with a failed request', async () => {
  const phone = await openSearch();
  // `queryByText` returns null where `getByText` would throw, so absence can be checked as well.
  const isSuggested = () => phone.top().queryByText('Trail stroller') !== null;
  await type(phone, 'trail');
  await phone.top().findByText('Trail stroller');
  // The second answer is held back, which makes the time between request and answer long enough to
  // look at.
  const release = phone.backend.hold(COMPLETE);
  await type(phone, 'trai');
  // Seeing the second request first proves that the next check runs while its answer is still
  // pending.
  await waitFor(() => expect(queriesTo(phone, COMPLETE)).toHaveLength(2));
  expect(isSuggested()).toBe(true);
  release();
  phone.backend.fault(COMPLETE, { status: 500 });
  await type(phone, 'tra');
  // The failed request for "tra" must clear the old suggestions, which would otherwise belong to
  // another text.
  await waitFor(() => expect(isSuggested()).toBe(false));
});

// Without a suggestion in the address the placeholder is "stroller"; with one, it is the
// suggestion. Either way, pressing "Search" on an untouched field must search it.
test.each([
  ['', 'stroller'],
  ['?suggestion=towel', 'towel'],
])('an empty field searches its placeholder (%s)', async (query, keyword) => {
  const phone = await openSearch(query);
  await phone.top().findByPlaceholderText(keyword);
  await phone.press('Search');
  await waitFor(() => expect(searched(phone)).toEqual([keyword]));
});

test('a late response does not replace the results of a newer keyword, which alone is logged as focused', async () => {
  const phone = await openSearch();
  // Both searches are held, so the second is sent before the first has been answered.
  const release = phone.backend.hold(SEARCH);
  await submitText(phone, 'stroller');
  await waitFor(() => expect(searched(phone)).toHaveLength(1));
  await submitText(phone, 'thermometer');
  await waitFor(() => expect(searched(phone)).toHaveLength(2));
  // Set before the release, so that the four seconds after the answers pass in fake time.
  fakeTimers();
  await act(async () => release());
  await advanceInSteps(4000);
  phone.top().getByText('Basal thermometer');
  // The whole list is compared: an event for "stroller" would fail the test even if its results
  // never appeared.
  expect(phone.eventsNamed('focus_nivo_registry_search')).toEqual([{ ...common, text: 'thermometer' }]);
  expect(phone.top().queryByText('Trail stroller')).toBeNull();
});

test('a response without a list finds nothing', async () => {
  const phone = await openSearch();
  // The request itself succeeds, so this isn't the error case; the page must treat the missing
  // list as no results.
  phone.backend.fault(SEARCH, 'empty');
  await submitText(phone, 'cot');
  await phone.top().findByText('Add it here!');
});

test('the same keyword is searched again only after a failure', async () => {
  const phone = await openSearch();
  phone.backend.fault(SEARCH, { rc: 1 });
  await submitText(phone, 'thermometer');
  await phone.top().findByText('Network Error');
  // Removes the fault, so that the same keyword can now succeed.
  phone.backend.fault(SEARCH, null);
  await submitText(phone, 'thermometer');
  await phone.top().findByText('Basal thermometer');
  await submitText(phone, 'thermometer');
  // Three submissions make two requests: the failed one and its repetition. The third is not sent,
  // as the results for that keyword are already there.
  expect(searched(phone)).toHaveLength(2);
});

test('the history shows eight keywords until it is expanded, and can be deleted', async () => {
  const phone = await startPhone();
  const { NativeStoragePrefs } = await import('#native-modules/NativeStoragePrefs.ts');
  const prefs = new NativeStoragePrefs();
  // Nine keywords, k1 to k9, one more than the folded history shows.
  await prefs.setSearchHistory([...'123456789'].map((digit) => `k${digit}`));
  await phone.open('/baby-registry/search');
  // Reduces the visible keywords to their digits, so that order and number can be compared as one
  // string.
  const chips = () =>
    phone
      .top()
      .queryAllByText(/^k\d/)
      .map(({ textContent }) => textContent?.[1])
      .join('');
  await phone.press('k3');
  await phone.pressLabel('Back');
  // Searching k3 moves it to the front, and k9, now ninth, is hidden until the history is
  // expanded.
  await waitFor(() => expect(chips()).toBe('31245678'));
  await phone.pressLabel('More history');
  expect(chips()).toBe('312456789');
  await phone.pressLabel('Delete history');
  await phone.press('Delete');
  // The keywords have to go from the storage too, or they would return on the next visit.
  expect([chips(), await prefs.getSearchHistory()]).toEqual(['', []]);
});

// The first product is sent with the id of an offer, the second without one; spreading the empty
// object then adds no field to the expected body.
test.each([
  ['Forty weeks', 'goods-forty-weeks-journal', { goods_item_uuid: 'offer-forty-weeks-journal-1' }],
  ['Basal', 'goods-basal-thermometer', {}],
])('%s is added once; then its button opens the editor', async (keyword, goods_uuid, offer) => {
  const phone = await openSearch(`?keyword=${keyword}`);
  await phone.top().findByText('Add it here!');
  const release = phone.backend.hold(ADD);
  const addButton = phone.top().getAllByLabelText('Add item')[0] as HTMLElement;
  // Both clicks come while the request is held, so the second arrives before the first has been
  // answered.
  act(() => {
    addButton.click();
    addButton.click();
  });
  const rowButtons = () => phone.top().getAllByLabelText(/^(Add|Edit) item$/).length;
  // The row being added shows neither label, so the count rises by one when the answer arrives.
  const whileAdding = rowButtons();
  await act(async () => release());
  await waitFor(() => expect(rowButtons()).toBe(whileAdding + 1));

  const { br_uuid } = common;
  // One body despite two clicks. The comparison is exact, so an unexpected field would fail it as
  // well.
  expect(bodiesTo(phone, ADD).map(({ br_item }) => br_item)).toEqual([
    { br_uuid, goods_uuid, ...offer, item_type: 0, category_uuid: '', source: expect.any(String) },
  ]);
  // The hit reports the keyword and the zero-based position, so the first result has index 0.
  expect(bodiesTo(phone, HIT)[0]).toEqual({ keyword, hit_type: 'add', goods_uuid, index: 0 });
  const opened = recordNavigation(phone.host);
  await phone.pressLabel('Edit item');
  expect(opened.map(([, url]) => url)).toEqual([expect.stringMatching(/edit-registry-item.*page_source=search$/)]);
});

test('a guest who signs up to add a product finds her search as she left it', async () => {
  const phone = await openPage('/baby-registry/search', { account: 'guest' });
  await submitText(phone, 'thermometer');
  await phone.pressLabel('Add item');
  await act(async () => phone.host.signIn('newcomer'));
  await responded(phone);
  // Signing in keeps the keyword but does not carry out the add that led to the sign-up; the guest
  // has to press the button again.
  expect([(await field(phone)).value, bodiesTo(phone, ADD)]).toEqual(['thermometer', []]);
  await phone.pressLabel('Add item');
  await phone.top().findByLabelText('Edit item');
  // The account switch must not count as a second visit.
  expect(phone.eventsNamed('page_impression_nivo_registry_search')).toHaveLength(1);
  typeInto(await field(phone), '');
  expect(phone.top().queryByText('History')).toBeNull();
});

test('a recommended product sends no hit, and can be added again after a refusal', async () => {
  const phone = await openSearch();
  phone.backend.fault(ADD, { rc: 1, message: 'Your registry is full.' });
  await phone.pressLabel('Add item');
  await phone.screen.findByText('Your registry is full.');
  await phone.pressLabel('Add item');
  // The second request shows that the refusal has made the button usable again.
  await waitFor(() => expect(bodiesTo(phone, ADD)).toHaveLength(2));
  // Recommendations aren't results of a keyword, so there is no hit to report.
  expect(bodiesTo(phone, HIT)).toEqual([]);
});

test('a sponsored result reports its impression', async () => {
  const phone = await openSearch('?keyword=stroller');
  // The impression is sent at some point after the results arrive, so the check is repeated until
  // it holds.
  await waitFor(() =>
    expect(bodiesTo(phone, 'POST /baby_registry/ad_event')).toEqual([
      { goods_uuid: 'goods-featherweight-stroller', event_type: 'imp', placement: 'search page', extra: { tag: 1 } },
    ]),
  );
});

test('a product that is picked at a store is created, listed and handed to the add page', async () => {
  // The keyword was cut inside an emoji.
  const phone = await openSearch('?keyword=snow sledge \uD83D');
  // The pattern leaves open how the broken character is shown. Encoding half of a surrogate pair
  // with `encodeURIComponent` throws, so opening the store below also checks that such a keyword
  // gets through.
  await phone.top().findByText(/"snow sledge .*" can not be found/);
  await phone.pressLabel('Target');
  await phone.pressOnWebPage('Meadow sun hat');
  await phone.findOnWebPage('More from this store');
  const opened = recordNavigation(phone.host);
  await phone.press(/^Add to my/);
  await waitFor(() => expect(opened).toHaveLength(1));
  // The slice keeps the method, the address and the parameters of the recorded call.
  expect(opened[0]?.slice(0, 3)).toMatchObject([
    'showURL',
    expect.stringContaining('add-registry-item?page_source=search&'),
    { source: 'create' },
  ]);
  await phone.top().findByText('Meadow sun hat');
  // Unlike the store page's event, this one carries no keyword.
  expect(phone.eventsNamed('button_click_product_recom_search_third_party')).toEqual([{ ...common, type: 'target' }]);
});

test('the car-seat keyword opens the quiz over its results', async () => {
  const phone = await startPhone();
  const opened = recordNavigation(phone.host);
  await phone.open('/baby-registry/search?keyword=Most Popular Car seats');
  // The search must still be sent, so that the results are there beneath the quiz.
  await waitFor(() => expect(searched(phone)).toEqual(['Most Popular Car seats']));
  // The quiz gets "search-page" as its source, whereas the add and edit pages get "search".
  expect(opened.map((call) => call.slice(1, 3))).toMatchObject([
    ['/baby-registry/car-seat-quize', { pageSource: 'search-page' }],
  ]);
});
