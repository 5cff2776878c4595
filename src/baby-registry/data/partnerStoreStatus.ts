import { getUserCreatedBabyRegistryStatus } from '#api/discover.ts';
import { ActionConstants } from '#app/ActionConstants.ts';
import type { AppThunk } from '#app/store.ts';
import { appHasRegistry } from '#utils/apps.ts';

/** The partner stores, by channel type, at which the user keeps a registry. */
export const updateUserCreatedBabyRegistryStatus = (status: Record<string, boolean>) => ({
  type: ActionConstants.UPDATE_USER_CREATED_BABY_REGISTRY_STATUS,
  status,
});

let answered: Promise<void> | undefined;

/** Has the next user's partner stores asked for. */
export function forgetPartnerStoreStatus(): void {
  answered = undefined;
}

/** Asks once for each user, whatever comes of it; everybody who needs the answer waits for the same one. */
export const fetchUserCreatedBabyRegistryStatusIfNeed = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const isKnown = Object.keys(getState().productRecommendation.userCreatedBabyRegistryStatus).length > 0;
  if (!appHasRegistry() || isKnown) return;
  answered ??= getUserCreatedBabyRegistryStatus().then(
    (status) => void dispatch(updateUserCreatedBabyRegistryStatus(status)),
  );
  await answered;
};
