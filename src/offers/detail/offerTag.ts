import dayjs from 'dayjs';
import type { OfferRecord } from '#api/DorxAPIClient.ts';
import { timeLeft } from '#offers/data/timeLeft.ts';

export const LAST_DAY = Symbol('last day');

/** The text of a card's corner tag; on the `LAST_DAY` it is a countdown. */
export function offerTag(
  { start_time = 0, end_time = 0 }: OfferRecord,
  now = Date.now(),
): string | typeof LAST_DAY | undefined {
  const left = timeLeft(end_time, now);
  if (left.endsWithinDays(1)) return LAST_DAY;
  if (left.endsWithinDays(7)) return `EXPIRE IN ${left.days} DAYS`;
  return now <= dayjs.unix(start_time).add(3, 'day').valueOf() ? 'NEW OFFER' : undefined;
}
