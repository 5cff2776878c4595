import { useRef } from 'react';
import type { ScrollViewProps } from 'react-native';

type SizeProps = Pick<ScrollViewProps, 'onLayout' | 'onContentSizeChange'>;

/**
 * List props that call `onEndReached` also while the rows do not fill the list. React Native waits for a scroll, and
 * such a list cannot be scrolled. The list's own size callbacks are passed in and still called.
 */
export function useEndReached(onEndReached: () => void, own: SizeProps = {}): SizeProps & { onEndReached(): void } {
  // The two heights arrive in either order.
  const heights = useRef({ list: 0, content: Number.POSITIVE_INFINITY }).current;
  return {
    onEndReached,
    onLayout(event) {
      const fitted = heights.content <= heights.list;
      heights.list = event.nativeEvent.layout.height;
      if (!fitted && heights.content <= heights.list) onEndReached();
      own.onLayout?.(event);
    },
    onContentSizeChange(width, contentHeight) {
      heights.content = contentHeight;
      if (contentHeight <= heights.list) onEndReached();
      own.onContentSizeChange?.(width, contentHeight);
    },
  };
}
