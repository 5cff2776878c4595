/*
 * Serves sticker packs and GIF results that are generated in code. The packs are built once, when
 * the module loads, and are sent together with a signature. Search and trending share one handler,
 * which derives each id from the keyword and a position, so equal queries give equal ids.
 */
import type { GifRecord } from '#api/GiphyAPI.ts';
import type { StickerPack } from '#api/stickers.ts';
import { type Community, pageOf } from './community.ts';
import { picture } from './data/pictures.ts';
import { type Endpoints, serve } from './endpoints.ts';

/**
 * Has to change whenever `packs` changes: a client that sends this value back gets an empty object
 * instead of the packs.
 */
const SIGNATURE = 'packs-of-december';

const packs = ['Hello you', 'Big feelings', 'Tiny wins', 'Good night'].map(
  (pack_name, pack): StickerPack => ({
    pack_id: `pack-${pack + 1}`,
    pack_name,
    thumbnail_url: picture('sticker', pack_name),
    banner_img_url: picture('sea', pack_name),
    stickers: Array.from({ length: 12 }, (_, at) => {
      const sticker_url = picture('sticker', `${pack + 1}-${at + 1}`);
      return { sticker_id: `sticker-${pack + 1}-${at + 1}`, thumbnail_url: sticker_url, sticker_url };
    }),
  }),
);

/** The number of results for any keyword. A keyword of only z's finds nothing. */
const GIFS = 50;

export const stickers = (community: Community) => {
  const gifs: Endpoints[string] = ({ q = 'trending', offset, limit }) => {
    // The keyword `zzz` gives an empty list, while `jazz` or an empty keyword gives the full 50.
    const all = Array.from({ length: /^z+$/.test(q) ? 0 : GIFS }, (_, at): GifRecord => {
      const url = picture('gif', `${q}-${at}`);
      return {
        id: `${q}-${at}`,
        images: {
          fixed_height: { url, width: '240', height: '240', size: '1200' },
          fixed_height_downsampled: { url },
          fixed_height_still: { url: url.replace('/gif/', '/sticker/') },
        },
      };
    });
    // `count` is the size of this page, not of the whole result.
    const [data] = pageOf(all, offset, Number(limit));
    return { pagination: { offset: Number(offset), count: data.length }, data };
  };
  return serve(community.people, {
    'GET /forum/sticker/packs/updates': ({ signature }) =>
      signature === SIGNATURE ? {} : { updates: { packs, signature: SIGNATURE } },
    'POST /forum/gif/category': () =>
      ['Hugs', 'Yes!', 'Sleepy', 'Proud', 'Coffee', 'Dance', 'Thank you', 'Good luck', 'Oh no', 'Party'].map(
        (title) => ({ title, url: picture('gif', title) }),
      ),
    'GET /forum/giphy/search': gifs,
    'GET /forum/giphy/trending': gifs,
  });
};
