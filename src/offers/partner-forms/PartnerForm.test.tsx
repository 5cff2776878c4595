/*
 * Drives the partner forms through the real modal against a fake backend and host, then checks the
 * requests, log entries, messages and navigation they cause. `openForm` starts each case, and
 * `fillSharedInputs` enters what both partners ask for, leaving email and first name to the
 * pre-fill or to the test. The expected values are built from the same constants that the helpers
 * type in.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import dayjs from 'dayjs';
import { expect, test, vi } from 'vitest';
import {
  bodiesTo,
  openEmptyPage,
  type Phone,
  paramsOf,
  queriesTo,
  recordNavigation,
  responded,
  typeInto,
} from '../../../host/testing.tsx';

/**
 * Passed to the modal as flat props, but expected in the lead as one nested `utm_data` object.
 */
const UTM = { utm_source: 's', utm_medium: 'm', utm_campaign: 'c', utm_content: 'o', utm_term: 't' };
/**
 * `endpoint('POST', 'similac/leads')` gives `POST /baby_registry/third_party/similac/leads`, the
 * key used for faults, holds and recorded requests.
 */
const endpoint = (method: string, path: string) => `${method} /baby_registry/third_party/${path}`;
/**
 * The page impression carries exactly these parameters; the other expected entries add
 * `session_id` and their own details.
 */
const common = (log_type: string) => ({ log_type, token: 'secret', page_source: 'home', ...UTM });
/**
 * The day on which the due date calendar opens when it has no value, so the test can press it
 * without changing the month. `LAST_BIRTH_DATE` plays the same part for the birth date.
 */
const FIRST_DUE_DATE = dayjs().subtract(60, 'day');
const LAST_BIRTH_DATE = dayjs().subtract(16, 'year');

/**
 * `prepare` runs before the modal is shown, so its faults and holds are in place when the form
 * sends its first request.
 */
async function openForm(id: string, prepare?: (phone: Phone) => unknown) {
  const phone = await openEmptyPage();
  prepare?.(phone);
  const { Modal } = await import('#components/modal/Modal.tsx');
  await act(async () => Modal.showModal(phone.page, id, { token: 'secret', pageSource: 'home', ...UTM }));
  return phone;
}

const type = (placeholder: string, value: string) => typeInto(screen.getByPlaceholderText(placeholder), value);
/**
 * Several elements may carry the same label; the first one is pressed.
 */
const pressLabel = async (label: string) => fireEvent.click((await screen.findAllByLabelText(label))[0] as HTMLElement);

async function pick(label: string, name: string) {
  await pressLabel(label);
  fireEvent.click(await screen.findByText(name));
}

async function fillSharedInputs() {
  // The submit button appears once the pre-fill has succeeded or failed, so waiting for it ensures
  // that the inputs exist.
  await screen.findByText('SUBMIT');
  // The trailing space is deliberate: `SHARED_LEAD` expects it too, so the name must be sent
  // untrimmed.
  type('Last name', 'Reed ');
  type('City', 'Fresno');
  await pick('State', 'California');
  type('Zip Code', '93650');
  await pressLabel("Mom's Birth Date");
  await pressLabel(LAST_BIRTH_DATE.format('MMMM D, YYYY'));
  await pressLabel("Baby's Due Date or Birth Date");
  await pressLabel(FIRST_DUE_DATE.format('MMMM D, YYYY'));
}

/**
 * Holds values as they are sent, not as they are shown: the state is its id, and the dates are in
 * `YYYY-MM-DD` form.
 */
const SHARED_LEAD = {
  email: 'maya@example.org',
  fname: 'Maya',
  lname: 'Reed ',
  city: 'Fresno',
  state: 'CA',
  zip_code: '93650',
  dob: LAST_BIRTH_DATE.format('YYYY-MM-DD'),
  due_date: FIRST_DUE_DATE.format('YYYY-MM-DD'),
  utm_data: UTM,
  token: 'secret',
  session_id: '',
};

test('the breast-pump form sends one lead after consent, and logs each step', async () => {
  const phone = await openForm('aeroflow_form');
  await fillSharedInputs();
  // The first name was pre-filled. Typing over it twice must add no manual entry to the log
  // expected below.
  type('First name', 'May');
  type('First name', 'Maya');
  // Twelve digits are typed; the input keeps ten, shows them formatted, and the lead carries the
  // bare 5551234567.
  type('Phone', '555123456789');
  screen.getByDisplayValue('(555) 123-4567');
  await pick('Your Insurance Type', 'Golden Poppy Care');
  type('Your Insurance Member ID', 'AB_12');
  await phone.press('SUBMIT');
  expect(phone.host.messages).toEqual(['Please check agree to Terms']);

  fireEvent.click(screen.getByRole('checkbox'));
  // Holding the response keeps the form in its submitting state long enough to press the button
  // again. The single expected body shows that the second press sends nothing.
  const release = phone.backend.hold(endpoint('POST', 'aeroflow/leads'));
  await phone.press('SUBMIT');
  await phone.press('SUBMITTING');
  release();
  await screen.findByText(/You have entered the lucky draw to win/);

  expect(bodiesTo(phone, endpoint('POST', 'aeroflow/leads'))).toEqual([
    { ...SHARED_LEAD, phone: '5551234567', primary_provider: 'Golden Poppy Care', insurance_policy_num: 'AB_12' },
  ]);
  expect(queriesTo(phone, endpoint('GET', 'aeroflow/prefill_info'))).toEqual([{ token: 'secret' }]);
  expect(bodiesTo(phone, endpoint('POST', 'aeroflow/impression'))).toEqual([{ token: 'secret', page_source: 'home' }]);
  expect(phone.host.published.map(({ name }) => name)).toContain('aeroflow_form_submitted');
  const params = { ...common('aeroflow'), session_id: '' };
  expect(paramsOf(phone, 'page_impression_breast_pump')).toEqual([common('aeroflow')]);
  // Pre-filled inputs are logged first, then the others once each in the order they were filled.
  // The due date is the one entry that also carries its value.
  expect(paramsOf(phone, 'breast_pump_info_input')).toEqual([
    ...['email', 'fname'].map((target_type) => ({ ...params, type: 'pre-fill', target_type })),
    ...[
      'lname',
      'city',
      'state',
      'zip_code',
      'dob',
      'due_date',
      'phone',
      'primary_provider',
      'insurance_policy_num',
    ].map((target_type) => ({
      ...params,
      type: 'manual',
      target_type,
      ...(target_type === 'due_date' && { due_date: SHARED_LEAD.due_date }),
    })),
  ]);
  expect(paramsOf(phone, 'button_click_breast_pump')).toEqual([{ ...params, success: 1 }]);
  expect(paramsOf(phone, 'page_impression_breast_pump_congrats')).toEqual([params]);

  const calls = recordNavigation(phone.host);
  // The second press checks that closing twice navigates once.
  await phone.press('Claim the article access');
  await phone.press('Claim the article access');
  expect(calls).toHaveLength(1);
});

test('only the first failing input shows its message, and the provider follows the state', async () => {
  const phone = await openForm('aeroflow_form');
  // Email and first name are pre-filled, so the last name is the first input to fail. The later
  // empty inputs must not yet say that they are required.
  await phone.press('SUBMIT');
  expect(screen.getAllByText('Contains invalid characters. Please try again.')).toHaveLength(1);
  expect(screen.queryByText('Required')).toBeNull();
  expect(paramsOf(phone, 'button_click_breast_pump')).toEqual([
    { ...common('aeroflow'), success: 0, reason: 'lname', session_id: '' },
  ]);

  // Without a state there is no provider list to choose from, so the press asks for the state
  // instead.
  await pressLabel('Your Insurance Type');
  screen.getByText('Please select your state of residence');
  screen.getByText('Required');
  await pick('State', 'Alabama');
  expect(screen.queryByText(/^Required$|state of residence/)).toBeNull();

  await pick('Your Insurance Type', 'Gulf Coast Health');
  screen.getByDisplayValue('Gulf Coast Health');
  // Changing the state must drop a provider that was picked for the previous one.
  await pick('State', 'California');
  expect(screen.queryByDisplayValue('Gulf Coast Health')).toBeNull();
});

test('the formula form starts empty after a failed pre-fill, and can be sent again after a failed lead', async () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const leads = endpoint('POST', 'similac/leads');
  // The two faults differ in kind: the pre-fill fails with an HTTP status, the lead with an error
  // code in the response, whose message reaches the user.
  const phone = await openForm('similac_form', ({ backend }) => {
    backend.fault(endpoint('GET', 'similac/prefill_info'), { status: 500 });
    backend.fault(leads, { rc: 9, message: 'The draw is full.' });
  });
  await fillSharedInputs();
  // The lucky draw section needs `how_to` from the pre-fill, which is missing here.
  expect(screen.queryByText('HOW DO I JOIN THE LUCKY DRAW')).toBeNull();
  type('Email', SHARED_LEAD.email);
  type('First name', 'Maya');
  fireEvent.click(screen.getByRole('checkbox'));
  await phone.press('SUBMIT');
  await waitFor(() => expect(phone.host.messages).toEqual(['The draw is full.']));
  expect(paramsOf(phone, 'page_impression_breast_pump_congrats')).toEqual([]);

  // Clears the fault, so the second submit succeeds with the values still in the form.
  phone.backend.fault(leads, null);
  await phone.press('SUBMIT');
  await screen.findByText(/Welcome to Similac® Rewards!\./);
  // This form has no phone input, yet the lead still carries the key, as an empty string.
  expect(bodiesTo(phone, leads).at(-1)).toEqual({ ...SHARED_LEAD, phone: '' });
  expect(paramsOf(phone, 'page_impression_breast_pump')).toEqual([common('similac')]);
  expect(phone.host.published.map(({ name }) => name)).toContain('similac_form_submitted');
  expect(phone.backend.requests.filter(({ path }) => path.includes('aeroflow'))).toEqual([]);
  expect(screen.queryByText('Claim the article access')).toBeNull();

  const { crashReporter } = await import('#app/crashReporter.ts');
  expect(warn).toHaveBeenCalled();
  // The failed requests are reported, but neither the warnings nor the breadcrumbs may contain the
  // campaign token.
  expect(JSON.stringify([warn.mock.calls.map(String), crashReporter.scope.breadcrumbs])).not.toContain('secret');
  warn.mockRestore();
});

test('the form can be closed while it loads', async () => {
  // The hold is never released, so the form stays on its loading view, where the navigation bar
  // must already work.
  const phone = await openForm('aeroflow_form', ({ backend }) =>
    backend.hold(endpoint('GET', 'aeroflow/prefill_info')),
  );
  const calls = recordNavigation(phone.host);
  await pressLabel('Close');
  await waitFor(() => expect(calls).toHaveLength(1));
  expect(screen.queryByText('SUBMIT')).toBeNull();
});

test('a highlight in the lucky draw section opens the link of the campaign', async () => {
  const phone = await openForm('aeroflow_form');
  await responded(phone);
  // A folded section does not render its children, so the link exists only after the title is
  // pressed.
  expect(screen.queryByText('rules of the draw')).toBeNull();
  await phone.press('HOW DO I JOIN THE LUCKY DRAW');
  await phone.press('rules of the draw');
  expect(phone.host.opened).toEqual(['https://partners.nivo.example/lucky-draw']);
});
