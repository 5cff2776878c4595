/*
 * Loads the recommendation feeds, the user's interest tags, the onboarding question, and the tags
 * and topics of product questions. The functions are stateless: a caller passes an offset and
 * takes the next one from the page it receives. The feeds differ in how deeply that page is
 * wrapped, so check the return type before replacing one with another.
 */
import dayjs from 'dayjs';
import { get, getEvenRefused, post } from './client.ts';
import type { BrandRecord, GoodsCategoryRecord } from './discover.ts';
import type {
  GoodsRecord,
  Id,
  OffsetPage,
  Outcome,
  ReplyRecord,
  ResponseMap,
  TagRecord,
  TopicPage,
  TopicRecord,
  UserRecord,
} from './records.ts';
import { fillPath } from './urls.ts';

/** The colours and images that the server chose for a feed card. */
export interface FeedCardStyles {
  title_color?: string;
  /** Despite its name, the colour of the highlighted part of the heading. */
  bg_color?: string;
  bg_color_v2?: string;
  bg_img_v2?: { url?: string; width?: number; height?: number };
  /** The colour of the brand line. */
  color?: string;
  icon_url_v2?: string;
  v3?: { emoji_url?: string };
  background_color?: string;
  background_img?: string;
  background_img_width?: number;
  background_img_height?: number;
}

export interface DailyFeedGroup {
  date?: string;
  /**
   * The list may have gaps, so test an entry before reading its `type`. The same holds for
   * `goods_list` below.
   */
  feed_items?: (RecommendFeedItem | undefined)[];
}

/** An item of a recommendation feed; its type says which of the payloads it has. */
export interface RecommendFeedItem {
  /**
   * A plain string, so checking it does not narrow the payload fields for the compiler. Each of
   * them is optional and needs its own test.
   */
  type: string;
  id?: Id;
  date?: string;
  title?: string;
  subtitle?: string;
  description?: string;
  styles?: FeedCardStyles;
  empty?: boolean;
  topic_id?: Id;
  tag_uuid?: string;
  link?: string;
  goods?: GoodsRecord;
  goods_list?: (GoodsRecord | undefined)[];
  reply?: ReplyRecord;
  topic?: TopicRecord;
  /**
   * These topics come with their own `map`, separate from the one that belongs to the whole feed
   * page.
   */
  topics?: { topics?: TopicRecord[]; map?: ResponseMap };
  brand?: BrandRecord;
  category?: GoodsCategoryRecord;
  summary_goods_images?: string[];
  gifting_receiver?: UserRecord;
  gift_exchanges?: { giver?: UserRecord; receiver?: UserRecord }[];
}

type FeedPage = OffsetPage & { feed_items?: RecommendFeedItem[]; map?: ResponseMap };

/** Loads the feed by day, starting from the device's current date. */
export const getRecommendDailyFeed = (offset: number) =>
  get<{ result?: OffsetPage & { feeds?: DailyFeedGroup[] } }>('/forum/prod_recomm/prodrecomm_home_top_feeds', {
    offset,
    today_date: dayjs().format('YYYY-MM-DD'),
    infinite_loop: 1,
  });
/**
 * Unwraps `result`, so callers get the page itself, or `undefined` if the response has none.
 * `getRecommendNewFeeds` leaves the wrapper in place.
 */
export const getIdeasFeedV2 = async (offset: number) =>
  (await get<{ result?: FeedPage }>('/forum/prod_recomm/prodrecomm_home_top_feeds_v2', { offset })).result;
export const getRecommendNewFeeds = (offset: number) =>
  get<{ result?: FeedPage }>('/forum/prod_recomm/br_home_new_feeds', { offset });
export const getRecommendCategorySummary = () => get('/forum/prod_recomm/product_categories_summary');

/** Its callers read the `rc`: one other than 0 counts as "has interests". */
export const getUserInterestProdRecommTags = () =>
  getEvenRefused<Outcome & { result?: { tag_uuids?: string[]; default_tag_uuids?: string[] } }>(
    '/forum/prod_recomm/user_interest_tags',
  );
export const updateUserInterestProdRecommTags = (tagUuids: string[]) =>
  post<Outcome>('/forum/prod_recomm/user_update_interest_tags', { tag_uuids: tagUuids });
export const getOnboardingQuestion = () => get<{ result?: TopicRecord }>('/forum/prod_recomm/onboarding_question');
export const saveOnboardingQuestion = (topicId: Id) =>
  post<Outcome>('/forum/prod_recomm/save_onboarding_question', { topic_id: topicId });

/**
 * The common start of the tag and question paths below. The spelling `recommand_tags` is part of
 * the address that is requested, so renaming it would change the request.
 */
const productQuestion = '/forum/topic/product_question';
/**
 * Anything other than an array, such as `{}` or no data, becomes an empty list, so callers can
 * loop over the result without a test. A request that fails still rejects.
 */
const getTags = async (path: string) => {
  const tags = await get<TagRecord[]>(path);
  return Array.isArray(tags) ? tags : [];
};
export const getAllCategoryTags = () => getTags(`${productQuestion}/all_category_tags`);
export const getCategoryTagsForHome = () => getTags(`${productQuestion}/category_tags_for_home`);
export const getRecommandProductQuestionTags = () => get(`${productQuestion}/recommand_tags`);
export const getTagByUuid = (tagUuid: string) => get<TagRecord>(fillPath`/forum/topic_tags/${tagUuid}`);

/**
 * The hot and the new list differ only in their path. Without a tag, `tag_uuid` is sent as empty
 * text rather than as `undefined`.
 */
const getTagTopics = (path: string, tagUuid: string | undefined, offset: number) =>
  get<TopicPage>(path, { offset, tag_uuid: tagUuid ?? '', is_daily_essential_v3_request: '1' });
export const getTagHotProductQuestionTopics = (tagUuid: string | undefined, offset: number) =>
  getTagTopics(`${productQuestion}/tag_hot`, tagUuid, offset);
export const getTagNewProductQuestionTopics = (tagUuid: string | undefined, offset: number) =>
  getTagTopics(`${productQuestion}/tag_new`, tagUuid, offset);
