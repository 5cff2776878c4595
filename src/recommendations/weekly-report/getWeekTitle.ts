import dayjs from 'dayjs';

/** A report covers the calendar week before the one that holds its date. */
export function getWeekTitle(date?: string): string {
  const week = dayjs(date || undefined).subtract(1, 'week');
  return `Week of ${week.startOf('week').format('MMM D')} - ${week.endOf('week').format('MMM D')}`;
}
