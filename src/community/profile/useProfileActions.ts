/*
 * Sends the follow, block and report requests for one profile and confirms those that succeed with
 * a toast. The user held by the profile's feeds decides which way the follow and block actions go,
 * and a successful block is written back to her through `changeUser`. Reporting takes a second
 * dialog, which asks for the reason.
 */
import type { View } from 'react-native';
import { followUser, reportUser, unfollowUser } from '#api/people.ts';
import { succeeded } from '#api/succeeded.ts';
import { setBlocked } from '#community/components/people/setBlocked.ts';
import { useIsFollowed } from '#community/components/people/UserBar.tsx';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { Toast } from '#native-modules/Toast.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { reportReasons } from '#utils/UserUtil.ts';
import type { ProfileFeeds } from './useProfileFeeds.ts';

/** The viewer's actions on another user. A failure shows nothing and changes nothing. */
export function useProfileActions(targetUserId: string, { user, changeUser }: ProfileFeeds) {
  // The direction of the next press, not the present state: true for a user who is not followed
  // yet, so that the press follows her.
  const follows = !useIsFollowed(user);
  const [toggleFollow] = useAction(async () => {
    if (!(await succeeded((follows ? followUser : unfollowUser)(targetUserId)))) return;
    if (follows) Toast.showSuccessMessage(`You're now following ${user?.first_name ?? 'this user'}'s activities`);
    else Toast.showWarningMessage('Unfollowed');
  });

  const [block] = useAction(async (blocks: boolean) => {
    if (!(await setBlocked(targetUserId, blocks))) return;
    // Without this the menu would go on offering the action just done, since `openMenu` reads the
    // flag from `user`.
    changeUser({ blocked_by_viewer: blocks });
    Toast.showSuccessMessage(blocks ? 'Blocked.' : 'Unblocked.');
  });

  const [report] = useAction(async (reason: string) => {
    if (await succeeded(reportUser(targetUserId, reason))) Toast.showMessage('Reported!');
  });
  const askForReason = () =>
    NativeNavigator.popDialog(reportReasons.map((title) => ({ title, action: () => report(title) })));

  const openMenu = (anchor: View | null) => {
    // Until the user is known there is no telling whether to offer Block or Unblock, so no menu
    // opens.
    if (!user) return;
    const blocks = !user.blocked_by_viewer;
    const items = [
      { title: blocks ? 'Block' : 'Unblock', action: () => block(blocks) },
      { title: 'Report this user', action: askForReason },
    ];
    NativeNavigator.popDialog(items, anchor);
  };

  return { toggleFollow, openMenu };
}
