import { getRecommendNewFeeds, type RecommendFeedItem } from '#api/recommendations.ts';
import { adaptorNewFeedItem } from '#baby-registry/data/brHelpers.ts';

interface NewFeedPage {
  items: RecommendFeedItem[];
  next_offset: number;
}

/** A topic and a reply may have the same id. */
export const newFeedKey = ({ type, id }: RecommendFeedItem) => `${type}-${id}`;

async function request(offset: number): Promise<NewFeedPage> {
  const { result } = await getRecommendNewFeeds(offset);
  return { items: adaptorNewFeedItem(result?.feed_items ?? [], result?.map), next_offset: result?.next_offset ?? -1 };
}

let firstPage: Promise<NewFeedPage> | undefined;

/** Both lists of a home load the first page when it opens, and share that request. Any later call makes its own. */
export function loadNewFeed(offset: number): Promise<NewFeedPage> {
  if (offset > 0) return request(offset);
  if (!firstPage) {
    firstPage = request(0);
    Promise.resolve().then(() => {
      firstPage = undefined;
    });
  }
  return firstPage;
}
