import { useState } from 'react';
import type { ViewToken } from 'react-native';
import type { AdRowHandle } from './AdCallToAction.tsx';

/**
 * Replays an ad's call to action when its row comes into view or leaves it. `keepAd(index)` is the ad's `ref`, and
 * `playAds` the list's `onViewableItemsChanged`.
 */
export function useAdAnimations() {
  const [animations] = useState(() => {
    const ads = new Map<number, AdRowHandle>();
    return {
      keepAd: (index: number) => (ad: AdRowHandle | null) => {
        if (ad) ads.set(index, ad);
        else ads.delete(index);
      },
      playAds({ changed }: { changed: ViewToken[] }) {
        for (const { index, isViewable } of changed) ads.get(index ?? -1)?.playCTAAnimation(isViewable ? undefined : 0);
      },
    };
  });
  return animations;
}
