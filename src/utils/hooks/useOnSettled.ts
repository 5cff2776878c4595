import { useEffect } from 'react';
import { useLatest } from './useLatest.ts';
import type { Load } from './useLoad.ts';

/** Calls back after each outcome of a load has been rendered, and so never after unmount. */
export function useOnSettled<Data>(load: Load<Data>, callback: (outcome: { data?: Data; error?: unknown }) => void) {
  const report = useLatest(() => callback(load));
  useEffect(() => {
    if (load.status !== 'loading') report.current();
  }, [load.status, report]);
}
