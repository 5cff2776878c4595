import type { ReactNode } from 'react';
import { linkParams, withLinkProps } from '#app/linkParams.ts';
import { allRouters, type RouterProps } from '#app/routes.ts';
import { handledHostnames } from '#app/settings.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { mayFollowLink } from '#utils/contentLinks.ts';
import { isOwnUrl, matchParams, queryParamsFromString, urlComponentsFromUrl } from '#utils/url.ts';

const OPEN_DELAY = 300;
const NON_WEB_SCHEME = /^(?!https?:)[^/?#:]*:/i;

/** Anybody can write a `next_url`, so only pages and web addresses that pass the link check are accepted. */
const canOpenNext = (url?: string): url is string => mayFollowLink(url) && !NON_WEB_SCHEME.test(url);

function matchRoute(url?: string) {
  if (!canOpenNext(url) || !isOwnUrl(url, handledHostnames)) return undefined;
  const { path, query } = urlComponentsFromUrl(url);
  for (const route of allRouters()) {
    const pathParams = path && matchParams(path, route.path);
    if (!pathParams) continue;
    // A page that needs launch props cannot be reached by a link.
    if (route.needs?.length) return undefined;
    return { url, route, params: { ...linkParams(queryParamsFromString(query)), ...pathParams } };
  }
  return undefined;
}

/** Continues from an onboarding step to the page that its `next_url` names. */
export const NextUrlUtil = {
  canRenderNextUrl: (url?: string): boolean => Boolean(matchRoute(url)),
  /** The route's page, without the router around it: page name, page id and analytics context stay the caller's. */
  renderNextUrl(url?: string, routerProps: { pageSource?: string } = {}): ReactNode {
    const match = matchRoute(url);
    if (!match) return undefined;
    const { route, params } = match;
    const page = route.render(match.url, params, routerProps as RouterProps);
    // Many routes name no props and rely on the camel-cased parameters, as the topic page does for its id.
    return page && !route.disableAutoInjectProps ? withLinkProps(page, params, routerProps, route.launchOnly) : page;
  },
  canOpenNext,
  openNext(url?: string): void {
    if (!canOpenNext(url)) return;
    NativeNavigator.popOrDismiss();
    // The timer outlives the page on purpose.
    setTimeout(() => NativeNavigator.safePresentURL(url), OPEN_DELAY);
  },
};
