import { get } from './client.ts';
import type { GifSearchResult } from './records.ts';

const PAGE_SIZE = 16;

export const search = (text: string, offset?: number, limit?: number) =>
  get<GifSearchResult>('/forum/giphy/search', { q: text, offset: offset || 0, limit: limit || PAGE_SIZE });
export const trending = (offset?: number, limit?: number) =>
  get<GifSearchResult>('/forum/giphy/trending', { offset: offset || 0, limit: limit || PAGE_SIZE });
