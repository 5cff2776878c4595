/*
 * Names the app-wide slices of the store's state and puts their reducers into the registry.
 * buildStore calls this before it reads the registry and before it listens for changes, so the
 * first root reducer already holds these slices and no replacement is triggered for a store that
 * does not exist yet.
 */
import { ReducerRegistry } from '#app/ReducerRegistry.ts';
import { blockUserReducer } from '#app/slices/blockUser.ts';
import { couponsReducer } from '#app/slices/coupons.ts';
import { currentUserReducer } from '#app/slices/currentUser.ts';
import { editedUserInfoReducer } from '#app/slices/editedUserInfo.ts';
import { usersReducer } from '#app/slices/entities.ts';
import { followingReducer } from '#app/slices/following.ts';
import { globalStateReducer } from '#app/slices/globalState.ts';
import { hiddenRepliesReducer } from '#app/slices/hiddenReplies.ts';
import { hiddenTopicsReducer } from '#app/slices/hiddenTopics.ts';
import { homeGroupReducer } from '#app/slices/homeGroup.ts';
import { currentIgInfo } from '#app/slices/igInfo.ts';
import { lastUserIdReducer } from '#app/slices/lastUserId.ts';
import { newReplyReducer } from '#app/slices/newReply.ts';
import { newTopicReducer } from '#app/slices/newTopic.ts';
import { photoTopicReducer } from '#app/slices/photoTopic.ts';
import { productRecommendationReducer } from '#app/slices/productRecommendation.ts';
import { recentlyVisitedGroupsReducer } from '#app/slices/recentlyVisitedGroups.ts';
import { searchReducer } from '#app/slices/search.ts';
import { searchedGroupsReducer } from '#app/slices/searchedGroups.ts';
import { simplePersistReducer } from '#app/slices/simplePersist.ts';
import { subscribedGroupsReducer } from '#app/slices/subscribedGroups.ts';
import { babyRegistryReducer } from '#baby-registry/data/babyRegistrySlice.ts';
import { entitiesV2Reducer } from '#baby-registry/data/entitiesV2Slice.ts';
import { shareBrPromoReducer } from '#baby-registry/data/shareBrPromo.ts';

/**
 * The keys are the names in the state, and other code relies on them. persistence.ts looks up its
 * saved slices by name, for example hiddenTopics, search and coupons, and stores them under the
 * same names, so a key renamed here must change there too, and copies already saved would no
 * longer match.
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

export function registerGlobalReducers(): void {
  ReducerRegistry.register('following', followingReducer);
  ReducerRegistry.register('entities', usersReducer);
  // Persistence waits until this slice holds a user before it reads the saved copy.
  ReducerRegistry.register('currentUser', currentUserReducer);
  // Tells whose data the state holds. It is saved with the persisted slices and compared with the
  // current id after a restore.
  ReducerRegistry.register('lastUserId', lastUserIdReducer);
  ReducerRegistry.registerReducers(globalReducers);
  ReducerRegistry.register('igInfo', currentIgInfo);
}
