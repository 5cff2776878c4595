/*
 * Builds the community's route table: an entry ties a URL path to a page name and a component, and
 * may turn URL parameters into that component's props. Most entries are written out here, while
 * the profile, topic and global search routes are brought in from their own modules. Order is part
 * of the behaviour, so a new fixed path must stand before any pattern with a parameter that would
 * match it too. Each component sits in a function, which puts off reading the import until that
 * function is called.
 */
import { CommunityPageNames, CommunityRecommendedGroupTypes } from '#app/CommunityPageNames.ts';
import { pageRoute } from '#app/pageRoute.ts';
import type { RouteRecord } from '#app/routes.ts';
import { J6ImageViewer } from '#components/j6/J6ImageViewer.tsx';
import { globalSearchRoute } from '#scenes/sceneRoutes.ts';
import { ArticleChapterDetailPage } from './article/ArticleChapterDetailPage.tsx';
import { ReplyDetail } from './comment/ReplyDetail.tsx';
import { GroupContributorsList } from './components/feed/GroupContributorsList.tsx';
import { CreatePhoto } from './compose/CreatePhoto.tsx';
import { CreateReplyNewPageClass } from './compose/CreateReplyNewPageClass.tsx';
import { CreateTopicNewPageClass } from './compose/CreateTopicNewPageClass.tsx';
import { GroupSelectorPage } from './compose/GroupSelectorPage.tsx';
import { GroupInvite } from './group/GroupInvite.tsx';
import { GroupPage } from './group/GroupPage.tsx';
import { HomeGroups } from './group/HomeGroups.tsx';
import { MyGroups } from './group/MyGroups.tsx';
import { CommunityHome } from './home/CommunityHome.tsx';
import { BatchPostMedia } from './instagram/BatchPostMedia.tsx';
import { ConnectSocialMedia } from './instagram/ConnectSocialMedia.tsx';
import { GroupByInterest } from './onboarding/GroupByInterest.tsx';
import { GroupsByInterest } from './onboarding/GroupsByInterest.tsx';
import { Interests } from './onboarding/Interests.tsx';
import { Onboarding } from './onboarding/Onboarding.tsx';
import { OnboardingFollow } from './onboarding/OnboardingFollow.tsx';
import { PhotoPicker } from './pickers/PhotoPicker.tsx';
import { SearchGif } from './pickers/SearchGif.tsx';
import { TopicTagSelector } from './pickers/TopicTagSelector.tsx';
import { VideoPreview } from './pickers/VideoPreview.tsx';
import { EditProfile } from './profile/edit/EditProfile.tsx';
import { profileRoutes } from './profile/profileRoutes.ts';
import { Search } from './search/Search.tsx';
import { BlockedUsers } from './settings/BlockedUsers.tsx';
import { Bookmarks } from './settings/Bookmarks.tsx';
import { Settings } from './settings/Settings.tsx';
import { topicRoutes } from './topic/topicRoutes.ts';

/**
 * Makes the entries for group lists that share one component and one page name and differ only in
 * `type`. The `props` function takes no parameters, so nothing in the URL can change the type:
 * `/community/hot_groups` gives `HomeGroups` the `hot` type whatever query follows it.
 */
const recommendedGroupsRoute = (path: string, type: number) =>
  pageRoute({ path, pageName: CommunityPageNames.RecommendedGroups, page: () => HomeGroups, props: () => ({ type }) });

/** The community's pages. The first pattern that matches wins: fixed paths come before those with parameters. */
export const communityRoutes: RouteRecord[] = [
  pageRoute({ path: '/community', pageName: CommunityPageNames.CommunityHome, page: () => CommunityHome }),
  ...profileRoutes,
  pageRoute({
    path: '/community/topic/create',
    pageName: CommunityPageNames.CreateTopic,
    // The three create paths stand before `topicRoutes`, so a pattern there with a parameter in
    // this place can't take the word `create` for its value.
    page: () => CreateTopicNewPageClass,
    keepsWriting: true,
    launchOnly: ['group', 'topic'],
  }),
  pageRoute({
    path: '/community/topic/create_poll',
    pageName: CommunityPageNames.CreateTopic,
    page: () => CreateTopicNewPageClass,
    keepsWriting: true,
    // This fixed prop is all that tells the poll page from the plain one above: both use the same
    // component and are known by the same page name. Code that looks at the page name alone can't
    // tell them apart.
    props: () => ({ isPoll: true }),
    launchOnly: ['group', 'topic'],
  }),
  pageRoute({
    path: '/community/topic/create_photo',
    pageName: CommunityPageNames.CreatePhoto,
    // Unlike the poll page, this one has a component and a page name of its own.
    page: () => CreatePhoto,
    keepsWriting: true,
    launchOnly: ['group', 'topic', 'image', 'tags', 'videoPath'],
  }),
  pageRoute({
    path: '/community/reply/create',
    pageName: CommunityPageNames.CreateReply,
    // The path holds no id, so the topic to answer has to come from whoever opens the page, as
    // `topic`.
    page: () => CreateReplyNewPageClass,
    keepsWriting: true,
    launchOnly: ['topic', 'title'],
  }),
  ...topicRoutes,
  pageRoute({
    path: '/community/article/chapter/:chapter_id',
    pageName: CommunityPageNames.ArticleChapterDetailPage,
    page: () => ArticleChapterDetailPage,
    // `page_source` is not part of the path, so it may be missing and then becomes an empty
    // string. `/community/article/chapter/12` alone gives a `chapterId` of 12 and an empty
    // `pageSource`. `chapter_id` needs no default, as the pattern can't match without it.
    props: ({ chapter_id, page_source = '' }) => ({ chapterId: chapter_id, pageSource: page_source }),
  }),
  pageRoute({
    path: '/community/comment/:reply_id',
    pageName: CommunityPageNames.ReplyDetail,
    page: () => ReplyDetail,
    keepsWriting: true,
    // Opened by its path alone, the page knows nothing but the reply id: the topic id and the
    // comment's text arrive with its first fetch.
    props: ({ reply_id }) => ({ replyId: reply_id }),
    launchOnly: ['logCtx'],
  }),
  pageRoute({
    path: '/community/group/:group_id',
    pageName: CommunityPageNames.GroupPage,
    // The longer group paths follow this one, so its pattern has to be matched against the whole
    // path. Matched as a mere prefix it would win for `/community/group/5/invite` too, and the
    // invite page could not be reached.
    page: () => GroupPage,
    // URL parameters are written with underscores and component props in camel case, so each entry
    // with a parameter renames it here. A prop renamed in the component must be renamed in its
    // entry as well.
    props: ({ group_id }) => ({ groupId: group_id }),
    launchOnly: ['group', 'logCtx'],
  }),
  pageRoute({
    path: '/community/group/:group_id/invite',
    pageName: CommunityPageNames.GroupInvite,
    page: () => GroupInvite,
    props: ({ group_id }) => ({ groupId: group_id }),
  }),
  pageRoute({
    path: '/community/group/:group_id/top_contributors',
    pageName: CommunityPageNames.GroupContributorsList,
    page: () => GroupContributorsList,
    // Only the group id can come from the URL. A header renderer and a scroll handler are
    // functions, which a URL can't carry, so they are named apart below.
    props: ({ group_id }) => ({ groupId: group_id }),
    launchOnly: ['renderHeader', 'onScroll', 'scrollY'],
  }),
  pageRoute({
    path: '/community/photo_viewer',
    pageName: CommunityPageNames.J6ImageViewer,
    // `imgList` stands in both lists below and `onDeleteImage` only in the first: the pictures are
    // required, the delete handler is not.
    page: () => J6ImageViewer,
    launchOnly: ['imgList', 'onDeleteImage'],
    needs: ['imgList'],
  }),
  pageRoute({
    path: '/community/search',
    pageName: CommunityPageNames.Search,
    // A separate entry from `globalSearchRoute`, which closes the table.
    page: () => Search,
    keepsWriting: true,
  }),
  pageRoute({ path: '/community/edit_profile', pageName: CommunityPageNames.EditProfile, page: () => EditProfile }),
  pageRoute({ path: '/profile/edit', pageName: CommunityPageNames.EditProfile, page: () => EditProfile }),
  recommendedGroupsRoute('/community/featured_groups', CommunityRecommendedGroupTypes.featured),
  recommendedGroupsRoute('/community/popular_groups', CommunityRecommendedGroupTypes.popular),
  recommendedGroupsRoute('/community/hot_groups', CommunityRecommendedGroupTypes.hot),
  recommendedGroupsRoute('/community/recommend_groups', CommunityRecommendedGroupTypes.recommend),
  pageRoute({ path: '/community/my_groups', pageName: CommunityPageNames.MyGroups, page: () => MyGroups }),
  pageRoute({ path: '/community/settings', pageName: CommunityPageNames.Settings, page: () => Settings }),
  pageRoute({
    path: '/community/image_picker',
    pageName: CommunityPageNames.PhotoPicker,
    page: () => PhotoPicker,
    launchOnly: ['callback', 'selected', 'selectedMarker', 'maximum', 'imagesPerRow'],
  }),
  pageRoute({
    path: '/community/interests',
    pageName: CommunityPageNames.Interests,
    // This path and `/community/interest/:interest_id` differ in a fixed segment, `interests`
    // against `interest`, so neither can match the other's URLs and their order is free.
    page: () => Interests,
    launchOnly: ['onNext', 'onBackPressed'],
  }),
  pageRoute({
    path: '/community/interest/:interest_id',
    pageName: CommunityPageNames.GroupByInterest,
    page: () => GroupByInterest,
    // The id in the path is enough to name the interest; the `interest` listed below can come
    // along with it but is not marked as needed.
    props: ({ interest_id }) => ({ interestId: interest_id }),
    launchOnly: ['interest'],
  }),
  pageRoute({
    path: '/community/groups_by_interests',
    pageName: CommunityPageNames.GroupsByInterest,
    // With no id in the path, the page has only the list it is handed to say which groups to show.
    // That is why `interests` is also under `needs`, unlike the single interest above.
    page: () => GroupsByInterest,
    launchOnly: ['interests', 'onNext', 'onBackPressed'],
    needs: ['interests'],
  }),
  pageRoute({ path: '/community/onboarding', pageName: CommunityPageNames.Onboarding, page: () => Onboarding }),
  pageRoute({
    path: '/community/onboarding_follow',
    pageName: CommunityPageNames.OnboardingFollow,
    page: () => OnboardingFollow,
    launchOnly: ['onNext', 'onBackPressed'],
  }),
  pageRoute({
    path: '/community/search_gif',
    pageName: CommunityPageNames.SearchGif,
    page: () => SearchGif,
    launchOnly: ['callback'],
  }),
  pageRoute({
    path: '/community/group_selector',
    pageName: CommunityPageNames.GroupSelector,
    // The path says nothing about who asked for a group, so the opener passes `onGroupSelected`
    // along.
    page: () => GroupSelectorPage,
    launchOnly: ['onGroupSelected'],
  }),
  pageRoute({
    path: '/community/blocked_users',
    pageName: CommunityPageNames.BlockedUsers,
    // The users and both handlers come from the opener, none of them from the URL.
    page: () => BlockedUsers,
    launchOnly: ['users', 'blockUser', 'unblockUser'],
  }),
  pageRoute({ path: '/community/bookmarks', pageName: CommunityPageNames.Bookmarks, page: () => Bookmarks }),
  pageRoute({
    path: '/community/topic_tag_selector',
    pageName: CommunityPageNames.TopicTagSelector,
    page: () => TopicTagSelector,
    launchOnly: ['selected', 'onTagSelectDone'],
  }),
  pageRoute({
    path: '/community/video_preview',
    pageName: CommunityPageNames.VideoPreview,
    page: () => VideoPreview,
    launchOnly: ['source'],
  }),
  pageRoute({
    path: '/community/connect_social_media',
    pageName: CommunityPageNames.ConnectSocialMedia,
    page: () => ConnectSocialMedia,
  }),
  pageRoute({
    path: '/community/batch_import_media',
    pageName: CommunityPageNames.BatchPostMedia,
    page: () => BatchPostMedia,
  }),
  globalSearchRoute,
];
