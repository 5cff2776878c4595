/*
 * Gathers the offer routes into one list, between the recommendation home routes and the daily
 * essential ones. Each route written here ties a path to a page name and a function that returns
 * the component. Where a page needs values from its parameters, a props function picks them out.
 */
import { OfferPageNames } from '#app/OfferPageNames.ts';
import { pageRoute } from '#app/pageRoute.ts';
import type { RouteRecord } from '#app/routes.ts';
import { dailyEssentialRoutes, recommendationHomeRoutes } from '#recommendations/recommendationRoutes.ts';
import { OfferPartnerWebsitePage } from './browser/OfferPartnerWebsitePage.tsx';
import { OfferBusinessContactPage } from './contact/OfferBusinessContactPage.tsx';
import { OfferDetailPage } from './detail/OfferDetailPage.tsx';
import { OfferLuckySpinPage } from './lucky-spin/OfferLuckySpinPage.tsx';
import { OfferMyCouponsPage } from './my-offers/OfferMyCouponsPage.tsx';

export const offerRouters: RouteRecord[] = [
  ...recommendationHomeRoutes,
  pageRoute({
    path: '/offers/business_contact',
    pageName: OfferPageNames.OfferBusinessContactPage,
    page: () => OfferBusinessContactPage,
    keepsWriting: true,
  }),
  pageRoute({
    path: '/offers/lucky_spin',
    pageName: OfferPageNames.OfferLuckySpinPage,
    page: () => OfferLuckySpinPage,
    // An empty page_source falls back to the launch value. If both are empty, the result is an
    // empty object, so the pageSource key is absent rather than undefined.
    props: ({ page_source }, _unfiltered, launch) => {
      const pageSource = page_source || (launch.page_source as string | undefined);
      return pageSource ? { pageSource } : {};
    },
  }),
  pageRoute({
    path: '/offers/:offerId/detail',
    pageName: OfferPageNames.OfferDetailPage,
    page: () => OfferDetailPage,
    keepsWriting: true,
    // Picks offerId alone out of the parameters.
    props: ({ offerId }) => ({ offerId }),
  }),
  pageRoute({
    path: '/offers/partner_website_view',
    pageName: OfferPageNames.OfferPartnerWebsitePage,
    page: () => OfferPartnerWebsitePage,
    launchOnly: ['offer'],
  }),
  pageRoute({
    path: '/offers/my_coupons',
    pageName: OfferPageNames.OfferMyCouponsPage,
    page: () => OfferMyCouponsPage,
  }),
  ...dailyEssentialRoutes,
];
