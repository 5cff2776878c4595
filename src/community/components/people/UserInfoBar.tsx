/*
 * Extends the shared user row with a follow pill at the right. The pill has no state of its own:
 * it draws what the user's record in the store says, so a follow started in another bar shows here
 * as well. Pressing it sends the request, and the changed record then brings the next look.
 */
import { memo, type ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { followUser } from '#api/people.ts';
import type { UserRecord } from '#api/records.ts';
import { PillButton } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { UserBar, type UserBarProps, useIsViewer, useUser } from './UserBar.tsx';

export interface UserInfoBarProps extends UserBarProps {
  showsFollowButton?: boolean;
  /** Keeps the button visible while the viewer follows the user. */
  keepsFollowButton?: boolean;
}

/**
 * The three looks share one fixed size, so the texts beside the pill do not shift when the state
 * changes. A caller that doesn't keep the button gets nothing once the user is followed.
 */
function FollowPill({ user, keeps }: { user: UserRecord; keeps: boolean }): ReactNode {
  if (user.is_following) {
    return keeps ? <PillButton text="Following" disabled style={[styles.pill, styles.following]} /> : null;
  }
  if (user.is_being_followed) {
    return (
      <View style={[styles.pill, styles.waiting]}>
        <ActivityIndicator color="white" />
      </View>
    );
  }
  // The rejection is caught so that it doesn't surface as unhandled; the pill simply offers the
  // follow again.
  const follow = () => void followUser(user.id).catch(() => {});
  return <PillButton text="+ Follow" highlighted style={styles.pill} onPress={follow} />;
}

/** A user with a button to follow her. */
export const UserInfoBar = memo(function UserInfoBar(props: UserInfoBarProps) {
  const { userID, showsFollowButton = true, keepsFollowButton = true, ...bar } = props;
  const user = useUser(userID);
  const isViewer = useIsViewer(userID);
  if (!user) return null;
  // Viewers can't follow themselves, and a pill on an anonymous row would act on somebody whose
  // name is hidden.
  const follow = showsFollowButton && !isViewer && !bar.anonymous;
  return (
    <UserBar
      {...bar}
      user={user}
      place="user-info-bar"
      showBio
      right={follow && <FollowPill user={user} keeps={keepsFollowButton} />}
    />
  );
});

const styles = StyleSheet.create({
  pill: { width: 80, height: 30, paddingHorizontal: 0, borderRadius: 15, elevation: 0 },
  following: { backgroundColor: J6Colors.nivoPurple3 },
  waiting: { alignItems: 'center', justifyContent: 'center', backgroundColor: J6Colors.nivoPurple },
});
