import { useEffect, useState } from 'react';
import { type Debounced, debounce } from '#utils/debounce.ts';
import { useLatest } from './useLatest.ts';
import { useOnMount } from './useOnMount.ts';

/** A stable debounced function that calls the latest render's `fn`. Unmounting cancels a waiting call. */
export function useDebouncedCallback<Args extends unknown[]>(
  fn: (...args: Args) => void,
  waitMs: number,
  maxWaitMs?: number,
): Debounced<Args> {
  const latest = useLatest(fn);
  const [debounced] = useState(() => debounce((...args: Args) => latest.current(...args), waitMs, maxWaitMs));
  useOnMount(() => debounced.cancel);
  return debounced;
}

/** Follows `value` once it has stayed the same for `waitMs`. */
export function useDebounce<Value>(value: Value, waitMs: number): Value {
  const [settled, setSettled] = useState(value);
  const settle = useDebouncedCallback((next: Value) => setSettled(() => next), waitMs);
  useEffect(() => settle(value), [settle, value]);
  return settled;
}
