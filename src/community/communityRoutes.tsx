/*
 * Lists community pages as routes that build their own element from the URL's parameters, with the
 * topic routes placed first.
 */
import { CommunityPageNames } from '#app/CommunityPageNames.ts';
import type { RouteRecord } from '#app/routes.ts';
import { J6ImageViewer } from '#components/j6/J6ImageViewer.tsx';
import { ArticleChapterDetailPage } from './article/ArticleChapterDetailPage.tsx';
import { topicRoutes } from './topic/topicRoutes.tsx';

/** The community's pages. The first pattern that matches wins: fixed paths stand before those with parameters. */
export const communityRoutes: RouteRecord[] = [
  ...topicRoutes,
  {
    path: '/community/article/chapter/:chapter_id',
    pageName: CommunityPageNames.ArticleChapterDetailPage,
    // The defaults stand in for missing parameters only, so without a `page_source` the page gets
    // an empty string instead of undefined.
    render: (_url, { chapter_id = '', page_source = '' }) => (
      <ArticleChapterDetailPage chapterId={chapter_id} pageSource={page_source} />
    ),
  },
  {
    path: '/community/photo_viewer',
    pageName: CommunityPageNames.J6ImageViewer,
    // Nothing from the URL is passed on.
    render: () => <J6ImageViewer />,
  },
];
