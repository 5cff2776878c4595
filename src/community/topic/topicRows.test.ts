/*
 * Checks which rows a topic page shows for a given set of hidden replies and a prompt, and how
 * hidden sub-comments are cut out of a reply. Nothing is rendered: both functions take plain
 * records.
 */
import { expect, test } from 'vitest';
import { withoutHidden } from '#community/cells/comments/withoutHidden.ts';
import { Flag } from '#utils/recordValues.ts';
import { shownRows, type TopicRow } from './topicRows.ts';

const topic: TopicRow = { type: 'topic', topic: { id: 5 } };
const sortBar: TopicRow = { type: 'sortBar' };
const replies = [1, 2, 3].map((id): TopicRow => ({ type: 'reply', reply: { id } }));
const rows = [topic, sortBar, ...replies];

/**
 * Closing the topic to comments drops the sort bar and all replies, so the upvote prompt directly
 * follows the topic.
 */
const closed: TopicRow = { type: 'topic', topic: { id: 5, flags: Flag.NoComment } };

test.each<[what: string, TopicRow[], hidden: string[], 'TopicDetailUpvote' | 'TopicDetailComment' | undefined, string]>(
  [
    ['all', rows, [], undefined, 'topic sortBar 1 2 3'],
    ['without a hidden comment', rows, ['2'], undefined, 'topic sortBar 1 3'],
    ['with the upvote prompt', rows, ['1'], 'TopicDetailUpvote', 'topic prompt sortBar 2 3'],
    ['with the comment prompt', rows, [], 'TopicDetailComment', 'topic sortBar 1 prompt 2 3'],
    ['with the comment prompt at the end', [topic], [], 'TopicDetailComment', 'topic prompt'],
    ['of a topic that is closed to comments', [closed, sortBar, ...replies], [], 'TopicDetailUpvote', 'topic prompt'],
    ['without a topic', [], [], 'TopicDetailUpvote', ''],
  ],
)('rows %s', (_, given, hidden, prompt, shown) => {
  // Replies are named by id and other rows by type, so one string pins down both the content and
  // the order.
  const names = shownRows(given, new Set(hidden), prompt).map((row) =>
    row.type === 'reply' ? row.reply.id : row.type,
  );
  expect(names.join(' ')).toBe(shown);
});

test('hidden sub-comments are removed and not counted', () => {
  const reply = { id: 1, count_replies: 7, replies: [{ id: 11 }, { id: '12' }, { id: 13 }] };
  // Two of the three loaded replies are hidden, so the count falls from 7 to 5. The unknown id 99
  // must not lower it, and the numeric id 13 has to match the string '13'.
  expect(withoutHidden(reply, new Set(['12', '13', '99']))).toEqual({ id: 1, count_replies: 5, replies: [{ id: 11 }] });
  expect(reply.replies).toHaveLength(3);
  // With nothing to hide, the same object comes back and not a copy.
  expect(withoutHidden(reply, new Set(['99']))).toBe(reply);
});
