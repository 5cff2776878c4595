import { get, load } from './client.ts';

export interface StickerRecord {
  sticker_id: string;
  /** The thumbnail shown in the sticker keyboard. */
  thumbnail_url: string;
  /** The image that is posted. */
  sticker_url: string;
}

export interface StickerPack {
  pack_id: string;
  pack_name: string;
  thumbnail_url: string;
  banner_img_url: string;
  stickers: StickerRecord[];
}

/** Loads the packs that changed since the signature; an empty signature loads all. */
export const updateSticker = (signature: string) =>
  get<{ updates?: { packs?: StickerPack[]; signature?: string } }>('/forum/sticker/packs/updates', { signature });
export const gifCategoryList = () => load<{ title: string; url: string }[]>('/forum/gif/category');
