/*
 * Checks that the tables filled at startup fit together: navigation openers with routes, modal ids
 * with their rows, and route tables with their order. The tests start a phone and read the
 * registered tables, so an entry that was added on one side only makes them fail.
 */
import { expect, test } from 'vitest';
import { Flag } from '#utils/recordValues.ts';
import { matchParams } from '#utils/url.ts';
import { recordNavigation, startPhone } from '../../../host/testing.tsx';

/** Serves as an id, as a record and as props that hold a topic. */
const anything = (flags: number) =>
  Object.defineProperty({ id: 7, topic: { id: 7, flags } }, 'toString', { value: () => '7' });

test('every opener of PageNav leads to a route of its own', async () => {
  // Android's image picker is a page; iOS uses the system's.
  const { host } = await startPhone({ phone: 'android' });
  const { PageNav } = await import('#native-modules/PageNav.ts');
  const { allRouters } = await import('#app/routes.ts');
  const calls = recordNavigation(host);
  // These two are left out because they need not lead to a route of the app.
  const { openUrl: _anyAddress, createVideoTopic: _hostPicker, ...openers } = PageNav;

  // A topic's kind decides which composer opens.
  const lost = [0, Flag.Photo, Flag.Poll, Flag.ProductQuestion].flatMap((flags) =>
    Object.entries(openers).flatMap(([name, open]) => {
      (open as (first: unknown) => void)(anything(flags));
      // Emptying the list leaves each opener with its own call only. An opener that navigates
      // nowhere yields the path "undefined", which matches no route and is reported as lost.
      const [path = ''] = String(calls.splice(0)[0]?.[1]).split('?');
      // Only the id may fill a parameter: "/community/topic/:topic_id" must not stand in for a composer.
      const route = allRouters().find((each) => matchParams(path, each.path));
      // Filling the parameters with 7 must give back the path: "/community/topic/7" passes for
      // "/community/topic/:topic_id", but "/community/topic/new" does not.
      return route?.path.replace(/:\w+/g, '7') === path ? [] : [`${name}: ${path}`];
    }),
  );
  expect(lost).toEqual([]);
});

test('every modal id has its row, and every row its id', async () => {
  await startPhone();
  const register = await import('#components/modal/ModalRegister.tsx');
  const ids = Object.values(register).filter((value) => typeof value === 'string');
  // Keys are unique, so two ids with the same value fail here as well.
  expect(Object.keys(register.ModalRegister).sort()).toEqual(ids.sort());
});

test.each(['development', 'production'] as const)(
  'the route tables of a %s build stand in their order',
  async (build) => {
    await startPhone({ build });
    const { allRouters } = await import('#app/routes.ts');
    const { communityRoutes } = await import('#community/communityRoutes.ts');
    const { offerRouters } = await import('#offers/offerRouters.ts');
    const { AmbassadorRoutes } = await import('#offers/AmbassadorRoutes.ts');
    const { BabyRegistryRoutes } = await import('#baby-registry/BabyRegistryRoutes.ts');
    const { notificationRoutes } = await import('#community/notificationRoutes.ts');
    const { communityDebugRoutes, debugRoutes } = await import('#debug/debugRoutes.ts');
    // The order matters because the first matching pattern names the page.
    expect(allRouters()).toEqual([
      ...communityRoutes,
      ...(build === 'development' ? communityDebugRoutes : []),
      ...offerRouters,
      ...AmbassadorRoutes,
      ...BabyRegistryRoutes,
      ...notificationRoutes,
      ...debugRoutes,
    ]);
  },
);

test('every route says which props a link cannot set', async () => {
  await startPhone();
  const { allRouters } = await import('#app/routes.ts');
  // An empty list passes, so a route without such props has to say so.
  expect(allRouters().filter(({ launchOnly }) => !launchOnly)).toEqual([]);
});
