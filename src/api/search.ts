import { listOf } from '#utils/collections.ts';
import { loadWithSecondLook } from '#utils/promises.ts';
import type { ArticleRecord } from './articles.ts';
import { get } from './client.ts';
import type { GroupRecord, OffsetPage, ReplyPage, TopicPage } from './records.ts';

export const searchTopic = (keyword: string, offset = 0) => get<TopicPage>('/forum/topic/search', { keyword, offset });
export const searchReply = (keyword: string, offset = 0) => get<ReplyPage>('/forum/reply/search', { keyword, offset });
export const searchGroup = (keyword: string, offset = 0) =>
  get<OffsetPage & { groups?: GroupRecord[] }>('/forum/group/search', { keyword, offset });
export const searchArticle = (keyword: string, offset = 0, limit = 20) =>
  get<OffsetPage & { data?: { articles?: ArticleRecord[] } }>('/forum/global_search/search_article', {
    keyword,
    offset,
    limit,
  });
export const searchHome = () => get<{ default_keyword?: string; trending?: string[] }>('/forum/search/home');

type Suggestions = { keywords: string }[];
let suggestions: Promise<Suggestions> | undefined;

/** Requests the suggestions once per app run; after a failure the next caller tries again. */
export function getSearchSuggestions(): Promise<Suggestions> {
  suggestions ??= loadWithSecondLook(() => get<{ suggestions: Suggestions }>('/forum/global_search/suggestions'))
    .then((data) => listOf(data.suggestions))
    .catch((error) => {
      suggestions = undefined;
      throw error;
    });
  return suggestions;
}
