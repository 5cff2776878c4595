import { useContext, useEffect, useRef, useState } from 'react';
import { LifecycleContext } from '#app/contexts.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { useLatest } from './useLatest.ts';
import { useTimers } from './useTimers.ts';

/** A page that is still there by then stays open: the host cannot close the first page of a tab. */
const STAYS_AFTER_MS = 2000;

/**
 * Returns a function that closes this page only. It does nothing after unmount, and waits while another page covers
 * this one. `close` replaces the plain `popOrDismiss`.
 *
 * The function's promise settles only if the host keeps the page open. An action that ends with `return closePage()`
 * therefore stays in flight, and `useAction` ignores further presses while the page slides away.
 */
export function useClosePage(close: () => void = NativeNavigator.popOrDismiss): () => Promise<void> {
  const latestClose = useLatest(close);
  const isSeen = useContext(LifecycleContext)?.active !== false;
  const timers = useTimers();
  const waiting = useRef<(() => void)[]>([]);
  const [isDone, setDone] = useState(false);
  useEffect(() => {
    if (!isDone || !isSeen) return;
    latestClose.current();
    timers.after(STAYS_AFTER_MS, () => {
      setDone(false);
      for (const resolve of waiting.current.splice(0)) resolve();
    });
  }, [isDone, isSeen, latestClose, timers]);
  return () => {
    setDone(true);
    return new Promise((resolve) => waiting.current.push(resolve));
  };
}
