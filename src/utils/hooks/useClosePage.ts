import { useContext, useEffect, useState } from 'react';
import { LifecycleContext } from '#app/contexts.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';

/** Closes this page and no other: nothing once it has gone, and under another page not before the user is back. */
export function useClosePage(): () => void {
  const isSeen = useContext(LifecycleContext)?.active !== false;
  const [isDone, setDone] = useState(false);
  useEffect(() => {
    if (isDone && isSeen) NativeNavigator.popOrDismiss();
  }, [isDone, isSeen]);
  return () => setDone(true);
}
