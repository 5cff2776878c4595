/*
 * Shows a topic's poll as buttons, sends the pressed choice to the back end and then shows the
 * shares. An accepted vote is kept in local state and added to the record's counts until the
 * parent passes a record that includes it. The vote is also published, so that other pages can
 * update their copy of the topic. Plain and product polls take the same path but differ in where
 * their options come from, how they are drawn and what is logged.
 */
import { useEffect, useState } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { votePoll } from '#api/posting.ts';
import type { TopicRecord } from '#api/records.ts';
import { succeeded, VOTE_FAILED } from '#api/succeeded.ts';
import { LoggingData } from '#logging/LoggingData.ts';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { useIsMounted } from '#utils/hooks/useIsMounted.ts';
import { countVote } from '#utils/productPolls.ts';
import { isProductPollTopic, totalVotes, votesOf } from '#utils/TopicUtils.ts';
import { PlainChoice, PlainResult, ProductChoice, ProductResult } from './PollOptions.tsx';
import { Text } from './Text.tsx';

export interface J6PollProps {
  topic?: TopicRecord | null;
  /** The feed's tab, and where the poll is shown: "topic_view" or "topic_list". */
  logCtx?: { tabName?: string; pos?: string };
  showsInstruction?: boolean;
  /** Shows the results even before the viewer has voted. */
  showPollResult?: boolean;
  /**
   * Called after an accepted vote has been published, and only if the poll is still mounted.
   */
  afterVoting?: () => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * Product polls have one event, whatever the tab and place. For the others the tab matters only in
 * a "topic_list": the tab "group" with "topic_view" still logs the view event.
 */
function logPress(topic: TopicRecord, option_index: number, { tabName, pos }: { tabName?: string; pos?: string }) {
  const { id: topic_id, group_id } = topic;
  if (isProductPollTopic(topic)) {
    const params = { topic_id, group_id, page_source: 'poll_detail_page' };
    LoggingEvent.BTN_CLK_PRODUCT_RECOMMEND_POLL_VOTED(params);
    return;
  }
  const onFeed =
    tabName === 'group'
      ? LoggingData.BTN_CLK_FORUM_GROUP_POLL_VOTE_ON_HOME
      : LoggingData.BTN_CLK_FORUM_POLL_VOTE_ON_FEED;
  const name = pos === 'topic_list' ? onFeed : LoggingData.BTN_CLK_FORUM_POLL_VOTE_ON_VIEW;
  AppInfo.log(name, { topic_id, option_index, tab_name: tabName });
}

/** The poll of a topic: its options as buttons until the user has voted, then everybody's votes. */
export function J6Poll({ topic, ...props }: J6PollProps) {
  // The key gives each topic its own state. Without it, a vote for one topic would be added to the
  // next one shown in the same place.
  return topic ? <Poll key={topic.id} topic={topic} {...props} /> : null;
}

function Poll(props: J6PollProps & { topic: TopicRecord }) {
  // A logCtx that is passed replaces the default as a whole, so one without pos leaves it
  // undefined, which is logged like "topic_view".
  const { topic, logCtx = { tabName: '', pos: 'topic_view' }, showsInstruction = true, showPollResult } = props;
  const isProductPoll = isProductPollTopic(topic);
  /** A vote that the back end has accepted but `topic` does not include yet. */
  const [ownVote, setOwnVote] = useState<number>();
  // Dropped once `topic` includes it, because a later reload may be for another user.
  if (topic.voted && ownVote !== undefined) setOwnVote(undefined);
  const isMounted = useIsMounted();

  // Runs again only when the topic or its kind changes, so a reloaded record of the same topic
  // logs no second impression.
  useEffect(() => {
    if (isProductPoll) LoggingEvent.PAGE_IMP_PRODUCT_RECOMMEND_POLL_DETAIL({ topic_id: topic.id });
  }, [isProductPoll, topic.id]);

  const given = (isProductPoll ? topic.rich_options : topic.options) ?? [];
  // A record with voted set already counts the vote; adding ownVote to it would count it twice.
  const options = topic.voted || ownVote === undefined ? given : countVote(given, ownVote);
  const voteIndex = topic.voted ? topic.vote_index : ownVote;
  const showsResult = Boolean(showPollResult || topic.voted || ownVote !== undefined);

  const [vote, voting] = useAction(async (index: number) => {
    // On failure the user has been told by the time this returns, and nothing else changes, so the
    // options stay open for another try.
    if (!(await succeeded(votePoll(topic.id, index), VOTE_FAILED))) return;
    setOwnVote(index);
    // Counted from the record's own options, not from the displayed ones, so the vote is added
    // exactly once.
    const counted = countVote(given, index);
    const rich_options = isProductPoll ? counted : null;
    // Holds only the changed fields, to be laid over a copy of the topic.
    const update = { voted: true, vote_index: index, options: counted, rich_options } as Partial<TopicRecord>;
    J6PubSub.publish(J6PubSubEvents.TOPIC_INFO_UPDATED, { id: topic.id, update });
    J6PubSub.publish(J6PubSubEvents.USER_VOTE_POLL, { topic: { ...topic, ...update } });
    // Publishing does not depend on this check: other pages hear of the vote even if the user has
    // left this one.
    if (isMounted()) props.afterVoting?.();
  });

  // May be 0. The share below then stops at total and is 0, without dividing.
  const total = totalVotes(options);
  const Choice = isProductPoll ? ProductChoice : PlainChoice;
  const Result = isProductPoll ? ProductResult : PlainResult;
  return (
    <View style={props.style}>
      {showsInstruction && (
        <Text style={styles.instruction}>
          {showsResult ? 'Thanks for participating!' : 'Vote below to see results!'}
        </Text>
      )}
      <View style={isProductPoll ? [styles.products, !showsResult && styles.productChoices] : styles.plain}>
        {options.map((option) => {
          const { option_index: index } = option;
          // Results also replace the buttons, so a user who sees them cannot vote again here.
          return showsResult ? (
            <Result key={index} option={option} share={total && votesOf(option) / total} chosen={index === voteIndex} />
          ) : (
            <Choice
              key={index}
              option={option}
              onPress={() => {
                // Logged at the press, before the answer is known, so refused votes and presses
                // during a running vote are in the logs too.
                logPress(topic, index, logCtx);
                vote(index);
              }}
            />
          );
        })}
      </View>
      {voting && !showsResult && (
        <View style={[StyleSheet.absoluteFill, styles.voting]}>
          <ActivityIndicator />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  instruction: { marginBottom: 12, color: '#808080' },
  plain: { gap: 8 },
  products: { gap: 16 },
  productChoices: { marginBottom: 16 },
  voting: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#ffffffee' },
});
