/*
 * Holds the sample shop: a table of products from which offers, categories, brands and store
 * records are derived. Ids are slugs of titles and names, so the parts refer to each other without
 * a lookup table, and renaming a product changes its id, its offers' ids and its links. Categories
 * and brands are computed once at load, which is why the table stands above them. makeAllGoods and
 * makeShopOnlyGoods build new product objects on each call.
 */
import type { BrandRecord, GoodsCategoryRecord } from '#api/discover.ts';
import type { GoodsRecord, TagRecord } from '#api/records.ts';
import { carSeatCategoryUuid } from '#app/settings.ts';
import { GoodsChannelTypes } from '#utils/recordValues.ts';
import { picture } from './pictures.ts';
import { inTurn } from './tools.ts';

const { TYPE_AMAZON, TYPE_BBBABY, TYPE_TARGET, TYPE_UNKNOW, TYPE_WALMART } = GoodsChannelTypes;
/**
 * The keys come from GoodsChannelTypes, and the digits in the product rows must match them.
 * makeGoods finds each offer's name and site here.
 */
export const STORES: Record<number, [name: string, site: string]> = {
  [TYPE_UNKNOW]: ['Little Acorn', 'littleacorn.example'],
  [TYPE_AMAZON]: ['Amazon', 'amazon.example'],
  [TYPE_WALMART]: ['Walmart', 'walmart.example'],
  [TYPE_TARGET]: ['Target', 'target.example'],
  [TYPE_BBBABY]: ['buybuy BABY', 'bbbaby.example'],
};

/** The site that counts the presses on offers. */
export const LINK_TRACKER = 'go.nivo.example';

/**
 * Matched against whole titles, so a renamed product silently loses its sponsored mark.
 */
const SPONSORED = ['Hush white noise bear', 'Cellular cotton blanket', 'Stacking moons'];
/**
 * Offer ids, made of the product's slug and the channel type. The travel cot is still on sale at
 * its other store, but the bath salts have just this one offer, so they can't be bought at all.
 */
const OUT_OF_STOCK = ['offer-weekend-travel-cot-3', 'offer-slow-evening-bath-salts-5'];

/**
 * A run of other characters becomes one hyphen: "Muslin bibs, pack of six" gives
 * muslin-bibs-pack-of-six. Titles that differ only in case or punctuation get the same slug and
 * therefore the same id. Accented letters count as other characters.
 */
const slug = (title: string) => title.toLowerCase().replace(/\W+/g, '-');
export const goodsId = (title: string) => `goods-${slug(title)}`;

/**
 * The uuid is the slug of the name, the same as a category's uuid, so Self care is self-care in
 * both and a tag can be matched with its category.
 */
export const tagNamed = (tag_name: string): TagRecord => ({ uuid: slug(tag_name), tag_name });

/** Adds the names that are not among the tags yet. */
export const withTags = (tags: TagRecord[], names: string[]): TagRecord[] =>
  [...tags, ...names.map(tagNamed)].filter(({ uuid }, at, all) => all.findIndex((tag) => tag.uuid === uuid) === at);

/** Extra fields of individual products. */
const PARTICULARS: Record<string, Pick<GoodsRecord, 'description' | 'images' | 'tmp_car_seat_amazon_rating'>> = {
  'Harbour infant car seat': {
    description:
      '<p>A rear-facing seat for babies from 4 to 35 pounds. It clicks into its base with one hand, and a green mark shows that it sits right. The cover comes off without undoing the harness &amp; goes into the washing machine. Adapters for the Trail stroller are in the box.</p>',
    tmp_car_seat_amazon_rating: { avg: 4.6, ratingCount: 12_408, stars: { 5: 74, 4: 16, 3: 6, 2: 1, 1: 3 } },
  },
  // A photo that fills its frame.
  'Haven convertible car seat': { images: [{ url: picture('park', 'haven') }, { url: picture('seat', 'haven') }] },
};

/**
 * The order of stores is the order of the offers, and the first is the cheapest. As the string is
 * split into characters, a channel type of two digits can't be written here.
 */
type Row = [title: string, brand: string, category: string, dollars: number, drawing: string, stores: string];

/** Each digit in the last column is the channel type of a store that sells the product. */
const ROWS: Row[] = [
  ['Linden convertible cot', 'Nestling', 'Nursery', 249, 'cot', '25'],
  ['Moonrise night light', 'Dimmet', 'Nursery', 24.5, 'lamp', '2'],
  ['Cellular cotton blanket', 'Nestling', 'Nursery', 32, 'blanket', '51'],
  ['Ripple bottle set', 'Tarn', 'Feeding', 27.99, 'bottle', '325'],
  ['Fold-flat high chair', 'Perchwell', 'Feeding', 119, 'chair', '3'],
  ['Muslin bibs, pack of six', 'Nestling', 'Feeding', 18, 'clothes', '1'],
  ['Trail stroller', 'Wayfern', 'Travel', 389.99, 'stroller', '52'],
  ['Harbour infant car seat', 'Wayfern', 'Travel', 229, 'seat', '23'],
  ['Day-out changing bag', 'Osier', 'Travel', 74.95, 'bag', '15'],
  ['Hooded towel', 'Tarn', 'Bath', 21, 'blanket', '5'],
  ['Lagoon bath seat', 'Tarn', 'Bath', 38.5, 'seat', '32'],
  ['Soft brush and comb', 'Osier', 'Bath', 9.99, 'jar', '2'],
  ['Hush white noise bear', 'Dimmet', 'Nursery', 39.9, 'bear', '235'],
  ['Willow nursing pillow', 'Quillow', 'Nursery', 45, 'pillow', '257'],
  ['Tuck-in sleep sack', 'Nestling', 'Nursery', 28, 'clothes', '27'],
  ['Quiet double pump', 'Tarn', 'Feeding', 169, 'bottle', '257'],
  ['First spoons', 'Perchwell', 'Feeding', 8.5, 'jar', '23'],
  ['Milk storage jars', 'Tarn', 'Feeding', 14.25, 'jar', '235'],
  ['Featherweight stroller', 'Wayfern', 'Travel', 149, 'stroller', '2357'],
  ['Snug wrap carrier', 'Osier', 'Travel', 54, 'clothes', '27'],
  ['Weekend travel cot', 'Perchwell', 'Travel', 98, 'cot', '35'],
  ['Oat milk baby wash', 'Meadowby', 'Bath', 11.5, 'tube', '235'],
  ['Bath time bear', 'Tarn', 'Bath', 7.99, 'bear', '2'],
  ['Calendula cream', 'Meadowby', 'Bath', 12.75, 'tube', '17'],
  ['Belly butter', 'Meadowby', 'Pregnancy', 16, 'jar', '25'],
  ['C-curve body pillow', 'Quillow', 'Pregnancy', 62, 'pillow', '2357'],
  ['Second skin leggings', 'Osier', 'Pregnancy', 36, 'clothes', '25'],
  ['Ginger morning drops', 'Fennimore', 'Pregnancy', 9.25, 'jar', '23'],
  ['Forty weeks journal', 'Fennimore', 'Pregnancy', 22, 'book', '1'],
  ['Gentle compression socks', 'Osier', 'Pregnancy', 17.5, 'clothes', '2'],
  ['Warm wheat cushion', 'Quillow', 'Self care', 24, 'pillow', '12'],
  ['Cycle comfort tea', 'Fennimore', 'Self care', 8.95, 'jar', '235'],
  ['Everyday folate', 'Fennimore', 'Self care', 15.5, 'jar', '23'],
  ['Basal thermometer', 'Dimmet', 'Self care', 19.99, 'tube', '235'],
  ['Slow evening bath salts', 'Meadowby', 'Self care', 13, 'jar', '5'],
  ['Period pants, pack of three', 'Osier', 'Self care', 41, 'clothes', '25'],
  ['Stacking moons', 'Perchwell', 'Play', 18.5, 'bear', '25'],
  ['Crinkle cloth book', 'Perchwell', 'Play', 12, 'book', '235'],
  ['Pip the bear', 'Nestling', 'Play', 26, 'bear', '251'],
  ['Tummy time mat', 'Nestling', 'Play', 48, 'blanket', '357'],
];

/** Makes a product; only the title is required. */
export function makeGoods([title, brand, category, dollars, drawing, stores]: Row, at = 0) {
  // The position in the table, at, gives the likes and the review topic's id: row 6 has 222 % 210
  // = 12 likes and topic 80006. Inserting a row in the middle therefore shifts both for the rows
  // after it, so add new products at the end.
  const goods_uuid = goodsId(title);
  const image = (view: string) => picture(drawing, slug(title) + view);
  // The order of the spreads matters. PARTICULARS comes after the general description and images
  // and replaces them; for a title that isn't listed it adds nothing. satisfies checks the shape
  // but keeps the precise type, on which Goods is based.
  return {
    goods_uuid,
    title,
    brand,
    brand_uuid: slug(brand),
    category,
    main_image: image(''),
    images: ['', '-2', '-3'].map((view) => ({ url: image(view) })),
    description: `<p>${title} by ${brand}: made to be used every day, easy to clean, and tested by the parents of our community.</p>`,
    count_likes: (at * 37) % 210,
    review_topic_id: 80_000 + at,
    tags: [tagNamed(category)],
    ...PARTICULARS[title],
    ...(SPONSORED.includes(title) && { sponsored: true, showSponsoredTag: true }),
    goods_items: [...stores].map((digit, place) => {
      const channel_type = Number(digit);
      // Every digit needs an entry in STORES. Without one the title stays empty and the word
      // undefined ends up in the links.
      const [channel_title = '', site] = STORES[channel_type] ?? [];
      const link = `https://www.${site}/${slug(title)}`;
      // Prices are in millionths of a dollar, rounded because a product such as 27.99 * 1000000
      // may not be exact in floating point. Each further store costs 1.50 more: the Ripple bottle
      // set is 27990000, 29490000 and 30990000 at its three stores.
      const price = Math.round(dollars * 1_000_000) + place * 1_500_000;
      const goods_item_uuid = `offer-${slug(title)}-${channel_type}`;
      // Every fourth product, starting with the first, shows an original price 6 dollars above the
      // current one: the Linden cot costs 249 instead of 255 at its first store. The tracked link
      // carries the store's address as one encoded parameter, so that its slashes and colon can't
      // be read as part of the tracker's own address.
      return {
        goods_item_uuid,
        ...(OUT_OF_STOCK.includes(goods_item_uuid) && { out_of_stock: true }),
        goods_uuid,
        channel_type,
        channel_goods_id: slug(title),
        price,
        original_price: at % 4 === 0 ? price + 6_000_000 : undefined,
        currency_symbol: '$',
        cta_text: `Buy at ${channel_title}`,
        link,
        origin_link: link,
        trackable_affiliate_link: `https://${LINK_TRACKER}/to?target=${encodeURIComponent(link)}`,
        add_to_baby_registry_link: channel_type === TYPE_UNKNOW ? '' : `${link}?registry=add`,
        create_baby_registry_link: `https://www.${site}/registry`,
        buy_action_styles: { channel_title, circle_icon_url: picture('logo', channel_title) },
      };
    }),
  } satisfies GoodsRecord & { category: string };
}
export type Goods = ReturnType<typeof makeGoods>;

/**
 * map passes the row's index as the second argument, which is how makeGoods gets at.
 */
export const makeAllGoods = (): Goods[] => ROWS.map(makeGoods);

/** Products that the stores sell and the community does not know yet. The last one's page has no price. */
const SHOP_ONLY_ROWS: Row[] = [
  ['Cloudberry rocking chair', 'Nestling', 'Nursery', 329, 'chair', '2357'],
  ['Otter bath thermometer', 'Tarn', 'Bath', 12.49, 'bear', '2357'],
  ['Meadow sun hat', 'Osier', 'Travel', 15.99, 'clothes', '12357'],
  ['Limited moon mobile', 'Dimmet', 'Nursery', 0, 'lamp', '2'],
];

/**
 * These rows stay out of ROWS so that the categories, brands and their counts don't include them.
 */
export const makeShopOnlyGoods = (): Goods[] => SHOP_ONLY_ROWS.map(makeGoods);

/**
 * The details that a client sends for a new product: a title and a link, and more if they were read from a store's
 * page.
 */
export interface GoodsOrigin {
  title: string;
  link: string;
  brand?: string;
  channel_type?: number;
  price?: number;
  /**
   * The picture may arrive as an address or as an object with an optional url, so a reader has to
   * handle both forms and a missing value.
   */
  main_image?: string | { url?: string };
}

const ICONS = ['lamp', 'bottle', 'stroller', 'tube', 'pillow', 'jar', 'bear'];
const COLORS = ['#736eff', '#ff8b66', '#5bc4ab', '#e0709b', '#4d9fd6', '#c58a17'];

/** The products' categories, which are the tags of questions too. */
export const categories = [...new Set(ROWS.map(([, , category]) => category))].map((name, at) => {
  // Categories appear in the order of their first product, since a Set keeps insertion order.
  // Nursery has six rows, so its goods_count is 6 while its summary lists the first four. The
  // first row also lends its drawing to the thumbnail, the cot in this case.
  const rows = ROWS.filter(([, , category]) => category === name);
  const goods = rows.map(([title]) => goodsId(title));
  const [, , , , drawing] = inTurn(rows, 0);
  const scene = picture(inTurn(['nursery', 'kitchen', 'park', 'sea', 'desk', 'night'], at), name);
  return {
    uuid: slug(name),
    name,
    tag_name: name,
    color: inTurn(COLORS, at),
    icon_url: picture(inTurn(ICONS, at), name),
    thumbnail_url: picture(drawing, name),
    background_url: scene,
    goods_count: goods.length,
    summary_goods_uuids: goods.slice(0, 4),
  } satisfies GoodsCategoryRecord & TagRecord;
});

/**
 * Goes by the end of the title, in lower case: the Harbour infant car seat matches and the Lagoon
 * bath seat doesn't. Such a product keeps its own category, Travel, and is counted in the car seat
 * category as well.
 */
export const isCarSeat = (title: string) => title.endsWith('car seat');

/** The shop's categories include car seats, which opens the quiz and is not a tag. */
export const shopCategories: GoodsCategoryRecord[] = [
  ...categories,
  {
    uuid: carSeatCategoryUuid,
    name: 'Car seats',
    color: '#7165e3',
    goods_count: ROWS.filter(([title]) => isCarSeat(title)).length,
    summary_goods_uuids: ROWS.flatMap(([title]) => (isCarSeat(title) ? goodsId(title) : [])),
  },
];

export const brands = [...new Set(ROWS.map(([, brand]) => brand))].map((name) => {
  // Nestling has six products; goods_count says so, while the summary below stops at five and
  // leaves out the Tummy time mat.
  const goods = ROWS.filter(([, brand]) => brand === name).map(([title]) => goodsId(title));
  // The uuid equals the brand_uuid that makeGoods writes. The colour depends on the length of the
  // name, not on the position, so reordering the rows doesn't change it; Nestling and Meadowby,
  // both of eight letters, share one.
  return {
    uuid: slug(name),
    name,
    description: `${name} is a small family workshop. It makes a few things for new parents, and mends them for life. Half of the people who work there first came as customers of the little shop next door.`,
    main_image: picture('logo', name),
    profile_color: inTurn(COLORS, name.length),
    profile_image: picture('night', name),
    affiliate_link: `https://www.${slug(name)}.example`,
    goods_count: goods.length,
    summary_goods_uuids: goods.slice(0, 5),
  } satisfies BrandRecord & Record<string, unknown>;
});

/**
 * Object.entries turns the channel types into strings, so they are converted back for the
 * comparison and for the record. Little Acorn is left out, being the entry for TYPE_UNKNOW.
 * search_base_url stops right after the equals sign, where an encoded query can be appended.
 */
export const stores = Object.entries(STORES)
  .filter(([channel]) => Number(channel) !== GoodsChannelTypes.TYPE_UNKNOW)
  .map(([channel, [name, site]]) => ({
    name,
    channel_type: Number(channel),
    main_image: picture('logo', name),
    search_logo: picture('logo', name),
    search_base_url: `https://www.${site}/search?q=`,
  }));
