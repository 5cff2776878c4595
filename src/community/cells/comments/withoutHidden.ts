/*
 * Filters a comment's sub-comments against a set of hidden ids and lowers the total to match.
 */
import type { Id, ReplyRecord } from '#api/records.ts';

/** Removes the sub-comments that the viewer has hidden. */
export function withoutHidden(reply: ReplyRecord, hidden: ReadonlySet<string>): ReplyRecord {
  const { count_replies = 0, replies = [] } = reply;
  // The set holds strings, so a numeric id must be converted or it would never match.
  const shown = replies.filter(({ id }: { id: Id }) => !hidden.has(String(id)));
  // Returning the same object lets memoised cells skip a render when nothing was removed.
  if (shown.length === replies.length) return reply;
  // Only the loaded replies that were removed are subtracted: a total of 10 with 3 loaded and 1
  // hidden becomes 9. The input record is left unchanged.
  return { ...reply, replies: shown, count_replies: count_replies - (replies.length - shown.length) };
}
