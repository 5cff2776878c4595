/*
 * Follows a group search from its start to its result or error, and can be cleared back to the
 * initial state.
 */
import type { GroupRecord } from '#api/records.ts';
import { ActionConstants } from '#app/ActionConstants.ts';

export interface SearchedGroupsState {
  isFetching: boolean;
  groups: GroupRecord[];
  /** The error of the last search, if it failed. */
  error: unknown;
}

/**
 * An empty string means that there is no error.
 */
const initialState: SearchedGroupsState = { isFetching: false, groups: [], error: '' };

export const searchingGroup = () => ({ type: ActionConstants.SEARCHING_GROUP });
export const searchGroupSuccess = (groups: GroupRecord[]) => ({ type: ActionConstants.SEARCH_GROUP_SUCCESS, groups });
export const searchGroupFailure = (error: unknown) => ({ type: ActionConstants.SEARCH_GROUP_FAILURE, error });
export const clearSearchedGroups = () => ({ type: ActionConstants.CLEAR_SRARCHED_GROUPS });

type Action = ReturnType<
  typeof searchingGroup | typeof searchGroupSuccess | typeof searchGroupFailure | typeof clearSearchedGroups
>;

export function searchedGroupsReducer(state = initialState, action: Action): SearchedGroupsState {
  switch (action.type) {
    case ActionConstants.SEARCHING_GROUP:
      // The groups of the previous search stay until the new one succeeds, but its error goes at
      // once.
      return { ...state, isFetching: true, error: '' };
    case ActionConstants.SEARCH_GROUP_SUCCESS:
      // Sets all fields, so nothing of the previous search remains.
      return { isFetching: false, groups: action.groups, error: '' };
    case ActionConstants.SEARCH_GROUP_FAILURE:
      // Leaves the last found groups beside the error; a reader must check `error` to know that
      // they are from an earlier search.
      return { ...state, isFetching: false, error: action.error };
    case ActionConstants.CLEAR_SRARCHED_GROUPS:
      return initialState;
    default:
      return state;
  }
}
