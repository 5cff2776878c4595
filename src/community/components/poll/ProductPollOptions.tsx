/*
 * Draws two products side by side, either with the votes of a topic or, without a topic, as the
 * sides of a poll being composed. Each mounted poll keeps its own copy of the topic in state. A
 * tap sends the vote, and once accepted it is published on the bus; the copies change on that
 * event, including the one in the block that was tapped. A record from the parent replaces the
 * copy when the vote in it differs from the one last taken.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { votePoll } from '#api/posting.ts';
import type { GoodsRecord, ProductPollOption, TopicRecord } from '#api/records.ts';
import { succeeded, VOTE_FAILED } from '#api/succeeded.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { LoggingData } from '#logging/LoggingData.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { J6PubSub, useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { isSameId } from '#utils/ids.ts';
import { resolveVoteProductPoll } from '#utils/productPolls.ts';
import { totalVotes, votesOf } from '#utils/TopicUtils.ts';
import { ProductPollOptionItem } from './ProductPollOptionItem.tsx';

/**
 * Width divided by height: a picture 100 wide is about 122 high.
 */
const PICTURE_RATIO = 0.819371727748691;

interface ProductPollOptionsProps {
  /** Missing while the poll is being composed. */
  topic?: TopicRecord | null;
  /** The products chosen so far, while composing. */
  leftProduct?: GoodsRecord;
  rightProduct?: GoodsRecord;
  /** Called to choose another product for this side. */
  onSelectProduct?: (isLeft: boolean) => void;
  isInTopicDetailPage?: boolean;
  /**
   * Goes into the logged vote as `page_source`.
   */
  pageSource?: string;
  /** Shows the stores under the products, instead of the price alone. */
  bottomBtnType?: 'goods-channels';
  style?: StyleProp<ViewStyle>;
}

/** A poll between two products. All views of one poll follow a vote in any of them. */
export const ProductPollOptions = (props: ProductPollOptionsProps) => <Poll key={props.topic?.id} {...props} />;

/**
 * Keyed by topic id above, so a different topic starts with fresh state instead of inheriting
 * votes.
 */
function Poll({ onSelectProduct, style, ...props }: ProductPollOptionsProps) {
  const { pageSource, isInTopicDetailPage, bottomBtnType } = props;
  // 0 stands for no vote. A topic that is voted but lacks an index gives `undefined`, which
  // differs from 0 and so still counts as a change.
  const recorded = { vote: props.topic?.voted ? props.topic.vote_index : 0, topic: props.topic };
  // `state.vote` is the vote in the parent's record when it was last taken. Bus events replace
  // `topic` alone, so a rerender with an old record does not undo a vote shown here.
  const [state, setState] = useState(recorded);
  // The parent may get the vote first, from a poll of another kind. A reload for another user has hers, or none.
  if (state.vote !== recorded.vote) setState(recorded);
  // From here on `topic` is the copy in state, which may be ahead of `props.topic`.
  const { topic } = state;
  const [width, setWidth] = useState(0);
  // The `option_index` whose request is running, or `undefined`.
  const [voteUnderWay, setVoteUnderWay] = useState<number>();
  useBusEvent(J6PubSubEvents.USER_VOTE_PRODUCT_POLL, ({ topicId, vote_index, time_modified }) => {
    if (topic && isSameId(topic.id, topicId))
      setState({ ...state, topic: resolveVoteProductPoll(topic, vote_index, time_modified) });
  });

  // A tap during a running vote is dropped by `useAction`. The event is logged before the answer
  // is known, so refused votes are logged too.
  const [vote] = useAction(async ({ option_index, goods }: ProductPollOption) => {
    if (!topic) return;
    setVoteUnderWay(option_index);
    AppInfo.log(LoggingData.BUTTON_CLICK_BABY_REGISTRY_POLL_VOTE, {
      page_source: pageSource,
      topic_id: topic.id,
      is_unselect: Boolean(topic.voted),
      tgt_uuid: goods?.goods_uuid,
    });
    const request = votePoll(topic.id, option_index);
    const accepted = await succeeded(request, { always: VOTE_FAILED });
    // Cleared before the check, so that a failed vote also ends the indicator.
    setVoteUnderWay(undefined);
    if (!accepted) return;
    // The counts are not touched here: this block learns of its own vote through the subscription
    // above. The time is in whole seconds.
    J6PubSub.publish(J6PubSubEvents.USER_VOTE_PRODUCT_POLL, {
      topicId: topic.id,
      vote_index: option_index,
      time_modified: Math.floor(Date.now() / 1000),
    });
  });

  // Options without a product are left out, also from the total. While composing the list is
  // empty, and the sides fall back to `leftProduct` and `rightProduct`.
  const options = topic?.rich_options?.filter(({ goods }) => goods) ?? [];
  const total = totalVotes(options);
  // The 1 is the width of the divider: 301 gives two pictures of 150. Before the first layout the
  // width is 0, and the limit keeps -0.5 from reaching the styles.
  const pictureWidth = Math.max((width - 1) / 2, 0);
  // Shares are rounded separately, so 1 and 7 of 8 give 13 and 88. A total of 0 gives 0 instead of
  // NaN. Without the `undefined` check, a side with no option would seem to be voting whenever no
  // vote is under way.
  const side = (isLeft: boolean) => {
    const [option, other] = isLeft ? options : [options[1], options[0]];
    const votes = votesOf(option);
    return (
      <ProductPollOptionItem
        topic={topic}
        option={option}
        product={option?.goods ?? (isLeft ? props.leftProduct : props.rightProduct)}
        share={total ? Math.round((votes / total) * 100) : 0}
        isHot={votes > votesOf(other)}
        isLeft={isLeft}
        isVoting={voteUnderWay !== undefined && voteUnderWay === option?.option_index}
        isInTopicDetailPage={isInTopicDetailPage}
        pageSource={pageSource}
        bottomBtnType={bottomBtnType}
        pictureSize={{ width: pictureWidth, height: pictureWidth / PICTURE_RATIO }}
        onSelectProduct={() => onSelectProduct?.(isLeft)}
        onVote={vote}
      />
    );
  };
  // The width is measured on the inner row, so the border of the frame is not part of it.
  return (
    <View style={[styles.frame, style]}>
      <View style={styles.sides} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
        {side(true)}
        <View style={styles.divider} />
        {side(false)}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { minHeight: 280, borderWidth: 1, borderRadius: 8, borderColor: J6Colors.border, overflow: 'hidden' },
  sides: { flex: 1, flexDirection: 'row' },
  divider: { width: 1, backgroundColor: J6Colors.border },
});
