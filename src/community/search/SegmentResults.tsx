/*
 * Shows the rows of one segment with ads between them, and lets the footer stand for the state of
 * the list. The parent supplies the paged list, the row renderer and the content for an empty
 * list; the ad hook turns the configuration into list props and a renderer that is asked after
 * each row.
 */
import type { ReactElement } from 'react';
import type { AdConfig, Id } from '#api/records.ts';
import { LoadingList, type LoadingListProps } from '#common/LoadingList.tsx';
import { Spinner } from '#common/Spinner.tsx';
import { useSearchAds } from '#community/ads/useSearchAds.tsx';
import { ListSeparator } from '#components/list/ListSeparator.tsx';
import type { PagedLoad } from '#components/list/usePagedLoad.ts';
import { keyOfRecord } from '#utils/ids.ts';

interface Props<Row> extends Pick<LoadingListProps<Row>, 'contentContainerStyle'> {
  list: PagedLoad<Row>;
  adConfig?: AdConfig;
  renderRow(row: Row, index: number): ReactElement;
  /** Shown while there are no rows and none are loading. */
  whenEmpty: ReactElement;
}

export function SegmentResults<Row extends { id: Id }>(props: Props<Row>) {
  const { list, adConfig, renderRow, whenEmpty, contentContainerStyle } = props;
  const { renderAd, ...adProps } = useSearchAds(adConfig);
  // Governs both the footer and the retry. While loading, the footer is a spinner, even below
  // existing rows; otherwise it is nothing below rows and `whenEmpty` without them. With no rows,
  // a drag repeats nothing, so a failed first page waits for a new search.
  const hasRows = list.rows.length > 0;
  return (
    <LoadingList
      {...adProps}
      list={list}
      contentContainerStyle={contentContainerStyle}
      pullToRefresh={false}
      keyExtractor={keyOfRecord}
      renderItem={({ item, index }) => (
        <>
          {renderRow(item, index)}
          {renderAd(index)}
        </>
      )}
      onEndReachedThreshold={0.1}
      // A failed page is retried only at the user's next scroll: `onEndReached` would fire again as soon as the spinner
      // is removed.
      onScrollEndDrag={hasRows ? list.retry : undefined}
      automaticallyAdjustKeyboardInsets
      keyboardDismissMode="on-drag"
      keyboardShouldPersistTaps="always"
      ItemSeparatorComponent={ListSeparator}
      failed={null}
      ListFooterComponent={list.loadingState === 'loading' ? <Spinner /> : hasRows ? null : whenEmpty}
    />
  );
}
