import { type Ref, useImperativeHandle, useRef } from 'react';
import type { FlatList } from 'react-native';
import { type RowsPage, usePagedLoad } from '#components/list/usePagedLoad.ts';
import type { TabPageHandle } from '#recommendations/components/tabPage.tsx';
import { uniqueId } from '#utils/uniqueId.ts';

export type TagRows<Row> = ReturnType<typeof useTagRows<Row>>;

/** The rows of a tag's list. They load when the page triggers it through `ref`. */
export function useTagRows<Row>(
  ref: Ref<TabPageHandle> | undefined,
  keyOf: (row: Row) => string,
  load: (offset: number) => Promise<RowsPage<Row>>,
) {
  const listRef = useRef<FlatList<Row>>(null);
  const triggeredFirstLoad = useRef(false);
  const list = usePagedLoad(
    async (offset): Promise<RowsPage<Row> & { refreshKey?: string }> => {
      triggeredFirstLoad.current = true;
      return { ...(await load(offset)), refreshKey: offset === 0 ? uniqueId() : list.page?.refreshKey };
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

  // A refresh changes every key, so that stateful rows remount with the new records.
  return { ...list, listRef, keyExtractor: (row: Row) => `${keyOf(row)}-${list.page?.refreshKey}` };
}
