/*
 * Defines the questions of a life insurance quote and turns the answers into a lead. The rows of
 * QUOTE_FIELDS carry both what useCheckedFields needs (name, default and rules) and what is needed
 * to draw the input. Answers stay texts in the form; lifeInsuranceLead converts them and checks
 * nothing itself, so validation has to come first. The field names become the keys of the lead,
 * except that the two height inputs merge into `height`.
 */
import dayjs from 'dayjs';
import type { TextInputProps } from 'react-native';
import { type CheckedField, fieldRule } from '../useCheckedFields.ts';

export interface CAFormField extends CheckedField<string>, Pick<TextInputProps, 'keyboardType' | 'autoCapitalize'> {
  label: string;
  type: 'text' | 'select' | 'date-select' | 'CA-radio' | 'CA-height';
  options?: { label: string; value: string }[];
  placeHolder?: string;
  unit?: string;
  minDate?: Date;
  maxDate?: Date;
}

const REQUIRED = 'This field is required!';
const FULL_NAME = 'Please enter your full name';

const WORD = /[^<>()[\]\\.,;:\s@"]+/.source;
const DOMAIN = /\[\d{1,3}(?:\.\d{1,3}){3}\]|(?:[a-z\d-]+\.)+[a-z]{2,}/.source;
const EMAIL = new RegExp(`^(?:${WORD}(?:\\.${WORD})*|".+")@(?:${DOMAIN})$`);

/**
 * Reads the leading digits and drops the rest: "150.5" gives 150. Blank or missing text gives NaN,
 * which `requiredNumber` refuses.
 */
const wholeNumber = (text = '') => Number.parseInt(text, 10);
/**
 * The text is trimmed first, so spaces alone count as blank.
 */
const required = (message = REQUIRED) => fieldRule(message, (text) => text.trim() !== '');
const requiredNumber = fieldRule(REQUIRED, (text) => !Number.isNaN(wholeNumber(text)));

/** Builds the options from [label, value] pairs. The first one is the default, unless another is given. */
const choices = (pairs: [string, string][], defaultValue = pairs[0]?.[1]) => ({
  options: pairs.map(([label, value]) => ({ label, value })),
  defaultValue,
});

/**
 * These are the labels. The table derives each value by dropping all but the digits, so
 * "$1,000,000" is stored as "1000000".
 */
const COVERAGES =
  '$25,000 $50,000 $75,000 $100,000 $125,000 $150,000 $200,000 $250,000 $300,000 $400,000 $500,000 $600,000 $700,000 $750,000 $800,000 $900,000 $1,000,000 $1,500,000 $2,000,000 $3,000,000 $4,000,000 $5,000,000 $10,000,000'.split(
    ' ',
  );

/**
 * Common to feet and inches. `as const` keeps the type of `type` at the literal "CA-height"; a
 * plain string would not fit CAFormField.
 */
const HEIGHT = { type: 'CA-height', keyboardType: 'number-pad', validate: [requiredNumber] } as const;

/** The second input of the height. It is not in the table, so leaving it blank does not block the form. */
export const INCHES: CAFormField = { ...HEIGHT, label: 'Inches', name: 'height_in', placeHolder: '10', unit: 'in.' };

/**
 * The radio and select rows need no rules: they start from a default and can only change to
 * another option. The limits of the birthday are computed once, when the module loads.
 */
export const QUOTE_FIELDS: CAFormField[] = [
  {
    label: 'Gender',
    type: 'CA-radio',
    name: 'gender',
    ...choices(
      [
        ['MALE', 'm'],
        ['FEMALE', 'f'],
      ],
      'f',
    ),
  },
  {
    label: 'Do you use tobacco',
    type: 'CA-radio',
    name: 'use_tobacco',
    ...choices(
      [
        ['YES', 'YES'],
        ['NO', 'NO'],
      ],
      'NO',
    ),
  },
  {
    label: 'Health',
    type: 'select',
    name: 'health',
    ...choices([
      ['Excellent', 'excellent'],
      ['Good', 'good'],
      ['Average', 'average'],
    ]),
  },
  {
    label: 'Birthday',
    type: 'date-select',
    name: 'dob',
    placeHolder: 'Sep 2, 1987',
    minDate: dayjs().subtract(100, 'year').toDate(),
    maxDate: dayjs().subtract(18, 'year').toDate(),
    validate: [required()],
  },
  { ...HEIGHT, label: 'Height', name: 'height_ft', placeHolder: '5', unit: 'ft.' },
  {
    label: 'Weight',
    type: 'text',
    name: 'weight',
    placeHolder: '100',
    unit: 'lbs.',
    keyboardType: 'numeric',
    validate: [requiredNumber],
  },
  {
    label: 'Zip Code',
    type: 'text',
    name: 'zipcode',
    placeHolder: '48604',
    keyboardType: 'number-pad',
    validate: [required()],
  },
  {
    label: 'Coverage Amount',
    type: 'select',
    name: 'coverage_amount',
    ...choices(COVERAGES.map((label) => [label, label.replace(/\D/g, '')])),
  },
  {
    label: 'Full Name',
    type: 'text',
    name: 'name',
    placeHolder: 'Jane Smith',
    autoCapitalize: 'words',
    validate: [required(FULL_NAME), fieldRule(FULL_NAME, (text) => text.includes(' '))],
  },
  {
    label: 'Type of Insurance',
    type: 'select',
    name: 'insurance_type',
    ...choices([
      ['Term Life (10-30yrs)', 'term_life'],
      ['Whole Life', 'whole_life'],
    ]),
  },
  {
    label: 'Email',
    type: 'text',
    name: 'email',
    placeHolder: 'jane@example.com',
    keyboardType: 'email-address',
    validate: [required(), fieldRule('Invalid email address', (text) => EMAIL.test(text.trim().toLowerCase()))],
  },
  {
    label: 'Annual Household Income',
    type: 'select',
    name: 'income',
    ...choices([
      ['<$50,000', '49999'],
      ['$50,000 - $75,000', '50000'],
      ['$75,001 - $120,000', '75001'],
      ['>$120,000', '120001'],
    ]),
  },
  {
    label: 'Phone',
    type: 'text',
    name: 'phone',
    placeHolder: '(999) 555-1234',
    keyboardType: 'phone-pad',
    validate: [required()],
  },
];

/** Builds the lead from a form that has passed validation. */
export function lifeInsuranceLead(form: Partial<Record<string, string>>) {
  const trimmed = Object.fromEntries(Object.entries(form).map(([name, text = '']) => [name, text.trim()]));
  const { height_ft, height_in, ...answers } = trimmed;
  // The converted keys must follow the spread to replace its texts. Feet "5" and inches "10" give
  // 12 * 5 + 10 = 70; blank inches parse to NaN and count as 0. A `dob` of "1987-09-02" becomes
  // "09/02/1987".
  return {
    ...answers,
    use_tobacco: answers.use_tobacco === 'YES',
    dob: dayjs(answers.dob).format('MM/DD/YYYY'),
    height: 12 * wholeNumber(height_ft) + (wholeNumber(height_in) || 0),
    weight: wholeNumber(answers.weight),
  };
}
