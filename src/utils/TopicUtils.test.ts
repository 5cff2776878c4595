/*
 * Checks the flag tests and vote counts of TopicUtils together with the product poll functions,
 * which build on the same topic records. The product poll cases share one topic and one list of
 * options, so they also check that mapping and voting work on copies. An unchanged topic is
 * expected back as the same object, hence toBe in place of toEqual.
 */
import { expect, test } from 'vitest';
import type { PollOption, TopicRecord } from '#api/records.ts';
import { countVote, mapGoodsToOption, resolveVoteProductPoll } from './productPolls.ts';
import * as TopicUtils from './TopicUtils.ts';

const { Flag, getTotoalVotedString, hasFlag } = TopicUtils;
const topic = (fields: Partial<TopicRecord>): TopicRecord => ({ id: 1, ...fields });

test('wants every bit of a flag', () => {
  // 6 holds the bits 4 and 2. Asking for 7 also needs bit 1: 6 & 7 is 6, not 7, so the answer is
  // false.
  const pinnedPoll = topic({ flags: 6 });
  expect([hasFlag(pinnedPoll, 6), hasFlag(pinnedPoll, 7)]).toEqual([true, false]);
  expect(TopicUtils.isPinned(pinnedPoll) && TopicUtils.isPollTopic(pinnedPoll)).toBe(true);
  expect(TopicUtils.isPhotoTopic(pinnedPoll)).toBe(false);
  for (const none of [topic({}), topic({ flags: 0 }), null, undefined]) {
    expect(hasFlag(none, Flag.Anonymous)).toBe(false);
    expect(TopicUtils.isProductLikeTopic(none) || TopicUtils.isStoryTopic(none)).toBe(false);
  }
});

test('takes a topic for an event only with the event', () => {
  expect(TopicUtils.isEvent(topic({ flags: Flag.IsEvent }))).toBe(false);
  expect(TopicUtils.isEvent(topic({ flags: Flag.IsEvent, event_id: 'e1' }))).toBe(true);
});

// One vote takes the singular and no votes give an empty text. The last row has three votes but
// lacks the poll flag, so it gives no text either.
test.each([
  [Flag.Poll, [1, 2], '3 votes '],
  [Flag.Poll, [1, 0], '1 vote '],
  [Flag.Poll, [0, 0], ''],
  [Flag.Photo, [1, 2], ''],
])('adds up the votes of a topic with flags %d and votes %o', (flags, votes, text) => {
  const options = votes.map((count, option_index) => ({ option_index, option: '', votes: count }));
  expect(getTotoalVotedString(topic({ flags, options }))).toBe(text);
});

/**
 * Options 10 and 11 start with 0 and 1 votes, as the index doubles as the count.
 */
const rich_options = [10, 11].map((id, option_index) => ({ id, option_index, option: '', votes: option_index }));
const productPoll = topic({ flags: Flag.ProductPoll, rich_options, options: rich_options });
const goods = { g1: { goods_uuid: 'g1' } };

test('gives a copy of a product poll its products', () => {
  // product_poll leads from the topic's id to the option's id to a product. Option 11 points to a
  // product that goods lacks, so it is dropped.
  const mapped = mapGoodsToOption(productPoll, { goods, product_poll: { 1: { 10: 'g1', 11: 'gone' } } });
  expect(mapped.rich_options).toEqual([{ ...rich_options[0], goods: goods.g1 }]);
  expect(productPoll.rich_options).toBe(rich_options);
  expect(rich_options[0]).not.toHaveProperty('goods');

  expect(mapGoodsToOption(productPoll, { goods }).rich_options).toEqual([]);
  expect(mapGoodsToOption(productPoll, null)).toBe(productPoll);
  const other = topic({ flags: Flag.Poll, rich_options });
  expect(mapGoodsToOption(other, { goods })).toBe(other);
});

test('an option without a count, or with one that is no number, has no votes', () => {
  // Number({}) is NaN, which votesOf turns into 0; the total of 1 is the vote just counted.
  const damaged = { option_index: 2, votes: {} };
  const options = countVote([{ option_index: 0 }, { option_index: 1 }, damaged] as PollOption[], 1);
  expect(TopicUtils.totalVotes(options)).toBe(1);
});

test('counts a vote once, on a copy', () => {
  const voted = resolveVoteProductPoll(productPoll, 1, 99);
  expect(voted).toMatchObject({ vote_index: 1, voted: true, time_modified: 99 });
  // Both fields hold the same array, yet the vote raises option 1 from 1 to 2 in each, not to 3.
  expect([voted.options, voted.rich_options].map((options) => options?.map(({ votes }) => votes))).toEqual([
    [0, 2],
    [0, 2],
  ]);
  expect(rich_options.map(({ votes }) => votes)).toEqual([0, 1]);
  // A topic that was already voted on comes back as it is, so the time 100 is not taken over.
  expect(resolveVoteProductPoll(voted, 1, 100)).toBe(voted);
});
