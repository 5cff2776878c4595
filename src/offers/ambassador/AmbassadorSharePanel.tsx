/*
 * Slides in the certificate and, on a press, saves it, shares it to Instagram and raises a notice.
 * The steps run in that order within one press, and a failed save does not stop the sharing. The
 * address is decoded once at the top, and the same result is drawn, saved and shared. The notice's
 * button then closes the page.
 */
import { useRef } from 'react';
import { Animated, Platform, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { ResizeImage } from '#components/j6/J6Image.tsx';
import { Text } from '#components/j6/Text.tsx';
import { NavigationBarVSimple } from '#components/NavigationBars/NavigationBarVSimple.tsx';
import { LAYER_ELEVATION } from '#components/overlay/elevation.ts';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { ForumBridge } from '#native-modules/ForumBridge.ts';
import { Toast } from '#native-modules/Toast.ts';
import { captureException } from '#utils/captureException.ts';
import { useAnimCoverVertical } from '#utils/hooks/useAnimCoverVertical.ts';
import { useClosePage } from '#utils/hooks/useClosePage.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { decodeIfEncoded } from '#utils/url.ts';
import { BottomBar, Heading, WideButton } from './ambassadorParts.tsx';
import { AMBASSADOR_PINK } from './ambassadorPink.ts';
import { SlideUpAlertPopup, type SlideUpAlertPopupHandle } from './SlideUpAlertPopup.tsx';
import { useLayoutFix } from './useLayoutFix.ts';

const CLOSING_NOTICE =
  'It takes up to 24 hours to verify your account. Please wait, and we will notify you when the your ambassador status is verified.';

/** The host reports no outcome, so a call that returns counts as a success. */
function saveCertificate(address: string): void {
  // A host that cannot save is passed over without a message, and the caller goes on to share.
  if (!ForumBridge.canSaveImage()) return;
  // Catching here keeps an exception from reaching the press handler, which would otherwise stop
  // before `shareTo`.
  try {
    ForumBridge.saveImage(address);
    // Comes after the save, so a save that throws shows no success message.
    Toast.showSuccessMessage('Save successful!');
  } catch (error) {
    captureException(error);
  }
}

/** The last step, which slides over the invitation. `imgUrl` is the certificate's address, URL-encoded. */
export function AmbassadorSharePanel({ imgUrl }: { imgUrl: string }) {
  const address = decodeIfEncoded(imgUrl);
  // The frame adds 10 on each side of the square picture. On a window 390 wide the picture is 338
  // and the framed square 358, which leaves 16 at either edge.
  const side = useWindowDimensions().width - 52;
  const { key, onLayout } = useLayoutFix();
  const { animationStyle, modalStyle, playAnim } = useAnimCoverVertical(true);
  const alert = useRef<SlideUpAlertPopupHandle>(null);
  const closePage = useClosePage();
  // The slide starts once the panel has mounted. `void` discards what `playAnim` returns, so the
  // mount hook receives nothing from it.
  useOnMount(() => void playAnim(1));

  // Nothing here remembers an earlier press, so each one logs, saves and shares again.
  const onPressAddToInstagram = () => {
    LoggingEvent.BUTTON_CLICK_AMBASSADOR_INTRO_ADD_TO_IG();
    saveCertificate(address);
    ForumBridge.shareTo('instagram', address, 'nivo-ambassador', '');
    // Shown without waiting for a result of the sharing, so it does not tell whether anything was
    // posted.
    alert.current?.show();
  };

  // The `key` sits on the inner view. A remount therefore redraws the content but leaves the slide
  // animation and the notice, which are outside it, as they were.
  return (
    <Animated.View style={[modalStyle, styles.panel, animationStyle]}>
      <View key={key} style={styles.fill} onLayout={onLayout}>
        <NavigationBarVSimple />
        <ScrollView contentContainerStyle={styles.content}>
          <Heading text="LAST STEP" />
          <Text style={styles.paragraph}>
            Proudly show your support as a Nivo Ambassador by
            <Text style={styles.pink}>{' posting this to Instagram '}</Text>
            and tag
            <Text style={styles.pink}>{' @NivoHQ '}</Text>
            in the comments!
          </Text>
          <View style={styles.frame}>
            <ResizeImage
              accessibilityLabel="Your certificate"
              source={{ uri: address }}
              style={{ width: side, height: side }}
            />
          </View>
          <Text aria-hidden style={styles.hands}>
            {Platform.OS === 'ios' ? '👇👇🏻👇🏼👇🏽👇🏾👇🏿' : ' '}
          </Text>
        </ScrollView>
        <BottomBar>
          <WideButton text="Share to Instagram" onPress={onPressAddToInstagram} />
        </BottomBar>
      </View>
      <SlideUpAlertPopup
        ref={alert}
        message={CLOSING_NOTICE}
        button="Take me Back"
        cancelable={false}
        onButtonClick={closePage}
      />
    </Animated.View>
  );
}

/**
 * The elevation lifts the panel above the invitation on Android, where elevation affects the
 * drawing order of overlapping views.
 */
const styles = StyleSheet.create({
  panel: { backgroundColor: 'white', elevation: LAYER_ELEVATION },
  fill: { flex: 1 },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, paddingBottom: 12 },
  paragraph: { marginHorizontal: 24, fontSize: 16, lineHeight: 22, textAlign: 'center', color: J6Colors.darkText },
  pink: { fontSize: 16, color: AMBASSADOR_PINK },
  frame: { padding: 10, backgroundColor: '#ffe3f9' },
  hands: { fontSize: 28 },
});
