import { useState } from 'react';
import { findNodeHandle, type View } from 'react-native';

/**
 * A view that the host finds by its tag. The tag is there once the view is, and changes with it. `view` goes on the
 * view: it must stay one of the phone's own, neither merged into its parent nor detached while off the screen.
 */
export function useTaggedView() {
  const [tag, setTag] = useState<number | null>(null);
  const [view] = useState(() => ({
    ref: (found: View | null) => setTag(findNodeHandle(found)),
    collapsable: false,
    removeClippedSubviews: false,
  }));
  return { tag, view };
}
