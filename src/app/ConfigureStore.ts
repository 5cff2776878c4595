import {
  configureStore,
  type Reducer,
  type Store,
  type ThunkAction,
  type ThunkDispatch,
  type UnknownAction,
} from '@reduxjs/toolkit';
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
  simplePersist: { userViewProductPollTutorialMs: number };
  shareBrPromo: ShareBrPromoState;
}

export type AppDispatch = ThunkDispatch<StoreState, undefined, UnknownAction>;
export type AppThunk<Result = void> = ThunkAction<Result, StoreState, undefined, UnknownAction>;

export let reduxStore: Store<StoreState> & { dispatch: AppDispatch };

/** State that no slice claims is kept: its slice may register later. */
function rootReducer(slices: Slices, state: object = {}): Reducer<StoreState> {
  const unclaimed = Object.keys(state).filter((name) => !(name in slices));
  const kept = Object.fromEntries(unclaimed.map((name) => [name, (value: unknown = null) => value]));
  return restorable(combinePerPerson({ ...kept, ...slices }));
}

export function buildStore(): void {
  registerGlobalReducers();
  reduxStore = configureStore({
    reducer: rootReducer(ReducerRegistry.getReducers()),
    // Failed searches keep their error, and a loaded registry is too large to be compared after each action.
    middleware: (defaults) => defaults({ serializableCheck: false, immutableCheck: false }).concat(recordUntilRestored),
  });
  startPersistence(StoreStartupSync.dropTracesOfFormerUser);
  ReducerRegistry.addChangeListener((slices) => {
    reduxStore.replaceReducer(rootReducer(slices, reduxStore.getState()));
  });
  StoreStartupSync.setup();
}
