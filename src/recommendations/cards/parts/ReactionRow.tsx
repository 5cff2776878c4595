/*
 * Draws the line with the upvote control and the comment count of a topic, a product or a reply.
 * ReactionRow does the drawing, while VoteCommentBtn and ReplyReactionRow choose the record and
 * the extras for it. The record arrives under its own prop name, and both the count and the upvote
 * control read it from there.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { RecommendFeedItem } from '#api/recommendations.ts';
import type { GoodsRecord, ReplyRecord, TopicRecord } from '#api/records.ts';
import { LikeCountAction } from '#community/cells/LikeCountAction.tsx';
import type { Upvotable } from '#community/components/toggleUpvote.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { getDateStringWithoutYear } from '#utils/dates.ts';
import { formatCount } from '#utils/numbers.ts';
import { countTopLevelComments } from '#utils/TopicUtils.ts';

interface RowProps {
  tintColor?: string;
  onUpvote?: () => void;
  /** Without it, a tap on the comment count reaches the view behind. */
  onPressComments?: () => void;
  /** Rendered at the right end. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/**
 * A topic comes first and counts its top-level comments only; a product or a reply uses its
 * count_replies, the product first. Without any of them the result is undefined.
 */
const commentCount = ({ topic, goods, reply }: Upvotable) =>
  topic ? countTopLevelComments(topic) : (goods ?? reply)?.count_replies;

/** The upvote control and the comment count of a topic, a product or a reply. */
export function ReactionRow({
  tintColor,
  onUpvote,
  onPressComments,
  children,
  style,
  ...target
}: RowProps & Upvotable) {
  // One colour serves the upvote control, the comment icon and the count. The target holds
  // whatever props the parameter list does not name, so a new prop of the row must be named there,
  // or it would be passed on to LikeCountAction.
  const color = tintColor ?? J6Colors.nivoPurple;
  const count = formatCount(commentCount(target));
  // Built once, because it looks the same with or without the touchable around it.
  const comments = (
    <View style={styles.comments}>
      <Icon name="comment" size={20} color={color} />
      <SemiboldText style={[styles.count, { color }]}>{count}</SemiboldText>
    </View>
  );
  return (
    <View style={[styles.row, style]}>
      <LikeCountAction
        {...target}
        fontSize={18}
        iconStyle={{ tintColor: color }}
        textStyle={{ color }}
        style={styles.upvote}
        onPress={onUpvote}
      />
      {onPressComments ? (
        <Touchable
          accessibilityRole="button"
          accessibilityLabel={`Comments ${count}`.trim()}
          hitSlop={touchArea(20)}
          onPress={onPressComments}
        >
          {comments}
        </Touchable>
      ) : (
        comments
      )}
      {children && <View style={styles.end}>{children}</View>}
    </View>
  );
}

interface VoteCommentBtnProps {
  feed: RecommendFeedItem;
  topic?: TopicRecord;
  goods?: GoodsRecord;
  pageSource?: string;
  /**
   * Sent as _type with a product's upvote, next to the item's own type as card_type. It has no
   * effect for a topic.
   */
  type: string;
  tintColor?: string;
  cellStyle?: StyleProp<ViewStyle>;
}

/** The reaction row of a topic or a product. A product's upvote also reports the card that it was given on. */
export function VoteCommentBtn(props: VoteCommentBtnProps): ReactNode {
  const { feed, topic, goods, pageSource, type, tintColor, cellStyle } = props;
  // A topic wins when both records are given, and its row gets no log params.
  if (topic) return <ReactionRow topic={topic} tintColor={tintColor} style={cellStyle} />;
  // With neither record there is nothing to vote on, so the row is left out.
  if (!goods) return null;
  const logParams = { page_source: pageSource, card_type: feed.type, date: feed.date, _type: type };
  return <ReactionRow goods={goods} logParams={logParams} tintColor={tintColor} style={cellStyle} />;
}

/** The bottom line of a reply. */
export function ReplyReactionRow({ reply, style }: { reply: ReplyRecord; style?: StyleProp<ViewStyle> }) {
  // A missing or zero time gives null as the child, and ReactionRow then leaves out the box at the
  // right end. The caller's style comes last and can override the fixed height.
  return (
    <ReactionRow reply={reply} style={[styles.bottomLine, style]}>
      {reply.time_created ? (
        <Text numberOfLines={1} style={styles.posted}>{`Posted ${getDateStringWithoutYear(reply.time_created)}`}</Text>
      ) : null}
    </ReactionRow>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  upvote: { minHeight: 30 },
  comments: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  count: { fontSize: 18 },
  end: { flex: 1, alignItems: 'flex-end' },
  bottomLine: { height: 48 },
  posted: { fontSize: 14, color: J6Colors.grey },
});
