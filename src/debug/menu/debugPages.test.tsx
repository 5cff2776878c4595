/*
 * Drives the debug pages and the once-per-user popup through a simulated phone. A test opens a
 * page, presses rows by their visible text, and then reads the host's clipboard, messages and
 * containers, the Redux store, or the request bodies that reached the back end. State that a page
 * must find when it opens is prepared in the callback given to `pushPage`.
 */
import { act, fireEvent } from '@testing-library/react';
import { createRef } from 'react';
import { expect, test, vi } from 'vitest';
import type { PopupHandle } from '#common/DropInPopup.tsx';
import { bodiesTo, openCell, openPage, pushPage, responded, typeInto } from '../../../host/testing.tsx';
import type { OncePerUserPopupData } from './OncePerUserPopup.tsx';

const METHODS = '/community/__debug__';

// The three community routes end on "Page not found" in a production build, while the tutorial
// page under `/debug` still opens in the same build.
test.each(['/community/debug', METHODS, '/community/share_br_promo'])('a production build has no %s', async (url) => {
  const phone = await openPage(url, { build: 'production' });
  phone.top().getByText('Page not found');
  await phone.open('/debug/br-tutorial');
  await phone.top().findByText('Reset tutorial tooltip: share - (false)');
});

test('the menu copies a value but not its label, and opens a typed address unchecked', async () => {
  const phone = await openPage('/community/debug');
  await phone.press('Package Version:');
  // The first press hits the label and must leave the clipboard alone; the second hits the value
  // next to it.
  expect(phone.host.clipboard).toBe('');
  await phone.press('development build');
  expect([phone.host.clipboard, phone.host.messages]).toEqual(['development build', ['Copied!']]);

  typeInto(phone.top().getByPlaceholderText('deep link url'), '/community/share_br_promo');
  await phone.press('OPEN');
  const { reduxStore } = await import('#app/store.ts');
  const { updateShareBrPromoTs } = await import('#baby-registry/data/shareBrPromo.ts');
  // A non-zero time is stored first, so that the row's text proves that it follows the store: it
  // reads 7 before the press and 0 after it. `void` drops the dispatch result, so `act` gets a
  // plain synchronous callback.
  act(() => void reduxStore.dispatch(updateShareBrPromoTs({ lastShownTs: 7 })));
  await phone.press('Reset lastShownTime: 7');
  phone.top().getByText('Reset lastShownTime: 0');
});

test('of all debug methods one throws, and four end on "Page not found"', async () => {
  const phone = await openPage(METHODS);
  const { debugMethods } = await import('./debugMethods.ts');
  // `getByText` throws unless exactly one element matches, so this line also checks that each
  // method title has a single row.
  const rows = Object.keys(debugMethods).map((title) => phone.top().getByText(title));
  const throwing: number[] = [];
  const notFound: number[] = [];
  for (const [index, row] of rows.entries()) {
    // `preventDefault` keeps the expected error from being reported as uncaught. Positions count
    // from 1, so the row at index 88 is recorded as 89.
    const onError = (event: Event) => {
      event.preventDefault();
      throwing.push(index + 1);
    };
    // The listener lives for one row only, so an error is charged to the row that was just
    // clicked.
    window.addEventListener('error', onError);
    await act(async () => row.click());
    await responded(phone);
    window.removeEventListener('error', onError);
    if (phone.top().queryByText('Page not found')) notFound.push(index + 1);
    // Closes whatever the row opened until one container is left. Otherwise a "Page not found"
    // from this row would be counted again for the next ones.
    while (phone.host.containers.length > 1) act(() => phone.host.close());
  }
  // The numbers are positions in the key order of `debugMethods`, so adding, removing or moving a
  // method shifts them.
  expect({ rows: rows.length, throwing, notFound }).toEqual({ rows: 94, throwing: [89], notFound: [37, 41, 55, 83] });
});

test('the recommendation onboarding is reset only once the back end has dropped the interests', async () => {
  const endpoint = 'POST /forum/prod_recomm/user_update_interest_tags';
  const phone = await openPage(METHODS);
  const { reduxStore } = await import('#app/store.ts');
  const { showOnboarding } = await import('#app/slices/coupons.ts');
  // The flag has to be true beforehand, or finding it false at the end would prove nothing.
  act(() => void reduxStore.dispatch(showOnboarding(true)));
  const shown = () => reduxStore.getState().coupons.haveShowedOnboarding;

  // With this fault the reply counts as a failure: the flag stays true and no message appears.
  phone.backend.fault(endpoint, { innerRc: 1 });
  await phone.press('Reset Recommendation Onboarding');
  await responded(phone);
  expect([shown(), phone.host.messages]).toEqual([true, []]);

  phone.backend.fault(endpoint, null);
  await phone.press('Reset Recommendation Onboarding');
  // Polls because the flag and the message change only after the reply has arrived.
  await expect.poll(() => [shown(), phone.host.messages]).toEqual([false, ['operate successfully']]);
  expect(bodiesTo(phone, endpoint).at(-1)).toEqual({ tag_uuids: [] });
});

test('a tutorial row shows its flag, and resets only that one', async () => {
  const phone = await pushPage('/debug/br-tutorial', {}, async () => {
    const { NativeStoragePrefs } = await import('#native-modules/NativeStoragePrefs.ts');
    // Two flags are set, so that resetting one can be seen to spare the other. The key `address`
    // appears on the page as "shipping address".
    for (const key of ['share', 'address']) await new NativeStoragePrefs().setTutorialDisplayed(key, true);
  });
  await phone.press('Reset tutorial tooltip: share - (true)');
  await phone.top().findByText('Reset tutorial tooltip: share - (false)');
  await phone.open('/debug/br-tutorial');
  await phone.top().findByText('Reset tutorial tooltip: shipping address - (true)');
  phone.top().getByText('Reset tutorial tooltip: share - (false)');
});

test('the filter ignores case and blanks, and is there at the next visit', async () => {
  const phone = await openPage(METHODS);
  typeInto(phone.top().getByPlaceholderText('Search debug methods'), ' reset ');
  await phone.open(METHODS);
  await phone.top().findByDisplayValue('reset');
  expect(phone.top().getAllByText(/Reset/)).toHaveLength(3);
  expect(phone.top().queryByText('Lucky Spin')).toBeNull();
});

test('a stored filter that arrives late does not replace typed text', async () => {
  // A promise executor runs synchronously, so `deliver` is already the real resolver before the
  // page opens.
  let deliver = (_text: string) => {};
  const stored = new Promise<string>((resolve) => {
    deliver = resolve;
  });
  const phone = await pushPage(METHODS, {}, async () => {
    const { default: storage } = await import('@react-native-async-storage/async-storage');
    // Every `getItem` call gets the same pending promise, so the stored filter cannot arrive until
    // the test calls `deliver`, after the typing.
    vi.spyOn(storage, 'getItem').mockReturnValue(stored);
  });
  typeInto(phone.top().getByPlaceholderText('Search debug methods'), 'offer');
  await act(async () => deliver('reset'));
  phone.top().getByDisplayValue('offer');
});

test('a once-per-user popup stays on its buttons, and marks its id on closing even with alwaysShow', async () => {
  const popup = createRef<PopupHandle<OncePerUserPopupData>>();
  const phone = await openCell(async () => {
    const { OncePerUserPopup } = await import('./OncePerUserPopup.tsx');
    return <OncePerUserPopup ref={popup} />;
  });
  const data = { id: 'news', title: 'News', ctaButtonNeg: true, closeButton: true, handleNegativeCta: vi.fn() };
  await act(async () => popup.current?.show({ ...data, alwaysShow: true, content: 'Grey and **dark**' }));
  // The bold run is an element of its own, so the two colours can be read separately: 153 is hex
  // 99 and 51 is hex 33.
  const colors = ['Grey and', 'dark'].map((run) => getComputedStyle(phone.top().getByText(run)).color);
  expect(colors).toEqual(['rgb(153, 153, 153)', 'rgb(51, 51, 51)']);
  await phone.press('I’ll come back later.');
  expect(data.handleNegativeCta).toHaveBeenCalledOnce();
  // The popup is still open after the negative button, which is why its close button can be
  // clicked here.
  fireEvent.click(phone.top().getByLabelText('Close'));
  await expect.poll(() => localStorage.getItem('kPopUpShownForUser-101-news')).toBe('shown');
  // This call lacks `alwaysShow`, so the mark left by the first closing now keeps the popup away.
  await act(async () => popup.current?.show(data));
  expect(phone.top().queryByText('News')).toBeNull();
});
