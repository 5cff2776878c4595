/*
 * Keeps a short list of visited groups without repeats.
 */
import type { GroupRecord } from '#api/records.ts';
import { ActionConstants } from '#app/ActionConstants.ts';
import { isSameId } from '#utils/ids.ts';

const MAX_GROUPS = 5;

export const visitGroup = (group: GroupRecord) => ({ type: ActionConstants.VISIT_GROUP, group });

/** The latest visit comes first. */
export function recentlyVisitedGroupsReducer(
  state: GroupRecord[] = [],
  action: ReturnType<typeof visitGroup>,
): GroupRecord[] {
  if (action.type !== ActionConstants.VISIT_GROUP) return state;
  const { group } = action;
  // With ids 1 to 5 stored, visiting 3 gives 3, 1, 2, 4, 5; visiting 6 gives 6, 1, 2, 3, 4.
  return [group, ...state.filter(({ id }) => !isSameId(id, group.id))].slice(0, MAX_GROUPS);
}
