import type { RouteRecord } from '#app/routes.ts';

/** The two homes, which lead the offers' table. */
export const recommendationHomeRoutes: RouteRecord[] = [];

/** The pages under "/daily_essential", which end it. */
export const dailyEssentialRoutes: RouteRecord[] = [];
