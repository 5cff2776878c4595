/*
 * Turns counts, loose texts and phone numbers into what is shown or sent. Both phone functions
 * first reduce their input to at most ten digits, so they accept raw and formatted text alike, and
 * formatting twice changes nothing.
 */
import * as numbers from '#utils/numbers.ts';

export { isNilOrEmpty as isNullOrEmpty } from '#utils/collections.ts';
export { dows, getDateString, getDateStringWithoutYear, moys } from '#utils/dates.ts';
export { formatExactCount as formatCount, formatNumber, pluralize } from '#utils/numbers.ts';

export function formatCountWithUnit(count: number | null | undefined, singular: string, plural = ''): string {
  return numbers.formatCountWithUnit(count, singular, plural, numbers.formatExactCount);
}

export const formatNumberWithCommas = (value: number): string => numbers.formatNumberWithCommas(value);

/**
 * Null and undefined give null, while an empty text stays empty.
 */
export const ltrim = (text?: string | null): string | null => text?.trimStart() ?? null;
export const rtrim = (text?: string | null): string | null => text?.trimEnd() ?? null;

/** The digits of a phone number, cut to the length of a North American one. */
export function parsePhoneNumbers(text: string): number[] {
  return (String(text).match(/[0-9]/g) ?? []).slice(0, 10).map(Number);
}

/** "(555) 010-1234", or its beginning while the user types. */
export function formatUSPhone(text: string): string {
  // Each separator is keyed by the index of the digit it precedes, so "555" gives "(555" and ") "
  // appears only with the fourth digit.
  const separators: Record<number, string> = { 0: '(', 3: ') ', 6: '-' };
  return parsePhoneNumbers(text)
    .map((digit, index) => (separators[index] ?? '') + digit)
    .join('');
}

export const unFormatUSPhone = (text: string): string => parsePhoneNumbers(text).join('');
