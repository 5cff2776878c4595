import type { AnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { UnilogInfoManager } from '#app/UnilogInfoManager.ts';

/** The page source of a gift: how it was started, the tab or page, and the page's id. */
export function giftPageSource(component: AnalyticsComponent, kind: 'community-gift' | 'community-gift-user'): string {
  const { currTabName, pageName, pageSource, pageId } = UnilogInfoManager.getUnilogContext(component) ?? {};
  return `${kind}_${currTabName || pageName || pageSource || ''}_${pageId ?? ''}`;
}
