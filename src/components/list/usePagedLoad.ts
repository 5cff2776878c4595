import { useEffect, useState } from 'react';
import type { OffsetPage } from '#api/records.ts';
import { useTabContent } from '#components/tabs/useTabContent.ts';
import { captureException } from '#utils/captureException.ts';
import { useLatest } from '#utils/hooks/useLatest.ts';
import { useOnAccountSwitch } from '#utils/hooks/useOnAccountSwitch.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { retryFailedParts } from './useRetryOnRefresh.ts';

/** The state of the list's footer. It is "loaded-all" once a page past the end has been requested. */
export type LoadingState = 'idle' | 'loading' | 'failed' | 'loaded-all';

/** The state that the list as a whole shows. */
type ListStatus = 'loading' | 'failed' | 'empty' | 'rows';

export interface RowsPage<Row> extends OffsetPage {
  /** A page whose `items` are no list has failed; a retry continues from its `next_offset`. */
  items?: readonly Row[];
}

/** A list ends after this many pages in a row that add nothing: its service may ignore the offset. */
export const MAX_BARREN_PAGES = 5;

interface Loaded<Row, Page> {
  rows: readonly Row[];
  /** The latest response, for its fields other than the rows. */
  page?: Page;
  loadingState: LoadingState;
  /** Whether the first page is being reloaded. */
  refreshing: boolean;
  /** Whether the latest page was the last one. */
  hasEnded: boolean;
  /** The pages since the latest one that has added a row. */
  barrenPages: number;
}

function statusOf({ rows, page, loadingState }: Loaded<unknown, unknown>): ListStatus {
  if (rows.length) return 'rows';
  if (loadingState === 'failed') return 'failed';
  return page && loadingState !== 'loading' ? 'empty' : 'loading';
}

/** A record that arrives again replaces its older row. */
export function addRows<Row>(
  rows: readonly Row[],
  added: readonly Row[],
  keyOf?: (row: Row) => unknown,
): readonly Row[] {
  if (!keyOf) return [...rows, ...added];
  const byKey = new Map(rows.map((row) => [keyOf(row), row]));
  for (const row of added) byKey.set(keyOf(row), row);
  return [...byKey.values()];
}

interface Options<Row> {
  /** Identifies a row's record, so that it is listed once. */
  keyOf?: (row: Row) => unknown;
  /** A `next_offset` of 0 ends the list too; a missing or negative one always does. */
  endsAtZero?: boolean;
  /** When false, the first page is loaded only by `loadMore` or `refresh`. */
  loadOnMount?: boolean;
  /** Whether the list's tab is on screen. Its rows can wait until then; its requests do not. */
  isShown?: boolean;
}

export type PagedLoad<Row, More = unknown> = ReturnType<typeof usePagedLoad<Row, More>>;

/**
 * Loads rows page by page. A page that adds no row is followed by the next one, because a list requests more only after
 * it has grown. A refresh drops the responses of all earlier loads. `load` comes from the latest render, so state that it
 * reads must have rendered before the next load.
 */
export function usePagedLoad<Row, More>(
  load: (offset: number) => Promise<RowsPage<Row> & More>,
  { keyOf, endsAtZero = false, loadOnMount = true, isShown }: Options<Row> = {},
) {
  type List = Loaded<Row, RowsPage<Row> & More>;
  const given = useLatest({ load, keyOf });
  const [list, setList] = useState<List>({
    rows: [],
    loadingState: loadOnMount ? 'loading' : 'idle',
    refreshing: false,
    hasEnded: false,
    barrenPages: 0,
  });
  const [{ actions, loadPage }] = useState(() => {
    let current = list;
    let nextOffset = 0;
    let latestLoad = 0;
    /** After a refresh, the next page that arrives replaces the rows. */
    let replacesRows = false;

    const change = (part: Partial<List>) => {
      current = { ...current, ...part };
      setList(current);
    };

    async function loadPage(): Promise<void> {
      latestLoad += 1;
      const thisLoad = latestLoad;
      change({ loadingState: 'loading' });
      let page: (RowsPage<Row> & More) | undefined;
      try {
        page = await given.current.load(nextOffset);
      } catch (error) {
        captureException(error);
      }
      if (thisLoad !== latestLoad) return;
      if (page) nextOffset = endsAtZero ? page.next_offset || -1 : (page.next_offset ?? -1);
      if (!Array.isArray(page?.items)) {
        change({ loadingState: 'failed', refreshing: false });
        return;
      }
      const known = replacesRows ? [] : current.rows;
      const rows = addRows(known, page.items, given.current.keyOf);
      replacesRows = false;
      const barrenPages = rows.length > known.length ? 0 : current.barrenPages + 1;
      if (barrenPages === MAX_BARREN_PAGES) nextOffset = -1;
      const hasEnded = nextOffset < 0;
      const loadingState = barrenPages && !hasEnded ? 'loading' : 'idle';
      change({ rows, page, barrenPages, hasEnded, loadingState, refreshing: false });
    }

    const actions = {
      /** Loads the next page, if there is one and none is in flight or has failed. */
      async loadMore(): Promise<void> {
        if (current.loadingState !== 'idle') return;
        if (nextOffset < 0) change({ loadingState: 'loaded-all' });
        else await loadPage();
      },
      /** Requests the failed page again. */
      async retry(): Promise<void> {
        if (current.loadingState !== 'failed') return;
        change({ loadingState: 'idle' });
        await actions.loadMore();
      },
      /**
       * Reloads from the first page. The old rows stay until it arrives, unless `keepRows` is false. With
       * `resumeOnFailure`, a retry after a failed refresh continues after the old rows.
       */
      async refresh({ keepRows = true, resumeOnFailure = false } = {}): Promise<void> {
        if (current.page && keepRows) retryFailedParts();
        const offsetBefore = nextOffset;
        const thisLoad = latestLoad + 1;
        nextOffset = 0;
        replacesRows = keepRows;
        change({ refreshing: true, barrenPages: 0, ...(!keepRows && { rows: [] }) });
        await loadPage();
        if (resumeOnFailure && thisLoad === latestLoad && current.loadingState === 'failed') {
          nextOffset = offsetBefore;
          replacesRows = false;
        }
      },
      /** Returns to the state before the first load, and drops one that is in flight. */
      clear(): void {
        latestLoad += 1;
        nextOffset = 0;
        change({ rows: [], page: undefined, loadingState: 'idle', refreshing: false });
      },
      getRows: () => current.rows,
      setRows: (rows: readonly Row[]) => change({ rows }),
    };
    return { actions, loadPage };
  });

  useOnMount(() => {
    if (loadOnMount) loadPage();
  });
  useOnAccountSwitch(() => {
    // A list that has not loaded anything yet waits for its first load.
    if (list.page || list.loadingState !== 'idle') actions.refresh();
  });

  const { page, barrenPages, hasEnded } = list;
  useEffect(() => {
    if (page && barrenPages > 0 && !hasEnded) loadPage();
  }, [loadPage, page, barrenPages, hasEnded]);

  const shown = useTabContent(list, isShown);
  return { ...shown, ...actions, status: statusOf(shown) };
}
