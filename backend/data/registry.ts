/*
 * Builds the sample baby registries and offers the helpers that read and change them. Each
 * registry is a set of tables keyed by uuid, and its records refer to one another by uuid: an
 * order to its purchase, a purchase to its item and guest, an item to its product and category.
 * `makeRegistry` creates the tables with categories and preferences, and then `makeRegistries`
 * adds items, gifts, answers and orders, in that order. Records are marked as removed by a time
 * instead of being deleted, so readers go through `live`. Products are shared and are converted
 * separately from the community's goods.
 */
import type { Id } from '#api/records.ts';
import type {
  BRCategory,
  BRItem,
  BRPrefForm,
  BrOnboardingQuestion,
  Entities,
  Goods,
  GoodsItem,
  TimeColumns,
} from '#baby-registry/data/records.ts';
import { BR_ITEM_TYPE_GOODS, ConfirmStatus, PrefQuestionId } from '#baby-registry/data/registryConstants.ts';
import { OrderStatus } from '#utils/OrderStatusUtil.ts';
import { MICRO_UNITS } from '#utils/prices.ts';
import type { Goods as CommunityGoods } from './goods.ts';
import { giftOf, registryOf } from './people.ts';
import { picture } from './pictures.ts';
import { DAY, now } from './tools.ts';

/**
 * Shared by all kinds of record, so two generated uuids never end in the same number while the
 * module stays loaded.
 */
let latest = 0;
/** A new, live record. Its uuid is counted up, so a record that a sample opens must be given a fixed one. */
export function record<Fields extends object>(kind: string, fields: Fields) {
  // Advances even if `fields` brings its own uuid. In a freshly loaded module the first registry
  // and its five categories use up 1 to 6, so its first preference is `pref-7`. Creating one more
  // record earlier shifts all later numbers.
  latest += 1;
  // Read once, so that a new record has equal creation and modification times.
  const time = now();
  // `fields` comes last, which lets a caller replace the uuid and the times.
  return { uuid: `${kind}-${latest}`, time_created: time, time_modified: time, time_removed: 0, ...fields };
}

/** Applies a change and advances `time_modified`, even within the same second. */
export const changed = <Entry extends TimeColumns>(known: Entry, fields: Partial<Entry>): Entry => ({
  ...known,
  ...fields,
  time_modified: Math.max(now(), known.time_modified + 1),
});

/**
 * A `time_removed` of 0 means that the record has not been removed.
 */
export const isLive = ({ time_removed }: TimeColumns) => !time_removed;
export const live = <Entry extends TimeColumns>(table: Record<string, Entry>) => Object.values(table).filter(isLive);

/**
 * If two records share a uuid, the later one wins, so a product that was chosen twice appears
 * once.
 */
export const byUuid = <Entry extends { uuid: string }>(records: Entry[]): Record<string, Entry> =>
  Object.fromEntries(records.map((entry) => [entry.uuid, entry]));

export interface Product {
  /**
   * `makeItem` compares this with the names of the registry's categories, including upper and
   * lower case.
   */
  category: string;
  goods: Goods;
  /**
   * The first offer is the one that the sample orders refer to.
   */
  offers: GoodsItem[];
}

/** Clients detect a change by these times. They are fixed, because products never change. */
const PRODUCT_TIMES = { time_created: 1_700_000_000, time_modified: 1_700_000_000, time_removed: 0 };

/** Converts a community product to the registry's records. */
export function makeProduct({
  goods_uuid,
  title,
  brand,
  main_image,
  count_likes,
  category,
  goods_items,
}: CommunityGoods) {
  const goods: Goods = { ...PRODUCT_TIMES, uuid: goods_uuid, title, brand, main_image, count_likes };
  // Moves `goods_item_uuid` to `uuid`, the key that `byUuid` and the registry's records use.
  const offers: GoodsItem[] = goods_items.map(({ goods_item_uuid, ...offer }) => ({
    ...PRODUCT_TIMES,
    ...offer,
    uuid: goods_item_uuid,
  }));
  return { category, goods, offers } satisfies Product;
}

export const productsOf = ({ goods }: { goods: CommunityGoods[] }): Product[] => goods.map(makeProduct);
/**
 * Lists uuids only. The records behind them come from `goodsEntities`, which must be given the
 * same product for the uuids to resolve.
 */
export const goodsDetail = ({ goods, offers }: Product) => ({
  goods: goods.uuid,
  goods_items: offers.map(({ uuid }) => uuid),
});
export const goodsEntities = (chosen: Product[]) => ({
  goods_list: byUuid(chosen.map(({ goods }) => goods)),
  goods_items: byUuid(chosen.flatMap(({ offers }) => offers)),
});

/** The onboarding questions and their possible answers. */
export const QUESTIONS: Omit<BrOnboardingQuestion, 'br_pref'>[] = [
  [PrefQuestionId.ID_FIRST_CHILD, 'Is this your first child?', 'row', ['Yes', 'No']] as const,
  [PrefQuestionId.ID_SPACE, 'How much room do you have?', 'grid', ['Plenty', 'Enough', 'Very little']] as const,
  [
    PrefQuestionId.ID_FEEDING,
    'How do you plan to feed?',
    'grid',
    ['Breast', 'Bottle', 'Pump', 'Not sure yet'],
  ] as const,
].map(([question_id, content, layout_type, options]) => ({
  question_id,
  question_type: question_id === PrefQuestionId.ID_FEEDING ? 'multi_options' : 'single_option',
  content,
  layout_type,
  options: options.map((text) => ({
    value: text.toLowerCase().replaceAll(' ', '_'),
    display_text: text,
    icon: question_id === PrefQuestionId.ID_SPACE ? picture('nursery', text) : '',
  })),
}));

/** The records of one registry; shared records, such as products, are kept elsewhere. */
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

/**
 * Relies on the tables holding one registry, as `makeRegistry` sets them up. With an empty table
 * the result would be undefined despite the cast.
 */
export const uuidOf = (tables: RegistryTables) => Object.keys(tables.baby_registries)[0] as string;

export function makeRegistry(userId: Id, name: string, type = 'registry'): RegistryTables {
  // The uuid is fixed by the owner's id, so that `giftOf` and the uuids of categories, items and
  // guests can be built on it.
  const registry = record('br', { uuid: registryOf(userId), name, type, email: `${name.toLowerCase()}@mail.test` });
  // `map` passes the index as `ordinal`, so the list of titles below sets the display order.
  // Nursery of user 101 becomes `br-of-101-nursery`. General cannot be deleted; `makeItem` falls
  // back on it.
  const category = (title: string, ordinal: number): BRCategory =>
    record('category', {
      uuid: `${registry.uuid}-${title.toLowerCase()}`,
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
      pref(PrefQuestionId.ID_BR_TITLE, `${name}’s wishes`),
      pref(PrefQuestionId.ID_OWNER_DISPLAY_NAME, name),
    ]),
    br_shipping_infos: {},
  };
}

/**
 * Undefined if the question has no live answer.
 */
export const answerTo = ({ br_prefs }: RegistryTables, questionId: string) =>
  live(br_prefs).find(({ question_id }) => question_id === questionId)?.answer;

/**
 * Counts confirmed purchase records, one unit for each, against the wanted quantity, which is 1 if
 * absent. An item with quantity 2 and one confirmed purchase is not fulfilled, since 1 >= 2 is
 * false.
 */
export const isFulfilled = ({ br_purchases }: RegistryTables, item: BRItem) =>
  live(br_purchases).filter(
    ({ br_item_uuid, confirm_status }) =>
      br_item_uuid === item.uuid && confirm_status === ConfirmStatus.STATE_CONFIRM_YES,
  ).length >= (item.quantity ?? 1);

/**
 * Keeps one live answer for each question. A known answer is replaced by a changed copy under the
 * same uuid, and its old `type` stays, whatever type was passed. A removed answer is not revived;
 * a new record is made instead.
 */
export function setPref(tables: RegistryTables, { question_id, answer, type }: Omit<BRPrefForm, 'br_uuid'>) {
  const known = live(tables.br_prefs).find((pref) => pref.question_id === question_id);
  const pref = known
    ? changed(known, { answer })
    : record('pref', { br_uuid: uuidOf(tables), question_id, answer, type });
  tables.br_prefs[pref.uuid] = pref;
  return pref;
}

/** Drops `isNew`, a client-side flag that the service does not store. */
export const itemColumns = ({ isNew: _isNew, ...fields }: Partial<BRItem>) => fields;

/**
 * Builds an item without storing it; the caller must put it into `br_items`. Most defaults give
 * way to `fields`, but title and category come after the spread and use `||`, so that an empty
 * string also falls back to the product's title and the category found here.
 */
export function makeItem(tables: RegistryTables, fields: Partial<BRItem>, product?: Product): BRItem {
  const categories = Object.values(tables.br_categories);
  // Tries the product's category by name, then General. The empty object keeps the destructuring
  // from failing if neither exists.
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
    ...itemColumns(fields),
    goods_title: fields.goods_title || product?.goods.title,
    category_uuid: fields.category_uuid || category_uuid,
  });
}

/** Fills a registry: items in every category, one gift received, one on its way, one that a guest only viewed. */
function fillRegistry(tables: RegistryTables, products: Product[]): void {
  const br_uuid = uuidOf(tables);
  // Leaves out every fourth product, so that some are not on the list. The second `at` counts the
  // remaining ones: 12 products give items 1 to 9 without a gap, and items 1, 4 and 7 have
  // quantity 2.
  const items = products
    .filter((_product, at) => at % 4 !== 3)
    .map((product, at) =>
      makeItem(
        tables,
        { uuid: `${br_uuid}-item-${at + 1}`, quantity: at % 3 === 0 ? 2 : 1, must_have: at % 2 },
        product,
      ),
    );
  const guests = ['Rosa', 'Tom'].map((name) =>
    record('guest', {
      uuid: `${br_uuid}-guest-${name.toLowerCase()}`,
      name,
      display_name: name,
      email: `${name.toLowerCase()}@mail.example`,
      gift_msg: 'So happy for you!',
    }),
  );
  // The first three items get one purchase each, with the two guests taking turns. The first two
  // are confirmed, and the third has neither confirmation nor store.
  const purchases = items.slice(0, 3).map(({ uuid }, at) =>
    record('purchase', {
      uuid: giftOf(br_uuid, at),
      br_uuid,
      br_item_uuid: uuid,
      br_guest_uuid: guests[at % guests.length]?.uuid ?? '',
      confirm_status: at < 2 ? ConfirmStatus.STATE_CONFIRM_YES : ConfirmStatus.STATE_TO_CONFIRM,
      quantity: 1,
      store: at < 2 ? 'Target' : '',
      purchase_time: now() - (at + 1) * DAY,
    }),
  );
  // Orders exist for the two confirmed purchases. Each finds its offer by going from the purchase
  // to the item, to the product and to its first offer; a missing link gives an empty string.
  const orders = purchases.slice(0, 2).map(({ uuid, br_guest_uuid, br_item_uuid }, at) =>
    record('order', {
      uuid: `${uuid}-order`,
      br_uuid,
      br_guest_uuid,
      br_purchase_uuid: uuid,
      goods_item_uuid:
        products.find(({ goods }) => goods.uuid === items.find((item) => item.uuid === br_item_uuid)?.goods_uuid)
          ?.offers[0]?.uuid ?? '',
      actual_store: 'Target',
      order_no: `T-${4100 + at}`,
      quantity: 1,
      item_price: 25 * MICRO_UNITS,
      total_amount: 27 * MICRO_UNITS,
      order_status: at === 0 ? OrderStatus.STATUS_OWNER_RECEIVED : OrderStatus.STATUS_ADMIN_PLACED,
    }),
  );
  // Replaces the four tables instead of adding to them, so this has to run before anything else
  // writes to them.
  tables.br_items = byUuid(items);
  tables.br_guests = byUuid(guests);
  tables.br_purchases = byUuid(purchases);
  tables.br_purchase_orders = byUuid(orders);
}

/** Repeats the registry's first gift, once for each state that an order can have. */
function addOrdersInEveryState(tables: RegistryTables): void {
  // The uuids are not plain numbers, so `Object.values` keeps the order of insertion, and the
  // first order belongs to the first purchase. Both are taken before the loop adds more.
  const [purchase] = Object.values(tables.br_purchases);
  const [order] = Object.values(tables.br_purchase_orders);
  // A registry without gifts stays as it is.
  if (!purchase || !order) return;
  for (const order_status of Object.values(OrderStatus)) {
    const uuid = `${purchase.uuid}-state-${order_status}`;
    // The copy keeps the item and the confirmation, so it also counts in `isFulfilled`. The status
    // spreads out the dates: a status of 2 gives a purchase 5 days ago and the order number
    // `T-4202`.
    tables.br_purchases[uuid] = { ...purchase, uuid, purchase_time: now() - (order_status + 3) * DAY };
    tables.br_purchase_orders[`${uuid}-order`] = {
      ...order,
      uuid: `${uuid}-order`,
      br_purchase_uuid: uuid,
      order_no: `T-${4200 + order_status}`,
      order_status,
    };
  }
}

/** The registries by owner id: Maya's is full, Ines has a wishlist. */
export function makeRegistries(products: Product[]): Map<string, RegistryTables> {
  const [maya, ines] = [makeRegistry(101, 'Maya'), makeRegistry(102, 'Ines', 'wishlist')];
  // The two registries take separate stretches of the product list. A shorter list gives fewer
  // items, not an error.
  fillRegistry(maya, products.slice(0, 12));
  setPref(maya, { question_id: PrefQuestionId.ID_ONBOARDED, answer: 'yes' });
  // Answers are stored as text, so the time in seconds is converted.
  setPref(maya, { question_id: PrefQuestionId.ID_DUE_DATE_TS, answer: String(now() + 100 * DAY) });
  fillRegistry(ines, products.slice(12, 18));
  // Needs the gifts from `fillRegistry`; called earlier, it would find none and return.
  addOrdersInEveryState(ines);
  ines.br_shipping_infos = byUuid([
    record('shipping', {
      br_uuid: uuidOf(ines),
      full_name: 'Ines',
      address_line1: '4 Alder Lane',
      city: 'Salem',
      state: 'OR',
      zip: '97301',
    }),
  ]);
  // The keys are strings, although the ids above are numbers. A `Map` does not convert keys, so
  // look up `String(id)`.
  return new Map([
    ['101', maya],
    ['102', ines],
  ]);
}
