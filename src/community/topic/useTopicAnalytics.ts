/*
 * Logs two events for a topic page: one when a response is there and one when the page goes away.
 * Both read their facts through `describe`, which holds the latest render's values, so the effects
 * need not run again when the topic arrives.
 */
import { useEffect, useRef } from 'react';
import type { Id, TopicRecord } from '#api/records.ts';
import { UnilogInfoManager, useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import type { LogCtx } from '#community/LogCtx.ts';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { useLatest } from '#utils/hooks/useLatest.ts';
import { isProductLikeTopic, isURLTopic } from '#utils/TopicUtils.ts';

const seconds = () => Date.now() / 1000;

/**
 * The product check comes first and wins when a topic is both.
 */
function typeOf(topic: TopicRecord | undefined): string {
  if (isProductLikeTopic(topic)) return 'product recommendation';
  return isURLTopic(topic) ? 'url topic' : '';
}

/** Logs the topic's impression after the first response, and the time spent when the page closes. */
export function useTopicAnalytics(
  topicId: Id,
  { topic, hasResponse, logCtx }: { topic?: TopicRecord; hasResponse: boolean; logCtx: LogCtx },
): void {
  const component = useAnalyticsComponent();
  const describe = useLatest(() => ({
    topic_id: topic?.id ?? topicId,
    group_id: topic?.group_id ?? logCtx.groupId,
    category_id: logCtx.categoryId,
    page_source: logCtx.pageSource,
    type: typeOf(topic),
  }));
  const { card_type, date } = logCtx;
  // Keeps the values of the first render, even if `logCtx` changes later.
  const cardFacts = useRef({ card_type, date });
  useEffect(() => {
    if (hasResponse) LoggingEvent.PAGE_IMP_FORUM_TOPIC({ ...describe.current(), ...cardFacts.current });
  }, [hasResponse, describe]);
  // The cleanup also runs when `topicId` changes, which ends one viewing and starts another.
  useEffect(() => {
    UnilogInfoManager.setPageId(component, topicId);
    const start_time = seconds();
    return () => {
      const end_time = seconds();
      // The device clock can be set back: a start of 100 and an end of 95 give 0, not -5.
      const viewing_time = Math.max(end_time - start_time, 0);
      LoggingEvent.PAGE_VIEWING_FORUM_TOPIC({ ...describe.current(), start_time, end_time, viewing_time });
    };
  }, [component, topicId, describe]);
}
