/*
 * Draws a topic that carries a product poll: its title, the poll options, and a footer with
 * upvotes, comment count and a button to the discussion. The surrounding TopicRow gets all the
 * props unchanged.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { CommentCount } from '#community/cells/CommentCount.tsx';
import { TopicLikeAction } from '#community/cells/LikeCountAction.tsx';
import { ProductPollOptions } from '#community/components/poll/ProductPollOptions.tsx';
import { PillButton } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { formatCount } from '#utils/numbers.ts';
import { countTopLevelComments } from '#utils/TopicUtils.ts';
import { TopicRow } from './TopicRow.tsx';
import { TopicTitle } from './TopicTitle.tsx';
import type { TopicCellProps } from './topicCellProps.ts';
import { COUNTER_FONT_SIZE, topicCellStyles } from './topicCellStyles.ts';
import { viewTopic } from './viewTopic.ts';

export const ProductPollCommunityCell = memo(function ProductPollCommunityCell(props: TopicCellProps) {
  const { topic } = props;
  // Nothing is drawn without a topic, and the code below relies on it being there.
  if (!topic) return null;

  const tabName = props.logCtx?.tabName ?? '';
  // The comment count and the button share this, so both open the topic in the same way.
  const open = () => viewTopic(props);
  // The poll appears only if at least one option has goods; with no rich_options the title is
  // followed directly by the footer.
  return (
    <TopicRow {...props}>
      <TopicTitle topic={topic} />
      {topic.rich_options?.some(({ goods }) => goods) && <ProductPollOptions topic={topic} pageSource={tabName} />}
      <View style={topicCellStyles.footer}>
        <TopicLikeAction topic={topic} fontSize={COUNTER_FONT_SIZE} pageSource={tabName} />
        <CommentCount text={formatCount(countTopLevelComments(topic))} onPress={open} />
        <PillButton text="VIEW DISCUSSION" style={styles.discussion} onPress={open} />
      </View>
    </TopicRow>
  );
});

/**
 * The automatic left margin pushes the button to the right end of the footer.
 */
const styles = StyleSheet.create({
  discussion: { marginLeft: 'auto', borderRadius: 16, elevation: 0, backgroundColor: J6Colors.nivoPurple3 },
});
