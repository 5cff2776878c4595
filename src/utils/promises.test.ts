import { expect, test, vi } from 'vitest';
import { loadWithSecondLook, waitXSecond } from './promises.ts';

type Late = [seconds: number, result: string | undefined | Error];

test.each<{ first: Late; second: Late; outcome: unknown[] }>([
  { first: [9, 'first'], second: [0, 'second'], outcome: ['first', 9] },
  { first: [9, Error('offline')], second: [0, 'second'], outcome: ['offline', 9] },
  { first: [60, Error('lost')], second: [2, 'second'], outcome: ['second', 12] },
  { first: [13, 'first'], second: [60, 'second'], outcome: ['first', 13] },
  { first: [13, 'first'], second: [1, Error('offline')], outcome: ['first', 13] },
  { first: [13, 'first'], second: [1, undefined], outcome: ['first', 13] },
  { first: [13, Error('offline')], second: [4, 'second'], outcome: ['second', 14] },
  { first: [60, Error('lost')], second: [1, undefined], outcome: ['lost', 60] },
  { first: [60, Error('lost')], second: [60, Error('lost, too')], outcome: ['lost, too', 70] },
])('after the responses $first and $second a shared load gives $outcome', async ({ first, second, outcome }) => {
  vi.useFakeTimers();
  const start = Date.now();
  const respond =
    ([seconds, result]: Late) =>
    async () => {
      await waitXSecond(seconds);
      if (result instanceof Error) throw result;
      return result;
    };
  const lookAgain = vi.fn(respond(second));
  const settled = loadWithSecondLook(respond(first), lookAgain)
    .catch((error: Error) => error.message)
    .then((result) => [result, (Date.now() - start) / 1000]);
  await vi.runAllTimersAsync();
  expect(await settled).toEqual(outcome);
  expect(lookAgain).toHaveBeenCalledTimes(first[0] < 10 ? 0 : 1);
});
