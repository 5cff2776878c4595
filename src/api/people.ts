/*
 * Requests about people: profiles, follower lists, follows, blocks, invitations and the import
 * from Instagram. Profile pages and follower lists also feed the shared user store through
 * `mergeUser` and `mergeUsers`, so their callers get the response and the store is filled as a
 * side effect. Following and blocking hand their request to `change` together with an effect that
 * rewrites the user's record. Following also merges its progress and its result into the store
 * directly.
 */
import { BulkFetcher } from './batching.ts';
import { change, effectOn } from './changes.ts';
import { get, isRefused, load, post, postAsMember } from './client.ts';
import { mergeUser, mergeUsers } from './mergeUsers.ts';
import type {
  GraphFeedResponse,
  GroupRecord,
  Id,
  OffsetPage,
  Outcome,
  TopicRecord,
  UserRecord,
  WireFlag,
} from './records.ts';
import type { UploadImages } from './uploadImages.ts';
import { fillPath } from './urls.ts';

/** A post of an Instagram timeline. It is sent back to the back end unchanged. */
export interface IgPostRecord {
  iid: string;
  display_url?: string;
}

export interface IgInfoRecord {
  username?: string;
  profile_pic_url?: string;
  biography?: string;
  followers?: number;
  is_verified?: boolean;
  timeline?: IgPostRecord[];
}

interface ProfilePage extends OffsetPage {
  user?: UserRecord;
  top_three?: GraphFeedResponse;
  feeds?: GraphFeedResponse;
  br_info?: { uuid: string; title?: string; br_link?: string };
}

interface ImageFeedPage extends OffsetPage {
  user?: UserRecord;
  feeds?: TopicRecord[];
}

/** Loads a page of a profile, and puts its user into the store with `is_following` set. */
async function getProfile<Page extends { user?: UserRecord }>(path: string, offset: number): Promise<Page> {
  const page = await get<Page>(path, { offset });
  // A page without a user is returned as it came and nothing is merged, so callers must still
  // allow for a missing `user`.
  if (!page?.user) return page;
  // The server reports the relation as `followed_by_viewer`, while `is_following` is the client's
  // field. A user with `followed_by_viewer: 1` is stored with `is_following: 1`. The spread makes
  // a copy, so the response object itself is not altered.
  const user = { ...page.user, is_following: page.user.followed_by_viewer };
  mergeUser(user);
  return { ...page, user };
}

/**
 * Unlike the profile requests below, this one does not put the user into the store. The caller has
 * to do that if it is wanted.
 */
export const getSelfUser = () => get<{ user?: UserRecord }>('/forum/user/self');
export const fetchProfileWithFeeds = (userId: Id, offset = 0) =>
  getProfile<ProfilePage>(fillPath`/forum/user/${userId}/new_feeds`, offset);
export const fetchProfileWithFeedsV2 = (userId: Id, offset = 0) =>
  getProfile<ProfilePage>(fillPath`/forum/user/${userId}/new_feeds_v2`, offset);
export const fetchProfileImageFeeds = (userId: Id, offset = 0) =>
  getProfile<ImageFeedPage>(fillPath`/forum/user/${userId}/image_feeds`, offset);

interface GiftingItem {
  type: 'received' | 'sent';
  reply_id?: Id;
  receiver_user_id?: Id;
}
type GiftingFeed = { feed_items?: GiftingItem[] };

/** The items are either in the response's data, or in a `data` record inside it. */
export async function fetchProfileGiftingFeed(userId: Id) {
  const feed = await get<GiftingFeed & { data?: GiftingFeed }>(fillPath`/forum/user/${userId}/gifting_feed`);
  // The inner list wins even when it is empty, because `??` passes over only null and undefined.
  // With an inner `[]` and two outer items the result is `[]`. If neither place has a list, the
  // result is `undefined`.
  return feed.data?.feed_items ?? feed.feed_items;
}

/** Both images are URIs of local files that the user has just picked. */
export function updateProfile({ profile_image, background_image, ...fields }: Partial<UserRecord>) {
  // The two images are taken out of `fields` by the destructuring, so their local URIs are never
  // sent as plain profile values. A missing or empty URI adds no upload, and that image is then
  // left out of the request altogether.
  const images: UploadImages = [];
  if (profile_image) images.push({ profile_image: { uri: profile_image, displaySize: { width: 256, height: 256 } } });
  if (background_image) {
    images.push({ background_image: { uri: background_image, displaySize: { width: 640, height: 960 } } });
  }
  return post<Outcome & { user?: UserRecord }>('/forum/user/update', fields, {}, images);
}

async function getPeople(path: string) {
  const data = await get<{ users?: UserRecord[] }>(path);
  if (data?.users) mergeUsers(data.users);
  return data;
}
export const getFollowers = (userId: Id) => getPeople(fillPath`/forum/user/${userId}/followers`);
export const getFollowing = (userId: Id) => getPeople(fillPath`/forum/user/${userId}/followings`);
export const getUserGroups = (userId: Id) => get<{ result?: GroupRecord[] }>(fillPath`/forum/user/${userId}/groups`);

/**
 * Builds the effects for both following and blocking. It accepts a single id or an array of ids,
 * as the calls below show.
 */
const onUser = effectOn<UserRecord>('first_name');

/**
 * Marks the users as pending in the store during the request, and as followed or not once it is done. A response without
 * a `result` is a refusal.
 */
async function follow(userIds: Id[], path: string, following: boolean, fields?: { target_uids: Id[] }) {
  // Merges partial records that hold just the changed fields and the id. The id is spread in last,
  // so `change` cannot replace it. Within this arrow function `change` is the parameter, not the
  // imported function used further down.
  const mark = (change: Partial<UserRecord>) => mergeUsers(userIds.map((id) => ({ ...change, id })));
  mark({ is_being_followed: true });
  try {
    const request = post<Outcome & { result?: unknown }>(path, fields);
    // The response is normalised before `change` sees it, so that a missing `result` counts as a
    // refusal there too. `{ rc: 0 }` becomes `{ rc: 1 }`, `{ rc: 5 }` keeps its 5, and no data at
    // all gives `{ rc: 1 }`. It has to be `||`, since `??` would let the 0 through as a success.
    const outcome = await change(
      request.then((data) => (data?.result ? data : { ...data, rc: data?.rc || 1 })),
      onUser(userIds, (user) => ({ ...user, is_following: following, followed_by_viewer: following })),
    );
    // After a refusal the follow flags in the store are left alone. On success both fields are
    // written, so that the server's flag and the client's flag agree.
    if (!isRefused(outcome)) mark({ is_following: following, followed_by_viewer: following });
    return outcome;
  } finally {
    // Runs after success, refusal and a thrown error alike, so a failed request does not leave the
    // users pending. The `await` above is what delays it until the request is done. An error still
    // reaches the caller.
    mark({ is_being_followed: false });
  }
}
export const followUser = (userId: Id) => follow([userId], fillPath`/forum/user/${userId}/follow`, true);
export const unfollowUser = (userId: Id) => follow([userId], fillPath`/forum/user/${userId}/unfollow`, false);
/**
 * One request covers the whole list, so its single outcome decides for all the ids: either each is
 * marked as followed or none is.
 */
export const bulkFollowUsers = (userIds: Id[]) =>
  follow(userIds, '/forum/user/bulk_follow', true, { target_uids: userIds });

export const getTopContributors = (limit: number) => get<GraphFeedResponse>('/forum/topic/top_contributors', { limit });
export const getGroupTopContributors = (groupId: Id) =>
  get<GraphFeedResponse>('/forum/group/top_contributors', { group_id: groupId });

export const fetchBlockedUser = () => get<{ result?: UserRecord[] }>('/forum/users/blocked');
/**
 * Takes the flag first and the user second, so `withBlock(true)` is itself the updater that the
 * effect needs. It returns a copy and leaves the given user untouched.
 */
const withBlock = (blocked: boolean) => (user: UserRecord) => ({ ...user, blocked_by_viewer: blocked });
/** `result` 1 means done, here and in `unBlockUser`. */
export const blockUser = (userId: Id) =>
  change(post<{ result?: WireFlag }>(fillPath`/forum/user/${userId}/block`), onUser(userId, withBlock(true)));
export const unBlockUser = (userId: Id) =>
  change(post<{ result?: WireFlag }>(fillPath`/forum/user/${userId}/unblock`), onUser(userId, withBlock(false)));
export const reportUser = (userId: Id, reason = '') =>
  post<Outcome>(fillPath`/forum/user/report/${userId}`, { reason });

export const getInviteFriends = () => get<{ data?: UserRecord[] }>('/forum/user/invite/friends');
export const inviteFriends = (users: Id[], groupId: Id) =>
  post<Outcome>('/forum/group/invite', { users, group_id: groupId });

/**
 * A single fetcher is shared by all callers of `getUsersByIds`. The callback receives a list of
 * ids and returns the users found, or `undefined` when the response has no `data`.
 */
const userFetcher = new BulkFetcher(async (ids) => {
  const { data } = await load<{ data?: { users?: UserRecord[] } }>('/forum/user/get_user_profiles_by_uids', {
    target_uids: ids,
  });
  return data?.users;
});
/** Resolves to the users in the order of the ids; unknown ids give `undefined`. */
export const getUsersByIds = (ids: Id[]) => userFetcher.fetch(ids);

/**
 * The type admits `undefined`, so callers must handle a name for which no profile comes back.
 */
export const fetchInstagramInfo = (username: string) => get<IgInfoRecord | undefined>('/instagram_info', { username });
export const fetchInstagramBindging = () => get<{ data?: { name?: string } }>('/forum/user/instagram_username');
export const bindInstagramUsername = (username: string) =>
  post<{ data?: { success?: WireFlag } }>('/forum/user/bind_instagram_username', { username });
export const unbindInstagramUsername = () => post<Outcome>('/forum/user/unbind_instagram_username');
export const updateProfileFromIg = (profileImage?: string, bio?: string, followers?: number) =>
  post<Outcome>('/forum/user/update_from_ig', { profile_image: profileImage, bio, followers });
/** `posts` holds the chosen posts by the id of their target group. */
export const createTopicsFromIg = (posts: Record<string, IgPostRecord[]>) =>
  postAsMember<Outcome>('Guest users cannot create topics', '/forum/user/create_topics_from_ig', { data: posts });
export const igCampaignVerifyUsername = (userName: string) =>
  get<{ data?: { image_url?: string } }>('/forum/user/ig_campaign_verify_username', { user_name: userName });
