/*
 * Starts a download in the host and turns the events that follow into one promise. The
 * subscriptions write the outcome to `reported`, and a poll reads it from there until it is set or
 * the time is up. `reported` and the timers are shared by all calls of one hook, so only one
 * download may run at a time.
 */
import { useRef, useState } from 'react';
import type { BetaBundleRecord } from '#api/DorxAPIClient.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { useTimers } from '#utils/hooks/useTimers.ts';

const POLL_MS = 500;
const TIMEOUT_MS = 60_000;

type Result = 'success' | 'download failed' | 'download timeout';

/** Downloads a bundle through the host. Once the page has closed, a download never settles. */
export function useBundleDownload() {
  const [downloadProgress, setDownloadProgress] = useState(0);
  // A ref, because the poll must read the newest value and not the one from the render that
  // started the download.
  const reported = useRef<Result>(undefined);
  const timers = useTimers();

  // `useBusEvent` is not used, because it would hide that a failure event came without a description.
  useOnMount(() => {
    // The object's identity ties the three subscriptions together, so one call removes them all.
    const context = {};
    J6PubSub.subscribe(context, J6PubSubEvents.BUNDLE_DID_UPDATE, () => {
      reported.current = 'success';
    });
    J6PubSub.subscribe(context, J6PubSubEvents.BUNDLE_FAILED_UPDATE, (description) => {
      // A failure without a description leaves no result, so the wait goes on until another event
      // or the timeout.
      reported.current = description ? 'download failed' : undefined;
    });
    J6PubSub.subscribe(context, J6PubSubEvents.BUNDLE_DOWNLOAD_PROGRESS, (data) => {
      setDownloadProgress(data?.percent ?? 0);
    });
    return () => J6PubSub.unsubscribe(context);
  });

  async function downloadBundle({ bundle_url, md5 }: BetaBundleRecord): Promise<Result> {
    if (!/^https:\/\//i.test(bundle_url)) return 'download failed';
    // This must come before the host is called, or the first poll could take the result of an
    // earlier download.
    reported.current = undefined;
    setDownloadProgress(0);
    AppInfo.downloadBundleFromUrl(bundle_url, md5);
    return new Promise((resolve) => {
      const settle = (result: Result) => {
        // Drops whichever timers are left, the next poll or the timeout, so nothing fires after
        // the result.
        timers.clear();
        resolve(result);
      };
      // Each poll schedules the next one only if there is no result yet. An event after 600 ms is
      // noticed at 1000 ms.
      const poll = () => timers.after(POLL_MS, () => (reported.current ? settle(reported.current) : poll()));
      poll();
      timers.after(TIMEOUT_MS, () => settle('download timeout'));
    });
  }

  return { downloadBundle, downloadProgress };
}
