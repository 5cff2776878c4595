/*
 * Loads the registry on mount, on request and on return to the foreground, and reports progress
 * and failure to the page. Both kinds of reload share `loadData`; only the requested one shows the
 * refresh indicator.
 */
import { useState } from 'react';
import { AppState, Platform } from 'react-native';
import { useAppDispatch } from '#app/store.ts';
import { toastFailure } from '#baby-registry/components/toastFailure.ts';
import {
  fetchBabyRegistry,
  getCurrentBabyRegistryCacheFirst,
  refreshUnreadBadgeIfNeed,
} from '#baby-registry/data/registryThunks.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';

/** Android reports "active" on every return from another page, so it reloads less often than iOS. */
const ANDROID_PAUSE_MS = 180_000;

/**
 * Lives outside the hook, so the time survives a remount. The initial 0 makes the first return on
 * Android due.
 */
let lastReloadTime = 0;

export function recordRegistryLoad(): void {
  lastReloadTime = Date.now();
}

/** Fetches the registry again on request, and when the app returns to the foreground. */
export function useRegistryReload() {
  const dispatch = useAppDispatch();
  const [refreshing, setRefreshing] = useState(false);
  const [hasFailed, setFailed] = useState(false);

  const [loadData] = useAction(async (showsIndicator: boolean) => {
    setRefreshing(showsIndicator);
    // Not awaited, and its error is dropped, so the badge can neither delay nor fail the reload.
    dispatch(refreshUnreadBadgeIfNeed(true)).catch(() => {});
    try {
      await dispatch(fetchBabyRegistry());
      setFailed(false);
    } catch (error) {
      toastFailure(error);
      setFailed(true);
    }
    setRefreshing(false);
    // Also reached after a failure, so on Android a failed load starts the pause too: a return 60
    // seconds later is skipped, one after 180 seconds loads.
    recordRegistryLoad();
  });

  useOnMount(() => {
    const listener = AppState.addEventListener('change', (state) => {
      const isDue = Platform.OS === 'ios' || Date.now() - lastReloadTime >= ANDROID_PAUSE_MS;
      if (state === 'active' && isDue) loadData(false);
    });
    // A failure here sets the flag without a toast.
    dispatch(getCurrentBabyRegistryCacheFirst()).catch(() => setFailed(true));
    return () => listener.remove();
  });

  return { refreshing, hasFailed, reload: () => loadData(true) };
}
