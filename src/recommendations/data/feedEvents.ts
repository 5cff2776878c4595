/*
 * Turns feed items, polls and stories into analytics events. Clicks and impressions of a card
 * share the same parameters, so they can be matched; an impression also goes through the card's
 * products to report the sponsored ones.
 */
import type { RecommendFeedItem } from '#api/recommendations.ts';
import type { GoodsRecord, TopicRecord } from '#api/records.ts';
import { BR_APIClient } from '#baby-registry/data/BR_APIClient.ts';
import { LoggingData } from '#logging/LoggingData.ts';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';

/**
 * For these types `cardParams` sends the card's title as the target; for others the target is
 * undefined.
 */
const TYPES_WITH_TARGET = ['TOP_PRODUCTS_IN_CATEGORY', 'TOP_PRODUCTS_IN_SHOP', 'TOP_QUESTIONS_IN_CATEGORY'];

const cardParams = ({ type, date, title }: RecommendFeedItem) => ({
  card_type: type,
  date,
  target_type: TYPES_WITH_TARGET.includes(type) ? title : undefined,
  type: 'product recommendation',
});

/**
 * The first source present wins, so an empty `goods_list` hides the others. Replies without a
 * product yield undefined, which the caller has to skip.
 */
function goodsOf({ goods_list, goods, topics }: RecommendFeedItem): (GoodsRecord | undefined)[] {
  if (goods_list) return goods_list;
  if (goods) return [goods];
  return (topics?.topics ?? []).flatMap(({ replies }) => (replies ?? []).map((reply) => reply.goods));
}

export function logCardClick(item: RecommendFeedItem): void {
  LoggingEvent.BTN_CLK_TOP_RECOM_CARD(cardParams(item));
}

/** Also reports the card's sponsored products to the registry service. */
export function logCardImpression(item: RecommendFeedItem): void {
  if (item.type === 'DAILY_HEADER') return;
  const params = cardParams(item);
  LoggingEvent.PAGE_IMP_TOP_RECOM_CARD(params);
  for (const goods of goodsOf(item)) {
    if (!goods?.sponsored) continue;
    const extra = { ...params, tag: goods.showSponsoredTag ? 1 : 0 } as const;
    // Not awaited, and a rejection is swallowed, so a failed report affects neither the card nor
    // the products after it.
    BR_APIClient.logAdEvent(goods.goods_uuid, 'imp', goods.placement || 'top_products', extra).catch(() => {});
  }
}

export function logPollImpression(poll: TopicRecord, pageSource: string): void {
  AppInfo.log(LoggingData.PAGE_IMPRESSION_BABY_REGISTRY_POLL_CARD, {
    page_source: pageSource,
    topic_id: poll.id,
    is_unselect: poll.voted,
    tgt_uuid: poll.rich_options?.map(({ goods }) => goods?.goods_uuid).join(','),
  });
}

export function logStoryImpression(story: TopicRecord, pageSource: string): void {
  AppInfo.log(
    story.show_as_br_story === 'STORY'
      ? LoggingData.PAGE_IMPRESSION_BABY_REGISTRY_STORY_CARD
      : LoggingData.PAGE_IMPRESSION_BABY_REGISTRY_LISTICLE_CARD,
    { page_source: pageSource, topic_id: story.id },
  );
}
