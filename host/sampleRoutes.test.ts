import { expect, test } from 'vitest';
import { sampleRoutes } from './sampleRoutes.ts';
import { startPhone } from './testing.tsx';

test('knows a page to try for every route', async () => {
  await startPhone();
  const { allRouters } = await import('#app/routes.ts');
  const paths = new Set(allRouters().map(({ path }) => path));
  expect(Object.keys(sampleRoutes).sort()).toEqual([...paths].sort());
});
