import { escapeHtml } from './html.ts';
import { attributesOf, childrenOf, type HtmlNode, isText, parseHtml } from './htmlTree.ts';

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

interface ComposerImage {
  /** A local file until it is uploaded. */
  uri: string;
  /** Bytes. */
  size?: number;
  width?: number;
  height?: number;
  /** A still frame of an animated image. */
  preview?: string;
  giphy_id?: string;
}

interface TextBlock {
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
export type ComposerElement = TextBlock | ImageBlock | StickerBlock | GoodsCardBlock | BRCardBlock;

const IMAGE_DATA = ['size', 'width', 'height', 'preview', 'giphy_id'] as const;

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

function htmlFromText(text: string): string {
  const lines = text.replace('\u200b', '').trim().split('\n');
  return lines.map((line) => line && `<p>${escapeHtml(line)}</p>`).join('');
}

function htmlFromImage(image: ComposerImage): string {
  const data = IMAGE_DATA.filter((name) => image[name]).map((name) =>
    attribute(`data-${name.replace('_', '-')}`, image[name]),
  );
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
const READ = new Map<string, [attribute: string, make: (value: string) => ComposerElement]>([
  ['img', ['src', (uri) => ImageElement({ uri })]],
  ['sticker', ['src', StickerElement]],
  ['goods-card', ['goods-uuid', GoodsCardElement]],
  ['br-card', ['br-uuid', BRCardElement]],
]);

function elementFromLeaf(node: HtmlNode): ComposerElement | null {
  if (isText(node)) return node.value.trim() ? TextElement(node.value) : null;
  const [name, make] = READ.get(node.nodeName) ?? [];
  const value = name && attributesOf(node)[name];
  return value && make ? make(value) : null;
}

/** The blocks of a stored fragment, for editing. Neighbouring texts become the lines of one block. */
export function elementsFromHtml(html: string | null | undefined): ComposerElement[] {
  const blocks: ComposerElement[] = [];
  for (const leaf of html ? leavesOf(parseHtml(html)) : []) {
    const block = elementFromLeaf(leaf);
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
