/*
 * Loads a topic's gift ranking and loads it again when a gift reply is created in that topic.
 * Callers get plain values with defaults, so they need not handle a load that is pending or has
 * failed.
 */
import type { GiftRankItem, Id } from '#api/records.ts';
import { BR_APIClient } from '#baby-registry/data/BR_APIClient.ts';
import { useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { type Load, useLoad } from '#utils/hooks/useLoad.ts';
import { isSameId } from '#utils/ids.ts';

interface GiftExchange {
  isGiftExchangeTopic: boolean;
  giftRankItems: GiftRankItem[];
  giftTimeModified: number;
}

const NO_EXCHANGE: GiftExchange = { isGiftExchangeTopic: false, giftRankItems: [], giftTimeModified: 0 };

/** Whether people exchange gifts in the topic, and who has given most. */
export function useGiftExchange(topicId: Id) {
  // The type is written out because the loader refers to `exchange` inside its own initializer.
  const exchange: Load<GiftExchange> = useLoad(async () => {
    const { is_gift_exchange_topic, rank_info } = (await BR_APIClient.fetchTopicGiftingInfo(topicId)).result ?? {};
    // A response without ranking keeps what was loaded before, so a shown ranking does not vanish.
    if (!rank_info) return exchange.data ?? NO_EXCHANGE;
    const { rank = [], time_modified = 0 } = rank_info;
    // Entries without a giver are dropped.
    return {
      isGiftExchangeTopic: Boolean(is_gift_exchange_topic),
      giftRankItems: rank.filter(({ giver }) => giver),
      giftTimeModified: time_modified,
    };
  }, topicId);
  useBusEvent(J6PubSubEvents.GIFT_EXCHANGE_REPLY_CREATED, (event) => {
    if (isSameId(event.topicId, topicId)) exchange.refresh();
  });
  return { ...(exchange.data ?? NO_EXCHANGE), refresh: exchange.refresh };
}
