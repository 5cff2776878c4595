/*
 * Shows the site of an offer inside the app, with a coupon band above it and a bar of four icons
 * below. The frame, the progress bar and the two history icons work from one web object, so they
 * stay in step with each other. The band appears when the offer has a coupon code, and a press on
 * it copies the code and brings up the copy notice. The frame appears when there is an address;
 * the bar stays in either case.
 */
import { Linking, Platform, Share, StyleSheet, View } from 'react-native';
import type { OfferRecord } from '#api/DorxAPIClient.ts';
import { TitledPage } from '#common/TitledPage.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { Icon, type IconName } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { useWebPage } from '#components/web/useWebPage.ts';
import { WebFrame } from '#components/web/WebFrame.tsx';
import { WebProgressBar } from '#components/web/WebProgressBar.tsx';
import { useCopyNotice } from '#offers/components/useCopyNotice.tsx';
import { followLinkOutside } from '#utils/contentLinks.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';

/**
 * iOS takes the address as url, which Android's share sheet does not support, so there it travels
 * as the message. The catch keeps a failed share from becoming an unhandled rejection; a missing
 * or empty address shares nothing.
 */
function share(url?: string): void {
  if (url) Share.share(Platform.OS === 'ios' ? { url } : { message: url, title: 'Copy URL' }).catch(() => {});
}

/**
 * Asks the system first whether it can open the address. A missing address, a negative answer and
 * a failed query all end without a message to the user.
 */
async function openInBrowser(url?: string): Promise<void> {
  if (url && (await Linking.canOpenURL(url).catch(() => false))) followLinkOutside(url);
}

/** The partner's site of a claimed offer. Sharing and opening outside use the offer's address, not the current page's. */
export function OfferPartnerWebsitePage({ offer }: { offer?: OfferRecord }) {
  // A missing offer becomes an empty object, so its fields are undefined and the page still
  // renders. An early return here would skip the hooks below, which React needs to run in the same
  // order on each render.
  const { title, target_url, coupon_code, browser_content } = offer ?? {};
  const web = useWebPage({ initAddress: target_url });
  const [copy, copyNotice] = useCopyNotice();
  return (
    <TitledPage title={title}>
      <View style={styles.body}>
        {coupon_code ? (
          <Touchable
            accessibilityRole="button"
            accessibilityHint="Copies the code"
            style={styles.band}
            onPress={() => copy(coupon_code)}
          >
            <Text style={styles.bandText}>{browser_content || 'Get discount with coupon code'}</Text>
            <View style={styles.codeBox}>
              <SemiboldText style={styles.code}>{coupon_code}</SemiboldText>
            </View>
          </Touchable>
        ) : null}
        {target_url ? <WebFrame web={web} /> : null}
        <WebProgressBar progress={web.progress} edge="top" style={styles.progress} />
      </View>
      <View style={[styles.bar, { paddingBottom: 10 + iosSafeBottomPadding() }]}>
        <BarIcon label="Previous page" icon="chevron-left" disabled={!web.canGoBack} onPress={web.goBack} />
        <BarIcon label="Next page" icon="chevron-right" disabled={!web.canGoForward} onPress={web.goForward} />
        <BarIcon label="Share" icon="share" onPress={() => share(target_url)} />
        <BarIcon label="Open in browser" icon="browse" onPress={() => openInBrowser(target_url)} />
      </View>
      {copyNotice}
    </TitledPage>
  );
}

/**
 * The remaining props go to Touchable as they are, and disabled also picks the grey of the icon.
 * The icon has no text, so the label is what a screen reader announces and what the tests search
 * for.
 */
function BarIcon({ label, icon, ...touch }: { label: string; icon: IconName; disabled?: boolean; onPress(): void }) {
  return (
    <Touchable {...touch} accessibilityRole="button" accessibilityLabel={label} hitSlop={touchArea(24)}>
      <Icon name={icon} color={touch.disabled ? '#c7c7cd' : J6Colors.darkText} />
    </Touchable>
  );
}

/**
 * The body takes the free height and so keeps the bar at the bottom. In the band the text may
 * shrink and the code box stops at 60% of the width, so a long code cannot push the text out.
 */
const styles = StyleSheet.create({
  body: { flex: 1 },
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    paddingVertical: 10,
    paddingHorizontal: 16,
    backgroundColor: '#f9fafa',
  },
  bandText: { flexShrink: 1, fontSize: 16, color: '#333' },
  codeBox: {
    maxWidth: '60%',
    paddingVertical: 4,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: '#cccccc',
    backgroundColor: '#f3f3f3',
  },
  code: { fontSize: 16, color: '#808080' },
  progress: { height: 2, backgroundColor: '#1578ee' },
  bar: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingTop: 10,
    paddingHorizontal: 32,
    backgroundColor: '#f8f8f8',
    boxShadow: '0 -1px 4px rgba(0, 0, 0, 0.12)',
  },
});
