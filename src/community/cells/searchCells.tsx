/*
 * Wraps the topic and group cells for search results, giving each a fixed logging context.
 */
import type { GroupRecord, TopicRecord } from '#api/records.ts';
import { SearchGroupCell } from './groups/SearchGroupCell.tsx';
import { TopicCell } from './topics/TopicCell.tsx';

/**
 * Kept outside the components, so every render passes the same object.
 */
const TOPIC_LOG_CTX = { tabName: 'search_topic' };
/**
 * env selects the events that the group row logs; pageSource is handed on to the page it opens.
 */
const GROUP_LOG_CTX = { env: 'search_group', pageSource: 'search_group' };

/** A topic among search results, where videos never play by themselves. */
export function SearchTopicRow({ topic, showActions }: { topic: TopicRecord; showActions?: boolean }) {
  return (
    <TopicCell
      topic={topic}
      group={topic.group}
      logCtx={TOPIC_LOG_CTX}
      isFocused={false}
      isVisible={false}
      showActions={showActions}
    />
  );
}

export function SearchGroupRow({ group }: { group: GroupRecord }) {
  return <SearchGroupCell group={group} logCtx={GROUP_LOG_CTX} />;
}
