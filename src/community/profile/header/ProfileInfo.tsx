/*
 * Draws the upper part of a profile from a user record that may not have arrived yet. Until then
 * it is an empty strip; afterwards the name, buttons, bio and two rows of figures appear. isOwn
 * picks between the edit button and the follow and message buttons. Following is not stored here:
 * ContactButtons reads the state from useIsFollowed and hands the press to the caller's
 * onToggleFollow. The follower and post counts can show as unknown, while gift counts start at
 * zero.
 */
import { StyleSheet, View } from 'react-native';
import type { UserRecord } from '#api/records.ts';
import { useIsFollowed } from '#community/components/people/UserBar.tsx';
import { Icon } from '#components/Icon.tsx';
import { BoxNoneView } from '#components/j6/BoxNoneView.tsx';
import { PillButton } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { ForumBridge } from '#native-modules/ForumBridge.ts';
import { HighlightText } from '#nivo-ui/HighlightText.tsx';
import { pluralize } from '#utils/numbers.ts';

interface Props {
  /**
   * Undefined as long as there is no record to show.
   */
  user?: UserRecord;
  isOwn: boolean;
  /**
   * When left out, both gift counts are shown as 0, not as a dash.
   */
  giftSendCount?: number;
  giftReceivedCount?: number;
  /**
   * The caller sends the request and takes care of the new state; the button only reports the
   * press.
   */
  onToggleFollow(): void;
}

/** The name, buttons, bio and counts. Only the buttons receive touches: a drag elsewhere scrolls the list. */
export function ProfileInfo({ user, isOwn, giftSendCount = 0, giftReceivedCount = 0, onToggleFollow }: Props) {
  // The strip keeps a white area with a bottom line in place of the block, and it takes no
  // touches.
  if (!user) return <View style={[styles.block, styles.empty, styles.passive]} />;
  // Only the upvotes have a default. A missing follower or post count reaches Count as undefined
  // and is drawn as "-". Upvotes are also held at zero or above: -3 is shown as 0 with the plural
  // legend, and 1 gets the singular one.
  const { followers_count, upvote_count = 0, posts_count } = user;
  return (
    <BoxNoneView style={styles.block}>
      <View style={[styles.nameRow, styles.passive]}>
        <SemiboldText accessibilityRole="header" numberOfLines={1} style={styles.name}>
          {user.first_name}
        </SemiboldText>
        {user.hide_posts ? (
          <View accessible accessibilityLabel="Private posts">
            <Icon name="lock" size={16} color={J6Colors.lightText} />
          </View>
        ) : null}
      </View>
      <BoxNoneView style={styles.buttons}>
        {isOwn ? <EditButton /> : <ContactButtons user={user} onToggleFollow={onToggleFollow} />}
      </BoxNoneView>
      <View style={styles.passive}>
        {user.bio ? (
          <Text numberOfLines={3} style={styles.bio}>
            {user.bio}
          </Text>
        ) : null}
        <View style={styles.counts}>
          <Count count={followers_count} legend={followers_count === 1 ? 'Follower' : 'Followers'} />
          <Count
            count={Math.max(upvote_count, 0)}
            legend={upvote_count === 1 ? 'Upvote received' : 'Upvotes received'}
          />
          <Count count={posts_count} legend="Posts" />
        </View>
        <View style={styles.gifts}>
          <GiftCount count={giftSendCount} verb="Sent" />
          <GiftCount count={giftReceivedCount} verb="Received" />
        </View>
      </View>
    </BoxNoneView>
  );
}

/**
 * The press handler only logs the click; the destination is given by href.
 */
const EditButton = () => (
  <PillButton
    highlighted
    text="EDIT PROFILE"
    href="/community/edit_profile"
    style={styles.pill}
    onPress={() => LoggingEvent.BTN_CLK_FORUM_PROFILE_EDIT_PROFILE()}
  />
);

/**
 * A component of its own, because useIsFollowed needs a user and ProfileInfo can return before it
 * has one; a hook placed after that return would break React's rule of a fixed hook order. The
 * message button is left out for a user with chat_off set.
 */
function ContactButtons({ user, onToggleFollow }: { user: UserRecord; onToggleFollow(): void }) {
  // Label, highlight and background all derive from this one value, so they change together.
  const followed = useIsFollowed(user);
  return (
    <>
      <PillButton
        highlighted={!followed}
        text={followed ? 'FOLLOWING' : 'FOLLOW'}
        style={[styles.pill, followed && styles.light]}
        onPress={onToggleFollow}
      />
      {user.chat_off ? null : (
        <PillButton highlighted text="MESSAGE" style={styles.pill} onPress={() => ForumBridge.chatWithUser(user)} />
      )}
    </>
  );
}

/**
 * Zero is a real count and is drawn as "0"; only a null or undefined count becomes the dash. The
 * columns share the row's width equally through their flex of 1.
 */
const Count = ({ count, legend }: { count?: number; legend: string }) => (
  <View style={styles.column}>
    <SemiboldText numberOfLines={1} style={styles.count}>
      {count ?? '-'}
    </SemiboldText>
    <Text numberOfLines={1} style={styles.legend}>
      {legend}
    </Text>
  </View>
);

/**
 * The asterisks set off the number, so that HighlightText can draw it semibold and dark within the
 * lighter legend. For 2 sent gifts the text begins with "**2**" and ends with "Sent".
 */
const GiftCount = ({ count, verb }: { count: number; verb: string }) => (
  <View style={styles.column}>
    <HighlightText
      text={`**${count}** ${pluralize(count, 'Gift')} ${verb}`}
      highlightFont="semibold"
      highlightColor={J6Colors.darkText}
      textStyle={styles.legend}
    />
  </View>
);

const styles = StyleSheet.create({
  block: { backgroundColor: 'white' },
  empty: { height: 24, borderBottomWidth: StyleSheet.hairlineWidth, borderColor: J6Colors.border },
  passive: { pointerEvents: 'none' },
  nameRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingTop: 4,
    paddingHorizontal: 24,
  },
  name: { flexShrink: 1, fontSize: 24, lineHeight: 32, color: J6Colors.darkText },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: 12, paddingTop: 8 },
  pill: { height: 30, minWidth: 110, borderRadius: 15 },
  light: { backgroundColor: J6Colors.nivoPurple3 },
  bio: { marginTop: 12, marginHorizontal: 32, fontSize: 15, lineHeight: 20, textAlign: 'center' },
  counts: { flexDirection: 'row', paddingVertical: 14 },
  column: { flex: 1, alignItems: 'center' },
  count: { fontSize: 22, lineHeight: 28, color: J6Colors.darkText },
  legend: { fontSize: 14, lineHeight: 18, color: J6Colors.lightText },
  gifts: { flexDirection: 'row', alignItems: 'center', height: 38, backgroundColor: '#F9FAFA' },
});
