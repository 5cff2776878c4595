/*
 * Drives the coupon page through the test phone and checks what reaches the screen, the clipboard,
 * the opened links and the event log. The first test uses the test backend's coupons; the others
 * put their own in the store and make the refresh fail, so that those stay on screen.
 */
import { fireEvent, within } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import type { CouponRecord } from '#api/DorxAPIClient.ts';
import { openPage, paramsOf, startPhone } from '../../../host/testing.tsx';

const EVENT = 'button_click_offer_of_the_day_my_offers';
/**
 * In seconds, and late in the 21st century, so the coupon is neither expired nor ending soon.
 */
const end_time = 4_000_000_000;
const tea = { id: 1, coupon_id: 9, type: 3, coupon_name: 'Tea', coupon_code: 'TEA1', end_time };

/**
 * The store is filled before the page opens, and the request must fail, or the service's list
 * would replace these coupons. Waiting for the error message ensures that the refresh has ended.
 */
async function openOffline(coupons: CouponRecord[]) {
  const phone = await startPhone();
  const { reduxStore } = await import('#app/store.ts');
  const { getCouponsSuccess } = await import('#app/slices/coupons.ts');
  await phone.open('/debug/navigation-bar');
  reduxStore.dispatch(getCouponsSuccess(coupons));
  phone.backend.fault('GET /offers/my_coupons', 'offline');
  await phone.open('/offers/my_coupons');
  await vi.waitFor(() => expect(phone.host.messages).toEqual(['Failed to get data, please check your network.']));
  // Dropping the refresh error lets the tests compare the messages of their own presses exactly.
  phone.host.messages = [];
  return { ...phone, stored: reduxStore.getState().coupons };
}

test("the service's coupons are sorted and tagged, and a spent one keeps its code hidden", async () => {
  const phone = await openPage('/offers/my_coupons');
  const cards = await phone.top().findAllByTestId('coupon');
  expect(cards.map((card) => within(card).queryByText(/^(USED|EXPIRE)/)?.textContent)).toEqual([
    'EXPIRE SOON！',
    'USED',
    undefined,
    'EXPIRED',
  ]);
  // The used and the expired card, whose code boxes are both disabled.
  for (const card of [cards[1], cards[3]] as HTMLElement[]) {
    fireEvent.click(within(card).getByText('Tap to view coupon code'));
    fireEvent.click(within(card).getByText('Copy code & open site'));
  }
  expect(paramsOf(phone, `${EVENT}_view_code`)).toEqual([]);
  // Two presses open one link, since the site button works on the used card but not on the expired
  // one.
  expect([phone.host.clipboard, phone.host.opened]).toEqual(['HELLO9', ['https://partners.nivo.example/shop']]);
});

test('a stored code is revealed and then copied; the check time is stored although the refresh failed', async () => {
  const before = Date.now();
  const phone = await openOffline([tea]);
  expect(phone.stored.couponsLastCheckTime).toBeGreaterThanOrEqual(before);
  await phone.press('Tap to view coupon code');
  // The first press reveals the code without copying it.
  expect(phone.host.clipboard).toBe('');
  await phone.press('TEA1');
  expect(phone.host.clipboard).toBe('TEA1');
  expect(phone.host.messages).toEqual(['Coupon code for Tea has been copied to your clipboard!']);
  expect(paramsOf(phone, `${EVENT}_view_code`)).toEqual([
    { coupon_id: 1, reference_id: 9, end_time, button_text: 'Tap to view code!' },
  ]);
});

test('a coupon without a code or an end opens its landing page', async () => {
  const landing_page = 'https://tea.example/';
  const phone = await openOffline([
    { ...tea, coupon_code: undefined, start_time: 5, end_time: undefined, landing_page },
  ]);
  await phone.press('Open site to redeem');
  // With no code to copy, the link opens without a success message.
  expect([phone.host.opened, phone.host.messages]).toEqual([[landing_page], []]);
  expect(phone.top().queryByText(/Valid|EXPIRE/)).toBeNull();
  expect(paramsOf(phone, `${EVENT}_open_site`)).toEqual([
    { coupon_id: 1, reference_id: 9, button_text: 'Copy code & open site!' },
  ]);
});
