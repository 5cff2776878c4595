/*
 * Checks the paged loader with requests that the test settles by hand. `openList` renders the hook
 * without a load on mount and keeps, for each request, two functions that resolve or reject it. A
 * test starts an action with `ask`, settles the request, and reads the list from the latest
 * render. Settling runs inside `act`, so state changes and the loads that an effect starts from
 * them are done before the next assertion. The offsets passed to `load` show which pages were
 * requested.
 */
import { act, renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { runOnPhone } from '../../../host/testing.tsx';
import { usePagedLoad } from './usePagedLoad.ts';

type Row = { id: number; text: string };
type Page = { items: Row[]; next_offset?: number; title?: string };

const page = (ids: number[], next_offset?: number, text = 'old'): Page => ({
  items: ids.map((id) => ({ id, text })),
  next_offset,
});

/** A list whose requests the test resolves by hand. */
function openList() {
  runOnPhone();
  const answers: { give(page: Page): Promise<void>; fail(): Promise<void> }[] = [];
  const load = vi.fn(
    (_offset: number) =>
      new Promise<Page>((resolve, reject) => {
        // Entries are kept in the order of the requests, so `answers[1]` stays the second request
        // after later ones have been made.
        answers.push({
          give: (answer) => act(async () => resolve(answer)),
          fail: () => act(async () => reject(new Error('offline'))),
        });
      }),
  );
  const { result } = renderHook(() => usePagedLoad(load, { keyOf: (row: Row) => row.id, loadOnMount: false }));
  return {
    load,
    list: () => result.current,
    // `void` drops the action's promise. It settles only with the request, so waiting for it here
    // would block the test before it could answer.
    ask: (name: 'loadMore' | 'retry' | 'refresh') => act(async () => void result.current[name]()),
    latest: () => answers.at(-1) as (typeof answers)[0],
    answers,
    ids: () => result.current.rows.map(({ id }) => id),
  };
}

test('a list that loads on mount is loading from its first render on', () => {
  runOnPhone();
  const states: string[] = [];
  // The state is recorded during rendering, so even a single first render as "idle" would show up
  // in the set.
  renderHook(() => states.push(usePagedLoad(() => new Promise<Page>(() => {})).loadingState));
  expect(new Set(states)).toEqual(new Set(['loading']));
});

test('distinguishes a failed first load, a failed further page, an empty response and the end', async () => {
  const { list, ask, latest } = openList();
  const states = () => [list().status, list().loadingState];
  await ask('loadMore');
  expect(states()).toEqual(['loading', 'loading']);
  await latest().fail();
  expect(states()).toEqual(['failed', 'failed']);
  await ask('retry');
  await latest().give(page([]));
  expect(states()).toEqual(['empty', 'idle']);
  // The empty page had no `next_offset`, which ends the list; a refresh starts from offset 0 all
  // the same.
  await ask('refresh');
  await latest().give(page([1], 20));
  await ask('loadMore');
  await latest().fail();
  expect(states()).toEqual(['rows', 'failed']);
  await ask('retry');
  // The offset of -1 ends the list, but the state stays "idle" until the next `loadMore`, which
  // then makes no request.
  await latest().give(page([2], -1));
  expect(states()).toEqual(['rows', 'idle']);
  await ask('loadMore');
  expect(states()).toEqual(['rows', 'loaded-all']);
});

test('requests one page at a time, and after a failure only on a retry', async () => {
  const { load, ask, latest } = openList();
  await ask('loadMore');
  await ask('loadMore');
  await ask('retry');
  await latest().fail();
  await ask('loadMore');
  expect(load.mock.calls).toEqual([[0]]);
});

test('a refresh drops older loads, and keeps the rows until its first page arrives', async () => {
  const { load, list, ask, latest, answers, ids } = openList();
  await ask('loadMore');
  await latest().give({ ...page([1, 2], 20), title: 'first' });
  await ask('loadMore');
  await ask('refresh');
  // Answers the request for offset 20 after the refresh has overtaken it. Neither its row nor its
  // offset of 40 may be taken over.
  await answers[1]?.give({ ...page([3], 40), title: 'late' });
  expect([ids(), list().page?.title, list().refreshing]).toEqual([[1, 2], 'first', true]);
  await latest().fail();
  expect([ids(), list().refreshing]).toEqual([[1, 2], false]);
  await ask('retry');
  await latest().give(page([4], 20));
  expect(ids()).toEqual([4]);
  // The failed refresh leaves the next offset at 0, so the retry asks for 0 again.
  expect(load.mock.calls.flat()).toEqual([0, 20, 0, 0]);
});

test('a page that adds no row is followed by the next one, until five of them end the list', async () => {
  const { load, list, ask, latest, ids } = openList();
  await ask('loadMore');
  await latest().give(page([1, 2], 20));
  await ask('loadMore');
  // Both ids are known, so there are still two rows and the page counts as barren. The hook's
  // effect then requests offset 40 by itself.
  await latest().give(page([1, 2], 40));
  await latest().give(page([], 60));
  expect([list().loadingState, list().hasEnded]).toEqual(['loading', false]);
  await latest().give(page([3], 80));
  expect([ids(), list().loadingState]).toEqual([[1, 2, 3], 'idle']);
  expect(load.mock.calls.flat()).toEqual([0, 20, 40, 60]);

  await ask('loadMore');
  // `loadMore` makes one request and the first four answers set off one more each. With the four
  // from before, that makes nine.
  for (let repeats = 0; repeats < 5; repeats += 1) await latest().give(page([3], 80));
  expect([list().loadingState, list().hasEnded]).toEqual(['idle', true]);
  expect(load).toHaveBeenCalledTimes(9);
});

test('a refresh whose page is there at once loads on too, if that page adds no row', async () => {
  const { load, list, ask, latest } = openList();
  await ask('loadMore');
  await latest().give(page([], 20));
  // Within one `act`, React may see both changes in a single render, where `barrenPages` is 1 as
  // before. The new page object then still makes the effect run.
  await act(async () => {
    list().refresh();
    await latest().give(page([], 20));
  });
  expect(load.mock.calls.flat()).toEqual([0, 20, 0, 20]);
});

test('a page whose items are no list has failed', async () => {
  const { list, ask, latest } = openList();
  await ask('loadMore');
  await latest().give({ items: {} as Row[], next_offset: 20 });
  expect(list().status).toBe('failed');
});

test('a record that comes again takes the place of its older row', async () => {
  const { list, ask, latest } = openList();
  await ask('loadMore');
  await latest().give(page([1, 2], 20));
  await ask('loadMore');
  await latest().give(page([1, 3], 40, 'new'));
  // Setting a known key in a Map keeps its position, so row 1 changes in place.
  expect(list().rows.map(({ id, text }) => `${id} ${text}`)).toEqual(['1 new', '2 old', '3 new']);
});
