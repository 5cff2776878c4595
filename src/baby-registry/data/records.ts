/** The registry service's records as they come over the wire. Times are seconds since 1970, prices micro units. */

/** Every record carries these; a `time_removed` above 0 marks a removed record. */
export interface TimeColumns {
  time_created: number;
  time_modified: number;
  time_removed: number | null;
}

export interface BabyRegistry extends TimeColumns {
  uuid: string;
  /** The contact address, which the user verifies. */
  email?: string;
  passcode?: string;
  name?: string;
  /** "wishlist" marks a wishlist. */
  type?: string;
}

export interface BRCategory extends TimeColumns {
  uuid: string;
  br_uuid: string;
  cardinal?: number;
  /** "general" marks the registry's default category. */
  internal_id?: string;
  name: string;
  visible?: number;
  ordinal: number;
  can_delete?: boolean | number;
}

export interface BRItem extends TimeColumns {
  uuid: string;
  br_uuid: string;
  category_uuid: string;
  goods_uuid: string;
  goods_item_uuid?: string;
  /** The item's own description, image and title take precedence over the product's. */
  goods_desc?: string;
  goods_image?: string;
  goods_title?: string;
  must_have?: number;
  note?: string;
  /** Null counts as 1. */
  quantity: number | null;
  item_type: number;
  init_price?: number | string;
  source?: string;
  /** Set by the client until the page has shown the new item. */
  isNew?: boolean;
}

export interface BRPurchase extends TimeColumns {
  uuid: string;
  br_uuid: string;
  br_guest_uuid: string;
  br_item_uuid: string;
  consignee_name?: string;
  /** A value of `ConfirmStatus`. */
  confirm_status: number;
  channel_name?: string;
  package_no?: string;
  quantity: number;
  store?: string;
  order_no?: string;
  /** Sent by look-ups, which omit the order number itself. */
  has_order_no?: boolean;
  sender_name?: string;
  purchase_time?: number;
  confirm_time?: number;
}

export interface BRPurchaseOrder extends TimeColumns {
  uuid: string;
  br_uuid: string;
  br_guest_uuid: string;
  br_purchase_uuid: string;
  /** The store offer that was bought. */
  goods_item_uuid: string;
  actual_store?: string;
  order_no?: string;
  package_no?: string;
  quantity?: number;
  item_price?: number;
  total_amount?: number;
  currency?: string;
  tax_fee?: number;
  shipping_fee?: number;
  /** A value of `OrderStatus`. */
  order_status: number;
  giver_payment_time?: number;
  admin_place_time?: number;
  estimated_ship_time?: number;
  owner_received_time?: number;
  cancel_reason?: string;
  gift_thanks_message?: string;
}

export interface BRGuest extends TimeColumns {
  uuid: string;
  email?: string;
  name?: string;
  display_name?: string;
  gift_msg?: string;
}

export interface BRShippingInfo extends TimeColumns {
  uuid: string;
  address_line1?: string;
  address_line2?: string;
  br_uuid: string;
  full_name?: string;
  city?: string;
  phone?: string;
  state?: string;
  user_id?: number | string;
  zip?: string;
}

/** One setting of a registry as the setting pages edit it. */
export interface BRPrefForm {
  br_uuid: string;
  /** The answer as text; "yes" or "no" for switches. */
  answer: string | null;
  /** A value of `PrefQuestionId`, or an onboarding question's id. */
  question_id: string;
  type?: string;
}

export interface BRPref extends BRPrefForm, TimeColumns {
  uuid: string;
}

/** A product as the registry service knows it; the community's own record is `GoodsRecord`. */
export interface Goods extends TimeColumns {
  uuid: string;
  brand?: string;
  count_likes?: number;
  count_replies?: number;
  description?: string;
  goods_images?: unknown[];
  liked?: boolean | number;
  main_image?: string;
  review_topic_id?: number | string;
  tag_uuids?: string[];
  title?: string;
  /** A paid result: its impressions are reported, under its `placement`. */
  sponsored?: boolean | number;
  placement?: string;
  showSponsoredTag?: boolean;
}

/** A store's offer of a product. */
export interface GoodsItem extends TimeColumns {
  uuid: string;
  goods_uuid: string;
  add_to_baby_registry_link?: string;
  buy_action_styles?: { channel_title?: string; circle_icon_url?: string };
  /** A value of `GoodsChannelTypes`. */
  channel_type: number;
  channel_goods_id?: string;
  create_baby_registry_link?: string;
  cta_text?: string;
  currency_code?: string;
  currency_symbol?: string;
  link?: string;
  unwrapped_link?: string;
  trackable_affiliate_link?: string;
  origin_link?: string;
  price: number;
  out_of_stock?: boolean | number;
  last_refresh_at?: number;
}

export interface NivoUser extends TimeColumns {
  id: number | string;
  email?: string;
  first_name?: string;
  last_name?: string;
}

/** A step of a gift that is passed on from user to user. */
export interface GiftForwardFlowNode {
  uuid: string;
  gifter_uid: number | string;
  receiver_uid: number | string;
  topic_id: number | string;
  /** The comment in the topic that holds the step's story. */
  story_reply_id: number | string;
  /** A value of `OrderStatus`. */
  ext_order_status: number;
  ext_order_status_time_modified?: number;
  /** A summary of the products' titles. */
  ext_goods_title_summary?: string;
}

/** The normalised records of a registry response, by table and id. */
export interface Entities {
  nivo_users: Record<string, NivoUser>;
  br_prefs: Record<string, BRPref>;
  baby_registries: Record<string, BabyRegistry>;
  br_categories: Record<string, BRCategory>;
  br_items: Record<string, BRItem>;
  br_purchases: Record<string, BRPurchase>;
  br_purchase_orders: Record<string, BRPurchaseOrder>;
  br_guests: Record<string, BRGuest>;
  goods_list: Record<string, Goods>;
  goods_items: Record<string, GoodsItem>;
  br_shipping_infos: Record<string, BRShippingInfo>;
  br_pref: Record<string, TimeColumns>;
  br_shipping_info: Record<string, TimeColumns>;
}

/** One entry of a registry's item feed. It refers to its records by uuid. */
export interface BrFeedItem {
  br_item: string;
  goods_detail: { goods: string; goods_items: string[] };
  purchase_with_goods_list: { br_purchase: string }[];
}

export interface BrOnboardingQuestion {
  question_id: string;
  /** For example "single_option" or "multi_options". */
  question_type: string;
  content: string;
  layout_type: 'row' | 'grid';
  options: { value: string; display_text: string; icon?: string }[];
  /** The uuid of the user's answer. */
  br_pref?: string;
}

export interface HomePromotion {
  link: string;
  icon: string;
  text: string;
}

/** Examples for a registry without items. */
export interface SampleRegistry {
  description?: string;
  entries?: { image_v2?: string; image?: string; link: string }[];
}

/** A suggested product, with its ids replaced by the records. */
export interface QuickAddEntry {
  goods: Goods;
  goods_items?: GoodsItem[];
  labels?: { text: string; text_color?: string; bg_color?: string }[];
  /** A quote from the comment `reply_id`. */
  review?: string;
  reply_id?: number | string;
  internal_category_id?: string;
}

/** The content of the quick-add page, or of a sample registry's. */
export interface QuickAddInfo {
  title?: string;
  description?: string;
  text_color?: string;
  bg_color?: string;
  bg_image?: string;
  br_category_feed_list?: { category_name?: string; goods_detail_list?: QuickAddEntry[] }[];
  sample_registry?: SampleRegistry & { title?: string; action?: { link?: string } };
}

export interface UnreadBadges {
  has_new_gift?: boolean;
  has_new_new_feed?: boolean;
}
