/*
 * Checks how parseContent turns HTML into paragraphs, lists and elements. Many cases go through
 * shown, which reduces the parsed blocks to a short outline, so that a table row can state its
 * result as strings and nested arrays. What the outline leaves out, such as attributes, image
 * lists and text styles, is compared on the parsed blocks themselves. Further cases feed in
 * oversized or broken markup and expect plain text.
 */
import { expect, test } from 'vitest';
import { inAppLinkTarget } from '#app/settings.ts';
import { htmlFromElements, StickerElement, TextElement } from '#utils/ElementUtils.ts';
import { type ContentBlock, parseContent, type TextRun } from './parseContent.ts';

const outlineRun = ({ link, pieces }: TextRun) => {
  const text = pieces.map((piece) => (piece.bold ? `*${piece.text}*` : piece.text)).join('');
  return link ? `[${text}](${link.inApp ? 'app ' : ''}${link.pill ? 'pill ' : ''}${link.href})` : text;
};

/** Paragraphs as their text, lists as lists, anything else by its tag. */
const outline = (blocks: ContentBlock[]): unknown[] =>
  blocks.map((block) => {
    if (block.kind === 'paragraph') return block.runs.map(outlineRun).join('');
    // A list becomes an array that starts with "ol" or "ul", followed by one outline per item, so
    // nested lists nest in the same way.
    return block.kind === 'list' ? [block.ordered ? 'ol' : 'ul', ...block.items.map(outline)] : `<${block.name}>`;
  });

const shown = (html: string) => outline(parseContent(html).blocks);

// Each row holds a name, the HTML and the outline. In the row about a card that caught something,
// HTML ignores the slash of the self-closing br-card, so the "a" after it becomes its child, and a
// card with children yields only those.
test.each<[string, string, unknown[]]>([
  ['"strong" joins its paragraph', '<p>One <strong>two</strong> three</p>', ['One *two* three']],
  ['"b" stands apart', '<p>One <b>two</b> three</p>', ['One', '*two*', 'three']],
  ['so do headings', '<div>One<h2>Two</h2>three</div>', ['One', '*Two*', 'three']],
  ['each block has its own paragraph', '<p> One </p>\n<p><strong>two</strong></p>', ['One', '*two*']],
  ['a space between two bold words stays', '<p><strong>a</strong> <strong>b</strong> </p> ', ['*a* *b*']],
  ['"pre" is a paragraph', '<p>a</p><pre>b</pre>', ['a', 'b']],
  ['"br" breaks a line between two texts', '<p>a <br>\n <strong>b</strong><br>\n<br>c</p>', ['a\n*b*\n\nc']],
  ['elsewhere it is nothing', '<p><br></p><p><br>a<br></p>b<br><img><br>', ['a', 'b', '<img>']],
  ['other tags leave their text', '<p>a <span>b</span> <em>c</em><!-- d --></p>', ['a b c']],
  ['references are decoded once', '<p>&lt;b&gt; &amp;amp;</p>', ['<b> &amp;']],
  ['nothing but blanks', '<p> </p><div></div>', []],

  ['a "<" without a tag is text', '<p>I <3 you, 2 < 3 > 1 </3</p>', ['I <3 you, 2 < 3 > 1 </3']],
  ['so is one that nothing closes', 'a <b', ['a <b']],

  ['a link among text', '<p>See <a href="/x">this</a> now</p>', ['See [this](/x) now']],
  [
    'a link with bold pieces',
    '<p><a href="/x">Read <b>all</b> of <strong>it</strong></a></p>',
    ['[Read *all* of *it*](/x)'],
  ],
  ['two links', '<p><a href="/x">x</a><a href="/y">y</a></p>', ['[x](/x)[y](/y)']],
  ['a mention', `<a href="/u" target="${inAppLinkTarget}"> @Ann </a>hi`, ['[@Ann ](app /u)hi']],
  ['a pill', '<p>a<a data-style="pill-button" href="/x">go <b>on</b></a>b</p>', ['a', '[go *on*](pill /x)', 'b']],
  ['a picture in a link', '<p><a href="/x"><img src="i">text</a></p>', ['<img>', '[text](/x)']],

  [
    'lists number their own items',
    '<ol><li>a</li><li>b<ul><li>c</li></ul></li></ol>',
    [['ol', ['a'], ['b', ['ul', ['c']]]]],
  ],
  ['parts of an item stand alone', '<ul> x <li>a <strong>b</strong></li></ul>', [['ul', ['a', '*b*']]]],

  ['a card ends with its division', '<div><goods-card goods-uuid="g" /></div><p>a</p>', ['<goods-card>', 'a']],
  ['one that caught something is not drawn', '<p><br-card br-uuid="b" />a</p>', ['a']],
  ['a sticker needs an address', '<div><sticker src="" /></div><div><sticker src="s" /></div>', ['<sticker>']],
  ['what lacks an attribute still takes place', '<div><br-card br-uuid="" /></div><img>', ['<br-card>', '<img>']],
])('%s', (_what, html, blocks) => expect(shown(html)).toEqual(blocks));

test('what the composer writes comes back', () => {
  // The blank line in the text must come back as a paragraph break, and the quotes in the sticker
  // address must survive escaping.
  const html = htmlFromElements([TextElement('1 < 2 & <b>\n\ntwo'), StickerElement('https://s.example/a?b="c"')]);
  expect(shown(html)).toEqual(['1 < 2 & <b>', 'two', '<sticker>']);
  expect(parseContent(html).blocks.at(-1)).toMatchObject({ attributes: { src: 'https://s.example/a?b="c"' } });
});

test('every image of the web is listed once, in order; others have no address', () => {
  const [a, b, c] = ['a', 'b', 'c'].map((name) => `https://p.example/${name}`);
  const { images, blocks } = parseContent(
    `<img src="file:///d"><img src="${a}"><a href="x"><img src="${b}"></a><ul><li><img src="${c}"></li></ul><img src="${a}">`,
  );
  // The first address occurs twice but is listed once; the second sits in a link and the third in
  // a list, so both places are searched.
  expect(images).toEqual([a, b, c]);
  expect(blocks[0]).toMatchObject({ name: 'img', attributes: {} });
});

test('an element keeps the attributes of what it holds', () => {
  const html = '<poll-result title="T"><poll-item title="a" percent="1"></poll-item>x</poll-result>';
  expect(parseContent(html).blocks).toMatchObject([
    { attributes: { title: 'T' }, items: [{ title: 'a', percent: '1' }] },
  ]);
});

test.each([
  [
    'text-decoration:underline;font-style:italic;color: red',
    { textDecorationLine: 'underline', fontStyle: 'italic', color: ' red' },
  ],
  ['font-size:20px', { fontSize: 20, lineHeight: 20 }],
  ['font-size: 20.5pt;line-height:1em', { fontSize: 20, lineHeight: 20 }],
  ['line-height:1.5', { lineHeight: 18 }],
  ['line-height:30px', { lineHeight: 30 }],
  ['font-size:large; color:red;text-decoration: underline', {}],
])('the style %s', (css, style) => {
  const [block] = parseContent(`<p style="${css}">a</p>`).blocks;
  expect(block?.kind === 'paragraph' && block.runs[0]?.pieces[0]?.style).toEqual(style);
});

// At this length, a search for ">" from every "<" would outlast the test's time limit.
test('a long text without end tags stays plain text', () => {
  const text = '<a'.repeat(1_000_000);
  const [block] = parseContent(text).blocks;
  expect(block?.kind === 'paragraph' && block.runs[0]?.pieces[0]?.text === text).toBe(true);
});

// parseContent sets no limit on nesting or size itself, so both cases rest on parseHtml. In the
// second, the 90 unclosed "b" elements differ by id, so HTML reopens all of them in each later
// paragraph: 1000 paragraphs would hold 90,000 of them.
test.each([
  ['is too deep', `${'<b>'.repeat(2000)}a &amp; b`, 'a & b'],
  [
    'reopens its tags in every paragraph',
    Array.from({ length: 90 }, (_, id) => `<p><b id=${id}></p>`).join('') + '<p>x'.repeat(1000),
    'x'.repeat(1000),
  ],
])('a body that %s is shown as plain text', (_, html, text) => {
  expect(outline(parseContent(html).blocks)).toEqual([text]);
});

test('a long article keeps its paragraphs', () => {
  // Length alone must not trigger the plain text of the cases above.
  expect(parseContent('<p>a <strong>b</strong></p>'.repeat(500)).blocks).toHaveLength(500);
});

// Without a declared line height the clamped font size serves as one, hence the same number for
// both.
test.each([
  ['font-size:0', 8],
  ['font-size:99999px', 72],
])('"%s" is kept within bounds', (css, size) => {
  expect(parseContent(`<p style="${css}">a</p>`).blocks).toMatchObject([
    { runs: [{ pieces: [{ style: { fontSize: size, lineHeight: size } }] }] },
  ]);
});
