/*
 * Serves a topic's page with its comments, and lets users write, remove, like and dislike
 * comments. Comment pages sort the stored records, cut out one page and only then build the
 * caller's view of each comment, because that view searches all replies again. Writes go to the
 * community's replies and marks, which later reads draw on. A refusal ends the request at once, so
 * the code after it can rely on what was checked.
 */
import type { ReplyRecord, TopicRecord, UserRecord } from '#api/records.ts';
import { CommentSortBy, Flag } from '#utils/recordValues.ts';
import { type Community, newestFirst, PAGE_SIZE, pageOf } from './community.ts';
import { now } from './data/tools.ts';
import { type Endpoints, type Fields, membersOnly, refuse, serve } from './endpoints.ts';
import { adConfig, isOn } from './topics.ts';

/** Topic pages with their comments, and the actions on a comment. */
export const comments = (community: Community) => {
  const { marks } = community;
  const find = (id: unknown): ReplyRecord =>
    community.replies.get(String(id)) ?? refuse('This comment has been removed.');

  // The same sum that seeReply shows as count_likes, so the order of a page agrees with the
  // numbers on it.
  const likes = ({ id, count_likes = 0 }: ReplyRecord) => count_likes + marks.count('like reply', id);
  const commentPage = (comments: ReplyRecord[], { offset, sortby, reply_id, limit }: Fields, me: UserRecord) => {
    const order =
      Number(sortby) === CommentSortBy.TIME ? newestFirst : (a: ReplyRecord, b: ReplyRecord) => likes(b) - likes(a);
    const [shown, next] = pageOf(comments.toSorted(order), offset, Number(limit ?? PAGE_SIZE));
    const wanted = community.replies.get(String(reply_id));
    // A sub-comment is highlighted through the comment it belongs to, because pages list only
    // top-level ones. A reply_to of 0 falls through to the id itself, and an unknown or absent id
    // highlights nothing.
    const [highlighted] = community.replies.of([wanted?.reply_to || reply_id]);
    return {
      replies: shown.map((reply) => community.seeReply(reply, me)),
      highlighted_comment: highlighted && [community.seeReply(highlighted, me)],
      ...next,
    };
  };
  // Wraps a route in what the topic pages share. The result of `choose` is spread last and adds
  // the route's own part; a topic that is gone gives an empty object instead of a refusal.
  const topicPage =
    (choose: (topic: TopicRecord, fields: Fields, me: UserRecord) => object): Endpoints[string] =>
    (fields, me) => {
      const topic = community.topics.get(String(fields.topic_id));
      if (!topic) return {};
      const seen = community.seeTopic(topic, me);
      return {
        topic: seen,
        group: seen.group,
        map: community.pollMap([topic], me),
        post_ad_config: { ...adConfig, ad_unit_id: '/0000/nivo/post' },
        comments_ad_config: { ...adConfig, ad_unit_id: '/0000/nivo/comments', ad_position: 2 },
        ...choose(topic, fields, me),
      };
    };

  const create = async (fields: Fields, me: UserRecord) => {
    membersOnly(me);
    const { topic_id, reply_to, mention_user_id, image, goods_uuid, br_uuid } = fields;
    // The topic, its closed flag and the text are checked before any picture is stored, so these
    // refusals leave no file behind.
    const topic = community.topics.get(String(topic_id)) ?? refuse('This post has been removed.');
    if ((topic.flags ?? 0) & Flag.NoComment) refuse('Comments are closed for this post.');
    let content: string = fields.content || refuse('Please write something first.');
    const pictures: string[] = [];
    // The field may be missing, one file or several. The text refers to a picture by its file
    // name, which is swapped here for the stored address.
    for (const file of [image ?? []].flat() as File[]) {
      const address = await community.store(file);
      content = content.replaceAll(file.name, address);
      pictures.push(address);
    }
    // Pictures are listed apart only on a recommendation or in a review topic; other comments
    // carry them in the content alone.
    const isRecommendation = goods_uuid || (topic.flags ?? 0) & Flag.ProductReview;
    const reply = community.replies.add({
      id: community.newId(),
      topic_id: topic.id,
      reply_to: Number(reply_to) ? find(reply_to).id : 0,
      user_id: me.id,
      content,
      br_uuid: br_uuid || undefined,
      mention_user: Number(mention_user_id) ? mention_user_id : undefined,
      goods: community.goods.find((goods) => goods.goods_uuid === goods_uuid),
      review_images: isRecommendation ? pictures : undefined,
      time_created: now(),
      time_modified: now(),
    });
    return community.seeReply(reply, me);
  };
  const mark =
    (
      name: 'like reply' | 'dislike reply',
      field: string,
      opposite: 'like reply' | 'dislike reply',
    ): Endpoints[string] =>
    (fields, me) => {
      const { id } = find(fields.reply_id);
      marks.set(me.id, name, id, fields[field]);
      // A new like removes the dislike and the other way round, but taking one back leaves the
      // other alone. Marks drops a mark that is set to 0.
      if (isOn(fields[field])) marks.set(me.id, opposite, id, 0);
      return { rc: 0 };
    };

  return serve(community.people, {
    'GET /core/topic/detail_page': topicPage((topic, fields, me) =>
      commentPage(community.repliesTo(topic.id), fields, me),
    ),
    'GET /forum/topic/:topic_id/replies': (fields, me) => commentPage(community.repliesTo(fields.topic_id), fields, me),
    'GET /forum/topic/:topic_id/replier/:replier_id': topicPage(({ id }, { replier_id }, me) => ({
      replies: community
        .repliesTo(id)
        .filter(({ user_id }) => String(user_id) === replier_id)
        .map((reply) => community.seeReply(reply, me)),
    })),
    'GET /forum/topic/:topic_id/reply/:reply_id': topicPage((_topic, { reply_id }, me) => ({
      replies: community.replies.of([reply_id]).map((reply) => community.seeReply(reply, me)),
    })),
    'GET /forum/reply/:reply_id/subreplies': ({ reply_id, offset }, me) => {
      const reply = find(reply_id);
      const [shown, next] = pageOf(community.repliesTo(reply.topic_id, reply.id).toSorted(newestFirst), offset);
      return {
        reply: community.seeReply(reply, me),
        replies: shown.map((subreply) => community.seeReply(subreply, me)),
        ...next,
      };
    },
    'POST /forum/reply/by_ids': ({ reply_ids }, me) => ({
      replies: community.replies.of(reply_ids).map((reply) => community.seeReply(reply, me)),
    }),
    'GET /forum/goods/review_replies': (fields, me) => {
      const goods = community.goods.find(({ goods_uuid }) => goods_uuid === fields.goods_uuid);
      const reviews = community.repliesTo(goods?.review_topic_id ?? refuse('This product is gone.'));
      // The id may belong to an answer that recommends the product in another topic, or to a
      // sub-comment. Passing 0 keeps such a comment from being highlighted among the reviews.
      const isReview = reviews.some(({ id }) => String(id) === fields.reply_id);
      const page = commentPage(reviews, { ...fields, reply_id: isReview ? fields.reply_id : 0 }, me);
      const photos = page.replies.flatMap(({ id, review_images = [] }) =>
        review_images.map((image_url) => ({ image_url, reply_id: id })),
      );
      return { ...page, review_photos: photos };
    },

    'POST /forum/topic/:topic_id/create_reply': async (fields, me) => ({ rc: 0, result: await create(fields, me) }),
    'POST /core/comment/create': async (fields, me) => ({ rc: 0, msg: '', comment: await create(fields, me) }),
    'POST /forum/reply/:reply_id/remove': (fields, me) => {
      const { id, user_id, topic_id } = find(fields.reply_id);
      if (String(user_id) !== String(me.id)) refuse('This is somebody else’s comment.');
      // The ids are gathered before the first deletion. Sub-comments go with their comment, since
      // pages show them beneath it.
      for (const gone of [id, ...community.repliesTo(topic_id, id).map((subreply) => subreply.id)]) {
        community.replies.delete(String(gone));
      }
      return { rc: 0 };
    },
    'POST /forum/reply/:reply_id/like': mark('like reply', 'liked', 'dislike reply'),
    'POST /forum/reply/:reply_id/dislike': mark('dislike reply', 'disliked', 'like reply'),
  });
};
