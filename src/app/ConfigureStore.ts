import {
  combineReducers,
  configureStore,
  type Store,
  type ThunkAction,
  type ThunkDispatch,
  type UnknownAction,
} from '@reduxjs/toolkit';
import type { GroupRecord, Id, UserRecord } from '../api/records';
import { AppInfo } from '../native-modules/AppInfo';
import { registerGlobalReducers } from './globalReducers';
import { ReducerRegistry } from './ReducerRegistry';
import type { BlockUserState } from './slices/blockUser';
import type { CouponsState } from './slices/coupons';
import { updateCurrentUser } from './slices/currentUser';
import type { EditedUserInfoState } from './slices/editedUserInfo';
import type { EntitiesState } from './slices/entities';
import type { GlobalState } from './slices/globalState';
import type { HomeGroupState } from './slices/homeGroup';
import type { NewReplyState } from './slices/newReply';
import type { NewTopicState } from './slices/newTopic';
import type { PhotoTopicState } from './slices/photoTopic';
import type { ProductRecommendationState } from './slices/productRecommendation';
import type { BrState } from './slices/registry';
import type { SearchState } from './slices/search';
import type { SearchedGroupsState } from './slices/searchedGroups';

export interface StoreState {
  /** Empty until the host has answered for the first time. */
  currentUser: UserRecord | null;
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
  entities_v2: Record<string, unknown>;
  search: SearchState;
  simplePersist: { userViewProductPollTutorialMs: number };
  shareBrPromo: Record<string, unknown>;
}

export type AppDispatch = ThunkDispatch<StoreState, undefined, UnknownAction>;
export type AppThunk<Result = void> = ThunkAction<Result, StoreState, undefined, UnknownAction>;

export let reduxStore: Store<StoreState> & { dispatch: AppDispatch };

export function buildStore(): void {
  registerGlobalReducers();
  reduxStore = configureStore({
    reducer: combineReducers(ReducerRegistry.getReducers()),
  }) as unknown as typeof reduxStore;
  AppInfo.getCurrentUser().then((user) => reduxStore.dispatch(updateCurrentUser(user)));
}
