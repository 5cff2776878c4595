/*
 * Checks the input rules and the opening day of the date calendars, without rendering anything.
 */
import dayjs from 'dayjs';
import { expect, test } from 'vitest';
import { calendarFor, inputValidate } from './leadInputs.ts';

// The last argument of `inputValidate` tells whether the user is still typing: `a@b` passes then,
// and fails afterwards.
test.each([
  ['email', ' a@b.co ', 'a@b', 'Invalid Email'],
  ['fname', 'Mary-Ann', "O'Neil", 'Contains invalid characters. Please try again.'],
  ['city', 'El Paso', 'X ', 'Contains invalid characters. Please try again.'],
  ['zip_code', '12345-6789', '1234', 'Invalid Zip Code'],
  ['insurance_policy_num', 'a_1', 'ab-12', 'Invalid Insurance Member ID'],
] as const)('%s accepts "%s", and rejects "%s" once it is typed', (key, valid, invalid, message) => {
  expect(inputValidate(key, valid, false)).toEqual({});
  expect(inputValidate(key, invalid, true)).toEqual({});
  expect(inputValidate(key, invalid, false)).toEqual({ type: 'failed', message });
});

// Today is fixed at 2026-06-15. An undefined due date opens 60 days earlier, an empty one today,
// and 2030 is pulled back to the latest day, 280 days ahead. Birth dates stay between 100 and 16
// years ago.
test.each([
  ['due_date', undefined, '2026-04-16'],
  ['due_date', '', '2026-06-15'],
  ['due_date', '2026-09-01', '2026-09-01'],
  ['due_date', '2030-01-01', '2027-03-22'],
  ['dob', undefined, '2010-06-15'],
  ['dob', '', '2010-06-15'],
  ['dob', '1900-01-01', '1926-06-15'],
] as const)('the calendar of %s with the value %j opens at %s', (key, value, day) => {
  expect(calendarFor({ [key]: value }, key, dayjs('2026-06-15')).opensAt.format('YYYY-MM-DD')).toBe(day);
});
