import { expect, test } from 'vitest';
import { camelCase, mapKeyToCamelCase } from './collections.ts';

test.each([
  ['page_source', 'pageSource'],
  ['a__b_1', 'aB1'],
  ['_isPresented', '_isPresented'],
  ['trailing_', 'trailing_'],
])('"%s" becomes "%s"', (key, expected) => expect(camelCase(key)).toBe(expected));

test('a key of 200,000 underscores takes no time', () => {
  const key = `a${'_'.repeat(200_000)}`;
  const start = performance.now();
  expect(Object.keys(mapKeyToCamelCase({ [key]: 1 }))).toEqual([key]);
  expect(performance.now() - start).toBeLessThan(500);
});
