/*
 * Shows the newest message of the open chats as JSON, with their unread total. `loadChats` fetches
 * the relations and the users once, and after that each relation event passes through `withEvent`,
 * which builds the next `Chats` from the old one. `Summary` derives everything it shows from that
 * data on each render and keeps no state.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Loaded } from '#common/Loaded.tsx';
import { type Chats, changeRelations, isOpenChat, latestWithMessage } from '#community/inbox/chats.ts';
import { PillButton } from '#components/j6/J6Button.tsx';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { ForumBridge } from '#native-modules/ForumBridge.ts';
import type { ChatRelationEvent } from '#native-modules/host.ts';
import { useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { iosStatusBarHeight } from '#utils/screen.ts';

/** Unlike the inbox, the demo keeps its users by `rawUID`. */
async function loadChats(): Promise<Chats> {
  // The two requests run side by side, and if either fails, the whole load fails.
  const [relations, users] = await Promise.all([ForumBridge.getChatV2Relations(), ForumBridge.getChatV2Users()]);
  return { relations, users: Object.fromEntries(users.map((user) => [user.rawUID, user])) };
}

/**
 * Returns new objects instead of changing the old ones. An event that touches relations goes to
 * `changeRelations`, and its `user` is then not stored.
 */
function withEvent(chats: Chats, event: ChatRelationEvent): Chats {
  const { added, changed, moved, removed, user } = event;
  if (added || changed || moved || removed) return { ...chats, relations: changeRelations(chats.relations, event) };
  // Adds the user or replaces the one with the same `rawUID`. An event with neither a relation
  // change nor a user returns the same `chats`.
  return user ? { ...chats, users: { ...chats.users, [user.rawUID ?? '']: user } } : chats;
}

export function ChatV2Demo() {
  const chats = useLoad(loadChats);
  useBusEvent(J6PubSubEvents.EVENT_CHAT_V2_RELATION_RECEIVED_NEW_EVENT, ({ relationEvent }) => {
    if (relationEvent) chats.update((old) => withEvent(old, relationEvent));
  });
  return (
    <Loaded load={chats} showClose>
      {(data) => <Summary {...data} />}
    </Loaded>
  );
}

function Summary({ relations, users }: Chats) {
  // Both the latest message and the unread total leave out chats that are not open.
  const open = relations.filter(isOpenChat);
  const latest = latestWithMessage(open);
  // The relation's `uid` is looked up among keys made from `rawUID`, so a user that was not loaded
  // gives no sender.
  const sender = latest?.uid ? users[latest.uid] : undefined;
  // `JSON.stringify` omits undefined fields, so a message from an unknown sender prints only its
  // text and time, and no message at all prints {}.
  const message = {
    text_preview: latest?.lastMessage?.body,
    time_created: latest?.lastMessage?.timeCreated,
    sender: sender?.firstName,
    sender_profile: sender?.profileImage,
  };
  // A chat without an unread count adds 0, so 2, none and 3 make 5.
  return (
    <View style={[styles.page, { marginTop: iosStatusBarHeight() }]}>
      <PillButton text="Back" highlighted style={styles.back} onPress={NativeNavigator.popOrDismiss} />
      <SemiboldText>Latest Message:</SemiboldText>
      <ScrollView style={styles.message}>
        <Text>{JSON.stringify(message, null, 4)}</Text>
      </ScrollView>
      <SemiboldText>{'Unread Count: '}</SemiboldText>
      <Text>{open.reduce((sum, { unread = 0 }) => sum + unread, 0)}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16, gap: 12 },
  back: { alignSelf: 'flex-start' },
  message: { maxHeight: 400 },
});
