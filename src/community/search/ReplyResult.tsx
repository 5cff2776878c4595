/*
 * Makes a found comment pressable as a whole. A press logs the result's position and ids and then
 * opens the topic through the native navigation.
 */
import type { Id, ReplyRecord } from '#api/records.ts';
import { ReplyCell } from '#community/cells/comments/ReplyCell.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { PageNav } from '#native-modules/PageNav.ts';

interface Props {
  reply: ReplyRecord;
  index: number;
  onReplyHidden(replyId: Id): void;
}

/** A found comment; a tap opens its topic at that comment. */
export function ReplyResult({ reply, index, onReplyHidden }: Props) {
  const { id: reply_id, topic_id } = reply;
  const openTopic = () => {
    LoggingEvent.BTN_CLK_FORUM_CLICK_SEARCH_RESULT({ topic_id, reply_id, result_index: index });
    // The press is logged before this check, so a comment without a topic id is counted but opens
    // nothing.
    if (topic_id) PageNav.openTopicById(topic_id, { logCtx: { pageSource: 'search_reply' } }, { reply_id });
  };
  // As the wrapper is not an accessible element itself, screen readers can still reach the
  // controls inside the cell.
  return (
    <Touchable accessible={false} activeOpacity={0.8} onPress={openTopic}>
      <ReplyCell
        reply={reply}
        fetchSubreplies={false}
        showInSearch
        showBottomLine={false}
        onReplyHidden={onReplyHidden}
      />
    </Touchable>
  );
}
