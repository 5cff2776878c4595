import type { ReplyRecord, TopicRecord } from '#api/records.ts';
import { isNoComment } from '#utils/TopicUtils.ts';

export type TopicPrompt = 'TopicDetailUpvote' | 'TopicDetailComment';

/** A row of the topic page. Prompt rows are not loaded: they are inserted when the list renders. */
export type TopicRow =
  | { type: 'topic'; topic: TopicRecord }
  | { type: 'sortBar' }
  | { type: 'reply'; reply: ReplyRecord }
  | { type: 'prompt'; prompt: TopicPrompt };

export const rowKey = (row: TopicRow): string => (row.type === 'reply' ? `reply-${row.reply.id}` : row.type);

/** The comment prompt follows the first comment. */
const COMMENT_PROMPT_INDEX = 3;

export function shownRows(rows: readonly TopicRow[], hidden: ReadonlySet<string>, prompt?: TopicPrompt): TopicRow[] {
  const [first] = rows;
  if (first?.type !== 'topic') return [];
  const shown = isNoComment(first.topic)
    ? [first]
    : rows.filter((row) => row.type !== 'reply' || !hidden.has(String(row.reply.id)));
  if (prompt) shown.splice(prompt === 'TopicDetailUpvote' ? 1 : COMMENT_PROMPT_INDEX, 0, { type: 'prompt', prompt });
  return shown;
}
