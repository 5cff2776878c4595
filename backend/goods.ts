/*
 * Serves products, their tags and brands, and the questions and polls that mention them. Most
 * handlers narrow the community's goods or topics with a filter, sort and page the result, and
 * turn the remaining records into what this user sees. Product lists share pageOfGoods, which puts
 * the most liked first, while the question lists share one handler factory that differs in its
 * order. Likes are kept as marks, and added products and tags go into the shared data, so later
 * requests from other users see them too.
 */
import type { TopicRecord, UserRecord } from '#api/records.ts';
import { carSeatCategoryUuid } from '#app/settings.ts';
import { Flag } from '#utils/recordValues.ts';
import { type Community, newestFirst, pageOf } from './community.ts';
import { brands, categories, type Goods, isCarSeat, withTags } from './data/goods.ts';
import { hasKeyword } from './data/tools.ts';
import { type Endpoints, type Fields, membersOnly, refuse, serve } from './endpoints.ts';

/** Products, their tags, and the questions and polls about them. */
export const goods = (community: Community) => {
  const { marks } = community;
  const see = (list: Goods[], me: UserRecord) => list.map((entry) => community.seeGoods(entry, me));
  // For an unknown uuid refuse throws, so callers can use the result without a check, and whatever
  // they do after this call is skipped.
  const find = ({ goods_uuid }: Fields): Goods =>
    community.goods.find((entry) => entry.goods_uuid === goods_uuid) ?? refuse('This product is gone.');
  // The record keeps its starting count and the marks add to it. A product with count_likes of 40
  // and three marks has 43 likes, and liking it leaves the record untouched.
  const likes = ({ goods_uuid, count_likes }: Goods) => count_likes + marks.count('like goods', goods_uuid);
  // toSorted works on a copy, so the order of community.goods stays as it is. Products with equal
  // likes keep that order.
  const best = (list: Goods[]) => list.toSorted((a, b) => likes(b) - likes(a));
  // Without a tag, or with an empty one, the whole catalogue passes.
  const tagged = (tag?: string) => community.goods.filter(({ tags }) => !tag || tags.some(({ uuid }) => uuid === tag));

  // Flags are combined bits, so each kind is tested with a bitwise and. Flags of 6 match a kind of
  // 2, because 6 & 2 is 2; a topic without flags matches no kind.
  const isAbout = ({ flags = 0 }: TopicRecord, ...kinds: number[]) => kinds.some((kind) => flags & kind);
  // Counts are taken on each call and cover all topics with the tag, not just product questions
  // and polls.
  const tags = () =>
    categories.map((tag) => ({
      ...tag,
      tag_count: community.topics.all().filter(({ tags_v2 }) => tags_v2?.some(({ uuid }) => uuid === tag.uuid)).length,
    }));
  // The order is fixed when the route is set up, and the returned function is the handler. The hot
  // and new lists therefore differ in nothing but their sorting.
  const questions =
    (order: (a: TopicRecord, b: TopicRecord) => number): Endpoints[string] =>
    ({ tag_uuid, offset }, me) => {
      // Both filters run before paging, so the offset counts matching questions and not entries of
      // the whole feed.
      const found = community
        .feed(me)
        .filter((topic) => isAbout(topic, Flag.ProductQuestion, Flag.ProductPoll))
        .filter(({ tags_v2 }) => !tag_uuid || tags_v2?.some(({ uuid }) => uuid === tag_uuid));
      // The poll map is built from the shown topics alone, so it must come after paging. The
      // spread of next adds the offset for the following page.
      const [shown, next] = pageOf(found.toSorted(order), offset);
      return {
        topics: shown.map((topic) => community.seeQuestion(topic, me)),
        map: community.pollMap(shown, me),
        ...next,
      };
    };
  // The sort comes before the cut into pages, so the most liked products of the whole list are on
  // the first page.
  const pageOfGoods = (list: Goods[], { offset, num, limit }: Fields, me: UserRecord) => {
    // The page size is num, else limit, else 15. A request with num 10 and limit 20 gets 10.
    const [shown, next] = pageOf(best(list), offset, Number(num ?? limit ?? 15));
    return { goods_list: see(shown, me), ...next };
  };
  /** A page for the endpoints that send no next offset. */
  const plainPage = (list: Goods[], fields: Fields, me: UserRecord) => ({
    result: pageOfGoods(list, fields, me).goods_list,
  });

  return serve(community.people, {
    'POST /forum/goods/query_exist_goods': ({ product_link, channel_type }) => ({
      result: community.goods.find(({ goods_items }) =>
        goods_items.some((offer) => offer.channel_type === channel_type && product_link?.startsWith(offer.origin_link)),
      ),
    }),
    'POST /forum/goods': ({ goods_uuid, goods_item_uuid, origin_json }) => {
      // Posting a known uuid again adds no second product and still answers with success, so a
      // client may repeat the request.
      if (!community.goods.some((entry) => entry.goods_uuid === goods_uuid))
        community.addGoods(origin_json, goods_uuid, goods_item_uuid);
      return { rc: 0 };
    },
    'POST /forum/goods/set_liked': (fields, me) => {
      // The lookup is evaluated before the mark is set, so a refused product leaves no mark
      // behind.
      marks.set(me.id, 'like goods', find(fields).goods_uuid, fields.liked);
      return { rc: 0 };
    },
    'POST /forum/goods/user_add_tags_to_goods': (fields, me) => {
      // This throws for a guest, so it has to come before the tags change. The new tags are
      // written to the shared product and not to this user alone.
      membersOnly(me);
      const product = find(fields);
      product.tags = withTags(product.tags, fields.new_tag_names);
      return { rc: 0 };
    },
    'POST /forum/goods/log_scrapy_failed_url': () => ({ rc: 0 }),
    'POST /goods/by_guid_list': ({ guid_list }, me) => ({
      goods_list: see(
        community.goods.filter(({ goods_uuid }) => guid_list.includes(goods_uuid)),
        me,
      ),
    }),
    'GET /forum/goods/get_goods_by_uuid_v2': (fields, me) => community.seeGoods(find(fields), me),
    'GET /forum/goods/search': ({ keyword, size }, me) => {
      const matches = ({ title, brand }: Goods) => hasKeyword(`${title} ${brand}`, keyword);
      return see(community.goods.filter(matches).slice(0, Number(size)), me);
    },
    'GET /forum/goods/get_goods_related_question_topics': ({ goods_uuid }, me) => {
      // The search starts from the replies that mention the product and goes back to their topics.
      // The set keeps a topic with two such replies from appearing twice; both replies are listed
      // beneath it.
      const replies = community.repliesAbout(goods_uuid);
      const topics = community.topics.of([...new Set(replies.map(({ topic_id = 0 }) => topic_id))]);
      return topics.map((topic) => ({
        ...community.seeTopic(topic, me),
        replies: replies.filter(({ topic_id }) => topic_id === topic.id).map((reply) => community.seeReply(reply, me)),
      }));
    },
    'GET /forum/goods/get_goods_related_poll_topics': ({ goods_uuid }, me) =>
      community
        .feed(me)
        .filter(({ rich_options }) => rich_options?.some((option) => option.goods?.goods_uuid === goods_uuid))
        .map((topic) => community.seeTopic(topic, me)),
    'GET /forum/goods/tag_hot': (fields, me) => pageOfGoods(tagged(fields.tag_uuid), fields, me),

    'GET /forum/topic/product_question/all_category_tags': tags,
    'GET /forum/topic/product_question/category_tags_for_home': () => tags().slice(0, 7),
    'GET /forum/topic_tags/:tag_uuid': ({ tag_uuid }) =>
      tags().find(({ uuid }) => uuid === tag_uuid) ?? { uuid: tag_uuid, tag_name: tag_uuid },
    'GET /forum/topic/product_question/tag_hot': questions((a, b) => (b.count_likes ?? 0) - (a.count_likes ?? 0)),
    'GET /forum/topic/product_question/tag_new': questions(newestFirst),

    'GET /forum/brand/:brand_uuid': ({ brand_uuid }) => ({
      result: brands.find(({ uuid }) => uuid === brand_uuid) ?? refuse('This brand is gone.'),
    }),
    'GET /forum/brand/:brand_uuid/goods': (fields, me) =>
      plainPage(
        community.goods.filter((entry) => entry.brand_uuid === fields.brand_uuid),
        fields,
        me,
      ),
    'GET /forum/store/:channel_type/goods': (fields, me) => {
      // The channel type is part of the path here and therefore a string, while offers hold a
      // number, so it is converted before the strict comparison.
      const sells = ({ channel_type }: { channel_type: number }) => channel_type === Number(fields.channel_type);
      return plainPage(
        community.goods.filter(({ goods_items }) => goods_items.some(sells)),
        fields,
        me,
      );
    },
    'GET /goods/get_top_goods_by_cuid': (fields, me) => {
      // Car seats are recognised by their title because this category is not looked up as a tag.
      // Other category ids are treated as tag uuids, and a missing one gives all products.
      const seats = community.goods.filter(({ title }) => isCarSeat(title));
      return { result: pageOfGoods(fields.cuid === carSeatCategoryUuid ? seats : tagged(fields.cuid), fields, me) };
    },
  });
};
