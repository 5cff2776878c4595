/*
 * Draws the line of figures and buttons under a topic, in one form for ordinary topics and another
 * for product topics. The ordinary form joins the known facts into one text and puts the downvote
 * and menu buttons beside it. The product form has an upvote control and a count of
 * recommendations instead, and no downvote. Votes and reports are handed to the callbacks of the
 * owner.
 */
import { StyleSheet, View } from 'react-native';
import type { TopicRecord } from '#api/records.ts';
import { TopicLikeAction } from '#community/cells/LikeCountAction.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Button } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';
import { SectionSeparator } from '#components/SectionSeparator.tsx';
import { formatCount, pluralize } from '#utils/numbers.ts';
import { countTopLevelComments, getDateString, getTotoalVotedString } from '#utils/TopicUtils.ts';
import { TopicMenuButton } from './TopicMenuButton.tsx';

interface Props {
  topic: TopicRecord;
  onDislike?: (disliked: boolean) => void;
  onReportTopic?: () => void;
}

/** The buttons at the right of the topic's statistics. */
export function TopicTools({ topic, onDislike, onReportTopic }: Props) {
  const { disliked } = topic;
  return (
    <>
      <J6Button
        accessibilityLabel="Downvote"
        selected={Boolean(disliked)}
        image={disliked ? 'thumbdowned' : 'thumbsdown'}
        imageStyle={styles.thumb}
        onPress={() => onDislike?.(!disliked)}
      />
      <TopicMenuButton topic={topic} onReportTopic={onReportTopic} />
    </>
  );
}

/**
 * Gives false for zero or a missing number, so that the caller can filter the entry out.
 */
const count = (number = 0, word: string) => number > 0 && `${number} ${pluralize(number, word)}`;

export function TopicStatistics(props: Props) {
  const { topic } = props;
  const { count_likes, count_replies } = topic;
  // Empty entries are dropped before joining, so no stray bullet is left. With 53 upvotes and no
  // comments the text starts with "53 upvotes" and goes straight on to the votes or the date.
  const facts = [
    count(count_likes, 'upvote'),
    count(count_replies, 'comment'),
    getTotoalVotedString(topic).trim(),
    getDateString(topic),
  ];
  return (
    <View style={styles.row}>
      <Text style={styles.facts}>{facts.filter(Boolean).join(' • ')}</Text>
      <TopicTools {...props} />
    </View>
  );
}

export function ProductTopicStatistics({ topic, onReportTopic }: Props) {
  // Unlike the ordinary line, this count is shown even when it is zero.
  const recommendations = countTopLevelComments(topic);
  return (
    <>
      <View style={[styles.row, styles.productRow]}>
        <TopicLikeAction topic={topic} singularNoun="Upvote" />
        <Icon name="comment" size={18} color={J6Colors.lightText} style={styles.commentIcon} />
        <Text style={styles.facts}>
          {`${formatCount(recommendations)} ${pluralize(recommendations, 'Recommendation')}`}
        </Text>
        <TopicMenuButton topic={topic} onReportTopic={onReportTopic} />
      </View>
      <SectionSeparator style={styles.band} />
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44, gap: 16, paddingHorizontal: 16 },
  productRow: { gap: 0 },
  facts: { flex: 1, fontSize: 14, lineHeight: 18, color: J6Colors.lightText },
  thumb: { width: 20, height: 20, tintColor: J6Colors.lightText },
  commentIcon: { marginLeft: 20, marginRight: 5 },
  // The page renders its own line under the header.
  band: { height: 8, borderBottomWidth: 0 },
});
