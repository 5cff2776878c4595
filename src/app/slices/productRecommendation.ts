/*
 * Keeps the user's registry answers by store, along with a banner flag and times of her last
 * visits and clicks.
 */
import { ActionConstants } from '#app/ActionConstants.ts';

export interface ProductRecommendationState {
  /** Whether the user has said that she has a registry at a store, by the store's channel type. */
  userCreatedBabyRegistryStatus: Record<string, boolean>;
  haveClosedBanner: boolean;
  userLastAccessNewListTime: number;
  userLastClickChecklistTime: number;
  userLastClickWeeklyReportTime: number;
}

const initialState: ProductRecommendationState = {
  userCreatedBabyRegistryStatus: {},
  haveClosedBanner: false,
  userLastAccessNewListTime: 0,
  userLastClickChecklistTime: 0,
  userLastClickWeeklyReportTime: 0,
};

/**
 * The status is the complete map, not a change to it.
 */
interface StatusAction {
  type: typeof ActionConstants.UPDATE_USER_CREATED_BABY_REGISTRY_STATUS;
  status: Record<string, boolean>;
}

export function productRecommendationReducer(state = initialState, action: StatusAction): ProductRecommendationState {
  // The new map replaces the former one, so a store missing from `status` loses its answer; the
  // other fields are carried over.
  return action.type === ActionConstants.UPDATE_USER_CREATED_BABY_REGISTRY_STATUS
    ? { ...state, userCreatedBabyRegistryStatus: action.status }
    : state;
}
