import { type DailyFeedGroup, getRecommendDailyFeed, type RecommendFeedItem } from '#api/recommendations.ts';
import { mapGoodsToOption } from '#utils/productPolls.ts';
import type { TopFeedPage } from './useFeeds.ts';

const TRIES = 3;

function prepareItem(item: RecommendFeedItem): RecommendFeedItem {
  const { topics: all = [], map } = item.topics ?? {};
  if (item.type === 'TOP_POLL_OF_THE_DAY') {
    return { ...item, topics: { topics: all.map((poll) => mapGoodsToOption(poll, map)) } };
  }
  if (item.type === 'TOP_QUESTIONS_IN_CATEGORY') {
    const answered = all.filter(({ replies }) => replies?.length);
    return answered.length ? { ...item, topics: { topics: answered } } : { ...item, empty: true };
  }
  return item;
}

/** The days as one list of dated items, without those that have nothing to show. */
export const prepareDailyFeed = (groups: DailyFeedGroup[]): RecommendFeedItem[] =>
  groups
    .flatMap(({ date, feed_items = [] }) => feed_items.flatMap((item) => (item ? prepareItem({ ...item, date }) : [])))
    .filter(({ empty }) => !empty);

/** The next batch of days. A batch may be empty, so the following ones are tried too. */
export async function loadDailyFeed(offset: number): Promise<TopFeedPage> {
  let nextOffset = offset;
  for (let tries = 0; tries < TRIES && nextOffset >= 0; tries += 1) {
    const { result } = await getRecommendDailyFeed(nextOffset);
    nextOffset = result?.next_offset ?? 0;
    if (result?.feeds?.length) return { items: prepareDailyFeed(result.feeds), next_offset: nextOffset };
  }
  return { items: [], next_offset: nextOffset };
}
