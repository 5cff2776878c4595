/*
 * Tracks the loading of the groups' discover page: the first action marks the fetch as running,
 * then success stores the response or failure raises the error flag.
 */
import type { GroupDiscoverRecord } from '#api/groups.ts';
import { ActionConstants } from '#app/ActionConstants.ts';

export interface HomeGroupState {
  isFetching: boolean;
  /** The discover page's response; the user's own groups are in `subscribedGroups`. */
  data: Omit<GroupDiscoverRecord, 'subscribed'>;
  error: boolean;
}

const initialState: HomeGroupState = { isFetching: false, data: {}, error: false };

export const gettingDiscoverPage = () => ({ type: ActionConstants.GETTING_DISCOVER_PAGE });
export const getDiscoverPageSuccess = (data?: GroupDiscoverRecord) => ({
  type: ActionConstants.GET_DISCOVER_PAGE_SUCCESS,
  data,
});
export const getDiscoverPageFailure = (error: unknown) => ({ type: ActionConstants.GET_DISCOVER_PAGE_FAILURE, error });

export function homeGroupReducer(
  state = initialState,
  action: ReturnType<typeof gettingDiscoverPage | typeof getDiscoverPageSuccess | typeof getDiscoverPageFailure>,
): HomeGroupState {
  switch (action.type) {
    case ActionConstants.GETTING_DISCOVER_PAGE:
      // The former data stays, so the page can go on showing it during a refresh; an earlier error
      // is cleared.
      return { ...state, isFetching: true, error: false };
    case ActionConstants.GET_DISCOVER_PAGE_SUCCESS: {
      if (!action.data) return state;
      const { subscribed: _, ...data } = action.data;
      // Replaces the former data as a whole, so sections absent from this response disappear.
      return { isFetching: false, error: false, data };
    }
    case ActionConstants.GET_DISCOVER_PAGE_FAILURE:
      // Keeps the data of the last success and stores just the fact of the failure, not the error
      // value.
      return { ...state, isFetching: false, error: true };
    default:
      return state;
  }
}
