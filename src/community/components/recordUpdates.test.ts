/*
 * Checks that bus events reach the rows of a list through `useRecordUpdates`, and that applying an
 * event twice changes nothing more. Identity matters as much as content here: untouched rows must
 * stay the same objects, and the originals must not be mutated.
 */
import { act, renderHook } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import type { ReplyRecord, TopicRecord } from '#api/records.ts';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { runOnPhone } from '../../../host/testing.tsx';
import { addSubreply, updateTopic, useRecordUpdates } from './recordUpdates.ts';

interface Row {
  topic: TopicRecord;
  reply?: ReplyRecord;
}

beforeEach(() => void runOnPhone({ phone: 'android' }));

test('a list follows what other pages change, and only the rows concerned are new objects', () => {
  const answer = { id: 3, count_likes: 0 };
  // Topic 1 and comment 1 share an id on purpose: an event for the topic must not touch the
  // comment.
  const first: Row[] = [{ topic: { id: 1 } }, { topic: { id: 2 }, reply: { id: 1, replies: [{ id: 4 }, answer] } }];
  let rows: readonly Row[] = first;
  const setRows = vi.fn((changed: readonly Row[]) => {
    rows = changed;
  });
  // `getRows` reads the variable afresh, so each event builds on the result of the one before.
  const list = { getRows: () => rows, setRows };
  renderHook(() =>
    useRecordUpdates(list, ({ topic, reply }, updated) => ({
      topic: updated.topic(topic),
      ...(reply && { reply: updated.reply(reply) }),
    })),
  );
  const upvote = { liked: true, count_likes: 1 };
  const publish = (name: 'TOPIC_INFO_UPDATED' | 'REPLY_INFO_UPDATED', id: number | string) =>
    act(() => J6PubSub.publish(J6PubSubEvents[name], { id, update: upvote }));

  // The id is published as a string, yet must match the numeric 1.
  publish('TOPIC_INFO_UPDATED', '1');
  expect(rows[0]).toEqual({ topic: { id: 1, ...upvote } });
  expect(rows[1]).toBe(first[1]);
  // Comment 3 is nested, so its parent is copied as well, while its sibling 4 keeps its identity.
  publish('REPLY_INFO_UPDATED', 3);
  expect(rows[1]?.reply).toEqual({ id: 1, replies: [{ id: 4 }, { id: 3, ...upvote }] });
  expect(rows[1]?.reply?.replies?.[0]).toBe(first[1]?.reply?.replies?.[0]);
  expect(answer).toEqual({ id: 3, count_likes: 0 });
  // No row has id 9, so `setRows` must stay at the two earlier calls.
  publish('TOPIC_INFO_UPDATED', 9);
  expect(setRows).toHaveBeenCalledTimes(2);
});

test('a sub-comment and a vote count once, however often they are published', () => {
  // The count of 4 exceeds the one loaded reply, so it must be raised by one and not derived from
  // the list.
  const comment = { id: 1, count_replies: 4, replies: [{ id: 2 }] };
  const event = { reply: { id: 3, reply_to: '1' } };
  const answered = addSubreply(comment, event);
  expect(answered).toEqual({ id: 1, count_replies: 5, replies: [event.reply, { id: 2 }] });
  // The repeated event finds reply 3 already there, and comment 8 is not its parent.
  expect([addSubreply(answered, event), addSubreply({ id: 8 }, event)]).toEqual([answered, { id: 8 }]);

  const options = [1, 2].map((option_index) => ({ option_index, option: '', votes: 1, goods: { goods_uuid: 'cot' } }));
  // The published options lack products and claim 7 votes. The result must keep the list's own
  // options and raise the chosen one from 1 to 2.
  const bare = options.map(({ goods, ...option }) => ({ ...option, votes: 7 }));
  const vote = { id: 1, update: { voted: true, vote_index: 2, options: bare, rich_options: bare } };
  const voted = updateTopic<TopicRecord>({ id: 1, rich_options: options }, vote);
  expect(voted.rich_options).toEqual([options[0], { ...options[1], votes: 2 }]);
  // The topic is already voted, so 2 must not become 3.
  expect(updateTopic(voted, vote)).toEqual(voted);
});
