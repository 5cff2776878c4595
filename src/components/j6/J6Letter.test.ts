/*
 * Compares the two ways of making initials, the one in this folder and the one in the kit, and
 * pins down the letter colours and tile tints.
 */
import { expect, test } from 'vitest';
import { paleTint } from '#components/base/LetterTile.tsx';
import { initials } from '#nivo-ui/J6Letter.tsx';
import { avatarLetters, letterColor } from './J6Letter.tsx';

// The library takes the first two characters of the name, and only one when either is not
// alphanumeric: "a. b" stops at the full stop. The kit takes initials of words, so "ab cd" gives
// AC.
test.each([
  { name: undefined, library: 'N', kit: 'N' },
  { name: '  ', library: 'N', kit: 'N' },
  { name: 'kiwi', library: 'KI', kit: 'KI' },
  { name: 'ab cd', library: 'AB', kit: 'AC' },
  { name: 'a. b', library: 'A', kit: 'AB' },
  { name: 'mary  jane', library: 'MA', kit: 'MA' },
  { name: 'élodie', library: 'É', kit: 'ÉL' },
  { name: '😀ann', library: '😀', kit: '😀A' },
  { name: '-b', library: '-', kit: '-B' },
])('$name is $library in the library and $kit in the kit', ({ name, library, kit }) => {
  expect([avatarLetters(name), initials(name)]).toEqual([library, kit]);
});

test('a group’s name may arrive as a number', () => {
  expect(avatarLetters(2024 as unknown as string)).toBe('20');
});

test('the colour of a person comes from the whole id, not from its rounded number', () => {
  // The last two digits, 93, leave 1 modulo 4, the second colour. As a number the id would round
  // to one ending in 92, which leaves 0, the first colour.
  expect(letterColor('9007199254740993')).toBe('rgb(254,68,68)');
  expect(letterColor(undefined)).toBe(letterColor(4));
});

test('the tile is a tenth of the colour on white', () => {
  // Each channel keeps nine tenths of white: black gives 229.5, rounded to 230, which is e6.
  expect(['#000000', 'white', '#7165e3', 'rgb(113, 101, 227)'].map(paleTint)).toEqual([
    '#e6e6e6',
    '#ffffff',
    '#f1f0fc',
    '#f1f0fc',
  ]);
});
