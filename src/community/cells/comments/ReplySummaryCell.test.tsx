/*
 * Renders a comment's short cell in a test host and checks what its two buttons send there. An
 * upvote must publish an update message, and Reply must open a page with the right address and
 * launch props. Both tests go through showSummary, which lays a partial change over one shared
 * record.
 */
import { fireEvent } from '@testing-library/react';
import { expect, test } from 'vitest';
import type { ReplyRecord } from '#api/records.ts';
import { Flag } from '#utils/recordValues.ts';
import { openCell } from '../../../../host/testing.tsx';

const reply: ReplyRecord = { id: 50, topic_id: 7, user_id: 102, content: '<p>Same <b>here</b></p>', count_likes: 1 };
const topic = { id: 7, flags: Flag.Video };

const showSummary = (change: Partial<ReplyRecord> = {}) =>
  openCell(async () => {
    const { ReplySummaryCell } = await import('./ReplySummaryCell.tsx');
    return <ReplySummaryCell reply={{ ...reply, ...change }} topic={topic} />;
  });

test('an upvote is published for the feed, which holds the votes', async () => {
  const { host, top } = await showSummary();
  fireEvent.click(top().getByText('1 Upvote'));
  // The first published entry is skipped; the update must be the only one after it.
  expect(host.published.slice(1)).toEqual([
    { name: 'REPLY_INFO_UPDATED', data: { id: 50, update: { liked: true, count_likes: 2 } } },
  ]);
  // The label still reads 1 because the cell draws the count from its prop, and nothing here
  // passes it a new record.
  top().getByText('1 Upvote');
});

// With reply_to set, the parent's page opens, so the sub-comment's own content must not travel
// along as that page's content.
test.each([
  { change: {}, url: '/community/comment/50', replyContent: reply.content },
  { change: { reply_to: 40 }, url: '/community/comment/40', replyContent: '' },
])('"Reply" to $change opens $url', async ({ change, url, replyContent }) => {
  const { host, press } = await showSummary(change);
  await press('Reply');
  expect(host.containers.at(-1)).toMatchObject({
    url,
    launchProps: { replyContent, topicId: 7, popKeyboard: true, pageSource: 'cell-page' },
  });
});
