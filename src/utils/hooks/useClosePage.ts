import { useContext, useEffect, useState } from 'react';
import { LifecycleContext } from '#app/contexts.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';

/**
 * Returns a function that closes this page only. It does nothing after unmount, and waits while another page covers
 * this one.
 */
export function useClosePage(): () => void {
  const isSeen = useContext(LifecycleContext)?.active !== false;
  const [isDone, setDone] = useState(false);
  useEffect(() => {
    if (isDone && isSeen) NativeNavigator.popOrDismiss();
  }, [isDone, isSeen]);
  return () => setDone(true);
}
