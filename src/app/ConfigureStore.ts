import { configureStore, type Store } from '@reduxjs/toolkit';
import type { UserRecord } from '../api/records';
import { AppInfo } from '../native-modules/AppInfo';

export interface StoreState {
  currentUser: UserRecord | null;
  br?: { type?: string };
}

export let reduxStore: Store<StoreState>;

export function buildStore(): void {
  reduxStore = configureStore({
    reducer: (state: StoreState = { currentUser: null }, action) =>
      action.type === 'update_current_user'
        ? { ...state, currentUser: { ...state.currentUser, ...(action as unknown as { user: UserRecord }).user } }
        : state,
  });
  AppInfo.getCurrentUser().then((user) => reduxStore.dispatch({ type: 'update_current_user', user }));
}
