/*
 * Runs the lucky spin page on a simulated phone and backend, and checks what it stores, logs,
 * requests and shows. Most cases go through openGame, which loads the page in real time and then
 * switches to fake timers, so that advance can test the exact millisecond of an event. Backend
 * faults are set before the request they should affect.
 */
import { fireEvent } from '@testing-library/react';
import dayjs from 'dayjs';
import { expect, test, vi } from 'vitest';
import { advance, bodiesTo, fakeTimers, openPage, paramsOf, startPhone } from '../../../host/testing.tsx';

/**
 * The request of a draw, the event logged when its result is shown, and the label of the result's
 * button.
 */
const SPIN = 'POST /offers/lucky_spin';
const WON = 'page_impression_lucky_spin_offer_get';
const USE = 'Use this offer now';

/** Animations end at once in these tests, so only the page's own waits take time. */
async function openGame() {
  // The message comes with the configuration. It has to be awaited before the timers are faked,
  // because findByText polls with timers of its own.
  const phone = await openPage('/offers/lucky_spin');
  await phone.top().findByText('Priya won free shipping');
  const { reduxStore } = await import('#app/store.ts');
  fakeTimers();
  const start = async () => {
    fireEvent.click(phone.top().getByLabelText('Start'));
    // Lets the work that is already due run, without moving the clock.
    await advance(0);
  };
  // Reads the state on each call, because a saved snapshot would not show later changes.
  const stored = () => reduxStore.getState().coupons;
  return { ...phone, start, stored, click: (text: string) => fireEvent.click(phone.top().getByText(text)) };
}

// A page source in the query replaces the launch prop, but an empty one does not. With neither,
// the event carries no parameter.
test.each([
  ['?page_source=push', { page_source: 'home' }, { page_source: 'push' }],
  ['?page_source=', { page_source: 'home' }, { page_source: 'home' }],
  ['', {}, {}],
])('the query "%s" with the launch props %o logs %o', async (query, props, event) => {
  const phone = await openPage(`/offers/lucky_spin${query}`, { props });
  await vi.waitFor(() => expect(paramsOf(phone, 'page_impression_lucky_spin')).toEqual([event]));
});

// The second press falls into the running spin, so one request goes out. The result appears at
// 5000 ms and not at 4999.
test('two presses draw once, for five seconds; the coupon costs a chance and leads to my offers', async () => {
  const game = await openGame();
  await game.start();
  await game.start();
  await advance(4999);
  expect(paramsOf(game, WON)).toEqual([]);
  await advance(1);
  const { id, coupon_id, end_time } = game.stored().coupons[0] ?? {};
  // The event names differ from the stored ones: the record's id is logged as coupon_id, and its
  // coupon_id as reference_id.
  const coupon = { coupon_id: id, reference_id: coupon_id, end_time };
  expect(paramsOf(game, WON)).toEqual([coupon]);
  // The count still reads 3 when the win is logged and drops to 2 within the next 300 ms.
  expect(game.stored().remainingChances).toBe(3);
  await advance(300);
  expect(game.stored().remainingChances).toBe(2);
  game.click(USE);
  expect(game.host.containers.at(-1)).toMatchObject({
    url: '/offers/my_coupons',
    launchProps: { pageSource: 'offer-lucky-spin-page' },
  });
  expect(paramsOf(game, 'button_click_lucky_spin_use_offer_now')).toEqual([{ ...coupon, button_text: `${USE}!` }]);
  expect(bodiesTo(game, SPIN)).toHaveLength(1);
});

test('a slow response ends the spin at the next whole second', async () => {
  const game = await openGame();
  // The answer comes at 7.4 s, past the minimum of five seconds, so the spin goes on to 8 s.
  game.backend.fault(SPIN, { delay: 7400 });
  await game.start();
  await advance(7999);
  expect(paramsOf(game, WON)).toEqual([]);
  await advance(1);
  expect(paramsOf(game, WON)).toHaveLength(1);
});

// Four draws take the three chances: the first leaves 2, the second wins a free second chance, the
// retry leaves 1 and the last leaves 0.
test('a second chance is free and draws again; the last chance starts the countdown to midnight', async () => {
  const game = await openGame();
  const draw = async () => {
    await game.start();
    // Five seconds of spin, then the 300 ms after which the chance is taken.
    await advance(5300);
  };
  await draw();
  await game.pressBack();
  await draw();
  expect(game.stored().remainingChances).toBe(2);
  game.click('Try again');
  // One millisecond before the popup's retry pause ends, the requests are still two. The 5301 ms
  // below are the missing one plus a full draw.
  await advance(299);
  expect(bodiesTo(game, SPIN)).toHaveLength(2);
  await advance(5301);
  await game.pressBack();
  await draw();
  // The end of the day in whole seconds is 23:59:59, so one more second gives midnight.
  expect(game.stored()).toMatchObject({ remainingChances: 0, nextSpinTime: dayjs().endOf('day').unix() + 1 });
  game.top().getByText('COME BACK IN');
  expect(game.top().queryByLabelText('Start')).toBeNull();
  // Three presses for four draws, because the retry does not count as a press on the start button.
  expect(paramsOf(game, 'button_click_lucky_spin_start')).toEqual(Array(3).fill({ button_text: 'Start' }));
});

test.each([{ status: 500 }, 'empty'] as const)('a draw that ends in %o costs nothing', async (fault) => {
  const game = await openGame();
  game.backend.fault(SPIN, fault);
  await game.start();
  await advance(100);
  expect(game.host.messages).toEqual(['An error occurred. Please wait a few moments and try again.']);
  expect(game.top().getByLabelText('Start').hasAttribute('aria-disabled')).toBe(false);
  // Waits well past a normal spin, to show that no result turns up late.
  await advance(10_000);
  expect([game.stored().remainingChances, paramsOf(game, WON)]).toEqual([3, []]);
});

test("without its configuration the game offers a start, and a refusal shows the service's text", async () => {
  const phone = await startPhone();
  // The fault must be in place before the page opens, since the page requests its configuration on
  // mounting. That is why this test does not use openGame.
  phone.backend.fault('GET /offers/lucky_spin_config', { status: 500 });
  await phone.open('/offers/lucky_spin');
  const start = await phone.top().findByLabelText('Start');
  const { luckySpin } = await import('#api/DorxAPIClient.ts');
  // The empty loop is intended: it draws directly from the service until no reward comes back, so
  // that the press below is refused.
  while ((await luckySpin()).reward);
  fireEvent.click(start);
  await vi.waitFor(() => expect(phone.host.messages).toEqual(['Come back tomorrow for another try!']));
});

test('a coupon won after leaving is stored, and nothing else happens', async () => {
  const game = await openGame();
  game.backend.fault(SPIN, { delay: 2000 });
  await game.start();
  // The page goes away while the answer is still two seconds off. The coupon must reach the store,
  // but with no event and no message.
  game.screen.unmount();
  await advance(20_000);
  expect(game.stored().coupons).toHaveLength(5);
  expect([paramsOf(game, WON), game.host.messages]).toEqual([[], []]);
});
