/*
 * Checks the conversion between the composers' blocks and the HTML that is sent and stored. The
 * first group writes single blocks, the second reads fragments in the default mode, which drops
 * image sizes and unknown cards. The later tests cover the collection of local images and the
 * lossless mode, where an edited body has to come back unchanged.
 */
import { describe, expect, test } from 'vitest';
import {
  BRCardElement,
  type ComposerElement,
  elementsFromHtml,
  GoodsCardElement,
  htmlFromElements,
  ImageElement,
  imagesToUploadFromElements,
  StickerElement,
  TextElement,
} from './ElementUtils.ts';

/**
 * The bare `&` shows that attribute values have only their double quotes escaped, while text is
 * escaped in full.
 */
const uri = 'https://a.example/1.png?a=1&b=2';

describe('writing', () => {
  // In the first row the zero-width space goes before the trim, and the empty middle line yields
  // no paragraph. In the bare picture the width of 0 is left out like a missing one, so two spaces
  // remain before the slash.
  test.each([
    ['lines', TextElement('  \u200bfirst line\n\nsecond  '), '<p>first line</p><p>second</p>'],
    ['marks', TextElement('a < b && "c"'), '<p>a &lt; b &amp;&amp; "c"</p>'],
    [
      'a sized picture',
      ImageElement({ uri, height: 480, width: 640 }),
      `<div><img src="${uri}" data-width="640" data-height="480" /></div>`,
    ],
    [
      'an animated picture',
      ImageElement({ uri, giphy_id: 'g', preview: 'p"', height: 3, width: 2, size: 1 }),
      `<div><img src="${uri}" data-size="1" data-width="2" data-height="3" data-preview="p&quot;" data-giphy-id="g" /></div>`,
    ],
    ['a bare picture', ImageElement({ uri, width: 0 }), `<div><img src="${uri}"  /></div>`],
    ['a sticker', StickerElement('s" onload="x'), '<div><sticker src="s&quot; onload=&quot;x" /></div>'],
    ['a product', GoodsCardElement('g'), '<div><goods-card goods-uuid="g" /></div>'],
    ['a registry', BRCardElement('b'), '<div><br-card br-uuid="b" /></div>'],
    ['a picture without address', ImageElement({ uri: '' }), ''],
    ['a sticker without address', StickerElement(''), ''],
    ['an unknown block', { type: 'video' } as unknown as ComposerElement, ''],
    ['a missing block', undefined, ''],
  ])('%s', (_, block, html) => {
    expect(htmlFromElements([block])).toBe(html);
  });
});

describe('reading', () => {
  test('gives back what the composers write', () => {
    // The two lines of text become two paragraphs, which reading joins into one block again. The
    // literal `&amp;` must survive as typed, so its ampersand is escaped once more on writing.
    const blocks = [
      TextElement('a < b\n&amp; c'),
      ImageElement({ uri }),
      GoodsCardElement('g1'),
      GoodsCardElement('g2'),
    ];
    expect(elementsFromHtml(htmlFromElements(blocks))).toEqual(blocks);
    // The default reading takes only the address from a picture, so its width and height are lost
    // here.
    const sized = ImageElement({ uri, width: 1, height: 2 });
    expect(elementsFromHtml(htmlFromElements([sized]))).toEqual([ImageElement({ uri })]);
  });

  // Each text leaf counts as a line of its own: 'Hello ', 'world' and '!' are joined by line
  // breaks although they stood in one sentence. An element called `constructor` must not match an
  // inherited property, which holds because the parsers are in a Map.
  test.each([
    ['texts in other elements', '<p>Hello <b>world</b></p><a href="x">!</a>', [TextElement('Hello \nworld\n!')]],
    ['a lone sticker', '<sticker src="s" />', [StickerElement('s')]],
    // The first card stays open and holds the second.
    ['cards without divisions', '<goods-card goods-uuid="1" /><goods-card goods-uuid="2" />', [GoodsCardElement('2')]],
    [
      'nothing to show',
      '<p></p><div> </div><br><!-- x --><img><br-card br-uuid="" /><hr><constructor></constructor>',
      [],
    ],
    ['nothing', null, []],
  ])('%s', (_, html, blocks) => {
    expect(elementsFromHtml(html)).toEqual(blocks);
  });
});

test('uploads the local images', () => {
  // Two blocks share this address. They give one entry, and the later block wins, so the entry has
  // the width. The https picture is left out.
  const local = { uri: 'file:///1.png', width: 1 };
  const blocks = [ImageElement({ uri: local.uri }), ImageElement({ uri }), TextElement('x'), ImageElement(local)];
  expect(imagesToUploadFromElements(blocks)).toEqual({ [local.uri]: local });
});

// An unknown card is copied from the source text, so its single quotes and entities stay. The id
// '007' must remain a string, since a conversion to a number would make it 7.
test.each([
  '<div><img src="a.gif" data-size="9" data-width="2" data-height="3" data-preview="a.png" data-giphy-id="007" /></div>',
  `<p>Before</p><div><ad-card headline='Tea &amp; toast' /></div><p>After</p>`,
  '<div><poll-result title="Sleep"><poll-item title="Cot" percent="60" /></poll-result></div>',
  '<div><ad-card-comment content="Hi"></ad-card-comment></div><div><goods-card goods-uuid="g" /></div>',
])('a lossless reading writes %s back as it came', (html) => {
  expect(htmlFromElements(elementsFromHtml(html, { lossless: true }))).toBe(html);
});

test('a lossless reading keeps a self-closed card outside a division, and the text after it editable', () => {
  // The parser nests everything after `<ca-form />` inside it. Only its start tag is therefore
  // kept as the unknown block, and its children are read on as blocks of their own.
  const blocks = elementsFromHtml('<ca-form /><p>One</p><br-card br-uuid="r" /><p>Two</p>', { lossless: true });
  expect(blocks.map(({ type }) => type)).toEqual(['unknown', 'text', 'br-card', 'text']);
});

test('a body too deep to be shown is edited as the plain text that readers see', () => {
  // None of the 2000 tags is closed, so each one nests in the one before.
  const html = `${'<b>'.repeat(2000)}a &amp; b`;
  expect(elementsFromHtml(html, { lossless: true })).toEqual([TextElement('a & b')]);
});
