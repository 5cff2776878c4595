import { useState } from 'react';
import { toastError } from '#utils/errorText.ts';
import { oneAtATime } from '#utils/oneAtATime.ts';
import { useLatest } from './useLatest.ts';

/**
 * Guards a user's action: presses are ignored while it is in flight, and an error that it lets through is toasted.
 * Returns a stable function that runs the latest render's action, and whether it is running.
 */
export function useAction<Args extends unknown[]>(
  action: (...args: Args) => unknown,
): [run: (...args: Args) => Promise<void>, busy: boolean] {
  const latest = useLatest(action);
  const [busy, setBusy] = useState(false);
  const [run] = useState(() => {
    const guarded = oneAtATime((...args: Args) => latest.current(...args), setBusy);
    return (...args: Args) => guarded(...args).catch((error) => toastError(error));
  });
  return [run, busy];
}
