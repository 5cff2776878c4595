/*
 * Opens the partner page on a simulated phone and presses its buttons to check web history,
 * sharing, opening outside and copying the coupon. What was opened or copied is read from the
 * phone's host.
 */
import { fireEvent } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { openPage, pause } from '../../../host/testing.tsx';

const PAGE = '/offers/partner_website_view';
const target_url = 'https://partners.nivo.example/1';

// The frame is moved to a second page before sharing, so a button that used the current page's
// address would fail here.
test.each(['ios', 'android'] as const)("on %s, share and browser keep the offer's address", async (system) => {
  const props = { offer: { id: 1, target_url, coupon_code: 'COSY30' } };
  const phone = await openPage(PAGE, { phone: system, props });
  const button = (label: string) => phone.top().getByLabelText(label);
  const disabled = () => ['Previous page', 'Next page'].map((label) => button(label).hasAttribute('aria-disabled'));
  expect(disabled()).toEqual([true, true]);
  await phone.pressOnWebPage('How we deliver');
  await vi.waitFor(() => expect(disabled()).toEqual([false, true]));
  fireEvent.click(button('Share'));
  fireEvent.click(button('Open in browser'));
  await vi.waitFor(() => expect(phone.host.opened).toEqual([`Share: ${target_url}`, target_url]));
  fireEvent.click(button('Previous page'));
  await vi.waitFor(() => expect(disabled()).toEqual([true, false]));
  await phone.press('Get discount with coupon code');
  phone.top().getByText('Copied');
  expect(phone.host.clipboard).toBe('COSY30');
});

// Without an offer both buttons stop at the missing address. For the file address the pressed
// button is the one that asks canOpenURL first.
test.each([
  { offer: undefined, labels: ['Share', 'Open in browser'] },
  { offer: { id: 1, target_url: 'file:///etc/hosts' }, labels: ['Open in browser'] },
])('nothing opens for the offer $offer', async ({ offer, labels }) => {
  const phone = await openPage(PAGE, { props: { offer } });
  for (const label of labels) fireEvent.click(await phone.top().findByLabelText(label));
  // Opening waits for a promise, so the check needs a turn of the event loop; without it, the list
  // would be empty too early to prove anything.
  await pause(0);
  expect(phone.host.opened).toEqual([]);
  expect(phone.top().queryByTitle('Web page')).toBeNull();
});
