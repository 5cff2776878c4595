/*
 * Checks which underscores camelCase removes and that long runs stay fast.
 */
import { expect, test } from 'vitest';
import { camelCase, mapKeyToCamelCase } from './collections.ts';

// A run is replaced together with the character after it: "__b" becomes "B", "_1" becomes "1".
test.each([
  ['page_source', 'pageSource'],
  ['a__b_1', 'aB1'],
  ['_isPresented', '_isPresented'],
  ['trailing_', 'trailing_'],
])('"%s" becomes "%s"', (key, expected) => expect(camelCase(key)).toBe(expected));

// In quadratic time this would outlast the test's limit.
test('a key of a million underscores is read in linear time', () => {
  const key = `a${'_'.repeat(1_000_000)}`;
  expect(Object.keys(mapKeyToCamelCase({ [key]: 1 }))).toEqual([key]);
});
