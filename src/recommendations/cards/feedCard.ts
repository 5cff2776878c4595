import type { RecommendFeedItem } from '#api/recommendations.ts';
import type { GoodsRecord } from '#api/records.ts';

/** The page source of what is opened from a framed card. */
export const CARD_PAGE_SOURCE = 'top_recom_card';

export type GetButtonHandler = (goods: GoodsRecord, cardType: string, date?: string) => void;

/** The props that a feed passes to all its cards. */
export interface FeedCardProps {
  feed: RecommendFeedItem;
  pageSource: string;
  /** The id of the hosting page, which composers get as their channel. */
  pageId?: string;
  userHasRegistry?: boolean;
  onLogCardClick?: (item: RecommendFeedItem) => void;
  /** Handles GET for users without a registry. */
  handleClickGetButton?: GetButtonHandler;
}

/** The params that the product and tag pages add to their page impression. */
export type LogInfo = {
  page_source?: string;
  card_type?: string;
  date?: string;
};

export const cardLogInfo = ({ type, date }: RecommendFeedItem, pageSource = CARD_PAGE_SOURCE): LogInfo => ({
  page_source: pageSource,
  card_type: type,
  date,
});
