/*
 * Turns calls from the app into navigation to product recommendation and offer screens. Each
 * function builds a route and hands it to one of three NativeNavigator methods: showURL, pushURL
 * or safePresentURL. Ids become path segments through pageUrl, UrlParams are added to the route by
 * appendRouteUrlParams, and props travel beside the URL as a second argument. The page imports are
 * types only, so this map doesn't load the screens it opens.
 */
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import type { OfferPartnerWebsitePage } from '#offers/browser/OfferPartnerWebsitePage.tsx';
import type { OfferBusinessContactPage } from '#offers/contact/OfferBusinessContactPage.tsx';
import type { OfferMyCouponsPage } from '#offers/my-offers/OfferMyCouponsPage.tsx';
import type { CreateProductPoll } from '#recommendations/compose/CreateProductPoll.tsx';
import type { ReomdAskQuestionPage } from '#recommendations/compose/ReomdAskQuestionPage.tsx';
import type { ReomdCreateReommendPage } from '#recommendations/compose/ReomdCreateReommendPage.tsx';
import type { ProdRecommOnboarding } from '#recommendations/onboarding/ProdRecommOnboarding.tsx';
import type { ReomdProductDetailPage } from '#recommendations/product/ReomdProductDetailPage.tsx';
import type { ReomdCategoriesPage } from '#recommendations/tags/ReomdCategoriesPage.tsx';
import type { ReomdCategoryDetailPage } from '#recommendations/tags/ReomdCategoryDetailPage.tsx';
import { appendRouteUrlParams, type UrlParams } from '#utils/url.ts';
import type { PropsOf } from './PropsOf.ts';
import { pageUrl } from './pageUrl.ts';

/** Product recommendations and partner offers. */
export const offerPages = {
  // The uuid is part of the path, so it goes through the pageUrl tag, which escapes it; a plain
  // template string would not.
  openProductDetail: (goodsUuid: string, props?: PropsOf<typeof ReomdProductDetailPage>) =>
    NativeNavigator.showURL(pageUrl`/daily_essential/products/${goodsUuid}`, props),
  // The query becomes part of the URL, while the props are passed separately, so a caller can give
  // either one without the other.
  createQuestion: (props?: PropsOf<typeof ReomdAskQuestionPage>, query?: UrlParams) =>
    NativeNavigator.safePresentURL(appendRouteUrlParams('/daily_essential/ask_question', query), props),
  createRecommendation: (props?: PropsOf<typeof ReomdCreateReommendPage>, query?: UrlParams) =>
    NativeNavigator.safePresentURL(appendRouteUrlParams('/daily_essential/create_recommendation', query), props),
  createProductPoll: (props?: PropsOf<typeof CreateProductPoll>) =>
    NativeNavigator.safePresentURL('/daily_essential/create_product_poll', props),
  // The path is completed first, with the tag's uuid escaped, and only then does the query get
  // appended to it.
  openTagPage: (tagUuid: string, props?: PropsOf<typeof ReomdCategoryDetailPage>, query?: UrlParams) =>
    NativeNavigator.pushURL(appendRouteUrlParams(pageUrl`/daily_essential/tags/${tagUuid}`, query), props),
  // This screen takes its input from the query alone; no props are passed.
  openLuckySpin: (query?: UrlParams) => NativeNavigator.showURL(appendRouteUrlParams('/offers/lucky_spin', query)),
  openMyCoupons: (props?: PropsOf<typeof OfferMyCouponsPage>) =>
    NativeNavigator.safePresentURL('/offers/my_coupons', props),
  openOnboardingPage: (props?: PropsOf<typeof ProdRecommOnboarding>) =>
    NativeNavigator.safePresentURL('/daily_essential/onboarding', props),
  openTags: (props?: PropsOf<typeof ReomdCategoriesPage>) => NativeNavigator.pushURL('/daily_essential/tags', props),
  openWeeklyReport: (query?: UrlParams) =>
    NativeNavigator.safePresentURL(appendRouteUrlParams('/daily_essential/weekly-report', query)),
  openBusinessContact: (props?: PropsOf<typeof OfferBusinessContactPage>) =>
    NativeNavigator.safePresentURL('/offers/business_contact', props),
  openPartnerWebView: (props?: PropsOf<typeof OfferPartnerWebsitePage>) =>
    NativeNavigator.safePresentURL('/offers/partner_website_view', props),
};
