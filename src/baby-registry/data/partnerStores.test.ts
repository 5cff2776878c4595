/*
 * Runs store links and the partner store status against a simulated phone and a mocked `fetch`.
 * Answers are queued one for each expected request, so a test also shows when no request is made.
 * Signing in goes through `StoreStartupSync`, as the remembered tokens and status depend on the
 * current user.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { buildStore } from '#app/shell/ConfigureStore.ts';
import { StoreStartupSync } from '#app/shell/StoreStartupSync.ts';
import { reduxStore } from '#app/store.ts';
import { runOnPhone } from '../../../host/testing.tsx';
import { getAffilicateLink, openStoreLink } from './affiliateLinks.ts';
import { fetchUserCreatedBabyRegistryStatusIfNeed } from './partnerStoreStatus.ts';

const network = vi.fn<(url: string) => Promise<Response>>();
let host = runOnPhone();

beforeEach(() => {
  vi.stubGlobal('fetch', network);
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  // Drops answers that an earlier test queued but did not use, and resets the call count.
  network.mockReset();
  host = runOnPhone();
  buildStore();
});

const answer = (data: unknown) => network.mockImplementationOnce(async () => Response.json({ rc: 0, data }));
/**
 * The link already has a `page_source`, to show that the tapped place replaces it.
 */
const offer = { uuid: 'o', trackable_affiliate_link: 'https://go.nivo.example/to?target=cot&page_source=old' };
const signIn = async (id: number) => {
  host.modules.AppInfo.getCurrentUser = async () => ({ id });
  await StoreStartupSync.fetchUserFromApp();
};
const paramsOf = (link: string) => Object.fromEntries(new URL(link).searchParams);

test('a store link names where it was tapped, and by whom', async () => {
  const common = { target: 'cot', page_source: 'sheet__buy-btn', code_name: 'osma', platform: 'ios', action_type: '4' };
  host.modules.AppInfo.getCurrentUser = async () => null as never;
  expect(paramsOf(await getAffilicateLink(offer, 'sheet__buy-btn', undefined, { page_source: 'x', more: 1 }))).toEqual({
    ...common,
    goods_item_uuid: 'o',
    more: '1',
  });
  // Without a user, no token is requested and the link goes out without one.
  expect(network).not.toHaveBeenCalled();

  await signIn(1);
  answer({ result: { token: '' } });
  answer({ result: { token: 'first' } });
  // An empty token is neither added to the link nor remembered, so the next call uses the second
  // answer.
  expect(paramsOf(await getAffilicateLink(offer, 'a'))).not.toHaveProperty('token');
  // Both taps must get the token from a single queued answer, so the second one takes it from
  // memory.
  for (let tap = 0; tap < 2; tap += 1) expect(paramsOf(await getAffilicateLink(offer, 'a')).token).toBe('first');
  await signIn(2);
  answer({ result: { token: 'second' } });
  expect(paramsOf(await getAffilicateLink(offer, 'a')).token).toBe('second');
  // No answer is queued for this return to user 1, so the token must have been kept for each user
  // separately.
  await signIn(1);
  expect(paramsOf(await getAffilicateLink({ ...offer, goods_item_uuid: 'g' }, 'a'))).toMatchObject({
    token: 'first',
    goods_item_uuid: 'g',
  });
});

test('a link without its token opens nothing, and the next tap requests it again', async () => {
  // No earlier test signs in with this id, so no remembered token can hide the failed request.
  await signIn(3);
  network.mockImplementationOnce(async () => new Response('', { status: 500 }));
  await openStoreLink({ pageName: '', pageId: -1 }, offer, 'a');
  expect(host.opened).toEqual([]);
  answer({ result: { token: 't' } });
  await openStoreLink({ pageName: '', pageId: -1 }, offer, 'a');
  expect(host.opened).toHaveLength(1);
});

test("a user's registries at other stores are requested once, and again for the next user", async () => {
  const status = () => reduxStore.getState().productRecommendation.userCreatedBabyRegistryStatus;
  const ask = () => reduxStore.dispatch(fetchUserCreatedBabyRegistryStatusIfNeed());
  await signIn(4);
  network.mockImplementationOnce(async () => new Response('', { status: 500 }));
  // Both calls wait for the same failing request. The later call rejects too without sending
  // another, hence the count of 1.
  await expect(Promise.all([ask(), ask()])).rejects.toThrow();
  await expect(ask()).rejects.toThrow();
  expect(network).toHaveBeenCalledTimes(1);

  await signIn(5);
  answer({ 2: true });
  await ask();
  await ask();
  // The two requests are the failed one for user 4 and one for user 5; the second `ask` found the
  // status in the store.
  expect([status(), network.mock.calls.length]).toEqual([{ 2: true }, 2]);

  // Switching to another user and back discards the status, so user 5 is asked about again and
  // gets the new answer.
  await signIn(6);
  await signIn(5);
  answer({ 2: true, 4: true });
  await ask();
  expect(status()).toEqual({ 2: true, 4: true });
});
