/*
 * Holds the selected tab as a key together with an index, and resolves that pair against the
 * current tabs on each render. One effect then moves the pager to the resolved index, and another
 * reports the tab to analytics.
 */
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { visitGroup } from '#app/slices/recentlyVisitedGroups.ts';
import { useAppDispatch } from '#app/store.ts';
import { UnilogInfoManager, useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import type { PagerHandle } from '#components/Pager.tsx';
import { HOT_INDEX, type HomeTab } from './homeTabs.ts';

/**
 * The selection stays on its tab when groups are joined or left. If that tab is removed, the one in its position is
 * selected.
 */
export function useTabSelection(tabs: HomeTab[]) {
  const dispatch = useAppDispatch();
  const component = useAnalyticsComponent();
  const pager = useRef<PagerHandle>(null);
  const [selection, setSelection] = useState({ key: 'hot', index: HOT_INDEX });

  const found = tabs.findIndex(({ key }) => key === selection.key);
  // If the selected tab was at index 4 and only 4 tabs remain without it, min(4, 3) selects the
  // last one. The list must hold at least one tab.
  const index = found >= 0 ? found : Math.min(selection.index, tabs.length - 1);
  const tab = tabs[index] as HomeTab;
  // State set during render makes React render again at once. The corrected pair then matches, so
  // this does not loop.
  if (index !== selection.index || tab.key !== selection.key) setSelection({ key: tab.key, index });

  useLayoutEffect(() => {
    if (pager.current?.index !== index) pager.current?.goTo(index, false);
  }, [index]);
  useEffect(() => UnilogInfoManager.selectTab(component, `${tab.key}-tab`), [component, tab.key]);

  const setIndex = (next: number) => {
    const { key, group } = tabs[next] as HomeTab;
    if (group) dispatch(visitGroup(group));
    setSelection({ key, index: next });
  };
  return { pager, index, tab, setIndex };
}
