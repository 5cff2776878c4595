import { escapeHtml } from './html.ts';
import { attributesOf, childrenOf, type HtmlNode, isText, parseHtml, sourceOf } from './htmlTree.ts';

/** The kinds of blocks in which the composers edit a body. */
export const ElementType = {
  text: 'text',
  image: 'image',
  sticker: 'sticker',
  goodsCard: 'goods-card',
  brCard: 'br-card',
} as const;

/** The composers' limits; lengths in characters. */
export const ComposerConstants = {
  TITLE_MIN_LENGTH: 5,
  TITLE_MAX_LENGTH: 255,
  CONTENT_MIN_LENGTH: 5,
  CONTENT_MAX_LENGTH: 10000,
  REPLY_MIN_LENGTH: 5,
  REPLY_MAX_LENGTH: 2000,
  POLL_OPTION_MAX_LENGTH: 25,
  MAX_NUM_OF_OPTIONS: 5,
  MIN_NUM_OF_OPTIONS: 2,
} as const;

export interface ComposerImage {
  /** A local file until it is uploaded. */
  uri: string;
  /** In bytes. */
  size?: number;
  width?: number;
  height?: number;
  /** A still frame of an animated image. */
  preview?: string;
  giphy_id?: string;
}

export interface TextBlock {
  type: 'text';
  text: string;
  selection: { start: number; end: number };
}
interface ImageBlock {
  type: 'image';
  image: ComposerImage;
}
interface StickerBlock {
  type: 'sticker';
  src: string;
}
interface GoodsCardBlock {
  type: 'goods-card';
  goods_uuid: string;
}
interface BRCardBlock {
  type: 'br-card';
  br_uuid: string;
}
/** A card of an edited body that the editor does not know. It is written back unchanged. */
interface UnknownBlock {
  type: 'unknown';
  html: string;
}
export type ComposerElement = TextBlock | ImageBlock | StickerBlock | GoodsCardBlock | BRCardBlock | UnknownBlock;

const IMAGE_DATA = ['size', 'width', 'height', 'preview', 'giphy_id'] as const;
const dataAttribute = (name: string) => `data-${name.replace('_', '-')}`;

export const TextElement = (text: string): TextBlock => ({ type: 'text', text, selection: { start: 0, end: 0 } });
export const ImageElement = (image: ComposerImage): ImageBlock => ({ type: 'image', image });
export const StickerElement = (src: string): StickerBlock => ({ type: 'sticker', src });
export const GoodsCardElement = (goods_uuid: string): GoodsCardBlock => ({ type: 'goods-card', goods_uuid });
export const BRCardElement = (br_uuid: string): BRCardBlock => ({ type: 'br-card', br_uuid });

export function mergeTextElements(blocks: TextBlock[]): TextBlock | null {
  return blocks.length ? TextElement(blocks.map(({ text }) => text).join('\n')) : null;
}

const attribute = (name: string, value: unknown) => `${name}="${String(value).replace(/"/g, '&quot;')}"`;

/** The div closes the element: parsers ignore the self-closing slash of non-HTML elements. */
const inDivision = (element: string) => `<div><${element} /></div>`;

/** A comment that is nothing but a sticker. */
export const stickerComment = (src: string): string => `<sticker ${attribute('src', src)} />`;

/** A photo that follows a review's text. */
export const reviewPhotoHtml = ({ uri, width, height }: ComposerImage): string =>
  `<img ${attribute('src', uri)} ${attribute('data-width', width)} ${attribute('data-height', height)} />`;

function htmlFromText(text: string): string {
  const lines = text.replace('\u200b', '').trim().split('\n');
  return lines.map((line) => line && `<p>${escapeHtml(line)}</p>`).join('');
}

function htmlFromImage(image: ComposerImage): string {
  const data = IMAGE_DATA.filter((name) => image[name]).map((name) => attribute(dataAttribute(name), image[name]));
  return inDivision(`img ${attribute('src', image.uri)} ${data.join(' ')}`);
}

function htmlFromElement(block: ComposerElement | null | undefined): string {
  switch (block?.type) {
    case 'text':
      return block.text ? htmlFromText(block.text) : '';
    case 'image':
      return block.image?.uri ? htmlFromImage(block.image) : '';
    case 'sticker':
      return block.src ? `<div>${stickerComment(block.src)}</div>` : '';
    case 'goods-card':
      return inDivision(`goods-card ${attribute('goods-uuid', block.goods_uuid)}`);
    case 'br-card':
      return inDivision(`br-card ${attribute('br-uuid', block.br_uuid)}`);
    case 'unknown':
      return `<div>${block.html}</div>`;
    default:
      return '';
  }
}

/** The content fragment that is sent and stored. */
export function htmlFromElements(blocks: (ComposerElement | null | undefined)[]): string {
  return blocks.map(htmlFromElement).join('');
}

function leavesOf(node: HtmlNode): HtmlNode[] {
  const children = childrenOf(node);
  return children.length ? children.flatMap(leavesOf) : [node];
}

/** The elements that are read as blocks, each with its required attribute. */
const BLOCK_PARSERS = new Map<string, [attribute: string, make: (value: string) => ComposerElement]>([
  ['img', ['src', (uri) => ImageElement({ uri })]],
  ['sticker', ['src', StickerElement]],
  ['goods-card', ['goods-uuid', GoodsCardElement]],
  ['br-card', ['br-uuid', BRCardElement]],
]);

function elementFromLeaf(node: HtmlNode): ComposerElement | null {
  if (isText(node)) return node.value.trim() ? TextElement(node.value) : null;
  const [name, make] = BLOCK_PARSERS.get(node.nodeName) ?? [];
  const value = name && attributesOf(node)[name];
  return value && make ? make(value) : null;
}

function imageData(node: HtmlNode): Partial<ComposerImage> {
  const attributes = attributesOf(node);
  const entries = IMAGE_DATA.map((name) => {
    const text = attributes[dataAttribute(name)];
    return [name, name === 'preview' || name === 'giphy_id' ? text : Number(text)];
  });
  return Object.fromEntries(entries.filter(([, value]) => value));
}

/** Cards are custom elements, whose names have a hyphen. */
const isCard = ({ nodeName }: HtmlNode) => nodeName === 'sticker' || /^[a-z].*-/.test(nodeName);

function losslessElements(node: HtmlNode, html: string): (ComposerElement | null)[] {
  const block = elementFromLeaf(node);
  const inner = () => childrenOf(node).flatMap((child) => losslessElements(child, html));
  if (block?.type === 'image') return [ImageElement({ ...block.image, ...imageData(node) })];
  if (block || !isCard(node)) return [block, ...inner()];
  const { whole, startTag } = sourceOf(node, html);
  // The parser ignores the slash, and treats what follows a self-closed card as its children.
  return startTag.endsWith('/>')
    ? [{ type: 'unknown', html: startTag }, ...inner()]
    : [{ type: 'unknown', html: whole }];
}

/**
 * The blocks of a stored fragment, for editing. Neighbouring texts become the lines of one block. With `lossless`,
 * images keep their data attributes and unknown cards keep their place.
 */
export function elementsFromHtml(html: string | null | undefined, { lossless = false } = {}): ComposerElement[] {
  if (!html) return [];
  const found = lossless
    ? losslessElements(parseHtml(html, { withSource: true }), html)
    : leavesOf(parseHtml(html)).map(elementFromLeaf);
  const blocks: ComposerElement[] = [];
  for (const block of found) {
    const last = blocks.at(-1);
    if (block?.type === 'text' && last?.type === 'text') last.text += `\n${block.text}`;
    else if (block) blocks.push(block);
  }
  return blocks;
}

/** The local images by their address, which is also the name of the file's part in the request. */
export function imagesToUploadFromElements(blocks: ComposerElement[]): Record<string, ComposerImage> {
  const images = blocks.flatMap((block) => (block.type === 'image' && block.image?.uri ? [block.image] : []));
  return Object.fromEntries(images.filter(({ uri }) => !/^https?:\/\//.test(uri)).map((image) => [image.uri, image]));
}
