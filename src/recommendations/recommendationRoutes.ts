import { rootFlag } from '#app/linkParams.ts';
import { OfferPageNames } from '#app/OfferPageNames.ts';
import { pageRoute } from '#app/pageRoute.ts';
import type { RouteRecord } from '#app/routes.ts';
import { CreateProductPoll } from './compose/CreateProductPoll.tsx';
import { ReomdAskQuestionPage } from './compose/ReomdAskQuestionPage.tsx';
import { ReomdCreateReommendPage } from './compose/ReomdCreateReommendPage.tsx';
import { RecommendHome } from './home/RecommendHome.tsx';
import { ProdRecommOnboarding } from './onboarding/ProdRecommOnboarding.tsx';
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
    path: '/daily_essential/ask_question',
    pageName: OfferPageNames.ReomdAskQuestionPage,
    page: () => ReomdAskQuestionPage,
    props: ({ channel_id, page_source, date, hash_tag }) => ({
      parentPageId: channel_id,
      pageSource: page_source,
      date,
      hash_tag,
    }),
  }),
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
  pageRoute({
    path: '/daily_essential/create_recommendation',
    pageName: OfferPageNames.ReomdCreateReommendPage,
    page: () => ReomdCreateReommendPage,
    props: ({ goods_uuid, parent_page_id, topic_id, page_source, date, hash_tag }) => ({
      goodsUuid: goods_uuid,
      parentPageId: parent_page_id,
      topicId: topic_id,
      pageSource: page_source,
      date,
      hash_tag,
    }),
  }),
  pageRoute({
    path: '/daily_essential/create_product_poll',
    pageName: OfferPageNames.ReomdCreateProductPollPage,
    page: () => CreateProductPoll,
    props: ({ page_source }) => ({ pageSource: page_source }),
  }),
  pageRoute({
    path: '/daily_essential/onboarding',
    pageName: OfferPageNames.ReomdOnboardingPage,
    page: () => ProdRecommOnboarding,
  }),
];
