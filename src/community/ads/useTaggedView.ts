import { useState } from 'react';
import { findNodeHandle, type View } from 'react-native';

export type TaggedView = ReturnType<typeof useTaggedView>['view'];

/**
 * Tracks the tag by which the host finds a view. Spread `view` on that view: it keeps React Native from flattening it
 * or detaching it off screen.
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
