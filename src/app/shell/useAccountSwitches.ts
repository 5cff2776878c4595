import { useState } from 'react';
import { useAppSelector } from '#app/store.ts';

/**
 * Counts the switches from a member to another user since the component mounted. A guest who signs up is not counted:
 * she may be doing so to post what is on the page.
 */
export function useAccountSwitches(): number {
  const userId = useAppSelector((state) => state.lastUserId);
  const isMember = useAppSelector(({ currentUser }) => Boolean(currentUser?.id) && !currentUser?.is_guest);
  const [owner, setOwner] = useState({ userId, isMember, switches: 0 });
  if (owner.userId === userId && (owner.isMember || !isMember)) return owner.switches;
  const switches = owner.switches + Number(owner.isMember);
  setOwner({ userId, isMember, switches });
  return switches;
}
