/*
 * Maps the paths of the recommendation pages to their components, page names and props. Where a
 * page takes parameters, its entry turns those of the link into the props that the component
 * expects. The entries are split into two lists because these take different places in the offers'
 * route table. One builder serves both lists, since the daily essential home can be reached by a
 * path in each.
 */
import { rootFlag } from '#app/linkParams.ts';
import { OfferPageNames } from '#app/OfferPageNames.ts';
import { pageRoute } from '#app/pageRoute.ts';
import type { RouteRecord } from '#app/routes.ts';
import { CreateProductPoll } from './compose/CreateProductPoll.tsx';
import { ReomdAskQuestionPage } from './compose/ReomdAskQuestionPage.tsx';
import { ReomdCreateReommendPage } from './compose/ReomdCreateReommendPage.tsx';
import { DailyEssential } from './daily-essential/DailyEssential.tsx';
import { RecommendHome } from './home/RecommendHome.tsx';
import { ProdRecommOnboarding } from './onboarding/ProdRecommOnboarding.tsx';
import { ReomdProductDetailPage } from './product/ReomdProductDetailPage.tsx';
import { ReomdCategoriesPage } from './tags/ReomdCategoriesPage.tsx';
import { ReomdCategoryDetailPage } from './tags/ReomdCategoryDetailPage.tsx';
import { ReomdWeeklyReportPage } from './weekly-report/ReomdWeeklyReportPage.tsx';

/**
 * Builds the same page for "/offers/list" and "/daily_essential". Only the path differs, so a
 * change here reaches both.
 */
const dailyEssentialAt = (path: string) =>
  pageRoute({
    path,
    pageName: OfferPageNames.OfferHomePage,
    page: () => DailyEssential,
    // Passes false where "/offers" passes true, so the two homes treat is_root differently.
    props: ({ is_root }) => ({ isRoot: rootFlag(is_root, false) }),
  });

/** The two homes. They come first in the offers' route table. */
export const recommendationHomeRoutes: RouteRecord[] = [
  pageRoute({
    path: '/offers',
    pageName: OfferPageNames.ReomdHomePage,
    page: () => RecommendHome,
    props: ({ is_root }) => ({ isRoot: rootFlag(is_root, true) }),
  }),
  dailyEssentialAt('/offers/list'),
];

/** The pages under "/daily_essential". They come last in the offers' route table. */
export const dailyEssentialRoutes: RouteRecord[] = [
  dailyEssentialAt('/daily_essential'),
  pageRoute({
    path: '/daily_essential/ask_question',
    pageName: OfferPageNames.ReomdAskQuestionPage,
    page: () => ReomdAskQuestionPage,
    keepsWriting: true,
    // The parent page comes from channel_id here, but from parent_page_id in
    // "create_recommendation", so links to the two pages can't share their parameters.
    props: ({ channel_id, page_source, date, hash_tag }) => ({
      parentPageId: channel_id,
      pageSource: page_source,
      date,
      hash_tag,
    }),
  }),
  pageRoute({
    path: '/daily_essential/tags',
    pageName: OfferPageNames.ReomdCategoriesPage,
    page: () => ReomdCategoriesPage,
  }),
  pageRoute({
    path: '/daily_essential/tags/:tagUuid',
    pageName: OfferPageNames.ReomdCategoryDetailPage,
    page: () => ReomdCategoryDetailPage,
    // The tab is passed on as plain text. DailyEssentialTagTabs has a prop of the same name and
    // tells just "top-questions" from the rest.
    props: ({ tagUuid, tab }) => ({ tagUuid, initTab: tab }),
    launchOnly: ['logInfo'],
  }),
  pageRoute({
    path: '/daily_essential/products/:goodsUuid',
    pageName: OfferPageNames.ReomdProductDetailPage,
    page: () => ReomdProductDetailPage,
    // highlightedReplyId picks the review that is loaded first, and channel_type the offer named
    // in the impression. The latter keeps its spelling because Visit declares it so. logInfo isn't
    // read from the link here; it is listed under launchOnly.
    props: ({ goodsUuid, highlightedReplyId, page_source, channel_type }) => ({
      goodsUuid,
      highlightedReplyId,
      pageSource: page_source,
      channel_type,
    }),
    launchOnly: ['logInfo'],
  }),
  pageRoute({
    path: '/daily_essential/weekly-report',
    pageName: OfferPageNames.ReomdWeeklyReportPage,
    page: () => ReomdWeeklyReportPage,
    // The link's values win over the launch values. "||" also lets an empty parameter fall back:
    // "?report_type=" with a launch value of "weekly" gives "weekly". The date has no such
    // fallback.
    props: ({ report_type, date, page_source }, _, launch) => ({
      reportType: report_type || (launch.report_type as string | undefined),
      date,
      pageSource: page_source || (launch.page_source as string | undefined),
    }),
  }),
  pageRoute({
    path: '/daily_essential/create_recommendation',
    pageName: OfferPageNames.ReomdCreateReommendPage,
    page: () => ReomdCreateReommendPage,
    keepsWriting: true,
    // The props must match the names that the component takes: the ids and the source are renamed,
    // while date and hash_tag pass unchanged.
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
    keepsWriting: true,
    props: ({ page_source }) => ({ pageSource: page_source }),
  }),
  pageRoute({
    path: '/daily_essential/onboarding',
    pageName: OfferPageNames.ReomdOnboardingPage,
    page: () => ProdRecommOnboarding,
    keepsWriting: true,
  }),
];
