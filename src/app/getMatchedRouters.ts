import type { ReactNode } from 'react';
import { matchParams, queryParamsFromString, urlComponentsFromUrl } from '#utils/url.ts';
import { linkParams, withLinkProps } from './linkParams.ts';
import { allRouters, type RouteParams, type RouteRecord, type RouterProps } from './routes.ts';

interface RouteMatch {
  url: string;
  route: RouteRecord;
  /** The query's parameters under those of the path. */
  params: RouteParams;
}

/** The routes that match a URL, in the order in which they are tried. */
export function getMatchedRouters(url: string): RouteMatch[] {
  const { path = '', query } = urlComponentsFromUrl(url);
  const queryParams = linkParams(queryParamsFromString(query));
  return allRouters().flatMap((route) => {
    const pathParams = matchParams(path, route.path);
    return pathParams ? [{ url, route, params: { ...queryParams, ...pathParams } }] : [];
  });
}

/** The page that a matching route renders, with the link's parameters and the router's props merged into its own. */
export function renderRoute({ url, route, params }: RouteMatch, routerProps: RouterProps): ReactNode {
  const page = route.render(url, params, routerProps);
  return page && !route.disableAutoInjectProps ? withLinkProps(page, params, routerProps, route.launchOnly) : page;
}
