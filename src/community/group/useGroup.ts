/*
 * Keeps one group's record up to date from three sources: the launch props, the pages of topics
 * and the bus event about membership. The feeds call the two fetch functions, which pass the page
 * on unchanged and pick out the record on the way. Joining and leaving send the request and show
 * its outcome, but do not touch the record here.
 */
import { useCallback, useState } from 'react';
import { joinGroup, leaveGroup } from '#api/groups.ts';
import type { GroupRecord } from '#api/records.ts';
import { getGroupHotTopics, getGroupNewTopics } from '#api/topics.ts';
import { visitGroup } from '#app/slices/recentlyVisitedGroups.ts';
import { useAppDispatch } from '#app/store.ts';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { Toast } from '#native-modules/Toast.ts';
import { captureException } from '#utils/captureException.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { isSameId } from '#utils/ids.ts';

const RC_NOT_ALLOWED_TO_JOIN = 6019;

/** A group's record and the viewer's membership. The record has no request of its own: it comes with the feeds' pages. */
export function useGroup(groupId: string, launchGroup?: GroupRecord) {
  const dispatch = useAppDispatch();
  const [group, setGroup] = useState(launchGroup);
  // Starts as true, so the header shows its spinner before the first feed has asked for anything.
  const [isLoading, setLoading] = useState(true);

  const fetchTopics = useCallback(
    async (request: typeof getGroupHotTopics, offset: number) => {
      setLoading(true);
      try {
        const page = await request(groupId, offset);
        // A page without a record leaves the known one in place. With one, the group also counts
        // as visited.
        if (page.group) {
          setGroup(page.group);
          dispatch(visitGroup(page.group));
        }
        return page;
      } finally {
        // Runs on failure too, so the spinner ends; the error itself still reaches the feed that
        // asked.
        setLoading(false);
      }
    },
    [dispatch, groupId],
  );
  const fetchHotTopics = useCallback((offset: number) => fetchTopics(getGroupHotTopics, offset), [fetchTopics]);
  const fetchNewTopics = useCallback((offset: number) => fetchTopics(getGroupNewTopics, offset), [fetchTopics]);

  // Events about other groups are ignored. With no record yet there is nothing to update, and the
  // first page brings the membership along.
  useBusEvent(J6PubSubEvents.GROUP_INFO_UPDATED, ({ id, subscribed }) => {
    if (isSameId(id, groupId)) setGroup((known) => known && { ...known, subscribed });
  });
  // A refusal other than 6019 shows no message, nor does any refused attempt to leave.
  const [setJoined] = useAction(async (joins: boolean) => {
    const log = joins ? LoggingEvent.BTN_CLK_FORUM_GROUP_JOIN : LoggingEvent.BTN_CLK_FORUM_GROUP_LEAVE;
    log({ group_id: groupId });
    const response = await (joins ? joinGroup : leaveGroup)(groupId).catch(captureException);
    if (response?.rc === 0) {
      Toast.showSuccessMessage(joins ? "You've joined the group!" : "You've left the group!");
    } else if (joins && response?.rc === RC_NOT_ALLOWED_TO_JOIN) {
      Toast.showErrorMessage('Not allowed to join the group!');
    }
  });

  return { group, isLoading, fetchHotTopics, fetchNewTopics, setJoined };
}
