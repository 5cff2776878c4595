/*
 * Draws the top of the inbox from one `chats` value: a Messages row with a badge of unread
 * messages, and below it the latest unread message with its sender. Pressing the first row logs
 * the click and opens the host's chat, while pressing the second opens a chat with that sender.
 * Neither part keeps state, so both change only when new chats are passed in.
 */
import { StyleSheet, View } from 'react-native';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { ProfileImage } from '#community/components/ProfileImage.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { BoldText, SemiboldText, Text } from '#components/j6/Text.tsx';
import { Unilog } from '#logging/Unilog.ts';
import { ForumBridge } from '#native-modules/ForumBridge.ts';
import { getDateStringShort } from '#utils/dates.ts';
import { type Chats, getUnreadLatestMessage, unreadCount } from './chats.ts';
import { Colors, Colorz, ThemeStyleSheet } from './ThemeStyleSheet.ts';
import { UnreadDot } from './UnreadDot.tsx';

/**
 * The largest count shown as a number: 99 prints as 99, and 100 prints as '...'.
 */
const MAX_BADGE = 99;

function LatestMessage({ chats }: { chats: Chats }) {
  const styles = ThemeStyleSheet.selectStyle(sheets);
  // The empty fallback leaves `sender` undefined, so the one check below covers both no message
  // and a message without a sender.
  const { sender, preview, timeCreated } = getUnreadLatestMessage(chats) ?? {};
  if (!sender) return null;
  const { firebaseId, firstName, profileImage } = sender;
  // Only the first 'u' is taken out, so 'u105' becomes '105'. The picture and the bridge share
  // this one object.
  const user = { id: firebaseId.replace('u', ''), first_name: firstName, profile_image: profileImage };
  // The message time is divided by 1000 before it is formatted, whereas the notification rows pass
  // theirs as it is. A missing or zero time leaves the date out.
  return (
    <Touchable accessibilityRole="button" style={styles.latest} onPress={() => ForumBridge.chatWithUser(user)}>
      <View>
        <ProfileImage user={user} size={48} showFrame />
        <UnreadDot />
      </View>
      <View style={styles.texts}>
        <SemiboldText numberOfLines={1} style={styles.name}>
          {firstName}
        </SemiboldText>
        <Text numberOfLines={1} style={styles.detail}>
          {preview}
        </Text>
      </View>
      {timeCreated ? <Text style={styles.detail}>{getDateStringShort(timeCreated / 1000)}</Text> : null}
    </Touchable>
  );
}

/** The row that opens the host's chat, with the number of unread messages and the latest of them. */
export function ChatHeader({ chats }: { chats: Chats }) {
  const styles = ThemeStyleSheet.selectStyle(sheets);
  const component = useAnalyticsComponent();
  const count = unreadCount(chats);
  const onPressMessages = () => {
    Unilog.logButtonClickForumContactsList(component, { page_source: 'in_app_notification', button_text: '' });
    ForumBridge.openChat();
  };
  // The badge tests `count > 0` and not `count` alone, because React Native cannot draw a bare 0
  // outside a Text.
  return (
    <View style={styles.header}>
      <Touchable accessibilityRole="button" style={styles.entry} onPress={onPressMessages}>
        <BoldText style={styles.title}>Messages</BoldText>
        {count > 0 && (
          <View style={styles.badge}>
            <SemiboldText style={styles.count}>{count > MAX_BADGE ? '...' : count}</SemiboldText>
          </View>
        )}
        <Icon name="chevron-right" size={12} color={Colors.grey} />
      </Touchable>
      <LatestMessage chats={chats} />
    </View>
  );
}

/**
 * The badge's radius of 10 is half its minimum height of 20, so a short count sits in a circle and
 * a wider one stretches it into a pill.
 */
const sheets = ThemeStyleSheet.create({
  header: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: Colorz.border },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 16 },
  title: { flex: 1, fontSize: 20, color: Colorz.darkText },
  badge: {
    minWidth: 20,
    minHeight: 20,
    paddingHorizontal: 6,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: J6Colors.iloPink,
  },
  count: { fontSize: 14, color: Colorz.white },
  latest: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingBottom: 16 },
  texts: { flex: 1, gap: 4 },
  name: { fontSize: 16, color: Colorz.darkText },
  detail: { fontSize: 14, color: Colorz.lightText },
});
