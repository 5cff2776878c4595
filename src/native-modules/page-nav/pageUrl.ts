import type { Id } from '../../api/records';
import { encodeParamValue } from '../../utils/url';

/** Writes an in-app URL; no value in it can change its meaning. */
export function pageUrl(texts: TemplateStringsArray, ...values: (Id | null | undefined)[]): string {
  return String.raw({ raw: texts }, ...values.map((value) => encodeParamValue(value ?? '')));
}
