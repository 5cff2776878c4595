import { useState } from 'react';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { oneAtATime } from '#utils/oneAtATime.ts';
import { type RowsPage, usePagedLoad } from './usePagedLoad.ts';

/**
 * `usePagedLoad` for a list that shows no failures: its rows stay, and the next pull or scroll to the end tries again.
 * Loads never overlap: one that is requested meanwhile is dropped. A `next_offset` of 0 ends the list.
 */
export function useQuietLoad<Row, More>(
  load: (offset: number) => Promise<RowsPage<Row> & More>,
  keyOf?: (row: Row) => string,
  { loadOnMount = true } = {},
) {
  const list = usePagedLoad<Row, More>(load, { keyOf, endsAtZero: true, loadOnMount: false });
  const [alone] = useState(() => oneAtATime((run: () => Promise<void>) => run()));
  const refresh = () => alone(() => list.refresh({ resumeOnFailure: true }));
  const loadMore = async () => {
    if (list.page) await alone(list.loadingState === 'failed' ? list.retry : list.loadMore);
  };
  useOnMount(() => {
    if (loadOnMount) refresh();
  });
  return { ...list, refresh, loadMore };
}
