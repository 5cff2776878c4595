import { decodeHTML } from 'entities';

const STICKER = /<sticker[^>]*>/gi;
const IMAGE = /<img[^>]*>/gi;
const TAG = /<[^>]*>/g;

const IMAGE_ADDRESS = /<img\b[^>]*?\ssrc\s*=\s*"(https?:\/\/[^"]*)"/gi;
/** Closed in itself, or with nothing but text before its closing tag. */
const STICKER_ADDRESS = /<sticker\b[^>]*?\ssrc\s*=\s*"([^"]+)"[^>]*?(?:\/>|>[^<]*<\/sticker\s*>)/gi;

function removeTags(html: string, replaceMedia: boolean): string {
  // Without a ">" ahead, every "<" of a hostile text would be searched to its end.
  const end = html.lastIndexOf('>') + 1;
  const tagged = html.slice(0, end);
  const text = replaceMedia ? tagged.replace(STICKER, '[sticker]').replace(IMAGE, '[image]') : tagged;
  return text.replace(TAG, '') + html.slice(end);
}

/** The text of a fragment, untrimmed. */
export function decodeHtmlTags(html?: string | null): string {
  return html ? decodeHTML(removeTags(html, false)) : '';
}

/** The text of a fragment; with `replaceMedia`, "[sticker]" and "[image]" stand for the pictures. */
export function stripHtmlTags(html?: string | null, replaceMedia = false, keepLineBreaks = true): string {
  if (!html) return '';
  const text = decodeHTML(removeTags(html, replaceMedia));
  return (keepLineBreaks ? text : text.replace(/\r\n?|\n/g, ' ')).trim();
}

function addresses(html: string | null | undefined, pattern: RegExp, limit: number): string[] {
  const found: string[] = [];
  for (const [, address = ''] of html?.matchAll(pattern) ?? []) {
    found.push(address);
    if (found.length === limit) break;
  }
  return found;
}

/** Addresses of the pictures on the web, in order; a limit of 0 gives all. */
export function imagesInHtml(html?: string | null, limit = 1): string[] {
  return addresses(html, IMAGE_ADDRESS, limit);
}

export function stickersInHtml(html?: string | null, limit = 1): string[] {
  return addresses(html, STICKER_ADDRESS, limit);
}
