import { type ReactElement, type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { AfterAccountSwitchContext, PageContext, type PageContextValue } from '#app/contexts.ts';
import { crashReporter } from '#app/crashReporter.ts';
import { linkParams, withLinkProps } from '#app/linkParams.ts';
import { PageStack } from '#app/PageStack.ts';
import { allRouters, type RouteParams, type RouteRecord, type RouterProps } from '#app/routes.ts';
import { AnalyticsScope, UnilogInfoManager, useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { ClosePage } from '#common/ClosePage.tsx';
import { PageErrorPrompt } from '#common/PageErrorPrompt.tsx';
import { BehindModals } from '#components/modal/BehindModals.tsx';
import { ModalContainer } from '#components/modal/ModalContainer.tsx';
import { TooltipContainer } from '#components/tooltip/TooltipContainer.tsx';
import { matchParams, queryParamsFromString, urlComponentsFromUrl } from '#utils/url.ts';
import type { RootViewProps } from './AppRoot.tsx';
import { useAccountSwitches } from './useAccountSwitches.ts';

const DEFAULT_URL = '/community';
const NO_PAGE_NAME = 'none';

interface Match {
  route: RouteRecord;
  params: RouteParams;
}

function getMatchedRouters(path: string): Match[] {
  return allRouters().flatMap((route) => {
    const params = matchParams(path, route.path);
    return params ? [{ route, params }] : [];
  });
}

/** Drops the launch-only props after an account switch, because their records belong to the former user. */
function withoutLaunchOnly(props: RouterProps, { launchOnly = [] }: RouteRecord): RouterProps {
  return Object.fromEntries(Object.entries(props).filter(([name]) => !launchOnly.includes(name))) as RouterProps;
}

/** The first page that a matching route renders for the URL. */
function renderRoute(url: string, givenProps: RouterProps, afterSwitch: boolean): ReactElement | undefined {
  const { path = '', query } = urlComponentsFromUrl(url);
  const queryParams = linkParams(queryParamsFromString(query));
  for (const { route, params } of getMatchedRouters(path)) {
    const merged = { ...queryParams, ...params };
    const routerProps = afterSwitch ? withoutLaunchOnly(givenProps, route) : givenProps;
    if (route.needs?.some((name) => routerProps[name] == null)) return afterSwitch ? <ClosePage /> : undefined;
    const page = route.render(url, merged, routerProps);
    if (!page) continue;
    if (route.disableAutoInjectProps) return page;
    return withLinkProps(page, merged, routerProps, route.launchOnly);
  }
  return undefined;
}

/** Renders the page that a container's URL names. Page name, id and source come from its first URL. */
export function J6Navigator(props: RootViewProps): ReactNode {
  const url = props.url || DEFAULT_URL;
  const component = useAnalyticsComponent();
  const [page, setPage] = useState<PageContextValue>();
  const first = useRef(props);
  const switches = useAccountSwitches();

  // The page is pushed in an effect, because React may discard a render that it has started.
  useLayoutEffect(() => {
    const { url: firstUrl, pageSource, page_source } = first.current;
    const { path = '', query } = urlComponentsFromUrl(firstUrl || DEFAULT_URL);
    const pageName = getMatchedRouters(path)[0]?.route.pageName || NO_PAGE_NAME;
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
  const content = renderRoute(url, { ...page, ...props }, switches > 0);
  if (!content) return <PageErrorPrompt prompt="Page not found" />;
  return (
    <PageContext value={page}>
      <AnalyticsScope value={component}>
        <AfterAccountSwitchContext key={switches} value={switches > 0}>
          <BehindModals page={page}>
            {content}
            <TooltipContainer {...page} />
          </BehindModals>
          <ModalContainer {...page} />
        </AfterAccountSwitchContext>
      </AnalyticsScope>
    </PageContext>
  );
}
