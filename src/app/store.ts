/*
 * Types the Redux state and gives typed access to the app's store. Components use the two hooks,
 * which take the store from the react-redux provider; other code reads `reduxStore`, which has no
 * value until `setStore` has run and must therefore be read inside functions, not at module load.
 * The slices are imported as types, so loading this module does not load them.
 */
import { useDispatch, useSelector } from 'react-redux';
import type { Action, Store } from 'redux';
import type { IgInfoRecord } from '#api/people.ts';
import type { GroupRecord, Id, UserRecord } from '#api/records.ts';
import type { BrState } from '#baby-registry/data/babyRegistrySlice.ts';
import type { EntitiesV2State } from '#baby-registry/data/entitiesV2Slice.ts';
import type { ShareBrPromoState } from '#baby-registry/data/shareBrPromo.ts';
import type { BlockUserState } from './slices/blockUser.ts';
import type { CouponsState } from './slices/coupons.ts';
import type { EditedUserInfoState } from './slices/editedUserInfo.ts';
import type { EntitiesState } from './slices/entities.ts';
import type { GlobalState } from './slices/globalState.ts';
import type { HomeGroupState } from './slices/homeGroup.ts';
import type { NewReplyState } from './slices/newReply.ts';
import type { NewTopicState } from './slices/newTopic.ts';
import type { PhotoTopicState } from './slices/photoTopic.ts';
import type { ProductRecommendationState } from './slices/productRecommendation.ts';
import type { SearchState } from './slices/search.ts';
import type { SearchedGroupsState } from './slices/searchedGroups.ts';
import type { SimplePersistState } from './slices/simplePersist.ts';

export interface StoreState {
  /** Null until the host has reported the user for the first time. */
  currentUser: UserRecord | null;
  /** Kept when that user signs out. */
  lastUserId: string;
  globalState: GlobalState;
  entities: EntitiesState;
  /**
   * An id can be a number or a string, so a plain `includes` would miss '3' when 3 is stored.
   */
  following: Id[];
  subscribedGroups: GroupRecord[];
  homeGroup: HomeGroupState;
  searchedGroups: SearchedGroupsState;
  recentlyVisitedGroups: GroupRecord[];
  hiddenTopics: Id[];
  hiddenReplies: Id[];
  editedUserInfo: EditedUserInfoState;
  newTopic: NewTopicState;
  newReply: NewReplyState;
  photoTopic: PhotoTopicState;
  coupons: CouponsState;
  blockUser: BlockUserState;
  productRecommendation: ProductRecommendationState;
  br: BrState;
  entities_v2: EntitiesV2State;
  search: SearchState;
  simplePersist: SimplePersistState;
  shareBrPromo: ShareBrPromoState;
  igInfo: IgInfoRecord | null;
}

/**
 * The thunk's result is handed back to the caller, so a thunk returning a promise can be awaited.
 */
export type AppThunk<Result = void> = (dispatch: AppDispatch, getState: () => StoreState) => Result;
export interface AppDispatch {
  <Result>(thunk: AppThunk<Result>): Result;
  <Plain extends Action>(action: Plain): Plain;
  /**
   * Needed for a value typed as either kind: TypeScript does not split a union across the two
   * overloads above.
   */
  <Result, Plain extends Action>(either: AppThunk<Result> | Plain): Result | Plain;
}

/** Set by `buildStore` at start-up. */
export let reduxStore: Store<StoreState> & { dispatch: AppDispatch };

/**
 * Importing modules cannot assign an imported binding, but they see the new value after this call.
 */
export function setStore(store: typeof reduxStore): void {
  reduxStore = store;
}

// Plain functions, because `withTypes` would load React at start-up.
export function useAppSelector<Value>(
  select: (state: StoreState) => Value,
  isEqual?: (a: Value, b: Value) => boolean,
): Value {
  // Without `isEqual` the results are compared by reference, so a selector that builds a new
  // object causes a render after every dispatch.
  return useSelector(select, isEqual);
}

export function useAppDispatch(): AppDispatch {
  return useDispatch<AppDispatch>();
}
