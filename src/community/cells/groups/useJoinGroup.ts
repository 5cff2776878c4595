import { useState } from 'react';
import { joinGroup, leaveGroup } from '#api/groups.ts';
import type { GroupRecord } from '#api/records.ts';
import { succeeded } from '#api/succeeded.ts';
import { Toast } from '#native-modules/Toast.ts';
import { useAction } from '#utils/hooks/useAction.ts';

const TOAST_DURATION = 1000;

/**
 * Whether the viewer has joined the group, and the action that joins or leaves it. The state is initialised from the
 * record, and again whenever `resetKey` changes. `onJoin` runs for each press that sends a join.
 */
export function useJoinGroup(group: GroupRecord, onJoin: () => void, resetKey: unknown = String(group.id)) {
  const fromRecord = { resetKey, joined: Boolean(group.subscribed) };
  const [state, setState] = useState(fromRecord);
  if (state.resetKey !== resetKey) setState(fromRecord);
  const { joined } = state;
  const setJoined = (joined: boolean) =>
    setState((latest) => (latest.resetKey === resetKey ? { resetKey, joined } : latest));

  const [toggle] = useAction(async () => {
    if (!joined) onJoin();
    if (!(await succeeded((joined ? leaveGroup : joinGroup)(group.id)))) return;
    setJoined(!joined);
    if (joined) Toast.showWarningMessage('Unsubscribed!', TOAST_DURATION);
    else Toast.showSuccessMessage('Joined!', TOAST_DURATION);
  });
  return { joined, setJoined, toggle };
}
