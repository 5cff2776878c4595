import type { AdConfig } from '#api/records.ts';
import { TopicListAd } from './AdRow.tsx';
import { hasAdAfter } from './hasAdAfter.ts';
import { useAdAnimations } from './useAdAnimations.ts';

/** The ads between search results: `renderAd` follows each row, and the rest are props of the list. */
export function useSearchAds(adConfig: AdConfig | undefined, { showSeparator = true } = {}) {
  const { keepAd, playAds } = useAdAnimations();
  const renderAd = (index: number) =>
    adConfig && hasAdAfter(adConfig, index) ? (
      <TopicListAd
        // The ad under the first row is never replayed.
        ref={index > 0 ? keepAd(index) : undefined}
        pageSource="search-result"
        adConfig={adConfig}
        showSeparator={showSeparator}
      />
    ) : null;
  return { renderAd, onViewableItemsChanged: playAds, extraData: adConfig };
}
