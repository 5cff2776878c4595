/*
 * Shows the viewer's bookmarked topics as a feed, with every fetched topic marked as bookmarked so
 * that the list's own filter keeps it.
 */
import { followChanges } from '#api/changes.ts';
import type { TopicRecord } from '#api/records.ts';
import { getBookmarkedTopics } from '#api/topics.ts';
import { TitledPage } from '#common/TitledPage.tsx';
import { TopicList } from '#community/components/feed/TopicList.tsx';

const LOG_CTX = { tabName: 'bookmarked_topics' };

async function fetchBookmarked(offset: number) {
  // Has to run before the await, so that it spans the whole time of the request.
  const withChanges = followChanges();
  const page = await getBookmarkedTopics(offset);
  return withChanges({ ...page, topics: page.topics?.map((topic) => ({ ...topic, bookmarked: true })) });
}

const isBookmarked = ({ bookmarked }: TopicRecord) => Boolean(bookmarked);

export const Bookmarks = () => (
  <TitledPage title="Bookmarks">
    <TopicList fetchTopics={fetchBookmarked} isListed={isBookmarked} showCreateButtons={false} logCtx={LOG_CTX} />
  </TitledPage>
);
