/*
 * Holds the blocked users as full records; the actions add one, remove one or replace the list
 * with a fetched one.
 */
import type { UserRecord } from '#api/records.ts';
import { ActionConstants } from '#app/ActionConstants.ts';
import { isSameId } from '#utils/ids.ts';

export interface BlockUserState {
  users: UserRecord[];
}

/**
 * The user may be left out; the reducer then returns the state unchanged.
 */
export const blockUser = (user?: UserRecord) => ({ type: ActionConstants.BLOCK_USER, user });
export const unblockUser = (user?: UserRecord) => ({ type: ActionConstants.UNBLOCK_USER, user });
export const getBlockedUsersSuccess = (users: UserRecord[]) => ({ type: ActionConstants.GET_BLOCKED_USERS, users });
export const getBlockedUsersError = (err: unknown) => ({ type: ActionConstants.GET_BLOCKED_USERS_ERROR, err });

type Action = ReturnType<
  typeof blockUser | typeof unblockUser | typeof getBlockedUsersSuccess | typeof getBlockedUsersError
>;

export function blockUserReducer(state: BlockUserState = { users: [] }, action: Action): BlockUserState {
  switch (action.type) {
    case ActionConstants.BLOCK_USER:
      return action.user ? { users: [...state.users, action.user] } : state;
    case ActionConstants.UNBLOCK_USER: {
      const { user } = action;
      // Matches by id, so the record passed in need not be the stored object, and repeated entries
      // go together.
      return user ? { users: state.users.filter(({ id }) => !isSameId(id, user.id)) } : state;
    }
    case ActionConstants.GET_BLOCKED_USERS:
      // Replaces the list, including users added locally before the response came.
      return { users: action.users };
    default:
      // A failed fetch ends here too: the list stays as it was.
      return state;
  }
}
