/*
 * Keeps the last seen user key beside the counters in component state, and compares it with the
 * store's key on every render.
 */
import { useState } from 'react';
import type { AccountSwitches } from '#app/contexts.ts';
import { isMemberKey, selectUserKey } from '#app/slices/currentUser.ts';
import { useAppSelector } from '#app/store.ts';

/** Counts how often another user has signed in since the component mounted. */
export function useAccountSwitches(): AccountSwitches {
  const user = useAppSelector(selectUserKey);
  const [known, setKnown] = useState({ user, switches: { count: 0, overMember: 0 } });
  if (known.user === user) return known.switches;
  const { count, overMember } = known.switches;
  // Leaving key '7' adds 1 to `overMember`; leaving '' or 'guest7' adds 0.
  const switches = { count: count + 1, overMember: overMember + Number(isMemberKey(known.user)) };
  // Setting state while rendering makes React render again at once; the keys then match, so it
  // stops.
  setKnown({ user, switches });
  return switches;
}
