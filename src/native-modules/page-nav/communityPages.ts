/*
 * Maps each community page to a function that builds its URL and hands it to `NativeNavigator`
 * together with the props. Ids go into the path through `pageUrl`, which encodes them, while
 * objects and functions travel as props. The navigator method chosen decides how the page appears:
 * shown, pushed, presented, or presented safely, which means `presentURL` on iOS and `showURL` on
 * Android. The pages are imported as types only, so their props are checked here without loading
 * their code.
 */
import type { GroupRecord, Id } from '#api/records.ts';
import type { ReplyDetail } from '#community/comment/ReplyDetail.tsx';
import type { GroupPage } from '#community/group/GroupPage.tsx';
import type { HomeGroups } from '#community/group/HomeGroups.tsx';
import type { MyGroups } from '#community/group/MyGroups.tsx';
import type { BatchPostMedia } from '#community/instagram/BatchPostMedia.tsx';
import type { ConnectSocialMedia } from '#community/instagram/ConnectSocialMedia.tsx';
import type { GroupByInterest } from '#community/onboarding/GroupByInterest.tsx';
import type { GroupsByInterest } from '#community/onboarding/GroupsByInterest.tsx';
import type { Interests } from '#community/onboarding/Interests.tsx';
import type { OnboardingFollow } from '#community/onboarding/OnboardingFollow.tsx';
import type { TopicTagSelector } from '#community/pickers/TopicTagSelector.tsx';
import type { VideoPreview } from '#community/pickers/VideoPreview.tsx';
import type { FollowersPage, FollowingPage } from '#community/profile/lists/followPages.tsx';
import type { UserProfile } from '#community/profile/UserProfile.tsx';
import type { BlockedUsers } from '#community/settings/BlockedUsers.tsx';
import type { TopicDetail } from '#community/topic/TopicDetail.tsx';
import type { J6ImageViewer } from '#components/j6/J6ImageViewer.tsx';
import type { VideoTag } from '#native-modules/host.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { appendRouteUrlParams, type UrlParams } from '#utils/url.ts';
import type { PropsOf } from './PropsOf.ts';
import { pageUrl } from './pageUrl.ts';

/**
 * `PageNav` spreads this object into its own, while `VideoPicker` imports it directly. `PageNav`
 * itself imports `VideoPicker`, so going through `PageNav` there would make a cycle. The members
 * are arrow functions without `this` and work from either place.
 */
export const communityPages = {
  // The source travels in the query here, not as a prop. Use `openTopicById` for other query
  // parameters.
  openTopicWithProps: (topicId: Id, pageSource?: string, props?: PropsOf<typeof TopicDetail>) =>
    NativeNavigator.showURL(pageUrl`/community/topic/${topicId}?page_source=${pageSource}`, props),
  // Undefined query values are left out: topic 5 with `reply_id` 5 and an undefined `x` gives
  // `/community/topic/5?reply_id=5`.
  openTopicById: (topicId: Id, props?: PropsOf<typeof TopicDetail>, query?: UrlParams) =>
    NativeNavigator.showURL(appendRouteUrlParams(pageUrl`/community/topic/${topicId}`, query), props),
  // Encoding keeps odd values from changing the URL's structure: the id '5?x' becomes `5%3Fx`, and
  // the source 'a&b=c#d%' becomes `a%26b=c%23d%25`.
  openProfile: (userId: Id, pageSource?: string, props?: PropsOf<typeof UserProfile>) =>
    NativeNavigator.showURL(pageUrl`/community/user/${userId}?page_source=${pageSource}`, props),
  // Calls `presentURL` directly, so unlike the safe variant it presents on Android too.
  openGroup: (groupId: Id, props?: PropsOf<typeof GroupPage>) =>
    NativeNavigator.presentURL(pageUrl`/community/group/${groupId}`, props),
  openInterest: (interestId: Id, props?: PropsOf<typeof GroupByInterest>) =>
    NativeNavigator.showURL(pageUrl`/community/interest/${interestId}`, props),
  openRecommendGroupsList: (props?: PropsOf<typeof HomeGroups>) =>
    NativeNavigator.showURL('/community/recommend_groups', props),
  /** Opens the group's page. */
  openGroupContributors: (groupId: Id, props?: PropsOf<typeof GroupPage>) =>
    NativeNavigator.openURL(pageUrl`/community/group/${groupId}`, props),
  // Here the source is a prop and does not appear in the URL.
  openArticleChapterDetailPage: (chapterId: Id, pageSource?: string) =>
    NativeNavigator.showURL(pageUrl`/community/article/chapter/${chapterId}`, { pageSource }),
  // Opens the same page as `createPhoto`, with the cover as its image and the video's path beside
  // it. `PageNav.createVideoTopic` calls this with what the picker returned. The group has no
  // default, so it may reach the page as undefined.
  createVideoTopicComposer: (
    group?: Partial<GroupRecord>,
    tags: VideoTag[] = [],
    videoPath?: string,
    coverImageUri?: string,
    pageSource?: string,
  ) =>
    NativeNavigator.safePresentURL('/community/topic/create_photo', {
      group,
      tags,
      image: { uri: coverImageUri },
      pageSource,
      videoPath,
    }),
  // The defaults replace only undefined, so a null group would be passed on as it is.
  // `createTopic(undefined, 'home')` sends an empty group, the source 'home' and false for both
  // registry flags.
  createTopic: (
    group: Partial<GroupRecord> = {},
    pageSource?: string,
    forRegistryGroup = false,
    shareRegistry = false,
  ) =>
    NativeNavigator.safePresentURL('/community/topic/create', { group, forRegistryGroup, pageSource, shareRegistry }),
  createPhoto: (image?: object, group: Partial<GroupRecord> = {}, pageSource = '') =>
    NativeNavigator.safePresentURL('/community/topic/create_photo', { image, group, pageSource }),
  createPoll: (group: Partial<GroupRecord> = {}, pageSource = '') =>
    NativeNavigator.safePresentURL('/community/topic/create_poll', { group, pageSource }),
  openMyGroups: (props?: PropsOf<typeof MyGroups>) => NativeNavigator.pushURL('/community/my_groups', props),
  openBlackUsers: (props?: PropsOf<typeof BlockedUsers>) =>
    NativeNavigator.safePresentURL('/community/blocked_users', props),
  // Pushed on both phones; for user 5 the URL is `/community/user/5/followers`.
  openFollowers: (userId: Id, props?: PropsOf<typeof FollowersPage>) =>
    NativeNavigator.pushURL(pageUrl`/community/user/${userId}/followers`, props),
  openFollowing: (userId: Id, props?: PropsOf<typeof FollowingPage>) =>
    NativeNavigator.pushURL(pageUrl`/community/user/${userId}/following`, props),
  batchImportMedia: (props?: PropsOf<typeof BatchPostMedia>) =>
    NativeNavigator.pushURL('/community/batch_import_media', props),
  openPhotoViewer: (props?: PropsOf<typeof J6ImageViewer>) =>
    NativeNavigator.safePresentURL('/community/photo_viewer', props),
  openOnboardingFollow: (props?: PropsOf<typeof OnboardingFollow>) =>
    NativeNavigator.pushURL('/community/onboarding_follow', props),
  // `VideoPicker.selectTags` falls back to this page when the host has no tag picker, and gets the
  // chosen tags through the `onTagSelectDone` prop.
  openTagSelector: (props?: PropsOf<typeof TopicTagSelector>) =>
    NativeNavigator.pushURL('/community/topic_tag_selector', props),
  openDebugPage: () => NativeNavigator.showURL('/community/__debug__'),
  // Takes the id of the reply alone. To show a topic at one of its comments, use
  // `PageNav.openTopic` with a reply id.
  openComment: (replyId: Id, props?: PropsOf<typeof ReplyDetail>) =>
    NativeNavigator.showURL(pageUrl`/community/comment/${replyId}`, props),
  // This URL differs from that of `openDebugPage`, so the two are not interchangeable.
  openCommunityDebug: () => NativeNavigator.showURL('/community/debug'),
  openCommunitySetting: () => NativeNavigator.showURL('/community/settings'),
  openGroupsByInterests: (props?: PropsOf<typeof GroupsByInterest>) =>
    NativeNavigator.pushURL('/community/groups_by_interests', props),
  /** The props are those of its first step. */
  communityOnboarding: (props?: PropsOf<typeof Interests>) =>
    NativeNavigator.safePresentURL('/community/onboarding', props),
  videoPreview: (props?: PropsOf<typeof VideoPreview>) =>
    NativeNavigator.safePresentURL('/community/video_preview', props),
  connectSocialMedia: (props?: PropsOf<typeof ConnectSocialMedia>) =>
    NativeNavigator.safePresentURL('/community/connect_social_media', props),
  // The source is sent twice, in the query and as a prop, so a change to one must be made to the
  // other. The tabs go only as a prop.
  openGlobalSearchPage: (pageSource?: string, tabs?: unknown) =>
    NativeNavigator.safePresentURL(pageUrl`/community/global-search?page_source=${pageSource}`, { pageSource, tabs }),
};
