/*
 * Draws a pair of pill-shaped buttons, one that opens the guest view and one that shares. The
 * guest button navigates by itself and sends the current page's name along as the source. Sharing
 * is left to the parent, which can also hold a ref to that button.
 */
import type { Ref } from 'react';
import { StyleSheet, type View } from 'react-native';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { MAX_LABEL_SCALE } from '#components/base/fonts.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { MSemiBoldText, MSize, MView } from '#components/scaling/MSize.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { PageNav } from '#native-modules/PageNav.ts';

/**
 * Used for both the guest icon and its label, since the icon takes its color as a prop and the
 * text through its style.
 */
const GREY = '#666666';

interface Props {
  /**
   * Without a handler the share button is still drawn, and a press on it does nothing.
   */
  onPressShare?: () => void;
  /** A ref to the share button, to anchor a tooltip. */
  shareRef?: Ref<View>;
}

/** The two buttons that show the registry to others. */
export function GuestViewAndShare({ onPressShare, shareRef }: Props) {
  // Passed to `currentPageName` at the time of the press, so the source is the page name as it
  // stands then, not at render.
  const component = useAnalyticsComponent();
  // The guest button needs its own accessibility label because its visible text is broken over two
  // lines. The share button can be read from its text.
  return (
    <MView style={styles.pair}>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel="Guest view"
        hitSlop={touchArea(80, 36)}
        onPress={() => PageNav.openGuestView({ pageSource: AppInfo.currentPageName(component) })}
      >
        <MView style={[styles.button, styles.guest]}>
          <Icon name="guest" size={MSize(24)} color={GREY} />
          <MSemiBoldText maxFontSizeMultiplier={MAX_LABEL_SCALE} style={styles.guestText}>
            {'GUEST\nVIEW'}
          </MSemiBoldText>
        </MView>
      </Touchable>
      <Touchable ref={shareRef} accessibilityRole="button" hitSlop={touchArea(80, 36)} onPress={() => onPressShare?.()}>
        <MView style={[styles.button, styles.share]}>
          <Icon name="share" size={MSize(24)} color="white" />
          <MSemiBoldText maxFontSizeMultiplier={MAX_LABEL_SCALE} style={styles.shareText}>
            SHARE
          </MSemiBoldText>
        </MView>
      </Touchable>
    </MView>
  );
}

/**
 * A radius of 18 is half the height of 36, which gives round ends, so the two must change
 * together. The guest label's two lines of 13 take 26 of that height.
 */
const styles = StyleSheet.create({
  pair: { flexDirection: 'row', gap: 8 },
  button: { flexDirection: 'row', alignItems: 'center', gap: 4, height: 36, paddingHorizontal: 10, borderRadius: 18 },
  guest: { borderWidth: 1, borderColor: '#eeeeee', backgroundColor: 'white' },
  guestText: { fontSize: 12, lineHeight: 13, color: GREY },
  share: { backgroundColor: J6Colors.nivoPurple },
  shareText: { fontSize: 12, color: 'white' },
});
