import { Children, isValidElement, type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewProps,
  useWindowDimensions,
  View,
} from 'react-native';

export interface PagerHandle {
  /** The page on screen, counted from 0. */
  readonly index: number;
  goTo(index: number, animated?: boolean): void;
}

interface Props
  extends Pick<ScrollViewProps, 'bounces' | 'keyboardShouldPersistTaps' | 'scrollEnabled' | 'scrollsToTop' | 'style'> {
  ref?: Ref<PagerHandle>;
  /** The page that is shown first. */
  initialIndex?: number;
  /** A page's width; defaults to the window's. */
  width?: number;
  /** Called when the user has swiped to a page. Pages that `goTo` shows or passes are not reported. */
  onSelect?: (index: number) => void;
  /** One page each. A page with a key stays mounted when it moves. */
  children?: ReactNode;
}

/** Pages side by side, one of them on screen. Its owner decides which of them have content. */
export function Pager({ ref, initialIndex = 0, width, onSelect, children, ...scrolling }: Props) {
  const window = useWindowDimensions();
  const pageWidth = width ?? window.width;
  const pages = Children.toArray(children);
  const scroller = useRef<ScrollView>(null);
  const selected = useRef(initialIndex);
  const moving = useRef(false);
  const [start] = useState({ x: initialIndex * pageWidth, y: 0 });

  const existing = (index: number) => Math.max(0, Math.min(index, pages.length - 1));
  const goTo = (index: number, animated = true) => {
    selected.current = existing(index);
    moving.current = animated;
    scroller.current?.scrollTo({ x: selected.current * pageWidth, animated });
  };
  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const index = existing(Math.round(nativeEvent.contentOffset.x / pageWidth));
    if (index === selected.current) {
      moving.current = false;
    } else if (!moving.current) {
      selected.current = index;
      onSelect?.(index);
    }
  };

  useImperativeHandle(ref, () => ({
    get index() {
      return existing(selected.current);
    },
    goTo,
  }));

  return (
    <ScrollView
      {...scrolling}
      ref={scroller}
      horizontal
      pagingEnabled
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      contentOffset={start}
      // Realigns the current page when the window rotates or the last page is removed.
      onContentSizeChange={() => goTo(selected.current, false)}
      onScrollBeginDrag={() => {
        moving.current = false;
      }}
      onScroll={follow}
    >
      {pages.map((page, index) => (
        <View key={isValidElement(page) ? page.key : index} style={{ width: pageWidth }}>
          {page}
        </View>
      ))}
    </ScrollView>
  );
}
