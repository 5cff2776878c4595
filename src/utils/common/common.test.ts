/*
 * Checks the validators and phone helpers with tables of inputs, and the countdown and web storage
 * on a fake clock. The storage tests share one local storage, so each uses keys that the others
 * leave alone.
 */
import { describe, expect, test, vi } from 'vitest';
import { Countdown } from './Countdown.ts';
import { validateEmail, validateHttpLink, validatePassword } from './RegUtil.ts';
import * as StorageUtil from './StorageUtil.ts';
import { formatUSPhone, unFormatUSPhone } from './StringUtil.ts';

// Some refusals are easy to misread: ";" is allowed in a query but not in a path, "/" is not
// allowed in a query, and the last label of a name needs two letters. "10.0.0" is neither four
// numbers nor a name.
test.each([
  ['a.example', true],
  ['HTTPS://www.a-b.example:80/a/%20;x', false],
  ['https://www.a-b.example:80/a/~b+c/?q=1&r=%20#top_1', true],
  ['http://10.0.0.1:8080/x', true],
  ['http://10.0.0/x', false],
  ['-a.example', false],
  ['a-.example', false],
  ['a..example', false],
  ['a.e', false],
  ['a.example/a//b_c', true],
  ['a.example?a=/b', false],
  ['localhost', false],
  ['a.example b', false],
  ['ftp://a.example', false],
  ['', false],
  [undefined, false],
])('takes %s for a link: %s', (text, valid) => {
  expect(validateHttpLink(text)).toBe(valid);
});

// Trying every way to split a text into labels would outlast the test's limit.
test.each(['a', 'a.', '1.', 'a-', 'a.example/'])('a long run of %s is refused', (piece) => {
  // The final "!" fits no part of the pattern, so the match can only fail after the long run has
  // been read.
  expect(validateHttpLink(`${piece.repeat(50_000)}!`)).toBe(false);
});

test('shows which rules a password keeps', () => {
  expect(Object.entries(validatePassword('abcdefg1'))).toEqual([
    ['8 chars or longer', true],
    ['Uppercase', false],
    ['Lowercase', true],
    ['Numeric', true],
    ['Special chars (eg. !@#&)', false],
  ]);
  // Trimming leaves "A b/", which is 4 characters. The slash counts as special; a space would not.
  expect(validatePassword('A b/ ')).toMatchObject({ '8 chars or longer': false, 'Special chars (eg. !@#&)': true });
});

// The pattern is not anchored, so words before the address do no harm, but a dot must follow the
// "@" and a character must precede it.
test.each([
  ['mail maya@mail.example', true],
  ['maya@mail', false],
  ['@mail.example', false],
])('takes %s for an address: %s', (text, valid) => {
  expect(validateEmail(text)).toBe(valid);
});

// The last row holds eleven digits, and the cut at ten drops the extension's 5.
test.each([
  ['55', '(55'],
  ['5550', '(555) 0'],
  ['+(555) 010-1234 ext. 5', '(555) 010-1234'],
])('lays out the phone number %s', (text, formatted) => {
  expect(formatUSPhone(text)).toBe(formatted);
  expect(unFormatUSPhone(formatted)).toBe(formatted.replace(/\D/g, ''));
});

describe('Countdown', () => {
  function count(ticks: number): { countdown: Countdown; calls: unknown[] } {
    // The fake clock must be in place before `start` creates the interval, or advancing it would
    // fire nothing.
    vi.useFakeTimers();
    const calls: unknown[] = [];
    const onCountChange = (tick: number) => calls.push(tick);
    const countdown = new Countdown({
      count: ticks,
      interval: 100,
      onCountChange,
      onCountEnd: () => calls.push('end'),
    });
    countdown.start();
    return { countdown, calls };
  }

  // The count is compared only after a tick has been reported, so even 0 ticks give one call
  // before the end.
  test.each([
    [3, [1, 2, 3, 'end']],
    [0, [1, 'end']],
  ])('counts %d ticks', (ticks, expected) => {
    const { calls } = count(ticks);
    // This is time for ten ticks, so a countdown that failed to stop would add calls.
    vi.advanceTimersByTime(1000);
    expect(calls).toEqual(expected);
  });

  test('begins again when it is started again, and stops', () => {
    const { countdown, calls } = count(3);
    vi.advanceTimersByTime(200);
    // Two ticks have passed; starting again resets the count, so the next tick reports 1 and not
    // 3.
    countdown.start();
    vi.advanceTimersByTime(100);
    countdown.stop();
    vi.advanceTimersByTime(1000);
    expect(calls).toEqual([1, 2, 1]);
  });
});

describe('StorageUtil', () => {
  test('reads a cookie that holds "="', () => {
    vi.spyOn(document, 'cookie', 'get').mockReturnValue('a=1; token=b=c; token=d');
    expect([StorageUtil.getCookie('token'), StorageUtil.getCookie('tok')]).toEqual(['b=c', null]);
  });

  test('forgets a value after its days', () => {
    vi.useFakeTimers({ now: new Date(2026, 11, 26) });
    StorageUtil.putInfoToStorage('a', 1, 2);
    StorageUtil.putInfoToStorage('b', 2);
    vi.setSystemTime(new Date(2026, 11, 27, 23));
    expect(StorageUtil.getInfoFromStorage('a')).toBe(1);
    // The value stored for 2 days on December 26 at midnight ends at this very moment, and an end
    // equal to the current time counts as past.
    vi.setSystemTime(new Date(2026, 11, 28));
    expect([StorageUtil.getInfoFromStorage('a'), StorageUtil.getInfoFromStorage('b')]).toEqual([undefined, 2]);
  });

  test('merges the analytics context', () => {
    StorageUtil.putOwnerLogContexts({ a: 1, b: 1 });
    StorageUtil.putOwnerLogContext('b', 2);
    expect(StorageUtil.getOwnerLogContexts()).toEqual({ a: 1, b: 2 });
    StorageUtil.clearOwnerLogContexts();
    expect(StorageUtil.getOwnerLogContexts()).toEqual({});
    expect(StorageUtil.getGoodsSearchHistoryKeywords()).toEqual([]);
  });
});
