import { Children, isValidElement, type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewProps,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { NetworkErrorView } from '#common/NetworkErrorView.tsx';
import { clamp } from '#utils/numbers.ts';
import { RowBoundary, type RowBoundaryProps } from './list/RowBoundary.tsx';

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
  /** Called when a page fills the pager, after a swipe or `goTo`. */
  onSettle?: (index: number) => void;
  onDragChange?: (dragging: boolean) => void;
  /** Shown in place of a page that throws while rendering. Defaults to the error view with a retry. */
  fallback?: RowBoundaryProps['fallback'];
  /** When false, a page that throws takes the whole screen with it, as it does outside a pager. */
  guarded?: boolean;
  /** Each child is one page. A page with a key stays mounted when it moves. */
  children?: ReactNode;
}

/** A hidden page is mounted, but takes no space and has no index. */
export const PagerPage = ({ children }: { hidden?: boolean; children?: ReactNode }) => children;

export const isHiddenPage = (page: ReactNode): boolean =>
  isValidElement<{ hidden?: boolean }>(page) && page.type === PagerPage && Boolean(page.props.hidden);

const errorView: Props['fallback'] = (retry) => <NetworkErrorView onRefresh={() => retry()} />;

/** Pages side by side, one of them on screen. The parent decides which of them have content. */
export function Pager(props: Props) {
  const { ref, initialIndex = 0, width, onSelect, onSettle, onDragChange, ...rest } = props;
  const { fallback = errorView, guarded = true, children, ...scrolling } = rest;
  const window = useWindowDimensions();
  const pageWidth = width ?? window.width;
  const pages = Children.toArray(children);
  const scroller = useRef<ScrollView>(null);
  const selected = useRef(initialIndex);
  const moving = useRef(false);
  const [start] = useState({ x: initialIndex * pageWidth, y: 0 });

  const count = pages.filter((page) => !isHiddenPage(page)).length;
  const existing = (index: number) => clamp(index, 0, count - 1);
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
    if (index === selected.current && Math.abs(nativeEvent.contentOffset.x - index * pageWidth) < 1) onSettle?.(index);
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
        onDragChange?.(true);
      }}
      onScrollEndDrag={() => onDragChange?.(false)}
      onScroll={follow}
    >
      {pages.map((page, index) => (
        <View
          key={isValidElement(page) ? page.key : index}
          aria-hidden={isHiddenPage(page)}
          style={[styles.page, { width: pageWidth }, isHiddenPage(page) && styles.hidden]}
        >
          {guarded ? <RowBoundary fallback={fallback}>{page}</RowBoundary> : page}
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, flexShrink: 1 },
  hidden: { position: 'absolute', top: 0, bottom: 0, opacity: 0, pointerEvents: 'none' },
});
