import { getMyGroups } from '#api/groups.ts';
import type { GroupRecord } from '#api/records.ts';
import { getMyGroupSuccess } from '#app/slices/subscribedGroups.ts';
import { reduxStore } from '#app/store.ts';

/** Loads the joined groups, and puts them in the store. */
export async function loadMyGroups(): Promise<GroupRecord[] | undefined> {
  const groups = (await getMyGroups())?.groups;
  if (groups) reduxStore.dispatch(getMyGroupSuccess(groups));
  return groups;
}
