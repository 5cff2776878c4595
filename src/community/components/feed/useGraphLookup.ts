/*
 * Collects the records of a graph feed's pages into one lookup and keeps them current. Pages,
 * record updates and deletions all pass through one `change` function, which works on the newest
 * value and then sets the state. Hidden topics are filtered only from the returned copy.
 */
import { useMemo, useState } from 'react';
import type { ResponseMap, TopicRecord } from '#api/records.ts';
import { useAppSelector } from '#app/store.ts';
import { useRecordUpdates } from '#community/components/recordUpdates.ts';
import { useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { mapValues } from '#utils/collections.ts';
import { includesId, isSameId } from '#utils/ids.ts';
import { mapGoodsToOption } from '#utils/productPolls.ts';

/** The records that the entries of a graph feed refer to, by id. */
export type GraphLookup = Required<ResponseMap>;

const EMPTY: GraphLookup = { groups: {}, topics: {}, replies: {}, users: {}, goods: {}, product_poll: {} };

/** A later record replaces one with the same id. Product polls get their products. */
function withPage(lookup: GraphLookup, map: ResponseMap = {}): GraphLookup {
  // Products and poll tables are merged before the topics are mapped, so a poll can also use a
  // product that came with an earlier page.
  const goods = { ...lookup.goods, ...map.goods };
  const product_poll = { ...lookup.product_poll, ...map.product_poll };
  const topics = mapValues(map.topics ?? {}, (topic) => mapGoodsToOption(topic, { goods, product_poll }));
  return {
    goods,
    product_poll,
    topics: { ...lookup.topics, ...topics },
    groups: { ...lookup.groups, ...map.groups },
    replies: { ...lookup.replies, ...map.replies },
    users: { ...lookup.users, ...map.users },
  };
}

const withoutTopics = (topics: GraphLookup['topics'], matches: (topic: TopicRecord) => boolean) =>
  Object.fromEntries(Object.entries(topics).filter(([, topic]) => !matches(topic)));

/**
 * The lookup of one graph feed, without the topics that the viewer has hidden. It follows the upvotes, votes, edits and
 * deletions of all pages.
 */
export function useGraphLookup() {
  const [lookup, setLookup] = useState(EMPTY);
  // Created once per mount, so `merge` keeps its identity. `current` is updated at once, whereas
  // `lookup` waits for a render: two merges in a row both count, because the second builds on the
  // first.
  const [tables] = useState(() => {
    let current = EMPTY;
    const change = (next: (lookup: GraphLookup) => GraphLookup) => {
      current = next(current);
      setLookup(current);
    };
    return {
      change,
      merge: (map: ResponseMap | undefined) => change((known) => withPage(known, map)),
      // useRecordUpdates works on a list of rows, so the whole lookup is presented as a single
      // row.
      getRows: () => [current],
      setRows: ([updated = EMPTY]: readonly GraphLookup[]) => change(() => updated),
    };
  });

  useRecordUpdates(tables, (known, updated) => ({
    ...known,
    topics: mapValues(known.topics, updated.topic),
    replies: mapValues(known.replies, updated.reply),
  }));
  // Takes the topics out of the stored lookup itself, unlike hiding, which is applied below.
  const removeTopics = (matches: (topic: TopicRecord) => boolean) =>
    tables.change((known) => ({ ...known, topics: withoutTopics(known.topics, matches) }));
  useBusEvent(J6PubSubEvents.TOPIC_DELETED, (deleted) => removeTopics(({ id }) => isSameId(id, deleted.id)));

  const hidden = useAppSelector((state) => state.hiddenTopics);
  // The stored lookup keeps hidden topics, so one that leaves the hidden list shows again without
  // another request.
  const shown = useMemo(
    () => ({ ...lookup, topics: withoutTopics(lookup.topics, ({ id }) => includesId(hidden, id)) }),
    [lookup, hidden],
  );
  return { lookup: shown, merge: tables.merge, removeTopics };
}
