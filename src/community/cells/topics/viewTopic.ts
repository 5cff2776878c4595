/*
 * Turns a press into one log event, chosen by the tab it came from, and then a navigation to the
 * topic.
 */
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import type { TopicCellProps } from './topicCellProps.ts';

/** Logs a press on a topic's row and opens the topic. */
export function viewTopic({ topic, reply, logCtx }: Pick<TopicCellProps, 'topic' | 'reply' | 'logCtx'>): void {
  const { id: topic_id, group_id } = topic;
  const tabName = logCtx?.tabName ?? '';
  // A tab without an event of its own, or a missing one, which becomes an empty name, is logged
  // with the general event.
  if (tabName === 'group') LoggingEvent.BTN_CLK_FORUM_GROUP_VIEW_TOPIC({ group_id, topic_id });
  else if (tabName === 'search_topic') LoggingEvent.BTN_CLK_FORUM_CLICK_SEARCH_RESULT({ topic_id });
  else LoggingEvent.BTN_CLK_FORUM_VIEW_TOPIC({ tab_name: tabName, group_id, topic_id });
  PageNav.openTopic(topic, tabName, reply?.id);
}
