import type { LaunchProps } from '#native-modules/host.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { appendRouteUrlParams, type UrlParams } from '#utils/url.ts';
import { pageUrl } from './pageUrl.ts';

/** Product recommendations and partner offers. */
export const offerPages = {
  openProductDetail: (goodsUuid: string, props?: LaunchProps) =>
    NativeNavigator.showURL(pageUrl`/daily_essential/products/${goodsUuid}`, props),
  createQuestion: (props?: LaunchProps, query?: UrlParams) =>
    NativeNavigator.safePresentURL(appendRouteUrlParams('/daily_essential/ask_question', query), props),
  createRecommendation: (props?: LaunchProps, query?: UrlParams) =>
    NativeNavigator.safePresentURL(appendRouteUrlParams('/daily_essential/create_recommendation', query), props),
  createProductPoll: (props?: LaunchProps) =>
    NativeNavigator.safePresentURL('/daily_essential/create_product_poll', props),
  openTagPage: (tagUuid: string, props?: LaunchProps, query?: UrlParams) =>
    NativeNavigator.pushURL(appendRouteUrlParams(pageUrl`/daily_essential/tags/${tagUuid}`, query), props),
  openLuckySpin: (query?: UrlParams) => NativeNavigator.showURL(appendRouteUrlParams('/offers/lucky_spin', query)),
  openMyCoupons: (props?: LaunchProps) => NativeNavigator.safePresentURL('/offers/my_coupons', props),
  openOnboardingPage: (props?: LaunchProps) => NativeNavigator.safePresentURL('/daily_essential/onboarding', props),
  openTags: (props?: LaunchProps) => NativeNavigator.pushURL('/daily_essential/tags', props),
  openWeeklyReport: (query?: UrlParams) =>
    NativeNavigator.safePresentURL(appendRouteUrlParams('/daily_essential/weekly-report', query)),
  openBusinessContact: (props?: LaunchProps) => NativeNavigator.safePresentURL('/offers/business_contact', props),
  openPartnerWebView: (props?: LaunchProps) => NativeNavigator.safePresentURL('/offers/partner_website_view', props),
};
