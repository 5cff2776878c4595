import { configure, getConfig } from '@testing-library/react';
import { unstable_IdlePriority, unstable_scheduleCallback } from 'scheduler';
import { afterAll, vi } from 'vitest';

/** The default of one second is too short on a busy machine. */
const TIMEOUT = 10_000;

const reactIdle = () =>
  new Promise<void>((resolve) => unstable_scheduleCallback(unstable_IdlePriority, () => resolve()));

/**
 * Makes `findBy…`, `waitFor` and `vi.waitFor` end only when React has nothing left to do. React renders a moment after
 * a response and runs effects a moment after that; until then a pressable has its old handler.
 */
export function steadyWaits(): void {
  const { asyncWrapper } = getConfig();
  const { waitFor } = vi;
  configure({ asyncUtilTimeout: TIMEOUT, asyncWrapper: (wait) => asyncWrapper(() => wait().finally(reactIdle)) });
  vi.waitFor = (check, options = TIMEOUT) => waitFor(check, options).finally(reactIdle);
  afterAll(() => {
    configure({ asyncWrapper });
    vi.waitFor = waitFor;
  });
}
