import { useEffect, useState } from 'react';
import type { FlatListProps, ViewabilityConfig, ViewToken } from 'react-native';
import { useLatest } from '#utils/hooks/useLatest.ts';

interface SeenRule {
  afterMs: number;
  viewabilityConfig: ViewabilityConfig;
}

/** A wholly visible row always counts; a partly hidden one has to cover this share of the list. */
const IMPRESSION: SeenRule = { afterMs: 500, viewabilityConfig: { viewAreaCoveragePercentThreshold: 60 } };

type SeenProps<Row> = Required<Pick<FlatListProps<Row>, 'viewabilityConfig' | 'onViewableItemsChanged'>>;

/**
 * List props that report a row once it has stayed in view (500 ms by default), and again each time it comes back. A
 * list cannot detect that its tab is hidden, so pass `isOnScreen` as false then.
 */
export function useSeenRows<Row>(
  onSeen: (row: Row, index: number) => void,
  isOnScreen = true,
  { afterMs, viewabilityConfig } = IMPRESSION,
): SeenProps<Row> {
  const latest = useLatest({ onSeen, isOnScreen });
  const [watch] = useState(() => {
    let inView = new Map<string, ViewToken<Row>>();
    const timers = new Map<string, ReturnType<typeof setTimeout>>();

    const report = (key: string) => {
      const token = inView.get(key);
      if (token) latest.current.onSeen(token.item, token.index ?? 0);
    };
    // A timer that has fired keeps its entry, so that its row is not reported again while it stays in view.
    const timeRows = (isTiming: boolean) => {
      for (const [key, timer] of timers) {
        if (isTiming && inView.has(key)) continue;
        clearTimeout(timer);
        timers.delete(key);
      }
      if (!isTiming) return;
      for (const key of inView.keys()) {
        if (!timers.has(key))
          timers.set(
            key,
            setTimeout(() => report(key), afterMs),
          );
      }
    };
    const listProps: SeenProps<Row> = {
      viewabilityConfig,
      onViewableItemsChanged({ viewableItems }) {
        inView = new Map(viewableItems.map((token) => [token.key, token]));
        timeRows(latest.current.isOnScreen);
      },
    };
    return { timeRows, listProps };
  });

  useEffect(() => {
    watch.timeRows(isOnScreen);
    return () => watch.timeRows(false);
  }, [watch, isOnScreen]);

  return watch.listProps;
}
