/*
 * Runs the offer pages against a simulated phone and backend, and checks the screen together with
 * the requests, log events and navigation that a press causes. Most tests use `openPage`; those
 * that must hold or break the first response call `startPhone`, set up the backend and open the
 * page afterwards. The fixture offers are told apart by id: 1 has a banner and a code, 2 has
 * neither, 4 is a product list and 5 has related offers. The expected counts depend on that data.
 */
import { act, fireEvent } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { OfferType } from '#utils/recordValues.ts';
import {
  bodiesTo,
  openCell,
  openPage,
  paramsOf,
  recordNavigation,
  requestsTo,
  responded,
  startPhone,
} from '../../../host/testing.tsx';

/**
 * The backend is addressed by method and route pattern, not by the path with its actual id.
 */
const DETAIL = 'GET /offers/:offer_id/detail';
const REDEEM = 'button_click_offer_of_the_day_third_party_redeem';
const IMPRESSION = 'page_impression_offer_of_the_day_third_party';

// The claim request fails here on purpose: the count must still rise by one per press, and the
// partner page must still open.
test('every press claims, and the browser gets the offer as it was before', async () => {
  const phone = await openPage('/offers/1/detail');
  await phone.top().findByText('🔥 1,280 OFFERS CLAIMED');
  phone.top().getByText('ENDING IN');
  phone.backend.fault('POST /offers/claim', 'offline');
  // Recording starts after the page has opened, so the list holds just the two presses.
  const navigation = recordNavigation(phone.host);
  await phone.press('Buy Now');
  await phone.press('Buy Now');
  phone.top().getByText('🔥 1,282 OFFERS CLAIMED');
  // The page does not await its claim requests, so the test has to wait for them.
  await vi.waitFor(() => expect(bodiesTo(phone, 'POST /offers/claim')).toEqual([{ offer_id: 1 }, { offer_id: 1 }]));
  // The screen already says 1,282, yet each navigation carries the count from before its own
  // press: 1280, then 1281.
  expect(navigation.map(([, url, props]) => [url, props])).toMatchObject(
    [1280, 1281].map((claims) => [
      '/offers/partner_website_view',
      { offer: { id: 1, claims }, pageSource: 'offer-detail-page' },
    ]),
  );
  // There is no `button_text` because this offer has no label of its own, and `toEqual` ignores
  // undefined keys.
  const event = { reference_id: 1, link: 'https://partners.nivo.example/1' };
  expect(paramsOf(phone, REDEEM)).toEqual([event, event]);
  expect(paramsOf(phone, IMPRESSION)).toEqual([{ reference_id: 1 }]);
  expect(phone.host.messages).toEqual([]);
});

// The response is held back so that the unmount surely comes first.
test('a page that closed before its offer arrived logs no impression', async () => {
  const phone = await startPhone();
  const release = phone.backend.hold(DETAIL);
  await phone.open('/offers/1/detail');
  // The request has to be on its way before the unmount; otherwise the test would pass without a
  // load to ignore.
  await vi.waitFor(() => expect(requestsTo(phone, DETAIL)).toHaveLength(1));
  phone.screen.unmount();
  release();
  await responded(phone);
  expect(paramsOf(phone, IMPRESSION)).toEqual([]);
});

// The presses come at 0 and 2000 ms, and the notice must be gone at 3000 ms, counted from the
// first press.
test('a second copy does not extend the notice', async () => {
  const phone = await openPage('/offers/1/detail');
  const copy = await phone.top().findByText('COPY CODE');
  // Switched on after `findByText`, which polls with real timers.
  vi.useFakeTimers();
  for (const ms of [2000, 1000]) {
    fireEvent.click(copy);
    phone.top().getByText('Copied');
    act(() => vi.advanceTimersByTime(ms));
  }
  expect(phone.top().queryByText('Copied')).toBeNull();
  expect(phone.host.clipboard).toBe('COSY30');
});

// The first offset proves the change to dark. The second goes back to exactly 25, which must count
// as unscrolled and turn the bar light again.
test('the status bar turns dark past 25 points, and is dark from the start without a banner', async () => {
  const phone = await openPage('/offers/1/detail');
  const style = () => phone.top().getByTestId('QXRNStatusBar').dataset.statusBar;
  // react-native-web gives the scroll view no role to search for, so it is found by the class that
  // makes it scroll.
  const scroller = (await phone.top().findByText('Disclosure')).closest('[class*="r-overflowY"]') as HTMLElement;
  for (const [scrollTop, expected] of [
    [30, 'dark-content'],
    [25, 'light-content'],
  ]) {
    fireEvent.scroll(scroller, { target: { scrollTop } });
    await vi.waitFor(() => expect(style()).toBe(expected));
  }
  // This offer has no banner, so the bar must be dark without any scrolling.
  await phone.open('/offers/2/detail');
  await phone.top().findByText('Click Get my box below to receive your discount');
  expect(style()).toBe('dark-content');
  expect(phone.top().queryByText('ENDING IN')).toBeNull();
});

// The second press lands on the raised count of 37 and must send nothing. The link in the
// description logs an external link, the cart logs a redeem, and neither claims the offer.
test('a product list is upvoted once, and opens its cart without a claim', async () => {
  const phone = await openPage('/offers/4/detail');
  await phone.press('36 upvotes');
  await phone.press('37 upvotes');
  await phone.press('Read the small print');
  await phone.press('Add all to cart');
  const [terms, cart] = ['https://www.nivo.example/terms', 'https://www.amazon.example/cart/ten-things'];
  expect(phone.host.opened).toEqual([terms, cart]);
  expect(paramsOf(phone, 'button_click_offer_of_the_day_third_party_external_link')).toEqual([
    { reference_id: 4, link: terms },
  ]);
  expect(paramsOf(phone, REDEEM)).toEqual([{ reference_id: 4, link: cart }]);
  expect(bodiesTo(phone, 'POST /offers/like')).toEqual([{ offer_id: 4 }]);
  expect(bodiesTo(phone, 'POST /offers/claim')).toEqual([]);
});

// After the sign-up the reloaded offer already includes the guest's upvote. If the local one were
// kept, the button would say 38. The reload must not log a second impression either.
test('the upvote of a guest who signs up is counted once, as is her visit', async () => {
  const phone = await openPage('/offers/4/detail', { account: 'guest' });
  await phone.press('36 upvotes');
  await act(async () => phone.host.signIn('member'));
  await responded(phone);
  phone.top().getByText('37 upvotes');
  expect(paramsOf(phone, IMPRESSION)).toHaveLength(1);
});

// The first card is a general offer and the second is the spin, so each branch of the card's press
// handler runs once.
test('related cards open their offer or the spin', async () => {
  const phone = await openPage('/offers/5/detail');
  const navigation = recordNavigation(phone.host);
  await phone.press('🔥 1697 offers claimed');
  await phone.press('COME BACK IN');
  expect(navigation.map(([, url]) => url)).toEqual([
    '/offers/2/detail?page_source=offer_list',
    '/offers/lucky_spin?page_source=offer_list',
  ]);
  expect(paramsOf(phone, 'button_click_offer_of_the_day_third_party')).toEqual([{ reference_id: 2 }]);
  expect(paramsOf(phone, 'button_click_offer_of_the_day_lucky_spin')).toEqual([{}]);
});

// Zero, one and three cover the waiting text, the singular and the plural.
test('the card of the spin offers what is left, also the last one', async () => {
  const phone = await openCell(async () => {
    const { OfferCard } = await import('./OfferCard.tsx');
    const offer = { id: 6, type: OfferType.LuckySpin, title: 'Spin' };
    return (
      <>
        {[0, 1, 3].map((left) => (
          <OfferCard key={left} offer={offer} remainingChances={left} />
        ))}
      </>
    );
  });
  const texts = phone.top().getAllByText(/SPIN|COME BACK/);
  expect(texts.map(({ textContent }) => textContent)).toEqual(['COME BACK IN', '1 MORE SPIN', '3 MORE SPINS']);
});

// Both faults must lead to the same error page and log no impression. They are set before the page
// opens, because they have to hit its first load.
test.each(['offline', 'empty'] as const)('a load that ends %s can be tried again', async (fault) => {
  const phone = await startPhone();
  phone.backend.fault('GET /offers/:offer_id/detail', fault);
  await phone.open('/offers/1/detail');
  await phone.top().findByText('Network Error');
  expect(paramsOf(phone, IMPRESSION)).toEqual([]);
  // Null lifts the fault, so the reload gets the real offer.
  phone.backend.fault('GET /offers/:offer_id/detail', null);
  await phone.press('Reload');
  await phone.top().findByText('COSY30');
});
