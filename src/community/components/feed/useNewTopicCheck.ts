import { useState } from 'react';
import { followChanges } from '#api/changes.ts';
import type { Id, TopicFeedResponse, TopicRecord } from '#api/records.ts';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { useIsMounted } from '#utils/hooks/useIsMounted.ts';
import { useLatest } from '#utils/hooks/useLatest.ts';
import { useTimers } from '#utils/hooks/useTimers.ts';

const CHECK_INTERVAL = 1_800_000;
/** A cached page that is older than the interval is stale when it is shown, so the next check comes this soon. */
const CHECK_AFTER_STALE_PAGE = 10_000;
const CACHED_PAGE_DELAY = 50;

export interface TopicFeedOptions {
  fetchTopics(offset: number): Promise<TopicFeedResponse>;
  autoRefresh: boolean;
  groupId?: Id;
  tabName: string;
}

/** Checks a feed for new topics in the background, and keeps the first page that has some for the next refresh. */
export function useNewTopicCheck(options: TopicFeedOptions) {
  const latest = useLatest(options);
  const timers = useTimers();
  const isMounted = useIsMounted();
  const [hasCached, setHasCached] = useState(false);
  const [actions] = useState(() => {
    const loadedIds = new Set<string>();
    let cached: { page: TopicFeedResponse; withChanges: ReturnType<typeof followChanges>; foundAt: number } | undefined;
    let cancelCheck = () => {};

    function scheduleCheck(delay: number) {
      cancelCheck();
      cancelCheck = timers.after(delay, () => {
        if (latest.current.autoRefresh) check().catch(() => {});
      });
    }

    async function check() {
      const response = await latest.current.fetchTopics(0);
      if (!isMounted()) return;
      if (!response.topics?.some(({ id }) => !loadedIds.has(String(id)))) return scheduleCheck(CHECK_INTERVAL);
      cached = { page: response, withChanges: followChanges(), foundAt: Date.now() };
      setHasCached(true);
      const { groupId, tabName } = latest.current;
      J6PubSub.publish(J6PubSubEvents.NEW_TOPICS_AVAILABLE, { groupId, tabName });
      J6PubSub.publish(J6PubSubEvents.SHOW_COMMUNITY_RED_DOT, {});
    }

    function dropCached() {
      cached = undefined;
      setHasCached(false);
    }

    return {
      dropCached,
      /** The cached page in place of a request, if there is one, with what the user has changed since. */
      deliverCached(): Promise<TopicFeedResponse> | undefined {
        if (!cached) return undefined;
        const { page, withChanges } = cached;
        return new Promise((resolve) => timers.after(CACHED_PAGE_DELAY, () => resolve(withChanges(page))));
      },
      pageLoaded(topics: TopicRecord[], isFirst: boolean) {
        const isStale = cached && Date.now() - cached.foundAt > CHECK_INTERVAL;
        if (isFirst) {
          loadedIds.clear();
          dropCached();
        }
        for (const { id } of topics) loadedIds.add(String(id));
        if (latest.current.autoRefresh) scheduleCheck(isStale ? CHECK_AFTER_STALE_PAGE : CHECK_INTERVAL);
      },
    };
  });
  return { ...actions, hasCached };
}
