/*
 * Provides the frame shared by the gift strips: a title, a spinner during loading, then a row of
 * cards. The caller supplies the request and the drawing of a card, so the strip knows nothing of
 * the card's type.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { CardScroller, Strip } from '#community/cells/Strip.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { useRetryOnRefresh } from '#components/list/useRetryOnRefresh.ts';
import { HighlightText } from '#nivo-ui/HighlightText.tsx';
import { toastLoadError } from '#utils/errorText.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { useOnSettled } from '#utils/hooks/useOnSettled.ts';
import { pluralize } from '#utils/numbers.ts';

interface Props<Card> {
  title: string;
  load(): Promise<Card[] | undefined>;
  /**
   * Must put a key on the element, since the results go straight into a mapped list.
   */
  renderCard(card: Card): ReactNode;
}

/** A strip that loads its own cards. After a failure it keeps its title, without cards. */
export function GiftStrip<Card>({ title, load, renderCard }: Props<Card>) {
  const cards = useLoad(load);
  // Only a failed load is offered for retry, so refreshing the feed does not load a strip again
  // that already has its cards.
  useRetryOnRefresh(cards.status === 'failed' ? cards.refresh : undefined);
  useOnSettled(cards, ({ error }) => {
    if (error) toastLoadError(error);
  });
  return (
    <Strip title={title} style={styles.strip}>
      {cards.status === 'loading' ? (
        <ActivityIndicator accessibilityLabel="Loading" color={J6Colors.darkText} style={styles.spinner} />
      ) : (
        <CardScroller>{cards.data?.map(renderCard)}</CardScroller>
      )}
    </Strip>
  );
}

/**
 * A count that the server left out shows as 0.
 */
export const GiftCount = ({ count = 0, verb }: { count?: number; verb: 'Sent' | 'Received' }) => (
  <HighlightText
    text={`**${count}** ${pluralize(count, 'Gift')} ${verb}`}
    numberOfLines={1}
    highlightFont="bold"
    highlightColor={J6Colors.darkText}
    textStyle={styles.count}
  />
);

/**
 * The minimum height reserves room during loading, so that the rows below move less when the cards
 * arrive.
 */
const styles = StyleSheet.create({
  strip: { minHeight: 270 },
  spinner: { marginTop: 100 },
  count: { fontSize: 13, lineHeight: 17, color: J6Colors.lightText },
});
