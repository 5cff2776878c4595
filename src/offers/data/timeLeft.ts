import dayjs from 'dayjs';

export const DAY_IN_SECONDS = 86_400;

/** The time until `endTime`, which is in seconds since 1970. Days are calendar days in local time. */
export function timeLeft(endTime: number, now = Date.now()) {
  const end = dayjs.unix(endTime);
  const hasEnded = end.valueOf() < now;
  return {
    hasEnded,
    /** 0 during the second of the end, negative afterwards. */
    seconds: endTime - Math.floor(now / 1000),
    days: end.diff(now, 'day'),
    endsWithinDays: (days: number) => !hasEnded && end.subtract(days, 'day').valueOf() < now,
  };
}
