/*
 * Keeps the handles of waiting timers in one set per component, which a timer leaves when it fires
 * or is cancelled.
 */
import { useState } from 'react';
import { useIsMounted } from './useIsMounted.ts';
import { useOnMount } from './useOnMount.ts';

/** Timers that are cancelled on unmount. */
export function useTimers() {
  const isMounted = useIsMounted();
  const [timers] = useState(() => {
    const running = new Set<ReturnType<typeof setTimeout>>();
    return {
      /** Returns a function that cancels this timer. */
      after(ms: number, callback: () => void): () => void {
        // Code after an `await` can get here once the cleanup has run, and nothing would cancel a
        // timer started then.
        if (!isMounted()) return () => {};
        const timer = setTimeout(() => {
          running.delete(timer);
          callback();
        }, ms);
        running.add(timer);
        return () => {
          running.delete(timer);
          clearTimeout(timer);
        };
      },
      clear(): void {
        for (const timer of running) clearTimeout(timer);
        running.clear();
      },
    };
  });
  useOnMount(() => timers.clear);
  return timers;
}
