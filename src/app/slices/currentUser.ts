import type { UserRecord } from '#api/records.ts';
import { ActionConstants } from '#app/ActionConstants.ts';
import { crashReporter } from '#app/crashReporter.ts';
import type { StoreState } from '#app/store.ts';

/**
 * Tells whether two records are of the same user. Empty when a record names nobody, as a partial one may. A guest who
 * signs up becomes another user, even if she keeps her id; not every guest has one.
 */
export function userKey(user?: Partial<UserRecord> | null): string {
  const id = Number(user?.id) > 0 ? String(user?.id) : '';
  return user?.is_guest ? `guest${id}` : id;
}

export const isMemberKey = (key: string): boolean => Number(key) > 0;

/** Takes the host's user record, or some changed fields of it, or nothing when nobody is signed in. */
export function updateCurrentUser(user?: Partial<UserRecord> | null) {
  crashReporter.setUser(Number(user?.id) ? { id: user?.id } : null);
  return { type: ActionConstants.UPDATE_CURRENT_USER, user };
}

export function currentUserReducer(
  state: UserRecord | null = null,
  action: ReturnType<typeof updateCurrentUser>,
): UserRecord | null {
  if (action.type !== ActionConstants.UPDATE_CURRENT_USER) return state;
  const { user } = action;
  // A response without a user still ends the root's wait for one.
  if (!user) return state ?? ({} as UserRecord);
  const key = userKey(user);
  const isOtherUser = key !== '' && key !== userKey(state);
  const merged = { ...(isOtherUser ? null : state), ...user } as UserRecord;
  // The host reports the user after every sync, mostly unchanged, and a new record would render every feed again.
  return JSON.stringify(merged) === JSON.stringify(state) ? state : merged;
}

export const selectCurrentUser = (state: StoreState) => state.currentUser;
export const selectUserKey = (state: StoreState) => userKey(state.currentUser);
