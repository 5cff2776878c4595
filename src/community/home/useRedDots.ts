/*
 * Keeps a map from feed key to a new-topics flag. Bus events turn a flag on when new topics are
 * announced and off when that feed is refreshed, while the groups flag is also read from a stored
 * prompt on mount. Showing a tab clears only the following and groups flags.
 */
import { useState } from 'react';
import type { Id } from '#api/records.ts';
import { useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { PromptUtil } from '#utils/PromptUtil.ts';
import type { HomeTab } from './homeTabs.ts';

/**
 * A group id wins over the tab name: { groupId: 12, tabName: 'Hot' } gives '12', and { tabName:
 * 'Hot' } gives 'hot'.
 */
const markKeyOf = ({ groupId, tabName = '' }: { groupId?: Id; tabName?: string }) =>
  groupId ? String(groupId) : tabName.toLowerCase();

/** The home's red dots, by `markKey`. */
export function useRedDots() {
  const [hasNewTopics, setHasNewTopics] = useState<Record<string, boolean>>({ following: true });
  // Handing back the same object when nothing changes lets React skip the update. A missing key
  // counts as off.
  const mark = (key: string, on: boolean) =>
    setHasNewTopics((marks) => (Boolean(marks[key]) === on ? marks : { ...marks, [key]: on }));
  const readGroupsMark = async () => mark('groups', await PromptUtil.shouldShow(PromptUtil.GroupsTab));

  useOnMount(() => void readGroupsMark().catch(() => {}));
  useBusEvent(J6PubSubEvents.NEW_TOPICS_AVAILABLE, (feed) => mark(markKeyOf(feed), true));
  useBusEvent(J6PubSubEvents.TOPICS_REFRESHED, (feed) => mark(markKeyOf(feed), false));

  const markSeen = ({ key }: HomeTab) => {
    if (key === 'following') mark('following', false);
    if (key === 'groups')
      PromptUtil.promptShown(PromptUtil.GroupsTab)
        .then(readGroupsMark)
        .catch(() => {});
  };
  return { hasNewTopics, markSeen };
}
