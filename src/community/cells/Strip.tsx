/*
 * Provides the frame for bands of cards in a feed: Strip draws the header and background,
 * CardScroller lays cards out in a row that scrolls sideways, and `cardStyles` gives the cards a
 * common look. The caller combines them by passing its cards, in a scroller or not, as the
 * children of a Strip.
 */
import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { J6Button } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText } from '#components/j6/Text.tsx';
import { lightBackgroundColor } from '#utils/colors.ts';

interface Props {
  title?: string;
  /** When given, the title has a "See more" link. */
  onSeeMore?: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A titled band of cards between the rows of a feed. */
export const Strip = ({ title, onSeeMore, style, children }: Props) => (
  <View style={[styles.band, { backgroundColor: lightBackgroundColor() }, style]}>
    <View style={styles.header}>
      <SemiboldText numberOfLines={1} style={styles.title}>
        {title}
      </SemiboldText>
      {onSeeMore && <J6Button text="See more" style={styles.more} onPress={onSeeMore} />}
    </View>
    {children}
  </View>
);

/**
 * The gap and the side padding belong to the scrolled content, so cards slide up to the edge of
 * the screen instead of being cut off 16 points before it.
 */
export const CardScroller = ({ children }: { children: ReactNode }) => (
  <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.cards}>
    {children}
  </ScrollView>
);

/**
 * The `ViewStyle` annotation keeps values such as 'hidden' from widening to `string`, which the
 * spreads below would not accept.
 */
const frame: ViewStyle = {
  borderWidth: StyleSheet.hairlineWidth,
  borderColor: J6Colors.border,
  borderRadius: 8,
  overflow: 'hidden',
  backgroundColor: 'white',
};

/**
 * With `withButton`, the automatic top margin of `button` takes up the height left over, so
 * buttons line up at the bottom of cards whose texts differ in length.
 */
export const cardStyles = StyleSheet.create({
  card: { ...frame, width: 160 },
  wide: { ...frame, marginHorizontal: 16 },
  withButton: { minHeight: 210, alignItems: 'center' },
  button: { width: 122, height: 30, marginTop: 'auto', marginBottom: 14 },
  buttonText: { letterSpacing: 0 },
});

const styles = StyleSheet.create({
  band: { paddingBottom: 16 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12, height: 44, paddingHorizontal: 16 },
  title: { flex: 1, fontSize: 13, letterSpacing: 1.5 },
  more: { alignSelf: 'stretch' },
  cards: { gap: 12, paddingHorizontal: 16 },
});
