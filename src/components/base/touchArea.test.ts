/*
 * Checks the estimated size of a styled control through the `hitSlop` that fills it up to 44
 * points.
 */
import { expect, test } from 'vitest';
import { touchAreaOf } from './touchArea.ts';

const around = (x: number, y: number) => ({ left: x, right: x, top: y, bottom: y });
const icon = { width: 18, height: 18 };

// With padding, the icon is 18 + 2 * 16 = 50 wide, which needs nothing, and 18 + 2 * 4 = 26 high,
// which needs 9 on each side. In a style list the later width, 36, wins.
test.each([
  ['a bare icon', undefined, icon, around(13, 13)],
  ['an icon with padding', { padding: 4, paddingHorizontal: 16 }, icon, around(0, 9)],
  ['a box of its own size', [{ width: 60 }, { width: 36, height: 44 }], icon, around(4, 0)],
  ['a box that may grow', { minWidth: 40, minHeight: 30, padding: 4 }, icon, around(2, 7)],
  ['a label', { height: 30 }, { height: 14 }, around(0, 7)],
  ['a button that shares a row', { flex: 1 }, icon, undefined],
])('%s takes touches on 44 points', (_, style, content, hitSlop) => {
  expect(touchAreaOf(style, content)).toEqual(hitSlop);
});
