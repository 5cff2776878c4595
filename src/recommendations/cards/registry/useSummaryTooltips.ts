/*
 * Shows up to two tutorial tooltips one after the other when the Ideas tab check runs. The check
 * asks both tutorials whether they are due, then reads the newest facts and shows those that
 * apply. The caller must attach the returned refs to the shipping pill and the share button,
 * because the tooltips are anchored to them.
 */
import { useRef } from 'react';
import type { View } from 'react-native';
import { useIdeasTabCheck, useTutorial } from '#baby-registry/components/tutorialTooltips.ts';
import { RegistryStr } from '#baby-registry/data/RegistryStr.ts';
import { SETUP_URLS } from '#baby-registry/data/setupUrls.ts';
import { LoggingData } from '#logging/LoggingData.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { KEY_TUTORIAL_ADDRESS, KEY_TUTORIAL_SHARE } from '#native-modules/NativeStoragePrefs.ts';
import { useLatest } from '#utils/hooks/useLatest.ts';
import { waitXSecond } from '#utils/promises.ts';

const SHARE_AFTER_SECONDS = 0.35;

interface Facts {
  lacksAddress: boolean;
  hasItems: boolean;
  onPressShare?: () => void;
}

/** Offers the address tooltip, then the share tooltip. Returns the refs for their anchors. */
export function useSummaryTooltips(facts: Facts) {
  // The check below awaits before it reads the facts, and a render may have changed them by then.
  const latest = useLatest(facts);
  const shippingPill = useRef<View>(null);
  const shareButton = useRef<View>(null);

  const address = useTutorial({
    key: KEY_TUTORIAL_ADDRESS,
    message: `Don’t forget to update your shipping address before sharing your ${RegistryStr.registry}!`,
    anchor: shippingPill,
    impressionEvent: LoggingData.PAGE_IMPRESSION_TOOLTIP_FILL_ADDRESS,
    clickEvent: LoggingData.BUTTON_CLICK_TOOLTIP_FILL_ADDRESS,
    onPress: () => NativeNavigator.openURL(SETUP_URLS.shipping),
  });
  const share = useTutorial({
    key: KEY_TUTORIAL_SHARE,
    message: `Want to receive gifts? \nClick here to share your ${RegistryStr.registry}!`,
    anchor: shareButton,
    impressionEvent: LoggingData.PAGE_IMPRESSION_TOOLTIP_BR_SHARE,
    clickEvent: LoggingData.BUTTON_CLICK_TOOLTIP_BR_SHARE,
    onPress: () => facts.onPressShare?.(),
  });

  // The address comes first, and its `show` is awaited before the share tooltip is considered, so
  // the two are started in turn.
  useIdeasTabCheck(async (isOnTop) => {
    const [isShareDue, isAddressDue] = await Promise.all([share.isDue(), address.isDue()]);
    const { lacksAddress, hasItems } = latest.current;
    // The user may have left the tab while the two `isDue` answers were pending.
    if (!isOnTop()) return;
    // Being due is not enough: the address must still be missing, and the share tooltip below
    // needs at least one item to share.
    if (isAddressDue && lacksAddress) {
      address.logImpression();
      await address.show();
    }
    if (isShareDue && hasItems) {
      share.logImpression();
      await waitXSecond(SHARE_AFTER_SECONDS);
      // Checked again, because the address tooltip and the 0.35 second pause leave time to go
      // elsewhere.
      if (isOnTop()) await share.show();
    }
  });

  return { shippingPill, shareButton };
}
