import { setLikedGoods } from '#api/goods.ts';
import { likeReply, likeTopic } from '#api/posting.ts';
import type { GoodsRecord, Outcome, ReplyRecord, TopicRecord } from '#api/records.ts';
import type { EventParams } from '#logging/EventParams.ts';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { isVideoTopic } from '#utils/TopicUtils.ts';

/** The record to upvote, the first one given, and what its request reports. */
export type Upvotable =
  | { topic: TopicRecord; goods?: GoodsRecord; reply?: undefined; pageSource?: string; logParams?: undefined }
  | { topic?: undefined; goods: GoodsRecord; reply?: undefined; pageSource?: undefined; logParams?: EventParams }
  | { topic?: undefined; goods?: undefined; reply: ReplyRecord; pageSource?: undefined; logParams?: undefined };

/** The fields that a vote changes. */
export type Votes = Pick<TopicRecord & ReplyRecord, 'liked' | 'disliked' | 'count_likes'>;

export interface UpvoteOptions {
  /** The state on screen, where it differs from the record's. */
  shown?: Votes;
  /** Further fields that change with the upvote. */
  also?: Votes;
  /** Notifies the host of a new upvote; the default for topics other than videos. */
  notifiesHost?: boolean;
}

function send({ topic, goods, reply, pageSource, logParams }: Upvotable, liked: boolean): Promise<Outcome> {
  if (topic) return likeTopic(topic.id, liked, pageSource);
  if (goods) return setLikedGoods(goods.goods_uuid, liked, logParams);
  return likeReply(reply.topic_id ?? 0, reply.id, liked);
}

/**
 * Toggles the viewer's upvote optimistically, and publishes it to every view of the topic or comment. It is not rolled
 * back when the request fails.
 */
export function toggleUpvote(target: Upvotable, options: UpvoteOptions = {}): Votes {
  const { topic, goods, reply } = target;
  const { also, notifiesHost = Boolean(topic && !isVideoTopic(topic)) } = options;
  const { liked: before, count_likes = 0 } = options.shown ?? topic ?? goods ?? reply;
  const liked = !before;
  const update = { liked, count_likes: count_likes + (liked ? 1 : -1), ...also };
  if (topic) J6PubSub.publish(J6PubSubEvents.TOPIC_INFO_UPDATED, { id: topic.id, update });
  else if (reply) J6PubSub.publish(J6PubSubEvents.REPLY_INFO_UPDATED, { id: reply.id, update });
  if (liked && notifiesHost) J6PubSub.publish(J6PubSubEvents.COMMUNITY_USER_UPVOTE, {});
  send(target, liked).catch(() => {});
  return update;
}
