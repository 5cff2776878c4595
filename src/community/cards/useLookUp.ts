import { useContext, useEffect, useState } from 'react';
import type { LookUp } from '#api/lookUps.ts';
import { AccountSwitchesContext } from '#app/contexts.ts';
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
 * when there is no id or no record. When the id changes, the old record stays until the response. When a guest signs up,
 * the record is looked up again, and stays if that fails.
 */
export function useLookUp<Entry>(
  request: (lookUp: LookUp<Entry>) => void,
  id: string | undefined,
  onError?: (reason: unknown) => void,
): Entry | null | undefined {
  const { count } = useContext(AccountSwitchesContext);
  const [found, setFound] = useState<{ id?: string; entry: Entry | null }>();
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs again when a guest signs up, not when a record is found
  useEffect(() => {
    if (!id) return undefined;
    let isCurrent = true;
    request({
      id,
      onSuccess(entry) {
        if (isCurrent) setFound({ id, entry: entry ?? null });
      },
      onError(reason) {
        if (!isCurrent || found?.id === id) return;
        setFound({ entry: null });
        onError?.(reason);
      },
    });
    return () => {
      isCurrent = false;
    };
  }, [request, id, onError, count]);
  return id ? found?.entry : null;
}
