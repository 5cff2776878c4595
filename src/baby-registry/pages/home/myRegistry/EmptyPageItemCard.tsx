/*
 * Draws one numbered suggestion card: a coloured ground with artwork in the bottom right corner, a
 * step number with a title, and a pill that looks like a button. The whole card is the pressable
 * element, and the pill has no handler. The artwork grows with the window's width, but beyond its
 * natural size only up to the card's minimum height. `StepLabel` is exported so that other content
 * can carry the same kind of number.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { BoldText } from '#components/j6/Text.tsx';
import type { SizedPicture } from '#img/picture.tsx';
import { HighlightText } from '#nivo-ui/HighlightText.tsx';

/**
 * Both the card's minimum height and the cap for scaled artwork. Long text can make the card
 * higher, but not the picture.
 */
const CARD_HEIGHT = 124;

export interface ActionCard {
  title: string;
  /**
   * Fills the card and also colours the digit on its white disc.
   */
  color?: string;
  Picture?: SizedPicture;
  /** The artwork's distance from the right edge. */
  right: number;
  buttonText: string;
  /** The button starts with a search icon instead of ending with an arrow. */
  isSearch?: boolean;
  onPress: () => void;
}

/**
 * Keeps the proportions. A 120 by 100 picture becomes 132 by 110 at factor 1.1; at factor 2 the
 * height stops at 124 and the width at 148.8. At exactly 1 the natural size is used without the
 * cap.
 */
function scaledSize({ width, height }: SizedPicture['size'], factor: number) {
  const shownHeight = factor === 1 ? height : Math.min(height * factor, CARD_HEIGHT);
  return { width: (shownHeight * width) / height, height: shownHeight };
}

export function EmptyPageItemCard({
  number,
  color,
  Picture,
  right,
  isSearch,
  ...card
}: ActionCard & { number: number }) {
  // 375 is the width at which artwork has its natural size. The hook renders the card again when
  // the window changes, for example on rotation.
  const factor = useWindowDimensions().width / 375;
  return (
    <Touchable
      accessibilityRole="button"
      activeOpacity={0.8}
      style={[styles.card, { backgroundColor: color }]}
      onPress={card.onPress}
    >
      {Picture && <Picture {...scaledSize(Picture.size, factor)} style={[styles.picture, { right }]} />}
      <View style={styles.heading}>
        <StepLabel number={number} color={color} />
        <HighlightText
          text={card.title}
          style={styles.titleBox}
          textStyle={styles.title}
          highlightFont="semibold"
          highlightColor="white"
        />
      </View>
      <View style={styles.pill}>
        {isSearch && <Icon name="search" size={18} color="white" />}
        <BoldText style={styles.buttonText}>{card.buttonText}</BoldText>
        {!isSearch && <Icon name="arrow-right" size={18} color="white" />}
      </View>
    </Touchable>
  );
}

/**
 * The digit ignores the system's font scaling because the disc stays 18 wide and high.
 */
export function StepLabel({ number, color, disc = 'white' }: { number: number; color?: string; disc?: string }) {
  return (
    <View style={[styles.disc, { backgroundColor: disc }]}>
      <BoldText allowFontScaling={false} style={[styles.digit, { color }]}>
        {number}
      </BoldText>
    </View>
  );
}

/**
 * The heading's right margin of 84 keeps the title off the artwork, which is positioned absolutely
 * and takes no room in the layout.
 */
const styles = StyleSheet.create({
  card: {
    minHeight: CARD_HEIGHT,
    justifyContent: 'space-between',
    gap: 12,
    padding: 16,
    borderRadius: 20,
    overflow: 'hidden',
  },
  picture: { position: 'absolute', bottom: 0 },
  heading: { flexDirection: 'row', gap: 8, marginRight: 84 },
  titleBox: { flex: 1 },
  title: { fontSize: 16, lineHeight: 19, color: 'white' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    width: 167,
    minHeight: 34,
    marginLeft: 26,
    paddingVertical: 3,
    paddingHorizontal: 12,
    borderRadius: 17,
    backgroundColor: '#ffffff33',
  },
  buttonText: { flexShrink: 1, fontSize: 16, lineHeight: 19, color: 'white' },
  disc: { width: 18, height: 18, borderRadius: 9, alignItems: 'center', justifyContent: 'center' },
  digit: { fontSize: 14, lineHeight: 18 },
});
