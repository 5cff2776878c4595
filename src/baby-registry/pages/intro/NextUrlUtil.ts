import type { ReactNode } from 'react';
import { getMatchedRouters, renderRoute } from '#app/getMatchedRouters.ts';
import type { RouterProps } from '#app/routes.ts';
import { handledHostnames } from '#app/settings.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { mayFollowLink } from '#utils/contentLinks.ts';
import { isOwnUrl } from '#utils/url.ts';

const OPEN_DELAY = 300;
const NON_WEB_SCHEME = /^(?!https?:)[^/?#:]*:/i;

/** Anybody can write a `next_url`, so only pages and web addresses that pass the link check are accepted. */
const canOpenNext = (url?: string): url is string => mayFollowLink(url) && !NON_WEB_SCHEME.test(url);

/** The route that shows the URL in place. A page that needs launch props cannot be reached by a link. */
function matchNext(url?: string) {
  if (!canOpenNext(url) || !isOwnUrl(url, handledHostnames)) return undefined;
  const [match] = getMatchedRouters(url);
  return match?.route.needs?.length ? undefined : match;
}

/** Continues from an onboarding step to the page that its `next_url` names. */
export const NextUrlUtil = {
  canRenderNextUrl: (url?: string): boolean => Boolean(matchNext(url)),
  /** The route's page, without the router around it: page name, page id and analytics context stay the caller's. */
  renderNextUrl(url?: string, routerProps: { pageSource?: string } = {}): ReactNode {
    const match = matchNext(url);
    return match && renderRoute(match, routerProps as RouterProps);
  },
  canOpenNext,
  openNext(url?: string): void {
    if (!canOpenNext(url)) return;
    NativeNavigator.popOrDismiss();
    // The timer outlives the page on purpose.
    setTimeout(() => NativeNavigator.safePresentURL(url), OPEN_DELAY);
  },
};
