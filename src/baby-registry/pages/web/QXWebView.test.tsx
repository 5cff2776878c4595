/*
 * Checks the web view from both sides of its bridge: what the app shows, and what a page's own
 * scripts can read or receive. Most of it is about which origin a page has, since the device id
 * and purchase tokens are for our own pages alone. The tests post messages as the page would and
 * record the replies with a mock `webviewCallback`. One test runs the generated script directly,
 * with a location of its choice.
 */
import { act, fireEvent, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { bodiesTo, openPage, type Phone, requestsTo, startPhone } from '../../../../host/testing.tsx';

const OWN_PAGE = 'https://wishlist.nivo.example/ines-102';
const STORE_PAGE = 'https://www.target.example/hooded-towel';
const TOKEN = 'POST /baby_registry/generate_purchase_token';
/**
 * The quote in the callback name would break a reply script that was joined together without JSON
 * encoding.
 */
const tokenRequest = {
  type: 'getPurchaseToken',
  callbackName: 'a"b',
  payload: { br_purchase_uuid: 'p', total_amount: 5 },
};

const openWebPage = (targetUrl: string) => openPage('/baby-registry/web-view', { props: { targetUrl } });

/** The page now shown, as its own scripts see it. */
async function insidePage(phone: Phone) {
  const page = (await phone.webPage()).defaultView as unknown as {
    ___nivoAppInfo___: string;
    ___nivoAppName___: string;
    ReactNativeWebView: { postMessage(text: string): void };
  };
  // The mock belongs to the window of the page shown at this moment. After a navigation this
  // helper must be called again, or replies to the new page go unrecorded.
  const webviewCallback = vi.fn();
  Object.assign(page, { webviewCallback });
  const post = (message: unknown) => act(async () => page.ReactNativeWebView.postMessage(JSON.stringify(message)));
  return { page, webviewCallback, post };
}

// The http address has the same host as our own page, but its origin differs, so the device id
// stays empty.
test.each([
  [OWN_PAGE, true],
  ['http://wishlist.nivo.example/ines-102', false],
  [STORE_PAGE, false],
])('%s learns about the app; the device id: %s', async (address, isOwn) => {
  const phone = await openWebPage(address);
  const { page } = await insidePage(phone);
  const { AppInfo } = await import('#native-modules/AppInfo.ts');
  expect(page.___nivoAppName___).toBe('osma');
  // The global is parsed first because pages receive a JSON string.
  expect(JSON.parse(page.___nivoAppInfo___)).toEqual({
    deviceId: isOwn ? AppInfo.getDeviceId() : '',
    deviceModel: AppInfo.getDeviceModel(),
    codeName: 'osma',
    appName: 'nivo',
    appVersion: AppInfo.getAppVersion(),
    packageName: 'com.kemrose.nivodev',
    bundleId: 'com.kemrose.nivodev',
    buildName: AppInfo.getBuildNumber(),
    language: AppInfo.getLanguage(),
    locale: AppInfo.getLocale(),
    timeZone: AppInfo.getTimeZone(),
  });
});

test('a page may set the title until it navigates; a title that is no text is ignored', async () => {
  const phone = await openPage(
    `/baby-registry/web-view?target_url=${encodeURIComponent(encodeURIComponent(STORE_PAGE))}`,
  );
  const { post } = await insidePage(phone);
  await phone.top().findByText('Hooded towel');
  phone.top().getByText('target.example');
  await post({ type: 'update-title', payload: 'Basket' });
  // Neither an object as the title nor a message that is null may disturb the title set before.
  await post({ type: 'update-title', payload: { a: 1 } });
  await post(null);
  phone.top().getByText('Basket');
  await phone.pressOnWebPage('More from this store');
  await phone.top().findByText('Everything for your baby');
  fireEvent.click(phone.top().getByLabelText('Back'));
  await phone.top().findByText('Hooded towel');
});

// The page still gets an answer, so its callback does not wait forever, but the back end never
// hears of the request.
test('another site’s token request gets a response without args, and nothing is requested', async () => {
  const phone = await openWebPage(STORE_PAGE);
  const { post, webviewCallback } = await insidePage(phone);
  await post(tokenRequest);
  expect(webviewCallback.mock.calls).toEqual([[{ callbackName: 'a"b' }]]);
  expect(requestsTo(phone, TOKEN)).toEqual([]);
});

test('a refused token is toasted and gets a response without args; a request without payload gets none', async () => {
  const phone = await openWebPage(OWN_PAGE);
  const { post, webviewCallback } = await insidePage(phone);
  // Without a payload the request is dropped before any reply, so the calls and bodies below
  // belong to the second message alone.
  await post({ type: 'getPurchaseToken', callbackName: 'empty' });
  await post(tokenRequest);
  await phone.screen.findByText('This purchase is no longer open.');
  expect(webviewCallback.mock.calls).toEqual([[{ callbackName: 'a"b' }]]);
  expect(bodiesTo(phone, TOKEN)).toEqual([tokenRequest.payload]);
});

test('a token does not reach a site that was opened while it was on its way', async () => {
  const phone = await openWebPage(OWN_PAGE);
  await phone.pressOnWebPage('Tuck-in sleep sack');
  // Holding the response keeps the token on its way while the page navigates to the store.
  const release = phone.backend.hold(TOKEN);
  await phone.pressOnWebPage(/^Pay/);
  await waitFor(() => expect(requestsTo(phone, TOKEN)).toHaveLength(1));
  const checkout = await phone.webPage();
  // A link added to the checkout itself makes the web view navigate as it would for a guest's
  // click.
  const link = Object.assign(checkout.createElement('a'), { href: STORE_PAGE });
  fireEvent.click(checkout.body.appendChild(link));
  await phone.findOnWebPage('More from this store');
  // Must come after the store has loaded and before the release, so that the mock sits in the
  // window that gets the reply.
  const { webviewCallback } = await insidePage(phone);
  release();
  await waitFor(() => expect(webviewCallback.mock.calls).toEqual([[{ callbackName: 'pay' }]]));
  // The back end did issue a token, so the reply without args came from the check of the page and
  // not from a failed request.
  expect(requestsTo(phone, TOKEN)[0]?.received).toContain('purchase-token');
});

// Scheme, host and port must all match. With the back end on port 5010, its host without the port
// is refused, and so is a host that merely begins with ours.
test.each([
  ['https://registry.nivo.example/a', 'secret'],
  ['http://registry.nivo.example/a', 'refused'],
  ['https://registry.nivo.example:8443/a', 'refused'],
  ['https://registry.nivo.example.evil.example/a', 'refused'],
  ['https://osma.nivo.example/a', 'refused'],
  ['https://osma.nivo.example:5010/a', 'secret'],
])('a script with a secret checks the page itself: %s', async (address, expected) => {
  const { host } = await startPhone();
  // Must be set before `ownOriginsWith` is called, since that reads the base URL on each call.
  host.modules.ForumBridge.baseURL = 'https://osma.nivo.example:5010';
  const { isOwnPage, onOwnPage, ownOriginsWith } = await import('./bridgeScripts.ts');
  // The parameter named `location` takes the place of the page's global, so the script can be run
  // against any address.
  const run = new Function('location', onOwnPage(ownOriginsWith(), 'return "secret";', 'return "refused";'));
  expect(run(new URL(address))).toBe(expected);
  // The check on the app's side must agree with the one inside the script.
  expect(isOwnPage(address, ownOriginsWith())).toBe(expected === 'secret');
});

// No frame may be rendered at all for these, not even an empty one.
test.each(['javascript:alert(1)', 'file:///etc/hosts', ''])('the address "%s" is not opened', async (address) => {
  const phone = await openWebPage(address);
  await phone.top().findByText('This link can’t be opened.');
  expect(phone.top().queryByTitle('Web page')).toBeNull();
});
