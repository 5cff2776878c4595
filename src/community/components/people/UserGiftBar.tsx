/*
 * Extends the shared user row with a gift button, and with a small follow link beside the name.
 * The user is read from the store by id, so the link moves from "Follow" through a spinner to
 * "Following" as the record changes, without state of its own here. The bio and the follow link
 * exclude each other, as both sit on the name's line. The viewer's own row has neither link nor
 * button.
 */
import { memo, type ReactNode, useContext } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { followUser } from '#api/people.ts';
import type { Id, UserRecord } from '#api/records.ts';
import { PageContext } from '#app/contexts.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { sendGift } from '#baby-registry/data/sendGift.ts';
import { giftPageSource } from '#community/components/giftPageSource.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';
import { QXIcons } from '#components/QXIcons.ts';
import { ButtonV2 } from '#nivo-ui/ButtonV2.tsx';
import { useAction } from '#utils/hooks/useAction.ts';
import { UserBar, type UserBarProps, useIsViewer, useUser } from './UserBar.tsx';

/** The comment and the topic that a gift is sent from. */
interface Place {
  replyId?: Id;
  topicId?: Id;
}

function GiftButton({ user, replyId, topicId }: Place & { user: UserRecord }): ReactNode {
  const page = useContext(PageContext);
  const component = useAnalyticsComponent();
  // The second value is true while the request runs and turns on the button's loading look; the
  // label stays "Gift" throughout.
  const [send, requestingBrInfo] = useAction(() => {
    const source = giftPageSource(component, 'community-gift-user');
    return sendGift(user.id, page, source, user.first_name, replyId, topicId);
  });
  return (
    <ButtonV2
      text="Gift"
      upperCase={false}
      startIcon={QXIcons.Gift}
      iconStyle={styles.giftIcon}
      loading={requestingBrInfo}
      loadingText="Gift"
      style={styles.gift}
      textStyle={styles.giftText}
      onPress={send}
    />
  );
}

/** Shown beside the name of a user whom the viewer does not follow, or who has no details to show. */
function FollowText({ user }: { user: UserRecord }): ReactNode {
  // Following is tested first, so a finished follow wins over a pending flag.
  if (user.is_following) return <Text style={styles.following}> • Following</Text>;
  if (user.is_being_followed) return <ActivityIndicator color={J6Colors.nivoPurple} style={styles.waiting} />;
  // A failed follow is swallowed here. The link comes back once the record is no longer marked as
  // pending.
  return (
    <Touchable
      accessibilityRole="button"
      hitSlop={touchArea(56, 18)}
      onPress={() => void followUser(user.id).catch(() => {})}
    >
      <Text style={styles.follow}> • Follow</Text>
    </Touchable>
  );
}

/** A user with a button that sends her a gift from her registry. */
export const UserGiftBar = memo(function UserGiftBar(props: UserBarProps & Place) {
  // The two ids are taken out because only the gift button needs them. The anonymous flag is taken
  // out because it is also tested below, and is then handed on explicitly.
  const { userID, replyId, topicId, anonymous, ...bar } = props;
  const user = useUser(userID);
  const isViewer = useIsViewer(userID);
  if (!user) return null;
  // Viewers see their own bio. Others' bios show only once followed and not blank: a followed user
  // whose bio is " " gives false, and so gets the "Following" text instead.
  const showBio = isViewer || Boolean(user.is_following && user.bio?.trim());
  return (
    <UserBar
      {...bar}
      user={user}
      anonymous={anonymous}
      place="user-gift-bar"
      showBio={showBio}
      besideName={!anonymous && !showBio && <FollowText user={user} />}
      right={!anonymous && !isViewer && <GiftButton user={user} replyId={replyId} topicId={topicId} />}
    />
  );
});

const styles = StyleSheet.create({
  gift: { height: 30, paddingHorizontal: 12 },
  giftIcon: { width: 16, height: 16 },
  giftText: { letterSpacing: 0 },
  following: { fontSize: 14, color: J6Colors.lightText },
  follow: { fontSize: 14, color: J6Colors.nivoPurple },
  waiting: { marginLeft: 8 },
});
