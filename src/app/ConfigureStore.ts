import { type Action, applyMiddleware, legacy_createStore, type Middleware, type Reducer, type Store } from 'redux';
import type { GroupRecord, Id, UserRecord } from '../api/records';
import type { BrState } from '../baby-registry/data/babyRegistrySlice';
import type { EntitiesV2State } from '../baby-registry/data/entitiesV2Slice';
import type { ShareBrPromoState } from '../baby-registry/data/shareBrPromo';
import { registerGlobalReducers } from './globalReducers';
import { recordUntilRestored, restorable, startPersistence } from './persistence';
import { ReducerRegistry, type Slices } from './ReducerRegistry';
import { StoreStartupSync } from './StoreStartupSync';
import type { BlockUserState } from './slices/blockUser';
import type { CouponsState } from './slices/coupons';
import type { EditedUserInfoState } from './slices/editedUserInfo';
import type { EntitiesState } from './slices/entities';
import type { GlobalState } from './slices/globalState';
import type { HomeGroupState } from './slices/homeGroup';
import { combinePerPerson } from './slices/lastUserId';
import type { NewReplyState } from './slices/newReply';
import type { NewTopicState } from './slices/newTopic';
import type { PhotoTopicState } from './slices/photoTopic';
import type { ProductRecommendationState } from './slices/productRecommendation';
import type { SearchState } from './slices/search';
import type { SearchedGroupsState } from './slices/searchedGroups';
import type { SimplePersistState } from './slices/simplePersist';

export interface StoreState {
  /** Empty until the host has answered for the first time. */
  currentUser: UserRecord | null;
  /** Stays when that person signs out. */
  lastUserId: string;
  globalState: GlobalState;
  entities: EntitiesState;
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
}

/** An asynchronous action. */
export type AppThunk<Result = void> = (dispatch: AppDispatch, getState: () => StoreState) => Result;
export interface AppDispatch {
  <Result>(thunk: AppThunk<Result>): Result;
  <Plain extends Action>(action: Plain): Plain;
  <Result, Plain extends Action>(either: AppThunk<Result> | Plain): Result | Plain;
}

export let reduxStore: Store<StoreState> & { dispatch: AppDispatch };

const rootReducer = (slices: Slices): Reducer<StoreState> => restorable(combinePerPerson(slices));

export const runThunks: Middleware<AppDispatch, StoreState, AppDispatch> =
  ({ dispatch, getState }) =>
  (next) =>
  (action) =>
    typeof action === 'function' ? action(dispatch, getState) : next(action);

export function buildStore(): void {
  registerGlobalReducers();
  reduxStore = legacy_createStore(
    rootReducer(ReducerRegistry.getReducers()),
    applyMiddleware(runThunks, recordUntilRestored),
  );
  startPersistence(StoreStartupSync.dropTracesOfFormerUser);
  ReducerRegistry.addChangeListener((slices) => {
    reduxStore.replaceReducer(rootReducer(slices));
  });
  StoreStartupSync.setup();
}
