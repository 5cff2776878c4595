import { joinGroup } from '#api/groups.ts';
import type { GroupRecord, Outcome, TopicRecord } from '#api/records.ts';
import { succeeded } from '#api/succeeded.ts';
import { savedRecord } from '#community/components/composer/savedRecord.ts';
import type { CloseComposer } from '#community/components/composer/useSave.ts';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { Toast } from '#native-modules/Toast.ts';

type TopicRequest = Promise<Outcome & { topic?: TopicRecord }>;

export const POST_FAILED = 'Failed to post the topic.';

/** Who joins the group by posting in it. The rules differ for a group record without `subscribed`. */
const joinRules = {
  'only-known-non-members': ({ subscribed }: GroupRecord) => subscribed != null && !subscribed,
  'all-but-known-members': ({ subscribed }: GroupRecord) => !subscribed,
};

interface NewTopic {
  group: GroupRecord;
  join: keyof typeof joinRules;
  /** The page source of the topic's page. */
  pageSource: string;
  close: CloseComposer;
  /** Called before the composer closes. */
  onCreated?: (topic: TopicRecord) => void;
  /** Called once the topic's page has opened. */
  onOpened?: (topic: TopicRecord) => void;
}

/** Awaits a create request and handles its outcome. After a failure it shows a toast and resolves to false. */
export async function sendTopic(
  request: TopicRequest,
  { group, join, pageSource, close, onCreated, onOpened }: NewTopic,
): Promise<boolean> {
  const topic = await savedRecord(request, 'topic', POST_FAILED);
  if (!topic) return false;
  onCreated?.(topic);
  const openNext = close();
  Toast.showSuccessMessage('Your topic is successfully posted!');
  J6PubSub.publish(J6PubSubEvents.TOPIC_CREATED, { topic });
  if (joinRules[join](group)) succeeded(joinGroup(group.id));
  openNext(() => {
    PageNav.openTopic(topic, pageSource);
    onOpened?.(topic);
  });
  return true;
}

/** Awaits an update request and handles its outcome. `refused` is the toast for a refusal without a reason. */
export async function sendUpdate(request: TopicRequest, close: CloseComposer, refused?: string): Promise<void> {
  LoggingEvent.BTN_CLK_FORUM_EDIT_TOPIC_DONE();
  const topic = await savedRecord(request, 'topic', 'Failed to update the topic.', refused);
  if (!topic) return;
  close();
  Toast.showSuccessMessage('Your topic is successfully updated!');
  J6PubSub.publish(J6PubSubEvents.TOPIC_UPDATED, { topic });
  J6PubSub.publish(J6PubSubEvents.TOPIC_INFO_UPDATED, { id: topic.id, update: topic });
}
