/*
 * Pins down how HTML fragments are read with regular expressions: their plain text, and the
 * addresses of their images and stickers.
 */
import { describe, expect, test } from 'vitest';
import { decodeHtmlTags, imagesInHtml, stickersInHtml, stripHtmlTags } from './html.ts';

describe('plain text', () => {
  // The options are `replaceMedia` and `keepLineBreaks`. Tags go before entities are decoded, so
  // `&lt;b&gt;` survives as "<b>". "1 < 2" has no ">" and so holds no tag.
  test.each([
    ['<p>a</p><p>b &amp; c</p>', [], 'ab & c'],
    [' <P>&lt;b&gt; &eacute;&#33;\n</P>', [], '<b> é!'],
    ['a<STICKER src="x" /><br><img src="y">b', [true], 'a[sticker][image]b'],
    ['a\r\nb\nc', [false, false], 'a b c'],
    ['1 < 2', [], '1 < 2'],
    [null, [], ''],
    [2024, [], '2024'],
  ] as [string | null, [boolean?, boolean?], string][])('%s with %o', (html, options, text) => {
    expect(stripHtmlTags(html, ...options)).toBe(text);
  });

  test('can stay untrimmed', () => {
    expect(decodeHtmlTags('<em> a</em>&nbsp;')).toBe(' a\u00a0');
  });
});

/**
 * Two of the four count: the second has a file address, and the third has single quotes, which the
 * pattern does not accept. Without a limit the default of 1 applies, while 0 never equals the
 * number found and so gives all.
 */
const images =
  '<div><img alt="" src="https://a.example/1.png?a=1&amp;b=2" data-width="1" /></div>' +
  '<IMG src="file:///2.png"><img src=\'https://a.example/3.png\'><img\n SRC = "http://a.example/4.png">';

test.each([
  [undefined, ['https://a.example/1.png?a=1&amp;b=2']],
  [0, ['https://a.example/1.png?a=1&amp;b=2', 'http://a.example/4.png']],
])('finds images on the web, at most %s', (limit, addresses) => {
  expect(imagesInHtml(images, limit)).toEqual(addresses);
  expect(imagesInHtml(null, limit)).toEqual([]);
});

test('finds stickers that are closed', () => {
  const html =
    '<div><sticker src="/1.png" /></div><sticker src="/open.png"><p>x</p>' +
    '<Sticker src="/2.png">two</Sticker><sticker src="/3.png"/>';
  expect(stickersInHtml(html, 0)).toEqual(['/1.png', '/2.png', '/3.png']);
  expect(stickersInHtml(html)).toEqual(['/1.png']);
});

// In quadratic time this would outlast the test's limit.
test.each(['<', '<img ', '<sticker src="x"', '&'])('a million times %s is read in linear time', (piece) => {
  const html = piece.repeat(1_000_000);
  // No piece contains ">", so nothing is removed as a tag; trimming takes just the last space of
  // "<img ".
  expect(stripHtmlTags(html, true)).toHaveLength(html.trim().length);
  expect([...imagesInHtml(html), ...stickersInHtml(html)]).toEqual([]);
  const closed = `${html}<sticker>`;
  expect(stripHtmlTags(closed, true).endsWith('[sticker]')).toBe(true);
  expect([...imagesInHtml(closed), ...stickersInHtml(closed)]).toEqual([]);
});
