/*
 * Checks the email and website patterns in two ways: by short samples on either side of each
 * limit, and by very long texts that must be refused quickly.
 */
import { expect, test } from 'vitest';
import { contactRules } from './contactRules.ts';

/**
 * A rule returns its message on failure and undefined on success, hence the negation.
 */
const passes = (name: 'email' | 'website', text: string) => contactRules[name].every((rule) => !rule(text));

test.each([
  ['email', 'a.b-c_d@mail.shop.co', true],
  ['email', 'a@shop.info', false],
  ['email', 'a..b@shop.com', false],
  ['email', 'a@shop.com ', false],
  ['website', '', true],
  ['website', 'My--Shop.example/a_b/?x=1&y=%20#top', true],
  ['website', 'https://10.0.0.1:8080/shop', true],
  ['website', 'ftp://shop.example', false],
  ['website', 'shop-.example', false],
  ['website', 'my_shop.example', false],
] as const)('the %s "%s" passes: %s', (name, text, expected) => {
  expect(passes(name, text)).toBe(expected);
});

// At this length, a pattern that backtracks would outlast the test's time limit.
test.each(['a', 'a.', 'a-', 'a@a.aa', 'a.aa/'])('a long run of "%s" is refused', (piece) => {
  // The final "!" fits none of the patterns, so a match fails only after the long run. The second
  // email puts that run behind the @, to strain the domain part too.
  const text = `${piece.repeat(500_000)}!`;
  expect([passes('email', text), passes('email', `a@${text}`), passes('website', text)]).toEqual([false, false, false]);
});
