import { rootFlag } from '#app/linkParams.ts';
import { OfferPageNames } from '#app/OfferPageNames.ts';
import { pageRoute } from '#app/pageRoute.ts';
import type { RouteRecord } from '#app/routes.ts';
import { RecommendHome } from './home/RecommendHome.tsx';
import { ReomdProductDetailPage } from './product/ReomdProductDetailPage.tsx';

/** The two homes, which lead the offers' table. */
export const recommendationHomeRoutes: RouteRecord[] = [
  pageRoute({
    path: '/offers',
    pageName: OfferPageNames.ReomdHomePage,
    page: () => RecommendHome,
    props: ({ is_root }) => ({ isRoot: rootFlag(is_root, true) }),
  }),
];

/** The pages under "/daily_essential", which end it. */
export const dailyEssentialRoutes: RouteRecord[] = [
  pageRoute({
    path: '/daily_essential/products/:goodsUuid',
    pageName: OfferPageNames.ReomdProductDetailPage,
    page: () => ReomdProductDetailPage,
    props: ({ goodsUuid, highlightedReplyId, page_source, channel_type }) => ({
      goodsUuid,
      highlightedReplyId,
      pageSource: page_source,
      channel_type,
    }),
    launchOnly: ['logInfo'],
  }),
];
