/*
 * Wraps a route's `render` so that its page becomes the child of `BrPageContainer`; the route's
 * other fields are kept.
 */
import type { RouteRecord } from '#app/routes.ts';
import { BrPageContainer } from './pages/BrPageContainer.tsx';

/** Lets a route's page wait for the user's registry. */
export function inContainer(route: RouteRecord, options?: { hideCloseButton: boolean }): RouteRecord {
  return {
    ...route,
    // A route that yields no page gets no container, so nothing is loaded for it.
    render(url, params, routerProps) {
      const page = route.render(url, params, routerProps);
      return (
        page && (
          <BrPageContainer params={params} initialProps={routerProps} launchOnly={route.launchOnly} {...options}>
            {page}
          </BrPageContainer>
        )
      );
    },
  };
}
