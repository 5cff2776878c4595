import { useState } from 'react';
import { useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { isSameId } from '#utils/ids.ts';
import type { Upvotable, Votes } from './toggleUpvote.ts';

/**
 * The viewer's votes on a record, and a function that changes them. They follow the votes for the same topic or comment
 * on all pages; products have no event. A reloaded record counts if the viewer's own vote has changed in it.
 */
export function useVotes({ topic, goods, reply }: Upvotable): [votes: Votes, change: (votes: Votes) => void] {
  const votes: Votes = topic ?? goods ?? reply;
  const recorded = { vote: `${Boolean(votes.liked)}/${Boolean(votes.disliked)}`, votes };
  const [state, setState] = useState(recorded);
  if (state.vote !== recorded.vote) setState(recorded);
  const change = (update: Votes) => setState((known) => ({ ...known, votes: { ...known.votes, ...update } }));
  const post = topic ?? reply;
  useBusEvent(topic ? J6PubSubEvents.TOPIC_INFO_UPDATED : J6PubSubEvents.REPLY_INFO_UPDATED, ({ id, update }) => {
    if (post && isSameId(post.id, id)) change(update);
  });
  return [state.votes, change];
}
