import { useState } from 'react';
import { Platform } from 'react-native';
import { ForumBridge } from '#native-modules/ForumBridge.ts';
import { useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { captureException } from '#utils/captureException.ts';
import { useIsMounted } from '#utils/hooks/useIsMounted.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { type Chats, withRelationEvent } from './chats.ts';

/** The user's chats, as the host reports them. `onReady` is called once their setup has succeeded or failed. */
export function useChats(onReady: () => void): Chats {
  const [chats, setChats] = useState<Chats>({ relations: [], users: {} });
  const isMounted = useIsMounted();

  // The listener comes first, because Android delivers the existing relations as events too.
  useBusEvent(J6PubSubEvents.EVENT_CHAT_V2_RELATION_RECEIVED_NEW_EVENT, (payload) => {
    const event = Platform.OS === 'android' ? payload : payload.relationEvent;
    if (event) setChats((old) => withRelationEvent(old, event));
  });

  /** Resolves with the id of Android's subscription. */
  async function initChat(): Promise<unknown> {
    if (Platform.OS === 'android') return ForumBridge.subscribeChatRelationChangeAndroid();
    const [relations, users] = await Promise.all([ForumBridge.getChatV2Relations(), ForumBridge.getChatV2Users()]);
    setChats({ relations, users: Object.fromEntries(users.map((user) => [user.firebaseId, user])) });
    return undefined;
  }

  useOnMount(() => {
    const subscription = initChat().catch((error) => void captureException(error));
    subscription.then(() => isMounted() && onReady());
    return () => void subscription.then((id) => id != null && ForumBridge.unsubscribeChatRelationChangeAndroid(id));
  });

  return chats;
}
