import { describe, expect, test } from 'vitest';
import {
  appendRouteUrlParams,
  matchParams,
  originOf,
  queryParamsFromString,
  queryStringFromParams,
  redactUrls,
  updateQueries,
  updateQuery,
  urlComponentsFromUrl,
  urlFromUrlComponents,
} from './url.ts';

describe('splitting and joining URLs', () => {
  test.each([
    [
      '/community/topic/1?page_source=home#x',
      undefined,
      '',
      undefined,
      '/community/topic/1',
      '?page_source=home',
      '#x',
    ],
    ['https://a.example:8080/b?c=/d#e?f', 'https://', 'a.example', '8080', '/b', '?c=/d', '#e?f'],
    ['community/topic', undefined, 'community', undefined, '/topic', '', ''],
    ['?a=1', undefined, '', undefined, '', '?a=1', ''],
  ])('%s', (url, protocol, hostname, port, path, query, hash) => {
    const components = urlComponentsFromUrl(url);
    expect(components).toMatchObject({ absolute: url, hostname, path, query, hash });
    expect([components.protocol, components.port]).toEqual([protocol, port]);
    expect(urlFromUrlComponents(components)).toBe(url);
  });

  test('gives nothing for nothing and adds the separators that a component lacks', () => {
    expect(urlComponentsFromUrl('')).toEqual({});
    expect(urlFromUrlComponents(null)).toBe('');
    expect(urlFromUrlComponents({ protocol: 'https', host: 'a.example', path: 'b', query: 'c=1', hash: 'd' })).toBe(
      'https://a.example/b?c=1#d',
    );
  });
});

describe('queryParamsFromString', () => {
  test.each([
    ['?a=1&a=2&b&=3', { a: '1', b: '' }],
    ['?hidden=1&url=/x?c=a%26b+c=d', { c: 'a&b+c=d' }],
    ['%61=%20&%62', { a: ' ', '%62': '' }],
    ['a=100%&b=%E4%F6', { a: '100%', b: '%E4%F6' }],
    [undefined, {}],
  ])('%s', (text, params) => {
    expect(queryParamsFromString(text)).toEqual(params);
  });
});

describe('matchParams', () => {
  test.each([
    ['/community/topic/a%20b', '/community/topic/:topic_id', { topic_id: 'a b' }],
    ['/community/topic/', '/community/topic/:topic_id', { topic_id: '' }],
    ['/community/topic/100%', '/community/topic/:topic_id', { topic_id: '100%' }],
    ['/community/topic/1/x', '/community/topic/:topic_id', null],
    ['/community/Topic/1', '/community/topic/:topic_id', null],
    ['/community/', '/community', null],
    ['/community', '/community', {}],
    ['/a/b/c', '/a/*', {}],
    ['/a/', '/a/*', {}],
    ['/a', '/a/*', null],
    ['/1/x/y', '/:id/*/z', { id: '1' }],
    ['/1/x/y/z', '/:id/*/z', null],
  ])('%s against %s', (path, pattern, params) => {
    expect(matchParams(path, pattern)).toEqual(params);
  });
});

describe('writing queries', () => {
  test('encodes keys and values and lets the caller order them', () => {
    expect(queryStringFromParams({ b: 'x y', 'a&': 1 })).toBe('b=x%20y&a%26=1');
    expect(queryStringFromParams({ b: 1, a: 2 }, (keys) => keys.sort())).toBe('a=2&b=1');
    expect(queryStringFromParams({ cut: '\uDC76👶\uD83D' })).toBe('cut=%EF%BF%BD%F0%9F%91%B6%EF%BF%BD');
    expect(queryStringFromParams(null)).toBe('');
  });

  test.each([
    ['/offers/lucky_spin', { page_source: 'home', tag: undefined }, '/offers/lucky_spin?page_source=home'],
    ['/a?b=1', { c: 2, d: null }, '/a?b=1&c=2&d=null'],
    ['/a?', { b: 'x&y#z?50%' }, '/a?b=x%26y%23z%3F50%25'],
    ['/a', { next_url: '%2Fb%3Fc%3D1' }, '/a?next_url=%2Fb%3Fc%3D1'],
    [
      '/a',
      { b: 'Tom’s + "1" 👶', c: 'a%20b', d: 'https://b.example/c' },
      '/a?b=Tom%E2%80%99s%20%2B%20%221%22%20%F0%9F%91%B6&c=a%20b&d=https://b.example/c',
    ],
    ['/a', { b: 'cut \uD83D' }, '/a?b=cut%20%EF%BF%BD'],
    ['/a', { b: '100%acrylic yarn' }, '/a?b=100%25acrylic%20yarn'],
    ['/a', null, '/a'],
  ])('appends to %s: %o', (url, params, result) => {
    expect(appendRouteUrlParams(url, params)).toBe(result);
  });
});

test.each([
  [
    '/baby-registry/buy-gift',
    { br_uuid: 'b', topic_id: '', reply_id: undefined },
    '/baby-registry/buy-gift?br_uuid=b&topic_id=',
  ],
  [
    'https://a.example/p?tag=x&q=%20&tag=y#reviews',
    { tag: 'nivo&1', page_source: null },
    'https://a.example/p?q=%20&tag=nivo%261#reviews',
  ],
  ['https://a.example', {}, 'https://a.example'],
  ['', { page_source: 'self-share' }, ''],
])('sets parameters of %s', (url, params, result) => {
  expect(updateQueries(url, params)).toBe(result);
});

test('sets one parameter', () => {
  expect(updateQuery('/a?page_source=x&b=1', 'page_source', 'self-share')).toBe('/a?b=1&page_source=self-share');
});

test.each([
  ['Rendering URL: /a?email=x@y.example&b=1#c', 'Rendering URL: /a?email=&b=1#c'],
  ['{"url":"/a?b=1&token=abc"}', '{"url":"/a?b=1&token="}'],
  [`/a?next_url=${encodeURIComponent('/b?c=1&d=2')}&e=3`, '/a?next_url=&e=3'],
  [
    `/a?target_url=${encodeURIComponent('https://b.example/?c=1&passcode=9&d=2')}`,
    `/a?target_url=${encodeURIComponent('https://b.example/?c=1&passcode=&d=2')}`,
  ],
  ['/a?b=%7E1&tokens=2', '/a?b=%7E1&tokens=2'],
  ['/a?b=%3Ftoken%3D1%26c%3D\uD83D', '/a?b=%3Ftoken%3D%26c%3D%EF%BF%BD'],
])('leaves no private value in %s', (text, redacted) => {
  expect(redactUrls(text)).toBe(redacted);
});

test.each([
  ['HTTPS://Shop.Example:443/a?b', 'https://shop.example'],
  ['http://shop.example:8080', 'http://shop.example:8080'],
  ['https://ours.example:443@evil.example/', 'https://evil.example'],
  ['https://evil.example\\@ours.example/', 'https://evil.example'],
  ['https://evil.example#@ours.example', 'https://evil.example'],
  ['https:///ours.example', undefined],
  ['about:blank', undefined],
  [2027 as unknown as string, undefined],
])('the origin of %s is %s', (url, origin) => {
  expect(originOf(url)).toBe(origin);
});
