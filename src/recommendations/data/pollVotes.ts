import type { RecommendFeedItem } from '#api/recommendations.ts';
import type { TopicRecord } from '#api/records.ts';
import { useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { isSameId } from '#utils/ids.ts';
import { resolveVoteProductPoll } from '#utils/productPolls.ts';

/** Returns the poll with the vote applied if it is the one that was voted on, and any other topic unchanged. */
type ApplyVote = (topic: TopicRecord) => TopicRecord;

/** The poll keeps its own products, which the voter's copy may lack. */
function withCountsOf(voted: TopicRecord, poll: TopicRecord): TopicRecord {
  const rich_options = poll.rich_options?.map((option) => {
    const counted = voted.rich_options?.find(({ option_index }) => option_index === option.option_index);
    return { ...option, votes: counted?.votes ?? option.votes };
  });
  return { ...poll, voted: true, vote_index: voted.vote_index, rich_options };
}

/** Reports the user's accepted votes from any page. A poll keeps its `time_modified`, which is part of its row's key. */
export function usePollVotes(onVote: (applyVote: ApplyVote) => void): void {
  useBusEvent(J6PubSubEvents.USER_VOTE_POLL, ({ topic }) =>
    onVote((poll) => (isSameId(poll.id, topic?.id) ? withCountsOf(topic, poll) : poll)),
  );
  useBusEvent(J6PubSubEvents.USER_VOTE_PRODUCT_POLL, ({ topicId, vote_index }) =>
    onVote((poll) =>
      isSameId(poll.id, topicId) && !poll.voted
        ? { ...resolveVoteProductPoll(poll, vote_index, 0), time_modified: poll.time_modified }
        : poll,
    ),
  );
}

/** Returns the item unchanged unless it holds the poll that was voted on. */
export function itemWithVote(item: RecommendFeedItem, applyVote: ApplyVote): RecommendFeedItem {
  const [first, ...others] = item.topic ? [item.topic] : (item.topics?.topics ?? []);
  const voted = first && applyVote(first);
  if (!voted || voted === first) return item;
  return item.topic ? { ...item, topic: voted } : { ...item, topics: { topics: [voted, ...others] } };
}
