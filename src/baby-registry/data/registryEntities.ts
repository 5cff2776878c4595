/*
 * Defines the entity classes of the baby registry and registers each one under a model name, with
 * its table, columns and relations. The instances hold record fields and loaded relations; the
 * getters derive their values from these at each read and keep nothing of their own. Registry
 * settings are all looked up by question id in `prefs`, and an item's need and state come from its
 * `purchases`. A getter therefore works only after its relations are loaded, and the
 * `ComputedColumn` entries name the relations each one reads.
 */
import { defaultProductImage } from '#app/settings.ts';
import { GoodsChannelTypes } from '#utils/recordValues.ts';
import { countGifts } from './brHelpers.ts';
import {
  Column,
  ComputedColumn,
  Entity,
  type ModelClass,
  metaStore,
  OneToManyColumn,
  OneToOneColumn,
  PrimaryColumn,
} from './entityMeta.ts';
import type {
  BabyRegistry,
  BRCategory,
  BRGuest,
  BRItem,
  BRPref,
  BRPrefForm,
  BRPurchase,
  BRPurchaseOrder,
  BRShippingInfo,
  Goods,
  GoodsItem,
  NivoUser,
} from './records.ts';
import { ConfirmStatus, ItemState, type ItemStateValue, PrefQuestionId } from './registryConstants.ts';

/**
 * Empty at runtime: `entityOf` adds the fields by a type cast alone. A bare `new BRItemEntity()`
 * has no `purchases`, although its type says so.
 */
class Plain {}

/** An entity has its record's fields, the relations that were loaded and, as `plainObs`, the record itself. */
const entityOf = <Record, Relations = unknown>() =>
  Plain as ModelClass<Record & Relations & { readonly plainObs: Record }>;

/** The plain columns of a model: its own, then the time columns. */
const columns = <Name extends string>(...names: Name[]) =>
  [...names, 'time_created' as const, 'time_modified' as const, 'time_removed' as const].map(Column);

/**
 * Builds an ascending comparator for `sort`: 3 against 5 gives -2, so 3 comes first. Entries with
 * equal values keep their order, as `sort` is stable.
 */
const byNumber =
  <Name extends string>(name: Name) =>
  (a: Record<Name, number>, b: Record<Name, number>) =>
    a[name] - b[name];

export class BRShippingInfoEntity extends entityOf<BRShippingInfo>() {}

Entity('BRShippingInfo', 'br_shipping_infos', BRShippingInfoEntity, [
  PrimaryColumn('uuid'),
  ...columns('address_line1', 'address_line2', 'br_uuid', 'full_name', 'city', 'phone', 'state', 'user_id', 'zip'),
]);

interface CategoryRelations {
  br: BabyRegistryEntity | null;
  brItems: BRItemEntity[];
}

export class BRCategoryEntity extends entityOf<BRCategory, CategoryRelations>() {
  get sortedBrItems(): BRItemEntity[] {
    // `sort` works in place and returns the same array, so `brItems` itself is in order of
    // creation after this read.
    return this.brItems.sort(byNumber('time_created'));
  }
}

// Relations name the other model by a string. `BabyRegistry` is declared further down, so a
// reference to its class here would run before the class exists and throw.
Entity('BRCategory', 'br_categories', BRCategoryEntity, [
  PrimaryColumn('uuid'),
  ...columns('br_uuid', 'cardinal', 'internal_id', 'name', 'visible', 'ordinal'),
  OneToOneColumn('br', { foreignModel: 'BabyRegistry', selfColName: 'br_uuid' }),
  OneToManyColumn('brItems', { foreignModel: 'BRItem', foreignColName: 'category_uuid' }),
  ComputedColumn('sortedBrItems', ['brItems']),
]);

/**
 * The types promise every list, but one that was not loaded is undefined at runtime.
 */
interface RegistryRelations {
  categories: BRCategoryEntity[];
  shipInfos: BRShippingInfoEntity[];
  brItems: BRItemEntity[];
  purchases: BRPurchaseEntity[];
  purchaseOrders: BRPurchaseOrderEntity[];
  prefs: BRPrefEntity[];
}

export class BabyRegistryEntity extends entityOf<BabyRegistry, RegistryRelations>() {
  /** Needs each item's `stillNeedQuantity` to be loaded too. */
  get completedBrItems(): BRItemEntity[] {
    // `stillNeedQuantity` stops at zero, so this comparison also finds items that got more gifts
    // than were asked for.
    return this.brItems.filter((item) => item.stillNeedQuantity === 0);
  }
  get sortedCategories(): BRCategoryEntity[] {
    return this.categories.sort(byNumber('ordinal'));
  }
  /**
   * Indexes the answers by question id for the getters below. The object is built anew at each
   * read, so a changed answer shows at the next one.
   */
  get questionIdToPref(): Partial<Record<string, BRPrefEntity>> {
    // Without this check a registry whose settings were not loaded would be hard to tell from one
    // without settings. An empty list passes and gives an empty object.
    if (!this.prefs) throw new Error('questionIdToPref require "prefs" column, please add it to the patch path.');
    // `fromEntries` overwrites earlier keys, so of two answers to one question the later in the
    // list counts.
    return Object.fromEntries(this.prefs.map((pref) => [pref.question_id, pref]));
  }
  /**
   * Gives undefined for a question without a pref. The callers pick the fallback: `??` keeps an
   * empty answer, `||` replaces it too.
   */
  private answer(questionId: string): string | null | undefined {
    return this.questionIdToPref[questionId]?.answer;
  }
  get ownerDisplayName(): string {
    // An empty stored name stays empty; the single space stands in for a missing or null one.
    return this.answer(PrefQuestionId.ID_OWNER_DISPLAY_NAME) ?? ' ';
  }
  /** The due date as an integer, null when none is set. */
  get dueDateTs(): number | null {
    const pref = this.questionIdToPref[PrefQuestionId.ID_DUE_DATE_TS];
    // A pref whose answer is no number gives NaN, not null: 'soon' becomes NaN, '12.7' becomes 12.
    return pref ? Number.parseInt(String(pref.answer), 10) : null;
  }
  get hasValidDueDate(): boolean {
    // False for null, NaN and 0 alike, so callers need not tell a missing date from an unreadable
    // one.
    return Boolean(this.dueDateTs);
  }
  /** The last part of the registry's link. */
  get alias(): string {
    return this.answer(PrefQuestionId.ID_BR_ALIAS) ?? '';
  }
  get title(): string | null {
    return this.answer(PrefQuestionId.ID_BR_TITLE) || null;
  }
  get passcodeV2(): string {
    return this.answer(PrefQuestionId.ID_PASSCODE) || '';
  }
  get searchable(): boolean {
    // Anything but the exact text 'yes' counts as no, a missing answer included.
    return this.answer(PrefQuestionId.ID_BR_SEARCHABLE) === 'yes';
  }
  /**
   * Hands out the stored record itself if there is one, not a copy, and with its answer as it is.
   * The 'no' is filled in just for a new form.
   */
  get safeSearchablePref(): BRPrefForm {
    const questionId = PrefQuestionId.ID_BR_SEARCHABLE;
    return this.questionIdToPref[questionId]?.plainObs ?? { ...this.newPrefForm(questionId), answer: 'no' };
  }
  /**
   * The form carries the registry's own `uuid`, so `uuid` must be loaded before a form is made.
   */
  private newPrefForm(question_id: string, type = 'single_input') {
    return { br_uuid: this.uuid, answer: '', question_id, type };
  }
  /** The form that a settings page edits and sends back. */
  safeGetPrefFormByQuestionId(questionId: string, type?: string): BRPrefForm {
    const pref = this.questionIdToPref[questionId];
    // The copy keeps edits in a form away from the stored record. `type` matters for a new form
    // alone; a stored one keeps its own.
    return pref ? { ...pref.plainObs } : this.newPrefForm(questionId, type);
  }
  safeGetYesOrNoPref(questionId: string): BRPrefForm {
    const form = this.safeGetPrefFormByQuestionId(questionId);
    // An empty answer becomes 'no' as well. The spread makes a new object, so the stored answer
    // stays empty.
    return { ...form, answer: form.answer || 'no' };
  }
}

// Each relation here is matched by the `br_uuid` column of the other model. A new getter that
// reads `prefs` needs its own `ComputedColumn` entry, like those below.
Entity('BabyRegistry', 'baby_registries', BabyRegistryEntity, [
  PrimaryColumn('uuid'),
  ...columns('email', 'passcode', 'name'),
  OneToManyColumn('categories', { foreignModel: 'BRCategory', foreignColName: 'br_uuid' }),
  OneToManyColumn('shipInfos', { foreignModel: 'BRShippingInfo', foreignColName: 'br_uuid' }),
  OneToManyColumn('brItems', { foreignModel: 'BRItem', foreignColName: 'br_uuid' }),
  OneToManyColumn('purchases', { foreignModel: 'BRPurchase', foreignColName: 'br_uuid' }),
  OneToManyColumn('purchaseOrders', { foreignModel: 'BRPurchaseOrder', foreignColName: 'br_uuid' }),
  OneToManyColumn('prefs', { foreignModel: 'BRPref', foreignColName: 'br_uuid' }),
  ComputedColumn('completedBrItems', ['brItems']),
  ComputedColumn('sortedCategories', ['categories']),
  ComputedColumn('questionIdToPref', ['prefs']),
  ComputedColumn('ownerDisplayName', ['prefs']),
  ComputedColumn('dueDateTs', ['prefs']),
  ComputedColumn('alias', ['prefs']),
  ComputedColumn('hasValidDueDate', ['prefs']),
  ComputedColumn('title', ['prefs']),
  ComputedColumn('passcodeV2', ['prefs']),
  ComputedColumn('searchable', ['prefs']),
  ComputedColumn('safeSearchablePref', ['prefs']),
  ComputedColumn('safeGetPrefFormByQuestionId', ['prefs']),
  ComputedColumn('safeGetYesOrNoPref', ['prefs']),
]);

export class GoodsItemEntity extends entityOf<GoodsItem>() {}

Entity('GoodsItem', 'goods_items', GoodsItemEntity, [
  PrimaryColumn('uuid'),
  ...columns(
    'goods_uuid',
    'add_to_baby_registry_link',
    'buy_action_styles',
    'channel_type',
    'channel_goods_id',
    'create_baby_registry_link',
    'cta_text',
    'currency_code',
    'currency_symbol',
    'link',
    'unwrapped_link',
    'trackable_affiliate_link',
    'origin_link',
    'price',
    'out_of_stock',
    'last_refresh_at',
  ),
]);

interface GoodsRelations {
  goodsItems: GoodsItemEntity[];
  brItems: BRItemEntity[];
}

export class GoodsEntity extends entityOf<Goods, GoodsRelations>() {}

Entity('Goods', 'goods_list', GoodsEntity, [
  PrimaryColumn('uuid'),
  ...columns(
    'brand',
    'count_likes',
    'count_replies',
    'description',
    'goods_images',
    'liked',
    'main_image',
    'review_topic_id',
    'tag_uuids',
    'title',
  ),
  OneToManyColumn('goodsItems', { foreignModel: 'GoodsItem', foreignColName: 'goods_uuid' }),
  OneToManyColumn('brItems', { foreignModel: 'BRItem', foreignColName: 'goods_uuid' }),
]);

interface ItemRelations {
  purchases: BRPurchaseEntity[];
  br: BabyRegistryEntity | null;
  goods: GoodsEntity | null;
  goodsItems: GoodsItemEntity[];
}

/**
 * What is still needed, what was bought and what a guest sees all follow from `purchases`. The
 * texts and the image prefer the item's own values over those of its `goods`.
 */
export class BRItemEntity extends entityOf<BRItem, ItemRelations>() {
  get stillNeedQuantity(): number {
    // Purchases in any other state leave the need as it is.
    const confirmed = this.purchases.filter(({ confirm_status }) => confirm_status === ConfirmStatus.STATE_CONFIRM_YES);
    // An item without a quantity counts as one. With 3 wanted and 4 confirmed the difference is
    // -1, which `Math.max` raises to 0.
    return Math.max(0, (this.quantity ?? 1) - countGifts(confirmed));
  }
  get purchasedQuantity(): number {
    // Capped at the wanted quantity because the need never falls below zero: 4 confirmed gifts for
    // 3 wanted give 3.
    return (this.quantity ?? 1) - this.stillNeedQuantity;
  }
  get interestedCount(): number {
    // Counts purchases, not pieces: one unconfirmed purchase of two pieces adds 1.
    return this.purchases.filter(({ confirm_status }) => confirm_status === ConfirmStatus.STATE_TO_CONFIRM).length;
  }
  get mustHaveBool(): boolean {
    return this.must_have === 1;
  }
  get safeGoodsDesc(): string {
    // `||` lets an empty text on the item fall through to the goods, and `?.` covers an item
    // without goods.
    return this.goods_desc || this.goods?.description || '';
  }
  get safeGoodsImage(): string {
    return this.goods_image || this.goods?.main_image || defaultProductImage;
  }
  get safeGoodsTitle(): string {
    return this.goods_title || this.goods?.title || '';
  }
  /** Sorted by price, with Amazon's offer first. */
  get sortedGoodsItems(): GoodsItemEntity[] {
    // Sorts the relation's own array, and the move below changes that array too.
    const offers = this.goodsItems.sort(byNumber('price'));
    const first = offers.findIndex(({ channel_type }) => channel_type === GoodsChannelTypes.TYPE_AMAZON);
    // At -1 there is no such offer and at 0 it already leads, so neither needs a move. Prices 3,
    // 4, 5 with the partner's offer at 4 become 4, 3, 5. Of several partner offers the cheapest
    // moves, as the list is already sorted.
    if (first > 0) offers.unshift(...offers.splice(first, 1));
    return offers;
  }
  /**
   * Null means that no guest was given, undefined that this guest has no purchase. Of several
   * purchases by one guest the first in the list is taken.
   */
  getGuestPurchase(guestUuid: string | null | undefined): BRPurchaseEntity | null | undefined {
    // Comes before the guest is looked at, so missing purchases show up even for a visitor without
    // a uuid.
    if (!this.purchases) throw new Error('purchases is required');
    return guestUuid ? this.purchases.find(({ br_guest_uuid }) => br_guest_uuid === guestUuid) : null;
  }
  getItemState(guestUuid: string | null | undefined): ItemStateValue {
    const purchase = this.getGuestPurchase(guestUuid);
    // The guest's own confirmed purchase is checked before the need; otherwise the buyer of the
    // last piece would see `STATE_NO_NEED`.
    if (purchase?.confirm_status === ConfirmStatus.STATE_CONFIRM_YES) {
      // A confirmed purchase counts as done once it names a store; an empty `store` leaves it at
      // confirmed.
      return purchase.store ? ItemState.STATE_DONE : ItemState.STATE_CONFIRM_YES;
    }
    // An unconfirmed purchase of the guest changes nothing here: she gets the same state as a
    // visitor without one.
    return this.stillNeedQuantity === 0 ? ItemState.STATE_NO_NEED : ItemState.STATE_TO_BUY;
  }
}

// `goodsItems` matches `goods_uuid` on both sides, so the offers hang directly on the item and
// their getter does not go through `goods`.
Entity('BRItem', 'br_items', BRItemEntity, [
  PrimaryColumn('uuid'),
  ...columns(
    'br_uuid',
    'category_uuid',
    'goods_uuid',
    'goods_desc',
    'goods_image',
    'goods_title',
    'must_have',
    'note',
    'quantity',
    'item_type',
  ),
  OneToManyColumn('purchases', { foreignModel: 'BRPurchase', foreignColName: 'br_item_uuid' }),
  OneToOneColumn('br', { foreignModel: 'BabyRegistry', selfColName: 'br_uuid' }),
  OneToOneColumn('goods', { foreignModel: 'Goods', selfColName: 'goods_uuid' }),
  OneToManyColumn('goodsItems', {
    foreignModel: 'GoodsItem',
    foreignColName: 'goods_uuid',
    selfColName: 'goods_uuid',
  }),
  ComputedColumn('stillNeedQuantity', ['purchases']),
  ComputedColumn('purchasedQuantity', ['purchases']),
  ComputedColumn('interestedCount', ['purchases']),
  ComputedColumn('mustHaveBool'),
  ComputedColumn('safeGoodsDesc', ['goods']),
  ComputedColumn('safeGoodsImage', ['goods']),
  ComputedColumn('sortedGoodsItems', ['goodsItems']),
  ComputedColumn('safeGoodsTitle', ['goods']),
  ComputedColumn('getGuestPurchase', ['purchases']),
  ComputedColumn('getItemState', ['purchases']),
]);

export class BRGuestEntity extends entityOf<BRGuest>() {}

Entity('BRGuest', 'br_guests', BRGuestEntity, [
  PrimaryColumn('uuid'),
  ...columns('email', 'name', 'display_name', 'gift_msg'),
]);

export class BRPurchaseEntity extends entityOf<BRPurchase, { orders: BRPurchaseOrderEntity[] }>() {}

Entity('BRPurchase', 'br_purchases', BRPurchaseEntity, [
  PrimaryColumn('uuid'),
  ...columns(
    'br_uuid',
    'br_guest_uuid',
    'br_item_uuid',
    'consignee_name',
    'confirm_status',
    'channel_name',
    'package_no',
    'quantity',
    'store',
    'order_no',
    'sender_name',
    'purchase_time',
    'confirm_time',
  ),
  OneToManyColumn('orders', { foreignModel: 'BRPurchaseOrder', foreignColName: 'br_purchase_uuid' }),
]);

export class BRPurchaseOrderEntity extends entityOf<BRPurchaseOrder, { purchase: BRPurchaseEntity | null }>() {}

// `purchase` and the `orders` of a purchase are two ends of one link, both held by
// `br_purchase_uuid`.
Entity('BRPurchaseOrder', 'br_purchase_orders', BRPurchaseOrderEntity, [
  PrimaryColumn('uuid'),
  ...columns(
    'br_uuid',
    'br_guest_uuid',
    'br_purchase_uuid',
    'goods_item_uuid',
    'actual_store',
    'order_no',
    'package_no',
    'quantity',
    'item_price',
    'total_amount',
    'currency',
    'tax_fee',
    'shipping_fee',
    'order_status',
    'giver_payment_time',
    'admin_place_time',
    'estimated_ship_time',
    'owner_received_time',
    'cancel_reason',
    'gift_thanks_message',
  ),
  OneToOneColumn('purchase', { foreignModel: 'BRPurchase', selfColName: 'br_purchase_uuid' }),
]);

export class NivoUserEntity extends entityOf<NivoUser>() {}

// Keyed by `id`, unlike the other models here, which use `uuid`.
Entity('NivoUser', 'nivo_users', NivoUserEntity, [PrimaryColumn('id'), ...columns('email', 'first_name', 'last_name')]);

export class BRPrefEntity extends entityOf<BRPref>() {}

// One row holds one answer; `question_id` is the key under which `questionIdToPref` finds it.
Entity('BRPref', 'br_prefs', BRPrefEntity, [
  PrimaryColumn('uuid'),
  ...columns('br_uuid', 'answer', 'question_id', 'type'),
]);

/** The class behind each name. */
export interface EntityClasses {
  /**
   * The keys must equal the names given to `Entity` above. The compiler does not link the two
   * here, so a new model needs an entry in both places.
   */
  BRGuest: BRGuestEntity;
  BabyRegistry: BabyRegistryEntity;
  BRCategory: BRCategoryEntity;
  BRItem: BRItemEntity;
  BRPurchase: BRPurchaseEntity;
  BRPurchaseOrder: BRPurchaseOrderEntity;
  Goods: GoodsEntity;
  GoodsItem: GoodsItemEntity;
  BRShippingInfo: BRShippingInfoEntity;
  NivoUser: NivoUserEntity;
  BRPref: BRPrefEntity;
}

// Importing `metaStore` from this file ensures that the models are registered.
export { metaStore };
