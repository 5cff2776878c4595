const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
const WEEK = 7 * DAY;

export const dows = ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'];
export const moys = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'];

const elapsedSince = (time: number) => Date.now() / 1000 - time;

/** "Mar 5", or with `withYear` "Mar 5, 2019" for a date in another year. What is no time gives an empty text. */
function calendarDate(time: number, withYear: boolean): string {
  const date = new Date(time * 1000);
  const year = date.getFullYear();
  if (Number.isNaN(year)) return '';
  const day = `${moys[date.getMonth()]} ${date.getDate()}`;
  return withYear && year !== new Date().getFullYear() ? `${day}, ${year}` : day;
}

/** "5m", "3h", "2d", then the date. Times are in seconds since 1970, as everywhere here. */
export function getDateStringShort(time: number, withYear = true): string {
  const elapsed = elapsedSince(time);
  const text = (unit: number, letter: string) => Math.max(Math.floor(elapsed / unit), 1) + letter;
  if (elapsed < MINUTE) return text(1, 's');
  if (elapsed < HOUR) return text(MINUTE, 'm');
  if (elapsed < DAY) return text(HOUR, 'h');
  if (elapsed < WEEK) return text(DAY, 'd');
  return calendarDate(time, withYear);
}

/** "just now", "5 minutes ago", "1 hour ago", then the date. */
export function getDateString(time: number, withYear = true): string {
  const elapsed = elapsedSince(time);
  const text = (unit: number, word: string) => {
    const count = Math.floor(elapsed / unit);
    return `${count} ${word}${count === 1 ? '' : 's'} ago`;
  };
  if (elapsed < MINUTE) return 'just now';
  if (elapsed < HOUR) return text(MINUTE, 'minute');
  if (elapsed < DAY) return text(HOUR, 'hour');
  if (elapsed < WEEK) return text(DAY, 'day');
  return calendarDate(time, withYear);
}

export const getDateStringWithoutYear = (time: number): string => getDateString(time, false);
