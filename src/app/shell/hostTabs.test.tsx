/*
 * Checks that pages opened by the host survive poor data and account changes. One group of tests
 * has the host report no user or puts values of the wrong type into responses, and expects the
 * page to show its text all the same. The last compares a page's text after a chain of sign-ins
 * with that of a fresh start.
 */
import { act } from '@testing-library/react';
import { expect, test } from 'vitest';
import type { AccountName } from '../../../host/modules/accounts.ts';
import { IDEAS_FEED, NEW_FEED } from '../../../host/testing/registryHome.ts';
import { responded, startPhone } from '../../../host/testing.tsx';

/** What the page shows to the last of these accounts, if it was opened for the first. Figures may still be counting. */
async function shownTo([first, ...later]: AccountName[], url: string) {
  const phone = await startPhone({ account: first });
  // Their cards are slow to render, and an empty New says so only after two seconds.
  phone.backend.fault(IDEAS_FEED, 'empty');
  phone.backend.fault(NEW_FEED, { innerRc: 1 });
  // Any key with "tutorial" in it reads as "1" and the rest as unset, whatever was stored, so each
  // run starts from the same preferences.
  Object.assign(phone.host.modules.NativePreferences ?? {}, {
    getItem: async (key: string) => (/tutorial/.test(key) ? '1' : null),
  });
  await phone.open(url, { hideCloseButton: true });
  await responded(phone);
  for (const next of later) {
    await act(async () => phone.host.signIn(next));
    await responded(phone);
  }
  // Each run of digits becomes one "#", so "9 of 120" and "10 of 120" compare as equal.
  return document.querySelector('.container')?.textContent?.replace(/\d+/g, '#');
}

test.each([
  ['/notification', 'New comment'],
  ['/community/group/14', /^The hospital bag list/],
])('%s loads although the host reports no user at all', async (url, text) => {
  const phone = await startPhone();
  phone.host.modules.AppInfo.getCurrentUser = async () => null;
  // Published after the override, so a fetch of the user that it sets off gets null.
  phone.host.publish('event_sync_finished');
  await phone.open(url);
  await phone.top().findAllByText(text);
});

test.each([
  ['/community', /"(?:subscribed|hot|interestsSections)":/g, {}, 'Browse groups by interests'],
  ['/offers/my_coupons', /"my_coupons":/g, {}, /any offers/],
  ['/baby-registry/my-registry', /"(?:question_list|purchase_with_goods_list)":/g, {}, /^BATH/i],
  ['/community', /"suggestions":/g, {}, 'Search for products to add'],
  ['/baby-registry', /"feed_items":(?=\[{"type":"PRODUCT")/g, {}, 'Network Error'],
  ['/community', /"title":(?="Hello)/g, 2026, '2026'],
  ['/community', /"content":(?="Twelve)/g, 2026, '2026'],
  ['/community', /"text":(?="Sunday)/g, 2026, '2026'],
  ['/community', /"name":(?="Feeding Friends")/g, 2026, '2026'],
  ['/baby-registry/my-registry', /"name":(?="Bath)/g, 2026, /^2026 \(/],
])('%s stays although %s holds %j in the responses', async (url, fields, value, text) => {
  const phone = await startPhone();
  // Taken before the override below, which would otherwise call itself.
  const { fetch } = phone.backend;
  phone.backend.fetch = async (input, init) => {
    const response = await fetch(input, init);
    // Puts the value in front of the real one, which moves to a key that nobody asked for:
    // "title":"Hello" becomes "title":2026,"was":"Hello". The text stays valid JSON, and status
    // and headers are kept.
    return new Response((await response.text()).replace(fields, `$&${JSON.stringify(value)},"was":`), response);
  };
  await phone.open(url);
  await responded(phone);
  await phone.top().findAllByText(text);
});

test.each(['/community', '/baby-registry', '/offers', '/notification', '/offers/my_coupons'])(
  'after another user has signed in, %s shows what a fresh start does',
  async (url) => {
    // Every call starts a phone of its own, so the two results share no store.
    const fresh = { member: await shownTo(['member'], url), other: await shownTo(['other'], url) };
    expect(await shownTo(['guest', 'member'], url)).toBe(fresh.member);
    expect(await shownTo(['member', 'guest', 'member'], url)).toBe(fresh.member);
    expect(await shownTo(['member', 'other'], url)).toBe(fresh.other);
  },
);
