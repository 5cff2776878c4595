import type { GoodsRecord, Id, PollOption, TopicRecord } from '../api/records';
import { isProductPollTopic } from './TopicUtils';

/** The part of a response's map that tells the products of polls: topic id, then option id, to the product's key. */
export interface ProductPollMap {
  goods?: Record<string, GoodsRecord>;
  product_poll?: Record<Id, Record<Id, string>>;
}

/**
 * The topic with the products of its options, for lists and pages to go on with; options without a product are left
 * out. Any topic but a product poll comes back as it is.
 */
export function mapGoodsToOption(topic: TopicRecord, map: ProductPollMap | null | undefined): TopicRecord {
  if (!map || !isProductPollTopic(topic)) return topic;
  const keys = map.product_poll?.[topic.id];
  const rich_options = topic.rich_options?.flatMap((option) => {
    const goods = map.goods?.[keys?.[option.id ?? ''] ?? ''];
    return goods ? [{ ...option, goods }] : [];
  });
  return { ...topic, rich_options };
}

/** The topic after the viewer's vote. */
export function resolveVoteProductPoll(topic: TopicRecord, optionIndex: number, timeModified: number): TopicRecord {
  const count = <Option extends PollOption>(options?: Option[]) =>
    options?.map((option) => (option.option_index === optionIndex ? { ...option, votes: option.votes + 1 } : option));
  return {
    ...topic,
    vote_index: optionIndex,
    voted: true,
    time_modified: timeModified,
    options: count(topic.options),
    rich_options: count(topic.rich_options),
  };
}
