/*
 * Checks the short and long forms of a time against a clock frozen at noon on December 26, 2026,
 * so that calendar dates and years come out the same on every run.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { getDateString, getDateStringShort, getDateStringWithoutYear } from './dates.ts';

const now = new Date(2026, 11, 26, 12).getTime();

beforeEach(() => {
  vi.useFakeTimers({ now });
});

const MINUTE = 60;
const HOUR = 3600;
const DAY = 86_400;

// A time 100 seconds ahead has a negative age, which the short form raises to "1s". Units round
// down, so 90 minutes give "1h".
test.each([
  [-100, '1s', 'just now'],
  [59.5, '59s', 'just now'],
  [90, '1m', '1 minute ago'],
  [59 * MINUTE, '59m', '59 minutes ago'],
  [90 * MINUTE, '1h', '1 hour ago'],
  [23 * HOUR, '23h', '23 hours ago'],
  [DAY, '1d', '1 day ago'],
  [7 * DAY - 1, '6d', '6 days ago'],
  [8 * DAY, 'Dec 18', 'Dec 18'],
  [365 * DAY, 'Dec 26, 2025', 'Dec 26, 2025'],
  [Number.NaN, '', ''],
])('%d seconds ago is %s or %s', (elapsed, short, long) => {
  const time = now / 1000 - elapsed;
  expect(getDateStringShort(time)).toBe(short);
  expect(getDateString(time)).toBe(long);
});

test('leaves the year out on request', () => {
  const time = now / 1000 - 365 * DAY;
  expect(getDateStringShort(time, false)).toBe('Dec 26');
  expect(getDateStringWithoutYear(time)).toBe('Dec 26');
});
