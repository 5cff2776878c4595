/*
 * Reads a BehaviorSubject as React state: the component renders with its current value and renders
 * again when an emission changes that value.
 */
import { useCallback, useSyncExternalStore } from 'react';
import type { BehaviorSubject } from 'rxjs';

export function useSubject<Value>(subject: BehaviorSubject<Value>): Value {
  // A new function on each render would make React unsubscribe and subscribe again.
  const subscribe = useCallback(
    (onChange: () => void) => {
      const subscription = subject.subscribe(onChange);
      return () => subscription.unsubscribe();
    },
    [subject],
  );
  return useSyncExternalStore(subscribe, () => subject.value);
}
