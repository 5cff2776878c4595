import type { AdConfig } from '#api/records.ts';

interface Options {
  /** The row index of the first comment, from which ads are counted; negative without comments. */
  firstComment?: number;
}

/** Whether an ad row follows the row with this index. */
export function hasAdAfter(config: AdConfig | undefined, index: number, options: Options = {}): boolean {
  const { firstComment = 0 } = options;
  const { ad_unit_id, ad_position: position = 0, ad_frequency: frequency = 0 } = config ?? {};
  const place = index - firstComment;
  if (!ad_unit_id || position < 0 || place < 0 || firstComment < 0) return false;
  if (options.firstComment !== undefined && frequency < 0) return false;
  return place === position || (frequency > 0 && place % frequency === position);
}
