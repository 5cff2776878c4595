import { createContext, useContext, useMemo } from 'react';
import { uniqueId } from '#utils/uniqueId.ts';

/** The analytics context of one page or modal. */
export interface UnilogContext {
  id: string;
  pageSource: string;
  pageName: string;
  /** Missing until a tab is selected. */
  currTabName?: string;
  /** The id of what the page shows, as a topic's or a group's. */
  pageId?: unknown;
}

/** Stands for a component in analytics calls: it knows the page or modal around it. */
export interface AnalyticsComponent {
  readonly parent: AnalyticsComponent | null;
  /** Entered by this component itself. */
  own?: UnilogContext;
  /** Found before; kept, so that what is logged while a page closes still tells the page. */
  found?: UnilogContext;
}

/** Provided by whoever enters a context, so that everything below finds the nearest one. */
export const AnalyticsScope = createContext<AnalyticsComponent | null>(null);

/** "The component" that the loggers and `UnilogInfoManager` ask for. */
export function useAnalyticsComponent(): AnalyticsComponent {
  const parent = useContext(AnalyticsScope);
  return useMemo(() => ({ parent }), [parent]);
}

let openAppPageSource: string | undefined;

function nearest(component: AnalyticsComponent): UnilogContext | undefined {
  component.found ??= component.own ?? (component.parent ? nearest(component.parent) : undefined);
  return component.found;
}

export const UnilogInfoManager = {
  /** The page source of the first page or modal of this run. */
  get openAppPageSource(): string {
    return openAppPageSource ?? '';
  },

  enterPage(component: AnalyticsComponent, pageSource: string, pageName: string, tabName?: string): void {
    openAppPageSource ??= pageSource;
    component.own = { id: `page-id-${uniqueId()}`, pageSource, pageName, currTabName: tabName };
    component.found = component.own;
  },

  leavePage(component: AnalyticsComponent): void {
    component.own = undefined;
    component.found = undefined;
  },

  selectTab(component: AnalyticsComponent, tabName: string): void {
    const context = nearest(component);
    if (context) context.currTabName = tabName;
  },

  setPageId(component: AnalyticsComponent, pageId: unknown): void {
    const context = nearest(component);
    if (context) context.pageId = pageId;
  },

  /** Page name, tab and suffix of the page that a new page is opened from. */
  genPageSource(component: AnalyticsComponent, suffix = ''): string {
    const context = nearest(component);
    return context ? [context.pageName, context.currTabName, suffix].filter(Boolean).join('__') : suffix;
  },

  getUnilogContext(component: AnalyticsComponent): UnilogContext | undefined {
    const context = nearest(component);
    return context && { ...context };
  },
};
