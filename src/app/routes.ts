import type { ReactElement } from 'react';

/** Query and path parameters of a page's URL, snake case as written. */
export type RouteParams = Record<string, string>;
/** What the router hands to a route: the page's identity and the container's launch properties. */
export type RouterProps = { pageName: string; pageId: number } & Record<string, unknown>;

export interface RouteRecord {
  /** Segments that start with ":" capture the URL's segment at their place. */
  path: string;
  pageName?: string;
  render(url: string, params: RouteParams, routerProps: RouterProps): ReactElement | null | undefined;
  disableAutoInjectProps?: boolean;
}

const routes: RouteRecord[] = [];

export function registerRouters(records: RouteRecord[]): void {
  routes.push(...records);
}

/** Every route in the order of registration, which is the order in which they are tried. */
export function allRouters(): readonly RouteRecord[] {
  return routes;
}
