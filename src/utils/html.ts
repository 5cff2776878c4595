import { decodeHTML } from 'entities';

const STICKER = /<sticker[^>]*>/gi;
const IMAGE = /<img[^>]*>/gi;
const TAG = /<[^>]*>/g;

/** Matches a sticker that is self-closing, or has only text before its closing tag. */
const CLOSED_STICKER = /<sticker\b[^<>]*(?:\/>|>[^<]*<\/sticker\s*>)/gi;
const ADDRESS = /\ssrc\s*=\s*"([^"]+)"/i;
const WEB_ADDRESS = /\ssrc\s*=\s*"(https?:\/\/[^"]*)"/i;

/** Cuts the HTML after its last tag. In hostile input, every later "<" would be scanned to the end. */
const tagged = (html: string) => html.slice(0, html.lastIndexOf('>') + 1);

function replaceTags(html: string, tag: RegExp, text: string): string {
  const head = tagged(html);
  return head.replace(tag, text) + html.slice(head.length);
}

function removeTags(html: string, replaceMedia: boolean): string {
  // A title may arrive as a number.
  let text = String(html);
  if (replaceMedia) text = replaceTags(replaceTags(text, STICKER, '[sticker]'), IMAGE, '[image]');
  return replaceTags(text, TAG, '');
}

/** The table of all entities takes long to build, and most texts have none. */
const decode = (text: string) => (text.includes('&') ? decodeHTML(text) : text);

/** The text of a fragment, untrimmed. */
export function decodeHtmlTags(html?: string | null): string {
  return html ? decode(removeTags(html, false)) : '';
}

/** The text of a fragment; with `replaceMedia`, "[sticker]" and "[image]" stand for the images. */
export function stripHtmlTags(html?: string | null, replaceMedia = false, keepLineBreaks = true): string {
  if (!html) return '';
  const text = decode(removeTags(html, replaceMedia));
  return (keepLineBreaks ? text : text.replace(/\r\n?|\n/g, ' ')).trim();
}

/** Escapes plain text for use in HTML. */
export const escapeHtml = (text: string): string =>
  text.replace(/&/g, '&amp;').replace(/</g, '&lt;').replace(/>/g, '&gt;');

function addresses(html: string | null | undefined, tag: RegExp, address: RegExp, limit: number): string[] {
  const found: string[] = [];
  for (const [element] of tagged(html ?? '').matchAll(tag)) {
    const value = address.exec(element)?.[1];
    if (value) found.push(value);
    if (value && found.length === limit) break;
  }
  return found;
}

/** The URLs of the remote images, in order; a limit of 0 gives all. */
export function imagesInHtml(html?: string | null, limit = 1): string[] {
  return addresses(html, IMAGE, WEB_ADDRESS, limit);
}

export function stickersInHtml(html?: string | null, limit = 1): string[] {
  return addresses(html, CLOSED_STICKER, ADDRESS, limit);
}
