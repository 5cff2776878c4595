/*
 * Turns a press on a topic's upvote, downvote or bookmark control into a log event, a published
 * change that carries only the changed fields, and a server request. Downvote and bookmark derive
 * the new state from the record they are handed, so a caller must pass the current one or the
 * toggle goes the wrong way. Upvote leaves that work to toggleUpvote and only adds that a dislike
 * is cleared along with it.
 */
import { createBookmark, dislikeTopic } from '#api/posting.ts';
import type { TopicRecord } from '#api/records.ts';
import { succeeded } from '#api/succeeded.ts';
import { toggleUpvote } from '#community/components/toggleUpvote.ts';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { Toast } from '#native-modules/Toast.ts';

/** Topic actions are optimistic: every page that shows the topic updates at once, and nothing is rolled back. */
const publish = ({ id }: TopicRecord, update: Partial<TopicRecord>) =>
  J6PubSub.publish(J6PubSubEvents.TOPIC_INFO_UPDATED, { id, update });

export function upvoteTopic(topic: TopicRecord): void {
  LoggingEvent.BTN_CLK_FORUM_TOPIC_OP_HELPFUL({ topic_id: topic.id, group_id: topic.group_id });
  toggleUpvote({ topic }, { also: { disliked: false } });
}

export function downvoteTopic(topic: TopicRecord): void {
  const { id, group_id, liked, count_likes = 0 } = topic;
  LoggingEvent.BTN_CLK_FORUM_TOPIC_TOPIC_DISLIKE({ topic_id: id, group_id });
  const disliked = !topic.disliked;
  // A downvote takes back an upvote: a liked topic with 5 likes is published with 4, while one
  // that was not liked keeps its 5.
  publish(topic, { liked: false, count_likes: count_likes - (liked ? 1 : 0), disliked });
  dislikeTopic(id, disliked).catch(() => {});
}

export async function bookmarkTopic(topic: TopicRecord): Promise<void> {
  const bookmarked = !topic.bookmarked;
  publish(topic, { bookmarked });
  LoggingEvent.BTN_CLK_FORUM_TOPIC_BOOKMARK({ topic_id: topic.id });
  // The toast waits for the server's answer, and removing a bookmark shows none.
  if ((await succeeded(createBookmark(topic.id, bookmarked))) && bookmarked)
    Toast.showSuccessMessage('Bookmarked!', 1000);
}
