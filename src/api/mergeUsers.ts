/*
 * Collects the users scattered over a response and dispatches them to the store's user entities.
 * autoMergeUsersData takes the users map first and then the authors, calling itself for each
 * listed topic, because a topic can carry users of its own. Each level makes its own dispatches
 * through mergeUsers.
 */
import { mergeUsers as mergeUsersAction } from '#app/slices/entities.ts';
import { reduxStore } from '#app/store.ts';
import { isAnonymous } from '#utils/TopicUtils.ts';
import type { ReplyRecord, ResponseMap, TopicRecord, UserRecord } from './records.ts';

/** The fields of a response that can hold users. */
interface UserCarrier {
  map?: ResponseMap;
  topics?: TopicRecord[];
  replies?: ReplyRecord[];
  highlighted_comment?: ReplyRecord[];
  topic?: TopicRecord;
  reply?: ReplyRecord;
  user?: UserRecord;
}

export function mergeUsers(users: UserRecord[]): void {
  reduxStore.dispatch(mergeUsersAction(users));
}

export function mergeUser(user: UserRecord): void {
  mergeUsers([user]);
}

export function mergeUserMap(users: Record<string, UserRecord>): void {
  mergeUsers(Object.values(users));
}

export function processDataMapInResponse(data: UserCarrier): void {
  if (data.map?.users) mergeUserMap(data.map.users);
}

/**
 * Gives undefined for an anonymous topic as well as for a missing one, and the filter in
 * autoMergeUsersData drops both.
 */
const shownAuthor = (topic: TopicRecord | undefined) => (isAnonymous(topic) ? undefined : topic?.author);

/** Puts a response's users into the store, except the authors of anonymous topics. */
export function autoMergeUsersData(data: UserCarrier | undefined): void {
  if (!data) return;
  processDataMapInResponse(data);
  const topics = data.topics ?? [];
  for (const topic of topics) autoMergeUsersData(topic);
  const users = [
    ...topics.map(shownAuthor),
    ...[...(data.replies ?? []), ...(data.highlighted_comment ?? [])].map((reply) => reply.author),
    shownAuthor(data.topic),
    data.reply?.author,
    data.user,
  ].filter((user) => user !== undefined);
  // A response without users causes no dispatch.
  if (users.length > 0) mergeUsers(users);
}
