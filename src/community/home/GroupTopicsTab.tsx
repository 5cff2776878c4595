/*
 * Shows the topics of one group and logs an impression when it mounts. Each loaded page that
 * carries a group record updates the group given to the list and records the visit in the store.
 */
import { memo, useMemo, useState } from 'react';
import type { GroupRecord, Id } from '#api/records.ts';
import { getGroupTopics } from '#api/topics.ts';
import { visitGroup } from '#app/slices/recentlyVisitedGroups.ts';
import { useAppDispatch } from '#app/store.ts';
import { TopicList } from '#community/components/feed/TopicList.tsx';
import type { LogCtx } from '#community/LogCtx.ts';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';

interface Props {
  groupId: Id;
  group?: GroupRecord;
  autoRefresh?: boolean;
  isActive?: boolean;
  logCtx?: LogCtx;
}

/** The home's tab of one joined group. */
export const GroupTopicsTab = memo(function GroupTopicsTab({ groupId, autoRefresh, isActive, ...props }: Props) {
  const dispatch = useAppDispatch();
  // The prop only seeds this state. Later changes of the prop don't reach it; records from loaded
  // pages do.
  const [group, setGroup] = useState(props.group);
  // Group 14 gives the name `group-tab-14`. The memo keeps one object for as long as the id stays
  // the same.
  const logCtx = useMemo(() => ({ tabName: `group-tab-${groupId}` }), [groupId]);
  useOnMount(() => {
    const { categoryId = 0, pageSource = '' } = props.logCtx ?? {};
    LoggingEvent.PAGE_IMP_FORUM_GROUP({ group_id: groupId, category_id: categoryId, page_source: pageSource });
  });

  const fetchTopics = async (offset: number) => {
    const page = await getGroupTopics(groupId, offset);
    // A page without a group record leaves the previous one in place.
    if (page.group) {
      setGroup(page.group);
      dispatch(visitGroup(page.group));
    }
    return page;
  };
  return (
    <TopicList
      fetchTopics={fetchTopics}
      group={group}
      groupId={String(groupId)}
      logCtx={logCtx}
      autoRefresh={autoRefresh}
      isActive={isActive}
      isBottomPaddingSafe
    />
  );
});
