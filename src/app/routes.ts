import type { ReactElement } from 'react';

/** Query and path parameters of a page's URL, with their names in snake case as in the URL. */
export type RouteParams = Record<string, string>;
/** The props that the router passes to a route: the page's identity and the container's launch props. */
export type RouterProps = { pageName: string; pageId: number } & Record<string, unknown>;

/** Made by `pageRoute`, which checks `launchOnly` and `needs` against the page's props. */
export interface RouteRecord {
  /** A segment that starts with ":" captures the URL's segment at that position. */
  path: string;
  pageName?: string;
  render(url: string, params: RouteParams, routerProps: RouterProps): ReactElement | null | undefined;
  disableAutoInjectProps?: boolean;
  /** The page's props that a link cannot set: they hold a record, a list, a function or a local path. */
  launchOnly?: readonly string[];
  /** The launch props that the page requires. */
  needs?: readonly string[];
  /** The page holds what the user is writing: it stays mounted when a guest signs up, and loads its lists again. */
  keepsWriting?: boolean;
}

const routes: RouteRecord[] = [];

export function registerRouters(records: RouteRecord[]): void {
  routes.push(...records);
}

/** Every route in the order of registration, which is the order in which they are tried. */
export function allRouters(): readonly RouteRecord[] {
  return routes;
}
