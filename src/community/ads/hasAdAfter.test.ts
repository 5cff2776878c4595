/*
 * Checks after which rows `hasAdAfter` puts an ad, both when counting from the first row and when
 * counting from the first comment.
 */
import { expect, test } from 'vitest';
import type { AdConfig } from '#api/records.ts';
import { hasAdAfter } from './hasAdAfter.ts';

/**
 * Lists the row indexes from 0 to 13 that an ad follows.
 */
const after = (config: AdConfig | undefined, options?: { firstComment: number }) =>
  Array.from({ length: 14 }, (_, index) => index).filter((index) => hasAdAfter(config, index, options));
const unit = { ad_unit_id: 'unit' };

// In the first case the comments start at row 3, so row 10 is place 7, and 7 % 5 is the position
// 2. In the second, no remainder of 3 can be 5, so the ad appears once.
test.each<[AdConfig | undefined, inFeed: number[], amongComments: number[]]>([
  [{ ...unit, ad_position: 2, ad_frequency: 5 }, [2, 7, 12], [5, 10]],
  [{ ...unit, ad_position: 5, ad_frequency: 3 }, [5], [8]],
  [{ ...unit, ad_position: 1, ad_frequency: 0 }, [1], [4]],
  [{ ...unit, ad_position: undefined }, [0], [3]],
  [{ ...unit, ad_position: -1 }, [], []],
  [{ ...unit, ad_position: 3, ad_frequency: -2 }, [3], []],
  [{ ad_unit_id: '', ad_position: 1 }, [], []],
  [undefined, [], []],
])('%o', (config, inFeed, amongComments) => {
  expect(after(config)).toEqual(inFeed);
  expect(after(config, { firstComment: 3 })).toEqual(amongComments);
  expect(after(config, { firstComment: -1 })).toEqual([]);
});
