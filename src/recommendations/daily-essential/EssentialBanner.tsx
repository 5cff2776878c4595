/*
 * Shows a promotional message with a picture and a close button, at a height that the page can
 * compute without measuring. It keeps no state: closing dispatches to the store, and the page
 * reads the store to decide whether to render the banner and reserve room for it.
 */
import { PixelRatio, StyleSheet, View } from 'react-native';
import { userClosedEssentialBanner } from '#app/slices/coupons.ts';
import { useAppDispatch } from '#app/store.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { MarkdownText } from '#components/j6/MarkdownText.tsx';
import { TrustedPicks } from '#recommendations/img/trusted_picks.tsx';

/** The message takes four lines, at any text size. */
export const bannerHeight = () => 78 * Math.max(1, PixelRatio.getFontScale());

/**
 * It has to fill exactly `bannerHeight()`, which the lists add to their padding: 78 at font scale
 * 1 or below, 117 at 1.5.
 */
export function EssentialBanner() {
  const dispatch = useAppDispatch();
  return (
    <View style={[styles.banner, { height: bannerHeight() }]}>
      <MarkdownText
        markdown="Get the most trusted and reliable **recommendations** on products or services from the Nivo Community!"
        numberOfLines={4}
        style={styles.message}
        textStyle={styles.text}
      />
      <TrustedPicks />
      <Touchable
        accessibilityRole="button"
        accessibilityLabel="Close banner"
        hitSlop={touchArea(16)}
        style={styles.close}
        onPress={() => dispatch(userClosedEssentialBanner(true))}
      >
        <Icon name="close" size={16} color={J6Colors.lightText} />
      </Touchable>
    </View>
  );
}

/**
 * Four lines of 18 take 72 of the 78 points. The right padding of 24 is the close icon's 16 plus
 * its offset of 8, which keeps the picture clear of it.
 */
const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingLeft: 16,
    paddingRight: 24,
    backgroundColor: `${J6Colors.nivoPurple}26`,
  },
  message: { flex: 1 },
  text: { fontSize: 14, lineHeight: 18, color: J6Colors.darkText },
  close: { position: 'absolute', top: 8, right: 8 },
});
