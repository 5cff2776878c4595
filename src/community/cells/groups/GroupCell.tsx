/*
 * Draws a group as a row that links to its page, with a bookmark star on the left and, on the
 * right, an arrow if the group is joined or a join pill if not. The joined state and its toggle
 * come from useJoinGroup, while BookmarkStar sends its own request. The star and the pill sit
 * inside the row's link but have press handlers of their own.
 */
import { memo } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { setGroupBookmark } from '#api/groups.ts';
import type { GroupRecord } from '#api/records.ts';
import { succeeded } from '#api/succeeded.ts';
import { rowStyles } from '#community/cells/rowStyles.ts';
import { GroupPicture } from '#community/components/GroupPicture.tsx';
import { NativeLinkHighlight } from '#community/components/NativeLinks.tsx';
import type { LogCtx } from '#community/LogCtx.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { GroupTexts, groupLink, JoinPill } from './groupParts.tsx';
import { useJoinGroup } from './useJoinGroup.ts';

/**
 * The icon, its box and its touch area all follow from this size, so they change together.
 */
const STAR_SIZE = 22;

interface Props {
  group: GroupRecord;
  logCtx?: LogCtx;
}

/** One of the viewer's own groups. */
export const GroupCell = memo(function GroupCell({ group, logCtx }: Props) {
  const group_id = group.id;
  // The toggle is only offered while the group is not joined, since the pill gives way to the
  // arrow afterwards. This row therefore has no way to leave a group.
  const { joined, toggle } = useJoinGroup(group, () =>
    LoggingEvent.BTN_CLK_FORUM_GROUP_JOIN_FEATURED_GROUP({ group_id }),
  );
  // The row is not one accessible element, so that screen readers can reach the star and the pill
  // inside it.
  return (
    <NativeLinkHighlight
      {...groupLink(group, logCtx)}
      accessible={false}
      underlayColor={J6Colors.lightGray}
      style={rowStyles.row}
      onPress={() => LoggingEvent.BTN_CLK_FORUM_GROUP_ENTER({ group_id })}
    >
      <BookmarkStar group={group} />
      <GroupPicture image={group.image} name={group.name} size={40} />
      <GroupTexts group={group} showMembers />
      {joined ? (
        <Icon name="chevron-right" size={20} color={J6Colors.lightText} />
      ) : (
        <JoinPill joined={false} onPress={toggle} />
      )}
    </NativeLinkHighlight>
  );
});

/** The star has no state of its own: the request replaces the record in the store. */
function BookmarkStar({ group: { id, bookmarked } }: { group: GroupRecord }) {
  // Both the event and the request follow from the state before the press. A bookmarked group logs
  // the unbookmark event and sends false; one that is not, or whose flag is missing, logs the
  // bookmark event and sends true.
  const [toggle, loading] = useAction(() => {
    const log = bookmarked ? LoggingEvent.BTN_CLK_FORUM_UNBOOKMARK_GROUP : LoggingEvent.BTN_CLK_FORUM_BOOKMARK_GROUP;
    log({ group_id: id });
    return succeeded(setGroupBookmark(id, !bookmarked));
  });
  // While the request runs, a spinner takes the star's place. The box around them has a fixed
  // size, so the rest of the row does not shift, and hitSlop extends the touch area beyond that
  // box.
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel="Bookmark"
      aria-selected={Boolean(bookmarked)}
      aria-busy={loading}
      hitSlop={touchArea(STAR_SIZE)}
      style={styles.star}
      onPress={() => toggle()}
    >
      {loading ? (
        <ActivityIndicator color={J6Colors.grey} />
      ) : (
        <Icon name="star-filled" size={STAR_SIZE} color={bookmarked ? J6Colors.nivoOrange : J6Colors.border} />
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({ star: { width: STAR_SIZE, height: STAR_SIZE, justifyContent: 'center' } });
