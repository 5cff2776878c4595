/*
 * Holds the work that accompanies opening the community: one hook starts the entry tasks on mount,
 * and the other forwards popups from the store to a popup component. The entry tasks run without
 * being awaited, so the page doesn't wait for them to render.
 */
import { useContext, useEffect, useRef } from 'react';
import { AccountSwitchesContext, type GlobalPopup } from '#app/contexts.ts';
import { useAppDispatch, useAppSelector } from '#app/store.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { getCurrentBabyRegistryCacheFirst } from '#baby-registry/data/registryThunks.ts';
import type { J6PopupData } from '#common/J6Popup.tsx';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { hasRegistry } from '#utils/apps.ts';
import { useIsMounted } from '#utils/hooks/useIsMounted.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { PromptUtil } from '#utils/PromptUtil.ts';
import { StickerUtils } from '#utils/StickerUtils.ts';

const ignore = () => {};

/** Runs the side effects of entering the community. */
export function useCommunityEntry(): void {
  const dispatch = useAppDispatch();
  const component = useAnalyticsComponent();
  const isMounted = useIsMounted();
  const ownsRegistry = useAppSelector(hasRegistry);
  const { count } = useContext(AccountSwitchesContext);

  async function askForInterests() {
    // The page may be left while the check is pending, so the mounted state is read after the
    // await; otherwise the onboarding could open over another page.
    if (!(await PromptUtil.shouldShow(PromptUtil.PickYourInterests)) || !isMounted()) return;
    PromptUtil.setIsPrompting(PromptUtil.PickYourInterests, true).catch(ignore);
    const pageSource = AppInfo.currentPageName(component);
    PageNav.communityOnboarding({ allowMultipleSelect: true, includeSupport: 0, pageSource });
  }

  useOnMount(() => {
    // Needs a registry owner. The second argument is true only while the count of account switches
    // is 0.
    if (ownsRegistry) dispatch(getCurrentBabyRegistryCacheFirst(false, count === 0)).catch(ignore);
    PromptUtil.increaseEnterForumCount().catch(ignore);
    askForInterests().catch(ignore);
    StickerUtils.syncWithServer();
  });
}

/** Returns the ref for a `J6Popup`, which gets each popup that the server sends while the page is open. */
export function useServerPopup() {
  const popup = useRef<GlobalPopup>(null);
  const data = useAppSelector((state) => state.homeGroup.data.popup);
  // Starts with the popup already in the store at mount, so that one is not shown again; only a
  // different object is.
  const known = useRef(data);
  useEffect(() => {
    if (data && data !== known.current) popup.current?.show(data as J6PopupData);
    // Null is remembered too, so a popup that is cleared and then set again is shown again.
    known.current = data;
  }, [data]);
  return popup;
}
