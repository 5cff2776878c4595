/*
 * Renders a product poll in a feed, logs what the user does with it and sends the vote. The card
 * doesn't store the result: a successful vote is published as an updated copy of the topic, and
 * the results appear when that copy comes back through `topic`. A poll with exactly two products
 * is left to `ProductPollOptions`; other counts use the strip, whose votes come through the action
 * here.
 */
import { Pressable, StyleSheet } from 'react-native';
import { votePoll } from '#api/posting.ts';
import type { TopicRecord } from '#api/records.ts';
import { succeeded } from '#api/succeeded.ts';
import { Spinner } from '#common/Spinner.tsx';
import { ProductPollOptions } from '#community/components/poll/ProductPollOptions.tsx';
import type { LogCtx } from '#community/LogCtx.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText } from '#components/j6/Text.tsx';
import type { EventParams } from '#logging/EventParams.ts';
import { LoggingData } from '#logging/LoggingData.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import type { LaunchProps } from '#native-modules/host.ts';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { TapArea } from '#recommendations/cards/parts/TapArea.tsx';
import { useAction } from '#utils/hooks/useAction.ts';
import { useIsMounted } from '#utils/hooks/useIsMounted.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { PromptUtil } from '#utils/PromptUtil.ts';
import { countVote } from '#utils/productPolls.ts';
import { type PollProduct, PollProductStrip } from './PollProductStrip.tsx';
import { PollReactionRow } from './PollReactionRow.tsx';

interface Props {
  topic: TopicRecord;
  logCtx: LogCtx;
  /** Called after the topic page has been opened. */
  onPress?: () => void;
}

/** A product poll. It shows the results once its list passes it the voted topic: see `usePollVotes`. */
export function ProductPollItem({ topic, logCtx, onPress }: Props) {
  const { pageSource, card_type, date } = logCtx;
  const isMounted = useIsMounted();
  // Options without goods are dropped, as the strip needs a product for each cell. Votes use the
  // option's own `option_index`, so the gaps this leaves don't shift them.
  const products = topic.rich_options?.filter((option): option is PollProduct => Boolean(option.goods)) ?? [];

  // The shared ids come after `params`, so an event can add fields but can't replace these three.
  const log = (event: string, params?: EventParams) =>
    AppInfo.log(event, { ...params, page_source: pageSource, topic_id: topic.id, group_id: topic.group_id });
  useOnMount(() => log(LoggingData.PAGE_IMP_PRODUCT_RECOMMEND_POLL_ON_FEED, { card_type, date }));

  // `props` is spread after `logCtx`, so launch props given by the caller win.
  const openTopic = (props?: LaunchProps) => {
    PageNav.openTopicById(topic.id, { logCtx, ...props });
    onPress?.();
  };
  // Returns a handler instead of running at once, so that each control can have its own event with
  // the same navigation.
  const logAndOpen = (event: string, props?: LaunchProps) => () => {
    log(event);
    openTopic(props);
  };
  const pressCard = logAndOpen(LoggingData.BTN_CLK_PRODUCT_RECOMMEND_POLL_CARD);
  // Used only after the vote. Until then, a press on a product opens the topic just as a press on
  // the card does.
  const openProduct = ({ goods }: PollProduct) => {
    log(LoggingData.BTN_CLK_PRODUCT_RECOMMEND_POLL_VIEW_PRODUCT_AFTER_VOTED);
    PageNav.openProductDetail(goods.goods_uuid, { logInfo: { ...logCtx, page_source: pageSource } });
  };

  const [vote, voting] = useAction(async ({ option_index }: PollProduct) => {
    log(LoggingData.BTN_CLK_PRODUCT_RECOMMEND_POLL_VOTED);
    // A failed vote ends here: nothing is counted or published, no page opens, and the buttons
    // stay for another try.
    if (!(await succeeded(votePoll(topic.id, option_index)))) return;
    const rich_options = countVote(topic.rich_options ?? [], option_index);
    // Publishes a new topic object with the vote counted in, and leaves the `topic` prop
    // unchanged. This happens even if the card has been unmounted meanwhile, so listeners still
    // learn of the vote.
    J6PubSub.publish(J6PubSubEvents.USER_VOTE_POLL, { topic: { ...topic, voted: true, rich_options } });
    // Not awaited, and a rejection is swallowed, so a failure here can't hold up or prevent
    // opening the topic.
    PromptUtil.promptShown(PromptUtil.TopicDetailUpvote).catch(() => {});
    // The request takes time. If the card has gone by then, opening a page would interrupt
    // whatever the user has moved on to.
    if (isMounted()) openTopic();
  });

  return (
    <TapArea style={styles.card} onPress={pressCard}>
      <SemiboldText numberOfLines={4} style={styles.title}>
        {topic.title}
      </SemiboldText>
      {products.length === 2 ? (
        <ProductPollOptions topic={topic} pageSource={pageSource} style={styles.pair} />
      ) : (
        <PollProductStrip
          products={products}
          voted={Boolean(topic.voted)}
          onVote={vote}
          onPress={topic.voted ? openProduct : pressCard}
        />
      )}
      <PollReactionRow
        topic={topic}
        pageSource={pageSource}
        onUpvote={() => log(LoggingData.BTN_CLK_PRODUCT_RECOMMEND_POLL_UPVOTE)}
        onPressComments={logAndOpen(LoggingData.BTN_CLK_PRODUCT_RECOMMEND_POLL_COMMENT)}
        onViewDiscussion={logAndOpen(LoggingData.BTN_CLK_PRODUCT_RECOMMEND_POLL_VIEW_RESULT, { showPollResult: true })}
      />
      {voting && (
        // The overlay must catch touches, or a second tap would open the topic behind it.
        <Pressable accessible={false} style={styles.overlay}>
          <Spinner />
        </Pressable>
      )}
    </TapArea>
  );
}

const styles = StyleSheet.create({
  card: { backgroundColor: 'white' },
  title: { margin: 16, marginBottom: 14, fontSize: 20, lineHeight: 24, color: J6Colors.darkText },
  pair: { marginHorizontal: 16 },
  overlay: { position: 'absolute', inset: 0, backgroundColor: 'rgba(255, 255, 255, 0.93)' },
});
