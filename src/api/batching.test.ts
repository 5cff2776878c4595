/*
 * Tests how requests are grouped: by `batchRequest`, by `BulkFetcher`, and by `settleLookUps`,
 * which hands the results of one load to its callers. Fake timers are installed before each test,
 * so time passes only when a test advances it, and pauses and windows can be checked to the
 * millisecond. Mocked handlers record their calls, which show how the items were grouped.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { BulkFetcher, batchRequest } from './batching.ts';
import { type LookUp, settleLookUps } from './lookUps.ts';

beforeEach(() => void vi.useFakeTimers());

describe('a queue', () => {
  const times = (count: number, action: (index: number) => void) => Array.from({ length: count }, (_, i) => action(i));

  test('waits for a pause of 10 ms, or for the 51st item', () => {
    const handler = vi.fn();
    const enqueue = batchRequest<number>(handler);
    // Nine ms pass after each item, so the next one restarts the 10 ms timer with 1 ms left, and
    // nothing is handled in 450 ms.
    times(50, (index) => {
      enqueue(index);
      vi.advanceTimersByTime(9);
    });
    expect(handler).not.toHaveBeenCalled();
    // This is the 51st item and flushes at once; the one after it waits alone for its timer.
    enqueue(50);
    enqueue(51);
    vi.advanceTimersByTime(10);
    expect(handler.mock.calls.map(([batch]) => batch.length)).toEqual([51, 1]);
  });

  test('keeps what its handler adds for the next batch', () => {
    const batches: string[][] = [];
    const enqueue = batchRequest<string>((batch) => {
      batches.push(batch);
      if (batch[0] === 'a') enqueue('b');
    });
    enqueue('a');
    vi.runAllTimers();
    expect(batches).toEqual([['a'], ['b']]);
  });
});

describe('look-ups of one batch', () => {
  const lookUp = (id: string): LookUp<string> => ({ id, onSuccess: vi.fn(), onError: vi.fn() });

  test('request each id once and get their own results, also after a callback throws', async () => {
    const batch = ['a', 'b', 'a', 'c'].map(lookUp);
    // Throws in the first look-up: the others must still get their results, and no `onError` may
    // run as if the load had failed.
    vi.mocked(batch[0] as LookUp<string>).onSuccess.mockImplementation(() => {
      throw new Error('The page has closed');
    });
    const load = vi.fn(async () => ['A', undefined, 'C']);
    await settleLookUps(batch, load);
    expect(load).toHaveBeenCalledExactlyOnceWith(['a', 'b', 'c']);
    expect(batch.map(({ onSuccess }) => vi.mocked(onSuccess).mock.calls)).toEqual([
      [['A']],
      [[undefined]],
      [['A']],
      [['C']],
    ]);
    for (const { onError } of batch) expect(onError).not.toHaveBeenCalled();
  });

  test('all get the failure', async () => {
    const batch = ['a', 'b'].map(lookUp);
    await settleLookUps(
      batch,
      async () => Promise.reject(new Error('No')),
      () => 'Failed',
    );
    for (const { onError } of batch) expect(onError).toHaveBeenCalledExactlyOnceWith('Failed');
  });
});

describe('a bulk fetcher', () => {
  // Leaves out id 9 and reverses the rest, so entries have to be matched by id, not by position.
  const recordsOf = async (ids: (string | number)[]) =>
    ids
      .filter((id) => id !== 9)
      .map((id) => ({ id: Number(id) }))
      .reverse();

  test('serves a window with one fetch, each caller in the order of its ids', async () => {
    const fetchFn = vi.fn(recordsOf);
    const fetcher = new BulkFetcher(fetchFn);
    const first = fetcher.fetch([2, 1, 9, 2]);
    await vi.advanceTimersByTimeAsync(99);
    const second = fetcher.fetch(['1', 3]);
    await vi.advanceTimersByTimeAsync(1);
    const late = fetcher.fetch([1]);
    expect(await first).toEqual([{ id: 2 }, { id: 1 }, undefined, { id: 2 }]);
    expect(await second).toEqual([{ id: 1 }, { id: 3 }]);
    await vi.runAllTimersAsync();
    expect(await late).toEqual([{ id: 1 }]);
    // A Set tells the number 1 from the string '1', so both reach the fetch, yet both find the
    // same entry by its string key.
    expect(fetchFn.mock.calls).toEqual([[[2, 1, 9, '1', 3]], [[1]]]);
  });

  test('fails all callers of a window and goes on with the next', async () => {
    const fetchFn = vi.fn(recordsOf).mockRejectedValueOnce(new Error('No'));
    const fetcher = new BulkFetcher(fetchFn);
    // Both promises get their handlers here, before the timers run and reject them.
    const failed = Promise.allSettled([fetcher.fetch([1]), fetcher.fetch([2])]);
    await vi.runAllTimersAsync();
    expect((await failed).map(({ status }) => status)).toEqual(['rejected', 'rejected']);
    const next = fetcher.fetch([3]);
    await vi.runAllTimersAsync();
    expect(await next).toEqual([{ id: 3 }]);
  });
});
