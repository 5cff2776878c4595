import AsyncStorage from '@react-native-async-storage/async-storage';
import type { UserRecord } from '#api/records.ts';
import { updateCurrentUser } from '#app/slices/currentUser.ts';
import { updateGlobalState } from '#app/slices/globalState.ts';
import { reduxStore } from '#app/store.ts';
import { change } from '#baby-registry/data/BrBaseAPIClient.ts';
import { forgetPartnerStoreStatus } from '#baby-registry/data/partnerStoreStatus.ts';
import { fetchBabyRegistry, findRegistry, setBrDataExpired } from '#baby-registry/data/registryThunks.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { ForumBridge } from '#native-modules/ForumBridge.ts';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { NativeStoragePrefs } from '#native-modules/NativeStoragePrefs.ts';
import { SEARCH_HISTORY_KEY } from '#scenes/searchHistoryKey.ts';
import { userHasRegistry } from '#utils/apps.ts';

/** Applies the host's response, unless a later request has already resolved. A failure changes nothing. */
function hostRequest<Result>(load: () => Promise<Result>, apply: (result: Result) => void): () => Promise<void> {
  let lastSent = 0;
  let lastApplied = 0;
  return async () => {
    lastSent += 1;
    const request = lastSent;
    let result: Result;
    try {
      result = await load();
    } catch {
      return;
    }
    if (request < lastApplied) return;
    lastApplied = request;
    apply(result);
  };
}

function applyUser(user: UserRecord | null): void {
  const { lastUserId } = reduxStore.getState();
  reduxStore.dispatch(updateCurrentUser(user));
  const state = reduxStore.getState();
  if (!lastUserId || lastUserId === state.lastUserId) return;
  StoreStartupSync.clearFormerUserData();
  new NativeStoragePrefs().resetTutorialTooltips();
  if (userHasRegistry(state)) reduxStore.dispatch(findRegistry()).catch(() => {});
}

/** Keeps the current user and the unread counts in sync with the host, for as long as the app runs. */
export const StoreStartupSync = {
  setup(): void {
    StoreStartupSync.fetchUserFromApp();
    StoreStartupSync.updateUnreadCount();
    StoreStartupSync.updateUnreadNotifications();
    StoreStartupSync.subscribeEvents();
  },

  fetchUserFromApp: hostRequest(() => AppInfo.getCurrentUser(), applyUser),
  updateUnreadCount: hostRequest(
    () => ForumBridge.getUnreadMessagesCount(),
    (unreadMessagesCount) => reduxStore.dispatch(updateGlobalState({ unreadMessagesCount })),
  ),
  updateUnreadNotifications: hostRequest(
    () => AppInfo.getUnreadNotificationsCount(),
    (unreadNotificationsCount) => reduxStore.dispatch(updateGlobalState({ unreadNotificationsCount })),
  ),
  /** The Android host reports only whether anything is unread. */
  updateUnreadCountAndroid(hasUnread: boolean): void {
    reduxStore.dispatch(updateGlobalState({ unreadMessagesCount: hasUnread ? 1 : 0 }));
  },
  async invalidateBrData(): Promise<void> {
    reduxStore.dispatch(setBrDataExpired());
    // A response that is under way may lack the item.
    await change(Promise.resolve());
    // After a failure, the next page that needs the registry fetches it again.
    reduxStore.dispatch(fetchBabyRegistry()).catch(() => {});
  },

  subscribeEvents(): void {
    const sync = StoreStartupSync;
    J6PubSub.subscribe(sync, J6PubSubEvents.SYNC_FINISHED, sync.fetchUserFromApp);
    J6PubSub.subscribeIOS(sync, J6PubSubEvents.CHAT_REQUESTS_PULLED, sync.updateUnreadCount);
    J6PubSub.subscribeIOS(sync, J6PubSubEvents.FOLLOWING_STATUS_UPDATED, sync.updateUnreadCount);
    J6PubSub.subscribe(sync, J6PubSubEvents.NOTIFICATION_UPDATED, sync.updateUnreadNotifications);
    J6PubSub.subscribeAndroid(sync, J6PubSubEvents.CHAT_MENU_UPDATED, sync.updateUnreadCountAndroid);
    J6PubSub.subscribe(sync, J6PubSubEvents.BR_ITEM_ADDED, sync.invalidateBrData);
  },

  /** Clears the former user's data outside the store, and caches of what the store has dropped. */
  clearFormerUserData(): void {
    forgetPartnerStoreStatus();
    new NativeStoragePrefs().setSearchHistory([]).catch(() => {});
    AsyncStorage.removeItem(SEARCH_HISTORY_KEY).catch(() => {});
    StoreStartupSync.updateUnreadCount();
    StoreStartupSync.updateUnreadNotifications();
  },
};
