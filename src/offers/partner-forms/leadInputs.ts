/*
 * Describes the inputs of a lead form as data keyed by field, and derives from the raw values what
 * a field shows, whether its text passes and which days its calendar allows. The values are
 * untyped, so the helpers read them through textOf, which turns whatever is stored into text. The
 * key guards separate the fields that are picked from those that are typed.
 */
import dayjs, { type Dayjs } from 'dayjs';
import type { TextInputProps } from 'react-native';
import { Pregnancy } from '#baby-registry/data/registryConstants.ts';
import type { Validation } from '#nivo-ui/InputLine.tsx';
import { validateEmail } from '#utils/common/RegUtil.ts';
import { US_STATES } from './usStates.ts';

type DateKey = 'dob' | 'due_date';
export type PickedKey = DateKey | 'state' | 'primary_provider';
export type LeadKey =
  PickedKey | 'email' | 'phone' | 'fname' | 'lname' | 'address' | 'city' | 'zip_code' | 'insurance_policy_num';

/** The pre-filled data with the user's edits. Keys without an input go back to the service as they came. */
export type LeadValues = Record<string, unknown>;

/**
 * An input without a rule accepts whatever is typed, including nothing.
 */
interface LeadInput {
  label: string;
  rule?: { passes(text: string): boolean; message: string };
  props?: Omit<TextInputProps, 'style' | 'onFocus'> & { emptyText?: string; message?: string; icon?: 'calendar' };
}

/**
 * The patterns must stay without the g flag: a global RegExp remembers where its last match ended,
 * so test could give different answers for the same text.
 */
const matching = (pattern: RegExp, message: string) => ({ passes: (text: string) => pattern.test(text), message });
/**
 * Needs at least two characters, each a letter, whitespace or a hyphen: "Mary-Ann" passes, "J"
 * fails.
 */
const NAME = matching(/^[A-Za-z\s-]{2,}$/, 'Contains invalid characters. Please try again.');
const DATE = { emptyText: 'Required', icon: 'calendar' } as const;

export const LEAD_INPUTS: Record<LeadKey, LeadInput> = {
  email: {
    label: 'Email',
    rule: { passes: validateEmail, message: 'Invalid Email' },
    props: { keyboardType: 'email-address', autoCapitalize: 'none', maxLength: 100 },
  },
  phone: { label: 'Phone', props: { keyboardType: 'phone-pad', maxLength: 15 } },
  fname: { label: 'First name', rule: NAME, props: { maxLength: 50 } },
  lname: { label: 'Last name', rule: NAME, props: { maxLength: 50 } },
  address: { label: 'Address', props: { maxLength: 255 } },
  city: { label: 'City', rule: NAME, props: { maxLength: 255 } },
  state: { label: 'State', props: { emptyText: 'Required' } },
  zip_code: {
    label: 'Zip Code',
    rule: matching(/^\d{5}(?:[- ]\d{4})?$/, 'Invalid Zip Code'),
    props: { keyboardType: 'number-pad', maxLength: 5 },
  },
  dob: { label: "Mom's Birth Date", props: { ...DATE, placeholder: 'Birth Date' } },
  due_date: { label: "Baby's Due Date or Birth Date", props: { ...DATE, placeholder: 'Due Date' } },
  primary_provider: { label: 'Your Insurance Type' },
  insurance_policy_num: {
    label: 'Your Insurance Member ID',
    rule: matching(/^\w{3,50}$/, 'Invalid Insurance Member ID'),
    props: {
      maxLength: 50,
      returnKeyType: 'done',
      returnKeyLabel: 'return',
      message: 'Above information can be updated with specialist at any time',
    },
  },
};

export const isDateKey = (key?: LeadKey): key is DateKey => key === 'dob' || key === 'due_date';
export const isPickedKey = (key: LeadKey): key is PickedKey =>
  isDateKey(key) || key === 'state' || key === 'primary_provider';

/** Validation never fails while the user is still typing. */
export function inputValidate(key: LeadKey, text: string, isChanging: boolean): Validation {
  // The text is trimmed for the check only, so " 12345 " passes as a zip code while the caller's
  // text keeps its spaces. Empty text fails all the patterns in the table.
  const { rule } = LEAD_INPUTS[key];
  return isChanging || !rule || rule.passes(text.trim()) ? {} : { type: 'failed', message: rule.message };
}

/**
 * Null and undefined become an empty string, while other falsy values keep their text, such as 0
 * as "0".
 */
export const textOf = (values: LeadValues, key: LeadKey) => String(values[key] ?? '');

/** An unknown state or a broken date shows as empty, so that the form asks for it. */
export function shownText(values: LeadValues, key: LeadKey): string {
  // For a state the value holds the id and the user sees val. A missing date arrives here as an
  // empty string, which dayjs treats as invalid.
  const text = textOf(values, key);
  if (key === 'state') return US_STATES.find(({ id }) => id === text)?.val ?? '';
  if (isDateKey(key)) return dayjs(text).isValid() ? dayjs(text).format('MMM DD, YYYY') : '';
  return text;
}

/** The days that a date field allows, and the one at which its calendar opens. */
export function calendarFor(values: LeadValues, key: DateKey, today: Dayjs = dayjs()) {
  const [minDate, maxDate] =
    key === 'due_date'
      ? [today.subtract(60, 'day'), today.add(Pregnancy.LENGTH, 'day')]
      : [today.subtract(100, 'year'), today.subtract(Pregnancy.ALLOWED_AGE, 'year')];
  // Goes through textOf because dayjs(undefined) means the current time, which would make a
  // missing date look like a chosen one.
  const stored = dayjs(textOf(values, key));
  const selected = stored.isValid() ? stored : undefined;
  const withoutValue = key === 'due_date' ? minDate : maxDate;
  const day = values[key] === undefined ? withoutValue : (selected ?? today);
  // Keeps the opening day within the limits without touching selected. A due date stored 90 days
  // ago lies before the 60-day limit, so the calendar opens 60 days back while selected still
  // holds the older day.
  const opensAt = day.isBefore(minDate) ? minDate : day.isAfter(maxDate) ? maxDate : day;
  return { minDate, maxDate, selected, opensAt };
}
