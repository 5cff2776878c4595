/*
 * Wraps `FlatList` with the defaults that the feeds share. Callers can override those that stand
 * before `props` in the JSX, but not the end, row, scroll and refresh handling after it. With
 * `scrollY` the list becomes an animated one, whose native event drives the value and also calls
 * the caller's `onScroll`.
 */
import { type Ref, useMemo } from 'react';
import { Animated, FlatList, type FlatListProps, StyleSheet } from 'react-native';
import { EVERY_ROW } from '#components/list/everyRow.ts';
import { useEndReached } from '#components/list/useEndReached.ts';
import { type RenderRow, useRowRenderer } from '#components/list/useRowRenderer.tsx';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { useLatest } from '#utils/hooks/useLatest.ts';

export const FIRST_ROWS = 20;

export interface FeedScrollProps extends Pick<FlatListProps<unknown>, 'onScroll'> {
  /**
   * Follows the scroll offset on the native driver, for a collapsing header. It must be set from the first render on.
   */
  scrollY?: Animated.Value;
}

interface Props<Row> extends FeedScrollProps, Omit<FlatListProps<Row>, 'renderItem' | 'onRefresh' | 'onEndReached'> {
  ref?: Ref<FlatList<Row>>;
  renderItem: RenderRow<Row>;
  onRefresh?(): void;
  onEndReached?(): void;
}

/**
 * Created once, outside the component, since a new component type on each render would mount the
 * list again. The cast brings back the generic row type.
 */
const AnimatedList = Animated.createAnimatedComponent(FlatList) as unknown as typeof FlatList;

/** The list of the community's feeds. Every row stays mounted, so that polls, ads and strips keep their state. */
export function FeedList<Row>({ renderItem, onRefresh, onEndReached, onScroll, scrollY, ...props }: Props<Row>) {
  const latestOnScroll = useLatest(onScroll);
  const animatedScroll = useMemo(
    () =>
      scrollY &&
      Animated.event([{ nativeEvent: { contentOffset: { y: scrollY } } }], {
        useNativeDriver: true,
        // Read through a ref, so that a new `onScroll` on each render does not create a new native
        // event.
        listener: (event: Parameters<NonNullable<typeof onScroll>>[0]) => latestOnScroll.current?.(event),
      }),
    [scrollY, latestOnScroll],
  );
  const pull = () => {
    AppInfo.tick();
    onRefresh?.();
  };
  // Adding or removing `scrollY` later would switch the component type, and with it drop the
  // mounted rows and the scroll position.
  const List = scrollY ? AnimatedList : FlatList;
  return (
    <List
      initialNumToRender={FIRST_ROWS}
      {...EVERY_ROW}
      removeClippedSubviews
      onEndReachedThreshold={0.1}
      scrollEventThrottle={16}
      style={styles.list}
      {...props}
      {...useEndReached(() => onEndReached?.(), props)}
      renderItem={useRowRenderer(renderItem, props.extraData)}
      onScroll={animatedScroll ?? onScroll}
      onRefresh={onRefresh && pull}
    />
  );
}

const styles = StyleSheet.create({ list: { flex: 1, backgroundColor: 'white' } });
