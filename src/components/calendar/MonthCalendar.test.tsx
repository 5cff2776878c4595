/*
 * Uses the calendar as a user would, by the labels of its arrows and days, and checks the title,
 * the chosen days and the scroll position. `show` returns a list that grows with each chosen day.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import dayjs from 'dayjs';
import { expect, test, vi } from 'vitest';
import { runOnPhone } from '../../../host/testing.tsx';
import { MonthCalendar, type MonthCalendarProps } from './MonthCalendar.tsx';

function show(props: Partial<MonthCalendarProps>) {
  runOnPhone();
  const chosen: string[] = [];
  const onSelect = vi.fn((day: dayjs.Dayjs) => chosen.push(day.format('YYYY-MM-DD HH:mm')));
  render(<MonthCalendar {...props} onSelect={onSelect} />);
  return chosen;
}
const press = (...labels: string[]) => {
  for (const label of labels) fireEvent.click(screen.getByLabelText(label));
};
const title = () => screen.getByRole('heading').textContent;

// The limits carry times, 18:00 and 06:00, yet both limit days can be chosen and come back as
// 00:00. The presses on December 14, on February 11 and on the arrows past either end must do
// nothing.
test('offers the days and months from the first limit to the last, whatever their time of day', () => {
  const minDate = dayjs('2027-12-15T18:00');
  const chosen = show({ minDate, maxDate: dayjs('2028-02-10T06:00'), opensAt: minDate });
  press('Previous month', 'December 14, 2027', 'December 15, 2027');
  expect(title()).toBe('December 2027');
  press('Next month', 'Next month', 'Next month', 'February 10, 2028', 'February 11, 2028');
  expect(title()).toBe('February 2028');
  const pager = screen.getByLabelText('February 10, 2028').closest('[class*="r-overflowX"]');
  // February is the third page, at index 2, and a page is as wide as the 414-point window.
  expect(pager?.scrollLeft).toBe(2 * 414);
  expect(chosen).toEqual(['2027-12-15 00:00', '2028-02-10 00:00']);
});

// February 29, 2028 is a Tuesday, so its row holds 27, 28 and 29 followed by four empty cells.
test('opens on the marked day, even before the first limit, with each day under its weekday', () => {
  show({ minDate: dayjs('2028-05-01'), selected: dayjs('2028-02-29') });
  expect(title()).toBe('February 2028');
  const leapDay = screen.getByLabelText('February 29, 2028');
  expect(leapDay.getAttribute('aria-selected')).toBe('true');
  expect([...(leapDay.parentElement?.children ?? [])].map((cell) => cell.textContent).join()).toBe('27,28,29,,,,');
});
