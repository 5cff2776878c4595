import type {
  BRCategory,
  BRItem,
  BrOnboardingQuestion,
  Entities,
  Goods,
  GoodsItem,
  TimeColumns,
} from '../../src/baby-registry/data/records';
import { BR_ITEM_TYPE_GOODS, ConfirmStatus, PrefQuestionId } from '../../src/baby-registry/data/registryConstants';
import { GoodsChannelTypes } from '../../src/community/CommunityEnums';
import { OrderStatus } from '../../src/utils/OrderStatusUtil';

export const now = () => Math.floor(Date.now() / 1000);

let latest = 0;
/** A new record, live, with an id of its own. */
export function record<Fields extends object>(kind: string, fields: Fields) {
  latest += 1;
  const time = now();
  return { uuid: `${kind}-${latest}`, time_created: time, time_modified: time, time_removed: 0, ...fields };
}

/** The record after a change, with a fresh time even when the last change was in this very second. */
export const changed = <Entry extends TimeColumns>(known: Entry, fields: Partial<Entry>): Entry => ({
  ...known,
  ...fields,
  time_modified: Math.max(now(), known.time_modified + 1),
});

export const byUuid = <Entry extends { uuid: string }>(records: Entry[]): Record<string, Entry> =>
  Object.fromEntries(records.map((entry) => [entry.uuid, entry]));

const { TYPE_AMAZON, TYPE_TARGET, TYPE_UNKNOW, TYPE_WALMART } = GoodsChannelTypes;
const STORES: Record<number, [name: string, site: string]> = {
  [TYPE_UNKNOW]: ['Little Acorn', 'littleacorn.example'],
  [TYPE_AMAZON]: ['Amazon', 'amazon.example'],
  [TYPE_WALMART]: ['Walmart', 'walmart.example'],
  [TYPE_TARGET]: ['Target', 'target.example'],
};

/** Title, brand, category, price in dollars, and the stores that sell it. */
const PRODUCTS: [string, string, string, number, number[]][] = [
  ['Linden convertible cot', 'Nestling', 'Nursery', 249, [TYPE_AMAZON, TYPE_TARGET]],
  ['Moonrise night light', 'Dimmet', 'Nursery', 24.5, [TYPE_AMAZON]],
  ['Cellular cotton blanket', 'Nestling', 'Nursery', 32, [TYPE_TARGET, TYPE_UNKNOW]],
  ['Ripple bottle set', 'Tarn', 'Feeding', 27.99, [TYPE_WALMART, TYPE_AMAZON, TYPE_TARGET]],
  ['Fold-flat high chair', 'Perchwell', 'Feeding', 119, [TYPE_WALMART]],
  ['Muslin bibs, pack of six', 'Nestling', 'Feeding', 18, [TYPE_UNKNOW]],
  ['Trail stroller', 'Wayfern', 'Travel', 389.99, [TYPE_TARGET, TYPE_AMAZON]],
  ['Harbour infant car seat', 'Wayfern', 'Travel', 229, [TYPE_AMAZON, TYPE_WALMART]],
  ['Day-out changing bag', 'Osier', 'Travel', 74.95, [TYPE_UNKNOW, TYPE_TARGET]],
  ['Hooded towel', 'Tarn', 'Bath', 21, [TYPE_TARGET]],
  ['Lagoon bath seat', 'Tarn', 'Bath', 38.5, [TYPE_WALMART, TYPE_AMAZON]],
  ['Soft brush and comb', 'Osier', 'Bath', 9.99, [TYPE_AMAZON]],
];

export interface Product {
  category: string;
  goods: Goods;
  offers: GoodsItem[];
}

export function makeProduct(
  title: string,
  brand = '',
  category = 'General',
  dollars = 0,
  stores: number[] = [TYPE_UNKNOW],
): Product {
  const slug = title.toLowerCase().replace(/\W+/g, '-');
  const goods = record('goods', {
    uuid: `goods-${slug}`,
    title,
    brand,
    main_image: `https://pictures.nivo.example/goods/${slug}.png`,
    count_likes: title.length,
    count_replies: brand.length,
  });
  const offers = stores.map((channel_type, at) => {
    const [store, site] = STORES[channel_type] as [string, string];
    const link = `https://www.${site}/${slug}`;
    return record('offer', {
      uuid: `offer-${slug}-${channel_type}`,
      goods_uuid: goods.uuid,
      channel_type,
      price: Math.round(dollars * 1_000_000) + at * 1_500_000,
      currency_symbol: '$',
      cta_text: `Buy at ${store}`,
      link,
      origin_link: link,
      trackable_affiliate_link: `https://go.nivo.example/to?target=${slug}`,
    });
  });
  return { category, goods, offers };
}

export const makeProducts = (): Product[] => PRODUCTS.map((product) => makeProduct(...product));

/** What the service asks about a registry's owner, and the answers it offers. */
export const QUESTIONS: Omit<BrOnboardingQuestion, 'br_pref'>[] = [
  [PrefQuestionId.ID_FIRST_CHILD, 'Is this your first child?', 'row', ['Yes', 'No']] as const,
  [PrefQuestionId.ID_SPACE, 'How much room do you have?', 'grid', ['Plenty', 'Enough', 'Very little']] as const,
  [
    PrefQuestionId.ID_FEEDING,
    'How do you plan to feed?',
    'grid',
    ['Breast', 'Bottle', 'Both', 'Not sure yet'],
  ] as const,
].map(([question_id, content, layout_type, options]) => ({
  question_id,
  question_type: 'single_option',
  content,
  layout_type,
  options: options.map((text) => ({ value: text.toLowerCase().replaceAll(' ', '_'), display_text: text })),
}));

/** The records of one registry; what belongs to no registry, as products, stands elsewhere. */
export type RegistryTables = Pick<
  Entities,
  | 'baby_registries'
  | 'br_categories'
  | 'br_items'
  | 'br_purchases'
  | 'br_purchase_orders'
  | 'br_guests'
  | 'br_prefs'
  | 'br_shipping_infos'
>;

export const uuidOf = (tables: RegistryTables) => Object.keys(tables.baby_registries)[0] as string;

export function makeRegistry(userId: number, name: string, type = 'registry'): RegistryTables {
  const registry = record('br', { name, type, email: `${name.toLowerCase()}@mail.example` });
  const category = (title: string, ordinal: number): BRCategory =>
    record('category', {
      br_uuid: registry.uuid,
      name: title,
      internal_id: title.toLowerCase(),
      ordinal,
      visible: 1,
      can_delete: title === 'General' ? 0 : 1,
    });
  const pref = (question_id: string, answer: string) =>
    record('pref', { br_uuid: registry.uuid, question_id, answer, type: 'single_input' });
  return {
    baby_registries: byUuid([registry]),
    br_categories: byUuid(['Nursery', 'Feeding', 'Travel', 'Bath', 'General'].map(category)),
    br_items: {},
    br_purchases: {},
    br_purchase_orders: {},
    br_guests: {},
    br_prefs: byUuid([
      pref(PrefQuestionId.ID_BR_ALIAS, `${name.toLowerCase()}-${userId}`),
      pref(PrefQuestionId.ID_OWNER_DISPLAY_NAME, name),
      ...QUESTIONS.map(({ question_id }) => pref(question_id, '')),
    ]),
    br_shipping_infos: {},
  };
}

export function makeItem(tables: RegistryTables, fields: Partial<BRItem>, product?: Product): BRItem {
  const categories = Object.values(tables.br_categories);
  const { uuid: category_uuid = '' } =
    categories.find(({ name }) => name === product?.category) ??
    categories.find(({ internal_id }) => internal_id === 'general') ??
    {};
  return record('item', {
    br_uuid: uuidOf(tables),
    goods_uuid: product?.goods.uuid ?? '',
    quantity: 1,
    must_have: 0,
    item_type: BR_ITEM_TYPE_GOODS,
    ...fields,
    category_uuid: fields.category_uuid || category_uuid,
  });
}

/** A registry in full use: items everywhere, one gift received, one on its way, one that a guest only looked at. */
export function fillRegistry(tables: RegistryTables, products: Product[]): void {
  const br_uuid = uuidOf(tables);
  const items = products
    .filter((_product, at) => at % 4 !== 3)
    .map((product, at) => makeItem(tables, { quantity: at % 3 === 0 ? 2 : 1, must_have: at % 2 }, product));
  const guests = ['Rosa', 'Tom'].map((name) =>
    record('guest', {
      name,
      display_name: name,
      email: `${name.toLowerCase()}@mail.example`,
      gift_msg: 'So happy for you!',
    }),
  );
  const purchases = items.slice(0, 3).map(({ uuid }, at) =>
    record('purchase', {
      br_uuid,
      br_item_uuid: uuid,
      br_guest_uuid: guests[at % guests.length]?.uuid ?? '',
      confirm_status: at < 2 ? ConfirmStatus.STATE_CONFIRM_YES : ConfirmStatus.STATE_TO_CONFIRM,
      quantity: 1,
      store: at < 2 ? 'Target' : '',
      purchase_time: now() - (at + 1) * 86_400,
    }),
  );
  const orders = purchases.slice(0, 2).map(({ uuid, br_guest_uuid, br_item_uuid }, at) =>
    record('order', {
      br_uuid,
      br_guest_uuid,
      br_purchase_uuid: uuid,
      goods_item_uuid:
        products.find(({ goods }) => goods.uuid === items.find((item) => item.uuid === br_item_uuid)?.goods_uuid)
          ?.offers[0]?.uuid ?? '',
      actual_store: 'Target',
      quantity: 1,
      order_status: at === 0 ? OrderStatus.STATUS_OWNER_RECEIVED : OrderStatus.STATUS_ADMIN_PLACED,
    }),
  );
  tables.br_items = byUuid(items);
  tables.br_guests = byUuid(guests);
  tables.br_purchases = byUuid(purchases);
  tables.br_purchase_orders = byUuid(orders);
}

export const isLive = ({ time_removed }: TimeColumns) => !time_removed;
