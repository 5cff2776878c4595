import { joinGroup, leaveGroup } from '#api/groups.ts';
import type { GroupRecord } from '#api/records.ts';
import { succeeded } from '#api/succeeded.ts';
import { Toast } from '#native-modules/Toast.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { useMembership } from './useMembership.ts';

const TOAST_DURATION = 1000;

/**
 * Whether the viewer has joined the group, and the action that joins or leaves it. `onJoin` runs for each press that
 * sends a join.
 */
export function useJoinGroup({ id, subscribed }: GroupRecord, onJoin: () => void) {
  const joined = useMembership(id, subscribed);
  const [toggle] = useAction(async () => {
    if (joined) {
      if (await succeeded(leaveGroup(id))) Toast.showWarningMessage('Unsubscribed!', TOAST_DURATION);
    } else {
      onJoin();
      if (await succeeded(joinGroup(id))) Toast.showSuccessMessage('Joined!', TOAST_DURATION);
    }
  });
  return { joined, toggle };
}
