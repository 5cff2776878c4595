import type { Id, TopicFeedResponse, TopicRecord, UserRecord } from '#api/records.ts';
import { hasAdAfter } from '#community/ads/hasAdAfter.ts';
import { isSameId } from '#utils/ids.ts';
import { isPending, isVideoTopic } from '#utils/TopicUtils.ts';

/**
 * A topic, or the key of a strip or an ad. These keys identify a position and not a topic, so that hiding a topic
 * neither reloads the row below it nor logs that row again.
 */
export type FeedRow = TopicRecord | 'gifters' | 'gift-forward' | 'groups' | `ad-${number}-${number}`;

export const feedRowKey = (row: FeedRow): string => (typeof row === 'string' ? row : `topic-${row.id}`);

export const isAdRow = (row: FeedRow): boolean => typeof row === 'string' && row.startsWith('ad-');

/** Leaves out hidden topics, and other people's videos that wait for review. */
export function shownTopics(
  topics: readonly TopicRecord[],
  hiddenIds: Id[],
  viewer?: UserRecord | null,
): TopicRecord[] {
  const hidden = new Set(hiddenIds.map(String));
  const awaitsReview = (topic: TopicRecord) => isVideoTopic(topic) && isPending(topic);
  return topics.filter(
    (topic) => !hidden.has(String(topic.id)) && (!awaitsReview(topic) || isSameId(topic.user_id, viewer?.id)),
  );
}

/** The topics with the strips and ads that the latest page places below them. */
export function feedRows(topics: TopicRecord[], page: TopicFeedResponse | undefined, refreshKey: number): FeedRow[] {
  return topics.flatMap((topic, index) => {
    const rows: FeedRow[] = [topic];
    if (index === page?.recommended_top_contributor?.highlight_index) rows.push('gifters');
    if (index === page?.feed_gift_forward_position) rows.push('gift-forward');
    if (index === page?.highlight_index && page.highlight_groups?.length) rows.push('groups');
    if (hasAdAfter(page?.feed_ad_config, index)) rows.push(`ad-${refreshKey}-${index}`);
    return rows;
  });
}
