import { useState } from 'react';
import type { RecommendFeedItem } from '#api/recommendations.ts';
import { type LoadingState, MAX_BARREN_PAGES } from '#components/list/usePagedLoad.ts';
import { retryFailedParts } from '#components/list/useRetryOnRefresh.ts';
import { useTabContent } from '#components/tabs/useTabContent.ts';
import { captureException } from '#utils/captureException.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { loadNewFeed, newFeedKey } from './newFeed.ts';
import { itemWithVote, usePollVotes } from './pollVotes.ts';

type Items = readonly RecommendFeedItem[];

export interface TopFeedPage {
  items: Items;
  /** The offset of the next reload; a negative one disables reloading. */
  next_offset: number;
}

interface State {
  topFeeds: Items;
  nextOffset: number;
  newFeeds: Items;
  newFeedNextOffset: number;
  /** Whether both feeds are loading. */
  refreshing: boolean;
  /** The state of the latest load, whether a reload or a further page. */
  loadingState: LoadingState;
  isFirstLoad: boolean;
  /** Whether the latest load was a reload, not a further page. */
  wasReload: boolean;
}

const START: State = {
  topFeeds: [],
  nextOffset: 0,
  newFeeds: [],
  newFeedNextOffset: 0,
  refreshing: false,
  loadingState: 'idle',
  isFirstLoad: true,
  wasReload: true,
};

function withoutRepeats(items: Items): Items {
  const keys = items.map(newFeedKey);
  return items.filter((item, index) => keys.indexOf(newFeedKey(item)) === index);
}

export type Feeds = ReturnType<typeof useFeeds>;

/**
 * One batch of a top feed, followed by the pages of the new feed. Every reload moves the top feed on to its next batch
 * and starts the new feed again. A failed load changes neither rows nor offsets.
 */
export function useFeeds(loadTopFeed: (offset: number) => Promise<TopFeedPage>, isShown?: boolean) {
  const [latest, setState] = useState(START);
  const state = useTabContent(latest, isShown);
  const [{ change, ...actions }] = useState(() => {
    let current = START;
    let latestLoad = 0;
    /** The pages of the new feed since the latest one that has added an item. */
    let barrenPages = 0;

    const change = (part: (feeds: State) => Partial<State>) => {
      current = { ...current, ...part(current) };
      setState(current);
    };

    async function run(refreshing: boolean, load: () => Promise<Partial<State>>): Promise<void> {
      const thisLoad = ++latestLoad;
      change(() => ({ refreshing, wasReload: refreshing, loadingState: 'loading' }));
      const loaded = await load().catch((error) => void captureException(error));
      if (thisLoad !== latestLoad) return;
      change(() => ({ ...loaded, loadingState: loaded ? 'idle' : 'failed', refreshing: false, isFirstLoad: false }));
    }

    return {
      change,
      async reload(): Promise<void> {
        if (current.refreshing) return;
        if (!current.isFirstLoad) retryFailedParts();
        if (current.nextOffset < 0) {
          if (current.loadingState === 'failed') change(() => ({ loadingState: 'idle' }));
          return;
        }
        await run(true, async () => {
          const [top, page] = await Promise.all([loadTopFeed(current.nextOffset), loadNewFeed(0)]);
          barrenPages = 0;
          return {
            topFeeds: top.items,
            nextOffset: top.next_offset,
            newFeeds: withoutRepeats(page.items),
            newFeedNextOffset: page.next_offset,
          };
        });
      },
      /** The next page of the new feed; after a failure, the same one again. */
      async loadMore(): Promise<void> {
        if (current.loadingState === 'loading' || current.newFeedNextOffset < 0) return;
        await run(false, async () => {
          const page = await loadNewFeed(current.newFeedNextOffset);
          const newFeeds = withoutRepeats([...current.newFeeds, ...page.items]);
          barrenPages = newFeeds.length > current.newFeeds.length ? 0 : barrenPages + 1;
          return { newFeeds, newFeedNextOffset: barrenPages < MAX_BARREN_PAGES ? page.next_offset : -1 };
        });
      },
    };
  });

  useOnMount(() => void actions.reload());
  usePollVotes((applyVote) => {
    const withVote = (items: Items) => items.map((item) => itemWithVote(item, applyVote));
    change(({ topFeeds, newFeeds }) => ({ topFeeds: withVote(topFeeds), newFeeds: withVote(newFeeds) }));
  });

  const noResult = state.loadingState !== 'loading' && !state.topFeeds.length && !state.newFeeds.length;
  const retry = state.wasReload ? actions.reload : actions.loadMore;
  return { ...state, ...actions, retry, noResult: noResult && !state.isFirstLoad };
}
