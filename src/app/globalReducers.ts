/*
 * Puts the slices of the global store into `ReducerRegistry`. Importing the module registers
 * nothing; that happens when `registerGlobalReducers` is called. Each registration merges its
 * slices into those already there and passes the whole set to the change listeners.
 */
import { babyRegistryReducer } from '../baby-registry/data/babyRegistrySlice';
import { entitiesV2Reducer } from '../baby-registry/data/entitiesV2Slice';
import { shareBrPromoReducer } from '../baby-registry/data/shareBrPromo';
import { ReducerRegistry } from './ReducerRegistry';
import { blockUserReducer } from './slices/blockUser';
import { couponsReducer } from './slices/coupons';
import { currentUserReducer } from './slices/currentUser';
import { editedUserInfoReducer } from './slices/editedUserInfo';
import { usersReducer } from './slices/entities';
import { followingReducer } from './slices/following';
import { globalStateReducer } from './slices/globalState';
import { hiddenRepliesReducer } from './slices/hiddenReplies';
import { hiddenTopicsReducer } from './slices/hiddenTopics';
import { homeGroupReducer } from './slices/homeGroup';
import { lastUserIdReducer } from './slices/lastUserId';
import { newReplyReducer } from './slices/newReply';
import { newTopicReducer } from './slices/newTopic';
import { photoTopicReducer } from './slices/photoTopic';
import { productRecommendationReducer } from './slices/productRecommendation';
import { recentlyVisitedGroupsReducer } from './slices/recentlyVisitedGroups';
import { searchReducer } from './slices/search';
import { searchedGroupsReducer } from './slices/searchedGroups';
import { simplePersistReducer } from './slices/simplePersist';
import { subscribedGroupsReducer } from './slices/subscribedGroups';

/**
 * The keys are the names of the slices in the state, so code that reads the state depends on them:
 * `searchGroups`, for example, reads `getState().searchedGroups`. A key may differ from its
 * reducer's name, as `br` does. Renaming one means changing its readers too.
 */
const globalReducers = {
  subscribedGroups: subscribedGroupsReducer,
  homeGroup: homeGroupReducer,
  searchedGroups: searchedGroupsReducer,
  recentlyVisitedGroups: recentlyVisitedGroupsReducer,
  hiddenTopics: hiddenTopicsReducer,
  hiddenReplies: hiddenRepliesReducer,
  editedUserInfo: editedUserInfoReducer,
  newTopic: newTopicReducer,
  newReply: newReplyReducer,
  photoTopic: photoTopicReducer,
  coupons: couponsReducer,
  blockUser: blockUserReducer,
  globalState: globalStateReducer,
  productRecommendation: productRecommendationReducer,
  br: babyRegistryReducer,
  entities_v2: entitiesV2Reducer,
  search: searchReducer,
  simplePersist: simplePersistReducer,
  shareBrPromo: shareBrPromoReducer,
};

/**
 * A second call leaves the same set of slices, because a name that is registered again replaces
 * its earlier reducer, but it notifies the listeners again.
 */
export function registerGlobalReducers(): void {
  ReducerRegistry.register('following', followingReducer);
  ReducerRegistry.register('entities', usersReducer);
  ReducerRegistry.register('currentUser', currentUserReducer);
  ReducerRegistry.register('lastUserId', lastUserIdReducer);
  // Adds the 19 slices in one step, so a listener hears of them once. With the four single
  // registrations above, a listener that was added before is called five times, and its first
  // calls carry an incomplete set.
  ReducerRegistry.registerReducers(globalReducers);
}
