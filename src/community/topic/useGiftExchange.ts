import { useCallback, useEffect, useState } from 'react';
import type { GiftRankItem, Id } from '#api/records.ts';
import { BR_APIClient } from '#baby-registry/data/BR_APIClient.ts';
import { useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { isSameId } from '#utils/ids.ts';

interface GiftExchange {
  isGiftExchangeTopic: boolean;
  giftRankItems: GiftRankItem[];
  giftTimeModified: number;
}

/** Whether people exchange gifts in the topic, and who has given most. */
export function useGiftExchange(topicId: Id): GiftExchange {
  const [exchange, setExchange] = useState<GiftExchange>({
    isGiftExchangeTopic: false,
    giftRankItems: [],
    giftTimeModified: 0,
  });
  const load = useCallback(async () => {
    const response = await BR_APIClient.fetchTopicGiftingInfo(topicId).catch(() => null);
    const { is_gift_exchange_topic, rank_info } = response?.result ?? {};
    if (!rank_info) return;
    setExchange({
      isGiftExchangeTopic: Boolean(is_gift_exchange_topic),
      giftRankItems: rank_info.rank ?? [],
      giftTimeModified: rank_info.time_modified ?? 0,
    });
  }, [topicId]);
  useEffect(() => {
    load();
  }, [load]);
  useBusEvent(J6PubSubEvents.GIFT_EXCHANGE_REPLY_CREATED, (event) => {
    if (isSameId(event.topicId, topicId)) load();
  });
  return exchange;
}
