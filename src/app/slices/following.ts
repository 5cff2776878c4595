/*
 * Keeps the followed users as a list of ids without repeats, leaving the comparison and copying to
 * the id list helpers.
 */
import type { Id } from '#api/records.ts';
import { ActionConstants } from '#app/ActionConstants.ts';
import type { StoreState } from '#app/store.ts';
import { withIds, withoutIds } from './idLists.ts';

export const addFollowingUserIDs = (userIds: Id[]) => ({ type: ActionConstants.ADD_FOLLOWING_USER_IDS, userIds });
export const removeFollowingUserIDs = (userIds: Id[]) => ({ type: ActionConstants.REMOVE_FOLLOWING_USER_IDS, userIds });
/**
 * Replaces the whole list, whereas the add and remove actions change just the ids they name.
 */
export const updateFollowingUserIDs = (userIds: Id[]) => ({ type: ActionConstants.UPDATE_FOLLOWING_USER_IDS, userIds });

/** The users that the current user follows, in the order in which they were added. */
export function followingReducer(
  state: Id[] = [],
  action: ReturnType<typeof addFollowingUserIDs | typeof removeFollowingUserIDs | typeof updateFollowingUserIDs>,
): Id[] {
  switch (action.type) {
    case ActionConstants.ADD_FOLLOWING_USER_IDS:
      // Ids already present keep their place; if nothing is new, the same array comes back and
      // subscribers don't render again.
      return withIds(state, action.userIds);
    case ActionConstants.REMOVE_FOLLOWING_USER_IDS:
      return withoutIds(state, action.userIds);
    case ActionConstants.UPDATE_FOLLOWING_USER_IDS:
      // Starting from an empty list removes repeats within the response: [3, '3', 5] becomes [3,
      // 5].
      return withIds([], action.userIds);
    default:
      return state;
  }
}

export const selectFollowingUserIDs = (state: StoreState) => state.following;
