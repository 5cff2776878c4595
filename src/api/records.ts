/**
 * The records that several families of endpoints share, as they come over the wire, snake case included. A record of
 * one family is declared in that family's file. Ids may exceed the safe integer range and then arrive as text: compare
 * them with `isSameId`.
 */
export type Id = number | string;

/** 0 or 1 where the back end writes numbers for flags. */
export type WireFlag = boolean | 0 | 1;

/** A post's body: an HTML fragment that may hold our own tags, such as `<sticker>` and `<goods-card>`. */
export type ContentHtml = string;

/** The envelope around every response of the community and offers back ends. */
export interface ApiEnvelope<Data> {
  /** 0 for success. */
  rc?: number;
  err_msg?: string;
  data?: Data;
}

/** The result of an action: an `rc` other than 0 is a refusal, and `msg` is the reason to show. */
export interface Outcome {
  rc?: number;
  msg?: string;
}

/** One page of a list. A missing or negative offset ends it. */
export interface OffsetPage {
  next_offset?: number;
}

export interface UserRecord {
  id: Id;
  first_name?: string;
  last_name?: string;
  email?: string;
  profile_image?: string;
  background_image?: string;
  bio?: string;
  location?: string;
  website?: string;
  hide_posts?: WireFlag;
  discoverable?: WireFlag;
  hide_from_web_community?: WireFlag;
  chat_off?: WireFlag;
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
  followed_by_viewer?: WireFlag;
  blocked_by_viewer?: WireFlag;
  followers_count?: number;
  posts_count?: number;
  upvote_count?: number;
  /** The visit count, formatted for display. */
  visits_count_str?: string;
  time_created?: number;
  /** Set by the client: whether the signed-in user follows this user. */
  is_following?: WireFlag;
  /** Set by the client: a follow or unfollow request is in flight. */
  is_being_followed?: boolean;
}

export interface PollOption {
  option_index: number;
  option_text?: string;
  votes?: number;
}

export interface ProductPollOption extends PollOption {
  id?: Id;
  goods?: GoodsRecord;
}

export interface TagRecord {
  uuid: string;
  tag_name: string;
  background_url?: string;
  icon_url?: string;
  color?: string;
  /** Products under the tag. */
  goods_count?: number;
  /** Questions under the tag. */
  tag_count?: number;
}

/** The banner above a topic. */
export interface BannerConfig {
  backgroundColor?: string;
  /** The colour of the texts and the logo. */
  foregroundColor?: string;
  backgroundImage?: string;
  backgroundImageAspectRatio?: number;
  showNivoLogo?: boolean;
  title?: string;
  disclaimer?: string;
  /** Pairs of "**" enclose bold text. */
  description?: string;
  hideTitle?: boolean;
  hideAuthor?: boolean;
}

export interface TopicRecord {
  id: Id;
  user_id?: Id;
  author?: UserRecord;
  group_id?: Id;
  group?: GroupRecord;
  category_id?: Id;
  title?: string;
  content?: ContentHtml;
  /** The short form of `content` that lists show. */
  desc?: ContentHtml;
  /** Bits of `Flag`. */
  flags?: number;
  /** Seconds since 1970. */
  time_created?: number;
  time_modified?: number;
  time_removed?: number;
  image?: string;
  thumbnail?: string;
  liked?: WireFlag;
  disliked?: WireFlag;
  bookmarked?: WireFlag;
  count_likes?: number;
  count_replies?: number;
  count_subreplies?: number;
  /** The recommendations given to a product question. */
  count_recomm?: number;
  views?: number;
  options?: PollOption[];
  rich_options?: ProductPollOption[];
  voted?: WireFlag;
  vote_index?: number;
  tags_v2?: TagRecord[];
  video_url?: string;
  /** In seconds. */
  video_length?: number;
  video_ad_tag?: string;
  video_aps_slot_uuid?: string;
  content_img_thumbnail_1024?: string[];
  content_img_thumbnail_256?: Record<string, string>;
  event_id?: Id;
  show_as_br_story?: string;
  url_path?: string;
  url_title?: string;
  url_abstract?: string;
  url_icon?: string;
  contest?: { tag?: string; name?: string; logo?: string };
  banner_config?: BannerConfig;
  /** Whether a number with its label shows above the title. */
  is_countable?: WireFlag;
  count?: number;
  count_hint?: string;
  /** The registry of a "STORY". */
  br_uuid?: string;
  /** The products of a "LISTICLE". */
  goods_uuid_list?: string[];
  /** The last commenter. */
  replier?: UserRecord;
  last_reply_time?: number;
  /** Search snippets, with the matches in `<em>`. */
  highlight?: { title?: string[]; content?: string[] };
  /** The first answers to a question. */
  replies?: ReplyRecord[];
}

export interface ReplyRecord {
  id: Id;
  topic_id?: Id;
  /** The parent comment; 0 for a comment on the topic itself. */
  reply_to?: Id;
  user_id?: Id;
  author?: UserRecord;
  content?: ContentHtml;
  time_created?: number;
  time_modified?: number;
  liked?: WireFlag;
  disliked?: WireFlag;
  count_likes?: number;
  /** The total number of sub-comments. */
  count_replies?: number;
  /** The first sub-comments. */
  replies?: ReplyRecord[];
  mention_user?: Id;
  mention_user_info?: UserRecord;
  goods?: GoodsRecord;
  br_purchase_uuid?: string;
  review_images?: string[];
  is_popular_answer?: WireFlag;
  /** A short form of `content`, for cards. */
  preview_content?: string;
  /** The text of a comment that holds a registry story, and that registry. */
  desc?: string;
  br_uuid?: string;
}

export interface GroupRecord {
  id: Id;
  name?: string;
  description?: string;
  image?: string;
  color?: string;
  members?: number;
  members_display?: string;
  latest_members?: UserRecord[];
  subscribed?: WireFlag;
  bookmarked?: WireFlag;
  category_id?: Id;
  category_name?: string;
  category_color?: string;
}

/** Records that rows refer to by id. */
export interface ResponseMap {
  users?: Record<string, UserRecord>;
  groups?: Record<string, GroupRecord>;
  topics?: Record<string, TopicRecord>;
  replies?: Record<string, ReplyRecord>;
  /** Products by `goods_uuid`. */
  goods?: Record<string, GoodsRecord>;
  /** The product of each option, by topic id and option id. */
  product_poll?: Record<string, Record<string, string>>;
}

/** A feed row, which refers to its records by id. */
export interface GraphEntry {
  topic?: Id;
  group?: Id;
  reply?: Id;
  user?: Id;
  goods?: Id;
  /** "comment" when the row is about a comment. */
  action?: string;
  /** Why the row is shown. */
  reason?: string;
  top_contributors?: GraphEntry[];
}

export interface GraphFeedResponse extends OffsetPage {
  graph?: GraphEntry[];
  map?: ResponseMap;
  /** "top_connection" for suggested people. */
  type?: string;
}

/** "420x150", or its two numbers. */
export type AdSize = string | { width: number; height: number };

export interface AdConfig {
  ad_unit_id?: string;
  aps_slot_uuid?: string;
  aps_ad_size?: AdSize;
  ad_sizes?: AdSize[];
  dfp_ad_sizes?: AdSize[];
  nativo_section_url?: string;
  ad_position?: number;
  ad_frequency?: number;
}

export interface BannerSlider {
  url?: string;
  link?: string;
  text?: string;
  textColor?: string;
  buttonText?: string;
}

export interface TopicPage extends OffsetPage {
  topics?: TopicRecord[];
  map?: ResponseMap;
  group?: GroupRecord;
  feed_ad_config?: AdConfig;
}

export interface TopicFeedResponse extends TopicPage {
  feed_gift_forward_position?: number;
  highlight_groups?: GroupRecord[];
  highlight_index?: number;
  highlight_title?: string;
  has_more?: WireFlag;
  banner?: BannerSlider[];
  banner_ad_config?: AdConfig;
  daily_essentials?: TopicRecord[];
  daily_essentials_index?: number;
  daily_essentials_title?: string;
  recommended_top_contributor?: { highlight_index?: number; top_contributor?: GraphFeedResponse };
}

export interface ReplyPage extends OffsetPage {
  replies?: ReplyRecord[];
  /** The first one is shown above the others. */
  highlighted_comment?: ReplyRecord[];
}

export interface TopicDetailResponse extends ReplyPage {
  topic?: TopicRecord;
  group?: GroupRecord;
  map?: ResponseMap;
  post_ad_config?: AdConfig;
  comments_ad_config?: AdConfig;
}

/** An entry in the ranking of a gift-exchange topic. */
export interface GiftRankItem {
  giver: UserRecord;
  gift_count: number;
}

/** A store's offer of a product. */
export interface GoodsItemRecord {
  goods_item_uuid: string;
  goods_uuid: string;
  /** A value of `GoodsChannelTypes`. */
  channel_type: number;
  /** The store's own id of the product. */
  channel_goods_id?: string;
  /** Micro units: 1,000,000 is 1.00. */
  price?: number;
  currency_symbol?: string;
  link?: string;
  /** The store's own address of the product. */
  origin_link?: string;
  /** The link that the app opens, with tracking added. */
  trackable_affiliate_link?: string;
  cta_text?: string;
  original_price?: number;
  out_of_stock?: WireFlag;
  add_to_baby_registry_link?: string;
  create_baby_registry_link?: string;
  buy_action_styles?: {
    channel_title?: string;
    circle_icon_url?: string;
    background_color?: string;
    icon_url?: string;
    icon_width?: number;
    icon_height?: number;
  };
}

interface AmazonRating {
  avg?: number;
  ratingCount?: number;
  /** Percentages by the number of stars. */
  stars?: Record<number, number>;
}

export interface ReviewPhoto {
  image_url: string;
  reply_id: Id;
}

export interface GoodsRecord {
  goods_uuid: string;
  title?: string;
  brand?: string;
  brand_uuid?: string;
  main_image?: string;
  images?: { url: string }[];
  description?: string;
  count_likes?: number;
  count_replies?: number;
  liked?: WireFlag;
  goods_items?: GoodsItemRecord[];
  /** A paid placement, whose impressions are reported under `placement`. */
  sponsored?: WireFlag;
  placement?: string;
  /** The topic that holds the product's reviews. */
  review_topic_id?: Id;
  tags?: TagRecord[];
  tmp_car_seat_amazon_rating?: AmazonRating;
  /** Set by the client: marks the image as an advertisement. */
  showSponsoredTag?: boolean;
}
