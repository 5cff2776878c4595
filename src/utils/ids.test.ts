/*
 * Exercises small helpers for ids, lists, record keys and callbacks on plain values and stubs,
 * with no component rendered.
 */
import { expect, test } from 'vitest';
import { areArraysEqual, isSetsEqual, mapKeyToCamelCase } from './collections.ts';
import { genRequestId, isSameId } from './ids.ts';
import { playAnimationPromise, setStatePromise } from './promises.ts';

test('makes request ids of 16 hexadecimal digits and the time', () => {
  expect(genRequestId()).toMatch(/^[0-9a-f]{16}-\d{13}$/);
  expect(genRequestId()).not.toBe(genRequestId());
});

// Ids are compared as strings. As numbers, 9007199254740993 would round to 9007199254740992 and
// the two would match. A missing id equals nothing, not even another missing one.
test.each([
  [12, '12', true],
  ['9007199254740993', '9007199254740992', false],
  [undefined, undefined, false],
  [0, null, false],
])('%s and %s are the same id: %s', (a, b, same) => {
  expect(isSameId(a, b)).toBe(same);
});

test('compares lists and sets', () => {
  expect(isSetsEqual([1, 2, 2], [2, 1])).toBe(true);
  expect(isSetsEqual([1, 2], [1, 3])).toBe(false);
  expect(isSetsEqual(null, null)).toBe(false);
  expect(areArraysEqual([1, 2], [1, 2])).toBe(true);
  expect(areArraysEqual([1, 2], [2, 1])).toBe(false);
});

test('turns the keys of a record to camel case', () => {
  const nested = { a_b: 1 };
  // Just the record's own keys change: `a_b` inside the nested object stays, and so does a key
  // with a leading underscore.
  expect(mapKeyToCamelCase({ page_source: 'home', topicId: 1, _isPresented: nested })).toEqual({
    pageSource: 'home',
    topicId: 1,
    _isPresented: nested,
  });
});

test('turns callbacks into promises that fail with the call', async () => {
  expect(await playAnimationPromise({ start: (ended) => ended() })).toBeNull();
  expect(await setStatePromise({ setState: (_, applied) => applied() }, {})).toBeNull();
  // The throw happens during the call itself, before any callback could run, and has to arrive as
  // a rejection.
  const fail = () => {
    throw new Error('unmounted');
  };
  await expect(playAnimationPromise({ start: fail })).rejects.toThrow('unmounted');
  await expect(setStatePromise({ setState: fail }, {})).rejects.toThrow('unmounted');
});
