/*
 * Puts a title around a browsing page and logs its impression once, on mount. A title or target
 * that changes later is not logged again.
 */
import type { ReactNode } from 'react';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { TitledPage } from '#common/TitledPage.tsx';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';

interface Props {
  title?: string;
  /** The event that is logged on mount, and its `target_type`. */
  impression: string;
  /**
   * For pages about one subject, such as a store or category; the others leave it out.
   */
  targetType?: string;
  children: ReactNode;
}

export function BrowsePage({ title, impression, targetType, children }: Props) {
  const component = useAnalyticsComponent();
  useOnMount(() => AppInfo.logV2(component, impression, { target_type: targetType }));
  return <TitledPage title={title}>{children}</TitledPage>;
}
