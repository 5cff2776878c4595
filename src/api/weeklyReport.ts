import { get } from './client.ts';
import type { GoodsItemRecord, GoodsRecord, Id, ReplyRecord, TagRecord, TopicRecord, UserRecord } from './records.ts';

/** The offer to sign up for a partner store's registry. */
export interface WeeklyRegistryCard {
  cta_text?: string;
  logo_url?: string;
  logo_width?: number;
  logo_height?: number;
  /** Pairs of "**" mark the bold parts. */
  feature_rows?: string[];
  users?: Id[];
  user_count?: number;
  rate?: string;
  create_registry_link?: string;
}

/** Every record is held once in `map`; `graph` refers to the records by their keys. */
export interface WeeklyReportDigest {
  app_styles?: { background_url?: string; theme_color?: string };
  graph?: {
    tag?: Id;
    /** The product of the week. */
    goods?: Id;
    channel_and_price?: { goods_items?: Id[] };
    market_msg?: { count_topic?: number; count_replies?: number; count_likes?: number; count_add_registry?: number };
    user_add_registry?: Id[];
    replies?: Id[];
    questions?: { topic?: Id; goods?: Id; reply?: Id; replier_avatars?: Id[] }[];
    past?: { tag?: Id; date?: string }[];
    registry_card?: Id[];
  };
  map?: {
    tag?: Record<Id, TagRecord>;
    goods?: Record<Id, GoodsRecord>;
    goods_item?: Record<Id, GoodsItemRecord>;
    user?: Record<Id, UserRecord>;
    reply?: Record<Id, ReplyRecord>;
    topic?: Record<Id, TopicRecord>;
    registry_card?: Record<Id, WeeklyRegistryCard>;
  };
}

export const getWeeklyReport = (reportType: string | undefined, date: string | undefined) =>
  get<WeeklyReportDigest>('/forum/goods/weekly_report', { report_type: reportType, date });
