import { recommendGroupsByKeyword } from '#api/groups.ts';
import { fetchBlockedUser } from '#api/people.ts';
import { getBlockedUsersError, getBlockedUsersSuccess } from './slices/blockUser.ts';
import { searchGroupFailure, searchGroupSuccess, searchingGroup } from './slices/searchedGroups.ts';
import type { AppThunk } from './store.ts';
import { watchAccount } from './watchAccount.ts';

let latestSearch = 0;

/** Fills `searchedGroups`. A response that arrives after a newer search, or after the list was cleared, is dropped. */
export const searchGroups =
  (keyword: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    latestSearch += 1;
    const thisSearch = latestSearch;
    dispatch(searchingGroup());
    const outcome = await recommendGroupsByKeyword(keyword)
      .then(({ searched = [] }) => searchGroupSuccess(searched))
      .catch(searchGroupFailure);
    if (thisSearch === latestSearch && getState().searchedGroups.isFetching) dispatch(outcome);
  };

/** Fills `blockUser`. A failure leaves the list unchanged. */
export const getBlockedUsers = (): AppThunk<Promise<void>> => async (dispatch) => {
  const isSameAccount = watchAccount();
  const outcome = await fetchBlockedUser()
    .then(({ result = [] }) => getBlockedUsersSuccess(result))
    .catch(getBlockedUsersError);
  if (isSameAccount()) dispatch(outcome);
};
