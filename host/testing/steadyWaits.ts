import { act, configure, getConfig } from '@testing-library/react';
import { unstable_IdlePriority, unstable_scheduleCallback } from 'scheduler';
import { afterAll, vi } from 'vitest';

/** The default of one second is too short on a busy machine. */
const TIMEOUT = 10_000;

/** Inside `act`, React also finishes what follows from its work, such as the updates that effects make. */
const reactIdle = () =>
  act(() => new Promise<void>((resolve) => unstable_scheduleCallback(unstable_IdlePriority, () => resolve())));

const isReplaced = (found: unknown) => found instanceof Element && !found.isConnected;

/**
 * Ends a wait only when React has nothing left to do. React renders a moment after a response and runs effects a moment
 * after that: until then a pressable has its old handler, or is about to be replaced.
 */
async function untilSteady<Found>(wait: () => Promise<Found>): Promise<Found> {
  const found = await wait();
  await reactIdle();
  return [found].flat().some(isReplaced) ? untilSteady(wait) : found;
}

/** Applies to `findBy…`, `waitFor` and `vi.waitFor` in the running test file. */
export function steadyWaits(): void {
  const { asyncWrapper, getElementError } = getConfig();
  const { waitFor } = vi;
  configure({
    asyncUtilTimeout: TIMEOUT,
    asyncWrapper: (wait) => untilSteady(() => asyncWrapper(wait)),
    // A wait that fails prints the page. Without this, so does each of its checks, which takes longer than rendering.
    getElementError: (message, container) =>
      message && Reflect.get(getConfig(), '_disableExpensiveErrorDiagnostics')
        ? Object.assign(new Error(message), { name: 'TestingLibraryElementError' })
        : getElementError(message, container),
  });
  vi.waitFor = (check, options = TIMEOUT) => untilSteady(() => waitFor(check, options));
  afterAll(() => {
    configure({ asyncWrapper, getElementError });
    vi.waitFor = waitFor;
  });
}
