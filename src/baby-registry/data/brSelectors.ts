/*
 * Reads the registry's records out of the normalized entity tables and derives lists, look-ups and
 * page data from them. Nearly all reads go through `live`, `liveWith` or `byUuid`, which hide
 * removed records; the first two also return the same list while a table is unchanged. The
 * `createSelector` results depend on that, since they recompute when an input's identity changes.
 * Selectors for the current registry take its id from `state.br`, so they follow a switch of
 * registry without further arguments.
 */
import { createSelector } from 'reselect';
import type { StoreState } from '#app/store.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { listOf } from '#utils/collections.ts';
import { RegistryStr } from './RegistryStr.ts';
import type {
  BabyRegistry,
  BRCategory,
  BRItem,
  BRPref,
  BRPurchase,
  BRPurchaseOrder,
  BRShippingInfo,
  Goods,
  GoodsItem,
  TimeColumns,
} from './records.ts';
import { ConfirmStatus, PrefQuestionId } from './registryConstants.ts';
import { SETUP_URLS } from './setupUrls.ts';
import { surveyCompleted } from './survey.ts';
import { groupBy, perTable } from './tables.ts';

type Table<Entry> = Record<string, Entry>;

/**
 * The negated comparison makes 0, null and a missing time all count as live: `Number(undefined)`
 * is NaN, and `NaN > 0` is false. Writing `<= 0` would hide records that lack the column.
 */
const isLive = ({ time_removed }: TimeColumns) => !(Number(time_removed) > 0);

const liveRecords = perTable((table: Table<TimeColumns>) => Object.values(table).filter(isLive));
/**
 * Groups the live list, so removed records never enter a group. `live` is declared further down,
 * which works because this callback first runs when a selector is called, after the module has
 * loaded.
 */
const liveGroups = perTable((table: Table<TimeColumns>, column) =>
  groupBy(live(table), (record) => record[column as keyof TimeColumns]),
);
/**
 * Shared by all look-ups that find nothing. A fresh `[]` each time would look like a change to
 * `createSelector` and to components that compare by identity. Callers must not modify it.
 */
const NONE: never[] = [];

/** The records that are not removed, in table order. The list keeps its identity until the table changes. */
const live = <Entry extends TimeColumns>(table: Table<Entry>) => liveRecords(table, '') as Entry[];
/** The live records with a given value in a column. */
const liveWith = <Entry extends TimeColumns>(table: Table<Entry>, column: keyof Entry & string, value: string) =>
  (liveGroups(table, column).get(value) ?? NONE) as Entry[];
/**
 * A removed record and an unknown uuid both give undefined, so callers cannot tell them apart
 * here.
 */
const byUuid = <Entry extends TimeColumns>(table: Table<Entry>, uuid: string): Entry | undefined =>
  table[uuid] && isLive(table[uuid]) ? table[uuid] : undefined;

const tables = (state: StoreState) => state.entities_v2;

export const getBrUuid = (state: StoreState): string => state.br.brId;

// Selectors across all registries
export const getBrItems = (state: StoreState): BRItem[] => live(tables(state).br_items);
export const getPurchases = (state: StoreState): BRPurchase[] => live(tables(state).br_purchases);
export const getPurchaseOrders = (state: StoreState): BRPurchaseOrder[] => live(tables(state).br_purchase_orders);
export const getGoodsList = (state: StoreState): Goods[] => live(tables(state).goods_list);

// Selectors for the current registry
export const getBrCategories = (state: StoreState): BRCategory[] =>
  liveWith(tables(state).br_categories, 'br_uuid', getBrUuid(state));
/**
 * The three private selectors below serve as inputs of the memoized ones, which is why they return
 * cached groups and do no filtering of their own.
 */
const getOwnItems = (state: StoreState) => liveWith(tables(state).br_items, 'br_uuid', getBrUuid(state));
const getOwnPurchases = (state: StoreState) => liveWith(tables(state).br_purchases, 'br_uuid', getBrUuid(state));
const getOwnPrefs = (state: StoreState) => liveWith(tables(state).br_prefs, 'br_uuid', getBrUuid(state));
export const getBrShippingInfo = (state: StoreState): BRShippingInfo | undefined =>
  liveWith(tables(state).br_shipping_infos, 'br_uuid', getBrUuid(state))[0];

/**
 * Null means that no registry is chosen; undefined means that one is chosen but its record is
 * absent or removed. `selectCurrentBabyRegistry` turns both into null.
 */
export const selectCurrentBrInfo = (state: StoreState): BabyRegistry | null | undefined =>
  getBrUuid(state) ? byUuid(tables(state).baby_registries, getBrUuid(state)) : null;

/** The current registry with its records; only confirmed purchases are included. */
export const selectCurrentBabyRegistry = createSelector(
  [selectCurrentBrInfo, getBrCategories, getOwnItems, getOwnPurchases, getOwnPrefs],
  (registry, br_categories, br_items, purchases, br_prefs) =>
    registry
      ? {
          ...registry,
          br_categories,
          br_items,
          br_purchases: purchases.filter(({ confirm_status }) => confirm_status === ConfirmStatus.STATE_CONFIRM_YES),
          br_prefs,
        }
      : null,
);

/**
 * Each live category gets a count, 0 if it has no items. Items whose category is removed or
 * unknown are counted nowhere, so the counts may add up to less than the number of items.
 */
export const getBrCategoriesWithBrItemCount = createSelector([getBrCategories, getOwnItems], (categories, items) => ({
  categories,
  categoryItemCountMap: Object.fromEntries(
    categories.map(({ uuid }) => [uuid, items.filter(({ category_uuid }) => category_uuid === uuid).length]),
  ) as Record<string, number>,
}));

// Selectors for one record and its related records
/** Finds removed items too. */
export const selectBrItem = (state: StoreState, uuid: string): BRItem | null => tables(state).br_items[uuid] ?? null;
/**
 * The result lines up with `uuids`, with null in the place of a missing or removed item. The array
 * is new at each call, even for an unchanged state.
 */
export const selectBrItems = (state: StoreState, uuids: string[]): (BRItem | null)[] =>
  uuids.map((uuid) => byUuid(tables(state).br_items, uuid) ?? null);
/**
 * Unlike `selectBrItem`, this does not find a removed record.
 */
export const selectGoods = (state: StoreState, uuid: string): Goods | undefined =>
  byUuid(tables(state).goods_list, uuid);
export const selectGoodsItems = (state: StoreState, goodsUuid: string): GoodsItem[] =>
  liveWith(tables(state).goods_items, 'goods_uuid', goodsUuid);
export const selectBrCategory = (state: StoreState, uuid: string): BRCategory | null =>
  byUuid(tables(state).br_categories, uuid) ?? null;
export const selectPurchasesByBrItemUuid = (state: StoreState, itemUuid: string): BRPurchase[] =>
  liveWith(tables(state).br_purchases, 'br_item_uuid', itemUuid);
/**
 * If a purchase has several live orders, the first in table order is taken.
 */
export const selectOrderByPurchaseUuid = (state: StoreState, purchaseUuid: string): BRPurchaseOrder | undefined =>
  liveWith(tables(state).br_purchase_orders, 'br_purchase_uuid', purchaseUuid)[0];

/**
 * A change in either table builds new objects for all products, because the whole `goods_items`
 * table is an input. A product without items gets an empty list.
 */
export const selectGoodsList = createSelector(
  [getGoodsList, (state: StoreState) => tables(state).goods_items],
  (goodsList, goodsItems) =>
    goodsList.map((goods) => ({ ...goods, goods_items: liveWith(goodsItems, 'goods_uuid', goods.uuid) })),
);

// Plain look-ups
/** Finds the item that was made of a product, if the product is on a registry already. */
export const getBrItemFromGoodsUuid = (state: StoreState) => (goodsUuid: string) =>
  liveWith(tables(state).br_items, 'goods_uuid', goodsUuid)[0];
/**
 * The look-ups in this group take the state first and return a function bound to it. That function
 * keeps answering from the same state, so it must be obtained again after a store change.
 */
export const getBrItemWithUuid = (state: StoreState) => (uuid: string) => byUuid(tables(state).br_items, uuid);
export const getGoodsWithUuid = (state: StoreState) => (uuid: string) => selectGoods(state, uuid);
/**
 * An unknown or removed uuid leaves undefined in the list instead of being skipped;
 * `getPurchasesWithUuids` does the same.
 */
export const getGoodsItemsWithUuids = (state: StoreState) => (uuids?: string[]) =>
  listOf(uuids).map((uuid) => byUuid(tables(state).goods_items, uuid));
export const getPurchasesWithUuids = (state: StoreState) => (uuids?: string[]) =>
  listOf(uuids).map((uuid) => byUuid(tables(state).br_purchases, uuid));
/**
 * Every requested id becomes a key, even without an answer: for `['a', 'b']` with a preference
 * only for "a", the result is `{ a: pref, b: undefined }`.
 */
export const getBrPrefsFromQuestionIds =
  (state: StoreState) =>
  <QuestionId extends string>(questionIds: QuestionId[]) =>
    Object.fromEntries(
      questionIds.map((id) => [id, getOwnPrefs(state).find(({ question_id }) => question_id === id)]),
    ) as Record<QuestionId, BRPref | undefined>;
/**
 * Searches only the current registry's categories, so an internal id that several registries share
 * still finds the right one.
 */
export const getCategoryFromInternalId = (state: StoreState) => (internalId: string) =>
  getBrCategories(state).find(({ internal_id }) => internal_id === internalId);

/** One step of setting a registry up. */
export interface BrSetupChecklistItem {
  key: string;
  title: string;
  /** The page that the step opens. */
  url: string;
  /**
   * Does not affect `completed`, which is worked out separately for each step.
   */
  required: boolean;
  completed: boolean;
}

/**
 * The whole `br` slice is an input although only `question_list` is used, so any change in that
 * slice builds a new list.
 */
export const getSettingListData = createSelector(
  [(state: StoreState) => state.br, getOwnPrefs, getBrShippingInfo],
  ({ question_list }, prefs, shippingInfo): BrSetupChecklistItem[] => {
    const answerTo = (id: string) => prefs.find(({ question_id }) => question_id === id)?.answer;
    // Any answer other than null or undefined completes a step, so "no" counts as well.
    const isAnswered = (id: string) => answerTo(id) != null;
    // The shipping step has two ways to be complete: an address exists, or the user answered "no"
    // to showing one. The preferences step depends on the survey's questions as well as the
    // answers.
    const steps: BrSetupChecklistItem[] = [
      {
        key: 'update_email',
        title: 'Verify email address',
        url: SETUP_URLS.email,
        required: true,
        completed: isAnswered(PrefQuestionId.ID_EMAIL_VERIFIED),
      },
      {
        key: 'verify_registry_details',
        title: `Check ${RegistryStr.registry} details & privacy`,
        url: SETUP_URLS.appearance,
        required: true,
        completed: isAnswered(PrefQuestionId.ID_APPEARANCE_VERIFIED),
      },
      {
        key: 'shipping_info',
        title: 'Fill out my gift shipping address',
        url: SETUP_URLS.shipping,
        required: true,
        completed: Boolean(shippingInfo) || answerTo(PrefQuestionId.ID_SHOW_SHIPPING_INFO) === 'no',
      },
      {
        key: 'product_preferences',
        title: 'Update my shopping preference',
        url: SETUP_URLS.preferences,
        required: false,
        completed: surveyCompleted(question_list, prefs),
      },
    ];
    // A wishlist has just the four steps above; a registry gets six. The flag is not an input of
    // the selector, so a change of it alone would not refresh a memoized list.
    if (AppInfo.isWishlist) return steps;
    return [
      ...steps,
      {
        key: 'shower_date',
        title: 'Decide on my shower date',
        url: SETUP_URLS.showerDate,
        required: false,
        completed: isAnswered(PrefQuestionId.ID_BABY_SHOWER),
      },
      {
        key: 'add_br_items',
        title: 'Finish transferring my existing registry',
        url: SETUP_URLS.transfer,
        required: false,
        completed: isAnswered(PrefQuestionId.ID_PRODUCTS_IMPORTED),
      },
    ];
  },
);

/**
 * In milliseconds, as `lastShownTs` is compared with `Date.now()`.
 */
const DAY = 24 * 60 * 60 * 1000;

/** Whether the user may be invited at all to share the registry with her group. */
export function canShowShareBrPromo(state: StoreState): boolean {
  const { hasSharedBrStory, lastShownTs } = state.shareBrPromo;
  // Items of all registries count, not just the current one's. The comparison is strict, so
  // exactly 24 hours after the last showing the answer is still false.
  return !hasSharedBrStory && getBrItems(state).length > 0 && Date.now() - lastShownTs > DAY;
}

/** Whether to show the invitation now, which is at every third item added. */
export const canShowShareBrPromoDialog = (state: StoreState): boolean =>
  state.shareBrPromo.countAddBrItemAction % 3 === 0 && canShowShareBrPromo(state);
