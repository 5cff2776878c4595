/*
 * Loads a topic feed page by page and lets one load run at a time. First pages, further pages and
 * retries pass through the same gate, which drops a request while another load is running. A page
 * at offset 0 can come from the background check's cache instead of the network, and each accepted
 * page is reported back to that check so that it knows which topics are already loaded. A refresh
 * that must reach the back end waits for the running load, then drops the cache before it starts.
 */
import { useRef, useState } from 'react';
import { markViewedRecommendGroups } from '#api/groups.ts';
import { processDataMapInResponse } from '#api/mergeUsers.ts';
import type { AdConfig, TopicFeedResponse, TopicRecord } from '#api/records.ts';
import { type RowsPage, usePagedLoad } from '#components/list/usePagedLoad.ts';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { ServerError } from '#utils/ApiErrors.ts';
import { useIsMounted } from '#utils/hooks/useIsMounted.ts';
import { useLatest } from '#utils/hooks/useLatest.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { keyOfRecord } from '#utils/ids.ts';
import { mapGoodsToOption } from '#utils/productPolls.ts';
import { type TopicFeedOptions, useNewTopicCheck } from './useNewTopicCheck.ts';

/** The pages of a topic feed. Loads never overlap: one that is requested during another is dropped. */
export function useTopicFeed({ isShown, ...options }: TopicFeedOptions & { isShown: boolean }) {
  const { fetchTopics, autoRefresh, groupId, tabName } = options;
  const isMounted = useIsMounted();
  const check = useNewTopicCheck(options);
  const [refreshKey, setRefreshKey] = useState(0);
  const adConfigs = useRef<{ feed_ad_config?: AdConfig; banner_ad_config?: AdConfig }>({});
  const isLoading = useRef(false);
  // Holds a single waiting refresh: a later one replaces an earlier one, so at most one runs after
  // the load.
  const afterLoad = useRef<() => void>(undefined);

  async function loadPage(offset: number): Promise<TopicFeedResponse & RowsPage<TopicRecord>> {
    const page = await ((offset === 0 && autoRefresh && check.deliverCached()) || fetchTopics(offset));
    if (!isMounted()) return {};
    // A first page without topics counts as a failure, while a later one is just an empty page.
    // This must come before `pageLoaded`, which forgets the known ids and the cached page at
    // offset 0.
    if (offset === 0 && !page.topics) throw new ServerError('No topics in result');
    const items = (page.topics ?? []).filter(Boolean).map((topic) => mapGoodsToOption(topic, page.map));
    check.pageLoaded(items, offset === 0);

    const gifters = page.recommended_top_contributor?.top_contributor;
    if (gifters) processDataMapInResponse(gifters);
    const groupIds = page.highlight_groups?.flatMap((group) => group?.id ?? []);
    if (groupIds?.length) markViewedRecommendGroups(groupIds, tabName).catch(() => {});
    // A page without ad settings keeps those of the pages before it. They are spread after `page`
    // below, so that a missing value does not win.
    adConfigs.current = {
      feed_ad_config: page.feed_ad_config ?? adConfigs.current.feed_ad_config,
      banner_ad_config: page.banner_ad_config ?? adConfigs.current.banner_ad_config,
    };
    return { ...page, ...adConfigs.current, items };
  }
  const list = usePagedLoad(loadPage, { keyOf: keyOfRecord, endsAtZero: true, loadOnMount: false, isShown });

  async function runAlone(load: () => Promise<void>) {
    if (isLoading.current) return;
    // A ref changes at once, so a second call before the next render is dropped too.
    isLoading.current = true;
    await load();
    // Must be cleared before the waiting refresh runs, or the gate would drop the load it starts.
    isLoading.current = false;
    const waiting = afterLoad.current;
    afterLoad.current = undefined;
    if (isMounted()) waiting?.();
  }
  const loadFirstPage = () =>
    runAlone(() => {
      // Published inside the gate, so a dropped refresh announces nothing.
      J6PubSub.publish(J6PubSubEvents.TOPICS_REFRESHED, { groupId, tabName });
      return list.refresh({ resumeOnFailure: true });
    });
  useOnMount(() => void loadFirstPage());

  // The key changes and the click is logged even if the gate drops the load.
  const onRefresh = useLatest(() => {
    setRefreshKey((key) => key + 1);
    loadFirstPage();
    LoggingEvent.BTN_CLK_FORUM_MANUAL_REFRESH({ tab_name: tabName, group_id: groupId });
  });

  return {
    list,
    /** Changes with each refresh, so that ads are requested anew. */
    refreshKey,
    hasNewTopics: autoRefresh && check.hasCached,
    onRefresh: () => onRefresh.current(),
    loadMore() {
      if (list.page) runAlone(list.loadingState === 'failed' ? list.retry : list.loadMore);
    },
    /** Runs a refresh that has to reach the back end: after the current load, and without the cached page. */
    refreshFromBackEnd(refresh: () => void) {
      const run = () => {
        check.dropCached();
        refresh();
      };
      if (isLoading.current) afterLoad.current = run;
      else run();
    },
  };
}
