import { createContext, useContext, useMemo } from 'react';
import { uniqueId } from '#utils/uniqueId.ts';

export interface UnilogContext {
  id: string;
  pageSource: string;
  pageName: string;
  /** Missing until a tab is selected. */
  currTabName?: string;
  /** The id of the record that the page shows, such as a topic or a group. */
  pageId?: unknown;
}

/** A component's handle for analytics calls; it knows the enclosing page or modal. */
export interface AnalyticsComponent {
  readonly parent: AnalyticsComponent | null;
  /** The context that this component entered itself. */
  own?: UnilogContext;
  /** The context found last, kept so that events logged while a page closes still name the page. */
  found?: UnilogContext;
}

/** Provided by the component that enters a context, so that its descendants find the nearest one. */
export const AnalyticsScope = createContext<AnalyticsComponent | null>(null);

/** Returns the `component` argument that the loggers and `UnilogInfoManager` take. */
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
  /** The page source of the first page or modal since the app started. */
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
