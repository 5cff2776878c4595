import type { Id } from '#api/records.ts';
import { encodeParamValue } from '#utils/url.ts';

/** Template tag for in-app URLs; it escapes the values. */
export function pageUrl(texts: TemplateStringsArray, ...values: (Id | null | undefined)[]): string {
  return String.raw({ raw: texts }, ...values.map((value) => encodeParamValue(value ?? '')));
}
