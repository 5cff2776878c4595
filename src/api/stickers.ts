import { get, post, unlessRefused } from './client.ts';
import type { StickerPack } from './records.ts';

/** Loads the packs that changed since the signature; an empty signature loads all. */
export const updateSticker = (signature: string) =>
  get<{ updates?: { packs?: StickerPack[]; signature?: string } }>('/forum/sticker/packs/updates', { signature });
export const gifCategoryList = () => post<{ title: string; url: string }[]>('/forum/gif/category').then(unlessRefused);
