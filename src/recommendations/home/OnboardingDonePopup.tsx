/*
 * Shows a popup whenever the bus reports that the interests are done, and logs how the user
 * answers it. No React state is involved: the event calls `show` through the ref, and the popup's
 * callbacks log the choice.
 */
import { useRef } from 'react';
import type { GlobalPopup } from '#app/contexts.ts';
import { imageHost } from '#app/settings.ts';
import { J6Popup } from '#common/J6Popup.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';

const logChoice = (type: 'allow' | 'cancel') => () => LoggingEvent.BTN_CLK_NOTIFICATION_PRODUCT_RECOM({ type });

/** Asks about notifications when the user has chosen her interests. */
export function OnboardingDonePopup() {
  const popup = useRef<GlobalPopup>(null);
  // While the ref is still null, the event passes without effect.
  useBusEvent(J6PubSubEvents.PRODRECOMM_ONBOARDING_INTERESTS_DONE, () =>
    popup.current?.show({
      id: 'onboarding-pop',
      titleImage: `${imageHost}/assets/rn/prodrecomm/home_feed/onboarding-done-popup.png`,
      title: 'Don’t miss out',
      content: 'Receive push notifications on your device about daily recommendations and upcoming deals.',
      closeButton: true,
      ctaButton: true,
      ctaTitle: 'Yes!',
    }),
  );
  // Android's back key counts as 'cancel', just like the close button.
  return (
    <J6Popup
      ref={popup}
      onClickCTA={logChoice('allow')}
      onClickClose={logChoice('cancel')}
      onAndroidBackPressed={logChoice('cancel')}
    />
  );
}
