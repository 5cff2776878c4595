import type { GoodsRecord, Id, PollOption, TopicRecord } from '#api/records.ts';
import { listOf } from './collections.ts';
import { isProductPollTopic, votesOf } from './TopicUtils.ts';

/**
 * The part of a response's map that holds the products of polls. It maps a topic id and an option id to the product's
 * key.
 */
interface ProductPollMap {
  goods?: Record<string, GoodsRecord>;
  product_poll?: Record<Id, Record<Id, string>>;
}

/**
 * Adds the products to a product poll's options, and drops options without one. Any other topic is returned unchanged.
 */
export function mapGoodsToOption(topic: TopicRecord, map: ProductPollMap | null | undefined): TopicRecord {
  if (!map || !isProductPollTopic(topic)) return topic;
  const keys = map.product_poll?.[topic.id];
  const rich_options = listOf(topic.rich_options).flatMap((option) => {
    const goods = map.goods?.[keys?.[option.id ?? ''] ?? ''];
    return goods ? [{ ...option, goods }] : [];
  });
  return { ...topic, rich_options };
}

/** The options with one more vote for this one. */
export const countVote = <Option extends PollOption>(options: Option[], optionIndex: number): Option[] =>
  options.map((option) => (option.option_index === optionIndex ? { ...option, votes: votesOf(option) + 1 } : option));

/** Applies the viewer's vote to the topic, only once: its event may arrive twice. */
export function resolveVoteProductPoll(
  topic: TopicRecord,
  optionIndex: number,
  timeModified = topic.time_modified,
): TopicRecord {
  if (topic.voted) return topic;
  return {
    ...topic,
    vote_index: optionIndex,
    voted: true,
    time_modified: timeModified,
    options: topic.options && countVote(topic.options, optionIndex),
    rich_options: topic.rich_options && countVote(topic.rich_options, optionIndex),
  };
}
