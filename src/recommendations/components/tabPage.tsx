import type { Ref } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';
import { useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { iosStatusBarHeight } from '#utils/screen.ts';

/** The handle through which a page controls the list on one of its tabs. */
export interface TabPageHandle {
  /** Called whenever the tab is selected; the list loads its first data unless it has done so. */
  triggerFirstLoad(): void;
  /** Scrolls to the top and loads again. */
  refresh?(): void;
  scrollTo?(y: number): void;
  scrollToTop?(): void;
}

export interface TabPageProps {
  ref?: Ref<TabPageHandle>;
  /** The hosting page's id: the channel of the composers that the list opens. */
  pageId?: string;
  /** The height of a header that the page renders over the list. */
  contentInsetTop?: number;
  /** The style of the list's content container. */
  flatListStyle?: StyleProp<ViewStyle>;
  /** False while another tab is shown, so that no impressions are logged. */
  isOnScreen?: boolean;
  onScrollYUpdate?: (y: number) => void;
}

/** List props that report the vertical offset. */
export const scrollYProps = (onScrollY?: (y: number) => void) => ({
  scrollEventThrottle: 16,
  onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => onScrollY?.(nativeEvent.contentOffset.y),
});

/** List props that leave room for a header: an inset on iOS, a blank header row on Android. */
export function topInsetProps(contentInsetTop = 0, { belowStatusBar = false } = {}) {
  if (contentInsetTop <= 0) return {};
  if (Platform.OS === 'android') {
    return { ListHeaderComponent: <View style={{ height: contentInsetTop }} />, progressViewOffset: contentInsetTop };
  }
  const top = contentInsetTop - (belowStatusBar ? iosStatusBarHeight() : 0);
  return {
    contentInset: { top },
    scrollIndicatorInsets: { top },
    contentOffset: { x: 0, y: -contentInsetTop },
    progressViewOffset: top,
  };
}

/** Calls back when the user taps the host's tab again while it shows recommendations. */
export function useAppTabRetap(callback: () => void): void {
  useBusEvent(J6PubSubEvents.DOUBLE_TAP_RECOMMEND_TAB, callback);
  useBusEvent(J6PubSubEvents.EVENT_RETAP_HOME_TAB, (event) => {
    if (event?.tab_name === 'registry') callback();
  });
}
