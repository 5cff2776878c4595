import { StyleSheet, View } from 'react-native';
import { LoadingMoreFooter } from '#components/list/LoadingMoreFooter.tsx';
import { type FeedTabProps, RecommendFeedList } from '#recommendations/components/RecommendFeedList.tsx';
import { loadDailyFeed } from '#recommendations/data/dailyFeed.ts';
import { useFeeds } from '#recommendations/data/useFeeds.ts';
import { BrHomeFloatingBar } from './BrHomeFloatingBar.tsx';

/** A batch of the daily picks, and the new feed below it. */
export function TopRecommendationList(props: FeedTabProps) {
  const feeds = useFeeds(loadDailyFeed);
  const { loadingState, refreshing, noResult } = feeds;
  return (
    <RecommendFeedList
      {...props}
      variant="top"
      feeds={feeds}
      renderFloatingBar={(ref) => <BrHomeFloatingBar innerRef={ref} />}
      footer={
        <View style={styles.footer}>
          <LoadingMoreFooter
            loadingState={loadingState === 'loading' ? 'loading' : 'idle'}
            refreshing={refreshing}
            noResult={noResult}
          />
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  // The height is fixed: a change would fire `onEndReached` again, and repeat a failing request endlessly.
  footer: { height: 120 },
});
