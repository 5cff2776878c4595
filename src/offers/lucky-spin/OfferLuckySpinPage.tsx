/*
 * Joins the slot machine, the rules and the result popup on one scrolling page. A press on start
 * is logged and starts a draw; when the draw yields a reward, the callback logs it and opens the
 * popup. The popup gets draw.start itself as its retry, so a second chance draws again without
 * logging another press.
 */
import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { StatusBar } from '#native-modules/StatusBar.tsx';
import { PageBackButton } from '#offers/components/PageBackButton.tsx';
import { couponEventParams } from '#offers/data/couponEventParams.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { iosSafeBottomPadding, iosStatusBarHeight } from '#utils/screen.ts';
import { Background, Star } from './img/scenery.tsx';
import { LuckySpinResultPopup, type LuckySpinResultPopupHandle } from './LuckySpinResultPopup.tsx';
import { SlotMachine } from './SlotMachine.tsx';
import { SpinRules } from './SpinRules.tsx';
import { fetchConfig } from './spinRequests.ts';
import { useDraw } from './useDraw.ts';

/** The daily slot machine. The service decides every draw; the page only animates it. */
export function OfferLuckySpinPage({ pageSource }: { pageSource?: string }) {
  useOnMount(() => {
    LoggingEvent.PAGE_IMP_LUCKY_SPIN({ page_source: pageSource });
  });
  // If the configuration fails to load, the game runs on the stored chances.
  const { data: messages = [] } = useLoad(fetchConfig);
  const popup = useRef<LuckySpinResultPopupHandle>(null);
  // The callback names draw before it is assigned. This works because it runs after useDraw has
  // returned; calling it during that first call would throw.
  const draw = useDraw((reward) => {
    LoggingEvent.PAGE_IMP_LUCKY_SPIN_OFFER_GET(couponEventParams(reward));
    popup.current?.show(reward, draw.start);
  });
  const onPressStart = () => {
    LoggingEvent.BTN_CLK_LUCKY_SPIN_START({ button_text: 'Start' });
    draw.start();
  };
  // Later children lie on top, so the background comes first and the popup last. The star is
  // positioned inside the scrolled content and moves with it, while the back button stays in
  // place.
  return (
    <View style={styles.page}>
      <StatusBar statusBarStyle="light-content" />
      <Background width="100%" height="100%" resizeMode="cover" style={StyleSheet.absoluteFill} />
      <ScrollView
        contentContainerStyle={{ paddingTop: iosStatusBarHeight() + 52, paddingBottom: iosSafeBottomPadding() + 24 }}
      >
        <Star style={[styles.star, { top: iosStatusBarHeight() + 16 }]} />
        <SlotMachine draw={draw} messages={messages} onPressStart={onPressStart} />
        <SpinRules />
      </ScrollView>
      <PageBackButton tintColor="white" />
      <LuckySpinResultPopup ref={popup} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  star: { position: 'absolute', right: 24 },
});
