import type { GroupRecord, Id } from '#api/records.ts';
import type { LaunchProps, VideoTag } from '#native-modules/host.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { appendRouteUrlParams, type UrlParams } from '#utils/url.ts';
import { pageUrl } from './pageUrl.ts';

export const communityPages = {
  openTopicWithProps: (topicId: Id, pageSource?: string, props?: LaunchProps) =>
    NativeNavigator.showURL(pageUrl`/community/topic/${topicId}?page_source=${pageSource}`, props),
  openTopicById: (topicId: Id, props?: LaunchProps, query?: UrlParams) =>
    NativeNavigator.showURL(appendRouteUrlParams(pageUrl`/community/topic/${topicId}`, query), props),
  openProfile: (userId: Id, pageSource?: string, props?: LaunchProps) =>
    NativeNavigator.showURL(pageUrl`/community/user/${userId}?page_source=${pageSource}`, props),
  openGroup: (groupId: Id, props?: LaunchProps) =>
    NativeNavigator.presentURL(pageUrl`/community/group/${groupId}`, props),
  openInterest: (interestId: Id, props?: LaunchProps) =>
    NativeNavigator.showURL(pageUrl`/community/interest/${interestId}`, props),
  openRecommendGroupsList: (props?: LaunchProps) => NativeNavigator.showURL('/community/recommend_groups', props),
  /** Opens the group's page. */
  openGroupContributors: (groupId: Id, props?: LaunchProps) =>
    NativeNavigator.openURL(pageUrl`/community/group/${groupId}`, props),
  openArticleChapterDetailPage: (chapterId: Id, pageSource?: string) =>
    NativeNavigator.showURL(pageUrl`/community/article/chapter/${chapterId}`, { pageSource }),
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
  openMyGroups: (props?: LaunchProps) => NativeNavigator.pushURL('/community/my_groups', props),
  openBlackUsers: (props?: LaunchProps) => NativeNavigator.safePresentURL('/community/blocked_users', props),
  openFollowers: (userId: Id, props?: LaunchProps) =>
    NativeNavigator.pushURL(pageUrl`/community/user/${userId}/followers`, props),
  openFollowing: (userId: Id, props?: LaunchProps) =>
    NativeNavigator.pushURL(pageUrl`/community/user/${userId}/following`, props),
  batchImportMedia: (props?: LaunchProps) => NativeNavigator.pushURL('/community/batch_import_media', props),
  openPhotoViewer: (props?: LaunchProps) => NativeNavigator.safePresentURL('/community/photo_viewer', props),
  openOnboardingFollow: (props?: LaunchProps) => NativeNavigator.pushURL('/community/onboarding_follow', props),
  openTagSelector: (props?: LaunchProps) => NativeNavigator.pushURL('/community/topic_tag_selector', props),
  openDebugPage: () => NativeNavigator.showURL('/community/__debug__'),
  openComment: (replyId: Id, props?: LaunchProps) =>
    NativeNavigator.showURL(pageUrl`/community/comment/${replyId}`, props),
  openCommunityDebug: () => NativeNavigator.showURL('/community/debug'),
  openCommunitySetting: () => NativeNavigator.showURL('/community/settings'),
  openGroupsByInterests: (props?: LaunchProps) => NativeNavigator.pushURL('/community/groups_by_interests', props),
  communityOnboarding: (props?: LaunchProps) => NativeNavigator.safePresentURL('/community/onboarding', props),
  videoPreview: (props?: LaunchProps) => NativeNavigator.safePresentURL('/community/video_preview', props),
  connectSocialMedia: (props?: LaunchProps) => NativeNavigator.safePresentURL('/community/connect_social_media', props),
  openGlobalSearchPage: (pageSource?: string, tabs?: unknown) =>
    NativeNavigator.safePresentURL(pageUrl`/community/global-search?page_source=${pageSource}`, { pageSource, tabs }),
};
