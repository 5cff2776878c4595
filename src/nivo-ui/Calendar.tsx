/*
 * Adapts MonthCalendar to the kit by fixing its width, renaming the selection props and passing
 * the date limits through.
 */
import type { Dayjs } from 'dayjs';
import { MonthCalendar } from '#components/calendar/MonthCalendar.tsx';

/** With its border, the date picker's box is 328 wide. */
const WIDTH = 326;

export interface CalendarProps {
  minDate?: Dayjs;
  maxDate?: Dayjs;
  currentSelected?: Dayjs;
  onSelected: (date: Dayjs) => void;
}

export function Calendar({ currentSelected, onSelected, ...limits }: CalendarProps) {
  return <MonthCalendar {...limits} width={WIDTH} selected={currentSelected} onSelect={onSelected} />;
}
