/*
 * Loads the Following feed page by page and, after its last page, the groups' contributors. All
 * loading goes through `load`, which lets one request run at a time; each result is merged into
 * the shared lookup and into one of the lists. The ref `feed` holds the working state between
 * calls, and React state mirrors what the screen needs.
 */
import { useRef, useState } from 'react';
import type { GraphEntry, GraphFeedResponse } from '#api/records.ts';
import { uniqueEntries } from '#community/components/feed/graphEntries.ts';
import { useGraphLookup } from '#community/components/feed/useGraphLookup.ts';
import { isOfGroup } from '#community/components/useTopicRemovals.ts';
import { retryFailedParts } from '#components/list/useRetryOnRefresh.ts';
import { useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { captureException } from '#utils/captureException.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';

const CONTRIBUTOR_GROUPS = 30;

export interface FollowingFetchers {
  fetchFollowings(offset: number): Promise<GraphFeedResponse>;
  fetchContributors(limit: number): Promise<GraphFeedResponse>;
}

interface FollowingEntries {
  topConnections: GraphEntry[];
  activities: GraphEntry[];
  /** One entry for each group. They are loaded once, and undefined until then. */
  contributors?: GraphEntry[];
}

/**
 * Suggested people and activities arrive in the same pages, but are kept in separate lists. The contributors come after
 * them.
 */
export function useFollowingFeed({ fetchFollowings, fetchContributors }: FollowingFetchers) {
  const { lookup, merge, removeTopics } = useGraphLookup();
  useBusEvent(J6PubSubEvents.GROUP_DISMISSED, (group) => removeTopics(isOfGroup(group)));
  const [entries, setEntries] = useState<FollowingEntries>({ topConnections: [], activities: [] });
  const [running, setRunning] = useState<'refresh' | 'more'>();
  // Loads continue after an await, when the `entries` of their render may be stale, so they read
  // and write this object instead. Only the first render's object is kept.
  const feed = useRef({ entries, nextOffset: 0, isLoading: false }).current;

  // The page's map is merged along with its entries, so the topics they refer to can be looked up
  // when they are drawn.
  const add = (page: GraphFeedResponse, changed: Partial<FollowingEntries>) => {
    merge(page.map);
    feed.entries = { ...feed.entries, ...changed };
    setEntries(feed.entries);
  };

  async function loadContributors() {
    if (feed.entries.contributors) return;
    setRunning('more');
    const page = await fetchContributors(CONTRIBUTOR_GROUPS);
    // A response without a graph is stored as an empty list, which counts as loaded and prevents
    // another request.
    add(page, { contributors: page.graph ?? [] });
  }

  async function loadPage(refresh: boolean) {
    setRunning(refresh ? 'refresh' : 'more');
    const page = await fetchFollowings(refresh ? 0 : feed.nextOffset);
    const kind = page.type === 'top_connection' ? 'topConnections' : 'activities';
    // A refresh replaces only the list of the kind that arrives; the other list stays. Further
    // pages are appended, and entries already present are dropped.
    add(page, { [kind]: uniqueEntries([...(refresh ? [] : feed.entries[kind]), ...(page.graph ?? [])]) });
    // -1 marks the end. After a page with `next_offset` 5, the next load asks for offset 5; after
    // one without it, the next load turns to the contributors.
    feed.nextOffset = page.next_offset ?? -1;
    const { topConnections, activities } = feed.entries;
    // With no entries at all, the contributors are fetched in the same load instead of waiting for
    // a scroll.
    if (feed.nextOffset < 0 && topConnections.length + activities.length === 0) await loadContributors();
  }

  async function load(refresh: boolean) {
    if (feed.isLoading) return;
    feed.isLoading = true;
    // Catching here lets the lines below release the lock after a failure. The offset has not
    // moved by then, so the next `loadMore` asks for the same page again.
    await (!refresh && feed.nextOffset < 0 ? loadContributors() : loadPage(refresh)).catch(captureException);
    feed.isLoading = false;
    setRunning(undefined);
  }
  useOnMount(() => void load(true));

  return {
    entries,
    lookup,
    refreshing: running === 'refresh',
    loadingMore: running === 'more',
    // The retry of failed parts runs even when `load` returns at once because another load is in
    // progress.
    refresh() {
      retryFailedParts();
      load(true);
    },
    loadMore: () => load(false),
  };
}
