import { useEffect, useRef } from 'react';
import { type FlatListProps, StyleSheet } from 'react-native';
import { useLatest } from '#utils/hooks/useLatest.ts';

type SizeProps = Pick<FlatListProps<unknown>, 'onLayout' | 'onContentSizeChange'>;
type ListProps = SizeProps & Partial<Pick<FlatListProps<unknown>, 'data' | 'contentContainerStyle'>>;

/** New rows need this long to report their size. */
const SETTLE_MS = 100;

/**
 * List props that call `onEndReached` also while the rows do not fill the list. React Native waits for a scroll, and
 * such a list cannot be scrolled. The list's own size callbacks are passed in and still called.
 */
export function useEndReached(onEndReached: () => void, own: ListProps = {}): SizeProps & { onEndReached(): void } {
  const height = useRef(0);
  const contentHeight = useRef(0);
  const latest = useLatest(onEndReached);
  const { minHeight } = StyleSheet.flatten(own.contentContainerStyle) ?? {};
  const { data } = own;
  // Content with a minimum height does not change its size for rows that stay below it.
  useEffect(() => {
    if (!data || typeof minHeight !== 'number') return;
    let timer = setTimeout(() => {
      // After a busy moment the size is still in line, so the check goes behind it.
      timer = setTimeout(() => {
        // A phone rounds the height to whole pixels, so it may exceed the minimum by a fraction.
        if (contentHeight.current < minHeight + 1) latest.current();
      });
    }, SETTLE_MS);
    return () => clearTimeout(timer);
  }, [data, minHeight, latest]);

  return {
    onEndReached,
    onLayout(event) {
      height.current = event.nativeEvent.layout.height;
      own.onLayout?.(event);
    },
    onContentSizeChange(width, newHeight) {
      contentHeight.current = newHeight;
      if (newHeight <= height.current) onEndReached();
      own.onContentSizeChange?.(width, newHeight);
    },
  };
}
