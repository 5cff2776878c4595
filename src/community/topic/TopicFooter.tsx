/*
 * Chooses what stands below the last row from the loading state, the topic and whether there are
 * comments. The order of the checks matters: loading and failure come first, so a missing topic
 * reads as removed only after a load that neither runs nor failed.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { TopicRecord } from '#api/records.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';
import { LoadingMoreFooter } from '#components/list/LoadingMoreFooter.tsx';
import type { LoadingState } from '#components/list/usePagedLoad.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { isNoComment } from '#utils/TopicUtils.ts';
import { NoComments } from './img/no_comments.tsx';

/** The height of the buttons that float over the end of the list. */
const BUTTONS_HEIGHT = 50;

interface Props {
  topic?: TopicRecord;
  loadingState: LoadingState;
  hasComments: boolean;
  /** Adds space so that the floating buttons don't cover the last comment. */
  hasSpacer: boolean;
  onRetry: () => void;
}

/** The footer under the comments, or the empty state when there are none. */
export function TopicFooter({ topic, loadingState, hasComments, hasSpacer, onRetry }: Props): ReactNode {
  const { height } = useWindowDimensions();
  // For a bottom inset of 10 the space is 50 + 10 = 60. Without hasSpacer this is false, which
  // renders nothing.
  const spacer = hasSpacer && <View style={{ height: BUTTONS_HEIGHT + iosSafeBottomPadding(10) }} />;
  // The indicator takes the full window height and sits near its top, so the footer alone fills
  // the screen while rows are missing.
  if (loadingState === 'loading') {
    return (
      <ActivityIndicator accessibilityLabel="Loading" color={J6Colors.darkText} style={[styles.loading, { height }]} />
    );
  }
  // The message needs a missing topic; with one on screen, the retry button alone is added below
  // the rows that are already there.
  if (loadingState === 'failed') {
    return (
      <>
        {!topic && <Text style={styles.message}>Failed to load the topic</Text>}
        <LoadingMoreFooter loadingState="failed" onRetry={onRetry} />
        {spacer}
      </>
    );
  }
  if (!topic) return <Text style={styles.message}>This post has been removed</Text>;
  // A topic that takes no comments gets no invitation to write one, and no space either.
  if (!hasComments) {
    return isNoComment(topic) ? null : (
      <View style={styles.empty}>
        <Text style={styles.emptyText}>Be the first to comment!</Text>
        <NoComments />
      </View>
    );
  }
  // With comments and nothing left to report, the space for the buttons is all that remains.
  return spacer;
}

const styles = StyleSheet.create({
  loading: { justifyContent: 'flex-start', paddingTop: 40 },
  message: { marginTop: 80, marginHorizontal: 32, fontSize: 16, color: J6Colors.lightText, textAlign: 'center' },
  empty: { alignItems: 'center', paddingTop: 24, paddingBottom: 80 },
  emptyText: { marginBottom: 16, fontSize: 16, color: J6Colors.lightText },
});
