import { CommunityPageNames } from '#app/CommunityPageNames.ts';
import { pageRoute } from '#app/pageRoute.ts';
import type { RouteRecord } from '#app/routes.ts';
import { J6ImageViewer } from '#components/j6/J6ImageViewer.tsx';
import { globalSearchRoute } from '#scenes/sceneRoutes.ts';
import { ArticleChapterDetailPage } from './article/ArticleChapterDetailPage.tsx';
import { GroupContributorsList } from './components/feed/GroupContributorsList.tsx';
import { CommunityHome } from './home/CommunityHome.tsx';
import { Search } from './search/Search.tsx';
import { topicRoutes } from './topic/topicRoutes.ts';

/** The community's pages. The first pattern that matches wins: fixed paths stand before those with parameters. */
export const communityRoutes: RouteRecord[] = [
  pageRoute({ path: '/community', pageName: CommunityPageNames.CommunityHome, page: () => CommunityHome }),
  ...topicRoutes,
  pageRoute({
    path: '/community/article/chapter/:chapter_id',
    pageName: CommunityPageNames.ArticleChapterDetailPage,
    page: () => ArticleChapterDetailPage,
    props: ({ chapter_id, page_source = '' }) => ({ chapterId: chapter_id, pageSource: page_source }),
  }),
  pageRoute({
    path: '/community/group/:group_id/top_contributors',
    pageName: CommunityPageNames.GroupContributorsList,
    page: () => GroupContributorsList,
    props: ({ group_id }) => ({ groupId: group_id }),
    launchOnly: ['renderHeader', 'onScroll', 'scrollY'],
  }),
  pageRoute({
    path: '/community/photo_viewer',
    pageName: CommunityPageNames.J6ImageViewer,
    page: () => J6ImageViewer,
    launchOnly: ['imgList', 'onDeleteImage'],
    needs: ['imgList'],
  }),
  pageRoute({ path: '/community/search', pageName: CommunityPageNames.Search, page: () => Search }),
  globalSearchRoute,
];
