/*
 * Runs the gift page on a simulated phone against a simulated back end and checks what the guest
 * sees, which requests go out and which events are published. The helpers open the page for a
 * given owner and post bridge messages from inside the web page now shown, so a message carries
 * that page's origin. The tests follow a whole purchase, the reminder for missing shipping
 * information, the filter on store links, reloading after a failure and an unknown registry.
 */
import { act, fireEvent, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { registryOf } from '../../../../backend/data/people.ts';
import { bodiesTo, type Phone, responded, startPhone } from '../../../../host/testing.tsx';

const GIFT = 'Tuck-in sleep sack';
const REMINDER = 'POST /baby_registry/gifting/send_reminder_fill_shipping_info_notification';
const SHIPPING = 'GET /baby_registry/nivo-giver/check-br-shipping-info-exists-and-prefer-share';

/**
 * Opens a debug screen first, so that one container is left when the gift page closes. `prepare`
 * runs before any navigation, so a fault set there already meets the page's first request. The
 * registry of 101 is visited from the other account, all others from the member account.
 */
async function openGiftPage(ownerId: number, query = '', prepare?: (phone: Phone) => void) {
  const phone = await startPhone({ app: 'brinet', phone: 'android', account: ownerId === 101 ? 'other' : 'member' });
  prepare?.(phone);
  await phone.open('/debug/navigation-bar');
  await phone.open(`/baby-registry/buy-gift?br_uuid=${registryOf(ownerId)}${query}`);
  return phone;
}

/**
 * Posts through the window of the page now shown, then waits for the back end to respond, so a
 * test can count requests right afterwards.
 */
async function postFromPage(phone: Phone, message: object) {
  const page = (await phone.webPage()).defaultView as unknown as {
    ReactNativeWebView: { postMessage(text: string): void };
  };
  await act(async () => page.ReactNativeWebView.postMessage(JSON.stringify(message)));
  await responded(phone);
}

test('a guest buys a gift, and her message closes the page and notifies the topic', async () => {
  const phone = await startPhone({ app: 'brinet', phone: 'android' });
  const topicId = String(phone.backend.community.topicNamed('Gift exchange').id);
  await phone.open('/debug/navigation-bar');
  // The empty `reply_id` counts as no reply, so the web address carries the topic instead.
  await phone.open(`/baby-registry/buy-gift?br_uuid=${registryOf(102)}&topic_id=${topicId}&reply_id=`);
  expect((await phone.webPage()).URL).toBe(
    `https://registry.nivo.example/ines-102?page_source=community-gift&code_name=brinet&topic_id=${topicId}`,
  );
  await phone.pressOnWebPage(GIFT);
  await phone.findOnWebPage(/^Pay/);
  fireEvent.click(phone.top().getByLabelText('Back'));
  await phone.findOnWebPage('Ines’s wishes');
  await phone.pressOnWebPage(GIFT);
  await phone.pressOnWebPage('Pay $28.00');
  await phone.pressOnWebPage('Done');

  await waitFor(() => expect(phone.host.containers).toHaveLength(1));
  expect(phone.host.published).toContainEqual({ name: 'GIFT_EXCHANGE_REPLY_CREATED', data: { topicId, replyId: '' } });
  const { br_purchases = {}, br_purchase_orders = {} } = phone.backend.community.registries.get('102') ?? {};
  const order = Object.values(br_purchase_orders).at(-1);
  // The amount is kept in millionths of a dollar: $28.00 is 28 × 1,000,000 = 28,000,000.
  expect(order).toMatchObject({ order_status: 2, total_amount: 28_000_000 });
  expect(br_purchases[order?.br_purchase_uuid ?? '']).toMatchObject({ confirm_status: 1 });
  const { BR_APIClient } = await import('#baby-registry/data/BR_APIClient.ts');
  expect(await BR_APIClient.getUserIdsByGuestUuids([order?.br_guest_uuid ?? ''])).toEqual([101]);
  // The guest goes to the checkout, back to the registry, to the checkout again and on to the
  // payment. Three impressions for these four steps show that the second visit to the checkout is
  // not logged, and the first load of the registry is not among them either.
  const impressions = phone.eventsNamed('page_impression_nivo_registry_purchase');
  expect(impressions.map(({ url }) => /checkout|pay|102\?/.exec(String(url))?.[0])).toEqual([
    'checkout',
    '102?',
    'pay',
  ]);
  expect(impressions[0]).toMatchObject({ page_type: 'br-buy-gift-page' });
  expect(bodiesTo(phone, REMINDER)).toEqual([]);
  expect(phone.backend.requests.filter(({ path }) => path.includes('my_registry'))).toEqual([]);
});

test('without shipping information the owner is reminded once, and "OK" closes the page', async () => {
  // With both ids given, only `reply_id` reaches the web address. The empty `page_source` stays
  // empty, because the default replaces only an undefined one.
  const phone = await openGiftPage(101, '&topic_id=1&reply_id=2&page_source=');
  await phone.top().findByText('This registry is missing shipping information. We will send a reminder to Maya.');
  expect((await phone.webPage()).URL).toBe(
    'https://registry.nivo.example/maya-101?page_source=&code_name=brinet&reply_id=2',
  );
  expect(bodiesTo(phone, REMINDER)).toEqual([{ guest_name: 'Ines', br_uuid: registryOf(101) }]);
  await phone.press('OK');
  await waitFor(() => expect(phone.host.containers).toHaveLength(1));
});

test('"open-link" is taken from our own pages, for links on the back end', async () => {
  const phone = await openGiftPage(102);
  const linkRequests = () => phone.backend.requests.filter(({ path }) => path.includes('affiliate_link'));
  const path = '/forum/goods/affiliate_link?goods_item_uuid=';
  await postFromPage(phone, { type: 'open-link', payload: `https://evil.example/api${path}offer-hooded-towel-5` });
  expect(linkRequests()).toHaveLength(0);
  // The link is on the back end's origin, so it is requested. The answer yields no store address,
  // so the registry stays open for the next steps.
  await postFromPage(phone, { type: 'open-link', payload: `https://osma.nivo.example/api${path}unknown` });
  await waitFor(() => expect(linkRequests()).toMatchObject([{ status: 200 }]));

  await phone.pressOnWebPage(GIFT);
  await phone.pressOnWebPage('Buy at Amazon');
  await phone.findOnWebPage('More from this store');
  // The store opens in a new web view, which has no history to go back to.
  expect(phone.top().getByLabelText('Back').getAttribute('aria-disabled')).toBe('true');
  // The path alone would pass the check of the link's host. It is dropped because the store's page
  // sends it, so the count stays at two: the unknown item and the Amazon offer.
  await postFromPage(phone, { type: 'open-link', payload: `${path}offer-hooded-towel-5` });
  expect(linkRequests()).toHaveLength(2);
});

// The two endpoints are called one after the other in the same load, so a failure of either must
// leave a way to run the whole load again.
test.each([
  ['POST /br/lurker/br_list', 'Failed to load baby registry'],
  [SHIPPING, 'Network Error'],
])('after a failure of %s the page can be loaded again', async (endpoint, text) => {
  const phone = await openGiftPage(102, '', ({ backend }) => backend.fault(endpoint, 'offline'));
  await phone.screen.findByText(text);
  phone.backend.fault(endpoint, null);
  await phone.press('Reload');
  await phone.findOnWebPage(GIFT);
});

// Without a card the load ends before the shipping check, which is the step that could lead to a
// reminder.
test('an unknown registry is named as such, and nobody is reminded', async () => {
  const phone = await openGiftPage(999);
  await phone.top().findByText('This registry could not be found.');
  expect(bodiesTo(phone, REMINDER)).toEqual([]);
});
