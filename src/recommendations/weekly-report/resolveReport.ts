/*
 * Turns a digest, in which a graph of keys points into tables of records, into one nested object
 * that the views can read directly. Two small helpers do the lookups, so a missing table or record
 * gives undefined or a shorter list and not an error. The WeeklyReport type is inferred from the
 * result, so a change to the returned object changes the type too.
 */
import type { Id } from '#api/records.ts';
import type { WeeklyReportDigest } from '#api/weeklyReport.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';

export type WeeklyReport = ReturnType<typeof resolveReport>;

type Table<Entry> = Record<Id, Entry> | undefined;

const one = <Entry>(table: Table<Entry>, key?: Id) => (key === undefined ? undefined : table?.[key]);
/**
 * Keys 1, 2 and 3 without a record for 2 give the records of 1 and 3, in that order.
 */
const all = <Entry>(table: Table<Entry>, keys: Id[] = []) => keys.flatMap((key) => one(table, key) ?? []);

/** Replaces the digest's keys with their records. A key without a record is left out. */
export function resolveReport({ app_styles, graph = {}, map = {} }: WeeklyReportDigest) {
  const goods = one(map.goods, graph.goods);
  return {
    backgroundUrl: app_styles?.background_url,
    themeColor: app_styles?.theme_color || J6Colors.nivoPurple,
    tag: one(map.tag, graph.tag),
    goods: goods && { ...goods, goods_items: all(map.goods_item, graph.channel_and_price?.goods_items) },
    counts: graph.market_msg ?? {},
    registryUsers: all(map.user, graph.user_add_registry),
    reviews: all(map.reply, graph.replies).map((reply) => ({ ...reply, author: one(map.user, reply.user_id) })),
    questions: (graph.questions ?? []).flatMap((question) => {
      // A question is dropped without its topic, but kept without its product or reply, which are
      // then undefined.
      const topic = one(map.topic, question.topic);
      if (!topic) return [];
      return {
        topic,
        goods: one(map.goods, question.goods),
        reply: one(map.reply, question.reply),
        repliers: all(map.user, question.replier_avatars),
      };
    }),
    registryCards: (graph.registry_card ?? []).flatMap((key) => {
      // The key is written after the card's own fields, so it wins over a field of that name.
      const card = one(map.registry_card, key);
      return card ? { ...card, key, users: all(map.user, card.users) } : [];
    }),
    pastWeeks: (graph.past ?? []).flatMap(({ tag: key, date }) => {
      const tag = one(map.tag, key);
      return tag ? { tag, date } : [];
    }),
  };
}
