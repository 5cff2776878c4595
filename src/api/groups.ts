import { getDiscoverPageFailure, getDiscoverPageSuccess } from '#app/slices/homeGroup.ts';
import { groupBookmarkSuccess, joinGroupSuccess, leaveGroupSuccess } from '#app/slices/subscribedGroups.ts';
import { reduxStore } from '#app/store.ts';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { isSameId } from '#utils/ids.ts';
import { change, effectOn } from './changes.ts';
import { get, isRefused, load, post } from './client.ts';
import type { GroupRecord, Id, OffsetPage, Outcome, WireFlag } from './records.ts';
import { fillPath } from './urls.ts';

export interface InterestRecord {
  id: Id;
  name?: string;
  image?: string;
}

export interface InterestGroupsSection {
  interest_id: Id;
  title?: string;
  /** The preselected groups. */
  groups?: GroupRecord[];
  more_groups?: GroupRecord[];
}

/** The response of the groups' discover page. */
export interface GroupDiscoverRecord {
  /** The user's own groups. */
  subscribed?: GroupRecord[];
  featured?: GroupRecord[];
  hot?: GroupRecord[];
  interestsSections?: { title: string; groups: GroupRecord[]; show_all_link?: string; show_all_title?: string }[];
  popup?: unknown;
}

type Groups = { groups?: GroupRecord[] };

/** The user's own groups, as the service listed them after her latest change. */
let ownGroups: GroupRecord[] | undefined;

/**
 * Keeps the list of the user's own groups that a change has brought. `before` is the list from when its request left:
 * after two changes that overlap, each response may lack the other's group.
 */
function keepOwnGroups(groups: GroupRecord[], before: GroupRecord[] | undefined): GroupRecord[] {
  const missing = ownGroups?.filter((known) => !groups.some(({ id }) => isSameId(id, known.id))) ?? [];
  ownGroups = ownGroups === before ? groups : [...missing, ...groups].filter(({ subscribed }) => subscribed !== false);
  return ownGroups;
}

/** The changes so far that did not bring the user's own groups. */
let unlistedChanges = 0;

async function joinSeveral(request: Promise<Outcome>): Promise<Outcome> {
  const outcome = await request;
  unlistedChanges += 1;
  return outcome;
}

/**
 * Loads a response that lists the user's own groups under this key. A list from a change during the load is newer; a
 * change without one makes the request go out again.
 */
async function getWithOwnGroups<Data extends object>(path: string, key: keyof Data): Promise<Data> {
  const [listed, unlisted] = [ownGroups, unlistedChanges];
  const data = await get<Data>(path);
  if (unlistedChanges !== unlisted) return getWithOwnGroups(path, key);
  return ownGroups === listed ? data : { ...data, [key]: ownGroups };
}

export const getMyGroups = () => getWithOwnGroups<Groups>('/forum/group/my_groups', 'groups');
export const getRecommendedGroups = (recommendType: string | number, offset: number) =>
  get<Groups & OffsetPage & { title?: string }>('/forum/group/recommended', { recommend_type: recommendType, offset });
export const getDefaultGroup = () => get<{ group?: GroupRecord }>('/forum/group/default_video_group');
export const getDefaultRegistryGroup = () => load<{ group_id?: Id }>('/core/group/id/default_br_story');

/** Loads the groups' discover page, and puts the response or the failure into the store. */
export async function getDiscoverPage(): Promise<GroupDiscoverRecord> {
  try {
    const data = await getWithOwnGroups<GroupDiscoverRecord>('/forum/group/discover', 'subscribed');
    reduxStore.dispatch(getDiscoverPageSuccess(data));
    return data;
  } catch (error) {
    reduxStore.dispatch(getDiscoverPageFailure(error));
    throw error;
  }
}

const onGroup = effectOn<GroupRecord>('name');
const withMembership = (subscribed: boolean) => (group: GroupRecord) => ({ ...group, subscribed });

async function subscribe(groupId: Id, subscribed: boolean) {
  const path = subscribed ? fillPath`/forum/group/${groupId}/subscribe` : fillPath`/forum/group/${groupId}/unsubscribe`;
  const before = ownGroups;
  const data = await change(post<Outcome & Groups>(path), onGroup(groupId, withMembership(subscribed)));
  if (!isRefused(data)) {
    J6PubSub.publish(J6PubSubEvents.GROUP_INFO_UPDATED, { id: groupId, subscribed });
    if (data?.groups) {
      const groups = keepOwnGroups(data.groups, before);
      reduxStore.dispatch((subscribed ? joinGroupSuccess : leaveGroupSuccess)(groups));
    }
  }
  return data;
}
export const joinGroup = (groupId: Id) => subscribe(groupId, true);
export const leaveGroup = (groupId: Id) => subscribe(groupId, false);

export async function setGroupBookmark(groupId: Id, bookmarked: WireFlag) {
  const before = ownGroups;
  const data = await change(
    post<Outcome & Groups>(fillPath`/forum/group/${groupId}/bookmark`, { bookmarked }),
    onGroup(groupId, (group) => ({ ...group, bookmarked })),
  );
  if (data?.groups) reduxStore.dispatch(groupBookmarkSuccess(keepOwnGroups(data.groups, before)));
  return data;
}

export const subscribeGroups = (groupIds: Id[], interests: Id[]) =>
  joinSeveral(
    change(
      post<Outcome>('/forum/group/bulk_subscribe', { group_ids: groupIds, interests }),
      onGroup(groupIds, withMembership(true)),
    ),
  );
export const subscribeDefaultGroups = () => joinSeveral(post<Outcome>('/forum/group/subscribe_default_groups'));

export const getInterests = (subFilter?: string, includeSupport?: WireFlag) =>
  get<{ interests?: InterestRecord[]; preselected?: Id[] }>('/forum/user/interests', {
    sub_filter: subFilter,
    include_support: includeSupport,
  });
export const getGroupsByInterest = (interestId: Id) => get<Groups>(fillPath`/forum/groups/${interestId}`);
export const getGroupsByInterests = (interestIds: Id[]) =>
  get<{ sections?: InterestGroupsSection[] }>('/forum/groups_by_interests', { interests_ids: interestIds });

export const markViewedRecommendGroups = (groupIds: Id[], source: string) =>
  post<Outcome>('/forum/recommend_group/view', { viewed_group_ids: groupIds, source });
export const markClickRecommendGroup = (groupId: Id, source: string) =>
  post<Outcome>('/forum/recommend_group/click', { clicked_group_id: groupId, source });
export const dismissRecommendGroup = (groupId: Id) =>
  post<Outcome>('/forum/recommend_group/dismiss', { group_id: groupId });

export const recommendGroupsByKeyword = (keyword: string) =>
  get<Outcome & { searched?: GroupRecord[] }>(fillPath`/forum/groups/search/name/${keyword}`);
