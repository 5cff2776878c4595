/*
 * Lists further offers as full-width cards under a headline, for both detail layouts.
 */
import { StyleSheet, View } from 'react-native';
import type { OfferRecord } from '#api/DorxAPIClient.ts';
import { SemiboldText } from '#components/j6/Text.tsx';
import { RowBoundary } from '#components/list/RowBoundary.tsx';
import { OfferCard } from './OfferCard.tsx';

interface Props {
  relatedOffers?: OfferRecord[];
  headline?: string;
}

/**
 * A missing or empty list renders nothing, so no headline stands alone.
 */
export function RelatedOffers({ relatedOffers, headline = 'You may also like' }: Props) {
  if (!relatedOffers?.length) return null;
  // The key is read outside the row's RowBoundary, so a null entry would break the whole list here
  // without the `?.`.
  return (
    <View style={styles.band}>
      <SemiboldText accessibilityRole="header" style={styles.headline}>
        {headline}
      </SemiboldText>
      {relatedOffers.map((offer) => (
        <RowBoundary key={offer?.id} record={offer}>
          <OfferCard offer={offer} isFullWidthRender />
        </RowBoundary>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  band: { padding: 16, gap: 16, backgroundColor: 'white' },
  headline: { fontSize: 18 },
});
