import { useEffect } from 'react';

const retries = new Set<() => void>();

/**
 * Loads a failed part of a row again when a list is refreshed, because the rows stay mounted then. Give `retry` only while
 * the part has failed; it should show neither a spinner nor a second toast.
 */
export function useRetryOnRefresh(retry: (() => void) | undefined): void {
  useEffect(() => {
    if (!retry) return undefined;
    retries.add(retry);
    return () => void retries.delete(retry);
  }, [retry]);
}

/**
 * Belongs to each refresh that keeps a list's rows, but not to a first load: every page that opens would repeat all
 * failures.
 */
export function retryFailedParts(): void {
  for (const retry of retries) retry();
}
