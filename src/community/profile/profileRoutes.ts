/*
 * Maps the profile page and its three lists of groups, followers and followed users to their
 * components. All four paths name the user by the same parameter, which targetUser turns into the
 * prop that the pages expect.
 */
import { CommunityPageNames } from '#app/CommunityPageNames.ts';
import { pageRoute } from '#app/pageRoute.ts';
import type { RouteParams, RouteRecord } from '#app/routes.ts';
import { FollowersPage, FollowingPage } from './lists/followPages.tsx';
import { UserGroups } from './lists/UserGroups.tsx';
import { UserProfile } from './UserProfile.tsx';

/**
 * The path parameter must keep this name, or the pages get no id. For
 * "/community/user/102/followers" the result is a targetUserId of "102", a string.
 */
const targetUser = ({ target_user_id }: RouteParams) => ({ targetUserId: target_user_id });

export const profileRoutes: RouteRecord[] = [
  pageRoute({
    path: '/community/user/:target_user_id',
    pageName: CommunityPageNames.UserProfile,
    page: () => UserProfile,
    // The profile alone also takes a page source from the parameters; without one it gets an empty
    // string, never undefined.
    props: (params) => ({ ...targetUser(params), pageSource: params.page_source ?? '' }),
    launchOnly: ['logCtx'],
  }),
  pageRoute({
    path: '/community/user/:target_user_id/groups',
    pageName: CommunityPageNames.UserGroups,
    page: () => UserGroups,
    props: targetUser,
  }),
  pageRoute({
    path: '/community/user/:target_user_id/followers',
    pageName: CommunityPageNames.Followers,
    page: () => FollowersPage,
    props: targetUser,
  }),
  pageRoute({
    path: '/community/user/:target_user_id/following',
    pageName: CommunityPageNames.Following,
    page: () => FollowingPage,
    props: targetUser,
  }),
];
