import type { RouteRecord } from '#app/routes.ts';
import { dailyEssentialRoutes, recommendationHomeRoutes } from '#recommendations/recommendationRoutes.ts';

export const offerRouters: RouteRecord[] = [...recommendationHomeRoutes, ...dailyEssentialRoutes];
