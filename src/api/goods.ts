/*
 * Loads products and what hangs on them, such as reviews, related topics and tags, and sends the
 * user's changes to them. Reads go through `get`, or `load` where the service wants a POST, and
 * throw when refused; changes go through `post`, which hands the inner `rc` back in an `Outcome`.
 * A like also updates the product on the client, and look-ups by id are gathered into batches.
 */
import { batchRequest } from './batching.ts';
import { change, effectOn, withVote } from './changes.ts';
import { get, load, post } from './client.ts';
import { type LookUp, settleLookUps } from './lookUps.ts';
import { autoMergeUsersData } from './mergeUsers.ts';
import type { GoodsRecord, Id, OffsetPage, Outcome, ReplyPage, ReviewPhoto, TopicRecord, WireFlag } from './records.ts';

const onGoods = effectOn<GoodsRecord>('main_image', 'goods_uuid');

/** Whether a store's product is known already; `result` is empty when it is not. */
export const queryExistsGoods = (
  channelType: number | null | undefined,
  channelGoodsId = '',
  productLink: string | null = null,
) =>
  load<{ result?: GoodsRecord }>('/forum/goods/query_exist_goods', {
    channel_type: channelType,
    channel_goods_id: channelGoodsId,
    product_link: productLink,
  });
/** `originJson` holds the details that were read from the store's page. */
export const createGoods = (goodsUuid: string, goodsItemUuid: string, originJson: object) =>
  post<Outcome>('/forum/goods', { goods_uuid: goodsUuid, goods_item_uuid: goodsItemUuid, origin_json: originJson });
/**
 * The service gets `liked` as given, while the local effect needs a boolean, so 0 becomes false.
 * `extra` is spread last: a key of the same name would override the body but not the effect.
 */
export const setLikedGoods = (goodsUuid: string, liked: WireFlag, extra: Record<string, unknown> = {}) =>
  change(
    post<Outcome>('/forum/goods/set_liked', { goods_uuid: goodsUuid, liked, ...extra }),
    onGoods(goodsUuid, withVote(Boolean(liked))),
  );

export const getGoodsByUuid = (goodsUuid: string) => get('/forum/goods/get_goods_by_uuid', { goods_uuid: goodsUuid });
export const getGoodsByUuidV2 = (goodsUuid: string) =>
  get<GoodsRecord>('/forum/goods/get_goods_by_uuid_v2', { goods_uuid: goodsUuid });
export const searchGoods = (keyword: string, size = 20) => get<GoodsRecord[]>('/forum/goods/search', { keyword, size });

async function loadGoods(ids: string[]) {
  const { goods_list } = await load<{ goods_list: GoodsRecord[] }>('/goods/by_guid_list', { guid_list: ids });
  // Restores the order of `ids`, with one entry for each: for a, b, c and a response of b, a, this
  // gives a, b, `undefined`. If `goods_list` is missing, this throws and the batch fails.
  return ids.map((id) => goods_list.find(({ goods_uuid }) => goods_uuid === id));
}
export const goodsBatchRequester = batchRequest<LookUp<GoodsRecord>>((batch) =>
  settleLookUps(batch, loadGoods, () => 'Failed to load goods'),
);
/** Cards mount many at a time, so their look-ups share one request. */
export const batchRequestGoods = (lookUp: LookUp<GoodsRecord>): void => goodsBatchRequester(lookUp);

/** Resolves to the id of the topic that holds the product's reviews. */
export const getGoodsReviewTidByGoodsUuid = (goodsUuid: string) =>
  get('/forum/goods/get_goods_review_tid_by_goods_uuid', { goods_uuid: goodsUuid });
/**
 * Without a `replyId`, or with 0 or an empty one, the query carries "0".
 */
export const getGoodsReviewReplies = (goodsUuid: string, offset = 0, limit = 20, sortBy = 0, replyId?: Id) =>
  get<ReplyPage & { review_photos?: ReviewPhoto[] }>('/forum/goods/review_replies', {
    goods_uuid: goodsUuid,
    offset,
    limit,
    sortby: sortBy,
    reply_id: replyId || '0',
  });

export async function getGoodsRelatedQuestionTopics(goodsUuid: string): Promise<TopicRecord[]> {
  const topics = await get<TopicRecord[]>('/forum/goods/get_goods_related_question_topics', { goods_uuid: goodsUuid });
  // The authors sit in replies nested in an array of topics, so the replies are flattened into one
  // object with a `replies` list for the merge. A response without data is no array; it skips this
  // step and is returned as it is.
  if (Array.isArray(topics)) autoMergeUsersData({ replies: topics.flatMap(({ replies }) => replies ?? []) });
  return topics;
}
export const getGoodsRelatedPollTopics = (goodsUuid: string) =>
  get<TopicRecord[]>('/forum/goods/get_goods_related_poll_topics', { goods_uuid: goodsUuid });
export const getGoodsRelatedGoodsList = (goodsUuid: string) =>
  get('/forum/goods/get_goods_related_goods_list', { goods_uuid: goodsUuid });

/**
 * A refusal does not throw here, so the caller has to look at the outcome's `rc`.
 */
export const userAddTagsToGoods = (goodsUuid: string, tagNames: string[]) =>
  post<Outcome>('/forum/goods/user_add_tags_to_goods', { goods_uuid: goodsUuid, new_tag_names: tagNames });
export const getTagHotGoods = (tagUuid: string | undefined, offset: number) =>
  get<OffsetPage & { goods_list?: GoodsRecord[] }>('/forum/goods/tag_hot', { offset, tag_uuid: tagUuid ?? '' });
/** Reports a store page from which no product could be read. */
export const logScrapyFailedUrl = (url: string) => post<Outcome>('/forum/goods/log_scrapy_failed_url', { url });
