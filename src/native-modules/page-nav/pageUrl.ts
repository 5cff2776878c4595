import type { Id } from '#api/records.ts';
import { encodeParamValue } from '#utils/url.ts';

/** Writes an in-app URL; no value in it can change its meaning. */
export function pageUrl(texts: TemplateStringsArray, ...values: (Id | null | undefined)[]): string {
  return String.raw({ raw: texts }, ...values.map((value) => encodeParamValue(value ?? '')));
}
