import { expect, test } from 'vitest';
import { recordNavigation, startPhone } from '../../../host/testing.tsx';

test('every opener of PageNav that names a path leads to a registered page', async () => {
  const { host } = await startPhone({ phone: 'android' });
  const [{ PageNav }, { allRouters }, { matchParams }] = await Promise.all([
    import('#native-modules/PageNav.ts'),
    import('#app/routes.ts'),
    import('#utils/url.ts'),
  ]);
  const calls = recordNavigation(host);
  const { openUrl: _anyAddress, createVideoTopic: _hostPicker, ...openers } = PageNav;
  // Serves as an id, as a record and as props that hold a topic.
  const anything = Object.defineProperty({ id: 7, topic: { id: 7 } }, 'toString', { value: () => '7' });
  const lost = Object.entries(openers).flatMap(([name, open]) => {
    (open as (first: unknown) => void)(anything);
    const path = String(calls.splice(0)[0]?.[1]).split('?')[0] as string;
    return allRouters().some((route) => matchParams(path, route.path)) ? [] : [`${name}: ${path}`];
  });
  expect(lost).toEqual([]);
});

test('every modal id has its row', async () => {
  await startPhone();
  const register = await import('#components/modal/ModalRegister.tsx');
  const ids = Object.values(register).filter((value) => typeof value === 'string');
  expect(ids.length).toBeGreaterThan(0);
  expect(ids.filter((id) => !register.ModalRegister[id])).toEqual([]);
});

test('the route tables stand in their order, and every row says what a link cannot set', async () => {
  await startPhone();
  const { allRouters } = await import('#app/routes.ts');
  const families = [...new Set(allRouters().map(({ path }) => path.split('/')[1]))];
  expect(families).toEqual([
    'community',
    'profile',
    'offers',
    'daily_essential',
    'ambassador',
    'baby-registry',
    'notification',
    'debug',
  ]);
  expect(allRouters().filter(({ launchOnly }) => !launchOnly)).toEqual([]);
});
