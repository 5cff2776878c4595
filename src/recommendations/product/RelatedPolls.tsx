/*
 * Lists the polls that mention a product, with their like and comment counts and a button to open
 * them. Without polls the section is left out. The row, the comment count and the button share one
 * way of opening a poll, so each logs the same event before it navigates; the like action is the
 * exception and receives only the poll.
 */
import { StyleSheet, View } from 'react-native';
import type { Id, TopicRecord } from '#api/records.ts';
import { BrAppInfo } from '#baby-registry/data/BrAppInfo.ts';
import { CommentCount } from '#community/cells/CommentCount.tsx';
import { TopicLikeAction } from '#community/cells/LikeCountAction.tsx';
import { PillButton } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText } from '#components/j6/Text.tsx';
import { LoggingData } from '#logging/LoggingData.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { TapArea } from '#recommendations/cards/parts/TapArea.tsx';
import { formatCountWithUnit } from '#utils/numbers.ts';
import { Section } from './Section.tsx';

export function RelatedPolls({ polls, goodsUuid }: { polls: TopicRecord[]; goodsUuid: string }) {
  if (polls.length === 0) return null;
  // Returns a handler rather than acting at once, so calling it during render only binds the
  // poll's id; the log and the navigation wait for the press. The event records the product
  // through `goodsUuid`, not the poll. A comment count of zero or none is passed on as an empty
  // text further down, so no "0" appears beside the icon.
  const handleEnterPollTopic = (topicId: Id) => () => {
    BrAppInfo.log(LoggingData.BUTTON_CLICK_PRODUCT_DETAIL_MENTION_VIEW_POLL, { tgt_uuid: goodsUuid });
    PageNav.openTopicById(topicId);
  };
  return (
    <Section title={`Mentioned in ${formatCountWithUnit(polls.length, 'poll')}:`}>
      {polls.map((poll, index) => (
        <TapArea
          key={poll.id}
          style={[styles.poll, index > 0 && styles.laterPoll]}
          onPress={handleEnterPollTopic(poll.id)}
        >
          <SemiboldText numberOfLines={2} style={styles.title}>
            {poll.title}
          </SemiboldText>
          <View style={styles.actions}>
            <TopicLikeAction topic={poll} fontSize={18} />
            <CommentCount text={String(poll.count_replies || '')} onPress={handleEnterPollTopic(poll.id)} />
            <PillButton highlighted text="VIEW POLL" style={styles.view} onPress={handleEnterPollTopic(poll.id)} />
          </View>
        </TapArea>
      ))}
    </Section>
  );
}

const styles = StyleSheet.create({
  poll: { gap: 12, marginHorizontal: 16, paddingBottom: 16 },
  laterPoll: { paddingTop: 16, borderTopWidth: StyleSheet.hairlineWidth, borderColor: J6Colors.border },
  title: { fontSize: 20, lineHeight: 26 },
  actions: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  view: { marginLeft: 'auto' },
});
