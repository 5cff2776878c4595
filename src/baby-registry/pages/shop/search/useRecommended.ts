import type { GoodsItemRecord, GoodsRecord } from '#api/records.ts';
import { BR_APIClient } from '#baby-registry/data/BR_APIClient.ts';
import type { GoodsWithItems } from '#baby-registry/data/registryThunks.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { distinctGoods } from './useRegistrySearch.ts';

/** The service sends these products with the registry's ids or with the community's. */
interface Recommended extends GoodsRecord {
  uuid?: string;
  goods_items?: (GoodsItemRecord & { uuid?: string })[];
}

const normalize = (goods: Recommended) =>
  ({
    ...goods,
    uuid: goods.uuid || goods.goods_uuid,
    goods_items: goods.goods_items?.map((offer) => ({ ...offer, uuid: offer.uuid || offer.goods_item_uuid })) ?? [],
  }) as unknown as GoodsWithItems;

async function loadRecommended() {
  const { result } = await BR_APIClient.searchRecommend('', 0);
  const list = (result?.goods_list ?? []) as Recommended[];
  return { recommended: distinctGoods(list.map(normalize)), defaultKeyword: result?.rolling_keywords?.[0] };
}

/** Nothing is recommended while the request is in flight, or after it has failed. */
export const useRecommended = () => useLoad(loadRecommended).data ?? { recommended: [], defaultKeyword: undefined };
