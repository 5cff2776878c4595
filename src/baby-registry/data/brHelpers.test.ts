/*
 * Runs one feed through the conversion with an item for each outcome (kept as is, dropped, turned
 * into a poll or a question), then checks the padding of a short colour.
 */
import { expect, test } from 'vitest';
import { Flag } from '#utils/TopicUtils.ts';
import { adaptorNewFeedItem, numberToColorString } from './brHelpers.ts';

test("the new feed keeps the item types that have a card, with the polls' products", () => {
  // Option 2 has no entry in the `product_poll` map below, so the converted poll must come out
  // without it.
  const options = [
    { id: 1, option_index: 0, option: 'Cot', votes: 0 },
    { id: 2, option_index: 1, option: 'Gone', votes: 0 },
  ];
  const feed = [
    { type: 'BR_STORY' },
    { type: 'QUESTION_OR_POLL', topic: { id: 5, flags: Flag.ProductPoll, rich_options: options } },
    { type: 'TOP_POLL_OF_THE_DAY' },
    { type: 'QUESTION_OR_POLL', topic: { id: 6 } },
  ];
  const cot = { goods_uuid: 'cot' };
  const shown = adaptorNewFeedItem(feed, { goods: { cot }, product_poll: { 5: { 1: 'cot' } } });
  expect(shown).toEqual([
    feed[0],
    { type: 'NEW_RECOMMEND_POLL', topic: { ...feed[1]?.topic, rich_options: [{ ...options[0], goods: cot }] } },
    { type: 'NEW_RECOMMEND_QUESTION', topic: { id: 6 } },
  ]);
});

// 255 is "ff" in hexadecimal, so four zeros are put in front.
test('a colour has six digits', () => expect(numberToColorString(255)).toBe('#0000ff'));
