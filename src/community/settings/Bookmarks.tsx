import { getBookmarkedTopics } from '#api/topics.ts';
import { TitledPage } from '#common/TitledPage.tsx';
import { TopicList } from '#community/components/feed/TopicList.tsx';

const LOG_CTX = { tabName: 'bookmarked_topics' };

export const Bookmarks = () => (
  <TitledPage title="Bookmarks">
    <TopicList fetchTopics={getBookmarkedTopics} showCreateButtons={false} logCtx={LOG_CTX} />
  </TitledPage>
);
