/*
 * Turns a container's URL into a page with its surroundings: contexts, modals and tooltips. A
 * layout effect first registers the page with analytics and the page stack, and nothing renders
 * until it has stored the page's name and id. Each later render matches the current URL again,
 * takes the first route that yields content, and decides from the account switches whether that
 * content is mounted afresh and which props it still gets.
 */
import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { AccountSwitchesContext, PageContext, type PageContextValue } from '#app/contexts.ts';
import { crashReporter } from '#app/crashReporter.ts';
import { getMatchedRouters, renderRoute } from '#app/getMatchedRouters.ts';
import { PageStack } from '#app/PageStack.ts';
import type { RouteRecord, RouterProps } from '#app/routes.ts';
import { AnalyticsScope, UnilogInfoManager, useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { ClosePage } from '#common/ClosePage.tsx';
import { PageErrorPrompt } from '#common/PageErrorPrompt.tsx';
import { BehindModals } from '#components/modal/BehindModals.tsx';
import { ModalContainer } from '#components/modal/ModalContainer.tsx';
import { TooltipContainer } from '#components/tooltip/TooltipContainer.tsx';
import { queryParamsFromString, urlComponentsFromUrl } from '#utils/url.ts';
import type { RootViewProps } from './AppRoot.tsx';
import { useAccountSwitches } from './useAccountSwitches.ts';

const DEFAULT_URL = '/community';
const NO_PAGE_NAME = 'none';

/** Drops the launch-only props after a member has left, because their records are hers. */
function withoutLaunchOnly(props: RouterProps, { launchOnly = [] }: RouteRecord): RouterProps {
  return Object.fromEntries(Object.entries(props).filter(([name]) => !launchOnly.includes(name))) as RouterProps;
}

interface Rendered {
  page: ReactNode;
  /**
   * Comes from the route that rendered, which need not be the first match that names the page.
   */
  keepsWriting?: boolean;
}

/** The first page that a matching route renders for the URL. */
function renderUrl(url: string, givenProps: RouterProps, afterMember: boolean): Rendered | undefined {
  for (const match of getMatchedRouters(url)) {
    const { needs, keepsWriting } = match.route;
    // Props are filtered for each route in turn, because every route has its own launch-only list.
    const routerProps = afterMember ? withoutLaunchOnly(givenProps, match.route) : givenProps;
    // A missing prop ends the search, so later matches are not tried. After a member has left, the
    // page closes, since its records were taken away; otherwise the caller shows "Page not found".
    if (needs?.some((name) => routerProps[name] == null)) return afterMember ? { page: <ClosePage /> } : undefined;
    const page = renderRoute(match, routerProps);
    if (page) return { page, keepsWriting };
  }
  return undefined;
}

/** Renders the page that a container's URL names. Page name, id and source come from its first URL. */
export function J6Navigator(props: RootViewProps): ReactNode {
  const url = props.url || DEFAULT_URL;
  const component = useAnalyticsComponent();
  const [page, setPage] = useState<PageContextValue>();
  // Never reassigned, so a new URL changes the content without pushing a second page.
  const first = useRef(props);
  const switches = useAccountSwitches();

  // The page is pushed in an effect, because React may discard a render that it has started.
  useLayoutEffect(() => {
    const { pageSource, page_source } = first.current;
    const firstUrl = first.current.url || DEFAULT_URL;
    const { query } = urlComponentsFromUrl(firstUrl);
    const pageName = getMatchedRouters(firstUrl)[0]?.route.pageName || NO_PAGE_NAME;
    // The URL's own page_source comes first, then the opener's pageSource, then its page_source.
    // An empty string falls through to the next.
    const source = queryParamsFromString(query).page_source || pageSource || page_source || '';
    UnilogInfoManager.enterPage(component, source, pageName);
    const pageId = PageStack.pushPage(pageName);
    setPage({ pageName, pageId });
    return () => {
      UnilogInfoManager.leavePage(component);
      PageStack.popPage(pageName, pageId);
    };
  }, [component]);

  if (!page) return null;
  crashReporter.addBreadcrumb('navigation', `Rendering URL: ${url}`);
  // The container's props come last, so they replace a page name or id of the same name.
  const content = renderUrl(url, { ...page, ...props }, switches.overMember > 0);
  if (!content) return <PageErrorPrompt prompt="Page not found" />;
  // A changed key mounts the page and its modals afresh. A page that keeps writing is keyed by the
  // switches away from a member only, so a guest who signs in does not lose her draft.
  return (
    <PageContext value={page}>
      <AnalyticsScope value={component}>
        <AccountSwitchesContext key={content.keepsWriting ? switches.overMember : switches.count} value={switches}>
          <BehindModals page={page}>
            {content.page}
            <TooltipContainer {...page} />
          </BehindModals>
          <ModalContainer {...page} />
        </AccountSwitchesContext>
      </AnalyticsScope>
    </PageContext>
  );
}
