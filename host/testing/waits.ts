import { act, waitFor } from '@testing-library/react';
import { expect, vi } from 'vitest';
import type { Phone } from './phones.tsx';

/** The client collects some requests for 10 ms before it sends them. */
const BATCH_MS = 20;

/** Lets real time pass, and renders what happens in it. To wait for something, name it to `waitFor` instead. */
export const pause = (ms: number) => act(() => new Promise<void>((resolve) => setTimeout(resolve, ms)));

/**
 * Makes the timers that start from here on wait for `advance`. Until `vi.useRealTimers()`, nothing that waits may be
 * used: `findBy…`, `waitFor`, `press`.
 */
export const fakeTimers = () =>
  void vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date'] });

/** Moves the fake timers on, and renders what they cause. */
export const advance = (ms: number) => act(async () => void (await vi.advanceTimersByTimeAsync(ms)));

/** `advance` for a component that must be rendered and measured between its timers. */
export async function advanceInSteps(ms: number, stepMs = 50): Promise<void> {
  for (let time = 0; time < ms; time += stepMs) await advance(stepMs);
}

/** Waits until every request has its response, the page has rendered it, and no further request follows from it. */
export async function responded({ backend }: Pick<Phone, 'backend'>): Promise<void> {
  const noneWaiting = () =>
    waitFor(() => expect(backend.requests.filter(({ status }) => status === 'waiting')).toEqual([]));
  let count: number;
  do {
    count = backend.requests.length;
    await noneWaiting();
    await pause(BATCH_MS);
  } while (backend.requests.length !== count);
}

/** Waits until the container on top shows no spinner. */
export const loaded = ({ top }: Phone) => waitFor(() => expect(top().queryAllByLabelText('Loading')).toEqual([]));

/** Waits until the page of `pushPage` has closed. */
export const pageClosed = ({ host }: Phone) => waitFor(() => expect(host.containers).toHaveLength(1));
