/*
 * Checks the marquee's arithmetic against worked positions, where a hold is 27.3 units, a scroll
 * up is 14.7 and a second is 21.
 */
import { expect, test } from 'vitest';
import { marqueeTimeline } from './marqueeTimeline.ts';

const near = (values: number[]) => values.map((value) => expect.closeTo(value));

test('two short messages hold and scroll up in 6.6 seconds', () => {
  const { column, duration } = marqueeTimeline(['a'.repeat(10), 'b'.repeat(10)]);
  expect(column).toEqual({ inputRange: near([0, 54.6, 69.3, 123.9, 138.6]), outputRange: near([0, 0, -18, -18, -36]) });
  expect(duration).toBeCloseTo(6600);
});

// At 7 points a character, 25 characters take 175 points and fit; 26 take 182, so 2 points scroll
// and the axis grows from 138.6 to 140.6.
test('only a message wider than 180 points scrolls sideways, between its holds', () => {
  const { rows, distance } = marqueeTimeline(['a'.repeat(25), 'b'.repeat(26)]);
  expect(rows.map(({ sideways }) => sideways)).toEqual([
    undefined,
    { inputRange: near([96.6, 98.6]), outputRange: [0, -2] },
  ]);
  expect(distance).toBeCloseTo(140.6);
});
