import { type ReactNode, type Ref, type RefObject, useImperativeHandle, useRef, useState } from 'react';
import { FlatList, type FlatListProps } from 'react-native';
import { SectionSeparator } from '#components/SectionSeparator.tsx';
import { waitXSecond } from '#utils/promises.ts';
import { EVERY_ROW } from './everyRow.ts';
import { LoadingMoreFooter } from './LoadingMoreFooter.tsx';
import { useEndReached } from './useEndReached.ts';
import { type RowsPage, usePagedLoad } from './usePagedLoad.ts';
import { type RenderRow, useRowRenderer } from './useRowRenderer.tsx';

/** The minimum time for a page, so that fast scrolling can't fire requests in quick succession. */
const SECONDS_PER_PAGE = 2;
const EMPTY_PAGES_ALLOWED = 3;

export interface PagedListHandle<Row> {
  listRef: RefObject<FlatList<Row> | null>;
  /** Loads the next page, unless one is in flight or has failed. */
  loadData(): Promise<void>;
  /** Scrolls to the top and reloads. */
  refresh(): Promise<void>;
  getItems(): readonly Row[];
  setItems(rows: readonly Row[]): void;
}

type SetHere =
  | 'data'
  | 'renderItem'
  | 'keyExtractor'
  | 'extraData'
  | 'refreshing'
  | 'onRefresh'
  | 'onEndReached'
  | 'ListFooterComponent';

export interface PagedListProps<Row> extends Omit<FlatListProps<Row>, SetHere> {
  ref?: Ref<PagedListHandle<Row>>;
  /** A missing or negative `next_offset` ends the list. */
  dataFetcher: (offset: number) => Promise<RowsPage<Row>>;
  renderItem: RenderRow<Row>;
  keyExtractor?: (row: Row, index: number) => string;
  /** Remounts every row after a refresh. */
  useRefreshKey?: boolean;
  triggerInitLoad?: boolean;
  /** Identifies a row's record, so that it is listed once. */
  keyOf?: (row: Row) => unknown;
  /** Other data that the rows depend on; they re-render when it changes. */
  extraData?: unknown;
}

/** A list that loads its rows page by page as the user scrolls. */
export function PagedList<Row>(props: PagedListProps<Row>): ReactNode {
  const { ref, dataFetcher, renderItem, useRefreshKey, triggerInitLoad = true, keyOf, extraData, ...listProps } = props;
  const { keyExtractor = (_, index) => String(index) } = props;
  const listRef = useRef<FlatList<Row>>(null);
  const emptyPages = useRef(0);
  const [refreshKey, setRefreshKey] = useState(0);

  const list = usePagedLoad<Row, unknown>(
    async (offset) => {
      const [page] = await Promise.all([dataFetcher(offset), waitXSecond(SECONDS_PER_PAGE)]);
      if (page.items?.length === 0) emptyPages.current += 1;
      if (emptyPages.current <= EMPTY_PAGES_ALLOWED) return page;
      emptyPages.current = 0;
      return { next_offset: page.next_offset };
    },
    { loadOnMount: triggerInitLoad, keyOf },
  );
  const { loadMore, refreshing, loadingState } = list;

  const reload = async () => {
    await list.refresh({ keepRows: false });
    if (useRefreshKey) setRefreshKey((key) => key + 1);
  };
  const refresh = () => {
    listRef.current?.scrollToOffset({ offset: 0, animated: true });
    return reload();
  };
  useImperativeHandle(ref, () => ({
    listRef,
    loadData: loadMore,
    refresh,
    getItems: list.getRows,
    setItems: list.setRows,
  }));

  const onEndReached = () => {
    // An empty list fires `onEndReached` whenever it is laid out: before its first load, and when it shows its end.
    if ((triggerInitLoad || list.page) && !(list.status === 'empty' && list.hasEnded)) loadMore();
  };
  const endReached = useEndReached(onEndReached, props);

  return (
    <FlatList
      scrollEventThrottle={16}
      onEndReachedThreshold={0.4}
      removeClippedSubviews
      {...EVERY_ROW}
      ItemSeparatorComponent={SectionSeparator}
      {...listProps}
      ref={listRef}
      data={list.rows}
      renderItem={useRowRenderer(renderItem, extraData)}
      keyExtractor={(row, index) => keyExtractor(row, index) + (useRefreshKey ? `-${refreshKey}` : '')}
      refreshing={refreshing}
      onRefresh={reload}
      {...endReached}
      ListFooterComponent={
        <LoadingMoreFooter
          refreshing={refreshing}
          loadingState={loadingState}
          noResult={list.status === 'empty'}
          onRetry={list.retry}
        />
      }
    />
  );
}
