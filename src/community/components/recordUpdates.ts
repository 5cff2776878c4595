import { shallowEqual } from 'react-redux';
import type { ReplyRecord, TopicRecord } from '#api/records.ts';
import { useBusEvent } from '#native-modules/J6PubSub.ts';
import { type EventData, J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { isSameId } from '#utils/ids.ts';
import { countVote, resolveVoteProductPoll } from '#utils/productPolls.ts';

type Given<Value> = Value | null | undefined;
type TopicUpdate = EventData<'TOPIC_INFO_UPDATED'>;
type ProductVote = EventData<typeof J6PubSubEvents.USER_VOTE_PRODUCT_POLL>;
type ReplyEvent = EventData<'REPLY_CREATED' | 'SUBREPLY_ADDED' | 'REPLY_DELETED'>;
type ReplyUpdate = EventData<'REPLY_INFO_UPDATED'>;

/** Maps a list, keeping the identity of unchanged elements, and of the list when none changed. */
function mapChanged<Element>(list: readonly Element[], change: (element: Element) => Element): readonly Element[] {
  const changed = list.map((element) => {
    const latest = change(element);
    return shallowEqual(latest, element) ? element : latest;
  });
  return shallowEqual(changed, list) ? list : changed;
}

/** Applies the event to its topic; any other topic is returned unchanged. */
export function updateTopic<Topic extends Given<TopicRecord>>(topic: Topic, event: TopicUpdate): Topic {
  const { id, update } = event;
  if (!topic || !update || !isSameId(topic.id, id)) return topic;
  const { voted, vote_index, rich_options } = update;
  if (!voted || !vote_index || !rich_options || !topic.rich_options) return { ...topic, ...update };
  // Keeps this list's products, which the page that voted may not have.
  const options = topic.voted ? topic.rich_options : countVote(topic.rich_options, vote_index);
  return { ...topic, ...update, rich_options: options };
}

function applyProductVote<Topic extends Given<TopicRecord>>(topic: Topic, vote: ProductVote): Topic {
  if (!topic || !isSameId(topic.id, vote.topicId)) return topic;
  return resolveVoteProductPoll(topic, vote.vote_index, vote.time_modified) as Topic;
}

/** Applies the event to its comment or sub-comment; any other comment is returned unchanged. */
export function updateReply<Reply extends Given<ReplyRecord>>(reply: Reply, event: ReplyUpdate): Reply {
  const { id, update } = event;
  if (!reply || !update) return reply;
  if (isSameId(reply.id, id)) return { ...reply, ...update };
  const replies = reply.replies && mapChanged(reply.replies, (subreply) => updateReply(subreply, event));
  return replies === reply.replies ? reply : { ...reply, replies };
}

/** Adds a new sub-comment if this comment is its parent. */
export function addSubreply<Reply extends Given<ReplyRecord>>(reply: Reply, { reply: added }: ReplyEvent): Reply {
  const { count_replies = 0, replies = [] } = reply ?? {};
  if (!reply || !added || !isSameId(reply.id, added.reply_to) || replies.some(({ id }) => isSameId(id, added.id)))
    return reply;
  return { ...reply, replies: [added, ...replies], count_replies: count_replies + 1 };
}

/** Takes a deleted sub-comment out of its parent. */
function removeSubreply<Reply extends Given<ReplyRecord>>(reply: Reply, { reply: removed }: ReplyEvent): Reply {
  if (!reply || !removed || !isSameId(reply.id, removed.reply_to)) return reply;
  const replies = reply.replies?.filter(({ id }) => !isSameId(id, removed.id));
  return { ...reply, replies, count_replies: Math.max((reply.count_replies ?? 0) - 1, 0) };
}

/** Counts a new comment or sub-comment in its topic, or one less for a deleted one. */
function countReply<Topic extends Given<TopicRecord>>(topic: Topic, { reply }: ReplyEvent, by: 1 | -1): Topic {
  if (!topic || !reply || !isSameId(topic.id, reply.topic_id)) return topic;
  const { count_replies = 0, count_subreplies = 0 } = topic;
  return {
    ...topic,
    count_replies: Math.max(count_replies + by, 0),
    count_subreplies: Number(reply.reply_to) ? Math.max(count_subreplies + by, 0) : count_subreplies,
    ...(by > 0 && { replier: reply.author ?? topic.replier, last_reply_time: reply.time_created }),
  };
}

export interface RowList<Row> {
  getRows(): readonly Row[];
  setRows(rows: readonly Row[]): void;
}

export function changeRows<Row>({ getRows, setRows }: RowList<Row>, change: (row: Row) => Row): void {
  const rows = getRows();
  const latest = mapChanged(rows, change);
  if (latest !== rows) setRows(latest);
}

interface Updated {
  topic<Topic extends Given<TopicRecord>>(topic: Topic): Topic;
  reply<Reply extends Given<ReplyRecord>>(reply: Reply): Reply;
}

/** Calls back for each change of a topic or comment on any page, with functions that apply it to the caller's records. */
export function useUpdates(apply: (updated: Updated) => void): void {
  const unchanged: Updated = { topic: (topic) => topic, reply: (reply) => reply };
  const update = (updated: Partial<Updated>) => apply({ ...unchanged, ...updated });
  useBusEvent(J6PubSubEvents.TOPIC_INFO_UPDATED, (event) => update({ topic: (topic) => updateTopic(topic, event) }));
  useBusEvent(J6PubSubEvents.USER_VOTE_PRODUCT_POLL, (vote) =>
    update({ topic: (topic) => applyProductVote(topic, vote) }),
  );
  useBusEvent(J6PubSubEvents.REPLY_INFO_UPDATED, (event) => update({ reply: (reply) => updateReply(reply, event) }));
  useBusEvent(J6PubSubEvents.REPLY_CREATED, (event) => update({ topic: (topic) => countReply(topic, event, 1) }));
  useBusEvent(J6PubSubEvents.SUBREPLY_ADDED, (event) =>
    update({ topic: (topic) => countReply(topic, event, 1), reply: (reply) => addSubreply(reply, event) }),
  );
  useBusEvent(J6PubSubEvents.REPLY_DELETED, (event) =>
    update({ topic: (topic) => countReply(topic, event, -1), reply: (reply) => removeSubreply(reply, event) }),
  );
}

/**
 * Keeps a list's topics and comments in sync with all other pages. `updateRow` passes each record of a row through
 * `updated`; unchanged rows keep their identity.
 */
export function useRecordUpdates<Row>(list: RowList<Row>, updateRow: (row: Row, updated: Updated) => Row): void {
  useUpdates((updated) => changeRows(list, (row) => updateRow(row, updated)));
}
