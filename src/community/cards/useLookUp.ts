import { useContext, useEffect, useState } from 'react';
import type { LookUp } from '#api/lookUps.ts';
import { AccountSwitchesContext } from '#app/contexts.ts';
import { useRetryOnRefresh } from '#components/list/useRetryOnRefresh.ts';
import { Toast } from '#native-modules/Toast.ts';

let shownReason: unknown;

/** The cards of one batch fail together, so the user gets only one toast. */
export function showBatchError(reason: unknown): void {
  if (reason === shownReason) return;
  shownReason = reason;
  Promise.resolve().then(() => {
    shownReason = undefined;
  });
  Toast.showErrorMessage(String(reason));
}

/**
 * Loads a record through a client that batches the look-ups of many cards. Returns undefined while loading and null
 * when there is no id or no record. When the id changes, the old record stays until the response. After a failure, the
 * next refresh of a list tries again. When a guest signs up, the record is looked up again, and stays if that fails.
 */
export function useLookUp<Entry>(
  request: (lookUp: LookUp<Entry>) => void,
  id: string | undefined,
  onError?: (reason: unknown) => void,
): Entry | null | undefined {
  const { count } = useContext(AccountSwitchesContext);
  const [found, setFound] = useState<{ id?: string; entry: Entry | null; retry?: () => void }>();
  useRetryOnRefresh(found?.retry);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs again when a guest signs up, not when a record is found
  useEffect(() => {
    if (!id) return undefined;
    let isCurrent = true;
    // A failure changes nothing once the record is there, or the first failure has been reported.
    let isSettled = found?.id === id;
    const lookUp = () =>
      request({
        id,
        onSuccess(entry) {
          isSettled = true;
          if (isCurrent) setFound({ id, entry: entry ?? null });
        },
        onError(reason) {
          if (!isCurrent || isSettled) return;
          isSettled = true;
          setFound({ entry: null, retry: lookUp });
          onError?.(reason);
        },
      });
    lookUp();
    return () => {
      isCurrent = false;
    };
  }, [request, id, onError, count]);
  return id ? found?.entry : null;
}
