/*
 * Keeps a list of topics free of those that the viewer has removed. Hidden topics come from the
 * store, deleted topics and dismissed groups from the bus, and all three end in `removeTopics`
 * with a different test.
 */
import { useEffect } from 'react';
import type { GroupRecord, TopicRecord } from '#api/records.ts';
import { useAppSelector } from '#app/store.ts';
import { useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { includesId, isSameId } from '#utils/ids.ts';
import type { RowList } from './recordUpdates.ts';

type Matches = (topic: TopicRecord) => boolean;

/**
 * The topic's own `group_id` goes first; the nested group's id serves only when that is null or
 * undefined.
 */
export const isOfGroup =
  ({ id }: Pick<GroupRecord, 'id'>): Matches =>
  (topic) =>
    isSameId(topic.group_id ?? topic.group?.id, id);

export function removeTopics({ getRows, setRows }: RowList<TopicRecord>, matches: Matches): void {
  const rows = getRows();
  const kept = rows.filter((topic) => !matches(topic));
  // Without a match the rows are not set, so an unrelated event causes no update.
  if (kept.length < rows.length) setRows(kept);
}

/** Removes the topics that the viewer deletes or hides, on any page, and those of a group that she dismisses. */
export function useTopicRemovals(list: RowList<TopicRecord>): void {
  const hidden = useAppSelector((state) => state.hiddenTopics);
  // Taken apart so that the effect depends on the two functions and not on the identity of `list`.
  const { getRows, setRows } = list;
  useEffect(() => removeTopics({ getRows, setRows }, ({ id }) => includesId(hidden, id)), [hidden, getRows, setRows]);
  useBusEvent(J6PubSubEvents.TOPIC_DELETED, (deleted) => removeTopics(list, ({ id }) => isSameId(id, deleted.id)));
  useBusEvent(J6PubSubEvents.GROUP_DISMISSED, (group) => removeTopics(list, isOfGroup(group)));
}
