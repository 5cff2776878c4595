/*
 * Applies events from other pages to the rows of a feed. Votes and deletions change the loaded
 * rows in place, while a new topic or finished onboarding asks for a refresh that bypasses the
 * cached page, since that page may predate the event.
 */
import { useCallback } from 'react';
import type { GroupRecord, Id } from '#api/records.ts';
import { changeRows, updateTopic, useRecordUpdates } from '#community/components/recordUpdates.ts';
import { isOfGroup, removeTopics } from '#community/components/useTopicRemovals.ts';
import { useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { isSameId } from '#utils/ids.ts';
import type { useTopicFeed } from './useTopicFeed.ts';

interface Options {
  group?: GroupRecord;
  groupId?: Id;
  tabName: string;
  triggerRefresh(): void;
}

/** Keeps a topic feed in sync with the other pages. `removeGroup` drops the topics of a dismissed group. */
export function useTopicFeedEvents(feed: ReturnType<typeof useTopicFeed>, options: Options) {
  const { group, groupId, tabName, triggerRefresh } = options;
  const { list } = feed;
  const { getRows, setRows } = list;
  const isHomeFeed = tabName === 'hot' || tabName === 'new';

  useRecordUpdates(list, (topic, updated) => updated.topic(topic));
  useBusEvent(J6PubSubEvents.USER_VOTE_POLL, ({ topic: update }) =>
    changeRows(list, (topic) => updateTopic(topic, { id: update.id, update })),
  );
  useBusEvent(J6PubSubEvents.TOPIC_CREATED, ({ topic }) => {
    // The id of `group` takes precedence over `groupId`; topics created in another group leave
    // this feed alone.
    if (isSameId(topic?.group_id, group?.id ?? groupId)) feed.refreshFromBackEnd(triggerRefresh);
  });
  useBusEvent(J6PubSubEvents.TOPIC_DELETED, (deleted) => {
    // A feed without a group can mix topics of several groups, so there the topic's id alone
    // decides.
    if (!group || isSameId(deleted.group_id, group.id)) removeTopics(list, ({ id }) => isSameId(id, deleted.id));
  });
  useBusEvent(J6PubSubEvents.ONBOARDING_INTERESTS_DONE, () => {
    if (isHomeFeed) feed.refreshFromBackEnd(feed.onRefresh);
  });
  useBusEvent(J6PubSubEvents.GROUP_DISMISSED, (dismissed) => {
    if (isHomeFeed) removeTopics(list, isOfGroup(dismissed));
  });

  // Depends on the two functions and not on `list`, so the callback stays the same while they do.
  const removeGroup = useCallback(
    (dismissed: GroupRecord) => removeTopics({ getRows, setRows }, isOfGroup(dismissed)),
    [getRows, setRows],
  );
  return { removeGroup };
}
