/*
 * Builds the full list for each kind of result. The exported panes add what is particular to a
 * kind, such as ads, further pages or the tracking of seen rows, and ResultList turns the state of
 * the load subject into a spinner, an empty message, an error view or rows. Rows flow from the
 * subject to the list, while reaching the end and retrying call back into the same subject.
 */
import type { ReactNode } from 'react';
import { type FlatListProps, Keyboard, StyleSheet, View } from 'react-native';
import { logSponsoredImpression } from '#baby-registry/data/foundGoods.ts';
import { LoadingList } from '#common/LoadingList.tsx';
import { NetworkErrorView } from '#common/NetworkErrorView.tsx';
import { Spinner } from '#common/Spinner.tsx';
import { useSearchAds } from '#community/ads/useSearchAds.tsx';
import { EVERY_ROW } from '#components/list/everyRow.ts';
import { ListSeparator } from '#components/list/ListSeparator.tsx';
import { LoadingMoreFooter } from '#components/list/LoadingMoreFooter.tsx';
import { useSeenRows } from '#components/list/useSeenRows.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { articleResults, groupResults, productResults, type Results, topicResults } from './resultKinds.tsx';
import { SearchEmptyResult } from './SearchEmptyResult.tsx';
import type { SearchManager } from './SearchManager.ts';
import { useSubject } from './useSubject.ts';

interface PaneProps {
  searchManager: SearchManager;
  /** Whether the pane is on screen. */
  isActive: boolean;
}

/**
 * The picked list props are passed on untouched, so a pane can attach viewability tracking without
 * ResultList knowing about it.
 */
interface ListProps<Row>
  extends PaneProps,
    Results<Row>,
    Pick<FlatListProps<Row>, 'viewabilityConfig' | 'onViewableItemsChanged' | 'extraData'> {
  /**
   * Called with the index of each row; what it returns is drawn directly below that row.
   */
  renderAd?(index: number): ReactNode;
  /** Absent for the kinds that have one page. */
  loadMore?(): Promise<void>;
}

/**
 * Defined at module level to keep its identity between renders; an inline component would be
 * mounted anew each time.
 */
const ListHeader = () => <View style={styles.header} />;
/** 50 points high, together with the list's own padding. */
const ListFooter = () => <View style={{ height: 50 - iosSafeBottomPadding() }} />;

/**
 * The order of the checks matters: without a value, neither loading nor empty, the first page must
 * have failed, and retry then repeats the whole search. When a further page fails the value
 * remains, so the rows stay and the footer offers the retry instead.
 */
function ResultList<Row>(props: ListProps<Row>) {
  // The list needs a function, so kinds without further pages get one that does nothing.
  const { searchManager, isActive, reqSubject, renderItem, renderAd, loadMore = async () => {}, ...listProps } = props;
  const { isLoading, isEmpty, value, furtherPage } = useSubject(reqSubject);
  // Both can be detached from the subject: retry is an arrow function bound to it, and keyOf is a
  // plain function.
  const { retry, keyOf } = reqSubject;
  if (isLoading) return <Spinner />;
  if (isEmpty) return <SearchEmptyResult searchManager={searchManager} />;
  if (!value) return <NetworkErrorView onRefresh={retry} />;
  // Pull to refresh is off, so retry merely fills the refresh slot; it does nothing unless a page
  // has failed. A pane that is off screen gives up the status bar tap that scrolls to the top.
  return (
    <LoadingList
      {...listProps}
      list={{
        rows: value.items,
        status: 'rows',
        loadingState: furtherPage ?? 'idle',
        refreshing: false,
        loadMore,
        retry,
        refresh: retry,
      }}
      pullToRefresh={false}
      keyExtractor={keyOf}
      renderItem={({ item, index }) => (
        <>
          {renderItem(item, index)}
          {renderAd?.(index)}
        </>
      )}
      // Rows stay mounted, so that each ad keeps its content.
      {...EVERY_ROW}
      onEndReachedThreshold={0.1}
      scrollsToTop={isActive}
      keyboardDismissMode="on-drag"
      onScrollBeginDrag={Keyboard.dismiss}
      ItemSeparatorComponent={ListSeparator}
      ListHeaderComponent={ListHeader}
      ListFooterComponent={furtherPage ? <LoadingMoreFooter loadingState={furtherPage} onRetry={retry} /> : ListFooter}
    />
  );
}

/**
 * Subscribes to the subject itself as well, because the ad configuration arrives with the topic
 * response. It is undefined until the first page is there, and each further page replaces it with
 * its own.
 */
export function SearchTopicsPane(props: PaneProps) {
  const results = topicResults(props.searchManager);
  const ads = useSearchAds(useSubject(results.reqSubject).value?.feed_ad_config, { showSeparator: false });
  return <ResultList {...props} {...results} {...ads} loadMore={props.searchManager.loadMoreTopics} />;
}

/**
 * Passes no loadMore, so reaching the end of the groups requests nothing.
 */
export const SearchGroupsPane = (props: PaneProps) => <ResultList {...props} {...groupResults(props.searchManager)} />;

export const SearchArticlesPane = (props: PaneProps) => (
  <ResultList {...props} {...articleResults(props.searchManager)} loadMore={props.searchManager.loadMoreArticles} />
);

/**
 * The products come from a request that ignores the offset and returns no next_offset, so there is
 * no loadMore here either. What useSeenRows returns is spread last and reaches the list through
 * the picked props.
 */
export function SearchProductsPane(props: PaneProps) {
  const seen = useSeenRows(logSponsoredImpression, props.isActive);
  return <ResultList {...props} {...productResults(props.searchManager)} {...seen} />;
}

const styles = StyleSheet.create({
  header: { height: 24 },
});
