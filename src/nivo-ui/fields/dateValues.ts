/*
 * Turns the accepted kinds of date into dayjs objects or display text, with undefined for a
 * missing date.
 */
import dayjs, { type Dayjs } from 'dayjs';
import localizedFormat from 'dayjs/plugin/localizedFormat';

export type DateLike = string | Date | Dayjs | null;

export const toDate = (value: DateLike | undefined): Dayjs | undefined => (value ? dayjs(value) : undefined);

/** Such as "Mar 5, 2026". */
export function mediumDate(value: DateLike | undefined): string | undefined {
  // The `ll` format needs this plugin. Repeated calls cost little, as dayjs installs a plugin
  // once.
  dayjs.extend(localizedFormat);
  return toDate(value)?.format('ll');
}
