import { useEffect } from 'react';

const retries = new Set<() => void>();

/**
 * For a part of a row that loads by itself: a refresh keeps the rows mounted, so a failed part would stay away. It gives
 * its `retry` while it has failed. The retry shows neither a spinner nor a second toast.
 */
export function useRetryOnRefresh(retry: (() => void) | undefined): void {
  useEffect(() => {
    if (!retry) return undefined;
    retries.add(retry);
    return () => void retries.delete(retry);
  }, [retry]);
}

/**
 * Each refresh that keeps a list's rows calls this. A first load does not: each page that opens would repeat all failures.
 */
export function retryFailedParts(): void {
  for (const retry of retries) retry();
}
