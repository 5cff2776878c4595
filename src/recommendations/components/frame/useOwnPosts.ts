import { useState } from 'react';
import { useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { isOwnChannel } from '#recommendations/data/isOwnChannel.ts';
import { useTimers } from '#utils/hooks/useTimers.ts';
import { uniqueId } from '#utils/uniqueId.ts';

/** Long enough for the composer to close. */
const OPEN_AFTER_MS = 300;

interface Options {
  /** Called when a new topic has been opened. */
  onTopicCreated: () => void;
  /** Whether the composer's page source is passed on to the topic page. */
  passesPageSource?: boolean;
}

const sourceQuery = ({ passesPageSource }: Options, page_source = '') => (passesPageSource ? { page_source } : {});

/** Opens the topics that the user posts from this page. Returns the page id that composers must get as their channel. */
export function useOwnTopics(options: Options): string {
  const [pageId] = useState(uniqueId);
  const timers = useTimers();
  useBusEvent(J6PubSubEvents.TOPIC_CREATED, ({ topic, channelId, page_source }) => {
    if (!topic?.id || !isOwnChannel(channelId, pageId)) return;
    timers.after(OPEN_AFTER_MS, () => {
      PageNav.openTopicById(topic.id, undefined, sourceQuery(options, page_source));
      options.onTopicCreated();
    });
  });
  return pageId;
}

/** Like `useOwnTopics`, and opens her comments and answers too. */
export function useOwnPosts(options: Options): string {
  const pageId = useOwnTopics(options);
  const timers = useTimers();
  useBusEvent(J6PubSubEvents.REPLY_CREATED, ({ reply, channelId }) => {
    const { id, topic_id } = reply ?? {};
    if (!id || !topic_id || !isOwnChannel(channelId, pageId)) return;
    timers.after(OPEN_AFTER_MS, () => PageNav.openTopicById(topic_id, undefined, { reply_id: id }));
  });
  useBusEvent(J6PubSubEvents.RECOMMENDATION_CREATED, (event) => {
    // After a review, the composer opens the product page itself.
    if (!isOwnChannel(event.pageId, pageId) || event.formType === 'review-recommendation') return;
    const query = { reply_id: event.replyId, ...sourceQuery(options, event.page_source) };
    timers.after(OPEN_AFTER_MS, () => PageNav.openTopicById(event.topicId, undefined, query));
  });
  return pageId;
}
