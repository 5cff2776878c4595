import { get } from './client.ts';

/** A GIF in the GIF service's own format, whose numbers are strings. */
export interface GifRecord {
  id?: string;
  images?: {
    fixed_height?: { url: string; width?: string; height?: string; size?: string };
    fixed_height_downsampled?: { url: string };
    fixed_height_still?: { url: string };
  };
}

/** The GIF that the picker returns to its opener. */
export interface GifItem {
  url: string;
  downsampled: string | null;
  width: number | null;
  height: number | null;
  size: number | null;
  giphy_id?: string;
  preview?: string;
}

export interface GifSearchResult {
  pagination?: { offset: number; count: number };
  data?: GifRecord[];
}

const PAGE_SIZE = 16;

export const search = (text: string, offset?: number, limit?: number) =>
  get<GifSearchResult>('/forum/giphy/search', { q: text, offset: offset || 0, limit: limit || PAGE_SIZE });
export const trending = (offset?: number, limit?: number) =>
  get<GifSearchResult>('/forum/giphy/trending', { offset: offset || 0, limit: limit || PAGE_SIZE });
