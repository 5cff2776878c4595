import type { IgInfoRecord } from '#api/people.ts';
import { ActionConstants } from '#app/ActionConstants.ts';
import type { StoreState } from '#app/store.ts';

export const fetchedIgInfoSuccess = (igInfo: IgInfoRecord) => ({ type: ActionConstants.UPDATE_USER_IG_INFO, igInfo });

/** The Instagram account that was fetched last. Only a record of the same account is merged into it. */
export function currentIgInfo(
  state: IgInfoRecord | null = null,
  action: ReturnType<typeof fetchedIgInfoSuccess>,
): IgInfoRecord | null {
  if (action.type !== ActionConstants.UPDATE_USER_IG_INFO) return state;
  const { igInfo } = action;
  return igInfo.username && igInfo.username === state?.username ? { ...state, ...igInfo } : igInfo;
}

export const selectCurrentIgInfo = (state: StoreState) => state.igInfo;
