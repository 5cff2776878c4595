/*
 * Shows a drawn reward in a popup and acts on its button. The parent calls show through the ref,
 * and the rendered body closes over the reward and the retry callback, so neither is kept in
 * state. For a second chance the button hides the popup and draws again after a pause; for another
 * reward it opens the user's coupons.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { GlobalPopup } from '#app/contexts.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { J6Popup } from '#common/J6Popup.tsx';
import { PictureView } from '#components/base/PictureView.tsx';
import { PillButton } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { couponEventParams } from '#offers/data/couponEventParams.ts';
import { useTimers } from '#utils/hooks/useTimers.ts';
import { type Reward, SECOND_CHANCE } from './builtInCoupons.ts';
import { CongratulationsBackground } from './img/scenery.tsx';

/**
 * The retry runs only when the reward is a second chance and its button is pressed. Closing the
 * popup in another way drops it.
 */
export interface LuckySpinResultPopupHandle {
  show(reward: Reward, retry: () => void): void;
}

/**
 * Separates hiding the popup from the next draw. The page's tests rely on this value: no new
 * request may go out after 299 ms.
 */
const RETRY_AFTER_MS = 300;

export function LuckySpinResultPopup({ ref }: { ref: Ref<LuckySpinResultPopupHandle> }) {
  const popup = useRef<GlobalPopup>(null);
  const component = useAnalyticsComponent();
  const timers = useTimers();

  function onPressUse(reward: Reward, retry: () => void): void {
    LoggingEvent.BTN_CLK_LUCKY_SPIN_USE_OFFER_NOW({ ...couponEventParams(reward), button_text: 'Use this offer now!' });
    if (reward.icon_name === SECOND_CHANCE) {
      popup.current?.hide();
      timers.after(RETRY_AFTER_MS, retry);
    } else {
      // The coupons open as a new page, and the page source tells it which page the user came
      // from.
      PageNav.openMyCoupons({ pageSource: AppInfo.currentPageName(component) });
    }
  }

  // There is no dependency list, so React renews the handle on each render and show uses the
  // current onPressUse.
  useImperativeHandle(ref, () => ({
    show: (reward, retry) =>
      popup.current?.show({
        id: 'lucky-spin-result-popup',
        closeButton: true,
        alwaysShow: true,
        fixedWidth: CongratulationsBackground.size.width,
        // The fixed width above equals the banner's, so the background picture fills the popup
        // from side to side.
        render: () => <RewardBody reward={reward} onPress={() => onPressUse(reward, retry)} />,
      }),
  }));
  return <J6Popup ref={popup} androidBackClosable />;
}

function RewardBody({ reward, onPress }: { reward: Reward; onPress(): void }) {
  const { iconImgSource, coupon_name, coupon_description, validity, icon_name } = reward;
  // The description and validity use a conditional with null because an empty string joined by &&
  // would put bare text into a View, which React Native does not accept. A missing text also takes
  // up no gap.
  return (
    <>
      <View style={styles.banner}>
        <CongratulationsBackground style={StyleSheet.absoluteFill} />
        {iconImgSource && <PictureView source={iconImgSource} style={styles.icon} />}
      </View>
      <View style={styles.texts}>
        <SemiboldText accessibilityRole="header" style={styles.title}>
          {coupon_name}
        </SemiboldText>
        {coupon_description ? <Text style={styles.description}>{coupon_description}</Text> : null}
        {validity ? <Text style={styles.validity}>{`Valid: ${validity}`}</Text> : null}
        <PillButton
          highlighted
          text={icon_name === SECOND_CHANCE ? 'Try again' : 'Use this offer now'}
          style={styles.button}
          textStyle={styles.buttonText}
          onPress={onPress}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  banner: { ...CongratulationsBackground.size, alignItems: 'center', justifyContent: 'center' },
  icon: { position: 'relative', width: 72, height: 72 },
  texts: { padding: 20, gap: 8 },
  title: { fontSize: 20, textAlign: 'center', color: J6Colors.nivoPurple },
  description: { fontSize: 15, textAlign: 'center' },
  validity: { fontSize: 13, textAlign: 'center', color: J6Colors.lightText },
  button: { height: 44, marginTop: 10, borderRadius: 22 },
  buttonText: { fontSize: 16 },
});
