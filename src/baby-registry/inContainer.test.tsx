/*
 * Tests the wrapper that makes a page wait for the registry, running the real routes on a
 * simulated phone. A sample page records the props it is rendered with, and the backend's request
 * list shows what was fetched. The cases cover prop layering and caching, retry after a failure,
 * and what happens when somebody signs in over an open page.
 */
import { act } from '@testing-library/react';
import { expect, test } from 'vitest';
import type { AccountName } from '../../host/modules/accounts.ts';
import { type Phone, queriesTo, requestsTo, responded, startPhone } from '../../host/testing.tsx';

const REGISTRY = 'GET /baby_registry/my_registry';

async function startWithPage(options?: { hideCloseButton: boolean }, account?: AccountName) {
  const phone = await startPhone(account && { account });
  // Imported after the phone has started, so module code that first runs here finds it in place.
  const [{ registerRouters }, { pageRoute }, { inContainer }] = await Promise.all([
    import('#app/routes.ts'),
    import('#app/pageRoute.ts'),
    import('./inContainer.tsx'),
  ]);
  const mounted: object[] = [];
  // Renders nothing; an empty `mounted` therefore means that the page has not been let through.
  const Page = (props: { purchaseUuid?: string; item?: object }) => void mounted.push(props);
  const route = pageRoute({
    path: '/sample',
    page: () => Page,
    props: ({ purchaseUuid }) => ({ purchaseUuid }),
    launchOnly: ['item'],
  });
  registerRouters([inContainer(route, options)]);
  const loads = () => requestsTo(phone, REGISTRY).length;
  return { ...phone, mounted, loads };
}

test('layers the props as the router does, and fetches the registry once for two pages', async () => {
  const phone = await startWithPage();
  // The opener's `pageSource` must beat the link's, `sample_type` must arrive as `sampleType`, and
  // the link's `purchase_uuid` must not get through.
  await phone.open('/sample?page_source=link&sample_type=2&purchase_uuid=p&item=x', { pageSource: 'opener' });
  await expect
    .poll(() => phone.mounted.at(-1))
    .toMatchObject({ pageSource: 'opener', sampleType: '2', purchaseUuid: undefined });
  // `item` is listed in `launchOnly`, so a link cannot set it.
  expect(phone.mounted.at(-1)).not.toHaveProperty('item');
  await phone.open('/sample');
  // The second page finds the registry in the store and sends no request.
  expect(phone.loads()).toBe(1);
  await phone.open('/sample?force=1');
  await expect.poll(phone.loads).toBe(2);
});

test.each([false, true])('offers "Reload" after a failure (hideCloseButton: %s)', async (hideCloseButton) => {
  const phone = await startWithPage({ hideCloseButton });
  // Set before the page opens, so that its first load is the one that fails.
  phone.backend.fault(REGISTRY, 'offline');
  await phone.open('/sample');
  await phone.top().findByText('Network Error');
  expect(phone.top().queryAllByLabelText('Close')).toHaveLength(hideCloseButton ? 0 : 1);
  expect(phone.mounted).toEqual([]);
  phone.backend.fault(REGISTRY, null);
  await phone.press('Reload');
  await expect.poll(() => phone.mounted.length).toBeGreaterThan(0);
});

/**
 * Counts the requests that ask the backend to create a missing registry, as opposed to those that
 * merely look for one.
 */
const creations = (phone: Phone) =>
  queriesTo(phone, REGISTRY).filter(({ create_br_if_not_exist }) => create_br_if_not_exist === '1').length;

test.each<[how: string, open: (phone: Phone) => unknown]>([
  ['opens the tab', (phone) => phone.publish('event_switch_home_tab', { tab_name: 'registry' })],
  ['returns to its container', (phone) => act(async () => phone.host.close())],
  ['presses "Reload"', (phone) => phone.press('Reload')],
])('a newcomer who signs up over the registry tab gets her registry when she %s', async (how, open) => {
  // With the close button hidden, the container offers "Reload" to a user without a registry and
  // does not close the page.
  const phone = await startWithPage({ hideCloseButton: true }, 'guest');
  await phone.open('/sample');
  await expect.poll(() => phone.mounted.length).toBeGreaterThan(0);
  // Another container must cover the page before the sign-in, or there would be none to close on
  // return.
  if (how === 'returns to its container') await phone.open('/debug/navigation-bar');
  // Drops what the guest's visit left behind. `mounted` is emptied in place because the page keeps
  // pushing to that same array.
  phone.backend.requests.length = 0;
  phone.mounted.length = 0;
  await act(async () => phone.host.signIn('newcomer'));
  await responded(phone);
  // Signing up alone must create nothing, show no page and raise no error; the registry waits for
  // the user's next step.
  expect([creations(phone), phone.mounted, phone.screen.queryByText('Network Error')]).toEqual([0, [], null]);
  await open(phone);
  await expect.poll(() => phone.mounted.length).toBeGreaterThan(0);
  expect(creations(phone)).toBe(1);
});

test('a member without a registry who signs in over an open page gets none, and the page closes', async () => {
  const phone = await startWithPage();
  // This page stays beneath the sample, so one remaining container later shows that the sample has
  // closed.
  await phone.open('/debug/navigation-bar');
  await phone.open('/sample');
  await expect.poll(() => phone.mounted.length).toBeGreaterThan(0);
  phone.backend.requests.length = 0;
  const { AppInfo } = phone.host.modules;
  // Replaced before the sign-in, so that the app reads this member when the account changes.
  AppInfo.getCurrentUser = async () => ({ id: 104, has_registry_feature: 1 });
  AppInfo.getUserToken = async () => 'token-of-104';
  await act(async () => phone.host.signIn('other'));
  await expect.poll(() => phone.host.containers.length).toBe(1);
  const paths = phone.backend.requests.flatMap(({ endpoint, path }) => (endpoint === REGISTRY ? path : []));
  // The set ignores how often the registry was requested, but it fails if there was no request or
  // if one asked for creation.
  expect(new Set(paths)).toEqual(new Set(['/baby_registry/my_registry?create_br_if_not_exist=0']));
});
