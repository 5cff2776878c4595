/*
 * Keeps switches that flip before the server answers and flip back if it refuses. Each change
 * joins a history for its item, and what is shown is derived from that history, so overlapping
 * requests may finish in any order.
 */
import { useState } from 'react';
import { type NotificationSettingItem, updateNotificationCustomize } from '#api/inbox.ts';
import type { Id } from '#api/records.ts';
import { toastError } from '#utils/errorText.ts';
import { isSameId } from '#utils/ids.ts';

interface Change {
  enabled: boolean;
  failed?: boolean;
}

/** Switches that show and send each change at once. A switch shows its latest change that has not failed. */
export function useItemSwitches(initial: NotificationSettingItem[], onChange?: (id: Id, enabled: boolean) => void) {
  const [items, setItems] = useState(initial);
  const [histories] = useState(() => new Map<Id, Change[]>());

  async function setEnabled({ id, enabled: before }: NotificationSettingItem, enabled: boolean): Promise<void> {
    // The first entry is the value before any change. It is never marked as failed, so there is
    // always one to fall back to.
    const history = histories.get(id) ?? [{ enabled: Boolean(before) }];
    const latestValidChange = () => history.filter(({ failed }) => !failed).at(-1);
    const show = () => {
      const shown = Boolean(latestValidChange()?.enabled);
      setItems((old) => old.map((item) => (isSameId(item.id, id) ? { ...item, enabled: shown } : item)));
      onChange?.(id, shown);
    };
    const change: Change = { enabled };
    history.push(change);
    histories.set(id, history);
    show();
    try {
      await updateNotificationCustomize(id, enabled);
    } catch (error) {
      // Asked before the mark, because `latestValidChange` skips failed changes. If on is followed
      // by off and on then fails, off stays shown and no error appears.
      const isShown = latestValidChange() === change;
      change.failed = true;
      if (!isShown) return;
      show();
      toastError(error);
    }
  }

  return { items, setEnabled };
}
