import dayjs from 'dayjs';
import relativeTime from 'dayjs/plugin/relativeTime';

/** "3 hours ago" for a time in seconds since 1970. */
export function timeFromNow(seconds: number): string {
  dayjs.extend(relativeTime);
  return dayjs.unix(seconds).fromNow();
}
