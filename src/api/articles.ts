import { get } from './client.ts';
import type { ArticleChapterRecord, ArticleRecord, Id } from './records.ts';

type Chapter = { data?: { chapter?: ArticleChapterRecord } };

export const articleGetChapterById = async (chapterId: Id) =>
  (await get<Chapter>('/forum/article/get_chapter_by_id', { chapter_id: chapterId })).data?.chapter;
export const articleGetChapterByTopicId = async (topicId: Id) =>
  (await get<Chapter>('/forum/article/get_chapter_by_topic_id', { topic_id: topicId })).data?.chapter;
export const articleGetArticlesByChapterId = async (chapterId: Id) =>
  (
    await get<{ data?: { articles?: ArticleRecord[] } }>('/forum/article/get_articles_by_chapter_id', {
      chapter_id: chapterId,
    })
  ).data?.articles;
