import { useEffect, useState } from 'react';
import type { LookUp } from '#api/lookUps.ts';
import { Toast } from '#native-modules/Toast.ts';

let shownReason: unknown;

/** The cards of one batch fail together, in one go; the user hears of it once. */
export function showBatchError(reason: unknown): void {
  if (reason === shownReason) return;
  shownReason = reason;
  Promise.resolve().then(() => {
    shownReason = undefined;
  });
  Toast.showErrorMessage(String(reason));
}

/**
 * The record of an id, from a client that merges the look-ups of many cards. Undefined until the answer, and null when
 * there is none; the record of an earlier id stays until then.
 */
export function useLookUp<Entry>(
  request: (lookUp: LookUp<Entry>) => void,
  id: string | undefined,
  onError?: (reason: unknown) => void,
): Entry | null | undefined {
  const [entry, setEntry] = useState<Entry | null>();
  useEffect(() => {
    if (!id) return undefined;
    let isWanted = true;
    request({
      id,
      onSuccess(found) {
        if (isWanted) setEntry(found ?? null);
      },
      onError(reason) {
        if (!isWanted) return;
        setEntry(null);
        onError?.(reason);
      },
    });
    return () => {
      isWanted = false;
    };
  }, [request, id, onError]);
  return entry;
}
