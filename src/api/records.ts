/**
 * The back ends' records as they come over the wire, snake case included. Ids may exceed the safe integer range and
 * then arrive as text: compare them with `isSameId`.
 */
export type Id = number | string;

/** 0 or 1 where the back end writes numbers for flags. */
export type WireFlag = boolean | 0 | 1;

export interface UserRecord {
  id: Id;
  first_name?: string;
  last_name?: string;
  email?: string;
  profile_image?: string;
  background_image?: string;
  bio?: string;
  location?: string;
  /** Seconds since 1970. */
  birthday?: number;
  /** A value of `UserTypes`. */
  type?: number;
  /** A value of `UserStatus`. */
  status?: number;
  signature_on?: WireFlag;
  is_guest?: boolean;
  is_gifter?: WireFlag;
  is_ambassador?: WireFlag;
  has_registry_feature?: WireFlag;
  major?: WireFlag;
  followed?: WireFlag;
  count_followers?: number;
  count_followings?: number;
}

export interface PollOption {
  option_index: number;
  option: string;
  votes: number;
}

export interface ProductPollOption extends PollOption {
  id?: Id;
  goods?: GoodsRecord;
}

export interface TagRecord {
  uuid: string;
  tag_name: string;
  icon_url?: string;
}

export interface TopicRecord {
  id: Id;
  user_id?: Id;
  author?: UserRecord;
  group_id?: Id;
  group?: GroupRecord;
  category_id?: Id;
  title?: string;
  /** `ContentHtml`. */
  content?: string;
  /** Bits of `Flag`. */
  flags?: number;
  /** Seconds since 1970. */
  time_created?: number;
  time_modified?: number;
  image?: string;
  liked?: WireFlag;
  disliked?: WireFlag;
  bookmarked?: WireFlag;
  count_likes?: number;
  count_replies?: number;
  count_subreplies?: number;
  views?: number;
  options?: PollOption[];
  rich_options?: ProductPollOption[];
  voted?: WireFlag;
  vote_index?: number;
  tags_v2?: TagRecord[];
  video_url?: string;
  event_id?: Id;
  show_as_br_story?: string;
  url_path?: string;
  url_title?: string;
  url_abstract?: string;
  url_icon?: string;
  contest?: { tag?: string };
}

export interface ReplyRecord {
  id: Id;
  topic_id?: Id;
  /** The parent comment; 0 for a comment on the topic itself. */
  reply_to?: Id;
  user_id?: Id;
  author?: UserRecord;
  /** `ContentHtml`. */
  content?: string;
  time_created?: number;
  liked?: WireFlag;
  disliked?: WireFlag;
  count_likes?: number;
  /** Sub-comments on the server. */
  count_replies?: number;
  /** The first sub-comments. */
  replies?: ReplyRecord[];
  mention_user?: Id;
  mention_user_info?: UserRecord;
  goods?: GoodsRecord;
  br_purchase_uuid?: string;
}

export interface GroupRecord {
  id: Id;
  name?: string;
  description?: string;
  image?: string;
  color?: string;
  members?: number;
  members_display?: string;
  subscribed?: WireFlag;
  bookmarked?: WireFlag;
  category_id?: Id;
  category_name?: string;
  category_color?: string;
}

/** A store's offer of a product. */
export interface GoodsItemRecord {
  goods_item_uuid: string;
  goods_uuid: string;
  /** A value of `GoodsChannelTypes`. */
  channel_type: number;
  /** Micro units: 1,000,000 is 1.00. */
  price?: number;
  currency_symbol?: string;
  link?: string;
  add_to_baby_registry_link?: string;
  create_baby_registry_link?: string;
  buy_action_styles?: { channel_title?: string; circle_icon_url?: string };
}

export interface GoodsRecord {
  goods_uuid: string;
  title?: string;
  brand?: string;
  main_image?: string;
  count_likes?: number;
  count_replies?: number;
  liked?: WireFlag;
  goods_items?: GoodsItemRecord[];
}

/** The answer of the groups' discover page. */
export interface GroupDiscoverRecord {
  /** The user's own groups. */
  subscribed?: GroupRecord[];
  featured?: GroupRecord[];
  hot?: GroupRecord[];
  interestsSections?: { title: string; groups: GroupRecord[]; show_all_link?: string; show_all_title?: string }[];
  popup?: unknown;
}

export interface CouponRecord {
  id: Id;
  /** The partner's coupon that this one stands for. */
  coupon_id?: Id;
  /** A value of `CouponType`. */
  type?: number;
  coupon_name?: string;
  coupon_description?: string;
  coupon_code?: string;
  company_logo?: string;
  icon_url?: string;
  icon_name?: string;
  card_image_url?: string;
  /** Seconds since 1970, as the other times. */
  start_time?: number;
  end_time?: number;
  /** 0 or missing while it has not been used. */
  time_used?: number;
  time_created?: number;
  target_url?: string;
  landing_page?: string;
}
