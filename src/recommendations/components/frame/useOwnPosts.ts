import { useState } from 'react';
import { useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { isOwnChannel } from '#recommendations/data/isOwnChannel.ts';
import { useTimers } from '#utils/hooks/useTimers.ts';
import { uniqueId } from '#utils/uniqueId.ts';

/** The composer closes meanwhile. */
const OPEN_AFTER_MS = 300;

interface Options {
  /** Called when a new topic has been opened. */
  onTopicCreated: () => void;
  /** The composer's page source goes on to the topic page. */
  passesPageSource?: boolean;
}

/** Opens what the user posts from this page. Returns the page id that composers must get as their channel. */
export function useOwnPosts({ onTopicCreated, passesPageSource }: Options): string {
  const [pageId] = useState(uniqueId);
  const timers = useTimers();
  const sourceQuery = (page_source = '') => (passesPageSource ? { page_source } : {});

  useBusEvent(J6PubSubEvents.REPLY_CREATED, ({ reply, channelId }) => {
    const { id, topic_id } = reply ?? {};
    if (!id || !topic_id || !isOwnChannel(channelId, pageId)) return;
    timers.after(OPEN_AFTER_MS, () => PageNav.openTopicById(topic_id, undefined, { reply_id: id }));
  });
  useBusEvent(J6PubSubEvents.TOPIC_CREATED, ({ topic, channelId, page_source }) => {
    if (!topic?.id || !isOwnChannel(channelId, pageId)) return;
    timers.after(OPEN_AFTER_MS, () => {
      PageNav.openTopicById(topic.id, undefined, sourceQuery(page_source));
      onTopicCreated();
    });
  });
  useBusEvent(J6PubSubEvents.RECOMMENDATION_CREATED, (event) => {
    // After a review, the composer opens the product page itself.
    if (!isOwnChannel(event.pageId, pageId) || event.formType === 'review-recommendation') return;
    PageNav.openTopicById(event.topicId, undefined, { reply_id: event.replyId, ...sourceQuery(event.page_source) });
  });
  return pageId;
}
