import type { ReactElement, ReactNode, Ref } from 'react';
import { FlatList, type FlatListProps } from 'react-native';
import { LoadingMoreFooter } from '#components/list/LoadingMoreFooter.tsx';
import { useEndReached } from '#components/list/useEndReached.ts';
import type { PagedLoad } from '#components/list/usePagedLoad.ts';
import { type RenderRow, useRowRenderer } from '#components/list/useRowRenderer.tsx';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { NetworkErrorView } from './NetworkErrorView.tsx';

export interface LoadingListProps<Row>
  extends Omit<FlatListProps<Row>, 'data' | 'renderItem' | 'refreshing' | 'onRefresh' | 'ListEmptyComponent'> {
  ref?: Ref<FlatList<Row>>;
  list: Pick<PagedLoad<Row>, 'rows' | 'status' | 'loadingState' | 'refreshing' | 'loadMore' | 'retry' | 'refresh'> &
    Partial<Pick<PagedLoad<Row>, 'hasEnded'>>;
  renderItem: RenderRow<Row>;
  pullToRefresh?: boolean;
  /** Shown when the list has loaded and holds no rows. */
  empty?: ReactElement | null;
  /** Shown when the first page has failed. Defaults to the error view with a retry. */
  failed?: ReactElement | null;
  /** No error view and no footer, for a list over `useQuietLoad`. */
  quiet?: boolean;
  /** Says "No more data" under the last row. */
  saysEnd?: boolean;
  /** Called before a pull refreshes the list. */
  onPull?: () => void;
}

/**
 * The list for a `usePagedLoad`. It loads pages as the user scrolls, and renders the loading, error and empty states.
 */
export function LoadingList<Row>(props: LoadingListProps<Row>): ReactNode {
  const { list, renderItem, pullToRefresh = true, empty, failed: _, quiet, saysEnd, onPull, ...listProps } = props;
  const { failed = quiet ? null : <NetworkErrorView onRefresh={list.retry} /> } = props;
  const { rows, status, loadingState, refreshing } = list;
  const hasFooter = status === 'loading' || (status === 'rows' && (saysEnd || loadingState !== 'loaded-all'));
  const pull = () => {
    onPull?.();
    list.refresh();
  };
  return (
    <FlatList
      onEndReachedThreshold={0.4}
      keyboardShouldPersistTaps="handled"
      ListFooterComponent={
        hasFooter && !quiet ? (
          <LoadingMoreFooter
            loadingState={saysEnd && list.hasEnded && loadingState === 'idle' ? 'loaded-all' : loadingState}
            refreshing={pullToRefresh && refreshing}
            onRetry={list.retry}
          />
        ) : null
      }
      {...listProps}
      {...useEndReached(
        () => {
          if (list.status !== 'loading') list.loadMore();
        },
        { ...props, data: rows },
      )}
      {...(pullToRefresh && { refreshing, onRefresh: pull })}
      data={rows}
      renderItem={useRowRenderer(renderItem, props.extraData)}
      contentContainerStyle={[
        { paddingBottom: iosSafeBottomPadding() },
        rows.length === 0 && FILL,
        props.contentContainerStyle,
      ]}
      ListEmptyComponent={status === 'failed' ? failed : status === 'empty' ? empty : null}
    />
  );
}

const FILL = { flexGrow: 1 };
