/*
 * Runs the business contact page against a simulated phone and backend, and checks what the user
 * sees, what is sent and when the page closes. Most tests start from openForm, which fills in a
 * signed-in user's form; holding a response back lets a test act while the request is still under
 * way.
 */
import { act } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import {
  advance,
  bodiesTo,
  openPage,
  paramsOf,
  recordNavigation,
  responded,
  typeInto,
} from '../../../host/testing.tsx';

const ENDPOINT = 'POST /offers/make_offer';
const SENT = 'button_click_offer_of_the_day_get_in_touch_done';

async function openForm(answers: Record<string, string> = { Product: '40 socks' }) {
  const phone = await openPage('/offers/business_contact');
  const type = (label: string, value: string) => typeInto(phone.top().getByLabelText(label), value);
  // Waits until the page shows the account's email, so that the inputs exist before anything is
  // typed.
  await phone.top().findByDisplayValue('maya@example.org');
  for (const [label, value] of Object.entries(answers)) type(label, value);
  return { ...phone, type };
}

test('hints stay until the next "Send", and nothing goes out', async () => {
  const phone = await openForm({ Email: '', Website: 'ftp://a.com' });
  const hints = () =>
    phone
      .top()
      .queryAllByText(/^\*/)
      .map((hint) => hint.textContent);
  await phone.press('Send');
  phone.type('Email', 'maya');
  // A single space is enough for the product rule, so its hint is gone after the second "Send".
  phone.type('Product', ' ');
  expect(hints()).toEqual(['*Please enter the email', '*Please enter the product name', '*Invalid website url']);
  await phone.press('Send');
  expect(hints()).toEqual(['*inValid email', '*Invalid website url']);
  expect([bodiesTo(phone, ENDPOINT), paramsOf(phone, SENT)]).toEqual([[], []]);
});

test.each([
  { leaves: false, closes: [['popOrDismiss']] },
  { leaves: true, closes: [] },
])('two presses send once; the page closes itself unless the user leaves: $leaves', async ({ leaves, closes }) => {
  const phone = await openForm();
  const navigation = recordNavigation(phone.host);
  // Keeps the first request open, so the second press comes while it is still being sent.
  const respond = phone.backend.hold(ENDPOINT);
  await phone.press('Send');
  await phone.press('Send');
  // The fake clock must be in place before the response arrives, since the page then starts its
  // two-second wait.
  vi.useFakeTimers();
  respond();
  await vi.waitFor(() => expect(phone.host.messages).toEqual(["Thank you! We'll be in touch shortly!"]));
  const info = [{ Email: 'maya@example.org', Product: '40 socks', Website: '' }];
  expect(bodiesTo(phone, ENDPOINT)).toEqual([{ info }]);
  expect(paramsOf(phone, SENT)).toEqual([{ button_text: 'Send' }]);
  expect(navigation).toEqual([]);
  // Leaving during the wait must cancel the closing, or it would hit whichever page is open by
  // then.
  if (leaves) phone.screen.unmount();
  await advance(2000);
  expect(navigation).toEqual(closes);
});

test('a guest who signs up while the form is being sent keeps her text, sees no error and can send again', async () => {
  const phone = await openPage('/offers/business_contact', { account: 'guest' });
  typeInto(phone.top().getByLabelText('Email'), 'maya@shop.com');
  typeInto(phone.top().getByLabelText('Product'), '40 socks');
  const respond = phone.backend.hold(ENDPOINT, { once: true });
  await phone.press('Send');
  await act(async () => phone.host.signIn('member'));
  respond();
  await responded(phone);
  // Neither the error nor the thank-you may appear for the request that was sent as a guest.
  expect(phone.host.messages).toEqual([]);
  phone.top().getByDisplayValue('40 socks');
  await phone.press('Send');
  await vi.waitFor(() => expect(bodiesTo(phone, ENDPOINT)).toHaveLength(2));
});

// One fault is an HTTP status, the other an error code inside the response. Both lead to the
// page's fixed text; the backend's "No" is not shown.
test.each([{ status: 500 }, { innerRc: 1, message: 'No' }])(
  'a request that ends in %o keeps the form',
  async (fault) => {
    const phone = await openForm();
    phone.backend.fault(ENDPOINT, fault);
    await phone.press('Send');
    await vi.waitFor(() =>
      expect(phone.host.messages).toEqual(['Sorry~ Something went wrong, please try again later.']),
    );
    phone.top().getByDisplayValue('40 socks');
  },
);
