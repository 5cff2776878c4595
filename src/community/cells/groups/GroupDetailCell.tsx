/*
 * Draws a group as a row that links to its page, with its members, its description and a join
 * pill. The joined state and the toggle come from useJoinGroup, and the pill loses its press
 * handler once the group is joined.
 */
import { memo } from 'react';
import type { GroupRecord } from '#api/records.ts';
import { rowStyles } from '#community/cells/rowStyles.ts';
import { GroupPicture } from '#community/components/GroupPicture.tsx';
import { NativeLinkHighlight } from '#community/components/NativeLinks.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { pageUrl } from '#native-modules/page-nav/pageUrl.ts';
import { GroupTexts, JoinPill } from './groupParts.tsx';
import { useJoinGroup } from './useJoinGroup.ts';

/** A group of an interest. It can be joined here, but not left. */
export const GroupDetailCell = memo(function GroupDetailCell({ group }: { group: GroupRecord }) {
  const group_id = group.id;
  // The toggle works in both directions, so passing it on for a joined group would let the pill
  // leave it. That is why the pill below gets undefined in that case.
  const { joined, toggle } = useJoinGroup(group, () => LoggingEvent.BTN_CLK_FORUM_BROWSE_GROUPS_JOIN({ group_id }));
  // Navigation comes from href; onPress only adds the log entry.
  return (
    <NativeLinkHighlight
      href={pageUrl`/community/group/${group_id}`}
      accessible={false}
      underlayColor={J6Colors.lightGray}
      style={rowStyles.row}
      onPress={() => LoggingEvent.BTN_CLK_FORUM_BROWSE_GROUPS_VIEW({ group_id })}
    >
      <GroupPicture image={group.image} name={group.name} size={40} />
      <GroupTexts group={group} showMembers showDescription />
      <JoinPill joined={joined} onPress={joined ? undefined : toggle} />
    </NativeLinkHighlight>
  );
});
