/*
 * Keeps the joined groups as one list, which is replaced as a whole and not edited group by group.
 * Hence the four group actions must carry the complete list, even after joining or leaving a
 * single group. A discover page replaces it too, if it brings joined groups.
 */
import type { GroupRecord } from '#api/records.ts';
import { ActionConstants } from '#app/ActionConstants.ts';
import { listOf } from '#utils/collections.ts';
import type { getDiscoverPageSuccess } from './homeGroup.ts';

export const groupBookmarkSuccess = (groups: GroupRecord[]) => ({
  type: ActionConstants.GROUP_BOOKMARK_SUCCESS,
  groups,
});
export const joinGroupSuccess = (groups: GroupRecord[]) => ({ type: ActionConstants.JOIN_GROUP_SUCCESS, groups });
export const leaveGroupSuccess = (groups: GroupRecord[]) => ({ type: ActionConstants.LEAVE_GROUP_SUCCESS, groups });
export const getMyGroupSuccess = (groups: GroupRecord[]) => ({ type: ActionConstants.GET_MY_GROUP_SUCCESS, groups });

type Action = ReturnType<
  | typeof groupBookmarkSuccess
  | typeof joinGroupSuccess
  | typeof leaveGroupSuccess
  | typeof getMyGroupSuccess
  | typeof getDiscoverPageSuccess
>;

export function subscribedGroupsReducer(state: GroupRecord[] = [], action: Action): GroupRecord[] {
  switch (action.type) {
    case ActionConstants.GROUP_BOOKMARK_SUCCESS:
    case ActionConstants.JOIN_GROUP_SUCCESS:
    case ActionConstants.LEAVE_GROUP_SUCCESS:
    case ActionConstants.GET_MY_GROUP_SUCCESS:
      return listOf(action.groups);
    case ActionConstants.GET_DISCOVER_PAGE_SUCCESS:
      // An empty array is truthy and so empties the list; a page without `subscribed` returns the
      // same state object.
      return action.data?.subscribed ? listOf(action.data.subscribed) : state;
    default:
      return state;
  }
}
