/*
 * Shows a store's quotes as swipeable cards with a row of dots below. The pager reports the
 * selected page, and that index, the only state here, decides which dot is coloured.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TpbrTab } from '#api/partnerStoreRecords.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { BoldItalicText, BoldText, Text } from '#components/j6/Text.tsx';
import { Pager } from '#components/Pager.tsx';
import { Section } from './Section.tsx';

/**
 * Cards and dots come from the same array in the same order, so a page's index is also its dot's
 * index. Both use the quote's text as the key, so it must be unique.
 */
export function TpbrCommentsCarousel({
  comments: { title, quote = [] },
}: {
  comments: NonNullable<TpbrTab['comments']>;
}) {
  const [currentIndex, setCurrentIndex] = useState(0);
  // Without quotes the whole section goes, heading and divider included. The check has to stay
  // below `useState`, since hooks must run on each render.
  if (quote.length === 0) return null;
  return (
    <Section title={title}>
      <Pager style={styles.pager} onSelect={setCurrentIndex}>
        {quote.map(({ content, subscript }) => (
          <View key={content} style={styles.card}>
            <BoldText style={[styles.mark, styles.opening]}>“</BoldText>
            <BoldItalicText numberOfLines={9} style={styles.content}>
              {content}
            </BoldItalicText>
            <Text style={styles.subscript}>{subscript}</Text>
            <BoldText style={[styles.mark, styles.closing]}>”</BoldText>
          </View>
        ))}
      </Pager>
      <View style={styles.dots}>
        {quote.map(({ content }, index) => (
          <View key={content} style={[styles.dot, index === currentIndex && styles.currentDot]} />
        ))}
      </View>
    </Section>
  );
}

/**
 * The pager has a fixed height, so the content is cut at nine lines: 9 * 27 = 243 of the 396. The
 * quotation marks are positioned absolutely and take no part in the centring of the text.
 */
const styles = StyleSheet.create({
  pager: { height: 396 },
  card: {
    flex: 1,
    justifyContent: 'center',
    rowGap: 16,
    marginHorizontal: 24,
    marginVertical: 12,
    paddingHorizontal: 32,
    borderRadius: 12,
    backgroundColor: 'white',
    boxShadow: '0 2px 10px rgba(69, 64, 112, 0.16)',
  },
  content: { fontSize: 20, lineHeight: 27, textAlign: 'center' },
  subscript: { fontSize: 15, textAlign: 'center', color: J6Colors.lightText },
  mark: { position: 'absolute', fontSize: 72, lineHeight: 80, color: J6Colors.nivoPurple },
  opening: { top: 8, left: 20 },
  closing: { bottom: -16, right: 20 },
  dots: { flexDirection: 'row', justifyContent: 'center', columnGap: 10 },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: '#5b62d238' },
  currentDot: { backgroundColor: J6Colors.nivoPurple },
});
