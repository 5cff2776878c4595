/*
 * Runs the quote form against a simulated phone and backend, from an empty form to a sent lead.
 * The tests compare the posted bodies and the messages shown, so they cover the checks, the
 * conversion of the typed texts and the handling of failures together. The last two tests call the
 * field rules and the conversion directly, with no form on screen.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { bodiesTo, openCell, openPage, type Phone, responded, typeInto } from '../../../host/testing.tsx';
import { lifeInsuranceLead, QUOTE_FIELDS } from './quote-form/quoteFields.ts';

const SUBMIT = 'POST /offers/ca_form';
const FAILED = 'Failed to submit, please try again later.';

const openForm = (vertical = 'life-insurance') =>
  openCell(async () => {
    // Importing here loads the form when openCell runs the callback, not when the test file is
    // loaded.
    const { ConsumersAdvocateForm } = await import('./ConsumersAdvocateForm.tsx');
    return <ConsumersAdvocateForm vertical={vertical} />;
  });

/**
 * The texts are untidy on purpose, with outer spaces, capitals and a decimal weight, so that the
 * conversion shows in the lead. An entry in changes replaces the text with the same label. The
 * date field is looked up after the press on Birthday, and Confirm ends the choice.
 */
async function fill(phone: Phone, changes = {}) {
  const texts = {
    Height: '5',
    Inches: '10',
    Weight: '140.8',
    'Zip Code': '48604',
    'Full Name': ' Maya Reed ',
    Email: 'MAYA@Mail.example ',
    Phone: '(555) 123',
    ...changes,
  };
  for (const [label, value] of Object.entries(texts)) typeInto(screen.getByLabelText(label), value);
  fireEvent.click(screen.getByLabelText('Birthday'));
  typeInto(screen.getByLabelText('Date'), '1987-09-02');
  fireEvent.click(screen.getByText('Confirm'));
  await phone.press('YES');
}

test('another vertical has no form', async () => {
  await openForm('car-insurance');
  expect(screen.queryByText('View Rates')).toBeNull();
});

test('an empty form marks its required fields and sends nothing', async () => {
  const phone = await openForm();
  await phone.press('View Rates');
  // The full name has a message of its own, so it is not among the six.
  expect(screen.getAllByText('This field is required!')).toHaveLength(6);
  screen.getByText('Please enter your full name');
  expect(bodiesTo(phone, SUBMIT)).toEqual([]);
});

test('sends one converted lead, and thanks the user', async () => {
  const phone = await openForm();
  await fill(phone);
  await phone.press('$25,000');
  await phone.press('$1,500,000');
  // Holding back the answer makes the second press fall while the first request is still running;
  // a form that sent twice would leave two bodies in the check below.
  const release = phone.backend.hold(SUBMIT);
  await phone.press('View Rates');
  await phone.press('View Rates');
  release();
  await screen.findByText('Thank You!');
  expect(phone.host.messages).toEqual(["Thank You! We'll be in touch"]);
  expect(screen.queryByText(/express written consent/)).toBeNull();
  // Height is 5 * 12 + 10 = 70 inches. Weight 140.8 is cut to 140, not rounded to 141. The date
  // turns from year first to month first, and the email loses its outer space but keeps its
  // capitals. Gender, health and income are sent although the test never touches them.
  const lead_data = {
    gender: 'f',
    use_tobacco: true,
    health: 'excellent',
    dob: '09/02/1987',
    height: 70,
    weight: 140,
    zipcode: '48604',
    coverage_amount: '1500000',
    name: 'Maya Reed',
    insurance_type: 'term_life',
    email: 'MAYA@Mail.example',
    income: '49999',
    phone: '(555) 123',
  };
  expect(bodiesTo(phone, SUBMIT)).toEqual([{ vertical: 'life-insurance', lead_data }]);
});

// The message about the zip code reaches the user, whereas the other two failures end in the
// general text, so 'Database is down' is not shown.
test.each([
  [null, 'Please check your zip code.'],
  [{ innerRc: 1 }, FAILED],
  [{ rc: 1, message: 'Database is down' }, FAILED],
])('keeps the filled form after a failure (%j)', async (fault, message) => {
  const phone = await openForm();
  phone.backend.fault(SUBMIT, fault);
  await fill(phone, { 'Zip Code': '12' });
  await phone.press('View Rates');
  await waitFor(() => expect(phone.host.messages).toEqual([message]));
  // The typed weight proves that the form was kept, and the missing Loading label that the mask
  // has gone.
  screen.getByDisplayValue('140.8');
  expect(screen.queryByLabelText('Loading')).toBeNull();
});

test.each(['/offers/5/detail', '/community/topic/5036'])(
  'a guest who signs up over %s keeps what she has filled in',
  async (url) => {
    const phone = await openPage(url, { account: 'guest' });
    typeInto(await phone.top().findByLabelText('Weight'), '140');
    // The weight is typed as a guest and looked up once the sign-in has been answered; a form
    // mounted anew by the change of account would have lost it.
    await act(async () => phone.host.signIn('member'));
    await responded(phone);
    phone.top().getByDisplayValue('140');
  },
);

// An expected undefined means that the text passes. The last address has about 20,000 characters,
// so an email pattern that backtracks heavily would stall here.
test.each([
  ['height_ft', 'tall', 'This field is required!'],
  ['weight', '.', 'This field is required!'],
  ['name', 'Maya', 'Please enter your full name'],
  ['email', '"a b"@[10.0.0.1]', undefined],
  ['email', 'a..b@mail.com', 'Invalid email address'],
  ['email', `${'a.'.repeat(5000)}a@${'b-'.repeat(5000)}!`, 'Invalid email address'],
])('rule %#: %s', (name, text, message) => {
  // The rules of a field run in order, and the first message found is the one that counts.
  const rules = QUOTE_FIELDS.find((field) => field.name === name)?.validate;
  expect(rules?.map((rule) => rule(text)).find(Boolean)).toBe(message);
});

// The inches are a lone space here, so the height is 6 * 12 + 0 = 72.
test('blank inches count as 0', () => {
  expect(lifeInsuranceLead({ height_ft: '6', height_in: ' ' }).height).toBe(72);
});
