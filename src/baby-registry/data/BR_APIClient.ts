/*
 * Turns the registry's operations into requests: small helpers add the path prefix and pass the
 * call to the base client, and some operations unwrap the part of the response that callers need.
 * Writes wrapped in `change` affect reads made with `get`: a response that overlaps such a write
 * may be dropped and requested again. Reads made with `getDespiteChanges` are delivered
 * regardless. A new operation therefore has to pick the right helper. Look-ups for cards take
 * another route, being collected into batches and answered through callbacks.
 */
import { BulkFetcher, batchRequest } from '#api/batching.ts';
import { type LookUp, settleLookUps } from '#api/lookUps.ts';
import type { GiftRankItem, Id, WireFlag } from '#api/records.ts';
import type { UploadImages } from '#api/uploadImages.ts';
import { fillPath } from '#api/urls.ts';
import { reduxStore } from '#app/store.ts';
import type { UrlParams } from '#utils/url.ts';
import {
  type BrApiResponse,
  doFetch as baseFetch,
  get as baseGet,
  getDespiteChanges as baseGetDespiteChanges,
  post as basePost,
  change,
} from './BrBaseAPIClient.ts';
import type { UnreadBadgeTimestampType } from './brConstants.ts';
import type { CarSeatAnswer, CarSeatQuestionGroup, CarSeatRecommendation } from './carSeatRecords.ts';
import { RegistryStr } from './RegistryStr.ts';
import type {
  BabyRegistry,
  BRCategory,
  BRItem,
  BRPrefForm,
  BRPurchase,
  BRPurchaseOrder,
  BRShippingInfo,
  BrFeedItem,
  BrOnboardingQuestion,
  GiftForwardFlowNode,
  HomePromotion,
  SampleRegistry,
  UnreadBadges,
} from './records.ts';

/** Another user's registry, as cards show it. */
export interface BrCardInfo {
  /**
   * Responses are matched to look-ups by this field, so a card without it would never reach its
   * caller.
   */
  uuid: string;
  title?: string;
  owner_name?: string;
  /** The registry's guest page. */
  guest_link?: string;
  br_item_images?: string[];
  count_item_purchased?: number;
  count_item_added?: number;
}

interface MyRegistry {
  /**
   * A string and not the registry itself, whose record arrives among the response's entities.
   */
  baby_registry: string;
  due_date?: number;
  question_list: BrOnboardingQuestion[];
  home_promotions: HomePromotion[];
  br_category_feed_list?: { br_category: string; br_item_feed_list?: BrFeedItem[] }[];
  sample_registry: SampleRegistry;
  rolling_keyword: string;
  checklist: unknown[];
}

export interface GiftAwayInfo {
  header_img: string;
  header_img_width: number;
  header_img_height: number;
  title: string;
  sub_title: string;
  btn_text: string;
  topic_id: Id;
  reward_dollar: number;
  br_intro_swiper_img: string;
}

export interface GiftingTopicInfo {
  topic_id: Id;
  topic_title: string;
  topic_image: Record<string, string>;
  gifting_count: number;
}

export interface PartnerPrefillInfo {
  /** The fields of a lead that the partner already knows. */
  form_data?: Record<string, unknown>;
  /** `asset` is the top image's URL, and the first of `bg` the form's background colour. */
  group?: { type?: string; asset?: string; bg?: string[] };
  /** Explains the lucky draw; the parts between "**" open `how_to_link`. */
  how_to?: string;
  how_to_link?: string;
}

type Questions = { question_list?: BrOnboardingQuestion[] };
/**
 * Booleans reach the address as digits, so `force_remove: true` becomes `force_remove=1`. An empty
 * string keeps its key, as in `tag_uuid=`.
 */
type Query = UrlParams;

/**
 * An empty path stands for the registry itself and gets no trailing slash: '' gives
 * '/baby_registry', and 'config' gives '/baby_registry/config'.
 */
const below = (path: string) => (path ? `/baby_registry/${path}` : '/baby_registry');

/**
 * For reads whose answer a change may affect. While one is pending, the response is held back for
 * a limited time, and it is requested again once the change is done. `Result` types the envelope's
 * `result`, and `More` the fields beside it.
 */
const get = <Result = unknown, More = unknown>(path: string, query?: Query) =>
  baseGet<BrApiResponse<Result, More>>(below(path), query);
/**
 * For reads that should neither wait for a pending change nor be sent a second time because of
 * one. The response may then predate the change, so it should not be used for data that the change
 * alters.
 */
const getDespiteChanges = <Result = unknown>(path: string, query?: Query) =>
  baseGetDespiteChanges<BrApiResponse<Result>>(below(path), query);
/**
 * Fixes the method first, so that each call can still choose its own result types. With images the
 * request becomes a multipart form, where the images come before the JSON; without them the
 * parameters are sent as plain JSON.
 */
const send =
  (method: string) =>
  <Result = unknown, More = unknown>(path: string, params?: object, query?: Query, images?: UploadImages) =>
    baseFetch<BrApiResponse<Result, More>>(method, below(path), params, query, images);
const post = send('POST');
const put = send('PUT');
const del = send('DELETE');

/** Template tag for a registry path that holds an id. */
function pathWith(texts: TemplateStringsArray, id: string | number): string {
  // The loose comparison catches undefined too, while the number 0 passes. Without this check an
  // empty id would turn `item/${itemUuid}` into `item/`, the path that creates items, and a DELETE
  // would be sent there.
  if (id == null || id === '') throw new Error('The address lacks an id.');
  // Encodes the id so that it stays one segment: "a/b" becomes "a%2Fb".
  return fillPath(texts, id);
}

/**
 * The key is the name of the form field. Without an address the list is empty, which keeps the
 * request plain JSON.
 */
const goodsImage = (uri?: string): UploadImages =>
  uri ? [{ goods_image: { uri, displaySize: { width: 640, height: 640 } } }] : [];

/**
 * Collects order uuids from several callers into one request. The field named at the end lets a
 * returned order be matched to the uuid that was asked for.
 */
const orderFetcher = new BulkFetcher<BRPurchaseOrder>(async (order_uuids) => {
  const { orders } = await post<null, { orders?: BRPurchaseOrder[] }>('get_purchase_orders_by_uuids', { order_uuids });
  return orders;
}, 'uuid');

// Batches the cards' look-ups, whose endpoints are outside the registry's own path.
const registryBatchRequester = batchRequest<LookUp<BrCardInfo>>((batch) =>
  settleLookUps(
    batch,
    async (br_uuid_list) => {
      type Cards = BrApiResponse<null, { br_card_list: BrCardInfo[] }>;
      const { br_card_list } = await basePost<Cards>('/br/lurker/br_list', { br_uuid_list });
      // Puts the cards in the order of the uuids, because results are handed out by position. For
      // the uuids a and b and a response with only b, this gives undefined and then b. If the list
      // itself is missing, this throws and the batch fails with the message below.
      return br_uuid_list.map((id) => br_card_list.find(({ uuid }) => uuid === id));
    },
    () => `Failed to load ${RegistryStr.baby_registry}`,
  ),
);
const lookUpPurchases = batchRequest<LookUp<BRPurchase>>((batch) =>
  settleLookUps(batch, async (br_purchase_uuids) => {
    type Purchases = BrApiResponse<null, { br_purchase_list: BRPurchase[] }>;
    const { br_purchase_list } = await basePost<Purchases>('/br/lurker/br_purchase_list', { br_purchase_uuids });
    // Keeps one entry for each uuid, in order, with undefined for a purchase that the service did
    // not return.
    return br_purchase_uuids.map((id) => br_purchase_list.find(({ uuid }) => uuid === id));
  }),
);
const lookUpOrders = batchRequest<LookUp<BRPurchaseOrder | BRPurchase>>((batch) =>
  settleLookUps(batch, async (br_purchase_uuids) => {
    type Gifts = { orders: Record<string, BRPurchaseOrder>; purchases: Record<string, BRPurchase> };
    const { result } = await basePost<BrApiResponse<Gifts>>('/br/lurker/br_purchase_order_list', { br_purchase_uuids });
    // Both maps are keyed by the purchase's uuid, also the one that holds orders. The order wins
    // where both have an entry, and a uuid found in neither gives undefined.
    return br_purchase_uuids.map((id) => result.orders[id] ?? result.purchases[id]);
  }),
);

/**
 * The registry service. An operation resolves to the whole response unless it says otherwise. Some take the registry's
 * uuid for uniformity without sending it.
 */
export const BR_APIClient = {
  // The registry and its settings

  /** The response's entities hold the user's registry, unless she has none and `create` is false. */
  getMyBabyRegistry: (create = true) =>
    baseGet<BrApiResponse<MyRegistry>>(below('my_registry'), { create_br_if_not_exist: create }, () =>
      Boolean(reduxStore.getState().br.brId),
    ),
  // The empty path addresses the registry itself. Only the given fields are sent.
  updateBabyRegistry: (baby_registry: Partial<BabyRegistry>) => change(put('', { baby_registry })),
  getBrConfig: (br_uuid: string) => get<Questions>('config', { br_uuid }),
  getBrOnboardingQuestions: (br_uuid: string) => get<Questions>('onboarding_question', { br_uuid }),
  updateBrPrefs: (br_uuid: string, br_prefs: BRPrefForm[]) => change(put('prefs', { br_uuid, br_prefs })),
  updateBrShippingInfo: (br_uuid: string, br_shipping_info: Partial<BRShippingInfo>) =>
    change(put('shipping_info', { br_uuid, br_shipping_info })),
  // A GET with an effect: sent through `get`, an overlapping change could cause it to be requested
  // twice.
  sendVerifyEmail: (email: string) => getDespiteChanges('send_verify_email', { email }),
  // Reads `result` without a check, so a response that lacks it rejects.
  getUnreadBadges: async () => (await get<{ unread_badges: UnreadBadges }>('get_unread_badges')).result.unread_badges,
  // Not wrapped in `change`, so it gives overlapping reads no cause to be repeated.
  async updateUnreadBadgeTimestamp(ts_type: UnreadBadgeTimestampType): Promise<void> {
    await post('save_unread_badge_timestamp', { ts_type });
  },
  /** The service imports the other registry's items asynchronously. */
  asynctransferBrLink: (br_uuid: string, br_link: string) => post('async_transfer_br', { br_uuid, br_link }),
  /** A store registry's link must match one of these patterns. */
  getValidBrLinkRules: () => getDespiteChanges<{ rules: string[] }>('valid_br_link_rules'),
  // Counts as a change, unlike `asynctransferBrLink`, so reads that overlap the import are
  // requested again.
  importRegistryLink: (_brUuid: string, link: string) => change(post('import_registry_link', { link })),
  importRegistryLinkPageMeta: () => get('import_registry_link_pagemeta'),
  getStaticPageMetaInfo: (page_type: string) => get('static/intro', { page_type }),

  // Items, categories and goods

  bunchCreateBrItem: (_brUuid: string, br_items: Partial<BRItem>[]) =>
    change(post<{ br_item_feed_list?: BrFeedItem[] }>('items/', { br_items })),
  // The item's own `goods_image` is uploaded as a file and also stays in the JSON. The empty
  // object is the query, which has to be passed to reach the images.
  createBrItem: (_brUuid: string, br_item: Partial<BRItem>) =>
    change(post<BrFeedItem>('item/', { br_item }, {}, goodsImage(br_item.goods_image))),
  // `async` matters here and in the other operations with an id in their path: it turns the throw
  // of `pathWith` into a rejection, so callers have one way to handle failures.
  getBrItem: async (_brUuid: string, itemUuid: string) => get(pathWith`item/${itemUuid}`),
  // Uploads a picture only if `imageUri` is given. A `goods_image` inside `br_item` is sent as
  // text, unlike in `createBrItem`.
  updateBrItem: async (_brUuid: string, itemUuid: string, br_item: Partial<BRItem>, imageUri?: string) =>
    change(put<{ br_item: string }>(pathWith`item/${itemUuid}`, { br_item }, {}, goodsImage(imageUri))),
  /** A refusal with the code 9004 carries a question for the user; if she agrees, call again with force. */
  deleteBrItem: async (_brUuid: string, itemUuid: string, force_remove = false) =>
    change(del(pathWith`item/${itemUuid}`, {}, { force_remove })),
  updateBrCategories: (_brUuid: string, br_categories: BRCategory[]) => change(put('categories', { br_categories })),
  fetchQuickAdd: (br_uuid: string) => getDespiteChanges('quick_add', { br_uuid }),
  fetchSampleRegistry: (_brUuid: string, sample_type: string) => getDespiteChanges('sample_registry', { sample_type }),
  /** Creates a product from its details and whatever was read from the store's page. */
  brCreateGoods: (_brUuid: string, goods_origin: Record<string, unknown>) =>
    post<{ goods: string; goods_item: string }>('goods', { goods_origin }),
  // Marked as a change, which `brCreateGoods` is not.
  brTransferGoods: (_brUuid: string, link: string) => change(post('transfer_goods', { link })),
  searchBrGoods: (keyword: string, size = 20) =>
    getDespiteChanges<{ matched_goods?: { goods: string; goods_items: string[] }[] }>('goods/search', {
      keyword,
      size,
    }),
  searchGoodsAutoComplete: (keyword: string, size = 20) =>
    getDespiteChanges<{ suggestion_display_text: string }[]>('goods/autocomplete', { keyword, size }),
  searchHit: (keyword: string, hit_type: 'add' | 'view', goods_uuid: string, index: number) =>
    put('goods/search_hit', { keyword, hit_type, goods_uuid, index }),
  // The tag's key is sent even without a tag, as an empty value.
  searchRecommend: (tagUuid: string | undefined, offset: number) =>
    getDespiteChanges<{ goods_list: unknown[]; rolling_keywords: string[] }>('goods/recommend', {
      tag_uuid: tagUuid ?? '',
      offset,
    }),
  logAdEvent: (goods_uuid: string, event_type: string, placement: string, extra: { tag?: 0 | 1 }) =>
    post('ad_event', { goods_uuid, event_type, placement, extra }),
  fetchBRAdPromoInfo: () => get<{ show?: unknown; goods?: Partial<BRItem> }>('ad_promo'),
  // Has no parameters, yet the request still carries an empty JSON object.
  setBRAdPromoShown: () => post('ad_promo'),

  // Gifts and guests

  confirmReceived: (br_uuid: string, order_uuid: string, message: string) =>
    change(
      post<{ order: BRPurchaseOrder; reply?: { id: Id; topic_id: Id } }>('confirm_received', {
        br_uuid,
        order_uuid,
        message,
      }),
    ),
  confirmPurchase: (br_uuid: string, purchase_uuid: string, confirm_status: number) =>
    change(post('confirm_purchase', { br_uuid, purchase_uuid, confirm_status })),
  remindAddPurchaseDetail: (br_uuid: string, purchase_uuid: string, guest_uuid: string) =>
    post('remind_add_purchase_detail', { br_uuid, purchase_uuid, guest_uuid }),
  // No result type is given, so callers receive `unknown` and must narrow it themselves.
  getAddressRequest: async (requestId: string) => (await get(pathWith`permission_request/${requestId}`)).result,
  // The flag goes into the JSON body as it is, so callers pass 1 or 0; the conversion of booleans
  // applies to queries.
  async grantAddressRequest(requestId: string, accept: WireFlag): Promise<void> {
    await change(post(pathWith`permission_request/${requestId}/grant`, { accept }));
  },
  async requestShippingAddress(request: object): Promise<void> {
    await post('guest/request_shipping_address', request);
  },
  fetchShippingInfoForGiver: (br_uuid: string) => get('nivo-giver/shipping-info', { br_uuid }),
  /** The result is false when the registry has no address that a gift may be sent to. */
  checkBrShippingInfoExistsAndPreferShare: (br_uuid: string) =>
    get<boolean>('nivo-giver/check-br-shipping-info-exists-and-prefer-share', { br_uuid }),
  /** The request is not awaited, and a failure is ignored. */
  sendReminderOwnerFillShippingInfoNotification(guest_name: string, br_uuid: string): void {
    post('gifting/send_reminder_fill_shipping_info_notification', { guest_name, br_uuid }).catch(() => {});
  },
  fetchTopicGiftingInfo: (topic_id: Id) =>
    get<{ is_gift_exchange_topic: boolean; rank_info: { rank: GiftRankItem[]; time_modified: number } }>(
      'topic_gifting_info',
      { topic_id },
    ),
  /** The group of the user's due date, and the topic where it shares registries. */
  fetchShareBRTopicInfo: () =>
    getDespiteChanges<{ group_id: Id; group_name: string; group_image: string; topic_id: Id }>(
      'gifting/due_date_topic_info',
    ),
  fetchGiftAwayInfo: async () => (await get<GiftAwayInfo>('gifting/gift_away_info')).result,
  async fetchGiftForwardFlowNodes(flow_uuid: string) {
    const path = 'gifting/guest_get_gift_forward_timeline_by_flow_uuid';
    // The nodes sit beside `result`, hence the second type argument. The value is undefined if the
    // service sends no timeline.
    return (await get<null, { timeline?: GiftForwardFlowNode[] }>(path, { flow_uuid })).timeline;
  },
  /** The latest registry of a user, without a uuid when she has none. */
  async getBrInfo(target_uid: Id) {
    type Info = { data?: { alias_info?: { uuid?: string } } };
    // Each step is optional, so a response without `data` or an alias resolves to undefined
    // instead of rejecting.
    return (await get<null, Info>('get_latest_br_alias_by_user_id', { target_uid })).data?.alias_info;
  },
  async remindUserGifterWantToSentGift(target_uid: Id): Promise<void> {
    // A GET with an effect, so like `sendVerifyEmail` it must not be repeated after a change.
    await getDespiteChanges('remind_user_gifter_want_to_sent_gift', { target_uid });
  },
  async getGifterCountInfos() {
    type Info = { data?: { gifter_count_info?: { user_id: Id; sent_count: number; received_count: number }[] } };
    return (await get<null, Info>('gifting_get_gifter_card_infos')).data?.gifter_count_info;
  },
  async getGiftingTopicCard() {
    type Info = { data?: { gifting_topic_infos?: GiftingTopicInfo[] } };
    return (await get<null, Info>('gifting_get_gifting_topic_card')).data?.gifting_topic_infos;
  },
  async getUserIdsByGuestUuids(guest_uuids: string[]) {
    type Ids = { data?: { user_ids?: Id[] } };
    // The ids are passed on as the service lists them; nothing here pairs them with the guests, so
    // callers should not rely on positions.
    return (await post<null, Ids>('get_user_ids_by_guest_uuids', { guest_uuids })).data?.user_ids;
  },
  // Resolves to the object that holds the token, not to the bare string.
  getPurchaseToken: async (br_purchase_uuid: string, total_amount: number) =>
    (await post<{ token: string }>('generate_purchase_token', { br_purchase_uuid, total_amount })).result,
  /** One order for each uuid, or nothing; calls within a moment share a request. */
  fetchPurchaseOrdersByUuids: (orderUuids: string[]) => orderFetcher.fetch(orderUuids),

  // Partner forms and car seats

  postAeroflowFormPression: (token?: string, page_source?: string) =>
    post('third_party/aeroflow/impression', { token, page_source }),
  getAeroflowPayers: () => get<{ payers?: Record<string, string[]> }>('third_party/aeroflow/payers'),
  // The intersection makes `how_to_link` required, which `PartnerPrefillInfo` leaves optional.
  getAeroflowPreFillInfo: (token: string) =>
    get<PartnerPrefillInfo & { how_to_link: string }>('third_party/aeroflow/prefill_info', { token }),
  getSimilacPreFillInfo: (token: string) => get<PartnerPrefillInfo>('third_party/similac/prefill_info', { token }),
  postAeroflowLeads: (form: object) => post('third_party/aeroflow/leads', form),
  postSimilacLeads: (form: object) => post('third_party/similac/leads', form),
  getCarSeatQuestions: () => get<{ questions: CarSeatQuestionGroup[]; answers: CarSeatAnswer[] }>('car_seat_questions'),
  // Counts as a change, so an overlapping `getCarSeatQuestions` or `getRecommendCarSeats` is
  // requested again and does not return results based on the former answers.
  bulkSaveAnwsers: (answers: CarSeatAnswer[]) =>
    change(post<{ answers: CarSeatAnswer[] }>('batch_save_car_seat_answers', { answers })),
  getRecommendCarSeats: () => get<{ products: CarSeatRecommendation[] }>('matched_car_seat_products'),

  // Cards

  batchRequestRegistry: (lookUp: LookUp<BrCardInfo>): void => registryBatchRequester(lookUp),
  // Like the look-up of registries, this answers through callbacks, and `onSuccess` gets undefined
  // for an unknown purchase.
  batchRequestGiftStatus: (lookUp: LookUp<BRPurchase>): void => lookUpPurchases(lookUp),
  /** Resolves a look-up with a purchase's order, or else with the purchase. */
  batchRequestGiftOrderStatus: (lookUp: LookUp<BRPurchaseOrder | BRPurchase>): void => lookUpOrders(lookUp),
};
