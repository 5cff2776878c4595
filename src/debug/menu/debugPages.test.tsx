import { act, fireEvent } from '@testing-library/react';
import { createRef } from 'react';
import { expect, test, vi } from 'vitest';
import type { PopupHandle } from '#common/DropInPopup.tsx';
import { openCell, openPage, pushPage, recordNavigation, responded } from '../../../host/testing.tsx';
import type { OncePerUserPopupData } from './OncePerUserPopup.tsx';

const METHODS = '/community/__debug__';

test.each(['/community/debug', METHODS, '/community/share_br_promo'])('a production build has no %s', async (url) => {
  const phone = await openPage(url, { build: 'production' });
  phone.top().getByText('Page not found');
  await phone.open('/debug/br-tutorial');
  await phone.top().findByText('Reset tutorial tooltip: share - (false)');
});

test('the menu copies a value but not its label, and opens a typed address unchecked', async () => {
  const phone = await openPage('/community/debug');
  await phone.press('Package Version:');
  expect(phone.host.clipboard).toBe('');
  await phone.press('development build');
  expect([phone.host.clipboard, phone.host.messages]).toEqual(['development build', ['Copied!']]);

  fireEvent.change(phone.top().getByPlaceholderText('deep link url'), {
    target: { value: '/community/share_br_promo' },
  });
  await phone.press('OPEN');
  const { reduxStore } = await import('#app/store.ts');
  const { updateShareBrPromoTs } = await import('#baby-registry/data/shareBrPromo.ts');
  act(() => void reduxStore.dispatch(updateShareBrPromoTs({ lastShownTs: 7 })));
  await phone.press('Reset lastShownTime: 7');
  phone.top().getByText('Reset lastShownTime: 0');
});

test('of all debug methods one throws, and four open an address without a page', async () => {
  const phone = await openPage(METHODS);
  const [{ debugMethods }, { allRouters }, { matchParams }] = await Promise.all([
    import('./debugMethods.ts'),
    import('#app/routes.ts'),
    import('#utils/url.ts'),
  ]);
  const calls = recordNavigation(phone.host);
  const rows = Object.keys(debugMethods).map((title) => phone.top().getByText(title));
  const throwing: number[] = [];
  const notFound: number[] = [];
  for (const [index, row] of rows.entries()) {
    const onError = (event: Event) => {
      event.preventDefault();
      throwing.push(index + 1);
    };
    window.addEventListener('error', onError);
    await act(async () => row.click());
    window.removeEventListener('error', onError);
    const path = String(calls.splice(0)[0]?.[1] ?? '').split('?')[0];
    if (path && !allRouters().some((route) => matchParams(path, route.path))) notFound.push(index + 1);
  }
  await responded(phone);
  expect({ rows: rows.length, throwing, notFound }).toEqual({ rows: 94, throwing: [89], notFound: [37, 41, 55, 83] });
});

test('the filter ignores case and blanks, and is there at the next visit', async () => {
  const phone = await openPage(METHODS);
  fireEvent.change(phone.top().getByPlaceholderText('Search debug methods'), { target: { value: ' reset ' } });
  await phone.open(METHODS);
  await phone.top().findByDisplayValue('reset');
  expect(phone.top().getAllByText(/Reset/)).toHaveLength(3);
  expect(phone.top().queryByText('Lucky Spin')).toBeNull();
});

test('a stored filter that arrives late does not replace typed text', async () => {
  let deliver = (_text: string) => {};
  const stored = new Promise<string>((resolve) => {
    deliver = resolve;
  });
  const phone = await pushPage(METHODS, {}, async () => {
    const { default: storage } = await import('@react-native-async-storage/async-storage');
    vi.spyOn(storage, 'getItem').mockReturnValue(stored);
  });
  fireEvent.change(phone.top().getByPlaceholderText('Search debug methods'), { target: { value: 'offer' } });
  await act(async () => deliver('reset'));
  phone.top().getByDisplayValue('offer');
});

test('a failed first load of the chat demo can be reloaded', async () => {
  const phone = await pushPage('/debug/chat-v2', {}, ({ host }) => {
    vi.spyOn(host.modules.ForumBridge, 'getChatV2Relations').mockRejectedValueOnce(new Error('offline'));
  });
  await phone.top().findByText('Network Error');
  await phone.press('Reload');
  await phone.top().findByText(/"sender": "Odile"/);
});

test('a once-per-user popup stays on its buttons, and marks its id on closing even with alwaysShow', async () => {
  const popup = createRef<PopupHandle<OncePerUserPopupData>>();
  const phone = await openCell(async () => {
    const { OncePerUserPopup } = await import('./OncePerUserPopup.tsx');
    return <OncePerUserPopup ref={popup} />;
  });
  const data = { id: 'news', title: 'News', ctaButtonNeg: true, closeButton: true, handleNegativeCta: vi.fn() };
  await act(async () => popup.current?.show({ ...data, alwaysShow: true }));
  await phone.press('I’ll come back later.');
  expect(data.handleNegativeCta).toHaveBeenCalledOnce();
  fireEvent.click(phone.top().getByLabelText('Close'));
  await expect.poll(() => localStorage.getItem('kPopUpShownForUser-101-news')).toBe('shown');
  await act(async () => popup.current?.show(data));
  expect(phone.top().queryByText('News')).toBeNull();
});
