/*
 * Follows a search from the published keyword to the stored history, the requests that reach the
 * backend and the rows that remain. The manager tests go through startManager, which seeds the
 * storage before it builds a SearchManager on a started phone. The last two tables drive a bare
 * SearchLoadSubject with a request function that records each offset. Publishing a keyword takes
 * effect synchronously, but responses and history writes arrive later, so rows and history are
 * compared only after an await.
 */
import { waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { queriesTo, startPhone } from '../../../host/testing.tsx';

const TOPICS = 'GET /forum/topic/search';
const ARTICLES = 'GET /forum/global_search/search_article';
const KEY = 'global-search-history';

/**
 * The stored value is written before the manager is constructed, because the constructor queues a
 * read of the history at once.
 */
async function startManager({ articleEnable = false, stored = '[]' } = {}) {
  const phone = await startPhone();
  const { default: storage } = await import('@react-native-async-storage/async-storage');
  await storage.setItem(KEY, stored);
  const { SearchManager } = await import('./SearchManager.ts');
  const { loadSearchHistory } = await import('./searchHistory.ts');
  const manager = new SearchManager(articleEnable);
  // Publishes without waiting in between, so the requests for several keywords overlap and only
  // the last one's response is kept.
  const search = (...keywords: string[]) => {
    for (const keyword of keywords) manager.searchEventSubject.next(keyword);
  };
  // A subject starts out as loading, so this settles only after a search that is not blank. It
  // looks at first pages alone: a further page leaves isLoading false.
  const loaded = () => waitFor(() => expect(manager.searchedSubjects.some(({ value }) => value.isLoading)).toBe(false));
  return { ...phone, manager, topics: manager.searchTopicLoadSubject, storage, loadSearchHistory, search, loaded };
}

// In the first row the history grows to a, then b a, and the repeated a moves to the front; the
// empty string never gets past the manager's filter. The second row shows that entries keep their
// case and spaces, and that a blank of two spaces is stored although it is not searched. In the
// third, an eleventh keyword pushes out the oldest, 9. The last two start from a value that is no
// list and from broken JSON, and both count as empty.
test.each([
  ['[]', ['a', 'b', 'a', ''], ['a', 'b']],
  ['["old"]', [' A ', '  ', 'a'], ['a', '  ', ' A ', 'old']],
  [JSON.stringify([...'0123456789']), ['new'], ['new', ...'012345678']],
  ['{"not":"a list"}', ['a'], ['a']],
  ['["a", 5', ['b'], ['b']],
])('the stored history %s becomes, after the searches %j, %j', async (stored, keywords, history) => {
  const { manager, search, storage, loadSearchHistory, loaded } = await startManager({ stored });
  search(...keywords);
  // This read queues behind the additions, so it resolves only once the last of them has been
  // written.
  await Promise.all([loadSearchHistory(), loaded()]);
  expect(await storage.getItem(KEY)).toBe(JSON.stringify(history));
  expect(manager.searchHistorySubject.value).toEqual(history);
});

// The refresh before the first search requests nothing, as there is no keyword yet. The repeated
// keyword gives two topic requests but one history entry, because only the history pipeline skips
// consecutive duplicates.
test('a keyword is searched trimmed, again when repeated, and not at all when blank or after the end', async () => {
  const phone = await startManager();
  phone.manager.refresh();
  phone.search(' sleep ', ' sleep ', '  ');
  await phone.loaded();
  phone.manager.unsubAll();
  phone.search('late');
  expect(await phone.loadSearchHistory()).toEqual(['  ', ' sleep ']);
  const query = { keyword: 'sleep', offset: '0' };
  expect(queriesTo(phone, TOPICS)).toMatchObject([query, query]);
  expect(queriesTo(phone, 'GET /baby_registry/goods/search')[0]).toMatchObject({ keyword: 'sleep', size: '20' });
  expect([phone.manager.currentKeywords, queriesTo(phone, ARTICLES)]).toEqual(['sleep', []]);
});

// The search event comes first because its subscriber sets searchedText synchronously, and
// showResults publishes true only when that text is not blank.
test('a tapped keyword is published as the search, then as the input, and then the results show', async () => {
  const { manager, loaded } = await startManager();
  const published: unknown[] = [];
  manager.showingResultSubject.subscribe((value) => published.push(value));
  manager.searchInputChangeSubject.subscribe((text) => published.push(`input ${text}`));
  manager.searchEventSubject.subscribe((text) => published.push(`search ${text}`));
  manager.applyHistoryOrSuggestion('cot');
  // Each of the three subjects emits its current value on subscription, so the first three entries
  // are initial values and are cut off.
  expect(published.slice(3)).toEqual(['search cot', 'input cot', true]);
  await loaded();
});

// The empty string published after the keyword must not replace it: the later pages still ask for
// the trimmed e.
test('further pages go on with the shown keyword, one at a time, and a failed one keeps the rows', async () => {
  const phone = await startManager({ articleEnable: true });
  const { topics, backend } = phone;
  phone.search(' e ', '');
  await phone.loaded();
  const firstPage = topics.getRows();
  expect(firstPage.map(({ desc }) => desc)).toEqual(firstPage.map(({ content }) => content));

  backend.fault(TOPICS, 'offline');
  // The first call marks the further page as loading before it awaits anything, so the second
  // finds the mark and returns. The call after the failure finds the mark failed and sends nothing
  // either, which leaves one request at offset 20 until retry adds another.
  await Promise.all([topics.loadMore(), topics.loadMore()]);
  await topics.loadMore();
  expect([topics.getRows(), topics.value.furtherPage, topics.value.error]).toEqual([firstPage, 'failed', undefined]);

  backend.fault(TOPICS, null);
  await topics.retry();
  // The retried page is appended after the 20 rows already there, which keep their order.
  expect(topics.getRows().slice(0, 20)).toEqual(firstPage);
  expect(topics.getRows().length).toBeGreaterThan(20);
  expect(queriesTo(phone, TOPICS).map(({ keyword, offset }) => `${keyword} ${offset}`)).toEqual([
    'e 0',
    'e 20',
    'e 20',
  ]);
  expect(queriesTo(phone, ARTICLES)).toMatchObject([{ keyword: 'e', offset: '0', limit: '20' }]);
});

test('responses to an older search are dropped, further pages included', async () => {
  const { topics, backend, search, loaded } = await startManager();
  search('e');
  await loaded();
  // Only one request is held. The new search's own topic request has to get through, or loaded
  // would never settle before the release.
  const release = backend.hold(TOPICS, { once: true });
  const late = topics.loadMore();
  // Makes sure that the further page was requested for the old keyword before the new search
  // starts.
  await waitFor(() => expect(backend.requests.at(-1)?.path).toContain('offset=20'));
  search('nothing like it');
  await loaded();
  release();
  await late;
  expect(topics.value).toMatchObject({ isEmpty: true, value: { items: [] } });
});

// A further page needs an offset above 0, so zero, a negative and an absent next_offset all end
// the list. A response without items counts as a failed first page, which leaves no offset to go
// on from.
test.each([
  [{ items: ['a'], next_offset: 0 }, false],
  [{ items: ['a'], next_offset: -1 }, false],
  [{ items: ['a'] }, false],
  [{ next_offset: 20 }, true],
])('after the response %j nothing more is requested (failed: %s)', async (page, hasFailed) => {
  await startPhone();
  const { SearchLoadSubject } = await import('./SearchLoadSubject.ts');
  const offsets: number[] = [];
  const results = new SearchLoadSubject<string>(async (_, offset) => {
    offsets.push(offset);
    return page;
  }, String);
  await results.search('a');
  await results.loadMore();
  expect([offsets, 'error' in results.value]).toEqual([[0], hasFailed]);
});

// A refresh sets the same mark as a further page, so the simultaneous loadMore is skipped. Success
// and failure both clear it, and the next loadMore goes on at offset 20.
test.each([false, true])('further pages wait until the first one has loaded again, or failed (%s)', async (fails) => {
  await startPhone();
  const { SearchLoadSubject } = await import('./SearchLoadSubject.ts');
  const offsets: number[] = [];
  const results = new SearchLoadSubject<string>(async (_, offset) => {
    offsets.push(offset);
    // The offset is pushed before this check, so the second request, the refresh, is the one that
    // fails.
    if (fails && offsets.length === 2) throw new Error('offline');
    return { items: ['a'], next_offset: 20 };
  }, String);
  await results.search('a');
  await Promise.all([results.refresh(), results.loadMore()]);
  expect([offsets, results.getRows()]).toEqual([[0, 0], ['a']]);
  await results.loadMore();
  expect(offsets).toEqual([0, 0, 20]);
});
