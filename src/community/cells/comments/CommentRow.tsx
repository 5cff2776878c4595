import { memo, useCallback, useMemo } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import type { Id, ReplyRecord } from '#api/records.ts';
import { hideReply } from '#app/slices/hiddenReplies.ts';
import { useAppDispatch } from '#app/store.ts';
import { ReplyCell } from './ReplyCell.tsx';
import { withoutHidden } from './withoutHidden.ts';

interface Props {
  reply: ReplyRecord;
  /** The ids of the sub-comments to leave out. */
  hidden: ReadonlySet<string>;
  groupId?: Id;
  isVideoTopic?: boolean;
  hideTopicLink?: boolean;
  showBottomLine?: boolean;
  /** The opacity of the highlight over the comment. */
  flash?: Animated.Value;
}

/** A comment in a list: the viewer can hide it, and the page can flash it. */
export const CommentRow = memo(function CommentRow({ reply, hidden, groupId, flash, ...props }: Props) {
  const dispatch = useAppDispatch();
  const shown = useMemo(() => withoutHidden(reply, hidden), [reply, hidden]);
  const logCtx = useMemo(() => ({ groupId }), [groupId]);
  const onReplyHidden = useCallback((id: Id) => void dispatch(hideReply(id)), [dispatch]);
  return (
    <View>
      <ReplyCell {...props} reply={shown} fetchSubreplies logCtx={logCtx} onReplyHidden={onReplyHidden} />
      {flash && (
        <Animated.View pointerEvents="none" style={[StyleSheet.absoluteFill, styles.flash, { opacity: flash }]} />
      )}
    </View>
  );
});

const FLASH_MS = 3000;

/** Sets a row's `flash` to full opacity and fades it out. */
export function flashHighlight(flash: Animated.Value): void {
  flash.setValue(0.5);
  Animated.timing(flash, { toValue: 0, duration: FLASH_MS, useNativeDriver: true, isInteraction: false }).start();
}

const styles = StyleSheet.create({ flash: { backgroundColor: '#ffff99' } });
