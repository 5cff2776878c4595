import type { GraphEntry } from '#api/records.ts';
import { TopicCell } from '#community/cells/topics/TopicCell.tsx';
import type { LogCtx } from '#community/LogCtx.ts';
import type { GraphLookup } from './useGraphLookup.ts';

interface Props {
  entry: GraphEntry;
  lookup: GraphLookup;
  logCtx?: LogCtx;
  /** A top contributor's cell has no actions, and keeps its follow button after a follow. */
  isContributor?: boolean;
}

/** An entry of a graph feed as a topic cell. */
export function FollowingCell({ entry, lookup, logCtx, isContributor = false }: Props) {
  const isComment = entry.action === 'comment';
  return (
    <TopicCell
      topic={lookup.topics[entry.topic ?? '']}
      group={lookup.groups[entry.group ?? '']}
      reply={lookup.replies[entry.reply ?? '']}
      reason={entry.reason}
      logCtx={logCtx}
      showReason
      showAuthor={!isComment}
      showTopicTime={!isComment}
      showReply={isComment}
      showReplyTime={isComment}
      showGroup={false}
      showBadge={false}
      showActions={!isContributor && !isComment}
      keepsFollowButton={isContributor}
    />
  );
}
