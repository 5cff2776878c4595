import { useState } from 'react';
import { Animated } from 'react-native';
import { useLatest } from '#utils/hooks/useLatest.ts';
import type { MyRegistryRow } from './categoryRows.ts';

const FADE_MS = 3000;

/** The highlights of new rows. They outlive the rows' views, which the list mounts and unmounts as it scrolls. */
export function useHighlights(onFaded: (uuid: string) => void) {
  const latestOnFaded = useLatest(onFaded);

  const [highlights] = useState(() => {
    const opacities = new Map<string, Animated.Value>();
    const viewedItemSet = new Set<string>();
    return {
      /** Returns undefined for a row that is not new, or has been seen. */
      opacityOf({ uuid, isJustAdded }: MyRegistryRow): Animated.Value | undefined {
        if (!isJustAdded || viewedItemSet.has(uuid)) return undefined;
        if (!opacities.has(uuid)) opacities.set(uuid, new Animated.Value(1));
        return opacities.get(uuid);
      },
      /** Returns whether the row has a highlight. */
      fade(uuid: string): boolean {
        const opacity = opacities.get(uuid);
        if (opacity && !viewedItemSet.has(uuid)) {
          viewedItemSet.add(uuid);
          Animated.timing(opacity, {
            toValue: 0,
            duration: FADE_MS,
            useNativeDriver: true,
            isInteraction: false,
          }).start(() => {
            opacities.delete(uuid);
            latestOnFaded.current(uuid);
          });
        }
        return Boolean(opacity);
      },
      forget: (uuid: string) => void viewedItemSet.delete(uuid),
    };
  });
  return highlights;
}
