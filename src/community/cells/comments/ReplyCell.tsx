/*
 * Renders a comment with its author, rich text, date, action row and, on request, a preview of its
 * sub-comments. ReplyCell drops out when there is no record, Comment lays out the parts, and
 * Actions holds the votes and handles the presses. An upvote changes the votes on screen directly,
 * whereas a downvote waits for the service and then arrives as a published update. Hiding and
 * deleting are reported through `onReplyHidden`, and the owner of the list has to remove the row.
 */
import { memo, type ReactNode, useContext } from 'react';
import { Image, type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { deleteReply, dislikeReply } from '#api/posting.ts';
import type { Id, ReplyRecord, UserRecord } from '#api/records.ts';
import { succeeded, VOTE_FAILED } from '#api/succeeded.ts';
import { PageContext } from '#app/contexts.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { MoreButton } from '#community/components/MoreButton.tsx';
import { askToDelete, askToHide, askToReport } from '#community/components/moderation.ts';
import { useIsViewer } from '#community/components/people/UserBar.tsx';
import { UserGiftBar } from '#community/components/people/UserGiftBar.tsx';
import { toggleUpvote } from '#community/components/toggleUpvote.ts';
import { UpvoteButton } from '#community/components/UpvoteButton.tsx';
import { useVotes } from '#community/components/useVotes.ts';
import { J6RichView } from '#community/content/J6RichView.tsx';
import type { LogCtx } from '#community/LogCtx.ts';
import { J6Button } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';
import { FadeGradient } from '#img/fade_gradient.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { useLatest } from '#utils/hooks/useLatest.ts';
import { formatCountWithUnit } from '#utils/numbers.ts';
import { getDateString } from '#utils/TopicUtils.ts';
import { ReplyButton } from './ReplyButton.tsx';
import { replyContent } from './replyContent.ts';
import { SubrepliesPreview } from './SubrepliesPreview.tsx';

interface Props {
  reply?: ReplyRecord | null;
  logCtx?: Pick<LogCtx, 'groupId'>;
  hideTopicLink?: boolean;
  showInSearch?: boolean;
  showBottomLine?: boolean;
  isVideoTopic?: boolean;
  hideMoreMenu?: boolean;
  /** The topic is closed to comments. */
  noComment?: boolean;
  fetchSubreplies?: boolean;
  /** Replaces opening the comment's page. */
  onReplyPressed?: () => void;
  /** Called when the viewer has hidden or deleted the comment. */
  onReplyHidden?: (replyId: Id) => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * The inner components can rely on a record, because ReplyCell has already dealt with null and
 * undefined.
 */
type CommentProps = Props & { reply: ReplyRecord };

const eventParams = ({ id, topic_id }: ReplyRecord) => ({ reply_id: id, topic_id });

function Actions(props: CommentProps): ReactNode {
  const { reply, isVideoTopic = false, onReplyHidden } = props;
  const page = useContext(PageContext);
  const component = useAnalyticsComponent();
  const isAuthor = useIsViewer(reply.author?.id);
  const [votes, changeVotes] = useVotes({ reply });
  // The downvote reads the votes after an await, when those captured at the press may be out of
  // date, for instance after an upvote in between.
  const latestVotes = useLatest(votes);

  const upvote = () => {
    LoggingEvent.BTN_CLK_FORUM_TOPIC_COMMENT_UPVOTE(eventParams(reply));
    // An upvote clears the viewer's downvote in the same change, so the two buttons are not left
    // selected together. For a video topic the host is not notified.
    const options = { shown: votes, also: { disliked: false }, notifiesHost: !isVideoTopic };
    changeVotes(toggleUpvote({ reply }, options));
  };
  const [downvote] = useAction(async () => {
    LoggingEvent.BTN_CLK_FORUM_TOPIC_COMMENT_DISLIKE(eventParams(reply));
    // Fixed before the request and used again in the update, so the state that is shown is the one
    // the service accepted.
    const disliked = !votes.disliked;
    const request = dislikeReply(reply.topic_id ?? 0, reply.id, disliked);
    // On failure the votes stay as they were; `succeeded` gets the text for a failure without a
    // message of its own.
    if (!(await succeeded(request, VOTE_FAILED))) return;
    const { liked, count_likes = 0 } = latestVotes.current;
    // A downvote takes back the viewer's own upvote, if there is one: 2 likes become 1 when
    // `liked` is set and stay 2 otherwise. Without that condition, a downvote from someone who had
    // not upvoted would lower the count.
    const update = { disliked, liked: false, count_likes: count_likes - (liked ? 1 : 0) };
    // Publishing is the only step that brings the downvote to the screen; this function doesn't
    // call `changeVotes`.
    J6PubSub.publish(J6PubSubEvents.REPLY_INFO_UPDATED, { id: reply.id, update });
  });

  const onPressReply = () => {
    // Logged before the choice below, so a press counts whether the caller handles it or the
    // comment's page opens.
    LoggingEvent.BTN_CLK_FORUM_TOPIC_COMMENT_REPLY({ ...eventParams(reply), button_text: 'reply' });
    if (props.onReplyPressed) props.onReplyPressed();
    else {
      const pageSource = AppInfo.currentPageName(component);
      // The page gets the same launch props as from the sub-comment preview, plus the request to
      // bring up the keyboard.
      PageNav.openComment(reply.id, { ...pagePropsOf(props), popKeyboard: true, pageSource });
    }
  };

  const openMenu = (anchor: unknown) => {
    const remove = () => {
      LoggingEvent.BTN_CLK_FORUM_TOPIC_COMMENT_DELETE(eventParams(reply));
      // The last function runs once the service has deleted the comment; after a refusal the row
      // stays. A deletion is also published with the whole record, while hiding sends no request
      // from here and tells only `onReplyHidden`.
      askToDelete(
        'post',
        () => deleteReply(reply.id),
        () => {
          onReplyHidden?.(reply.id);
          J6PubSub.publish(J6PubSubEvents.REPLY_DELETED, { reply });
        },
      );
    };
    const hide = () => {
      LoggingEvent.BTN_CLK_FORUM_TOPIC_COMMENT_HIDE(eventParams(reply));
      askToHide('comment', () => onReplyHidden?.(reply.id));
    };
    const readerItems = [
      { title: 'Hide', action: hide },
      { title: 'Report', action: () => askToReport(page, { reply }) },
    ];
    // The author can only delete, and other viewers can only hide or report. `anchor` comes from
    // the button that was pressed and is passed on to the dialog.
    NativeNavigator.popDialog(isAuthor ? [{ title: 'Delete', action: remove }] : readerItems, anchor);
  };

  return (
    <View style={styles.actions}>
      <UpvoteButton
        highlighted={Boolean(votes.liked)}
        fontSize={14}
        text={formatCountWithUnit(votes.count_likes, 'Upvote')}
        onPress={upvote}
      />
      {!props.showInSearch && !props.noComment && <ReplyButton onPress={onPressReply} />}
      <View style={styles.space} />
      <J6Button
        accessibilityLabel="Downvote"
        selected={Boolean(votes.disliked)}
        image={votes.disliked ? 'thumbdowned' : 'thumbsdown'}
        imageStyle={styles.thumb}
        onPress={downvote}
      />
      {!props.hideMoreMenu && <MoreButton onPress={openMenu} />}
    </View>
  );
}

/** The launch props of the comment's page. */
const pagePropsOf = ({ reply, logCtx, hideTopicLink = false }: CommentProps) => ({
  replyContent: reply.content,
  topicId: reply.topic_id,
  logCtx: { groupId: logCtx?.groupId ?? 0 },
  hideTopicLink,
});

/** The background behind an author who has turned on her signature. */
function AuthorBand({ author }: { author: UserRecord }) {
  // The band is positioned absolutely in the cell's corner, outside its padding, so it takes the
  // full window width. The image needs an explicit size as well, because React Native doesn't size
  // an image from a remote address by itself.
  const { width } = useWindowDimensions();
  const size = { width, height: BAND_HEIGHT };
  return (
    <View style={[styles.band, size]}>
      {author.background_image ? <Image source={{ uri: author.background_image }} style={size} /> : null}
      <FadeGradient style={StyleSheet.absoluteFill} />
    </View>
  );
}

/**
 * The band comes first so that everything else is drawn over it, and the rich text is made
 * transparent when there is a band, or it would cover it.
 */
function Comment(props: CommentProps): ReactNode {
  const { reply, showBottomLine = true, fetchSubreplies } = props;
  const { author, topic_id } = reply;
  // The preview supplies the name of the button that was pressed, such as 'write a reply', and the
  // comment's ids are added here.
  const logPress = (button_text: string) =>
    LoggingEvent.BTN_CLK_FORUM_TOPIC_COMMENT_REPLY({ ...eventParams(reply), button_text });
  return (
    <View style={[styles.cell, showBottomLine && styles.bottomLine, props.style]}>
      {author?.signature_on ? <AuthorBand author={author} /> : null}
      <UserGiftBar userID={reply.user_id} avatarSize={38} replyId={reply.id} topicId={topic_id} />
      <J6RichView
        text={replyContent(reply)}
        topicId={topic_id}
        reply={reply}
        showGiftStatus
        transparent={Boolean(author?.signature_on)}
        style={styles.body}
      />
      <Text style={styles.date}>{getDateString(reply)}</Text>
      <Actions {...props} />
      {fetchSubreplies && <SubrepliesPreview reply={reply} pageProps={pagePropsOf(props)} logPress={logPress} />}
    </View>
  );
}

/** A comment on a topic, with its actions and its first sub-comments. */
export const ReplyCell = memo(function ReplyCell({ reply, ...props }: Props) {
  // The key ties the state to the comment: when a reused row gets another id, votes and running
  // actions start afresh instead of carrying over.
  return reply ? <Comment key={reply.id} reply={reply} {...props} /> : null;
});

/**
 * Declared below the components that use it, which works because they read it while rendering,
 * after the module has finished loading.
 */
const BAND_HEIGHT = 75;

const styles = StyleSheet.create({
  cell: { padding: 16, backgroundColor: 'white', overflow: 'hidden' },
  bottomLine: { borderBottomWidth: StyleSheet.hairlineWidth, borderColor: J6Colors.border },
  band: { position: 'absolute', top: 0, left: 0 },
  body: { marginTop: 6 },
  date: { marginTop: 2, fontSize: 13, color: J6Colors.lightText },
  actions: { flexDirection: 'row', alignItems: 'center', gap: 20, height: 36, marginTop: 4 },

  space: { flex: 1 },
  thumb: { width: 18, height: 18, tintColor: J6Colors.lightText },
});
