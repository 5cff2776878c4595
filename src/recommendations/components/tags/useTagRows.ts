import { type Ref, useImperativeHandle, useRef } from 'react';
import type { FlatList } from 'react-native';
import { type RowsPage, usePagedLoad } from '#components/list/usePagedLoad.ts';
import type { TabPageHandle } from '#recommendations/components/tabPage.tsx';
import { uniqueId } from '#utils/uniqueId.ts';

export type TagRows<Row> = ReturnType<typeof useTagRows<Row>>;

interface TagPage<Row> extends RowsPage<Row> {
  /** Every refresh gets a new key, and its further pages keep it. */
  refreshKey?: string;
}

/** The rows of a tag's list. They load when the page triggers it through `ref`. */
export function useTagRows<Row>(
  ref: Ref<TabPageHandle> | undefined,
  keyOf: (row: Row) => string,
  load: (offset: number) => Promise<RowsPage<Row>>,
) {
  const listRef = useRef<FlatList<Row>>(null);
  const triggeredFirstLoad = useRef(false);

  const list = usePagedLoad(
    async (offset): Promise<TagPage<Row>> => {
      triggeredFirstLoad.current = true;
      const page = await load(offset);
      return { ...page, refreshKey: offset === 0 ? uniqueId() : list.page?.refreshKey };
    },
    { keyOf, endsAtZero: true, loadOnMount: false },
  );

  const scrollTo = (offset: number) => listRef.current?.scrollToOffset({ offset, animated: true });
  useImperativeHandle(ref, () => ({
    triggerFirstLoad() {
      if (!triggeredFirstLoad.current) list.refresh();
    },
    refresh() {
      scrollTo(0);
      list.refresh();
    },
    scrollTo,
  }));

  // The rows keep state, such as a vote: with the refresh in their keys, they start again from the new records.
  const keyExtractor = (row: Row) => `${keyOf(row)}-${list.page?.refreshKey}`;
  return { ...list, listRef, keyExtractor };
}
