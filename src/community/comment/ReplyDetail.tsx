/*
 * Shows one comment's thread of replies, loaded page by page, and posts new replies into it. The
 * paged load in `thread` is the shared state: fetches fill it, `send` and record updates change
 * its rows, and the list draws those rows without the ones hidden in the store. Refs to the list
 * and the reply box let a fetch, a pressed cell or a finished post scroll or focus them without a
 * render. A new reply goes to the server first, then into `thread`, and only then out on the bus.
 */
import { useRef } from 'react';
import { type FlatList, StyleSheet } from 'react-native';
import { mergeUser } from '#api/mergeUsers.ts';
import { createReplyToReply } from '#api/posting.ts';
import type { Id, ReplyRecord, UserRecord } from '#api/records.ts';
import { fetchSubrepliesForReply } from '#api/topics.ts';
import { hideReply } from '#app/slices/hiddenReplies.ts';
import { useAppDispatch, useAppSelector } from '#app/store.ts';
import { LoadingList } from '#common/LoadingList.tsx';
import { TitledPage } from '#common/TitledPage.tsx';
import { ReplyCell } from '#community/cells/comments/ReplyCell.tsx';
import { QXKeyboardAvoidingView } from '#community/components/composer/QXKeyboardAvoidingView.tsx';
import { savedRecord } from '#community/components/composer/savedRecord.ts';
import { useRecordUpdates } from '#community/components/recordUpdates.ts';
import type { LogCtx } from '#community/LogCtx.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { AndroidSoftInputMode } from '#components/j6/AndroidSoftInputMode.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';
import { EVERY_ROW } from '#components/list/everyRow.ts';
import { usePagedLoad } from '#components/list/usePagedLoad.ts';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { J6PubSub, useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { Toast } from '#native-modules/Toast.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { stripHtmlTags } from '#utils/html.ts';
import { includesId, isSameId, keyOfRecord } from '#utils/ids.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { ReplyBox, type ReplyBoxHandle } from './ReplyBox.tsx';

interface Props {
  replyId: Id;
  /** Used until the comment has loaded, as is `replyContent`. */
  topicId?: Id;
  replyContent?: string;
  /** Focuses the reply box when the first page arrives. */
  popKeyboard?: boolean;
  /**
   * Leaves out the whole header, so the comment's own text goes along with the link.
   */
  hideTopicLink?: boolean;
  /**
   * Only the group id is used, for the page's log event; it is logged as 0 when missing.
   */
  logCtx?: Pick<LogCtx, 'groupId'>;
}

const POST_FAILED = 'Failed to post the reply';

/** A comment's thread, with a box to reply in. */
export function ReplyDetail(props: Props) {
  const { replyId, popKeyboard, hideTopicLink, logCtx } = props;
  const dispatch = useAppDispatch();
  const hiddenReplies = useAppSelector((state) => state.hiddenReplies);
  const list = useRef<FlatList<ReplyRecord>>(null);
  const box = useRef<ReplyBoxHandle>(null);
  const thread = usePagedLoad(
    async (offset) => {
      // The response carries the parent comment as well as its replies. Empty entries are dropped
      // here because the key function and the filters below read `id` from each row.
      const { reply, replies = [], next_offset } = await fetchSubrepliesForReply(replyId, 0, offset);
      // Offset 0 is the first page. Loading further rows must not bring the keyboard up again
      // while the user scrolls.
      if (offset === 0 && popKeyboard) box.current?.focus();
      return { reply, items: replies.filter(Boolean), next_offset };
    },
    { keyOf: keyOfRecord, endsAtZero: true },
  );
  const comment = thread.page?.reply;
  // `||` and not `??`, so an empty or zero topic id in the loaded comment also falls back to the
  // prop.
  const topicId = comment?.topic_id || props.topicId;
  const scrollToTop = () => list.current?.scrollToOffset({ offset: 0, animated: true });

  useOnMount(() => {
    // With this mode Android shrinks the window when the keyboard opens, which keeps the reply box
    // at the bottom in view.
    AppInfo.setAndroidInputSoftMode(AndroidSoftInputMode.SOFT_INPUT_ADJUST_RESIZE);
    const params = { topic_id: topicId, group_id: logCtx?.groupId ?? 0, reply_id: replyId };
    LoggingEvent.PAGE_IMP_FORUM_CREATE_COMMENT_REPLY(params);
  });
  useRecordUpdates(thread, (reply, updated) => updated.reply(reply));
  // The event serves only as a signal: the new reply is got by loading the thread again. An event
  // that arrives during a load is ignored, so a second load doesn't start on top of the first.
  useBusEvent(J6PubSubEvents.GIFT_EXCHANGE_REPLY_CREATED, (event) => {
    if (!isSameId(event?.topicId, topicId) || thread.loadingState === 'loading') return;
    thread.refresh();
    scrollToTop();
  });

  // Resolves to true once the reply is saved and shown, and to false when it could not be posted.
  // On false the thread is left as it was and nothing is published.
  async function send(content: string, mentioned?: UserRecord): Promise<boolean> {
    // A page opened with only a reply id has no topic id until its comment has loaded, and the
    // request can't be made without one.
    if (!topicId) {
      Toast.showErrorMessage(POST_FAILED);
      return false;
    }
    // This page shows the same message for every failure, so the service's reason is dropped.
    const request = createReplyToReply(replyId, topicId, content, mentioned?.id ?? 0).then(({ result }) => ({
      result,
    }));
    const result = await savedRecord(request, 'result', POST_FAILED);
    if (!result) return false;
    if (result.author) mergeUser(result.author);
    // The user picked in the box is attached only if the saved reply names that same user, so the
    // row has the user's record without another fetch.
    const reply = isSameId(result.mention_user, mentioned?.id) ? { ...result, mention_user_info: mentioned } : result;
    // The new reply goes on top and an older row with its id is dropped, as list keys must be
    // unique: rows 5, 7 with a saved 7 become 7, 5. `getRows` is asked after the wait, because
    // `thread.rows` in this closure dates from the render in which the post began.
    thread.setRows([reply, ...thread.getRows().filter(({ id }) => !isSameId(id, reply.id))]);
    Toast.showSuccessMessage('Your reply is successfully posted!');
    J6PubSub.publish(J6PubSubEvents.SUBREPLY_ADDED, { reply });
    scrollToTop();
    return true;
  }

  // Hiding filters only what is drawn. The hidden rows stay in `thread`, so its paging and the row
  // changes in `send` still work on the full list.
  const shown = thread.rows.filter(({ id }) => !includesId(hiddenReplies, id));
  return (
    <TitledPage title="Replies" style={{ paddingBottom: iosSafeBottomPadding() }}>
      {!hideTopicLink && (
        <Touchable
          accessibilityRole="link"
          activeOpacity={0.6}
          style={styles.header}
          onPress={() => topicId && PageNav.openTopicById(topicId, {}, { reply_id: replyId })}
        >
          <Text numberOfLines={5} style={styles.comment}>
            {stripHtmlTags(comment?.content ?? props.replyContent)}
          </Text>
          <Icon name="chevron-right" size={20} color={J6Colors.grey} />
        </Touchable>
      )}
      <QXKeyboardAvoidingView>
        <LoadingList
          ref={list}
          list={{ ...thread, rows: shown }}
          contentContainerStyle={styles.thread}
          keyExtractor={keyOfRecord}
          renderItem={({ item }) => (
            <ReplyCell
              reply={item}
              onReplyPressed={() => box.current?.mention(item.author)}
              onReplyHidden={(id) => dispatch(hideReply(id))}
            />
          )}
          {...EVERY_ROW}
          pullToRefresh={false}
          keyboardDismissMode="interactive"
        />
        <ReplyBox
          ref={box}
          onPressReply={() =>
            LoggingEvent.BTN_CLK_FORUM_TOPIC_COMMENT_REPLY_DONE({ reply_id: replyId, topic_id: topicId })
          }
          onSend={send}
        />
      </QXKeyboardAvoidingView>
    </TitledPage>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 16, backgroundColor: '#f6f7f9' },
  comment: { flex: 1, fontSize: 15, lineHeight: 20 },
  thread: { paddingBottom: 0 },
});
