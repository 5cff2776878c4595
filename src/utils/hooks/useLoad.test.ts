/*
 * Drives the hook with requests that each test settles by hand, so it decides which answer comes
 * and when. Every call of the load function adds an entry to `requests`, which the tests index in
 * the order that mounting, retry, refresh and new keys start loads.
 */
import { act, renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';
import { runOnPhone } from '../../../host/testing.tsx';
import { useLoad } from './useLoad.ts';

function renderLoad() {
  runOnPhone();
  const requests: { give(text: string): Promise<void>; fail(): Promise<void> }[] = [];
  const load = () =>
    new Promise<string>((resolve, reject) => {
      requests.push({
        give: (text) => act(async () => resolve(text)),
        fail: () => act(async () => reject(new Error('offline'))),
      });
    });
  return { requests, ...renderHook((id: number) => useLoad(load, id), { initialProps: 1 }) };
}

test('a failed load can be retried, and a failed refresh keeps the data', async () => {
  const { requests, result } = renderLoad();
  await requests[0]?.fail();
  expect(result.current.status).toBe('failed');
  act(() => void result.current.retry());
  expect(result.current.status).toBe('loading');
  await requests[1]?.give('first');
  act(() => void result.current.refresh());
  await requests[2]?.fail();
  expect(result.current).toMatchObject({ status: 'loaded', data: 'first' });
});

test('never shows the record of another key', async () => {
  const { requests, result, rerender } = renderLoad();
  await requests[0]?.give('one');
  rerender(2);
  expect(result.current.data).toBeUndefined();
  // Requests 1 and 2 belong to keys 2 and 3. The newer one answers first, so "two" no longer holds
  // the latest request number and is dropped.
  rerender(3);
  await requests[2]?.give('three');
  await requests[1]?.give('two');
  expect(result.current.data).toBe('three');
});
