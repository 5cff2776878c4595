import { getUserCreatedBabyRegistryStatus } from '#api/discover.ts';
import { ActionConstants } from '#app/ActionConstants.ts';
import type { AppThunk } from '#app/store.ts';
import { appHasRegistry } from '#utils/apps.ts';

/** The partner stores, by channel type, at which the user keeps a registry. */
export const updateUserCreatedBabyRegistryStatus = (status: Record<string, boolean> = {}) => ({
  type: ActionConstants.UPDATE_USER_CREATED_BABY_REGISTRY_STATUS,
  status,
});

let statusRequest: Promise<void> | undefined;

/** Makes the next call request the status again, for the next user. */
export function forgetPartnerStoreStatus(): void {
  statusRequest = undefined;
}

/** Requests the status once for each user, even if that fails; all callers share the request. */
export const fetchUserCreatedBabyRegistryStatusIfNeed = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const isKnown = Object.keys(getState().productRecommendation.userCreatedBabyRegistryStatus).length > 0;
  if (!appHasRegistry() || isKnown) return;
  statusRequest ??= getUserCreatedBabyRegistryStatus().then(
    (status) => void dispatch(updateUserCreatedBabyRegistryStatus(status)),
  );
  await statusRequest;
};
