/*
 * Wraps UserList in two titled pages that differ in their title, request and impression event. The
 * user id from the route goes into both the request and the event, while loading, rows and pills
 * are left to UserList.
 */
import { getFollowers, getFollowing } from '#api/people.ts';
import { TitledPage } from '#common/TitledPage.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { UserList } from './UserList.tsx';

export function FollowersPage({ targetUserId }: { targetUserId: string }) {
  // Tied to the mount and not to the load, so a pull to refresh doesn't log another impression.
  useOnMount(() => LoggingEvent.PAGE_IMP_FORUM_PROFILE_FOLLOWERS({ tgt_user_id: targetUserId }));
  return (
    <TitledPage title="Followers">
      <UserList fetchUsers={() => getFollowers(targetUserId)} />
    </TitledPage>
  );
}

export function FollowingPage({ targetUserId }: { targetUserId: string }) {
  useOnMount(() => LoggingEvent.PAGE_IMP_FORUM_PROFILE_FOLLOWINGS({ tgt_user_id: targetUserId }));
  return (
    <TitledPage title="Following">
      <UserList fetchUsers={() => getFollowing(targetUserId)} />
    </TitledPage>
  );
}
