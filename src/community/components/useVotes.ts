import { useState } from 'react';
import { useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { isSameId } from '#utils/ids.ts';
import type { Upvotable, Votes } from './toggleUpvote.ts';

/**
 * The viewer's votes on a record, and a function that changes them. They are read from the record on mount, and follow
 * the votes for the same topic or comment on all pages. Products have no event.
 */
export function useVotes({ topic, goods, reply }: Upvotable): [votes: Votes, change: (votes: Votes) => void] {
  const [votes, setVotes] = useState<Votes>(topic ?? goods ?? reply);
  const change = (update: Votes) => setVotes((known) => ({ ...known, ...update }));
  const post = topic ?? reply;
  useBusEvent(topic ? J6PubSubEvents.TOPIC_INFO_UPDATED : J6PubSubEvents.REPLY_INFO_UPDATED, ({ id, update }) => {
    if (post && isSameId(post.id, id)) change(update);
  });
  return [votes, change];
}
