/*
 * Shows users as rows that open their profile, with a pill to follow or unfollow each one except
 * the viewer. Every load asks for the users and, beside it, for the viewer. The pills wait until
 * the viewer is known, since the viewer's own row can't be told apart before that. The follow
 * state comes from useIsFollowed in each pill, so a press doesn't need to reload the list.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { followUser, unfollowUser } from '#api/people.ts';
import type { UserRecord } from '#api/records.ts';
import { succeeded } from '#api/succeeded.ts';
import { UnilogInfoManager, useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { LoadingList, type LoadingListProps } from '#common/LoadingList.tsx';
import { PersonRow, PersonSeparator } from '#community/components/people/PersonRow.tsx';
import { useIsFollowed } from '#community/components/people/UserBar.tsx';
import { PillButton } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { useQuietLoad } from '#components/list/useQuietLoad.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { isSameId, keyOfRecord } from '#utils/ids.ts';

/**
 * The list and its rows are built here, so callers can't pass them. Any other list prop may be
 * given and is spread last, which lets it override the defaults set here.
 */
interface Props extends Omit<LoadingListProps<UserRecord>, 'list' | 'renderItem'> {
  /**
   * Called again on each load, so it must start a new request every time. A response without users
   * gives an empty list.
   */
  fetchUsers(): Promise<{ users?: UserRecord[] }>;
}

/** A list of users with follow buttons. It is not paged: one response holds all users. */
export function UserList({ fetchUsers, ...listProps }: Props) {
  const component = useAnalyticsComponent();
  // Also passed as extraData: the rows are already drawn when the viewer arrives late, and they
  // need the change to show their pills.
  const [viewer, setViewer] = useState<UserRecord>();
  const list = useQuietLoad(async () => {
    // Not awaited, so a slow answer doesn't hold up the users. A failure is swallowed and leaves
    // the viewer as it was; if there was none, the rows simply have no pills.
    AppInfo.getCurrentUser().then(setViewer, () => {});
    const { users = [] } = await fetchUsers();
    return { items: users };
  }, keyOfRecord);

  // The page source joins the page's name with the list's: from the followers page it is
  // "j6-followers-page__user-list".
  const openProfile = ({ id }: UserRecord) =>
    PageNav.openProfile(id, UnilogInfoManager.genPageSource(component, 'user-list'));

  return (
    <LoadingList
      quiet
      list={list}
      keyExtractor={keyOfRecord}
      extraData={viewer}
      renderItem={({ item: user }) => (
        <PersonRow user={user} onPress={() => openProfile(user)}>
          {viewer && !isSameId(viewer.id, user.id) && <FollowPill user={user} />}
        </PersonRow>
      )}
      ItemSeparatorComponent={PersonSeparator}
      onPull={AppInfo.tick}
      {...listProps}
    />
  );
}

function FollowPill({ user }: { user: UserRecord }) {
  const followed = useIsFollowed(user);
  // The state at the time of rendering picks the request. The pill holds no state of its own, so
  // its text changes only when useIsFollowed reports a new value. While a request runs, a second
  // tap sends nothing.
  const [toggle] = useAction(() => succeeded((followed ? unfollowUser : followUser)(user.id)));
  return (
    <PillButton text={followed ? 'Unfollow' : 'Follow'} highlighted={followed} style={styles.pill} onPress={toggle} />
  );
}

const styles = StyleSheet.create({
  pill: { minWidth: 88, borderWidth: StyleSheet.hairlineWidth, borderColor: J6Colors.nivoPurple },
});
