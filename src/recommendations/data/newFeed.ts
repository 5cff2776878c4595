import { getRecommendNewFeeds, type RecommendFeedItem } from '#api/recommendations.ts';
import { adaptorNewFeedItem } from '#baby-registry/data/brHelpers.ts';

/** A topic and a reply may have the same id. */
export const newFeedKey = ({ type, id }: RecommendFeedItem) => `${type}-${id}`;

export async function loadNewFeed(offset: number): Promise<{ items: RecommendFeedItem[]; next_offset: number }> {
  const { result } = await getRecommendNewFeeds(offset);
  return { items: adaptorNewFeedItem(result?.feed_items ?? [], result?.map), next_offset: result?.next_offset ?? -1 };
}
