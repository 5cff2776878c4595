/*
 * Fetches a chapter by its own id or by its topic's, and the articles of a chapter, from the
 * community back end. The functions unwrap the `data` field of the response. A missing chapter
 * gives `undefined`, while a missing article list is an error.
 */
import { ServerError } from '#utils/ApiErrors.ts';
import { get } from './client.ts';
import type { Id } from './records.ts';

export interface ArticleChapterRecord {
  chapter: Id;
  title?: string;
  portrait_cover?: string;
  thumbnail?: string;
  article_count?: number;
}

export interface ArticleRecord {
  reference_id: Id;
  topic_id: Id;
  title?: string;
  /** Pairs of "**" enclose highlighted text. */
  highlight_title?: string;
  introduction?: string;
  highlight_content?: string;
  thumbnail_url?: string;
  count_views?: number;
  count_likes?: number;
}

type Chapter = { data?: { chapter?: ArticleChapterRecord } };

export const articleGetChapterById = async (chapterId: Id) =>
  (await get<Chapter>('/forum/article/get_chapter_by_id', { chapter_id: chapterId })).data?.chapter;
export const articleGetChapterByTopicId = async (topicId: Id) =>
  (await get<Chapter>('/forum/article/get_chapter_by_topic_id', { topic_id: topicId })).data?.chapter;
export async function articleGetArticlesByChapterId(chapterId: Id): Promise<ArticleRecord[]> {
  const { data } = await get<{ data?: { articles?: ArticleRecord[] } }>('/forum/article/get_articles_by_chapter_id', {
    chapter_id: chapterId,
  });
  // An empty list passes and comes back as `[]`; only a response without the list throws.
  if (!data?.articles) throw new ServerError('No articles in result');
  return data.articles;
}
