/*
 * Holds the unread counts of messages and notifications, which can be updated singly or together
 * and reset to zero.
 */
import { ActionConstants } from '#app/ActionConstants.ts';
import type { StoreState } from '#app/store.ts';

export interface GlobalState {
  unreadMessagesCount: number;
  unreadNotificationsCount: number;
}

const initialState: GlobalState = { unreadMessagesCount: 0, unreadNotificationsCount: 0 };

/**
 * Takes absolute counts, not increments; a count that is left out keeps its value.
 */
export const updateGlobalState = (payload: Partial<GlobalState>) => ({
  type: ActionConstants.UPDATE_GLOBAL_STATE,
  payload,
});
export const resetGlobalState = () => ({ type: ActionConstants.RESET_GLOBAL_STATE });

export function globalStateReducer(
  state = initialState,
  action: ReturnType<typeof updateGlobalState | typeof resetGlobalState>,
): GlobalState {
  switch (action.type) {
    case ActionConstants.UPDATE_GLOBAL_STATE:
      // With 3 messages and 2 notifications, the payload { unreadMessagesCount: 0 } gives 0 and 2.
      return { ...state, ...action.payload };
    case ActionConstants.RESET_GLOBAL_STATE:
      // The shared initial object is safe to return because the reducer copies instead of changing
      // it.
      return initialState;
    default:
      return state;
  }
}

export const selectUnreadMessagesCount = (state: StoreState) => state.globalState.unreadMessagesCount;
export const selectUnreadNotificationsCount = (state: StoreState) => state.globalState.unreadNotificationsCount;
