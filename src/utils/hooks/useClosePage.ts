import { useContext, useEffect, useState } from 'react';
import { LifecycleContext } from '#app/contexts.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { useLatest } from './useLatest.ts';

/**
 * Returns a function that closes this page only. It does nothing after unmount, and waits while another page covers
 * this one. `close` replaces the plain `popOrDismiss`.
 */
export function useClosePage(close: () => void = NativeNavigator.popOrDismiss): () => void {
  const latestClose = useLatest(close);
  const isSeen = useContext(LifecycleContext)?.active !== false;
  const [isDone, setDone] = useState(false);
  useEffect(() => {
    if (isDone && isSeen) latestClose.current();
  }, [isDone, isSeen, latestClose]);
  return () => setDone(true);
}
