/*
 * Builds the report of one week: a category, its most reviewed product, up to three answered
 * product questions and the cards of partner stores. The date is cut to the start of its week, so
 * with unchanged data each day of a week gives the same report. In the answer, `graph` lists keys
 * in the order of display and `map` holds the records under such keys.
 */
import dayjs from 'dayjs';
import type { Id, UserRecord } from '#api/records.ts';
import type { WeeklyRegistryCard, WeeklyReportDigest } from '#api/weeklyReport.ts';
import { Flag, GoodsChannelTypes } from '#utils/recordValues.ts';
import type { Community } from './community.ts';
import { categories, type Goods, STORES } from './data/goods.ts';
import { picture } from './data/pictures.ts';
import { byId, byKey, inTurn } from './data/tools.ts';
import { deny, serve } from './endpoints.ts';

const PARTNERS = [
  {
    channel: GoodsChannelTypes.TYPE_AMAZON,
    feature_rows: ['A **free welcome box** worth $35', '**15% off** what is left on your list', 'Returns for a year'],
    user_count: 12_480,
    rate: '4.7',
    cta_text: 'Get my welcome box',
  },
  {
    channel: GoodsChannelTypes.TYPE_TARGET,
    feature_rows: ['A **welcome kit** with samples and coupons', '**Group gifts** for the big things'],
    user_count: 3_912,
    rate: '4.6',
  },
];

const keysOf = (records: { id: Id }[]) => records.map(({ id }) => id);

function digest(community: Community, me: UserRecord, day: dayjs.Dayjs): WeeklyReportDigest {
  // The ranking, the counts and the listed replies all go through this function, so they agree on
  // what a review is.
  const reviewsOf = ({ goods_uuid, review_topic_id }: Goods) => [
    ...community.repliesAbout(goods_uuid),
    ...community.repliesTo(review_topic_id),
  ];
  // The categories that have a reviewed product rotate weekly.
  const reviewed = categories.filter(({ name }) =>
    community.goods.some((entry) => entry.category === name && reviewsOf(entry).length > 0),
  );
  // Counts whole weeks from a fixed Sunday, so a week keeps its number on each request and the
  // next week moves on by one: 2000-01-16 gives 2. `Math.abs` keeps the number from being negative
  // for earlier dates.
  const tagOfWeek = (week: dayjs.Dayjs) => inTurn(reviewed, Math.abs(week.diff('2000-01-02', 'week')));
  const tag = tagOfWeek(day);
  // Sorted by the number of reviews, most first, so position 0 below is the most reviewed product
  // of the category.
  const ranked = community.goods
    .filter(({ category }) => category === tag.name)
    .toSorted((a, b) => reviewsOf(b).length - reviewsOf(a).length);
  const goods = community.seeGoods(inTurn(ranked, 0), me);
  const reviews = reviewsOf(goods);
  // Guests and people for whom `seePerson` gives nothing become empty lists, which `flatMap`
  // drops.
  const members = community.people
    .all()
    .flatMap(({ id, is_guest }) => (is_guest ? [] : (community.seePerson(id, me) ?? [])));
  const questions = community
    .feed(me)
    .filter(({ flags = 0 }) => flags & Flag.ProductQuestion)
    .flatMap((topic) => {
      // Only replies that carry a product count as answers, and the first of them is taken as the
      // best. Questions without one drop out before the cut to three, so they take no place from
      // answered ones.
      const answers = community.repliesTo(topic.id).filter((reply) => reply.goods);
      const [best] = answers;
      return best?.goods ? { topic, answers, best, product: best.goods } : [];
    })
    .slice(0, 3);
  const cards = PARTNERS.map(({ channel, ...card }, at): [string, WeeklyRegistryCard] => {
    const [name = '', site] = STORES[channel] ?? [];
    const logo = { logo_url: picture('logo', name), logo_width: 56, logo_height: 56 };
    // The groups overlap: the first partner gets members 0 to 5 and the second 3 to 8. With fewer
    // members the lists are shorter.
    const users = keysOf(members.slice(at * 3, at * 3 + 6));
    // The store's name in lower case is the key that joins the list in `graph` to the record in
    // `map`.
    return [name.toLowerCase(), { ...card, ...logo, users, create_registry_link: `https://www.${site}/registry` }];
  });

  // Three reviews from topics 5, 5 and 9 count as three replies in two topics. The products in
  // `map` lose their `goods_items`, because `graph` lists the ids of these and `goods_item` holds
  // their records.
  return {
    app_styles: { background_url: picture('night', tag.name), theme_color: tag.color },
    graph: {
      tag: tag.uuid,
      goods: goods.goods_uuid,
      channel_and_price: { goods_items: goods.goods_items.map(({ goods_item_uuid }) => goods_item_uuid) },
      market_msg: {
        count_topic: new Set(reviews.map(({ topic_id }) => topic_id)).size,
        count_replies: reviews.length,
        count_likes: goods.count_likes,
        count_add_registry: 1234,
      },
      user_add_registry: keysOf(members.slice(0, 10)),
      replies: keysOf(reviews.slice(0, 5)),
      questions: questions.map(({ topic, answers, best, product }) => ({
        topic: topic.id,
        goods: product.goods_uuid,
        reply: best.id,
        replier_avatars: [...new Set(answers.flatMap(({ user_id }) => user_id ?? []))],
      })),
      past: [1, 2, 3]
        .map((weeks) => day.subtract(weeks, 'week'))
        .map((past) => ({ tag: tagOfWeek(past).uuid, date: past.format('YYYY-MM-DD') })),
      registry_card: cards.map(([key]) => key),
    },
    map: {
      tag: byKey(categories, ({ uuid }) => uuid),
      goods: byKey(
        [goods, ...questions.map(({ product }) => product)].map(({ goods_items: _, ...record }) => record),
        ({ goods_uuid }) => goods_uuid,
      ),
      goods_item: byKey(goods.goods_items, ({ goods_item_uuid }) => goods_item_uuid),
      user: byId(members),
      reply: byId([...reviews, ...questions.map(({ best }) => best)].map((reply) => community.seeReply(reply, me))),
      topic: byId(
        questions.map(({ topic, answers }) => ({ ...community.seeTopic(topic, me), count_recomm: answers.length })),
      ),
      registry_card: Object.fromEntries(cards),
    },
  };
}

/** The digest of a week's popular products and questions. */
export const weeklyReport = (community: Community) =>
  serve(community.people, {
    'GET /forum/goods/weekly_report': ({ date }, me) => {
      // An empty or missing `date` turns into `undefined`, which dayjs reads as the present
      // moment. A text that is no date is denied with 400.
      const day = dayjs(date || undefined);
      return day.isValid() ? digest(community, me, day.startOf('week')) : deny('Which week is it?', 400);
    },
  });
