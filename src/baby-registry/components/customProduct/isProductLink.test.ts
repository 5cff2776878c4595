/*
 * Checks which texts pass as product addresses, with or without a scheme, and that refusing a very
 * long one takes little time.
 */
import { expect, test } from 'vitest';
import { isProductLink } from './isProductLink.ts';

test.each([
  ['shop.example/a//b_c', true],
  ['HTTPS://MY-SHOP.EXAMPLE:8080/A?B=1&C=%20#TOP', true],
  ['10.0.0.1/x', true],
  ['', false],
  ['localhost', false],
  ['shop.e', false],
  ['-shop.example', false],
  ['shop..example', false],
  ['ftp://shop.example', false],
  ['shop.example/a b', false],
  ['shop.example/(a)', false],
  ['shop.example?a=/b', false],
])('%s: %s', (text, isValid) => {
  expect(isProductLink(text)).toBe(isValid);
});

test('a long address is refused quickly', () => {
  const start = performance.now();
  // The closing "(" fits no part of an address, so a pattern that backtracks would retry at length
  // before giving up.
  for (const part of ['a', 'a-', 'a.', 'a/']) expect(isProductLink(`${part.repeat(50_000)}(`)).toBe(false);
  expect(performance.now() - start).toBeLessThan(500);
});
