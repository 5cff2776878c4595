import { useRef } from 'react';
import type { ScrollViewProps } from 'react-native';

type SizeProps = Pick<ScrollViewProps, 'onLayout' | 'onContentSizeChange'>;

/**
 * List props that call `onEndReached` also while the rows do not fill the list. React Native waits for a scroll, and
 * such a list cannot be scrolled. The list's own size callbacks are passed in and still called.
 */
export function useEndReached(onEndReached: () => void, own: SizeProps = {}): SizeProps & { onEndReached(): void } {
  const height = useRef(0);
  return {
    onEndReached,
    onLayout(event) {
      height.current = event.nativeEvent.layout.height;
      own.onLayout?.(event);
    },
    onContentSizeChange(width, contentHeight) {
      if (contentHeight <= height.current) onEndReached();
      own.onContentSizeChange?.(width, contentHeight);
    },
  };
}
