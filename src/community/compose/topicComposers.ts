import type { GroupRecord, TopicRecord } from '#api/records.ts';
import { LoggingEvent } from '#logging/LoggingEvent.ts';

/** The launch props of the post, poll and photo composers. */
export interface TopicComposerProps {
  /** The opener's group; an empty record or null when it has none. */
  group?: Partial<GroupRecord> | null;
  /** The topic to edit. */
  topic?: TopicRecord | null;
  pageSource?: string;
}

export const editedTopic = ({ topic }: TopicComposerProps): TopicRecord | undefined => (topic?.id ? topic : undefined);

export const launchGroup = ({ group }: TopicComposerProps): GroupRecord | undefined =>
  group?.id ? (group as GroupRecord) : undefined;

export const subtitleOf = ({ group }: TopicComposerProps): string | undefined =>
  group?.name ? `In: ${group.name}` : undefined;

export const savingTextOf = (topic?: TopicRecord): string => (topic ? 'Updating topic...' : 'Creating topic...');

export function logClosePressed(topic: TopicRecord | undefined, type: string): void {
  if (topic) LoggingEvent.BTN_CLK_FORUM_EDIT_TOPIC_CLOSE();
  else LoggingEvent.BTN_CLK_FORUM_CREATE_CLOSE({ type });
}
