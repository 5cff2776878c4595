/*
 * Keeps the tabs of a profile in step with its title bar and its impressions. The props from
 * `listProps` register a tab's list and record its last offset; selecting the tab scrolls the list
 * back there, and that scroll in turn sets the title bar. An impression is logged on mount and at
 * each selection. An ambassador's profile moves to the pictures once.
 */
import { useEffect, useRef, useState } from 'react';
import type { FlatList, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { QXIcons } from '#components/QXIcons.ts';
import { useLazyTabs } from '#components/tabs/LazyPager.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';

/**
 * The position in this array is the tab index that the impressions, `listProps` and PICTURES_TAB
 * rely on, so moving an entry affects them all.
 */
export const allPages = [
  { key: 'list', label: 'Posts', icon: 'list', tabName: 'topic' },
  { key: 'image', label: 'Pictures', icon: 'image', tabName: 'picture' },
  { key: 'gift', label: 'Gifts', icon: QXIcons.Gift2, tabName: 'gifting' },
] as const;

const PICTURES_TAB = 1;
/** The offset at which the title bar is opaque. */
export const NAV_BAR_OFFSET = 56;

interface Options {
  targetUserId: string;
  pageSource: string;
  /** The tab that the first impression reports. */
  position: number;
  isAmbassador: boolean;
}

/** The selection of a profile's tabs, with their impressions and scroll positions. */
export function useProfileTabs({ targetUserId, pageSource, position, isAmbassador }: Options) {
  const [navBarVisible, setNavBarVisible] = useState(false);
  const lists = useRef<(Pick<FlatList, 'scrollToOffset'> | null)[]>([]);
  const lastYByTab = useRef<number[]>([]);

  const logPageImpression = (index: number) =>
    LoggingEvent.PAGE_IMP_FORUM_PROFILE({
      tgt_user_id: targetUserId,
      position: index,
      tab_index: index,
      tab_name: allPages[index]?.tabName,
      page_source: pageSource,
    });
  useOnMount(() => logPageImpression(position));

  const tabs = useLazyTabs(
    allPages.map(({ key }) => key),
    {
      // A list last seen at 120 is sent to 121; one that was never scrolled, or was pulled down to
      // -30, is sent to 1.
      onSelect(index) {
        // The extra point makes the list report a scroll, so that the header takes up its position.
        const offset = Math.max(0, lastYByTab.current[index] ?? 0) + 1;
        lists.current[index]?.scrollToOffset({ offset, animated: true });
        logPageImpression(index);
      },
    },
  );

  const autoSwitchTab = useRef(true);
  // Runs after each render, so an `isAmbassador` that turns true later still switches the tab. The
  // ref is cleared first, so that a tab the viewer chooses afterwards is not overridden.
  useEffect(() => {
    if (!isAmbassador || !autoSwitchTab.current) return;
    autoSwitchTab.current = false;
    tabs.selectTab(PICTURES_TAB);
  });

  const listProps = (index: number) => ({
    ref(list: Pick<FlatList, 'scrollToOffset'> | null) {
      lists.current[index] = list;
    },
    onScroll({ nativeEvent: { contentOffset } }: NativeSyntheticEvent<NativeScrollEvent>) {
      lastYByTab.current[index] = contentOffset.y;
      // The limit itself does not count: at 56 the bar is still hidden, at 57 it shows.
      setNavBarVisible(contentOffset.y > NAV_BAR_OFFSET);
    },
    scrollsToTop: index === tabs.tabIndex,
    showsVerticalScrollIndicator: navBarVisible,
  });

  return { tabs, navBarVisible, listProps };
}
