import { shallowEqual } from 'react-redux';
import type { ReplyRecord, TopicRecord } from '#api/records.ts';
import { useBusEvent } from '#native-modules/J6PubSub.ts';
import { type EventData, J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { isSameId } from '#utils/ids.ts';
import { countVote } from '#utils/productPolls.ts';

type Given<Value> = Value | null | undefined;
type TopicUpdate = EventData<'TOPIC_INFO_UPDATED'>;
type ReplyUpdate = EventData<'REPLY_INFO_UPDATED'>;

/** The list with its changed elements; what has not changed stays the same object, and so does the list. */
function mapChanged<Element>(list: readonly Element[], change: (element: Element) => Element): readonly Element[] {
  const changed = list.map((element) => {
    const latest = change(element);
    return shallowEqual(latest, element) ? element : latest;
  });
  return shallowEqual(changed, list) ? list : changed;
}

/** The topic after the event; any other topic comes back as it is. */
export function updateTopic<Topic extends Given<TopicRecord>>(topic: Topic, event: TopicUpdate): Topic {
  const { id, update } = event;
  if (!topic || !update || !isSameId(topic.id, id)) return topic;
  const { voted, vote_index, rich_options } = update;
  if (!voted || !vote_index || !rich_options || !topic.rich_options) return { ...topic, ...update };
  // The products are known here, perhaps not where the vote was given.
  const options = topic.voted ? topic.rich_options : countVote(topic.rich_options, vote_index);
  return { ...topic, ...update, rich_options: options };
}

/** The comment after the event, which may be about a sub-comment; any other comes back as it is. */
function updateReply<Reply extends Given<ReplyRecord>>(reply: Reply, event: ReplyUpdate): Reply {
  const { id, update } = event;
  if (!reply || !update) return reply;
  if (isSameId(reply.id, id)) return { ...reply, ...update };
  const replies = reply.replies && mapChanged(reply.replies, (subreply) => updateReply(subreply, event));
  return replies === reply.replies ? reply : { ...reply, replies };
}

/** The comment with a new sub-comment, if it is the one that this answers. */
export function addSubreply(reply: ReplyRecord, { reply: added }: EventData<'SUBREPLY_ADDED'>): ReplyRecord {
  const { count_replies = 0, replies = [] } = reply;
  if (!added || !isSameId(reply.id, added.reply_to) || replies.some(({ id }) => isSameId(id, added.id))) return reply;
  return { ...reply, replies: [added, ...replies], count_replies: count_replies + 1 };
}

interface RowList<Row> {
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

/**
 * Keeps the topics and comments of a list in step with all other pages. `updateRow` puts each record of a row through
 * `updated`; rows in which nothing changes stay the same objects.
 */
export function useRecordUpdates<Row>(list: RowList<Row>, updateRow: (row: Row, updated: Updated) => Row): void {
  const asIs: Updated = { topic: (topic) => topic, reply: (reply) => reply };
  const update = (updated: Partial<Updated>) => changeRows(list, (row) => updateRow(row, { ...asIs, ...updated }));
  useBusEvent(J6PubSubEvents.TOPIC_INFO_UPDATED, (event) => update({ topic: (topic) => updateTopic(topic, event) }));
  useBusEvent(J6PubSubEvents.REPLY_INFO_UPDATED, (event) => update({ reply: (reply) => updateReply(reply, event) }));
}
