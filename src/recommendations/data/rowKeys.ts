/*
 * Derives list keys from the content of feed items. Polls are keyed by their identity and times
 * only, so a vote leaves the key alone; other items use all their scalar fields.
 */
import type { RecommendFeedItem } from '#api/recommendations.ts';
import type { TopicRecord } from '#api/records.ts';

const SCALARS = ['number', 'string', 'boolean'];

export function pollOf({ type, topic, topics }: RecommendFeedItem): TopicRecord | undefined {
  if (type === 'TOP_POLL_OF_THE_DAY') return topics?.topics?.[0];
  return type === 'NEW_RECOMMEND_POLL' ? topic : undefined;
}

function rowKey(item: RecommendFeedItem): string {
  const poll = pollOf(item);
  if (poll) return [item.type, poll.id, poll.time_modified, poll.time_removed].join('-');
  return Object.entries(item)
    .filter(([, value]) => SCALARS.includes(typeof value))
    .map(([name, value]) => `${name}: ${value}`)
    .join('-');
}

/** Daily items have no id and may look alike, so a key that occurs again is numbered. */
export function rowKeys(items: readonly RecommendFeedItem[]): string[] {
  // Three equal keys `k` become `k`, `k#1` and `k#2`, so the numbers depend on the order of the
  // items.
  const counts = new Map<string, number>();
  return items.map(rowKey).map((key) => {
    const earlier = counts.get(key) ?? 0;
    counts.set(key, earlier + 1);
    return earlier ? `${key}#${earlier}` : key;
  });
}
