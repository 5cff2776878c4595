/*
 * Shows a poll between two products: a line of text or the current shares on top, then the
 * options, then the number of votes. An author who has not voted sees the shares as soon as there
 * are votes; anyone who has voted gets thanks, and the rest are invited to vote. `total` comes
 * from `options`, while the shares are computed from `rich_options`.
 */
import { StyleSheet, View } from 'react-native';
import type { TopicRecord } from '#api/records.ts';
import { useIsViewer } from '#community/components/people/UserBar.tsx';
import { ProductPollOptions } from '#community/components/poll/ProductPollOptions.tsx';
import { inOrder } from '#components/base/inOrder.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { totalVotes, votesOf } from '#utils/TopicUtils.ts';

/** The current shares, shown to an author who has not voted. */
function Shares({ counts, total }: { counts: number[]; total: number }) {
  const most = Math.max(...counts);
  // The thumb marks a single leader: counts of 1 and 3 give "25%" and "👍75%", while 2 and 2 give
  // "50%" twice.
  const isTie = counts.filter((votes) => votes === most).length > 1;
  // Divides by `total`, so the caller must pass more than 0. Each share is rounded by itself: 1
  // and 7 votes of 8 become 13% and 88%.
  return (
    <View style={styles.shares}>
      {inOrder(counts, (votes) => (
        <SemiboldText style={styles.share}>
          {`${votes === most && !isTie ? '👍' : ''}${Math.round((votes / total) * 100)}%`}
        </SemiboldText>
      ))}
    </View>
  );
}

/** The choice between two products. */
export function ProductPollSection({ topic }: { topic: TopicRecord }) {
  const isAuthor = useIsViewer(topic.user_id);
  const { options = [], rich_options, voted } = topic;
  const total = totalVotes(options);
  return (
    <View style={styles.section}>
      {isAuthor && !voted && total > 0 ? (
        <Shares counts={(rich_options ?? []).map(votesOf)} total={total} />
      ) : (
        <Text style={styles.line}>{voted ? 'Thanks for participating!' : 'Vote below to see results!'}</Text>
      )}
      <ProductPollOptions
        topic={topic}
        isInTopicDetailPage
        bottomBtnType="goods-channels"
        pageSource="forum_poll_page"
      />
      {total > 0 && <Text style={[styles.line, styles.total]}>{total} people participated</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginVertical: 12, marginHorizontal: 16 },
  shares: { flexDirection: 'row', marginBottom: 8 },
  share: { flex: 1, fontSize: 20, color: J6Colors.nivoPurple, textAlign: 'center' },
  line: { marginBottom: 12, fontSize: 14, color: J6Colors.lightText },
  total: { marginTop: 8, marginBottom: 0 },
});
