/*
 * Draws the shared row for a user and offers the store hooks that its wrappers build on. A wrapper
 * looks up the user by id, decides what goes beside the name and at the right, and passes both to
 * the bar as elements. The bar itself settles what an anonymous user may reveal, and where a press
 * leads. Since the wrappers read the record from the store, a change there renders their bars
 * again.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Id, UserRecord } from '#api/records.ts';
import { selectUsers } from '#app/slices/entities.ts';
import { useAppSelector } from '#app/store.ts';
import { UnilogInfoManager, useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { ProfileImage } from '#community/components/ProfileImage.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { Icon, type IconName } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { J6Strings } from '#components/j6/J6Strings.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { PageNav } from '#native-modules/PageNav.ts';
import { isSameId } from '#utils/ids.ts';
import { isAmbassador } from '#utils/UserUtil.ts';

/** Reads the user from the store, so that a follow anywhere shows in all her bars. */
export const useUser = (userId: Id | null | undefined): UserRecord | undefined =>
  useAppSelector((state) => selectUsers(state)?.[userId ?? '']);

/** Whether the viewer follows the user. The store hears of follows on every page; the record may be older. */
export const useIsFollowed = (user: UserRecord | undefined): boolean =>
  useAppSelector((state) =>
    Boolean(selectUsers(state)?.[user?.id ?? '']?.followed_by_viewer ?? user?.followed_by_viewer),
  );

export const useIsViewer = (userId: Id | null | undefined): boolean =>
  useAppSelector(({ currentUser }) => isSameId(currentUser?.id, userId));

/**
 * What callers of the wrappers may set. The wrappers take an id; the bar itself takes the record,
 * which is why it omits userID.
 */
export interface UserBarProps {
  userID?: Id;
  anonymous?: boolean;
  /**
   * Counts as true when left out, so an anonymous user gets no row unless the caller passes false.
   */
  autoHideIfAnonymous?: boolean;
  /**
   * Only an explicit false turns the presses off; undefined leaves them on.
   */
  shouldClickIntoProfile?: boolean;
  avatarSize?: number;
  /** Replaces the counts. */
  alternativeMetaData?: string;
}

interface Parts {
  user: UserRecord;
  /** The place in the page, for the profile's page source. */
  place: string;
  showBio: boolean;
  /** Rendered on the same line as the name. */
  besideName?: ReactNode;
  right?: ReactNode;
}

/**
 * A missing count shows as 0. Digits are grouped for the device's locale, so 1234 reads "1,234" in
 * American English.
 */
function Count({ icon, count = 0 }: { icon: IconName; count?: number }) {
  return (
    <>
      <Icon name={icon} size={14} color={J6Colors.lightText} style={styles.countIcon} />
      <Text style={styles.count}>{count.toLocaleString()}</Text>
    </>
  );
}

/** A user's row: avatar, name, activity counts, and the caller's element at the right. */
export function UserBar(props: Omit<UserBarProps, 'userID'> & Parts): ReactNode {
  const { user, anonymous = false, autoHideIfAnonymous = true, avatarSize = 42, alternativeMetaData } = props;
  const component = useAnalyticsComponent();
  if (anonymous && autoHideIfAnonymous) return null;

  // Shared by the avatar and the name, so both lead to the same profile and are disabled together.
  // An anonymous user's profile can't be opened, whatever the caller asks for.
  const touch = {
    activeOpacity: 0.7,
    disabled: anonymous || props.shouldClickIntoProfile === false,
    onPress: () => PageNav.openProfile(user.id, UnilogInfoManager.genPageSource(component, props.place)),
  };
  // Trimmed, so a bio of spaces becomes empty and leaves no lone bullet after the name.
  const bio = anonymous || !props.showBio ? '' : user.bio?.trim();
  // The avatar is hidden from screen readers because the name beside it is already a link to the
  // same profile. Without a first name, or when anonymous, a general name takes its place. The
  // alternative text replaces the counts even for an anonymous user, who otherwise gets no second
  // line.
  return (
    <View style={styles.bar}>
      <Touchable {...touch} accessible={false}>
        <ProfileImage user={user} size={avatarSize} anonymous={anonymous} showFrame />
      </Touchable>
      <View style={styles.texts}>
        <View style={styles.line}>
          <Touchable {...touch} accessibilityRole="link" hitSlop={touchArea(32, 18)} style={styles.nameArea}>
            <Text numberOfLines={1} style={styles.bio}>
              <SemiboldText style={[styles.name, isAmbassador(user) && styles.ambassador]}>
                {(!anonymous && user.first_name) || J6Strings.nivoFriend}
              </SemiboldText>
              {bio ? ` • ${bio}` : null}
            </Text>
          </Touchable>
          {props.besideName}
        </View>
        {alternativeMetaData ? (
          <Text numberOfLines={1} style={styles.count}>
            {alternativeMetaData}
          </Text>
        ) : (
          !anonymous && (
            <View style={styles.line}>
              <Count icon="people" count={user.followers_count} />
              <Count icon="post" count={user.posts_count} />
              <Count icon="like" count={user.upvote_count} />
            </View>
          )
        )}
      </View>
      {props.right}
    </View>
  );
}

/**
 * The name area may shrink but does not grow, so a long bio is cut off while the element beside
 * the name stays next to the text.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, marginHorizontal: 8, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center' },
  nameArea: { flexShrink: 1 },
  bio: { fontSize: 14, color: J6Colors.lightText },
  name: { fontSize: 16 },
  ambassador: { color: '#ff00c6' },
  countIcon: { marginRight: 4 },
  count: { marginRight: 10, fontSize: 13, color: J6Colors.lightText },
});
