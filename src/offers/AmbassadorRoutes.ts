/*
 * Registers the ambassador invitation page under its path and turns the address's query into the
 * page's props.
 */
import { pageRoute } from '#app/pageRoute.ts';
import type { RouteRecord } from '#app/routes.ts';
import { AmbassadorInvitePage } from './ambassador/AmbassadorInvitePage.tsx';

export const PageNames = {
  AmbassadorInvitePage: 'ambassador-invite-page',
  /** Reserved for a partner's promotion page; no route has it. */
  AeroflowPromotionPage: 'aeroflow-promotion-page',
} as const;

export const AmbassadorRoutes: RouteRecord[] = [
  pageRoute({
    path: '/ambassador/ig-ambassador-step1',
    pageName: PageNames.AmbassadorInvitePage,
    page: () => AmbassadorInvitePage,
    // An address without `page_source` yields an empty string, so the page's impression is logged
    // with an empty source.
    props: ({ page_source = '' }) => ({ pageSource: page_source }),
  }),
];
