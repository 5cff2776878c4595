/*
 * Draws a comment in brief: the author bar, at most three lines of plain text, one sticker or
 * image, and the upvote and reply buttons. The text and the picture are both derived from the same
 * HTML content on each render. The cell keeps no vote state, so a new count shows only when a new
 * record arrives as a prop. Its buttons log or collect what is needed and hand the work on, the
 * vote to toggleUpvote and the reply to PageNav.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ReplyRecord, TopicRecord } from '#api/records.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { UserInfoBar, type UserInfoBarProps } from '#community/components/people/UserInfoBar.tsx';
import { StickerView } from '#community/components/stickers/StickerView.tsx';
import { toggleUpvote } from '#community/components/toggleUpvote.ts';
import { UpvoteButton } from '#community/components/UpvoteButton.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { ResizeImage } from '#components/j6/J6Image.tsx';
import { Text } from '#components/j6/Text.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { imagesInHtml, stickersInHtml, stripHtmlTags } from '#utils/html.ts';
import { formatCountWithUnit } from '#utils/numbers.ts';
import { getDateString, isVideoTopic } from '#utils/TopicUtils.ts';
import { ReplyButton } from './ReplyButton.tsx';

/**
 * The picked props are not read here; they pass through barProps to the author bar.
 */
interface Props extends Pick<UserInfoBarProps, 'showsFollowButton' | 'keepsFollowButton' | 'shouldClickIntoProfile'> {
  reply: ReplyRecord;
  topic?: TopicRecord | null;
  /** When false, the author bar shows the comment's date instead. */
  showAuthorMeta?: boolean;
}

/**
 * The filter drops an empty date, so the text never starts with a lone separator.
 */
export const replyTimeText = (reply: ReplyRecord): string =>
  [getDateString(reply), 'Commented this topic'].filter(Boolean).join(' · ');

/** A short form of a comment, under its topic in a feed. The feed owns the record, votes included. */
export const ReplySummaryCell = memo(function ReplySummaryCell(props: Props) {
  const { reply, topic, showAuthorMeta = true, ...barProps } = props;
  const { id, topic_id, content, reply_to } = reply;
  const component = useAnalyticsComponent();

  const upvote = () => {
    LoggingEvent.BTN_CLK_FORUM_TOPIC_COMMENT_UPVOTE({ reply_id: id, topic_id });
    // The host is told of the vote unless the topic counts as a video topic. The record itself is
    // not changed here.
    toggleUpvote({ reply }, { notifiesHost: !isVideoTopic(topic) });
  };
  const onPressReply = () => {
    // The comment's page is launched with the topic's id, so without one a press does nothing.
    if (!topic_id) return;
    const pageSource = AppInfo.currentPageName(component);
    // A sub-comment opens its parent's page, and its own HTML would be wrong as that page's
    // content. Comment 50 with reply_to 40 opens page 40 with an empty replyContent; without
    // reply_to it opens page 50 with its own content.
    const replyContent = reply_to ? '' : content;
    PageNav.openComment(reply_to || id, { replyContent, topicId: topic_id, popKeyboard: true, pageSource });
  };

  // If stripping leaves nothing, the text block is left out, so it adds no empty line above the
  // picture.
  const text = stripHtmlTags(content);
  // Destructuring takes the first match, or undefined if there is none. A sticker wins over an
  // image, so a comment with both shows the sticker alone.
  const [sticker] = stickersInHtml(content);
  const [image] = imagesInHtml(content);
  return (
    <View style={styles.cell}>
      <UserInfoBar
        {...barProps}
        userID={reply.user_id}
        alternativeMetaData={showAuthorMeta ? undefined : replyTimeText(reply)}
      />
      {text ? (
        <Text numberOfLines={3} style={styles.text}>
          {text}
        </Text>
      ) : null}
      {sticker ? <StickerView url={sticker} /> : image && <ResizeImage source={{ uri: image }} style={styles.image} />}
      <View style={styles.actions}>
        <UpvoteButton
          highlighted={Boolean(reply.liked)}
          fontSize={14}
          text={formatCountWithUnit(reply.count_likes, 'Upvote')}
          onPress={upvote}
        />
        <ReplyButton onPress={onPressReply} />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  cell: { paddingLeft: 12, borderLeftWidth: 2, borderColor: J6Colors.border },
  text: { marginTop: 8, fontSize: 16, lineHeight: 22 },
  image: { aspectRatio: 1.6, marginTop: 8, borderRadius: 4, backgroundColor: J6Colors.grayBg },
  actions: { flexDirection: 'row', alignItems: 'center', gap: 20, marginTop: 10 },
});
