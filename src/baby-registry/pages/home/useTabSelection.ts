/*
 * Holds which home tab is selected and carries out what a change of tab entails. Swipes enter
 * through `setSelectedTab` and code enters through `selectTab`, which does the same and then moves
 * the pager. The index is kept twice: in state for rendering, and in a ref that async code can
 * read without waiting for a render. Logging happens only when the index differs from the ref.
 */
import { useContext, useRef, useState } from 'react';
import { PageContext } from '#app/contexts.ts';
import { PageStack } from '#app/PageStack.ts';
import { useAppDispatch } from '#app/store.ts';
import { UnilogInfoManager, useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { BrAppInfo } from '#baby-registry/data/BrAppInfo.ts';
import { BrUpdateableUnreadBadgeTimestampType } from '#baby-registry/data/brConstants.ts';
import { TAB_INDEX_IDEAS, TAB_INDEX_MY_REGISTRY, TAB_INDEX_NEW } from '#baby-registry/data/homeTabs.ts';
import { RegistryStr } from '#baby-registry/data/RegistryStr.ts';
import { updateUnreadBadgeTimestamp } from '#baby-registry/data/registryThunks.ts';
import type { PagerHandle } from '#components/Pager.tsx';
import { Tooltip } from '#components/tooltip/Tooltip.ts';
import { LoggingData } from '#logging/LoggingData.ts';
import {
  KEY_TUTORIAL_ADD_ITEM,
  KEY_TUTORIAL_ADDRESS,
  KEY_TUTORIAL_IDEAS_TAB,
  KEY_TUTORIAL_SHARE,
} from '#native-modules/NativeStoragePrefs.ts';
import type { TabPageHandle } from '#recommendations/components/tabPage.tsx';
import { useOnMount } from '#utils/hooks/useOnMount.ts';

interface BrHomeTab {
  key: string;
  title: string;
}

/**
 * The order must match the TAB_INDEX constants, because `record` looks a tab up by its index.
 */
export const homeTabs = (): BrHomeTab[] => [
  { key: 'my-registry', title: `My ${RegistryStr.Registry}` },
  { key: 'registry-ideas', title: 'Ideas' },
  { key: 'registry-discover', title: 'Add Items' },
  { key: 'new', title: 'New' },
];

/** The tab of each tooltip. Selecting any other tab dismisses the tooltip. */
const TOOLTIP_TABS = {
  [KEY_TUTORIAL_ADD_ITEM]: TAB_INDEX_IDEAS,
  [KEY_TUTORIAL_SHARE]: TAB_INDEX_IDEAS,
  [KEY_TUTORIAL_ADDRESS]: TAB_INDEX_IDEAS,
  [KEY_TUTORIAL_IDEAS_TAB]: TAB_INDEX_MY_REGISTRY,
};

/**
 * A missing or unknown key gives -1 from `findIndex` and so falls back to the ideas tab.
 */
function startIndex(tab?: string): number {
  const index = homeTabs().findIndex(({ key }) => key === tab);
  return index < 0 ? TAB_INDEX_IDEAS : index;
}

export type TabSelection = ReturnType<typeof useTabSelection>;

/** The home's selected tab, and the logging of each selection. The start tab is selected on mount. */
export function useTabSelection(startTab: string | undefined, pageSource: string) {
  const page = useContext(PageContext);
  const component = useAnalyticsComponent();
  const dispatch = useAppDispatch();
  const [selectedTab, setState] = useState(() => startIndex(startTab));
  // Undefined until the mount effect runs, so the start tab counts as a change and is logged too.
  const recorded = useRef<number>(undefined);
  const pager = useRef<PagerHandle>(null);
  const newList = useRef<TabPageHandle>(null);

  const record = (index: number) => {
    const { key, title } = homeTabs()[index] as BrHomeTab;
    // The ref is written before the state, so `isSelected` is right at once, even before the next
    // render.
    recorded.current = index;
    setState(index);
    UnilogInfoManager.selectTab(component, `${key}-tab`);
    PageStack.appendPageTab(page.pageName, page.pageId, String(index));
    BrAppInfo.log(LoggingData.PAGE_IMPRESSION_NIVO_REGISTRY_HOME, {
      type: title.toLowerCase(),
      page_source: pageSource,
    });
  };

  const setSelectedTab = (index: number) => {
    // Selecting the ideas tab, for example, dismisses only the tooltip of KEY_TUTORIAL_IDEAS_TAB
    // and leaves the other three alone.
    for (const [key, tab] of Object.entries(TOOLTIP_TABS)) {
      if (tab !== index) Tooltip.dismissTooltipByKey(page, key);
    }
    // This runs even if the new tab is selected already, so a repeated selection updates the
    // timestamp again. A failed update is ignored and does not hinder the selection.
    if (index === TAB_INDEX_NEW) {
      dispatch(updateUnreadBadgeTimestamp(BrUpdateableUnreadBadgeTimestampType.LastVisitNewFeedTabAt)).catch(() => {});
    }
    // Selecting the same tab again logs no second impression.
    if (index !== recorded.current) record(index);
    // The other tabs load on mount.
    if (index === TAB_INDEX_NEW) newList.current?.triggerFirstLoad();
  };
  useOnMount(() => setSelectedTab(selectedTab));

  return {
    selectedTab,
    pager,
    newList,
    /** Reads the current selection, for code that runs after an await. */
    isSelected: (index: number) => recorded.current === index,
    /** Sets the selection after a swipe, without moving the pager. */
    setSelectedTab,
    // The selection is recorded before the pager moves, so a later `setSelectedTab` with the same
    // index adds no log entry.
    selectTab(index: number, animated = true) {
      setSelectedTab(index);
      pager.current?.goTo(index, animated);
    },
  };
}
