/*
 * Turns one response of the GIF search into a page for `usePagedLoad`, keeping only the fields
 * that a `GifItem` needs.
 */
import { type GifItem, type GifRecord, search } from '#api/GiphyAPI.ts';
import type { RowsPage } from '#components/list/usePagedLoad.ts';

/**
 * Gives null for missing text, for text that isn't a number and for zero: "240" becomes 240, but
 * "0" becomes null.
 */
const wholeNumber = (text = '') => Number.parseInt(text, 10) || null;

/**
 * Returns an array so that `flatMap` drops a record without a full-size URL.
 */
function gifItemsOf(gif?: GifRecord): GifItem[] {
  const { fixed_height: full, fixed_height_downsampled: small, fixed_height_still: still } = gif?.images ?? {};
  if (!full?.url) return [];
  return [
    {
      url: full.url,
      downsampled: small?.url ?? null,
      width: wholeNumber(full.width),
      height: wholeNumber(full.height),
      size: wholeNumber(full.size),
      ...(gif?.id && { giphy_id: gif.id }),
      ...(still && { preview: still.url }),
    },
  ];
}

/** One page of a search. A response for another offset counts as failed, and the same offset is requested again. */
export async function gifPage(keyword: string, offset: number): Promise<RowsPage<GifItem>> {
  const { pagination, data = [] } = await search(keyword, offset);
  if (pagination?.offset !== offset) return { next_offset: offset };
  // Advances by the service's count, not by the items kept: offset 16 with a count of 2 gives 18
  // even if one record was dropped. A count of 0 gives -1, the end.
  return { items: data.flatMap(gifItemsOf), next_offset: pagination.count > 0 ? offset + pagination.count : -1 };
}
