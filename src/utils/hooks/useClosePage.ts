import { useContext, useEffect, useState } from 'react';
import { LifecycleContext } from '#app/contexts.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { useLatest } from './useLatest.ts';

/**
 * Returns a function that closes this page only. It does nothing after unmount, and waits while another page covers
 * this one. `close` replaces the plain `popOrDismiss`.
 *
 * The function's promise never settles. An action that ends with `return closePage()` therefore stays in flight, and
 * `useAction` ignores further presses while the page slides away.
 */
export function useClosePage(close: () => void = NativeNavigator.popOrDismiss): () => Promise<never> {
  const latestClose = useLatest(close);
  const isSeen = useContext(LifecycleContext)?.active !== false;
  const [isDone, setDone] = useState(false);
  useEffect(() => {
    if (isDone && isSeen) latestClose.current();
  }, [isDone, isSeen, latestClose]);
  return () => {
    setDone(true);
    return new Promise(() => {});
  };
}
