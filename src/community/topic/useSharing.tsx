import { useContext, useState } from 'react';
import { Platform } from 'react-native';
import type { Id, TopicRecord } from '#api/records.ts';
import { LifecycleContext } from '#app/contexts.ts';
import { J6Share } from '#components/j6/J6Share.ts';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { useOnAccountSwitch } from '#utils/hooks/useOnAccountSwitch.ts';
import { SharePrompt } from './SharePrompt.tsx';

/** The share prompt shows once per app run, across all pages. */
let sharePromptShown = false;

/** Shares a topic, also from the Android host's own button. The page renders `prompt` over its content. */
export function useSharing(topic: TopicRecord | undefined, eventParams: { topic_id: Id; group_id?: Id }) {
  const isCovered = useContext(LifecycleContext)?.active === false;
  /** Undefined until the prompt first shows, so that it is not mounted for most readers. */
  const [promptVisible, setPromptVisible] = useState<boolean>();

  const share = () => {
    if (!topic) return;
    J6Share.shareTopic(topic);
    LoggingEvent.BTN_CLK_FORUM_TOPIC_SHARE(eventParams);
  };
  useBusEvent(J6PubSubEvents.CLICK_TOPIC_DETAIL_SHARE, () => {
    if (Platform.OS === 'android' && !isCovered) share();
  });
  // The topic that is reloaded after a sign-up lacks the guest's upvote.
  useOnAccountSwitch(() => setPromptVisible(undefined));

  return {
    share,
    showPromptOnce() {
      if (sharePromptShown) return;
      sharePromptShown = true;
      setPromptVisible(true);
    },
    prompt: promptVisible !== undefined && (
      <SharePrompt visible={promptVisible} onHide={() => setPromptVisible(false)} onShare={share} />
    ),
  };
}
