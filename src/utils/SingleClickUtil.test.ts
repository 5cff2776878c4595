/*
 * Drives the guard with a fake clock and records which taps get through, each labelled with its
 * button and time.
 */
import { expect, test, vi } from 'vitest';
import { SingleClickUtil as KitSingleClickUtil } from './common/SingleClickUtil.ts';
import { SingleClickUtil } from './SingleClickUtil.ts';

test('drops a second tap on the same button within half a second', () => {
  vi.useFakeTimers({ now: 10_000 });
  const taps: string[] = [];
  const press = (button: string, after: number) => {
    vi.setSystemTime(Date.now() + after);
    SingleClickUtil.singleClick(button, () => taps.push(`${button}${Date.now()}`))();
  };
  // The tap at 10500 is dropped, as exactly 500 ms still counts as too soon. The one at 10501
  // passes because a dropped tap does not restart the interval. At 10701 button a passes since b
  // came between, and at 9701 because the clock went backwards.
  press('a', 0);
  press('a', 500);
  press('a', 1);
  press('b', 100);
  press('a', 100);
  press('a', -1000);
  expect(taps).toEqual(['a10000', 'a10501', 'b10601', 'a10701', 'a9701']);
  // This guard has its own state, so the tap on 'a' at the same moment is not dropped.
  KitSingleClickUtil.singleClick('a', () => taps.push('kit'))();
  expect(taps.at(-1)).toBe('kit');
});
