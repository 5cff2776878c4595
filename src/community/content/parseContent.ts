import type { TextStyle } from 'react-native';
import { inAppLinkTarget } from '#app/settings.ts';
import { attributesOf, childrenOf, type HtmlNode, type HtmlText, isText, parseHtml } from '#utils/htmlTree.ts';
import { clamp } from '#utils/numbers.ts';
import { isWebAddress } from '#utils/url.ts';

export interface ContentLink {
  href: string;
  /** Whether the link opens as a page of the app. */
  inApp: boolean;
  /** Whether the link is rendered on its own, as a button. */
  pill: boolean;
}

export interface TextPiece {
  text: string;
  bold: boolean;
  style?: TextStyle;
}

/** Neighbouring texts outside of links, or the whole text of one link. */
export interface TextRun {
  link?: ContentLink;
  pieces: TextPiece[];
}

interface ParagraphBlock {
  kind: 'paragraph';
  runs: TextRun[];
}

interface ListBlock {
  kind: 'list';
  ordered: boolean;
  items: ContentBlock[][];
}

/** An image, sticker or card, identified by its tag. Its renderer checks the attributes. */
export interface ElementBlock {
  kind: 'element';
  name: string;
  attributes: Partial<Record<string, string>>;
  /** The attributes of the children of a "poll-result" or "define-list". */
  items: Partial<Record<string, string>>[];
  /** The link around an image. */
  link?: ContentLink;
}

export type ContentBlock = ParagraphBlock | ListBlock | ElementBlock;

interface Content {
  blocks: ContentBlock[];
  /** The URLs of all images, in order and without duplicates. */
  images: string[];
}

/** Matches tags, comments and declarations, or a lone "<" that starts none of them. */
const MARKUP = /<(?:(?:\/?[a-z]|[!?])[^>]*>)?/gi;

/** Matches by prefix, so that "br" and "pre" are kept too. */
const KEPT_TAG = /^<\/?(?:a|b|div|p|img|sticker|h[1-5]|strong|define-list|define-item|ol|ul|li|ca-form|goods-card)/i;

/** Removes all other tags and keeps their text. Any "<" after the last ">" is plain text. */
function stripTags(html: string): string {
  const end = html.lastIndexOf('>') + 1;
  const head = html.slice(0, end).replace(MARKUP, (tag) => (tag === '<' ? '&lt;' : KEPT_TAG.test(tag) ? tag : ''));
  return head + html.slice(end).replaceAll('<', '&lt;');
}

const ITEM_TAGS: Record<string, string> = {
  'poll-result': 'poll-item',
  'define-list': 'define-item',
  ol: 'li',
  ul: 'li',
};
const ELEMENTS = ['img', 'ad-card', 'ad-card-comment', 'ca-form', 'goods-card', 'purchase-card', 'br-card'];
const BOLD = ['h1', 'h2', 'h3', 'h4', 'h5', 'strong', 'b'];

interface Leaf {
  node: HtmlNode;
  /** The enclosing "a" element. */
  anchor?: HtmlNode;
}

const isBreak = ({ nodeName }: HtmlNode) => nodeName === 'br';

function isRendered(node: HtmlNode): boolean {
  const { nodeName } = node;
  if (nodeName === 'sticker') return Boolean(attributesOf(node).src);
  return isText(node) || isBreak(node) || nodeName in ITEM_TAGS || ELEMENTS.includes(nodeName);
}

/** The nodes to render, in order. A card with children is not a leaf: its children render instead. */
function leavesOf(node: HtmlNode, anchor?: HtmlNode): Leaf[] {
  const children = childrenOf(node);
  if (children.length === 0 || node.nodeName in ITEM_TAGS) return isRendered(node) ? [{ node, anchor }] : [];
  const enclosingAnchor = node.nodeName === 'a' ? node : anchor;
  return children.flatMap((child) => leavesOf(child, enclosingAnchor));
}

function linkOf(anchor: HtmlNode): ContentLink {
  const { href = '', target, 'data-style': style } = attributesOf(anchor);
  return { href, inApp: target === inAppLinkTarget, pill: style === 'pill-button' };
}

const isInline = (node: HtmlNode) => node.nodeName === 'strong' || (node.nodeName === 'a' && !linkOf(node).pill);

/** The element whose paragraph a text belongs to. A "b" starts its own paragraph, except inside a link. */
function paragraphOf({ node, anchor }: Leaf): HtmlNode | null {
  let parent = (node as HtmlText).parentNode as HtmlNode | null;
  let inLink = Boolean(anchor);
  while (parent && (isInline(parent) || (inLink && parent.nodeName === 'b'))) {
    if (parent === anchor) inLink = false;
    parent = 'parentNode' in parent ? parent.parentNode : null;
  }
  return parent;
}

const MIN_TEXT_SIZE = 8;
const MAX_TEXT_SIZE = 72;
const DEFAULT_TEXT_SIZE = 18;

/** A font size or line height from content, within bounds: Android throws on a size of 0. */
function textSize(declaration = ''): number | undefined {
  const digits = /\d+/.exec(declaration)?.[0];
  return digits === undefined ? undefined : clamp(Number(digits), MIN_TEXT_SIZE, MAX_TEXT_SIZE);
}

/** The few CSS declarations that a text inherits from its parent; they must be written without spaces. */
function styleOf(parent: HtmlNode | null): TextStyle | undefined {
  const css = parent && attributesOf(parent).style;
  if (!css) return undefined;
  const declared = new Map(css.split(';').map((line) => line.split(':') as [string, string | undefined]));
  const size = textSize(declared.get('font-size'));
  const declaredHeight = textSize(declared.get('line-height'));
  // A height without a unit, such as 1.5, is a factor, and would put the lines on top of each other.
  const lineHeight = declaredHeight === undefined ? size : Math.max(declaredHeight, size ?? DEFAULT_TEXT_SIZE);
  const color = declared.get('color');
  return {
    ...(declared.get('text-decoration') === 'underline' && { textDecorationLine: 'underline' }),
    ...(declared.get('font-style') === 'italic' && { fontStyle: 'italic' }),
    ...(color && { color }),
    ...(size !== undefined && { fontSize: size }),
    ...(lineHeight !== undefined && { lineHeight }),
  };
}

/** The text of one leaf of a paragraph. Whitespace at the ends of a line is dropped. */
function textAt(leaves: Leaf[], at: number): string {
  const isEnd = (neighbour?: Leaf) => !neighbour || isBreak(neighbour.node);
  const node = leaves[at]?.node as HtmlNode;
  if (!isText(node)) return '\n';
  const text = isEnd(leaves[at - 1]) ? node.value.trimStart() : node.value;
  return isEnd(leaves[at + 1]) ? text.trimEnd() : text;
}

function runsOf(leaves: Leaf[]): TextRun[] {
  const runs: TextRun[] = [];
  let last: Leaf | undefined;
  for (const [at, leaf] of leaves.entries()) {
    const { parentNode } = leaf.node as HtmlText;
    if (!last || last.anchor !== leaf.anchor) {
      runs.push({ link: leaf.anchor && linkOf(leaf.anchor), pieces: [] });
    }
    runs.at(-1)?.pieces.push({
      text: textAt(leaves, at),
      bold: BOLD.includes(parentNode?.nodeName ?? ''),
      style: leaf.anchor ? undefined : styleOf(parentNode),
    });
    last = leaf;
  }
  return runs;
}

function elementOf({ node, anchor }: Leaf): ListBlock | ElementBlock {
  const name = node.nodeName;
  const attributes = attributesOf(node);
  // Anyone may have written the address of an image.
  if (!isWebAddress(attributes.src)) delete attributes.src;
  const itemNodes = childrenOf(node).filter((child) => child.nodeName === ITEM_TAGS[name]);
  if (name === 'ol' || name === 'ul') {
    // Each part of an item is laid out separately.
    const items = itemNodes.map((item) => childrenOf(item).flatMap((part) => blocksOf(part)));
    return { kind: 'list', ordered: name === 'ol', items };
  }
  return {
    kind: 'element',
    name,
    attributes,
    items: itemNodes.map(attributesOf),
    link: anchor && linkOf(anchor),
  };
}

function blocksOf(root: HtmlNode): ContentBlock[] {
  const blocks: ContentBlock[] = [];
  let texts: Leaf[] = [];
  let paragraph: HtmlNode | null | undefined;
  /** Whitespace and line breaks count only between two texts of a paragraph. */
  let blanks: Leaf[] = [];
  const endParagraph = () => {
    if (texts.length) blocks.push({ kind: 'paragraph', runs: runsOf(texts) });
    texts = [];
    blanks = [];
    paragraph = undefined;
  };
  for (const leaf of leavesOf(root)) {
    if (!isText(leaf.node) && !isBreak(leaf.node)) {
      endParagraph();
      blocks.push(elementOf(leaf));
      continue;
    }
    const own = paragraphOf(leaf);
    const isBlank = !isText(leaf.node) || !leaf.node.value.trim();
    if (isBlank) {
      if (own === paragraph) blanks.push(leaf);
      continue;
    }
    if (own !== paragraph) endParagraph();
    texts.push(...blanks, leaf);
    blanks = [];
    paragraph = own;
  }
  endParagraph();
  return blocks;
}

function imagesIn(blocks: ContentBlock[]): string[] {
  return blocks.flatMap((block) => {
    if (block.kind === 'list') return block.items.flatMap(imagesIn);
    return block.kind === 'element' && block.name === 'img' && block.attributes.src ? [block.attributes.src] : [];
  });
}

function parse(html: string): Content {
  const blocks = blocksOf(parseHtml(stripTags(html)));
  return { blocks, images: [...new Set(imagesIn(blocks))] };
}

const CACHE_SIZE = 200;
const cache = new Map<string, Content>();

/** Parses an HTML fragment into blocks. Recent results are cached, because list rows mount repeatedly. */
export function parseContent(html: string): Content {
  const content = cache.get(html) ?? parse(html);
  cache.delete(html);
  cache.set(html, content);
  if (cache.size > CACHE_SIZE) cache.delete(cache.keys().next().value as string);
  return content;
}
