import type { RouteRecord } from '#app/routes.ts';

export const BabyRegistryRoutes: RouteRecord[] = [];
