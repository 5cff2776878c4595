import { CommunityPageNames } from '../app/CommunityPageNames';
import type { RouteRecord } from '../app/routes';
import { J6ImageViewer } from '../components/j6/J6ImageViewer';
import { ArticleChapterDetailPage } from './article/ArticleChapterDetailPage';
import { topicRoutes } from './topic/topicRoutes';

/** The community's pages. The first pattern that matches wins: fixed paths stand before those with parameters. */
export const communityRoutes: RouteRecord[] = [
  ...topicRoutes,
  {
    path: '/community/article/chapter/:chapter_id',
    pageName: CommunityPageNames.ArticleChapterDetailPage,
    render: (_url, { chapter_id = '', page_source = '' }) => (
      <ArticleChapterDetailPage chapterId={chapter_id} pageSource={page_source} />
    ),
  },
  {
    path: '/community/photo_viewer',
    pageName: CommunityPageNames.J6ImageViewer,
    render: () => <J6ImageViewer />,
  },
];
