import { isRecord } from '#utils/collections.ts';
import { parseJson } from '#utils/parseJson.ts';
import { decodeIfEncoded } from '#utils/url.ts';

/** A message from a web page. Any page can post anything, so each consumer checks its fields. */
export type PageMessage = Record<string, unknown>;

/** Reads a JSON object, which may be URI-encoded as a whole. */
export function parsePageMessage(text: string): PageMessage | undefined {
  const message = parseJson(decodeIfEncoded(text));
  return isRecord(message) ? message : undefined;
}
