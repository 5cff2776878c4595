/*
 * Checks where a store page's link leads in the app's web view on both systems: web addresses load
 * in place, mail, phone and message links may open their apps, and others go nowhere. Each test
 * opens the page, rewrites its only link, and then presses it or navigates as a script would.
 * `host.opened` collects the addresses that were handed to other apps.
 */
import { act, fireEvent, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { openPage, type Phone } from '../../../host/testing.tsx';

const STORE = 'https://www.target.example/hooded-towel';

/** Opens a store's page, whose only link then has these attributes. */
async function openStore(system: 'ios' | 'android', link: Record<string, string>) {
  const phone = await openPage('/baby-registry/web-view', { phone: system, props: { targetUrl: STORE } });
  await phone.top().findByText('target.example');
  const anchor = (await phone.findOnWebPage('More from this store')) as HTMLAnchorElement;
  for (const [name, value] of Object.entries(link)) anchor.setAttribute(name, value);
  return phone;
}

const pressLink = (phone: Phone) => phone.pressOnWebPage('More from this store');

/** As a script of the page does it, without a press. */
async function goTo(phone: Phone, url: string) {
  const page = (await phone.webPage()).defaultView as unknown as { __scope: { location: string } };
  await act(async () => {
    page.__scope.location = url;
  });
}

test.each([
  ['ios', null],
  ['android', 'target.example'],
] as const)('on %s a page never stands under the address of one that has not arrived', async (system, host) => {
  const phone = await openStore(system, { href: 'https://www.amazon.example/s' });
  // Holds back the answer, so that the time between the press and the arrival can be examined.
  const release = phone.backend.hold('GET /s');
  await pressLink(phone);
  // While the old page still stands, iOS shows no address and Android the old one; neither shows
  // the new one yet.
  await waitFor(() => expect(phone.top().queryByText(/\.example$/)?.textContent ?? null).toBe(host));
  await phone.findOnWebPage('More from this store');
  release();
  await phone.top().findByText('amazon.example');
  await phone.findOnWebPage('Everything for your baby');
});

/**
 * Refused even when pressed, unlike the contacts below.
 */
const OTHER_APPS = ['intent://a#Intent;end', 'market://details?id=a', 'nivo://community/debug', 'file:///a', 'data:,a'];
const CONTACTS = ['mailto:a@b.example', 'tel:911', 'sms:911?body=hi'];

// Android does not report whether a link was pressed, so contact links open there even from a
// script; iOS requires a click.
test.each([
  ['ios', []],
  ['android', CONTACTS],
] as const)('on %s a page opens no other app by itself', async (system, opened) => {
  const phone = await openStore(system, {});
  for (const url of [...OTHER_APPS, ...CONTACTS]) await goTo(phone, url);
  expect(phone.host.opened).toEqual(opened);
  phone.top().getByText('target.example');
});

test.each(['ios', 'android'] as const)(
  'on %s a pressed link may write or call, in a new window too',
  async (system) => {
    for (const target of ['', '_blank']) {
      const phone = await openStore(system, { target });
      const link = await phone.findOnWebPage('More from this store');
      // A refused or handed-over address leaves the page where it is, so the same link serves for
      // the whole list.
      for (const url of [...OTHER_APPS, ...CONTACTS]) {
        link.setAttribute('href', url);
        await act(async () => void fireEvent.click(link));
      }
      expect(phone.host.opened).toEqual(CONTACTS);
    }
  },
);

test.each(['ios', 'android'] as const)('on %s a link to a new window opens in place', async (system) => {
  const phone = await openStore(system, { target: '_blank', href: 'https://www.amazon.example/s' });
  await pressLink(phone);
  await phone.findOnWebPage('Everything for your baby');
  await phone.top().findByText('amazon.example');
  expect(phone.host.opened).toEqual([]);
  // The new address joined the history of the same web view, so "Back" leads to the store again.
  await phone.pressLabel('Back');
  await phone.findOnWebPage('More from this store');
});
