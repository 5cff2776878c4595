/** Cuts a positive value to `digits` decimals and drops trailing zeros; a negative one keeps only its whole part. */
export function formatNumber(value: number, digits = 2, round: (scaled: number) => number = Math.floor): string {
  const scale = 10 ** digits;
  const scaled = round(value * scale);
  const whole = String(Math.trunc(scaled / scale));
  const fraction = scaled % scale;
  return fraction > 0 ? `${whole}.${String(fraction).padStart(digits, '0').replace(/0+$/, '')}` : whole;
}

/** For example "1.50k", "2.00m" or "999m+"; empty without a count. */
export function formatExactCount(count?: number | null): string {
  if (!count || !(count > 0)) return '';
  if (count < 1000) return String(count);
  if (count < 1_000_000) return `${(count / 1000).toFixed(2)}k`;
  if (count < 1_000_000_000) return `${(count / 1_000_000).toFixed(2)}m`;
  return '999m+';
}

/** Like `formatExactCount`, but "1k" and "1m" for values less than one per cent above those. */
export function formatCount(count?: number | null): string {
  if (count && count >= 1000 && count < 1010) return '1k';
  if (count && count >= 1_000_000 && count < 1_010_000) return '1m';
  return formatExactCount(count);
}

export function pluralize(count: number | null | undefined, word: string, plural = ''): string {
  if (!count || !(count > 1)) return word;
  return plural || word + (/(?:s|sh|ch|x|z)$/.test(word) ? 'es' : 's');
}

export function formatCountWithUnit(
  count: number | null | undefined,
  word: string,
  plural = '',
  format = formatCount,
): string {
  return count && count > 0 ? `${format(count)} ${pluralize(count, word, plural)}` : '';
}

/** For example "1,234.5678"; with `digits`, exactly that many decimals. */
export function formatNumberWithCommas(value: number, digits?: number): string {
  const [whole = '', ...fraction] = (digits ? value.toFixed(digits) : String(value)).split('.');
  return [whole.replace(/\B(?=(?:\d{3})+$)/g, ','), ...fraction].join('.');
}

/** The nearest value within the range; `min` wins when the range is empty. */
export const clamp = (value: number, min: number, max: number): number => Math.max(min, Math.min(value, max));
