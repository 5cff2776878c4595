import { describe, expect, test } from 'vitest';
import { runOnPhone } from '../../host/testing.tsx';
import { fillPath, getBaseURLForApp, isServiceURL, makeURL, makeWebURL } from './urls.ts';

const withBase = (baseURL: string) => Object.assign(runOnPhone().modules.ForumBridge, { baseURL });

test.each([
  ['https://tarvo.nivo.example', 'dorx', 'https://dorx.nivo.example'],
  ['https://tarvo.nivo.example', 'unknown', ''],
  ['https://staging2-tarvo.nivo.example', 'dorx', 'https://staging2-dorx.nivo.example'],
  ['http://192.168.0.7:25010', 'dorx', 'http://192.168.0.7:6010'],
  ['http://192.168.0.7:25010', 'unknown', ''],
  ['localhost:5010', 'pelk', 'https://localhost:16010'],
])('with the host on %s, %s is at "%s"', (baseURL, codeName, expected) => {
  withBase(baseURL);
  expect(getBaseURLForApp(codeName)).toBe(expected);
});

describe('addresses', () => {
  test.each([
    [makeURL(''), ''],
    [makeURL('', { a: 1 }), ''],
    [makeURL('forum/a'), 'https://osma.nivo.example/api/forum/a'],
    [makeURL('/share', { code_name: 'osma' }, false), 'https://osma.nivo.example/share?code_name=osma'],
    [makeURL('https://a.example/b?c=1', { d: 'e f' }), 'https://a.example/b?c=1&d=e%20f'],
    [
      makeURL('/a', { on: true, off: false, ids: [1, 2, 3], none: null, absent: undefined }),
      'https://osma.nivo.example/api/a?on=1&off=0&ids=1%2C2%2C3&none=null',
    ],
    [fillPath`/groups/${'a/b c'}/x/${7}`, '/groups/a%2Fb%20c/x/7'],
    [fillPath`/brand/${'a\uD83D'}`, '/brand/a%EF%BF%BD'],
  ])('%s', (url, expected) => expect(url).toBe(expected));

  test('web pages are on the flagship host, whichever app runs', () => {
    withBase('https://staging-tarvo.nivo.example');
    expect(makeWebURL('community/topic/1')).toBe('https://staging-osma.nivo.example/community/topic/1');
  });
});

test.each([
  ['https://osma.nivo.example/api/x', true],
  ['https://dorx.nivo.example/api/x', true],
  ['https://osma.nivo.example.evil.example/x', false],
  ['https://osma.nivo.example@evil.example/x', false],
  ['https://osma.nivo.example:443@evil.example/x', false],
  ['https:///evil.example/x', false],
  ['//evil.example/x', false],
  ['/\\evil.example', false],
  ['/\t/evil.example', false],
  ['http://osma.nivo.example/api/x', false],
  ['https://evil.example/?https://osma.nivo.example/', false],
])('%s may learn who the user is: %s', (url, expected) => {
  runOnPhone();
  expect(isServiceURL(url)).toBe(expected);
});

test('a development server gets the token over plain http', () => {
  withBase('http://192.168.0.7:25010');
  expect(isServiceURL('http://192.168.0.7:6010/api/x')).toBe(true);
});
