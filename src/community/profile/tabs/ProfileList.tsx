import type { ComponentProps, ReactNode } from 'react';
import { Platform, RefreshControl, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { UserRecord } from '#api/records.ts';
import { FeedFooter } from '#community/components/feed/FeedFooter.tsx';
import { FeedList, type FeedScrollProps } from '#community/components/feed/FeedList.tsx';
import type { PagedLoad } from '#components/list/usePagedLoad.ts';
import { iosSafeBottomPadding, iosStatusBarHeight } from '#utils/screen.ts';

/** The props that connect a tab's list to the header. */
interface Frame extends FeedScrollProps {
  headerHeight: number;
  /** Whether the posts or the images are loading: every tab shows the spinner then. */
  loading: boolean;
}

export interface ProfileTabProps {
  user?: UserRecord;
  isOwn: boolean;
  frame: Frame;
}

interface Props<Row> extends Frame, ComponentProps<typeof FeedList<Row>> {
  /** Without it, the list neither refreshes nor pages. */
  paging?: Pick<PagedLoad<Row>, 'refreshing' | 'refresh' | 'loadMore' | 'page' | 'hasEnded'>;
  /** Shown under the last page when there are no rows. */
  empty: ReactNode;
}

/** The list of one tab. It runs under the header, and the cover shows through above its first row. */
export function ProfileList<Row>({ headerHeight, loading, paging, empty, ...list }: Props<Row>) {
  const window = useWindowDimensions();
  const inset = headerHeight + (Platform.OS === 'ios' ? Math.max(44, iosStatusBarHeight()) : 0);
  return (
    <FeedList
      {...list}
      style={styles.list}
      // The extra point lets even a short list scroll, which brings the header back.
      contentContainerStyle={{ minHeight: window.height + 1 }}
      contentInset={{ bottom: iosSafeBottomPadding() }}
      scrollIndicatorInsets={{ top: iosStatusBarHeight() }}
      refreshControl={
        paging && (
          <RefreshControl
            tintColor="white"
            progressViewOffset={Platform.OS === 'android' ? inset : undefined}
            refreshing={Boolean(paging.page) && paging.refreshing}
            onRefresh={() => paging.refresh()}
          />
        )
      }
      onEndReached={paging?.loadMore}
      ListHeaderComponent={<View style={{ height: inset }} />}
      ListFooterComponent={
        <>
          {(!paging || (paging.hasEnded && !paging.refreshing)) && !list.data?.length ? empty : null}
          <FeedFooter loading={loading} space={0} />
        </>
      }
    />
  );
}

const styles = StyleSheet.create({ list: { flex: 1 } });
