/*
 * Lays out the list of a tag for callers that supply their own row renderer and separator. Rows,
 * paging state, retry and keys arrive ready made in `list`, the result of `useTagRows`, and go
 * into a `LoadingList` with a shared footer, failure view and content padding. The list sits
 * inside `WithBottomBar`, whose scroll callback receives the offsets that also go to the page's
 * own handler.
 */
import { StyleSheet } from 'react-native';
import { LoadingList, type LoadingListProps } from '#common/LoadingList.tsx';
import { NetworkErrorView } from '#common/NetworkErrorView.tsx';
import { LoadingMoreFooter } from '#components/list/LoadingMoreFooter.tsx';
import { FLOAT_ACTIONS_HEIGHT, RecommendFloatActions } from '#recommendations/components/RecommendFloatActions.tsx';
import { scrollYProps, type TabPageProps } from '#recommendations/components/tabPage.tsx';
import { WithBottomBar } from '#recommendations/components/WithBottomBar.tsx';
import type { TagRows } from './useTagRows.ts';

export interface TagListProps extends Pick<TabPageProps, 'ref' | 'pageId' | 'flatListStyle' | 'onScrollYUpdate'> {
  /** An empty string means all tags. */
  tagUuid: string;
  /**
   * Passed to the floating actions as `hash_tag`; it does not affect which rows load.
   */
  tagName?: string;
  /**
   * Defaults to true. With false the bar is left out, but the list keeps its wrapper.
   */
  showFloatingBar?: boolean;
}

interface Props<Row>
  extends Omit<TagListProps, 'ref' | 'tagUuid'>,
    Pick<
      LoadingListProps<Row>,
      'renderItem' | 'ListHeaderComponent' | 'ItemSeparatorComponent' | 'windowSize' | 'removeClippedSubviews'
    > {
  list: TagRows<Row>;
}

/** A tag's questions or products, under the bar that opens the composers. */
export function TagList<Row>(props: Props<Row>) {
  // What remains in `listProps` is spread on `LoadingList` first, so the props written after it
  // win over a caller's value.
  const { list, pageId, tagName, flatListStyle, onScrollYUpdate, showFloatingBar = true, ...listProps } = props;
  const { status, loadingState, refreshing } = list;
  // The footer gets 'idle' both when all rows are loaded and when the load failed, since a failure
  // has its own view. An empty list counts as having no result unless it is refreshing or failed,
  // so that text also shows before the first load is triggered.
  const footer = (
    <LoadingMoreFooter
      loadingState={loadingState === 'loaded-all' || status === 'failed' ? 'idle' : loadingState}
      refreshing={refreshing}
      noResult={list.rows.length === 0 && !refreshing && status !== 'failed'}
      style={styles.footer}
      onRetry={list.retry}
    />
  );
  return (
    <WithBottomBar
      bar={
        showFloatingBar && <RecommendFloatActions pageSource="recom_categorypage" pageId={pageId} hash_tag={tagName} />
      }
    >
      {(onScrollY) => (
        <LoadingList
          {...listProps}
          ref={list.listRef}
          list={list}
          keyExtractor={list.keyExtractor}
          contentContainerStyle={[styles.rows, flatListStyle]}
          progressViewOffset={Number(StyleSheet.flatten(flatListStyle)?.paddingTop ?? 0)}
          failed={<NetworkErrorView style={styles.failed} onRefresh={list.retry} />}
          ListFooterComponent={footer}
          {...scrollYProps((y) => {
            onScrollY(y);
            onScrollYUpdate?.(y);
          })}
        />
      )}
    </WithBottomBar>
  );
}

const styles = StyleSheet.create({
  // The pages end above the home indicator.
  rows: { paddingBottom: 0 },
  // The spinner and the retry button stay above the bar.
  footer: { paddingBottom: FLOAT_ACTIONS_HEIGHT },
  // The content may be taller than the screen, and its middle out of sight.
  failed: { maxHeight: 280 },
});
