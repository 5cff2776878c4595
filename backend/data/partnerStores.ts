/*
 * Builds the sample page of welcome boxes, with one tab for each partner store. `partnerStorePage`
 * passes every row of the store table to `storeTab`, which works the store's name and color into
 * shared texts and asks `welcomeGoods` for the products. The goods and the video topic come from
 * the community that is passed in, and nothing is kept between calls.
 */
import type { TpbrMetadata, TpbrProduct, TpbrTab } from '#api/partnerStoreRecords.ts';
import type { Community } from '../community.ts';
import { picture } from './pictures.ts';

/**
 * The number is the tab's `channel_type`, and it also decides where `welcomeGoods` starts in the
 * goods list, so renumbering a store changes its products too. `as const` keeps each row a tuple,
 * which `storeTab` destructures by position.
 */
const STORES = [
  [1, 'Amazon', '#f59f0b'],
  [2, 'Target', '#e5484d'],
  [3, 'Walmart', '#2f80ed'],
] as const;

const BRANDS = [
  ['Nestling', '#fff4e6'],
  ['Lagoon', '#e7f5ff'],
  ['Meadow', '#ebfbee'],
] as const;

const wordmark = (name: string) => ({ url: picture('brand', name), width: 100, height: 30 });

/**
 * Gives each brand three consecutive goods, starting at index `first`. For store 2 the brands get
 * goods 2 to 4, 5 to 7 and 8 to 10, so neighboring stores share most of their goods. `slice` does
 * not fail on a short list; the last brands then have fewer goods or none.
 */
const welcomeGoods = ({ goods }: Community, first: number): TpbrProduct[] =>
  BRANDS.map(([brand, background_color], at) => ({
    background_color,
    text_color: '#3d3a5c',
    logo: wordmark(brand),
    bubble: { top: -40, right: -30, r: 80, color: '#ffffff99' },
    goods: goods.slice(first + at * 3, first + at * 3 + 3).map(({ title, main_image }, row) => ({
      layout: row % 2,
      img: main_image,
      badge: row === 0 ? { url: picture('logo', 'Free'), size: 32 } : undefined,
      name: title,
      info: 'A sample to try at home before you decide.',
    })),
  }));

/**
 * The community topic is spread before `title`, so the tab's own title replaces the topic's. Store
 * 3 gets no `goto_btn_name`.
 */
function storeTab(community: Community, [channel_type, name, color]: (typeof STORES)[number]): TpbrTab {
  const brand = name.toLowerCase();
  const url = `https://www.${brand}.example/baby-registry?brand=${brand}`;
  return {
    channel_type,
    channel_title: name,
    logo: wordmark(name),
    sign_up_url: url,
    sign_up_cards: { card_color: color, img: picture('glyph', name), tag: `Join **${name}**` },
    goto_btn_name: channel_type === 3 ? undefined : `Get the ${name} welcome box`,
    reviews: {
      title: `Why parents choose ${name}`,
      items: ['Free returns for a whole year', '15% off what is left', 'Friends can chip in'].map((content) => ({
        img: picture('face', content),
        content,
      })),
    },
    videoTopic: { ...community.topicNamed('First wave at the camera'), title: `Unboxing the ${name} welcome box` },
    product_box: {
      title: 'What is in the box',
      describe: 'The samples change with the season.',
      products: welcomeGoods(community, channel_type),
      button: { text: `Get my **FREE** ${name} box`, url },
    },
    procedure: {
      title: 'How it works',
      steps: [
        {
          icon: picture('glyph', 'create'),
          name: 'Create your registry',
          content: 'It takes about **two minutes**.',
          button: { text: `Start at ${name}`, color, url },
        },
        {
          icon: picture('glyph', 'add'),
          name: 'Add ten items',
          content: 'Then claim your box, **while stocks last**.',
        },
      ],
      tip: 'One box for each household.',
    },
    comments: {
      title: 'What members say',
      quote: [
        {
          content: 'The box came within a week, and we still use the bottle every day.',
          subscript: 'Rosa, due in April',
        },
        { content: 'I signed up for all three and had samples for months.', subscript: 'Priya, mother of twins' },
        { content: 'The discount paid for our car seat.', subscript: 'Hannah' },
      ],
    },
  };
}

/**
 * The default must be a `channel_type` from `STORES`; 2 selects Target.
 */
export const partnerStorePage = (community: Community): TpbrMetadata => ({
  title: 'Free welcome boxes',
  // The page computes the banner's height as its width * `width` / `height`, so the two values are swapped.
  banner: { url: picture('gifts', 'welcome'), width: 400, height: 600 },
  tabs: STORES.map((store) => storeTab(community, store)),
  default_selected_channel_type: 2,
});
