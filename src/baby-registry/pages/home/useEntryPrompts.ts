/*
 * Runs three independent checks when the home mounts, for the ideas tooltip, the car seat dialog
 * and the giveaway dialog, and shows the share promo dialog when its bus event arrives. Each check
 * waits for an asynchronous answer and then looks at the page's current state, because the user
 * may have left or changed tabs meanwhile. The caller gets the ref that anchors the tooltip and a
 * function that opens the landing page. Opening that page also holds back a pending car seat
 * dialog and repeats the tooltip check.
 */
import { useContext, useRef } from 'react';
import type { View } from 'react-native';
import { PageContext } from '#app/contexts.ts';
import { reduxStore } from '#app/store.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { useTutorial } from '#baby-registry/components/tutorialTooltips.ts';
import { BrAppInfo } from '#baby-registry/data/BrAppInfo.ts';
import { canShowShareBrPromoDialog } from '#baby-registry/data/brSelectors.ts';
import { TAB_INDEX_IDEAS, TAB_INDEX_MY_REGISTRY } from '#baby-registry/data/homeTabs.ts';
import { isOnboarded } from '#baby-registry/data/prefs.ts';
import { RegistryStr } from '#baby-registry/data/RegistryStr.ts';
import { Modal } from '#components/modal/Modal.tsx';
import { CAR_SEAT_ENTRY_DIALOG, GIFT_AWAY_DIALOG, SHARE_BR_PROMO_DIALOG } from '#components/modal/ModalRegister.tsx';
import { LoggingData } from '#logging/LoggingData.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { KEY_TUTORIAL_IDEAS_TAB, NativeStoragePrefs } from '#native-modules/NativeStoragePrefs.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { useIsMounted } from '#utils/hooks/useIsMounted.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { useTimers } from '#utils/hooks/useTimers.ts';
import { dueCarSeatPrompt } from './carSeatPrompt.ts';
import { useQuietMoment } from './useQuietMoment.ts';
import type { TabSelection } from './useTabSelection.ts';

/** Long enough for the landing page to cover the home. */
const SWITCH_AFTER_MS = 600;

interface Options {
  tabs: TabSelection;
  pageSource: string;
  /** Whether the page is the host's registry tab. */
  isRootTab: boolean;
}

/** Shows the tooltip and dialogs that are due on a visit to the home, and opens the landing page when needed. */
export function useEntryPrompts({ tabs, pageSource, isRootTab }: Options) {
  const page = useContext(PageContext);
  const component = useAnalyticsComponent();
  const isMounted = useIsMounted();
  const timers = useTimers();
  const quietMoment = useQuietMoment();
  const ideasLabel = useRef<View>(null);
  // Set once the landing page has been opened, and not reset for as long as the home stays
  // mounted.
  const haveShowPopup = useRef(false);
  const { getState } = reduxStore;

  const ideasTutorial = useTutorial({
    key: KEY_TUTORIAL_IDEAS_TAB,
    message: RegistryStr.ideasTooltip,
    anchor: ideasLabel,
    impressionEvent: LoggingData.PAGE_IMPRESSION_TOOLTIP_IDEAS_TAB,
    clickEvent: LoggingData.BUTTON_CLICK_TOOLTIP_IDEAS_TAB,
    logger: BrAppInfo,
    onPress: () => tabs.selectTab(TAB_INDEX_IDEAS),
  });

  async function checkTooltip() {
    // The cheap synchronous conditions come first, so `isDue` is asked only on the root tab and
    // before onboarding.
    if (!isRootTab || isOnboarded(getState()) || !(await ideasTutorial.isDue())) return;
    ideasTutorial.logImpression();
    // The selection is read after the await, since the tooltip belongs to the registry tab and the
    // user may have moved on.
    if (tabs.isSelected(TAB_INDEX_MY_REGISTRY)) await ideasTutorial.show();
  }

  async function tryToShowCarSeatPopup() {
    const prompt = await dueCarSeatPrompt(getState, quietMoment);
    // Tested after the wait, because the landing page may have been opened while the prompt was
    // pending.
    if (!prompt || haveShowPopup.current) return;
    const { markShown, onOk, onPopup } = prompt;
    // Marking comes before showing, so a failure to mark rejects here and no dialog appears.
    await markShown();
    const params = { pageSource: AppInfo.currentPageName(component), onOk };
    if (isMounted()) Modal.showModal(page, CAR_SEAT_ENTRY_DIALOG, params, { onPopup });
  }

  async function tryShowGiveawayDialog() {
    const wasShown = await new NativeStoragePrefs().isGiftAwayDialogDisplayed();
    // Onboarding and mounting are tested after the storage read, as both can change during it.
    if (!wasShown && !isOnboarded(getState()) && isMounted()) Modal.showModal(page, GIFT_AWAY_DIALOG);
  }

  useOnMount(() => {
    // If a check fails, only its prompt is skipped.
    for (const check of [checkTooltip, tryToShowCarSeatPopup, tryShowGiveawayDialog]) check().catch(() => {});
  });

  useBusEvent(J6PubSubEvents.SHOW_BR_PROMO_DIALOG, ({ reason }) => {
    if (!canShowShareBrPromoDialog(getState())) return;
    Modal.showModal(page, SHARE_BR_PROMO_DIALOG, { pageSource: AppInfo.currentPageName(component), reason });
  });

  function openLandingPageIfNeeded(): void {
    if (isOnboarded(getState()) || !isMounted()) return;
    // The tab changes only after the delay, without animation, so the jump happens underneath the
    // landing page opened below.
    timers.after(SWITCH_AFTER_MS, () => {
      tabs.selectTab(TAB_INDEX_MY_REGISTRY, false);
      checkTooltip();
    });
    // Stops a car seat prompt that is still waiting in `tryToShowCarSeatPopup`.
    haveShowPopup.current = true;
    PageNav.openLandingPage(pageSource);
  }

  return { ideasLabel, openLandingPageIfNeeded };
}
