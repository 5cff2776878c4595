import dayjs from 'dayjs';
import { createRef, type ReactNode, useRef, useState } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { updateUserLastAccessNewListTime } from '#app/slices/coupons.ts';
import { useAppDispatch, useAppSelector } from '#app/store.ts';
import { NetworkErrorView } from '#common/NetworkErrorView.tsx';
import { Pager, type PagerHandle } from '#components/Pager.tsx';
import { TabStrip } from '#components/tabs/TabStrip.tsx';
import { AppInfo } from '#native-modules/AppInfo.ts';
import type { TabPageHandle } from '#recommendations/components/tabPage.tsx';
import { navBarTintColor } from '#utils/colors.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';

export const TAB_BAR_HEIGHT = 40;

export interface HomeTab {
  title: string;
  /** Logged when the page opens on the tab, and when the user taps or swipes to it. */
  impressionEvent: string;
  /** The NEW tab has a red dot until the day's first visit. */
  isNewList?: boolean;
}

interface Options {
  initialIndex: number;
  /** How many tabs on either side of the selected one load their lists too. */
  preloadedTabs?: number;
}

export type HomeTabs = ReturnType<typeof useHomeTabs>;

/** The selection of a home's tabs. `lists` holds a ref for each tab's list. */
export function useHomeTabs(tabs: readonly HomeTab[], { initialIndex, preloadedTabs = 0 }: Options) {
  const dispatch = useAppDispatch();
  const [index, setIndex] = useState(initialIndex);
  const [lists] = useState(() => tabs.map(() => createRef<TabPageHandle>()));
  const pager = useRef<PagerHandle>(null);

  const logImpression = (at: number) => AppInfo.log((tabs[at] as HomeTab).impressionEvent);
  useOnMount(() => logImpression(initialIndex));

  const loadAround = (at: number) => {
    for (const list of lists.slice(Math.max(0, at - preloadedTabs), at + preloadedTabs + 1)) {
      list.current?.triggerFirstLoad();
    }
  };
  const show = (at: number) => {
    loadAround(at);
    setIndex(at);
    if (tabs[at]?.isNewList) dispatch(updateUserLastAccessNewListTime(Date.now()));
  };
  const selectTab = (at: number) => {
    show(at);
    pager.current?.goTo(at, false);
  };
  return {
    tabs,
    index,
    lists,
    pager,
    selectTab,
    triggerFirstLoads: () => loadAround(index),
    onPressTab(at: number) {
      logImpression(at);
      selectTab(at);
    },
    onSwipe(at: number) {
      logImpression(at);
      show(at);
    },
  };
}

interface BarProps {
  homeTabs: HomeTabs;
  height?: number;
  dotSize?: number;
  dotColor?: string;
}

export function HomeTabBar({ homeTabs, height = TAB_BAR_HEIGHT, dotSize = 8, dotColor }: BarProps) {
  const lastVisit = useAppSelector(({ coupons }) => coupons.userLastAccessNewListTime);
  const isUnread = lastVisit < dayjs().startOf('day').valueOf();
  const tint = navBarTintColor();
  return (
    <TabStrip
      tabs={homeTabs.tabs.map(({ title, isNewList }) => ({ key: title, title, hasRedDot: isNewList && isUnread }))}
      activeIndex={homeTabs.index}
      onPress={homeTabs.onPressTab}
      tabItemStyle={{ height }}
      redDot={{ size: dotSize, color: dotColor, borderSize: 1, pos: { top: -3, right: -dotSize - 3 } }}
      {...(Platform.OS === 'android' && {
        activeColor: 'white',
        inactiveColor: '#ffffffb4',
        stripStyle: { backgroundColor: tint, borderTopColor: tint },
      })}
    />
  );
}

/** Takes one child for each tab. */
export function HomeTabPager({ homeTabs, children }: { homeTabs: HomeTabs; children: ReactNode }) {
  return (
    <Pager
      ref={homeTabs.pager}
      initialIndex={homeTabs.index}
      scrollsToTop={false}
      style={styles.pager}
      onSelect={homeTabs.onSwipe}
      // A tab's list starts to load when the tab is selected, not on mount.
      fallback={(retry) => <NetworkErrorView onRefresh={() => retry(homeTabs.triggerFirstLoads)} />}
    >
      {children}
    </Pager>
  );
}

const styles = StyleSheet.create({
  pager: { flex: 1 },
});
