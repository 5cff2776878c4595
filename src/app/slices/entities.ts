import { shallowEqual } from 'react-redux';
import type { UserRecord } from '#api/records.ts';
import { ActionConstants } from '#app/ActionConstants.ts';
import type { StoreState } from '#app/store.ts';

export const USERS_REDUX_DOMAIN = 'users';

export interface EntitiesState {
  /** Every user that any response contained, by id. */
  [USERS_REDUX_DOMAIN]: Record<string, UserRecord>;
}

export const mergeUsers = (users?: UserRecord[] | null) => ({ type: ActionConstants.MERGE_USERS, users });

export function usersReducer(
  state: EntitiesState = { users: {} },
  action: ReturnType<typeof mergeUsers>,
): EntitiesState {
  if (action.type !== ActionConstants.MERGE_USERS || !action.users) return state;
  const known = action.users.filter((user) => user?.id);
  if (!known.length) return state;
  // An unchanged user keeps the same record, so that nothing re-renders.
  const merged = known.map((user) => {
    const former = state.users[user.id];
    const latest = { ...former, ...user };
    return [user.id, shallowEqual(latest, former) ? former : latest];
  });
  return { users: { ...state.users, ...Object.fromEntries(merged) } };
}

/** Removes the former user's follow and block flags from the cached users. */
export function forgetViewer({ users }: EntitiesState): EntitiesState {
  const known = Object.entries(users).map(([id, user]) => {
    const { followed, followed_by_viewer, blocked_by_viewer, is_following, is_being_followed, ...rest } = user;
    return [id, rest];
  });
  return { users: Object.fromEntries(known) };
}

export const selectEntities = (state: StoreState) => state.entities;
export const selectUsers = (state: StoreState) => state.entities?.users;
