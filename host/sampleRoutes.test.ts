/*
 * Compares the paths of the app's routes with those that the sample URLs match.
 */
import { expect, test } from 'vitest';
import { matchParams, urlComponentsFromUrl } from '#utils/url.ts';
import { allSamples } from './sampleRoutes.ts';
import { startPhone } from './testing.tsx';

test('every route has a sample, and every sample a route', async () => {
  await startPhone();
  const { allRouters } = await import('#app/routes.ts');
  const routeOf = (url: string) =>
    allRouters().find(({ path }) => matchParams(urlComponentsFromUrl(url).path ?? '', path));
  // A URL without a route enters the set as a message, so the comparison fails and names that URL.
  const sampled = new Set(allSamples.map(({ url }) => routeOf(url)?.path ?? `no route for ${url}`));
  expect([...sampled].sort()).toEqual([...new Set(allRouters().map(({ path }) => path))].sort());
});
