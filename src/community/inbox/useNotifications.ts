/*
 * Loads the inbox's notifications page by page and marks them as read. `usePagedLoad` keeps the
 * rows and gets its pages from `loadAndAnnounce`, which adds an event or an error toast to the
 * result of `loadPage`. Refreshing, loading more and retrying all go through `loadData`.
 * `reportSeen` tells only the server, while `setItemRead` also changes the row.
 */
import { useCallback } from 'react';
import { getNotifications, type NotificationRecord, setNotificationRead } from '#api/inbox.ts';
import type { AdConfig, Id } from '#api/records.ts';
import { type RowsPage, usePagedLoad } from '#components/list/usePagedLoad.ts';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { NativeStoragePrefs } from '#native-modules/NativeStoragePrefs.ts';
import { captureException } from '#utils/captureException.ts';
import { toastLoadError } from '#utils/errorText.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { useFirstTime } from '#utils/hooks/useFirstTime.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { includesId, isSameId, keyOfRecord } from '#utils/ids.ts';

type Page = RowsPage<NotificationRecord> & { adConfig?: AdConfig };

/** Loads the notifications older than `endNtfTs`, or the newest for 0. A page whose records are all hidden is skipped. */
async function loadPage(endNtfTs: number): Promise<Page> {
  const { notifications = [], ad_config } = (await getNotifications(endNtfTs)) ?? {};
  // If the hidden ids cannot be read, nothing is filtered and the page still loads.
  const hidden = await new NativeStoragePrefs().getHiddenNotifications().catch(() => []);
  const items = notifications.filter((record) => record && !includesId(hidden, record.id));
  // Taken from the unfiltered records, so hidden ones move the offset on too.
  const oldest = notifications.at(-1)?.time_created;
  // The offset must strictly fall, or there is no next one: after 500, an oldest time of 400 goes
  // on and one of 500 stops. This also keeps the recursion below from repeating a page.
  const next_offset = oldest && (!endNtfTs || oldest < endNtfTs) ? oldest : undefined;
  return items.length === 0 && next_offset ? loadPage(next_offset) : { items, next_offset, adConfig: ad_config };
}

async function loadAndAnnounce(endNtfTs: number): Promise<Page> {
  try {
    const page = await loadPage(endNtfTs);
    J6PubSub.publish(J6PubSubEvents.NOTIFICATION_LIST_REFRESH);
    return page;
  } catch (error) {
    toastLoadError(error);
    // Thrown again so that the list learns of the failure as well.
    throw error;
  }
}

/** The inbox's list. A load that is requested during another is dropped. */
export function useNotifications() {
  // The first load is started below through `loadData`, so that `loading` covers it.
  const list = usePagedLoad(loadAndAnnounce, { keyOf: keyOfRecord, loadOnMount: false });
  const failed = list.loadingState === 'failed';
  const [loadData, loading] = useAction((more: boolean) => {
    if (!more) return list.refresh({ resumeOnFailure: true });
    return failed ? list.retry() : list.loadMore();
  });
  useOnMount(() => void loadData(false));

  const isFirstReport = useFirstTime();
  const reportSeen = useCallback(
    ({ id }: NotificationRecord) => {
      if (isFirstReport(String(id))) setNotificationRead(id).catch(captureException);
    },
    [isFirstReport],
  );

  async function setItemRead(id: Id): Promise<void> {
    const rows = list.getRows();
    const record = rows.find((row) => isSameId(row.id, id));
    // A missing or already read record sends no request.
    if (record?.unread !== 1) return;
    // The row turns read before the request is sent, so the display does not wait for it.
    list.setRows(rows.map((row) => (row === record ? { ...row, unread: 0 } : row)));
    await setNotificationRead(id);
  }

  const { rows: notifications, page, hasEnded: finished } = list;
  return { notifications, adConfig: page?.adConfig, loading, failed, finished, loadData, reportSeen, setItemRead };
}
