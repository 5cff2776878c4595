import { AppInfo } from '#native-modules/AppInfo.ts';
import { filterReplies } from '#utils/ReplyUtil.ts';
import { filterTopics } from '#utils/TopicUtils.ts';
import type { UrlParams } from '#utils/url.ts';
import { BulkFetcher } from './batching.ts';
import { get, load } from './client.ts';
import type {
  GraphFeedResponse,
  Id,
  ReplyPage,
  ReplyRecord,
  TopicDetailResponse,
  TopicFeedResponse,
  TopicPage,
} from './records.ts';
import { fillPath, makeURL, makeWebURL } from './urls.ts';

/** A partner store's registry offer below a topic. */
export interface RegistryPromo {
  /** A value of `GoodsChannelTypes`. */
  channel_type: number;
  icon_url?: string;
  title?: string;
  /** Pairs of "**" enclose bold text, in `cta_text` too. */
  description?: string;
  cta_text?: string;
  cta_link?: string;
}

/** Loads a page of topics and applies the reader's age filter. */
async function getTopics<Page extends TopicPage>(path: string, params: UrlParams): Promise<Page> {
  const page = await get<Page>(path, params);
  return { ...page, topics: page.topics && (await filterTopics(page.topics)) };
}

async function getReplies<Page extends ReplyPage>(path: string, params: UrlParams): Promise<Page> {
  const page = await get<Page>(path, { ...params, is_daily_essential_v3_request: '1' });
  return { ...page, replies: page.replies && (await filterReplies(page.replies)) };
}

const withStrips = { with_recommend_groups: 1, with_daily_essentials: 1 };

export const fetchHotTopics = (offset = 0) =>
  getTopics<TopicFeedResponse>('/forum/topic/hot', { offset, ...withStrips, with_video_contests: 1 });
export const fetchNewTopics = (offset = 0) =>
  getTopics<TopicFeedResponse>('/forum/topic/new', { offset, ...withStrips });
export const getGroupTopics = (groupId: Id, offset = 0) =>
  getTopics<TopicFeedResponse>(fillPath`/forum/group/${groupId}/topics`, { offset });
export const getGroupHotTopics = (groupId: Id, offset = 0) =>
  getTopics<TopicFeedResponse>(fillPath`/forum/group/${groupId}/hot_topics`, { offset });
export const getGroupNewTopics = (groupId: Id, offset = 0) =>
  getTopics<TopicFeedResponse>(fillPath`/forum/group/${groupId}/new_topics`, { offset });
export const getFollowingFeeds = (offset: number) => get<GraphFeedResponse>('/forum/topic/following', { offset });
export const getBookmarkedTopics = (offset: number) => get<TopicFeedResponse>('/forum/topic/bookmarked', { offset });

export const fetchRepliesForTopic = (topicId: Id, offset = 0, sortBy = 0, replyId: Id = 0) =>
  getReplies<ReplyPage>(fillPath`/forum/topic/${topicId}/replies`, { offset, sortby: sortBy, reply_id: replyId });
export const fetchRepliesForTopicV2 = (topicId: Id, offset = 0, sortBy = 0, replyId: Id = 0) =>
  getReplies<TopicDetailResponse>('/core/topic/detail_page', {
    topic_id: topicId,
    offset,
    sortby: sortBy,
    reply_id: replyId,
  });
export const fetchSubrepliesForReply = (replyId: Id, userId: Id = 0, offset = 0) =>
  get<ReplyPage & { reply?: ReplyRecord }>(fillPath`/forum/reply/${replyId}/subreplies`, { offset, user_id: userId });
export const fetchTopicWithReplier = (topicId: Id, replierId: Id) =>
  get<TopicDetailResponse>(fillPath`/forum/topic/${topicId}/replier/${replierId}`);
export const fetchTopicWithHighlight = (topicId: Id, replyId: Id) =>
  get<TopicDetailResponse>(fillPath`/forum/topic/${topicId}/reply/${replyId}`);

export const topicsForTopic = (topicId: Id) => get<TopicPage>(fillPath`/forum/topic/${topicId}/rec_topics`);
export const fetchBabyRegistryPromos = (topicId: Id) =>
  get<{ promos?: RegistryPromo[]; note?: string }>(fillPath`/forum/topic/${topicId}/baby_registry_promos`);
export const videoList = () => get('/forum/video/contests/v2');
export const getVideoHotTags = () => get<{ data?: { tag: string; topics_cnt: number }[] }>('/forum/video/hot_tags');

const replyFetcher = new BulkFetcher(async (ids) => {
  const { replies } = await load<{ replies?: ReplyRecord[] }>('/forum/reply/by_ids', { reply_ids: ids });
  return replies;
});
/** Resolves to the comments in the order of the ids; unknown ids give `undefined`. */
export const getRepliesByIds = (ids: Id[]) => replyFetcher.fetch(ids);

/** The URL of a topic's image for the share sheet. */
export const imagifyURLForTopic = (topicId: Id) =>
  makeURL(fillPath`/share/topic/${topicId}/imagify`, { code_name: AppInfo.getCodeName() }, false);
export const topicURLForTopic = (topicId: Id) => makeWebURL(fillPath`/community/topic/${topicId}`);
