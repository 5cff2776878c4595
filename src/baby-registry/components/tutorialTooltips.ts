import { useContext, useState } from 'react';
import { PageContext } from '#app/contexts.ts';
import { PageStack } from '#app/PageStack.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { TAB_INDEX_IDEAS } from '#baby-registry/data/homeTabs.ts';
import { type Anchor, Tooltip } from '#components/tooltip/Tooltip.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { NativeStoragePrefs } from '#native-modules/NativeStoragePrefs.ts';
import { useIsMounted } from '#utils/hooks/useIsMounted.ts';
import { useLatest } from '#utils/hooks/useLatest.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { oneAtATime } from '#utils/oneAtATime.ts';

interface Tutorial {
  /** The tooltip's id, and the key of its flag in the device's storage. */
  key: string;
  message: string;
  anchor: { readonly current: Anchor | null };
  impressionEvent: string;
  clickEvent: string;
  /** Called when the user presses "Got it" or the anchor. */
  onPress: () => void;
  logger?: Pick<typeof AppInfo, 'logV2'>;
}

/** A tooltip that is due until the user has acted on it once on this device. */
export function useTutorial(tutorial: Tutorial) {
  const page = useContext(PageContext);
  const component = useAnalyticsComponent();
  const isMounted = useIsMounted();
  const latest = useLatest(tutorial);
  const { key, anchor, logger = AppInfo } = tutorial;

  const acknowledge = () => {
    new NativeStoragePrefs().setTutorialDisplayed(key, true).catch(() => {});
    latest.current.onPress();
    logger.logV2(component, tutorial.clickEvent, { position: 'button' });
    Tooltip.dismissTooltipByKey(page, key);
  };

  return {
    async isDue(): Promise<boolean> {
      const isDone = await new NativeStoragePrefs().isTutorialDisplayed(key).catch(() => true);
      return !isDone && isMounted();
    },
    logImpression: () => logger.logV2(component, tutorial.impressionEvent),
    show: () =>
      Tooltip.show(page, latest.current.message, () => anchor.current, {
        key,
        action: 'Got it',
        onPressAction: acknowledge,
        onPressAnchorView: acknowledge,
      }),
  };
}

/**
 * Calls `check` on mount and on every tab change, if the Ideas tab is visible. After an await, `check` must call
 * `isOnTop` again.
 */
export function useIdeasTabCheck(check: (isOnTop: () => boolean) => unknown): void {
  const page = useContext(PageContext);
  const isOnTop = () => PageStack.isPageOnTop(page, String(TAB_INDEX_IDEAS));
  // The tab that a page starts on is also reported as a change, which on iOS arrives after the mount.
  const latest = useLatest(() => check(isOnTop));
  const [run] = useState(() => oneAtATime(() => latest.current()));
  const runIfOnTop = () => {
    if (isOnTop()) run();
  };
  useBusEvent(J6PubSubEvents.CHANGE_PAGE_TAB, runIfOnTop);
  useOnMount(runIfOnTop);
}
