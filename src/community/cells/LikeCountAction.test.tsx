/*
 * Renders the like counters on a simulated phone and follows a press from the button's text to the
 * request body and the events the host receives. The first test runs once per kind of record, with
 * the service set offline before the press, so a count that survives shows that the failed request
 * undoes nothing. The second feeds one mounted counter a series of records to show when its own
 * count gives way to the record's.
 */
import { fireEvent, render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import type { Upvotable } from '#community/components/toggleUpvote.ts';
import { Flag } from '#utils/recordValues.ts';
import { startPhone } from '../../../host/testing.tsx';

const votes = { liked: 0, count_likes: 0 } as const;
const topic = { id: 7, ...votes };
const goods = { goods_uuid: 'cot', ...votes };

test.each<{ what: string; target: Upvotable; told: string[]; sent: unknown[] }>([
  {
    what: 'a topic, before a product',
    target: { topic, goods },
    told: ['TOPIC_INFO_UPDATED', 'event_community_user_upvote'],
    sent: ['/forum/topic/7/like', { liked: 1 }],
  },
  {
    what: 'a video topic',
    target: { topic: { ...topic, flags: Flag.Video } },
    told: ['TOPIC_INFO_UPDATED'],
    sent: ['/forum/topic/7/like', { liked: 1 }],
  },
  {
    what: 'a product',
    target: { goods, logParams: { page_source: 'home' } },
    told: [],
    sent: ['/forum/goods/set_liked', { goods_uuid: 'cot', liked: true, page_source: 'home' }],
  },
  {
    what: 'a comment',
    target: { reply: { id: 5, topic_id: 7, ...votes } },
    told: ['REPLY_INFO_UPDATED'],
    sent: ['/forum/reply/5/like', { liked: 1, topic_id: 7 }],
  },
])('counts an upvote of $what at once, and keeps it when it fails', async ({ target, told, sent }) => {
  const { host, backend } = await startPhone();
  // The first run of digits becomes `:id`, so `/forum/topic/7/like` is set to fail as
  // `/forum/topic/:id/like`. The product's path has no digits and is used unchanged.
  backend.fault(`POST ${(sent[0] as string).replace(/\d+/, ':id')}`, 'offline');
  const { LikeCountAction } = await import('./LikeCountAction.tsx');
  const counter = render(<LikeCountAction {...target} singularNoun="Upvote" />);
  expect(counter.container.textContent).toBe(' Upvote');
  fireEvent.click(counter.getByRole('button'));
  // Nothing is awaited after the click, so the new count has to be there before any response.
  expect(counter.container.textContent).toBe('1 Upvote');
  await vi.waitFor(() => expect(backend.requests).toHaveLength(1));
  expect(backend.requests.map(({ path, sent: body }) => [path, JSON.parse(body)])).toEqual([sent]);
  expect(host.published.map(({ name }) => name)).toEqual(told);
  expect([counter.container.textContent, host.messages]).toEqual(['1 Upvote', []]);
});

test('a counter keeps its own count until the vote in its record changes, and no other record gets it', async () => {
  const { backend } = await startPhone();
  const { TopicLikeAction } = await import('./LikeCountAction.tsx');
  const counter = render(<TopicLikeAction topic={topic} pageSource="hot" />);
  fireEvent.click(counter.getByRole('button'));
  counter.rerender(<TopicLikeAction topic={{ ...topic, count_likes: 40 }} />);
  // The record still says `liked: 0`, as at the first render, so its 40 is ignored. Once it says
  // `liked: 1`, its 41 replaces the counter's own 1.
  expect(counter.container.textContent).toBe('1');
  counter.rerender(<TopicLikeAction topic={{ ...topic, liked: 1, count_likes: 41 }} />);
  expect(counter.container.textContent).toBe('41');
  counter.rerender(<TopicLikeAction topic={{ id: 8, count_likes: 40 }} />);
  expect(counter.container.textContent).toBe('40');
  await vi.waitFor(() => expect(backend.requests[0]?.sent).toBe('{"liked":1,"page_source":"hot"}'));
});
