/*
 * Draws a group as a row that opens its page, with a pill to join or leave it. The exported cell
 * only handles a missing group, so Row and its hooks run with a real record. The env of the log
 * context decides which events are logged for joining and for opening.
 */
import { memo } from 'react';
import type { GroupRecord } from '#api/records.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { rowStyles } from '#community/cells/rowStyles.ts';
import { GroupPicture } from '#community/components/GroupPicture.tsx';
import { NativeLinkHighlight } from '#community/components/NativeLinks.tsx';
import type { LogCtx } from '#community/LogCtx.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { GroupTexts, JoinPill } from './groupParts.tsx';
import { useJoinGroup } from './useJoinGroup.ts';

interface Props {
  group?: GroupRecord | null;
  logCtx?: LogCtx;
}

/**
 * Three values of env share the featured event and "recommend" has one without a type. Everything
 * else, an empty env included, falls to the general event. So "hot" logs the featured event with
 * type "hot", and "search_group" logs the general one with type "search_group".
 */
function logJoin({ id: group_id }: GroupRecord, env: string): void {
  if (['hot', 'popular', 'featured'].includes(env))
    LoggingEvent.BTN_CLK_FORUM_FEATURED_GROUP_JOIN({ group_id, type: env });
  else if (env === 'recommend') LoggingEvent.BTN_CLK_FORUM_RECOMMENDED_GROUPS_JOIN_ON_LIST({ group_id });
  else LoggingEvent.BTN_CLK_FORUM_GROUP_JOIN({ group_id, type: env });
}

/** A group in a list, to join or leave in place. */
export const SearchGroupCell = memo(function SearchGroupCell({ group, logCtx }: Props) {
  // A missing context or env becomes an empty string, so the events that carry a type always get a
  // string.
  return group ? <Row group={group} env={logCtx?.env ?? ''} /> : null;
});

function Row({ group, env }: { group: GroupRecord; env: string }) {
  const component = useAnalyticsComponent();
  const { joined, toggle } = useJoinGroup(group, () => logJoin(group, env));
  // The link below has no href, so this handler must open the page itself as well as log the
  // press. A search result has its own event, which carries no type.
  const open = () => {
    if (env === 'search_group') LoggingEvent.BTN_CLK_FORUM_CLICK_SEARCH_RESULT({ group_id: group.id });
    else LoggingEvent.BTN_CLK_FORUM_GROUP_ENTER({ group_id: group.id, type: env });
    PageNav.openGroup(group.id, { pageSource: AppInfo.currentPageName(component) });
  };
  return (
    <NativeLinkHighlight accessible={false} underlayColor={J6Colors.lightGray} style={rowStyles.row} onPress={open}>
      <GroupPicture image={group.image} name={group.name} color={group.color} size={40} />
      <GroupTexts group={group} showMembers showDescription />
      <JoinPill joined={joined} onPress={toggle} />
    </NativeLinkHighlight>
  );
}
