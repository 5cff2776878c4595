/*
 * Pins getItemLayout to exact numbers, so a changed height or cell order shows up here.
 */
import { expect, test } from 'vitest';
import { getItemLayout } from './listLayout.ts';

test('places the headers, rows and footers of an open and a folded section, and then the filler', () => {
  const sections = [{ data: ['a', 'b', 'c'] }, { data: [] }];
  // The sections take 5 and 2 cells, so indexes 7 and 8 both fall to the filler.
  const cells = Array.from({ length: 9 }, (_, index) => getItemLayout(sections, index, 500));
  // A separator is one point high here.
  expect(cells.map(({ offset, length }) => [offset, length])).toEqual([
    [44, 58],
    [102, 114],
    [217, 132],
    [350, 132],
    [482, 10],
    [492, 58],
    [550, 10],
    [560, 500],
    [560, 500],
  ]);
});
