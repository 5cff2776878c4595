/*
 * Chooses the layout for a topic in a list and renders the plain one itself. `TopicCell` hands
 * product polls and stories to their own cells; other topics go to `PlainTopicCell`, which puts
 * the content, an optional reply and reason, and a footer inside a `TopicRow`. `Content` chooses
 * again between a poll, an inline video and text beside a thumbnail. Nothing here holds state, so
 * a count or a vote changes on screen when the parent passes another record.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TopicRecord } from '#api/records.ts';
import { CommentCount } from '#community/cells/CommentCount.tsx';
import { ReplySummaryCell, replyTimeText } from '#community/cells/comments/ReplySummaryCell.tsx';
import { TopicThumbnailView } from '#community/cells/TopicThumbnailView.tsx';
import { toggleUpvote } from '#community/components/toggleUpvote.ts';
import { UpvoteButton } from '#community/components/UpvoteButton.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { J6Poll } from '#components/j6/J6Poll.tsx';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { getVideoVersion } from '#native-modules/page-nav/videoTopics.ts';
import { captureException } from '#utils/captureException.ts';
import { getDateStringWithoutYear } from '#utils/dates.ts';
import { formatCount } from '#utils/numbers.ts';
import {
  containsTMI,
  getTotoalVotedString,
  isNoComment,
  isPollTopic,
  isProductPollTopic,
  isStoryTopic,
  isVideoTopic,
} from '#utils/TopicUtils.ts';
import { InlineVideo } from './InlineVideo.tsx';
import { ProductPollCommunityCell } from './ProductPollCommunityCell.tsx';
import { StoryCell } from './StoryCell.tsx';
import { TopicRow } from './TopicRow.tsx';
import { TopicTitle, VideoTitle } from './TopicTitle.tsx';
import { authorBarProps, type TopicCellProps } from './topicCellProps.ts';
import { COUNTER_FONT_SIZE, topicCellStyles } from './topicCellStyles.ts';
import { viewTopic } from './viewTopic.ts';

/**
 * A list may pass a row whose record is missing; the cell then renders nothing, and the components
 * below can rely on a topic.
 */
type Props = Omit<TopicCellProps, 'topic'> & { topic?: TopicRecord | null };

/** A topic in a list. The list owns the record: the cell publishes a change and waits for the new one. */
export const TopicCell = memo(function TopicCell({ topic, ...props }: Props) {
  if (!topic) return null;
  // The order of these checks matters, as a topic can be both a product poll and a story, and the
  // poll wins. It needs `rich_options`, though an empty array is enough; without them the topic
  // goes on to the story check and then to the plain cell.
  if (isProductPollTopic(topic) && topic.rich_options) return <ProductPollCommunityCell {...props} topic={topic} />;
  if (isStoryTopic(topic)) return <StoryCell {...props} topic={topic} />;
  return <PlainTopicCell {...props} topic={topic} />;
});

function PlainTopicCell(props: TopicCellProps) {
  // The author meta and the actions show unless a caller passes false. The reply, its time and the
  // reason are the reverse: each needs its data as well as its own flag.
  const { topic, reply, reason, showAuthorMeta = true, showActions = true } = props;
  return (
    <TopicRow {...props}>
      <Content {...props} />
      {reply && props.showReplyTime && showAuthorMeta && (
        <Text style={topicCellStyles.note}>{replyTimeText(reply)}</Text>
      )}
      {reply && props.showReply && (
        <ReplySummaryCell {...authorBarProps(props)} reply={reply} topic={topic} showAuthorMeta={showAuthorMeta} />
      )}
      {props.showReason && reason ? (
        <View style={styles.reason}>
          <SemiboldText numberOfLines={3} style={styles.reasonText}>
            {reason}
          </SemiboldText>
        </View>
      ) : null}
      <View style={topicCellStyles.footer}>
        {showActions && <Actions topic={topic} tabName={props.logCtx?.tabName ?? ''} />}
        <Text style={topicCellStyles.footerText}>{footerText(topic)}</Text>
      </View>
    </TopicRow>
  );
}

function Content(props: TopicCellProps) {
  const { topic, expandVideo = true } = props;
  const tabName = props.logCtx?.tabName ?? '';
  // A poll without options falls through to the layouts below, so its title still shows.
  if (isPollTopic(topic) && topic.options?.length) {
    return (
      <>
        <TopicTitle topic={topic} />
        <J6Poll
          topic={topic}
          logCtx={{ tabName, pos: 'topic_list' }}
          showsInstruction={false}
          afterVoting={() => PageNav.openTopic(topic, tabName)}
        />
      </>
    );
  }
  // All four conditions must hold for a player. A video that lacks a URL, contains TMI or has
  // `expandVideo` set to false gets the thumbnail layout at the end instead. A press on the video
  // goes through `viewTopic`, so it is logged and opened just like a press on the row.
  if (isVideoTopic(topic) && topic.video_url && !containsTMI(topic) && expandVideo) {
    return (
      <>
        <VideoTitle topic={topic} />
        <InlineVideo
          topic={topic}
          uri={topic.video_url}
          tabName={tabName}
          isVisible={props.isVisible}
          isFocused={props.isFocused}
          onPress={() => viewTopic(props)}
        />
      </>
    );
  }
  return (
    <View style={topicCellStyles.besideThumbnail}>
      <View style={topicCellStyles.fill}>
        <TopicTitle topic={topic} />
      </View>
      <TopicThumbnailView topic={topic} />
    </View>
  );
}

function Actions({ topic, tabName }: { topic: TopicRecord; tabName: string }) {
  const { id: topic_id, group_id } = topic;
  // Nothing is set locally after the press: the button goes on showing `liked` and `count_likes`
  // from the record until a new one arrives.
  const upvote = () => {
    LoggingEvent.BTN_CLK_FORUM_UPVOTE_TOPIC({ tab_name: tabName, group_id, topic_id });
    toggleUpvote({ topic });
  };
  const openComments = () => {
    LoggingEvent.BTN_CLK_FORUM_COMMENT_TOPIC({ topic_id });
    // A video topic opens in the video screen only if the host reports a video version above 0;
    // otherwise it opens by its id like other topics, with the group, category and tab passed
    // along for logging.
    if (isVideoTopic(topic) && getVideoVersion() > 0) {
      PageNav.openVideoTopic(topic_id, topic.contest?.tag, tabName, true);
    } else {
      const logCtx = { groupId: group_id, categoryId: topic.category_id, pageSource: tabName };
      PageNav.openTopicById(topic_id, { logCtx });
    }
  };
  return (
    <>
      <UpvoteButton
        highlighted={Boolean(topic.liked)}
        fontSize={COUNTER_FONT_SIZE}
        text={formatCount(topic.count_likes)}
        onPress={upvote}
      />
      {!isNoComment(topic) && <CommentCount text={formatCount(topic.count_replies)} onPress={openComments} />}
    </>
  );
}

/**
 * An error while counting votes is reported and becomes an empty string, so the footer falls back
 * to a date and the row still renders. The trim matters to `footerText`, which would take a lone
 * space for a text.
 */
function votesText(topic: TopicRecord): string {
  try {
    return getTotoalVotedString(topic).trim();
  } catch (error) {
    captureException(error, { captureContext: { extra: { topic } } });
    return '';
  }
}

/**
 * The first text that applies wins: votes, then the last reply, then the posting date. A poll with
 * one vote says "1 vote"; with no votes but a replier and a reply time it says "Last reply …". A
 * missing time counts as 0 and is passed over, which can leave the footer empty.
 */
function footerText(topic: TopicRecord): string {
  const { replier, last_reply_time = 0, time_created = 0 } = topic;
  const votes = votesText(topic);
  if (votes) return votes;
  if (replier && last_reply_time > 0) return `Last reply ${getDateStringWithoutYear(last_reply_time)}`;
  return time_created > 0 ? `Posted ${getDateStringWithoutYear(time_created)}` : '';
}

const styles = StyleSheet.create({
  reason: { paddingTop: 8, borderTopWidth: StyleSheet.hairlineWidth, borderColor: J6Colors.border },
  reasonText: { fontSize: 14, lineHeight: 18, color: J6Colors.nivoPurple },
});
